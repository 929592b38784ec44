const { withEntitlementsPlist } = require('expo/config-plugins');

/** Expo builds for a simulator without a certificate only if none of these is asked for. */
module.exports = (config) =>
  withEntitlementsPlist(config, (mod) => {
    delete mod.modResults['com.apple.developer.applesignin'];
    delete mod.modResults['com.apple.developer.associated-domains'];
    return mod;
  });
