import { authApi } from '../../../api/authApi';
import { sameMember } from '../../../api/memberSession';
import { getDeviceId } from '../../../platform/deviceId';
import { DEVICE_INFO } from '../../../platform/deviceInfo';
import { useModalStore } from '../../modalStore';
import { showFailure } from '../../showFailure';
import { sessionPorts } from '../ports';
import { handleSignInSuccess } from './handleSignInSuccess';
import { payloadOf } from './sessionTypes';

interface ProfileSwitch {
  profileId: string;
  nftLinkedType?: string;
  doAfterSwitch?: () => void;
  onSuccess?: () => unknown;
}

let isSwitching = () => false;
/** A switch ends on the newsfeed, away from what was opened meanwhile. */
export const isSwitchingProfile = () => isSwitching();

/** Goes on as another profile of the same account. A second press while it does so changes nothing. */
export async function switchProfile({ profileId, nftLinkedType, doAfterSwitch, onSuccess }: ProfileSwitch) {
  if (isSwitching()) return;
  const isSame = sameMember();
  let isDone = false;
  isSwitching = () => !isDone && isSame();
  const { hideModal } = useModalStore.getState().actions;
  try {
    const token = await sessionPorts.getPushToken();
    const { data } = await authApi.switchProfile({
      toProfileId: profileId,
      device: { ...DEVICE_INFO },
      pushDevice: { token, pushDeviceId: getDeviceId() },
    });
    if (!data?.accessToken) {
      hideModal();
      return;
    }
    const payload = payloadOf(data);
    if (await handleSignInSuccess({ payload, isSwitchProfile: true, nftLinkedType, doAfterSwitch })) {
      await onSuccess?.();
    }
  } catch (failure) {
    showFailure(failure);
    hideModal();
  } finally {
    isDone = true;
  }
}
