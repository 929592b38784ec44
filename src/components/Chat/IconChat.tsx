import { Icon } from '../../baseComponents/Icon/Icon';
import { NumericBadge } from '../../baseComponents/v4.5/Badge/NumericBadge/NumericBadge';
import { ButtonV45 } from '../../baseComponents/v4.5/Button/ButtonV45';
import { type Classes, cx } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { getUnreadChannelCount, useChatStore } from '../../store/chatStore';

interface IconChatProps {
  testID?: string;
  onPress?: () => void;
  className?: Classes;
  classNameBadge?: Classes;
}

/** The way to the companion chat app, with the number of channels that wait for the member there. */
export function IconChat({ testID = 'icon_chat.button', onPress, className, classNameBadge }: IconChatProps) {
  const t = useT();
  const unread = useChatStore(getUnreadChannelCount);
  const label = t('onboarding:tooltip_prompt_chat.title');
  return (
    <ButtonV45
      testID={testID}
      aria-label={unread ? `${label} (${unread})` : label}
      hitSlop={6}
      onPress={onPress}
      className={className}
    >
      <Icon testID="icon_chat.icon" icon="iconOrveChatV45" size={32} />
      <NumericBadge
        type="danger"
        value={unread}
        className={cx('absolute -top-small -right-small', classNameBadge)}
      />
    </ButtonV45>
  );
}
