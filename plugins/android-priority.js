const { AndroidConfig, withAndroidManifest } = require('expo/config-plugins');

const said = ['allowBackup', 'dataExtractionRules', 'fullBackupContent', 'supportsRtl'];

/** Where a library says something else than this app, Gradle would end with an error: the app's word counts. */
module.exports = (config) =>
  withAndroidManifest(config, (mod) => {
    AndroidConfig.Manifest.ensureToolsAvailable(mod.modResults);
    const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
    application.$['tools:replace'] = said.map((name) => `android:${name}`).join();
    return mod;
  });
