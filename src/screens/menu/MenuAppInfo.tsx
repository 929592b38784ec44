import { View } from 'react-native';

import { DocumentItem } from '../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { TextComponentV45 } from '../../baseComponents/v4.5/Text/TextComponentV45';
import { colorTokens } from '../../baseComponents/v4.5/tokens';
import { tw } from '../../baseComponents/v4.5/tw';
import { openLink } from '../../components/browser/openLink';
import { REPORT_URL } from '../../config/externalLinks';
import { showAlert } from '../../store/modalStore';
import { useAuthController } from '../../store/session/authController';
import { AppVersion } from './AppVersion';
import { DebugSwitch } from './DebugSwitch';

const askToLeave = () =>
  showAlert({
    useV45: true,
    title: 'auth:text_sign_out',
    content: 'auth:text_sign_out_content',
    confirmLabel: 'auth:text_sign_out',
    cancelBtn: true,
    cancelLabel: 'common:btn_cancel',
    onConfirm: () => void useAuthController.getState().actions.signOut(),
  });

/** Help, the way out, and which version this is. */
export const MenuAppInfo = () => (
  <View style={tw('rounded-lg bg-colorBackgroundPrimary py-tiny overflow-hidden')}>
    <DocumentItem
      type="childrenItem"
      label="menu:title_report_problem"
      leftIcon="iconFlagV45"
      className="px-large"
      onPress={() => openLink(REPORT_URL)}
    />
    <DebugSwitch />
    <DocumentItem
      type="childrenItem"
      testID="menu.log_out"
      label="menu:title_logout"
      leftIcon="iconLogout"
      className="px-large"
      onPress={askToLeave}
    />
    <AppVersion />
    <TextComponentV45.BodySRegular
      useI18n
      color={colorTokens.colorTextSubtitle}
      className="px-large mt-tiny mb-large"
    >
      common:text_developing_version
    </TextComponentV45.BodySRegular>
  </View>
);
