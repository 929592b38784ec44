import { View } from 'react-native';

import type { PostStatus } from '../../api/contentTypes';
import { Icon } from '../../baseComponents/Icon/Icon';
import { shadowStyle } from '../../baseComponents/shadow';
import { useTheme } from '../../baseComponents/theme';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorPalette } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { useLanguage } from '../../locales/i18n';
import { formatDate } from '../../utils/formatDate';

interface BoxScheduleTimeProps {
  scheduledAt?: string | null;
  status?: PostStatus;
  isBorderTop?: boolean;
  isBorderBottomShadow?: boolean;
  isMarginBottom?: boolean;
}

const { purple, red, white } = colorPalette;
const looks = {
  waiting: { fill: white, text: purple[50], icon: purple[20] },
  failed: { fill: red[2], text: red[40], icon: red[30] },
};

/** When a content is to be published, or should have been. */
export function BoxScheduleTime({
  scheduledAt,
  status,
  isBorderTop,
  isBorderBottomShadow,
  isMarginBottom,
}: BoxScheduleTimeProps) {
  const { elevations } = useTheme();
  const isVi = useLanguage() === 'vi';
  const hasFailed = status === 'SCHEDULE_FAILED';
  const { fill, text, icon } = looks[hasFailed ? 'failed' : 'waiting'];
  const part = (pattern: string) => {
    const time = scheduledAt ? formatDate(scheduledAt, pattern) : '';
    return (
      <TextComponentV45 variant="h5Medium" color={text}>
        {time.charAt(0).toUpperCase() + time.slice(1)}
      </TextComponentV45>
    );
  };
  return (
    <View
      style={[
        tw(
          'flex-row items-center justify-between px-large py-small',
          isBorderTop && 'border-t border-neutral-5',
          isMarginBottom && 'mb-large',
        ),
        { backgroundColor: fill },
        isBorderBottomShadow && shadowStyle(elevations.e2),
      ]}
    >
      <View style={tw('flex-row items-center gap-small')}>
        <Icon icon="Calendar" size={18} tintColor={icon} />
        {part(isVi ? 'dddd, DD/MM' : 'dddd, MMM D')}
        <TextComponentV45 variant="h5Medium" color={icon}>
          |
        </TextComponentV45>
        {part('HH:mm')}
      </View>
      {hasFailed && <Icon icon="CircleExclamationSolid" size={18} tintColor={icon} />}
    </View>
  );
}
