import { useEffect, useState } from 'react';
import { RefreshControl, StyleSheet, Text, View } from 'react-native';

import { SvgPicture } from '../../baseComponents/icons/SvgPicture';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { layerLevels } from '../../components/layer/Layer';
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
  const content = t('common:text_maintenance_content').replace('(endAt)', () =>
    getTextDate(startAt, minutes),
  );
  return (
    <CoverPage
      isShown={isOn}
      level={layerLevels.maintenance}
      refreshControl={<RefreshControl refreshing={isRefreshing} onRefresh={refresh} />}
    >
      <SvgPicture name="iconMenuSetting" width={120} height={120} fill={colorTokens.colorIconBrand} />
      <Text role="heading" style={styles.title}>
        {t('common:text_maintenance_title')}
      </Text>
      <View style={styles.block}>
        <Text style={styles.text}>
          {content.split('**').map((part, place) => (
            <Text key={place} style={place % 2 ? styles.strong : undefined}>
              {part}
            </Text>
          ))}
        </Text>
        <Text style={styles.strong}>{t('notification:text_qav_team')}</Text>
      </View>
    </CoverPage>
  );
}

const styles = StyleSheet.create({
  title: {
    marginVertical: 24,
    fontSize: 24,
    fontWeight: '600',
    textAlign: 'center',
    color: colorTokens.colorTextTitle,
  },
  block: { alignSelf: 'stretch', gap: 16 },
  text: { fontSize: 16, lineHeight: 24, color: colorTokens.colorTextBodyPrimary },
  strong: { fontSize: 16, lineHeight: 24, fontWeight: '600', color: colorTokens.colorTextBodyPrimary },
});
