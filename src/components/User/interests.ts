import { INTEREST } from '../../config/sharedConstants/interest';
import type { TextKey } from '../../locales/i18n';
import { getRandomInt } from '../../utils/random';

type Interest = keyof typeof INTEREST;

/** The texts of these two go by other names. */
const names: Partial<Record<Interest, string>> = { SPORT: 'sports', BLOCKCHAIN: 'blockchain_crypto' };

const interests = (Object.keys(INTEREST) as Interest[]).map((key) => ({
  key,
  name: `onboarding:interest_names:${names[key] ?? key.toLowerCase()}` as TextKey,
}));

/** All topics, each time in another order: none is always the first. */
export function shuffledInterests() {
  const shuffled = [...interests];
  for (let last = shuffled.length - 1; last > 0; last--) {
    const place = getRandomInt(0, last + 1);
    [shuffled[last], shuffled[place]] = [shuffled[place]!, shuffled[last]!];
  }
  return shuffled;
}
