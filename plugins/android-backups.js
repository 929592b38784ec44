const { mkdirSync, writeFileSync } = require('node:fs');
const path = require('node:path');
const { AndroidConfig, withAndroidManifest, withDangerousMod } = require('expo/config-plugins');

// Whatever is not included stays out, and nothing has this name.
const nothing = '<include domain="file" path="nothing" />';
const rules = {
  // Up to Android 11.
  fullBackupContent: `<full-backup-content>${nothing}</full-backup-content>`,
  dataExtractionRules: `<data-extraction-rules>
  <cloud-backup>${nothing}</cloud-backup>
  <device-transfer>${nothing}</device-transfer>
</data-extraction-rules>`,
};
const fileOf = (attribute) => attribute.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`);

/** Sessions and keys stay on the phone: Android's backups and moves to another phone leave them out. */
module.exports = (config) =>
  withAndroidManifest(
    withDangerousMod(config, [
      'android',
      (mod) => {
        const folder = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/res/xml');
        mkdirSync(folder, { recursive: true });
        for (const [attribute, text] of Object.entries(rules)) {
          writeFileSync(path.join(folder, `${fileOf(attribute)}.xml`), `${text}\n`);
        }
        return mod;
      },
    ]),
    (mod) => {
      const application = AndroidConfig.Manifest.getMainApplicationOrThrow(mod.modResults);
      for (const attribute of Object.keys(rules)) {
        application.$[`android:${attribute}`] = `@xml/${fileOf(attribute)}`;
      }
      return mod;
    },
  );
