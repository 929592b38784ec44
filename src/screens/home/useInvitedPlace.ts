import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { rootNavigation } from '../../navigation/navigation';
import { useOnboardingStore } from '../../store/session/onboardingStore';

const delay = 500;

/** Takes a new member to the community or group that invited them: from home, and never from where they have gone since. */
export function useInvitedPlace() {
  const communityId = useOnboardingStore((state) => state.communityId);
  const groupId = useOnboardingStore((state) => state.groupId);
  const isFocused = useIsFocused();
  useEffect(() => {
    if (!communityId || !isFocused) return;
    const timer = setTimeout(() => {
      if (groupId) rootNavigation.navigate('group-detail', { communityId, groupId });
      else rootNavigation.navigate('community-detail', { communityId });
      const { setCommunityId, setGroupId } = useOnboardingStore.getState().actions;
      setCommunityId('');
      setGroupId('');
    }, delay);
    return () => clearTimeout(timer);
  }, [communityId, groupId, isFocused]);
}
