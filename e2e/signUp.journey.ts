import { inviteToSupperClub, supperClub } from './invite.ts';
import { journey, type Travel } from './journey.ts';
import { logIn, password } from './signIn.ts';
import { steer } from './standIns.ts';

const hands = ({ page, backend, url }: Travel) => ({
  button: (name: string) => page.getByRole('button', { name, exact: true }),
  field: (id: string) => page.getByTestId(id),
  mailTo: (address: string) => backend.state.outbox.findLast(({ to }) => to === address),
  /** Follows the link of an e-mail on this machine. */
  open: async (link = '') => {
    const { pathname, search } = new URL(link, url);
    await page.goto(url + pathname + search);
  },
});

journey(
  'Sign up by e-mail, confirm, choose topics',
  async (travel) => {
    const { page, backend, url, step } = travel;
    const { button, field, mailTo, open } = hands(travel);
    const nina = 'nina.park@example.com';
    const send = () => button('Sign up').click();

    await step('a new device opens with the sign-up', async () => {
      await page.goto(url);
      await button('Sign up with email').click();
      await page.getByRole('checkbox').click();
      await send();
      await page.getByText('Email is required!').waitFor();
    });
    await step('an address and a name that are taken', async () => {
      await field('sign_up.input_email').fill('ann@example.com');
      await page.getByText('This email address is used already').waitFor();
      await field('sign_up.input_username').fill('ann.whitfield');
      await page.getByText('This username already exists').waitFor();
    });
    await step('no person, says reCAPTCHA', async () => {
      await field('sign_up.input_email').fill(nina);
      await field('sign_up.input_username').fill('Nina.Park');
      await field('sign_up.input_full_name').fill('Nina Park');
      await field('new_password.password').fill(password);
      await steer(page, 'recaptcha.fail', 'login', 'Timed out');
      await send();
      await page.getByText('(Timed out)').waitFor();
      if (mailTo(nina)) throw new Error('An account was made.');
    });
    await step('signed up', async () => {
      await steer(page, 'recaptcha.clear');
      await send();
      await page.getByText('Verify your email', { exact: true }).waitFor();
      await page.getByText(nina).waitFor();
    });
    await step('confirmed', async () => {
      await open(mailTo(nina)?.link);
      await page.getByText('Your email is verified successfully!').waitFor();
      await button('Log in').click();
    });
    await step('topics to choose', async () => {
      await logIn(page, nina);
      await button('Food').click();
      await button('Travel').click();
      await button('Food').click();
    });
    await step('a refused step stays', async () => {
      backend.faults.set('PUT /v1/user/me/onboarding', { status: 503 });
      const refusal = page.waitForResponse((answer) => answer.status() === 503);
      await button('Done').click();
      await refusal;
      backend.faults.clear();
      await button('Done').click();
      await page.getByText('adding your preferred content').waitFor();
    });
    await step('in the app', async () => {
      await page.getByTestId('tab_menus').waitFor();
      const { interests } = [...backend.state.members.values()].find(
        ({ username }) => username === 'nina.park',
      )!;
      if (interests.join() !== 'TRAVEL') throw new Error(`Chosen: ${interests.join()}`);
    });
    await step('and there again after a reload', async () => {
      await page.reload();
      await page.getByTestId('tab_menus').waitFor();
    });
  },
  { isNewDevice: true },
);

journey('A new member founds a community', async (travel) => {
  const { page, backend, url, step } = travel;
  const { button, field } = hands(travel);
  const founded = () =>
    [...backend.state.groups.values()].filter(({ name }) => name === 'Bread and Patience 2');

  await step('its name and privacy', async () => {
    backend.faults.set('GET /v1/group/communities/configs', { status: 503 });
    await page.goto(url);
    await logIn(page, 'felix@example.com');
    await page.getByRole('link', { name: 'Create one' }).click();
    await page.waitForFunction(() => document.querySelector('input')?.value === 'Felix Sato’s community');
    await field('onboarding.community_name').fill('Bread and Patience 2');
    await field('onboarding.privacy').click();
    await page.getByText('Private', { exact: true }).click();
    await button('OK').click();
    await field('onboarding.privacy').getByText('Private').waitFor();
  });
  await step('three categories at most', async () => {
    await button('Next').click();
    await field('load_failed.retry').waitFor();
    backend.faults.clear();
    await field('load_failed.retry').click();
    for (const name of ['Food', 'Travel', 'Society', 'Sports']) await button(name).click();
  });
  await step('no second one when a later step failed', async () => {
    backend.faults.set('PUT /v1/user/me/onboarding', { status: 503 });
    const refusal = page.waitForResponse((answer) => answer.status() === 503);
    await button('Create community').click();
    await refusal;
    backend.faults.clear();
    // It is there, as it was pressed: nothing that is chosen now would reach it.
    await page.locator('[aria-disabled=true]', { hasText: 'Back' }).waitFor();
    await button('Create community').click();
    await page.getByText('Creating your community').waitFor();
    const [{ privacy, categories } = {}, ...others] = founded();
    if (others.length > 0 || privacy !== 'PRIVATE' || categories?.join() !== 'FOOD,TRAVEL,SOCIETY') {
      throw new Error(`${others.length} others, ${privacy}, ${categories?.join()}`);
    }
  });
});

journey('Recover a forgotten password', async (travel) => {
  const { page, url, step } = travel;
  const { button, field, mailTo, open } = hands(travel);
  const grace = 'grace@example.com';
  const reset = () => button('Reset password').click();

  await step('a code by e-mail', async () => {
    await page.goto(url);
    await page.getByRole('link', { name: 'Forgot password?' }).click();
    await field('forgot_password.require_email').fill(grace);
    await reset();
    await field('forgot_password.input_code').waitFor();
  });
  await step('whose boxes have room on a small phone', async () => {
    await page.setViewportSize({ width: 320, height: 640 });
    const row = field('forgot_password.input_code').locator('xpath=preceding-sibling::*[1]');
    const boxes = await row
      .locator('> *')
      .evaluateAll((all) => all.map((box) => box.getBoundingClientRect().toJSON()));
    const { x, width } = (await button('Reset password').boundingBox())!;
    const isCut = boxes.some((box, place) => box.width < 40 || box.left < (boxes[place - 1]?.right ?? 0));
    if (isCut || boxes.at(-1)!.right > x + width + 1) throw new Error(JSON.stringify(boxes));
  });
  await page.setViewportSize({ width: 390, height: 844 });
  await step('a weak password shows its rules', async () => {
    await field('forgot_password.input_code').fill('000000');
    await field('new_password.newPassword').fill('welcome-9');
    await field('new_password.confirmPassword').fill('welcome-9');
    await reset();
    await page.getByText('At least 01 upper case letter').waitFor();
  });
  await step('a wrong code', async () => {
    await field('new_password.newPassword').fill('Welcome-9');
    await field('new_password.confirmPassword').fill('Welcome-9');
    await reset();
    await page.getByText('The code is not correct').waitFor();
  });
  await step('the link of the e-mail brings the code', async () => {
    await open(`/reset-password?email=${encodeURIComponent(grace)}&code=${mailTo(grace)?.code}`);
    await page.getByText(grace).waitFor();
    await field('new_password.newPassword').fill('Welcome-9');
    await field('new_password.confirmPassword').fill('Welcome-9');
    await reset();
    await field('forgot_password.complete_view').waitFor();
  });
  await step('signed in with it', async () => {
    await button('Log in').click();
    await logIn(page, grace, 'Welcome-9');
    await page.getByTestId('newsfeed_list.post.item').first().waitFor();
  });
});

journey('Sign up by an invitation', async (travel) => {
  const { page, backend, step } = travel;
  const { button, field, mailTo, open } = hands(travel);
  const lily = 'lily.stone@example.com';
  const club = supperClub(backend);

  await step('an e-mail invites to a community', async () => {
    await inviteToSupperClub(backend, [lily, 'max@example.com']);
    await open(mailTo(lily)?.link);
    await page.getByText(`Invited email: ${lily}`).waitFor();
  });
  await step('the community stands above the form', async () => {
    await button('Sign up with email').click();
    await page.getByText('Supper Club').first().waitFor();
    await field('sign_up.input_username').focus(); // proposes a name
    await page.waitForFunction(() => document.activeElement?.matches('[value^="lily.stone"]'));
    await field('sign_up.input_full_name').fill('Lily Stone');
    await field('new_password.password').fill(password);
    await page.getByRole('checkbox').click();
  });
  await step('the invitation has become too old', async () => {
    const invitation = [...backend.state.invitations.values()].find(({ email }) => email === lily)!;
    const { expiresAt } = invitation;
    invitation.expiresAt = 0;
    await button('Sign up').click();
    await page.getByText('This invitation is no longer valid').waitFor();
    await button('Got it').click();
    invitation.expiresAt = expiresAt;
  });
  await step('the account is made, but the answer is lost', async () => {
    backend.faults.once('POST /v1/auth/public/signup', { isAnswerLost: true });
    await button('Sign up').click();
    await page.getByText('Something went wrong').waitFor();
  });
  await step('signed in at once', async () => {
    await button('Sign up').click();
    await button('Done').click();
    await page.getByText('adding your preferred content').waitFor();
  });
  await step('and in the community', async () => {
    await page.waitForURL(/community-detail/);
    const member = [...backend.state.members.values()].find(({ username }) =>
      username.startsWith('lily.stone'),
    )!;
    if (!club.members.has(member.id)) throw new Error('Lily is no member.');
  });
  await step('which invites nobody else under her name', async () => {
    await open(mailTo('max@example.com')?.link);
    await page.getByText('does not match the invited email').waitFor();
  });
});
