import { useEffect } from 'react';

import { appStorage } from '../appStorage';
import { whenMemberGoes } from '../ofMember';
import { useCommonController } from './commonController';

const key = 'ownAvatar';
whenMemberGoes(key, () => appStorage.storeData('', key));

/** The member's own picture. Until the profile has come, the one of the app's last run. */
export function useOwnAvatar() {
  const isKnown = useCommonController((state) => Boolean(state.myProfile.id));
  const avatar = useCommonController((state) => state.myProfile.avatar);
  useEffect(() => {
    if (isKnown) appStorage.storeData(avatar, key);
  }, [isKnown, avatar]);
  return isKnown ? avatar : appStorage.getData(key);
}
