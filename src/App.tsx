import { useEffect, useState } from 'react';

import { beginWithVisitorTexts } from './locales/i18n';
import { preloadFirstScreen } from './navigation/splashScreen';
import { GestureRoot } from './platform/GestureRoot';
import { KeyboardRoot } from './platform/keyboard';
import { sweepPrivatePictures } from './platform/privatePicture';
import { push } from './platform/push';
import { splash } from './platform/splash';
import { Root } from './Root';
import { connect } from './start/connect';
import { DevPage, devPage } from './start/DevPage';
import { setUpLanguage } from './start/language';
import { untilSessionIsRestored } from './start/restoreSession';
import { startServices } from './start/services';
import { useAppStore } from './store/appStore';
import { useRemoteConfigStore } from './store/remoteConfigStore';
import { useAuthController } from './store/session/authController';

splash.keep();
connect();
setUpLanguage();
startServices();

const page = __DEV__ ? devPage() : undefined;
const session = untilSessionIsRestored();
const texts = session.then(() => {
  if (!page && !useAuthController.getState().authUser) beginWithVisitorTexts();
  return useAppStore.getState().actions.initDefaultLanguage();
});
const screens = session.then(preloadFirstScreen);

export function App() {
  const [isReady, setIsReady] = useState(false);
  useEffect(() => {
    void Promise.all([texts, screens]).then(() => setIsReady(true));
    sweepPrivatePictures();
    void push.requestPermission().catch(() => undefined);
    void useRemoteConfigStore.getState().actions.getRemoteConfig();
  }, []);
  return (
    <GestureRoot>
      <KeyboardRoot>{isReady && (page ? <DevPage name={page} /> : <Root />)}</KeyboardRoot>
    </GestureRoot>
  );
}
