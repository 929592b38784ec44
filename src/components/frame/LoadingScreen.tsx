import { Pressable, StyleSheet, Text } from 'react-native';

import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { ScreenFrame } from './ScreenFrame';

/** What shows while a screen's code comes, or when it could not come. */
export function LoadingScreen({ retry }: { retry?: () => void }) {
  const t = useT();
  return (
    <ScreenFrame>
      {retry && (
        <>
          <Text style={styles.text}>{t('common:text_error_message')}</Text>
          <Pressable role="button" onPress={retry} style={styles.button}>
            <Text style={styles.label}>{t('common:btn_try_again')}</Text>
          </Pressable>
        </>
      )}
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  text: { fontSize: 16, textAlign: 'center', color: colorTokens.colorTextBodyPrimary },
  button: { minHeight: 44, paddingHorizontal: 16, justifyContent: 'center' },
  label: { fontSize: 16, fontWeight: '600', color: colorTokens.colorTextLink },
});
