import { DocumentItem } from '../../baseComponents/v4.5/DocumentItem/DocumentItem';
import { AppConfig } from '../../config/appConfig';
import { APP_ENV, getEnv } from '../../config/env';
import { useAppStore } from '../../store/appStore';
import { useCommonController } from '../../store/session/commonController';

const toggle = () => {
  const { debuggerVisible, actions } = useAppStore.getState();
  actions.setDebuggerVisible(!debuggerVisible);
};

/** Shows and hides the debug log: for everybody who tries a coming version, and for the staff everywhere. */
export function DebugSwitch() {
  const email = useCommonController((state) => state.myProfile.email) ?? '';
  const environment = getEnv('APP_ENV');
  const isTrial = environment === APP_ENV.STAGING || environment === APP_ENV.PRERELEASE;
  if (!isTrial && !AppConfig.superUsers.includes(email)) return null;
  return (
    <DocumentItem
      type="childrenItem"
      label="Toggle Debug"
      leftIcon="iconAlertSystemHelp"
      className="rounded-lg px-large"
      onPress={toggle}
    />
  );
}
