import type { INTEREST } from '../../config/sharedConstants/interest';
import type { TextKey } from '../../locales/i18n';
import { getRandomInt } from '../../utils/random';

type Interest = keyof typeof INTEREST;

const names: Record<Interest, TextKey> = {
  LIFESTYLE: 'onboarding:interest_names:lifestyle',
  SELF_IMPROVEMENT: 'onboarding:interest_names:self_improvement',
  WORK: 'onboarding:interest_names:work',
  TECHNOLOGY: 'onboarding:interest_names:technology',
  SOFTWARE_DEVELOPMENT: 'onboarding:interest_names:software_development',
  ENTERTAINMENT: 'onboarding:interest_names:entertainment',
  SOCIETY: 'onboarding:interest_names:society',
  CULTURE: 'onboarding:interest_names:culture',
  SPORT: 'onboarding:interest_names:sports',
  INVESTMENT: 'onboarding:interest_names:investment',
  BLOCKCHAIN: 'onboarding:interest_names:blockchain_crypto',
  PERSONAL: 'onboarding:interest_names:personal',
  SCIENCE: 'onboarding:interest_names:science',
  EDUCATION: 'onboarding:interest_names:education',
  PARENTING: 'onboarding:interest_names:parenting',
  BEAUTY: 'onboarding:interest_names:beauty',
  FOOD: 'onboarding:interest_names:food',
  ENVIRONMENT: 'onboarding:interest_names:environment',
  TRAVEL: 'onboarding:interest_names:travel',
  PETS: 'onboarding:interest_names:pets',
  PSYCHOLOGY: 'onboarding:interest_names:psychology',
  HISTORY: 'onboarding:interest_names:history',
  LITERATURE: 'onboarding:interest_names:literature',
  PHOTOGRAPHY: 'onboarding:interest_names:photography',
  LANGUAGE: 'onboarding:interest_names:language',
};
const interests = (Object.keys(names) as Interest[]).map((key) => ({ key, name: names[key] }));

/** All topics, each time in another order: none is always the first. */
export function shuffledInterests() {
  const shuffled = [...interests];
  for (let last = shuffled.length - 1; last > 0; last--) {
    const place = getRandomInt(0, last + 1);
    [shuffled[last], shuffled[place]] = [shuffled[place]!, shuffled[last]!];
  }
  return shuffled;
}
