import { useEffect } from 'react';

import { useUserProfileStore } from '../../store/profile/userProfileStore';

const loads = { languages: 'getLanguages', country: 'getCountry', city: 'getCity' } as const;

/** What a profile chooses from. It is loaded with the app; where that has failed, whoever needs it asks again. */
export function useChoices<Field extends keyof typeof loads>(field: Field) {
  const choices = useUserProfileStore((state) => state[field]);
  const isMissing = choices.length === 0;
  useEffect(() => {
    if (isMissing) void useUserProfileStore.getState().actions[loads[field]]();
  }, [isMissing, field]);
  return choices;
}
