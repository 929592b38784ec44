import { useEffect } from 'react';
import { SafeAreaProvider } from 'react-native-safe-area-context';

import { useLanguage } from './locales/i18n';
import { RootNavigator } from './navigation/RootNavigator';
import { errorHandler } from './start/errorHandler';
import { listenFCMEvents } from './start/pushMessages';
import { AppContext, changeLanguage } from './store/AppContext';
import { addFlagAttributes, featureFlagClient } from './store/featureFlags';
import { useUserIdAuth } from './store/session/authSelectors';
import { useCommonController } from './store/session/commonController';

/** The flag service judges by what it knows of the member. */
function useFlagAttributes() {
  const email = useCommonController((state) => state.myProfile.email);
  const isVerified = useCommonController((state) => state.myProfile.isVerified);
  const userId = useUserIdAuth(); // what is known of one member is forgotten with them
  useEffect(() => {
    if (email) addFlagAttributes({ email, is_verified: isVerified });
  }, [email, isVerified, userId]);
}

export function Root() {
  const language = useLanguage();
  useFlagAttributes();
  useEffect(() => {
    void featureFlagClient?.load().catch(() => undefined);
    return listenFCMEvents();
  }, []);
  return (
    <SafeAreaProvider>
      <AppContext value={{ language, changeLanguage }}>
        <RootNavigator onError={(error) => errorHandler(error, true)} />
      </AppContext>
    </SafeAreaProvider>
  );
}
