const { withAppDelegate } = require('expo/config-plugins');

/** Starts Firebase on iOS: the library's own plugin doesn't find its place in this version's AppDelegate. */
module.exports = (config) =>
  withAppDelegate(config, (mod) => {
    const call = 'FirebaseApp.configure()';
    const before = 'return super.application(application, didFinishLaunchingWithOptions: launchOptions)';
    if (mod.modResults.contents.includes(call)) return mod;
    if (!mod.modResults.contents.includes(before)) {
      throw new Error('AppDelegate.swift has changed: no place for Firebase');
    }
    mod.modResults.contents = mod.modResults.contents.replace(before, `${call}\n    ${before}`);
    return mod;
  });
