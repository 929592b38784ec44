import { View } from 'react-native';

import drawing from '../../../assets/images/img_maintenance.png';
import { Header } from '../../baseComponents/Header/Header';
import { Image } from '../../baseComponents/Image/Image';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { tw } from '../../baseComponents/v4.5/tw';
import { PageScroll } from '../../components/frame/PageScroll';
import { Markdown } from '../../components/Markdown/Markdown';
import { useT } from '../../locales/i18n';
import type { ScreenProps } from '../../navigation/routeParams';
import { getMaintenaceTextDate, getMaintenaceTextDurations } from '../../utils/maintenanceTexts';

/** A link has texts only: milliseconds in digits, or a date. */
const timeOf = (startAt: string | number = 0) => (Number.isNaN(Number(startAt)) ? startAt : Number(startAt));

/** Announces when the platform rests, and for how long. */
export function ScheduledMaintenanceScreen({ route }: ScreenProps<'noti-maintenance-page'>) {
  const t = useT();
  const { startAt, duration = 0 } = route.params?.maintenanceInfo ?? {};
  const units = { minutes: t('common:time.minutes'), hours: t('common:time.hours') };
  const message = t('notification:content_scheduled_maintenance_downtime')
    .replace('(startAt)', () => getMaintenaceTextDate(timeOf(startAt)))
    .replace('(duration)', () => getMaintenaceTextDurations(Number(duration) || 0, units));
  return (
    <View style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <Header title="common:btn_go_back" useI18n />
      <PageScroll contentContainerStyle={tw('p-large gap-large')}>
        <Image
          source={drawing}
          contentFit="contain"
          style={{ width: 120, height: 120, alignSelf: 'center' }}
        />
        <TextComponent
          variant="h3SemiBold"
          useI18n
          role="heading"
          style={{ textAlign: 'center', fontSize: 18 }}
        >
          notification:text_scheduled
        </TextComponent>
        <View>
          <Markdown value={message} />
        </View>
        <TextComponent variant="bodyMSemiBold" useI18n>
          notification:text_qav_team
        </TextComponent>
      </PageScroll>
    </View>
  );
}
