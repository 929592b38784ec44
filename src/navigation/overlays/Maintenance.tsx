import { useEffect, useState } from 'react';
import { RefreshControl, Text, View } from 'react-native';

import drawing from '../../../assets/images/img_maintenance.png';
import { Image } from '../../baseComponents/Image/Image';
import { layerLevels } from '../../baseComponents/layer/Layer';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../baseComponents/v4.5/tw';
import { useT } from '../../locales/i18n';
import { useMaintenanceNoticeBannerStore } from '../../store/maintenanceNoticeBannerStore';
import { CoverPage } from './CoverPage';
import { getTextDate } from './getTextDate';

const checkInterval = 300_000;

const check = () => useMaintenanceNoticeBannerStore.getState().actions.checkShowMaintenanceNotice();

/** Stands before the app while the platform is down, and goes by itself when it is back. */
export function Maintenance() {
  const t = useT();
  const isOn = useMaintenanceNoticeBannerStore((state) => state.enableMaintenance);
  const startAt = useMaintenanceNoticeBannerStore((state) => state.startAt);
  const minutes = useMaintenanceNoticeBannerStore((state) => state.duration);
  const [isRefreshing, setIsRefreshing] = useState(false);

  useEffect(() => void check(), []);
  useEffect(() => {
    if (!isOn) return;
    const timer = setInterval(() => void check(), checkInterval);
    return () => clearInterval(timer);
  }, [isOn]);

  const refresh = () => {
    setIsRefreshing(true);
    void check().finally(() => setIsRefreshing(false));
  };
  const text = t('common:text_maintenance_content');
  // The window comes after the page. Without it nobody can promise an end.
  const content = startAt
    ? text.replace('(endAt)', () => getTextDate(startAt, minutes))
    : text.replace(/[^.\n]*\(endAt\)\**/, '');
  return (
    <CoverPage
      isShown={isOn}
      level={layerLevels.maintenance}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
    >
      <Image source={drawing} style={{ width: 245, height: 245 }} />
      <TextComponentV45.H2SemiBold
        role="heading"
        useI18n
        className="my-extraLarge text-center text-neutral-60"
      >
        common:text_maintenance_title
      </TextComponentV45.H2SemiBold>
      <View style={tw('self-stretch gap-large')}>
        <TextComponentV45.BodyMRegular>
          {content.split('**').map((part, place) => (
            <Text key={place} style={place % 2 ? tw('font-semibold') : undefined}>
              {part}
            </Text>
          ))}
        </TextComponentV45.BodyMRegular>
        <TextComponentV45.H5Medium useI18n>notification:text_qav_team</TextComponentV45.H5Medium>
      </View>
    </CoverPage>
  );
}
