import type { Provider } from '../config/authConstants';
import type { SocialAccount, SocialAnswer } from './socialSignIn';
import { keptValues, offer } from './standIns';

type Answer = 'cancel' | 'fail' | 'needsTracking' | SocialAccount;

const answers = keptValues<Answer>('socialSignIn');

offer('socialSignIn', {
  /** `answer('Google', 'cancel')`, `'fail'`, `'needsTracking'`, or `{ token: 'ann@example.com' }`, who then comes. */
  answer: answers.set,
  clear: answers.clear,
});

export const socialProviders: readonly Provider[] = ['Google', 'Facebook', 'Apple'];

/** The local backend takes an e-mail address for a provider's token. */
export const askProvider = (provider: Provider): Promise<SocialAnswer> => {
  const answer = answers.read()[provider] ?? { token: 'ann@example.com' };
  return Promise.resolve(answer === 'cancel' || answer === 'fail' ? undefined : answer);
};
