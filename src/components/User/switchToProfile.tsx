import { useModalStore } from '../../store/modalStore';
import { useAuthController } from '../../store/session/authController';
import type { ListedProfile } from '../../store/session/commonController';
import { SwitchingProfileModal } from './SwitchingProfileModal';

/** Goes on as another profile of the same account, behind a page that says so. */
export function switchToProfile(
  { id, avatar, fullname, nftLinkedType }: ListedProfile,
  doAfterSwitch?: () => void,
) {
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    shouldShowCloseIcon: false,
    closeOutSide: false,
    ContentComponent: (
      <SwitchingProfileModal avatar={avatar} fullName={fullname} nftLinkedType={nftLinkedType} />
    ),
  });
  const { switchProfile } = useAuthController.getState().actions;
  void switchProfile({ profileId: id, nftLinkedType: nftLinkedType ?? undefined, doAfterSwitch });
}
