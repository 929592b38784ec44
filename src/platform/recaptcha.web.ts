import type { RecaptchaAnswer, RecaptchaStart } from './recaptcha';
import { keptValues, offer } from './standIns';

const failures = keptValues<string>('recaptcha');

offer('recaptcha', {
  /** `fail('init', 'Missing Key')` or `fail('login', 'Timed out')`, from the next attempt on. */
  fail: failures.set,
  clear: failures.clear,
});

/** The local backend takes any token. */
export const recaptchaClient = {
  init: (): Promise<RecaptchaStart> => {
    const { init: error = '' } = failures.read();
    return Promise.resolve({ success: !error, error });
  },
  login: (): Promise<RecaptchaAnswer> => {
    const { login: error } = failures.read();
    return Promise.resolve(error ? { error } : { token: 'a person' });
  },
};
