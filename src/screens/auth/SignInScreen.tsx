import { useState } from 'react';
import { Pressable, StyleSheet, Text, TextInput, View } from 'react-native';

import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { useT } from '../../locales/i18n';
import { useAuthController } from '../../store/session/authController';

export function SignInScreen() {
  const t = useT();
  const { loading, error } = useAuthController((state) => state.signIn);
  const { signIn, setSignInLoading, setSignInError } = useAuthController.getState().actions;
  const [email, setEmail] = useState('');
  const [password, setPassword] = useState('');

  const submit = () =>
    void signIn({ email: email.trim(), password }, ({ code, meta }) => {
      setSignInLoading(false);
      const isWrong = code === 'auth.user_password_not_correct' || code === 'user.get.not_found';
      setSignInError(
        isWrong ? t('auth:text_err_id_password_not_matched') : (meta?.message ?? t('text_error_message')),
      );
    });

  return (
    <View style={styles.page}>
      <Text role="heading" style={styles.title}>
        {t('auth:text_log_in_to_talvimo')}
      </Text>
      <Text style={styles.label}>{t('auth:input_label_email')}</Text>
      <TextInput
        aria-label={t('auth:input_label_email')}
        autoCapitalize="none"
        autoComplete="email"
        inputMode="email"
        value={email}
        onChangeText={setEmail}
        style={styles.input}
      />
      <Text style={styles.label}>{t('auth:input_label_password')}</Text>
      <TextInput
        aria-label={t('auth:input_label_password')}
        autoComplete="current-password"
        secureTextEntry
        value={password}
        onChangeText={setPassword}
        onSubmitEditing={submit}
        style={styles.input}
      />
      {error !== '' && (
        <Text role="alert" style={styles.error}>
          {error}
        </Text>
      )}
      <Pressable
        role="button"
        disabled={loading}
        onPress={submit}
        style={[styles.button, loading && styles.busy]}
      >
        <Text style={styles.buttonText}>{t('auth:text_log_in')}</Text>
      </Pressable>
    </View>
  );
}

const styles = StyleSheet.create({
  page: {
    flex: 1,
    justifyContent: 'center',
    paddingHorizontal: 24,
    backgroundColor: colorTokens.colorBackgroundPrimary,
  },
  title: { fontSize: 24, fontWeight: '700', color: colorTokens.colorTextTitle, marginBottom: 24 },
  label: { fontSize: 14, color: colorTokens.colorTextSubtitle, marginBottom: 4 },
  input: {
    height: 48,
    borderWidth: 1,
    borderColor: colorTokens.colorIconDisable,
    borderRadius: 8,
    paddingHorizontal: 12,
    fontSize: 16,
    marginBottom: 16,
  },
  error: { fontSize: 14, color: colorTokens.colorTextBodyDestructive, marginBottom: 16 },
  button: {
    height: 48,
    borderRadius: 8,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colorTokens.colorButtonBrandPrimary,
  },
  busy: { opacity: 0.5 },
  buttonText: { fontSize: 16, fontWeight: '600', color: colorTokens.colorTextOnColorStatis },
});
