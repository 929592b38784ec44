import { StyleSheet, Text } from 'react-native';

import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { ScreenFrame } from '../../components/frame/ScreenFrame';
import { useT } from '../../locales/i18n';

/** Stands in for a screen that is still to come. */
export function NotBuiltYet() {
  const t = useT();
  return (
    <ScreenFrame>
      <Text style={styles.text}>{t('common:text_popup_message')}</Text>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colorTokens.colorTextSubtitle },
});
