import { View } from 'react-native';

import type { NotificationRecord } from '../../api/notificationTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { tw } from '../../baseComponents/v4.5/tw';
import { TimeView } from '../../components/Time/TimeView';
import { NotificationText } from './NotificationText';

interface NotificationContentProps extends Pick<
  NotificationRecord,
  'title' | 'body' | 'updatedAt' | 'isRead'
> {
  /** A key of the texts: stands in place of the body. */
  textNote?: string;
  icon?: string;
}

/** The text of a notification, and its age. */
export function NotificationContent({
  title,
  body,
  updatedAt,
  isRead = false,
  textNote = '',
  icon = '',
}: NotificationContentProps) {
  const { colors } = useTheme();
  return (
    <View>
      <View style={tw('flex-row items-center')}>
        {Boolean(icon) && (
          <View style={{ marginRight: 6 }}>
            <Icon icon={icon} size={14} tintColor={colors.green50} />
          </View>
        )}
        <View style={tw('shrink')}>
          <NotificationText content={title} testID="notification_item.title" />
        </View>
      </View>
      {textNote ? (
        <TextComponent
          variant="bodyMRegular"
          useI18n
          color={colors.neutral60}
          style={{ marginTop: 2, fontFamily: 'Inter-Italic' }}
        >
          {textNote}
        </TextComponent>
      ) : (
        <NotificationText content={body} />
      )}
      <View style={tw('flex-row items-center mt-tiny')}>
        {!isRead && (
          <View
            testID="notification_item.unread"
            style={{ width: 8, height: 8, borderRadius: 4, marginRight: 6, backgroundColor: colors.purple50 }}
          />
        )}
        <TimeView time={updatedAt} type="long" textProps={{ color: colors.neutral40 }} />
      </View>
    </View>
  );
}
