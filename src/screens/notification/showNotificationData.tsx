import type { ReactElement } from 'react';

import { InvitationGroupSet } from '../../components/group/InvitationGroupSet';
import { useGroupSetInvitations } from '../../store/groups/groupSetInvitationsStore';
import { useModalStore } from '../../store/modalStore';
import { useNotiReportDetail } from './notiReportDetailStore';
import { ReportContentBottomSheet } from './ReportContentBottomSheet';

/** What a link into the notification centre says. Anybody can write one. */
export interface NotificationData {
  invitationId?: string;
  idNoti?: string;
  type?: string;
}

const showInFull = (ContentComponent: ReactElement) =>
  useModalStore.getState().actions.showModal({
    isOpen: true,
    isFullScreen: true,
    headerFullScreenProps: { title: 'common:btn_go_back', useI18n: true },
    ContentComponent,
  });

/** Shows what the link is about above the list. */
export function showNotificationData({ invitationId, idNoti, type }: NotificationData) {
  if (invitationId) {
    void useGroupSetInvitations.getState().actions.getGroups(invitationId);
    showInFull(<InvitationGroupSet isFullScreen isHideInviter invitationId={invitationId} />);
  } else if (idNoti && type === 'feed_update_report_action') {
    void useNotiReportDetail.getState().actions.getReportDetail(idNoti);
    showInFull(<ReportContentBottomSheet />);
  }
}
