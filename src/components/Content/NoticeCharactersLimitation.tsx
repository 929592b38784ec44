import { View } from 'react-native';

import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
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
  if (!isCharacterLimitExceeded(content, type)) return null;
  const limit_number = `${characterLimits[type] / 1000}.000`;
  return (
    <View
      role="alert"
      style={tw('bg-colorNotificationDestructiveShade p-small', isDisableSpaceBottom && '-mb-small')}
    >
      <TextComponentV45 variant="bodySMedium" color={colorTokens.colorTextBodyDestructive}>
        {t('common:notice_label_character', { type, limit_number })}
      </TextComponentV45>
    </View>
  );
}
