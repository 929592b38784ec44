const { withAppBuildGradle } = require('expo/config-plugins');

// reCAPTCHA uses parts of Java that Android 7 lacks. Gradle refuses a library of that kind in an app
// that doesn't bring them along too, in the same version or a later one.
const lines = `
android { compileOptions { coreLibraryDesugaringEnabled true } }
dependencies { coreLibraryDesugaring 'com.android.tools:desugar_jdk_libs:2.1.3' }
`;

/** Brings the parts of Java that old Androids lack. */
module.exports = (config) =>
  withAppBuildGradle(config, (mod) => {
    if (!mod.modResults.contents.includes(lines)) mod.modResults.contents += lines;
    return mod;
  });
