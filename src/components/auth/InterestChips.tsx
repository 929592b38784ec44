import { useState } from 'react';

import { Chip } from '../../baseComponents/v4.5/Chip/Chip';
import { useOnboardingStore } from '../../store/session/onboardingStore';
import { shuffledInterests } from '../User/interests';

/** The topics that a feed can be about. Any number of them can be chosen. */
export function InterestChips() {
  const [interests] = useState(shuffledInterests);
  const chosen = useOnboardingStore((state) => state.selectedInterestLocal);
  const { setSelectedInterestLocal } = useOnboardingStore((state) => state.actions);
  return interests.map(({ key, name }) => (
    <Chip
      key={key}
      size="medium"
      closable={false}
      useI18n
      text={name}
      active={chosen.includes(key)}
      onPress={() => setSelectedInterestLocal([key])}
    />
  ));
}
