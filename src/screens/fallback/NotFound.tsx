import { Pressable, StyleSheet, Text } from 'react-native';

import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { ScreenFrame } from '../../components/frame/ScreenFrame';
import { useT } from '../../locales/i18n';
import { useRootNavigation } from '../../navigation/navigation';
import { authRouteNames } from '../../navigation/routeNames';

/** A page that does not exist, with one way out. */
export function NotFound({ route }: { route: { params?: { userId?: string } } }) {
  const t = useT();
  const { goHome, rootNavigation } = useRootNavigation();
  const signIn = () =>
    rootNavigation.replaceListScreenByNewScreen(Object.values(authRouteNames), {
      name: authRouteNames.signIn,
    });
  const isMember = Boolean(route.params?.userId);
  return (
    <ScreenFrame title={t('common:btn_go_back')}>
      <Text style={styles.title}>{t('common:page_not_found:title')}</Text>
      <Text style={styles.text}>{t('common:page_not_found:description')}</Text>
      <Pressable role="button" onPress={isMember ? goHome : signIn} style={styles.button}>
        <Text style={styles.label}>{t(isMember ? 'common:btn_go_back_to_home' : 'auth:text_log_in')}</Text>
      </Pressable>
    </ScreenFrame>
  );
}

const styles = StyleSheet.create({
  title: { fontSize: 20, fontWeight: '600', textAlign: 'center', color: colorTokens.colorTextTitle },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colorTokens.colorTextSubtitle },
  button: {
    minHeight: 44,
    paddingHorizontal: 24,
    borderRadius: 8,
    justifyContent: 'center',
    backgroundColor: colorTokens.colorButtonBrandPrimary,
  },
  label: { fontSize: 16, fontWeight: '600', color: colorTokens.colorTextOnColorStatis },
});
