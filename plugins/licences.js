const { cpSync, readdirSync } = require('node:fs');
const path = require('node:path');
const { IOSConfig, withDangerousMod, withXcodeProject } = require('expo/config-plugins');

const folder = path.join(__dirname, '../public/licences');

/** The licences of the typeface and the icons ask to go with every copy. Browsers find them under /licences. */
module.exports = (config) =>
  withXcodeProject(
    withDangerousMod(config, [
      'android',
      (mod) => {
        const assets = path.join(mod.modRequest.platformProjectRoot, 'app/src/main/assets/licences');
        cpSync(folder, assets, { recursive: true });
        return mod;
      },
    ]),
    (mod) => {
      const project = mod.modResults;
      IOSConfig.XcodeUtils.ensureGroupRecursively(project, 'Resources');
      for (const name of readdirSync(folder)) {
        IOSConfig.XcodeUtils.addResourceFileToGroup({
          filepath: path.relative(mod.modRequest.platformProjectRoot, path.join(folder, name)),
          groupName: 'Resources',
          project,
          isBuildFile: true,
          verbose: true,
        });
      }
      return mod;
    },
  );
