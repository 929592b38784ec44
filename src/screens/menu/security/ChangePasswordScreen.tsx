import { useEffect } from 'react';
import { useForm } from 'react-hook-form';
import { Keyboard, View } from 'react-native';

import { FormScroll } from '../../../baseComponents/keyboard/FormScroll';
import { KeyboardSpacer } from '../../../baseComponents/keyboard/KeyboardSpacer';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import type { AuthFields, FieldName } from '../../../components/auth/formData';
import { NewPasswordInput } from '../../../components/auth/NewPasswordInput';
import { isGoodPassword } from '../../../components/auth/passwordRules';
import { FieldNameType } from '../../../config/authConstants';
import { type TextKey, useT } from '../../../locales/i18n';
import { useCommonController } from '../../../store/session/commonController';
import { useChangePassword } from './changePasswordStore';
import { PasswordForm } from './PasswordForm';

const { PASSWORD, NEW_PASSWORD, CONFIRM_PASSWORD } = FieldNameType;

/** Changes the account's password, or makes the first one of an account that another service's sign-in has made. */
export function ChangePasswordScreen() {
  const t = useT();
  const isFirst = useCommonController((state) => state.myProfile.shouldCreatePwd) ?? false;
  const { errorText, loading, actions } = useChangePassword();
  const { setErrorText, changePassword, createPassword } = actions;
  const form = useForm<AuthFields>();
  const { setError, clearErrors, getValues, setFocus } = form;

  useEffect(() => setErrorText(), [setErrorText]);
  useEffect(() => {
    if (errorText) setError(PASSWORD, { type: 'server', message: errorText });
    else clearErrors(PASSWORD);
  }, [errorText, setError, clearErrors]);

  const refuse = (name: FieldName, message: TextKey) =>
    setError(name, { type: 'validate', message: t(message) });
  const checkCurrent = () => {
    if (getValues(PASSWORD)) clearErrors(PASSWORD);
    else refuse(PASSWORD, 'auth:text_err_current_password_blank');
  };
  const checkConfirmation = () => {
    const [wanted, typed] = getValues([NEW_PASSWORD, CONFIRM_PASSWORD]);
    if (!typed || typed === wanted) clearErrors(CONFIRM_PASSWORD);
    else refuse(CONFIRM_PASSWORD, 'auth:text_err_confirm_new_password_not_matched');
  };

  const save = () => {
    const [oldPassword = '', newPassword = '', confirmation = ''] = getValues([
      PASSWORD,
      NEW_PASSWORD,
      CONFIRM_PASSWORD,
    ]);
    if (!isFirst && !oldPassword) refuse(PASSWORD, 'auth:text_err_current_password_blank');
    else if (!isFirst && !newPassword) refuse(NEW_PASSWORD, 'auth:text_err_new_password_blank');
    else if (isFirst && !isGoodPassword(newPassword)) setFocus(NEW_PASSWORD);
    else if (!confirmation) refuse(CONFIRM_PASSWORD, 'auth:text_err_password_blank');
    else if (confirmation !== newPassword) checkConfirmation();
    else {
      Keyboard.dismiss();
      void (isFirst ? createPassword(newPassword) : changePassword({ oldPassword, newPassword }));
    }
  };

  return (
    <View testID="change_password" style={tw('flex-1 bg-colorBackgroundPrimary')}>
      <HeaderV45
        disableInsetTop={false}
        useI18n
        headerTitle={{
          title: { text: isFirst ? 'settings:title_create_password' : 'settings:title_change_password' },
        }}
        rightAction={[
          {
            type: 'button',
            title: 'common:text_save',
            useI18n: true,
            testID: 'change_password.save',
            buttonProps: { loading },
            onPress: save,
          },
        ]}
      />
      <FormScroll contentContainerStyle={tw('p-large gap-large')}>
        {!isFirst && (
          <PasswordForm
            useFormData={form}
            inputName={PASSWORD}
            label="auth:input_label_current_password"
            placeholder="auth:change_pw_input_placeholder_current_password"
            loading={loading}
            onValidateValue={checkCurrent}
          />
        )}
        <NewPasswordInput
          hasRulesBelow
          useFormData={form}
          inputName={NEW_PASSWORD}
          label="auth:input_label_new_password_change_password"
          placeholder="auth:change_pw_input_placeholder_new_password"
          loading={loading}
          onValidateValue={checkConfirmation}
        />
        <PasswordForm
          isNew
          useFormData={form}
          inputName={CONFIRM_PASSWORD}
          label="auth:input_label_confirm_new_password"
          placeholder="auth:input_label_confirm_new_password"
          loading={loading}
          onValidateValue={checkConfirmation}
        />
      </FormScroll>
      <KeyboardSpacer />
    </View>
  );
}
