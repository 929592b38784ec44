import { Pressable, StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { colorTokens } from '../baseComponents/v4.5/tokens';
import { useT } from '../locales/i18n';
import { rootNavigation } from './navigation';

/** What shows while a screen's code loads: the way back is where the screen itself will have it. */
export function ScreenFrame({ retry }: { retry?: () => void }) {
  const t = useT();
  const { top } = useSafeAreaInsets();
  return (
    <View style={[styles.frame, { paddingTop: top }]}>
      <View style={styles.header}>
        {rootNavigation.canGoBack && (
          <Pressable
            role="button"
            aria-label={t('common:btn_go_back')}
            onPress={rootNavigation.goBack}
            style={styles.back}
          >
            <Text style={styles.arrow}>‹</Text>
          </Pressable>
        )}
      </View>
      {retry && (
        <View style={styles.centre}>
          <Text style={styles.text}>{t('common:text_error_message')}</Text>
          <Pressable role="button" onPress={retry} style={styles.back}>
            <Text style={styles.link}>{t('common:btn_try_again')}</Text>
          </Pressable>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  frame: { flex: 1, backgroundColor: colorTokens.colorBackgroundPrimary },
  header: { height: 44, justifyContent: 'center' },
  back: { minWidth: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  arrow: { fontSize: 28, color: colorTokens.colorIconDefault },
  centre: { flex: 1, alignItems: 'center', justifyContent: 'center', paddingHorizontal: 24 },
  text: { fontSize: 16, color: colorTokens.colorTextBodyPrimary, textAlign: 'center' },
  link: { fontSize: 16, fontWeight: '600', color: colorTokens.colorTextLink },
});
