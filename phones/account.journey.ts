import { TOTP } from 'otpauth';

import { client, signedInAs } from '../test/client.ts';
import { password, phoneJourney } from './journey.ts';

phoneJourney(
  'Protect the own account',
  async ({ backend, see, gone, press, type }) => {
    const { state } = backend;
    const account = [...state.accounts.values()].find(({ email }) => email === 'lan@example.com')!;
    const other = await signedInAs(backend, account.email);
    const { id: otherId } = [...state.sessions.values()].at(-1)!;

    await press('tab_menus');
    await press('menu.settings');
    await press('menu.settings.security');
    await press('security.devices');
    await see('Phiên hiện tại');
    await press(`device.${otherId}.log_out`);
    await press('alert_modal.confirm');
    await gone(`device.${otherId}`);
    if ((await other.get('/v1/user/me/setting')).status !== 401) throw new Error('It is still signed in.');

    await press('header.back');
    await press('security.two_factor');
    await press('two_factor.DEDICATED_APP.enable');
    await see('two_factor.key');
    const secret = state.offeredSecrets.get(account.id)!;
    await press('two_factor.next');
    await type('forgot_password.input_code', new TOTP({ secret }).generate({ timestamp: state.now() }));
    await press('code_form.submit');
    await see('two_factor.DEDICATED_APP.disable');
    await gone('two_factor.app_code');

    await press('two_factor.DEDICATED_APP.disable');
    await press('two_factor.by_mail');
    await see(/\(5\ds\)/); // a code was sent
    const mail = state.outbox.findLast(({ to }) => to === account.email);
    await type('forgot_password.input_code', mail?.code ?? '');
    await press('code_form.submit');
    await see('two_factor.DEDICATED_APP.enable');
  },
  { as: 'lan@example.com' },
);

phoneJourney('Change the password', async ({ backend, gone, press, type }) => {
  await press('tab_menus');
  await press('menu.settings');
  await press('menu.settings.security');
  await press('security.password');
  await type('change_password.password', password);
  await type('new_password.newPassword', 'Welcome-2');
  await type('change_password.confirmPassword', 'Welcome-2');
  await press('change_password.save');
  await gone('change_password');
  const email = 'ann@example.com';
  const answer = await client(backend.url).post('/v1/auth/public/login', { email, password: 'Welcome-2' });
  if (answer.status !== 200) throw new Error('It has not changed.');
});

phoneJourney(
  'Go back one step while signing up or choosing a new password',
  async ({ back, see, press, type }) => {
    await press('Sign up with email');
    await see('sign_up.btn_sign_up');
    await back();
    await press('Sign up with email');
    await back();
    await press('Log in');
    await press('Forgot password?');
    await type('forgot_password.require_email', 'ann@example.com');
    await press('forgot_password.send');
    await see('forgot_password.input_code');
    await back();
    await see('forgot_password.require_email');
    await back();
    await see('sign_in.btn_login');
  },
  { as: null },
);
