import type { ReactNode } from 'react';
import { View } from 'react-native';

import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { HeaderV45 } from '../../../baseComponents/v4.5/Header/HeaderV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { FormBody } from '../../../components/frame/FormPage';
import { FormCheckConfirmPassword } from './FormCheckConfirmPassword';
import { FormCheckPassword } from './FormCheckPassword';
import { FormThenDone } from './FormThenDone';
import type { NewPasswordForm } from './newPassword';
import { PasswordChanged } from './PasswordChanged';

interface NewPasswordPageProps {
  useFormData: NewPasswordForm;
  isReady: boolean;
  /** While it is saved. */
  loading: boolean;
  isChanged: boolean;
  onSave: () => void;
  /** Leaves it once the password has changed. */
  onDone: () => void;
  onBack?: () => void;
  testID: string;
  /** Above the new password: what else is asked for. */
  children?: ReactNode;
}

/** Asks for the password that takes the place of another one, twice, and says when it has. */
export const NewPasswordPage = ({
  useFormData,
  isReady,
  loading,
  isChanged,
  onSave,
  onDone,
  onBack,
  testID,
  children,
}: NewPasswordPageProps) => (
  <View testID={testID} style={tw('flex-1 bg-colorBackgroundPrimary')}>
    <HeaderV45
      disableInsetTop={false}
      useI18n
      headerTitle={{ title: { text: 'chain:change_wallet_password:title' } }}
      leftAction={onBack && [{ type: 'back', onPress: onBack }]}
    />
    <FormThenDone isDone={isChanged} done={<PasswordChanged onDone={onDone} />}>
      <FormBody
        foot={
          <ButtonV45.Primary
            size="large"
            useI18n
            testID="wallet_password.save"
            loading={loading}
            disabled={!isReady}
            onPress={onSave}
          >
            chain:change_wallet_password:btn_save_changes
          </ButtonV45.Primary>
        }
      >
        {children}
        <FormCheckPassword
          useFormData={useFormData}
          label="chain:change_wallet_password:title_new_password"
          placeholder="chain:change_wallet_password:placeholder_your_password"
          isNoRequired
          loading={loading}
        />
        <FormCheckConfirmPassword
          useFormData={useFormData}
          label="chain:change_wallet_password:title_confirm_new_pw"
          placeholder="chain:change_wallet_password:placeholder_enter_re_type_new_pw"
          isRequired={false}
          loading={loading}
        />
      </FormBody>
    </FormThenDone>
  </View>
);
