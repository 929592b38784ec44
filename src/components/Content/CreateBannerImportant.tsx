import type { StyleProp, ViewStyle } from 'react-native';

import { HelperText } from '../../baseComponents/v4.5/HelperText/HelperText';
import { useLanguage, useT } from '../../locales/i18n';
import { formatUntil } from '../Time/formatTime';

interface CreateBannerImportantProps {
  /** Until when; without one it stays important. */
  expiresTime?: string | null;
  style?: StyleProp<ViewStyle>;
}

export function CreateBannerImportant({ expiresTime, style }: CreateBannerImportantProps) {
  const t = useT();
  const language = useLanguage();
  const time = expiresTime ? formatUntil(expiresTime, language) : '';
  return (
    <HelperText
      variant="filler"
      textVariant="bodySRegular"
      icon="iconImportantFilled"
      text={
        time
          ? t('post:create_post:this_content_will_be_set_as_important_until', { time })
          : t('post:create_post:this_content_will_be_set_as_important_indefinitely')
      }
      className="bg-colorBackgroundSurface p-small my-small"
      style={style}
    />
  );
}
