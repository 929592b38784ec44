import { Pressable, StyleSheet, Text } from 'react-native';

import { SvgPicture } from '../../baseComponents/icons/SvgPicture';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { layerLevels } from '../../components/layer/Layer';
import { getEnv } from '../../config/env';
import { useT } from '../../locales/i18n';
import { openUrl } from '../../platform/openUrl';
import { useRemoteConfigStore } from '../../store/remoteConfigStore';
import { isOlderVersion } from '../../utils/isOlderVersion';
import { CoverPage } from './CoverPage';

/** Stands before the app while its version is older than the platform supports. */
export function ForceUpdateView() {
  const t = useT();
  const isTooOld = useRemoteConfigStore((state) =>
    isOlderVersion(getEnv('APP_VERSION') ?? '', state.minSupportedVersion),
  );
  const storeUrl = useRemoteConfigStore((state) => state.appStoreUrl);
  return (
    <CoverPage isShown={isTooOld} level={layerLevels.update}>
      <SvgPicture name="iconUpdateNewVersion" width={250} height={250} />
      <Text role="heading" style={styles.title}>
        {t('notice:force_update:title')}
      </Text>
      <Text style={styles.text}>{t('notice:force_update:description')}</Text>
      {storeUrl !== '' && (
        <Pressable role="button" onPress={() => void openUrl(storeUrl)} style={styles.button}>
          <Text style={styles.label}>{t('notice:force_update:confirm')}</Text>
        </Pressable>
      )}
    </CoverPage>
  );
}

const styles = StyleSheet.create({
  title: {
    marginTop: 24,
    fontSize: 24,
    fontWeight: '600',
    textAlign: 'center',
    color: colorTokens.colorTextTitle,
  },
  text: {
    marginTop: 8,
    fontSize: 16,
    lineHeight: 24,
    textAlign: 'center',
    color: colorTokens.colorTextSubtitle,
  },
  button: {
    marginTop: 24,
    width: '50%',
    maxWidth: 200,
    minHeight: 44,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorTokens.colorButtonBrandPrimary,
  },
  label: { fontSize: 16, fontWeight: '600', color: colorTokens.colorTextOnColorStatis },
});
