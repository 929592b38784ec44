import type { StyleProp, ViewStyle } from 'react-native';

import { HelperText } from '../../baseComponents/v4.5/Input/HelperText';
import { useT } from '../../locales/i18n';
import { formatDate } from '../../utils/formatDate';

interface CreateBannerImportantProps {
  /** Until when; without one it stays important. */
  expiresTime?: string | null;
  style?: StyleProp<ViewStyle>;
}

export function CreateBannerImportant({ expiresTime, style }: CreateBannerImportantProps) {
  const t = useT();
  const time = expiresTime ? formatDate(expiresTime, 'MMMM DD, YYYY HH:mm') : '';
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
