import { useEffect, useState } from 'react';

import { preloadFirstScreen } from './navigation/splashScreen';
import { GestureRoot } from './platform/GestureRoot';
import { push } from './platform/push';
import { splash } from './platform/splash';
import { Root } from './Root';
import { connect } from './start/connect';
import { setUpDates } from './start/dates';
import { DevPage, devPage } from './start/DevPage';
import { startServices } from './start/services';
import { useAppStore } from './store/appStore';
import { useRemoteConfigStore } from './store/remoteConfigStore';

splash.keep();
connect();
setUpDates();
startServices();

const page = __DEV__ ? devPage() : undefined;
void preloadFirstScreen();
const texts = useAppStore.getState().actions.initDefaultLanguage();

export function App() {
  const [hasTexts, setHasTexts] = useState(false);
  useEffect(() => {
    void texts.then(() => setHasTexts(true));
    void push.requestPermission().catch(() => undefined);
    void useRemoteConfigStore.getState().actions.getRemoteConfig();
  }, []);
  return <GestureRoot>{hasTexts && (page ? <DevPage name={page} /> : <Root />)}</GestureRoot>;
}
