import { TOTP } from 'otpauth';
import { afterEach, beforeEach, expect, test } from 'vitest';

import { client, signedInAs } from '../test/client.ts';
import { type Backend, start } from './server.ts';
import { invitedAddress } from './world/invitations.ts';

let backend: Backend;
let nobody: ReturnType<typeof client>;
beforeEach(async () => {
  backend = await start();
  nobody = client(backend.url);
});
afterEach(() => backend.stop());

const password = 'Welcome-1';
const logIn = (email: string, more?: object) =>
  nobody.post('/v1/auth/public/login', { email, password, ...more });
const lastMail = (to: string) => backend.state.outbox.findLast((mail) => mail.to === to);

test.each([
  ['ann@example.com', 200, 'api.ok'],
  ['ANN@example.com ', 200, 'api.ok'],
  ['nobody@example.com', 400, 'user.get.not_found'],
  ['bao@example.com', 400, 'auth.two_factor.required'],
  ['clara@example.com', 400, 'auth.two_factor.required'],
  ['daniel@example.com', 401, 'auth.user.deletion_scheduled'],
  ['ella@example.com', 400, 'auth.user_email_not_verified'],
  ['hugo@example.com', 400, 'auth.user_deactivated'],
  ['ivy@example.com', 400, 'auth.user_password_not_correct'],
])('%s signs in: %i %s', async (email, status, code) => {
  expect(await logIn(email)).toMatchObject({ status, code });
});

test('a mailed code signs in once, five wrong ones lock the account', async () => {
  const path = '/v1/auth/public/login/two-factor';
  const { data } = await logIn('bao@example.com');
  expect(data).toMatchObject({ methods: ['EMAIL'], countdown: 60, login: { is_exceeded: false } });
  const otp = lastMail('bao@example.com')?.code;
  expect(await nobody.post(path, { session: data.session, otp })).toMatchObject({ status: 200 });
  expect(await nobody.post(path, { session: data.session, otp })).toMatchObject({
    code: 'auth.two_factor.session_invalid',
  });

  const { session } = (await logIn('bao@example.com')).data;
  const codes = [];
  for (let attempt = 0; attempt < 5; attempt++) {
    codes.push((await nobody.post(path, { session, otp: '000000' })).code);
  }
  expect(codes).toEqual([
    ...Array.from({ length: 4 }, () => 'auth.two_factor.login.code_invalid'),
    'auth.two_factor.login.attempt_exceeded',
  ]);
  expect((await logIn('bao@example.com')).data.login.is_exceeded).toBe(true);
});

test('an authenticator app is set up with a code of its own key, and signs in', async () => {
  const ann = await signedInAs(backend, 'ann@example.com');
  const { secret } = (await ann.get('/v1/auth/two-factor/dedicated-app/secret/generate')).data;
  const otp = new TOTP({ secret }).generate();
  const path = '/v1/auth/two-factor/dedicated-app';
  expect(await ann.post(path, { otp, secret: 'GEZDGNBV' })).toMatchObject({ status: 400 });
  expect(await ann.post(path, { otp, secret })).toMatchObject({ status: 200 });
  const { data } = await logIn('ann@example.com');
  expect(data.methods).toEqual(['DEDICATED_APP']);
  const entered = await nobody.post('/v1/auth/public/login/two-factor', { session: data.session, otp });
  expect(entered.data).toHaveProperty('id_token');
});

const form = { email: 'new@example.com', password, username: 'newcomer', fullname: 'New Comer' };
const human = { 'x-security-token': 'a person' };

test('signing up waits for the link in the e-mail', async () => {
  expect(await nobody.post('/v1/auth/public/signup', form)).toMatchObject({ status: 403 });
  const made = await nobody.post('/v1/auth/public/signup', form, human);
  expect(made).toMatchObject({ status: 200, data: { email: form.email } });
  expect(await logIn(form.email)).toMatchObject({ code: 'auth.user_email_not_verified' });
  const { searchParams } = new URL(lastMail(form.email)!.link!);
  const confirm = (code: string | null) =>
    nobody.post('/v1/auth/public/confirm-email', { username: searchParams.get('username'), code });
  expect(await confirm('wrong')).toMatchObject({ code: 'auth.confirmation_code.mismatch' });
  expect(await confirm(searchParams.get('confirmation_code'))).toMatchObject({ status: 200 });
  const member = await signedInAs(backend, form.email);
  expect((await member.get('/v1/user/me/onboarding')).data.need_onboarding).toBe(true);
  expect(await nobody.post('/v1/auth/public/signup', form, human)).toMatchObject({ code: 'user.existed' });
});

test('an invitation by e-mail counts for its own address only', async () => {
  const { code } = [...backend.state.invitations.values()].find(({ email }) => email)!;
  const referral = { code, type: 'EMAIL' };
  const mismatch = { status: 400, code: 'auth.invitation.email_mismatch' };
  expect(await nobody.post('/v1/auth/public/signup', { ...form, referral }, human)).toMatchObject(mismatch);
  expect(await logIn('ann@example.com', { referral })).toMatchObject(mismatch);
  const social = { provider: 'Google', token: 'Ann <ann@example.com>', referral };
  expect(await nobody.post('/v1/auth/public/social-login', social)).toMatchObject(mismatch);
  const invited = { ...form, email: invitedAddress, referral };
  expect((await nobody.post('/v1/auth/public/signup', invited, human)).data).toHaveProperty('id_token');
});

test('another service’s sign-in asks for names once, then opens the account', async () => {
  const path = '/v1/auth/public/social-login';
  const social = { provider: 'Google', token: 'Nina Park <park@example.com>' };
  expect(await nobody.post(path, social)).toMatchObject({
    code: 'auth.oath.basic_info_required',
    data: { email: 'park@example.com', fullname: 'Nina Park', username: 'nina.park' },
  });
  const basic_info = { username: 'nina.park', fullname: 'Nina Park' };
  expect((await nobody.post(path, { ...social, basic_info })).data.authentication.username).toBe('nina.park');
  expect((await nobody.post(path, social)).status).toBe(200);
  expect(await nobody.post(path, { ...social, token: 'anything' })).toMatchObject({ status: 400 });
});

test('a new password ends every session, and its code works once', async () => {
  const ann = await signedInAs(backend, 'ann@example.com');
  await nobody.post('/v1/auth/public/reset-password?email=ann%40example.com');
  const reset = {
    email: 'ann@example.com',
    code: lastMail('ann@example.com')?.code,
    new_password: 'Other-pass-2',
  };
  expect(await nobody.post('/v1/auth/public/confirm-forgot-password', reset)).toMatchObject({ status: 200 });
  expect(await nobody.post('/v1/auth/public/confirm-forgot-password', reset)).toMatchObject({ status: 400 });
  expect(await ann.get('/v1/user/me/setting')).toMatchObject({ status: 401 });
  expect(await logIn('ann@example.com')).toMatchObject({ code: 'auth.user_password_not_correct' });
});

test('a scheduled account opens nothing but its rescue', async () => {
  const { data } = await logIn('daniel@example.com');
  expect(data).toHaveProperty('will_deleted_at');
  const daniel = client(backend.url, data.id_token);
  expect(await daniel.get('/v1/user/me/setting')).toMatchObject({ code: 'auth.user.deletion_scheduled' });
  expect(await daniel.put('/v1/user/me/deletion-schedule/cancel')).toMatchObject({ status: 200 });
  expect(await daniel.get('/v1/user/me/setting')).toMatchObject({ status: 200 });
});

test('a member switches to own profiles only, and edits none but the open one', async () => {
  const [ann, grace] = [
    await signedInAs(backend, 'ann@example.com'),
    await signedInAs(backend, 'grace@example.com'),
  ];
  const { data: profiles, meta } = await grace.get('/v1/user/profiles');
  expect(profiles.map(({ primary_id }: { primary_id?: string }) => primary_id)).toEqual([
    undefined,
    profiles[0].id,
  ]);
  expect(meta).toMatchObject({ max_profiles: 2, can_create_new_profile: true });
  const other = { to_profile_id: profiles[1].id };
  expect(await ann.post('/v1/auth/profiles/switch', other)).toMatchObject({ status: 403 });
  expect(await ann.put('/v1/user/me/profile', { id: profiles[1].id, city: 'X' })).toMatchObject({
    status: 403,
  });
  const { id_token } = (await grace.post('/v1/auth/profiles/switch', other)).data;
  const ceramics = client(backend.url, id_token);
  expect((await ceramics.get(`/v1/user/users/${profiles[1].id}/profile`)).data.email).toBe(
    'grace@example.com',
  );
  expect((await ann.get(`/v1/user/users/${profiles[1].id}/profile`)).data).not.toHaveProperty('email');
});
