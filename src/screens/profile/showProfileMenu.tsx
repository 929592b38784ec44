import type { UserProfileRecord } from '../../api/userTypes';
import { showSheet } from '../../components/Content/showSheet';
import { showMenu } from '../../components/showMenu';
import { currentScreen, rootNavigation } from '../../navigation/navigation';
import { useModalStore } from '../../store/modalStore';
import { useBlockingState } from '../../store/profile/blockingState';
import { TrackingEvent } from '../../utils/tracking/events';
import { trackEvent } from '../../utils/tracking/trackEvent';
import { BlockUserInfo } from './BlockUserInfo';

type Shown = Partial<UserProfileRecord>;

function block({ id = '', fullname }: Shown) {
  const { hideModal } = useModalStore.getState().actions;
  const confirm = () => {
    const isInFront = currentScreen();
    // Leaving the list of blocked people also leaves the profile that is shut now.
    const openList = () => {
      if (isInFront()) rootNavigation.navigate('blocking', { popScreen: 2 });
    };
    void useBlockingState.getState().actions.blockUser(id, openList);
    hideModal();
    trackEvent({ event: TrackingEvent.USER_BLOCKED, sendWithUserId: true });
  };
  showSheet(<BlockUserInfo fullname={fullname} onConfirmBlock={confirm} onCancelBlock={hideModal} />);
}

/** Opens the menu that a member has for another one. */
export function showProfileMenu(profile: Shown) {
  const { id: userId, fullname, username } = profile;
  showMenu(
    [
      {
        title: 'common:report',
        icon: 'iconFlagOutlined',
        testID: 'profile_menu.report',
        act: () => rootNavigation.navigate('report-user', { userId, fullname, username }),
      },
      {
        title: 'common:block',
        icon: 'iconUserBlock',
        testID: 'profile_menu.block',
        act: () => block(profile),
      },
    ],
    { isV45: true },
  );
}
