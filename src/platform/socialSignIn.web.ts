import type { Provider } from '../config/authConstants';
import type { SocialAccount } from './socialSignIn';
import { keptValues, offer } from './standIns';

type Answer = 'cancel' | 'fail' | SocialAccount;

const answers = keptValues<Answer>('socialSignIn');

offer('socialSignIn', {
  /** `answer('Google', 'cancel')`, `'fail'`, or `{ token: 'ann@example.com' }`, who then comes. */
  answer: answers.set,
  clear: answers.clear,
});

export const socialProviders: readonly Provider[] = ['Google', 'Facebook', 'Apple'];

/** The local backend takes an e-mail address for a provider's token. */
export const askProvider = (provider: Provider): Promise<SocialAccount | undefined> => {
  const answer = answers.read()[provider] ?? { token: 'ann@example.com' };
  return Promise.resolve(typeof answer === 'string' ? undefined : answer);
};
