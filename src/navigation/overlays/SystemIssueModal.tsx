import { StyleSheet, View } from 'react-native';

import { Image } from '../../baseComponents/Image/Image';
import { imageRegistry } from '../../baseComponents/images';
import { layerLevels } from '../../baseComponents/layer/Layer';
import { shadowStyle } from '../../baseComponents/shadow';
import { LoadingIndicator } from '../../baseComponents/Spinner/LoadingIndicator';
import { TextComponent } from '../../baseComponents/Text/TextComponent';
import { useTheme } from '../../baseComponents/theme';
import { useT } from '../../locales/i18n';
import { networkSelector, useNetworkStore } from '../../store/networkStore';
import { NoticeCard } from './NoticeCard';

/** Tells that the platform did not answer, until the sign-out that follows. */
export function SystemIssueModal() {
  const t = useT();
  const { colors, elevations } = useTheme();
  const isShown = useNetworkStore(networkSelector.getIsShowSystemIssue);
  if (!isShown) return null;
  return (
    <NoticeCard level={layerLevels.systemIssue} label={t('internet_connection:system_issue:title')}>
      <View style={styles.content}>
        <Image source={imageRegistry.img_error} style={styles.picture} />
        <TextComponent.H4SemiBold useI18n role="heading" style={styles.text}>
          internet_connection:system_issue:title
        </TextComponent.H4SemiBold>
        <TextComponent.BodyMRegular useI18n style={styles.text}>
          internet_connection:system_issue:desc
        </TextComponent.BodyMRegular>
        <View style={[styles.spinner, shadowStyle(elevations.e3)]}>
          <LoadingIndicator size={24} color={colors.purple30} />
        </View>
      </View>
    </NoticeCard>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 8, padding: 24 },
  picture: { width: 200, height: 200 },
  text: { textAlign: 'center' },
  spinner: {
    width: 40,
    height: 40,
    marginTop: 8,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'white',
  },
});
