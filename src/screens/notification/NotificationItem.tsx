import { StyleSheet, View } from 'react-native';

import type { NotificationRecord } from '../../api/notificationTypes';
import { FadeOut } from '../../baseComponents/animation/FadeOut';
import { ButtonWrapper } from '../../baseComponents/Button/ButtonWrapper';
import { Icon } from '../../baseComponents/Icon/Icon';
import { Divider } from '../../baseComponents/List/Divider';
import { useTheme } from '../../baseComponents/theme';
import { duration } from '../../baseComponents/v4.5/tokens';
import { InvitationGroupButtons } from '../../components/group/InvitationGroupButtons';
import { NOTIFICATION_TYPE } from '../../config/notificationTypes';
import { useSpoken } from '../../locales/spoken';
import { useNotificationStore } from '../../store/notificationStore';
import { NotificationAvatar } from './NotificationAvatar';
import { NotificationContent } from './NotificationContent';
import { useNotiInvitations } from './notiInvitationsStore';
import { useLeavingRow } from './removal';

const invitations: (string | undefined)[] = [
  NOTIFICATION_TYPE.GROUP_INVITATION_CREATED,
  NOTIFICATION_TYPE.GROUP_SET_INVITATION_CREATED,
];

function Answers({ notification }: { notification: NotificationRecord }) {
  const { id, transactionId } = notification;
  const isAccepting = useNotiInvitations((state) => state.requestingsAccept[id]);
  const isDeclining = useNotiInvitations((state) => state.requestingsDecline[id]);
  const { acceptInvitation, declineInvitation } = useNotiInvitations((state) => state.actions);
  const answer = (give: typeof acceptInvitation) => {
    void useNotificationStore.getState().actions.markAsRead(id, transactionId);
    void give(notification);
  };
  return (
    <View style={{ marginTop: 12 }}>
      <InvitationGroupButtons
        isLoadingAccept={isAccepting}
        isLoadingDecline={isDeclining}
        onAccept={() => answer(acceptInvitation)}
        onDecline={() => answer(declineInvitation)}
      />
    </View>
  );
}

interface NotificationItemProps {
  id: string;
  onPress: (notification: NotificationRecord) => void;
  onPressOption: (notification: NotificationRecord) => void;
}

/** A row of the notification centre. */
export function NotificationItem({ id, onPress, onPressOption }: NotificationItemProps) {
  const { colors } = useTheme();
  const spoken = useSpoken();
  const notification = useNotificationStore((state) => state.notificationList[id]);
  const note = useNotiInvitations((state) => state.textNotedList[id]);
  const isSettled = useNotiInvitations((state) => state.needToChangeNote[id]);
  const isLeaving = useLeavingRow((state) => state.id === id);
  if (!notification || (notification.deleted && !isLeaving)) return <View />;
  const { isRead = false, notificationType, actors, actorCount, title, body, updatedAt } = notification;
  const hasActors = Boolean(actors?.length && actorCount);
  return (
    <FadeOut
      testID="notification_item"
      isLeaving={isLeaving}
      duration={duration.durationStandard}
      style={{ backgroundColor: isRead ? colors.white : colors.purple1 }}
    >
      <ButtonWrapper
        testID="notification_item.btn"
        activeOpacity={0.6}
        onPress={() => onPress(notification)}
        style={[styles.row, !hasActors && styles.besideMenu]}
      >
        {hasActors && (
          <View style={styles.actors}>
            <NotificationAvatar actors={actors} actorCount={actorCount} />
          </View>
        )}
        <NotificationContent
          title={title}
          body={body}
          updatedAt={updatedAt}
          isRead={isRead}
          textNote={note}
          icon={notificationType === NOTIFICATION_TYPE.USER_KYC_VERIFIED ? 'BadgeCheck' : ''}
        />
      </ButtonWrapper>
      {invitations.includes(notificationType) && !isSettled && (
        <View style={styles.answers}>
          <Answers notification={notification} />
        </View>
      )}
      <Icon
        icon="menu"
        size={20}
        tintColor={colors.neutral40}
        aria-label={spoken('menu')}
        buttonTestID="notification_item.btn_menu"
        hitSlop={{ top: 8, bottom: 8, left: 8, right: 8 }}
        onPress={() => onPressOption(notification)}
        style={styles.menu}
      />
      <Divider />
    </FadeOut>
  );
}

const styles = StyleSheet.create({
  row: { paddingHorizontal: 16, paddingVertical: 12 },
  actors: { marginRight: 36, marginBottom: 8 },
  besideMenu: { paddingRight: 52 },
  answers: { paddingHorizontal: 16, paddingBottom: 12 },
  menu: { position: 'absolute', top: 14, right: 16, width: 28, height: 28, justifyContent: 'center' },
});
