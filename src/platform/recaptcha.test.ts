import { afterEach, expect, test, vi } from 'vitest';

vi.mock('@google-cloud/recaptcha-enterprise-react-native', () => ({}));

afterEach(() => void vi.unstubAllGlobals());

test.each([
  ['development', true, { token: 'a person' }],
  ['members', false, { error: 'Not Initialized' }],
])('without a key a build for %s proves a person: %s', async (_, isDev, answer) => {
  vi.stubGlobal('__DEV__', isDev);
  vi.resetModules();
  const { recaptchaClient } = await import('./recaptcha.ts');
  expect((await recaptchaClient.init()).success).toBe(isDev);
  expect(await recaptchaClient.login()).toEqual(answer);
});
