const { withAndroidManifest } = require('expo/config-plugins');

/** Android lets two apps read what they leave for each other only if both name the same user and are signed with one key. */
module.exports = (config, { id }) =>
  withAndroidManifest(config, (mod) => {
    if (id) mod.modResults.manifest.$['android:sharedUserId'] = id;
    return mod;
  });
