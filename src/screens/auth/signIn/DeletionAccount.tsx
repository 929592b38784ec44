import dayjs from 'dayjs';

import { HelperText } from '../../../baseComponents/v4.5/HelperText/HelperText';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { PanelActions } from '../../../components/auth/PanelActions';
import type { PanelProps, SignInPanel } from '../../../components/auth/panels';
import { PanelScroll } from '../../../components/auth/PanelScroll';
import { LOGIN_IN_COMPONENT } from '../../../config/authConstants';
import { useT } from '../../../locales/i18n';
import { useAccountDeletionStore } from '../../../store/session/accountDeletionStore';
import { useAuthController } from '../../../store/session/authController';

/** A member whose account is to be deleted can keep it until the day it is due. */
export function DeletionAccount({ setScreen }: PanelProps<SignInPanel>) {
  const t = useT();
  const { dueDate, authData } = useAuthController((state) => state.deletionAccountInfo);
  const loading = useAccountDeletionStore((state) => state.loading);
  const due = dayjs(dueDate || Number.NaN);
  const when = due.isValid() ? ` ${due.format('DD/MM/YYYY HH:mm')}` : '';

  const onContinue = () => {
    const { accessToken, idToken, refreshToken = '', username = '' } = authData;
    if (!accessToken || !idToken) return;
    const { idTokenExpiredAt: expiration, inviteEmailCode } = authData;
    const payload = { accessToken, idToken, refreshToken, username, expiration, inviteEmailCode };
    void useAccountDeletionStore.getState().actions.cancelAccountDeletion(payload);
  };
  const onLogout = () => {
    useAuthController.getState().actions.setAccountDeletionInfo(false);
    setScreen(LOGIN_IN_COMPONENT.LOGIN_WITH_EMAIL);
  };

  return (
    <>
      <PanelScroll isFull>
        <TextComponentV45.H3SemiBold role="heading" useI18n className="text-center">
          settings:delete_account:continue_using_app:title
        </TextComponentV45.H3SemiBold>
        <HelperText
          type="warning"
          variant="filler"
          text={`${t('settings:delete_account:continue_using_app:warning_text')}${when}.`}
        />
        <TextComponentV45.BodyMRegular className="text-center">
          {t('settings:delete_account:continue_using_app:description_1')}
          {'\n\n'}
          {t('settings:delete_account:continue_using_app:description_2')}
        </TextComponentV45.BodyMRegular>
      </PanelScroll>
      <PanelActions
        label="settings:delete_account:continue_using_app:button"
        loading={loading}
        onPress={onContinue}
        linkLabel="auth:text_sign_out"
        isLinkDisabled={loading} // keeping the account can't be taken back
        onPressLink={onLogout}
      />
    </>
  );
}
