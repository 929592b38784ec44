import type { PermissionType } from '../../config/permissionTypes';
import { permissions } from '../../platform/permissions';
import { useModalStore } from '../../store/modalStore';
import { PermissionsPopupContent } from './PermissionsPopupContent';

/** Leads the member to the system's settings: the app may not ask again. */
function showPermissionGuide() {
  const { showModal, hideModal } = useModalStore.getState().actions;
  showModal({
    isOpen: true,
    useAppBottomSheet: false,
    closeOutSide: false,
    animationType: 'fade',
    ContentComponent: <PermissionsPopupContent goToSetting={hideModal} />,
  });
}

/** Tells the callback whether the app may go on, after it has asked the member where it has to. */
export async function checkAndRequestPermission(
  type: PermissionType,
  callback: (isGranted: boolean) => void,
  showGuide = true,
) {
  const settle = (status: string) => {
    if (status === 'blocked' && showGuide) showPermissionGuide();
    callback(status === 'granted' || status === 'limited');
  };
  const status = await permissions.check(type).catch(() => 'unavailable' as const);
  if (status !== 'denied') return settle(status);
  void permissions.request(type).then(settle, () => callback(false));
}
