import { View } from 'react-native';

import { AvatarV45 } from '../../../baseComponents/v4.5/Avatar/AvatarV45';
import { ButtonV45 } from '../../../baseComponents/v4.5/Button/ButtonV45';
import { TextComponentV45 } from '../../../baseComponents/v4.5/Text/TextComponentV45';
import { tw } from '../../../baseComponents/v4.5/tw';
import { TextLink } from '../../../components/auth/TextLink';
import { useT } from '../../../locales/i18n';
import { useModalStore } from '../../../store/modalStore';
import { useAuthController } from '../../../store/session/authController';
import {
  getGroupNavigateToSharedStorage,
  saveGroupNavigateToSharedStorage,
} from '../../../store/session/sharedStorage';
import { type ChatAccount, signInWithChatAccount } from './chatAccount';

/** The sign-in panel finds the wish after the sign-out, and fulfils it. */
async function signOutFor() {
  const wish = await getGroupNavigateToSharedStorage();
  await saveGroupNavigateToSharedStorage({
    ...wish,
    showSwitchAccountSheet: false,
    autoLoginShareSession: true,
  });
  void useAuthController.getState().actions.signOut();
}

interface SwitchAccountModalProps extends ChatAccount {
  /** Somebody else is signed in here. */
  shouldLogout?: boolean;
}

/** Offers the member who is signed in to the chat app. */
export function SwitchAccountModal({ user, session, shouldLogout = false }: SwitchAccountModalProps) {
  const t = useT();
  const { hideModal } = useModalStore.getState().actions;

  const onContinue = () => {
    if (shouldLogout) void signOutFor();
    else {
      useAuthController.getState().actions.setSignInLoading(true);
      void signInWithChatAccount({ user, session });
    }
    hideModal();
  };

  return (
    <View style={tw('items-center gap-large px-large pb-large pt-small')}>
      <View>
        <AvatarV45.XXLarge source={user.avatar ?? undefined} />
      </View>
      <TextComponentV45.H3Regular role="heading" className="text-center">
        {`${t('auth:text_log_in_as')} `}
        <TextComponentV45.H3SemiBold>{user.fullname || user.username}</TextComponentV45.H3SemiBold>?
      </TextComponentV45.H3Regular>
      <View style={tw('w-full gap-small')}>
        <ButtonV45.Primary size="large" useI18n onPress={onContinue}>
          common:btn_continue
        </ButtonV45.Primary>
        {shouldLogout ? (
          <ButtonV45.Tertiary size="large" useI18n onPress={hideModal}>
            common:text_not_now
          </ButtonV45.Tertiary>
        ) : (
          <TextLink label="auth:text_log_in_to_another_account" onPress={hideModal} />
        )}
      </View>
    </View>
  );
}
