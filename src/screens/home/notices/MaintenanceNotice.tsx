import { useEffect } from 'react';
import { View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Icon } from '../../../baseComponents/Icon/Icon';
import { useTheme } from '../../../baseComponents/theme';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { useT } from '../../../locales/i18n';
import { useMaintenanceNoticeBannerStore } from '../../../store/maintenanceNoticeBannerStore';
import { getMaintenaceTextDate, getMaintenaceTextDurations } from '../../../utils/maintenanceTexts';
import { BelowLogo } from '../MovingHeader';

/** Announces a maintenance. */
export function MaintenanceNotice() {
  const t = useT();
  const { colors } = useTheme();
  const { top } = useSafeAreaInsets();
  const { closeBanner, startAt, duration, actions } = useMaintenanceNoticeBannerStore();
  useEffect(() => void actions.checkShowMaintenanceNotice(), [actions]);
  if (closeBanner) return null;
  const units = { minutes: t('common:time.minutes'), hours: t('common:time.hours') };
  return (
    <BelowLogo top={top}>
      <View
        role="alert"
        style={[
          tw('flex-row items-center gap-small px-large py-small'),
          { backgroundColor: colors.purple50 },
        ]}
      >
        <TextComponentV45 variant="bodyMRegular" color="white" className="flex-1">
          {t('home:maintenance_notice.text_1')}
          <TextComponentV45 variant="bodyMBold" color="white">
            {getMaintenaceTextDate(startAt)}
          </TextComponentV45>
          {t('home:maintenance_notice.text_2')}
          <TextComponentV45 variant="bodyMBold" color="white">
            {getMaintenaceTextDurations(Number(duration), units)}
          </TextComponentV45>
          {`. ${t('home:maintenance_notice.text_3')}`}
        </TextComponentV45>
        <Icon
          icon="Xmark"
          size={20}
          tintColor="white"
          aria-label={t('common:btn_close')}
          onPress={() => actions.setCloseBanner(true)}
        />
      </View>
    </BelowLogo>
  );
}
