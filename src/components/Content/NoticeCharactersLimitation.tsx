import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useAnnounced } from '../../platform/useAnnounced';
import { characterLimits, isCharacterLimitExceeded, type LimitedText } from '../../utils/characterLimits';

interface NoticeCharactersLimitationProps {
  content: string;
  type: LimitedText;
  /** Leaves out the space below the notice. */
  isDisableSpaceBottom?: boolean;
}

/** Says that a text is too long, as soon as it is. */
export function NoticeCharactersLimitation({
  content,
  type,
  isDisableSpaceBottom = false,
}: NoticeCharactersLimitationProps) {
  const t = useT();
  const limit_number = `${characterLimits[type] / 1000}.000`;
  const notice = isCharacterLimitExceeded(content, type)
    ? t('common:notice_label_character', { type, limit_number })
    : undefined;
  useAnnounced(notice);
  if (!notice) return null;
  return (
    <View
      role="alert"
      aria-live="polite"
      style={tw('bg-colorNotificationDestructiveShade p-small', isDisableSpaceBottom && '-mb-small')}
    >
      <TextComponentV45 variant="bodySMedium" color={colorTokens.colorTextBodyDestructive}>
        {notice}
      </TextComponentV45>
    </View>
  );
}
