import { useEffect } from 'react';
import { Pressable, StyleSheet, Text, View } from 'react-native';

import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { useAuthController } from '../../store/session/authController';
import { useCommonController } from '../../store/session/commonController';
import { useHeldLink } from './useHeldLink';

export function HomeScreen() {
  const t = useT();
  const userId = useAuthController((state) => state.authUser?.userId);
  const fullname = useCommonController((state) => state.myProfile.fullname);
  useHeldLink();
  useEffect(() => {
    if (userId) void useCommonController.getState().actions.getMyProfile({ userId });
  }, [userId]);
  return (
    <View style={styles.page}>
      <Text role="heading" style={styles.title}>
        {fullname}
      </Text>
      <Pressable
        role="button"
        onPress={() => void useAuthController.getState().actions.signOut()}
        style={styles.button}
      >
        <Text style={styles.link}>{t('auth:text_sign_out')}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorTokens.colorBackgroundPrimary,
  },
  title: { fontSize: 24, fontWeight: '700', color: colorTokens.colorTextTitle },
  button: { minHeight: 44, justifyContent: 'center' },
  link: { fontSize: 16, color: colorTokens.colorTextLink },
});
