import { StyleSheet, Text } from 'react-native';

import { SvgPicture } from '../../baseComponents/icons/SvgPicture';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { ScreenFrame } from '../../components/frame/ScreenFrame';
import { useT } from '../../locales/i18n';

/** For what only the web site can do. Also drawn in place of a screen's own content. */
export function UnsupportFeature() {
  const t = useT();
  return (
    <ScreenFrame title={t('common:btn_go_back')}>
      <SvgPicture name="iconDiscover" width={100} height={100} fill={colorTokens.colorIconDisable} />
      <Text style={styles.text}>{t('common:text_unsupport_feature')}</Text>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colorTokens.colorTextBodyPrimary },
});
