const { readFileSync, writeFileSync } = require('node:fs');
const { IOSConfig, withDangerousMod } = require('expo/config-plugins');

const call = 'FirebaseApp.configure()';
const before = 'return super.application(application, didFinishLaunchingWithOptions: launchOptions)';

/**
 * Starts Firebase on iOS: the library's own plugin doesn't find its place in this version's AppDelegate.
 * Stands after that plugin and so runs before it, which is then content.
 */
module.exports = (config) =>
  withDangerousMod(config, [
    'ios',
    (mod) => {
      const { path } = IOSConfig.Paths.getAppDelegate(mod.modRequest.projectRoot);
      const contents = readFileSync(path, 'utf8');
      if (contents.includes(call)) return mod;
      if (!contents.includes(before)) throw new Error('AppDelegate.swift has changed: no place for Firebase');
      writeFileSync(path, contents.replace(before, `${call}\n    ${before}`));
      return mod;
    },
  ]);
