import { inviteToSupperClub, supperClub } from './invite.ts';
import { journey, type Travel } from './journey.ts';
import { password } from './signIn.ts';
import { steer } from './standIns.ts';

const hands = ({ page, backend, url }: Travel) => {
  const { state } = backend;
  const mailTo = (address: string) => state.outbox.findLast(({ to }) => to === address);
  return {
    button: (name: string) => page.getByRole('button', { name, exact: true }),
    mailTo,
    follow: async (address: string) => {
      const { pathname, search } = new URL(mailTo(address)?.link ?? '', url);
      await page.goto(url + pathname + search);
    },
    /** Stands in the community, and is one of its members. */
    isIn: async (address: string) => {
      await page.waitForURL(/community-detail/);
      const { profiles } = [...state.accounts.values()].find(({ email }) => email === address)!;
      if (!supperClub(backend).members.has(profiles[0]!)) throw new Error(`${address} is no member.`);
    },
    typeCode: async (address: string) => {
      const field = page.getByLabel('6-digit code');
      await field.waitFor(); // the e-mail is on its way until then
      await field.fill(mailTo(address)?.code ?? '');
    },
  };
};

journey('Sign in by an invitation with an account', async (travel) => {
  const { page, backend, step } = travel;
  const { button, follow, isIn, typeCode } = hands(travel);
  const [grace, bao] = ['grace@example.com', 'bao@example.com'];
  for (const address of [grace, bao]) {
    const { profiles } = [...backend.state.accounts.values()].find(({ email }) => email === address)!;
    for (const id of profiles) supperClub(backend).members.delete(id);
  }
  await inviteToSupperClub(backend, [grace, bao]);

  await step('the address is given', async () => {
    await follow(grace);
    await page.getByText('Invited email').waitFor(); // what stood there before goes with its fields
    await page.getByLabel('Password', { exact: true }).fill(password);
  });
  await step('in the community as a member', async () => {
    await button('Log in').click();
    await isIn(grace);
  });
  await step('with a second factor', async () => {
    await page.evaluate(() => localStorage.removeItem('secure:AuthStorage'));
    await follow(bao);
    await steer(page, 'socialSignIn.answer', 'Google', { token: bao });
    await button('Google').click();
    await typeCode(bao);
    await button('Log in').click();
    await isIn(bao);
  });
});

journey(
  'Sign up with Google and an account',
  async (travel) => {
    const { page, url, step } = travel;
    const { button, typeCode } = hands(travel);
    await step('an account to be deleted', async () => {
      await page.goto(url);
      await steer(page, 'socialSignIn.answer', 'Google', { token: 'daniel@example.com' });
      await button('Sign up with Google').click();
      await button('Continue using Talvimo').waitFor();
    });
    await step('a second factor', async () => {
      await page.goto(url);
      await steer(page, 'socialSignIn.answer', 'Google', { token: 'bao@example.com' });
      await button('Sign up with Google').click();
      await typeCode('bao@example.com');
      await button('Log in').click();
      await page.getByTestId('newsfeed_list.post.item').first().waitFor();
    });
  },
  { isNewDevice: true },
);
