const { IOSConfig, withInfoPlist } = require('expo/config-plugins');

/**
 * Google's kit for iOS ends the app when it can't find its own client id. That one stands in Firebase's file
 * for iOS, once signing in with Google is switched on there; Expo then names its address scheme too.
 */
module.exports = (config, { isWanted }) =>
  withInfoPlist(config, (mod) => {
    if (isWanted && !IOSConfig.Google.getGoogleSignInReversedClientId(mod, mod.modRequest)) {
      throw new Error(
        'ORVE_GOOGLE_CLIENT_ID is set, but the Firebase file for iOS (GOOGLE_SERVICES_IOS) has no REVERSED_CLIENT_ID. ' +
          'Switch signing in with Google on in Firebase, and load the file anew.',
      );
    }
    return mod;
  });
