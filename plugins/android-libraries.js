const { withAppBuildGradle, withProjectBuildGradle } = require('expo/config-plugins');
const root = `
subprojects { library ->
  if (library.name == 'google-cloud_recaptcha-enterprise-react-native') {
    library.plugins.withId('com.android.library') { library.pluginManager.apply('org.jetbrains.kotlin.android') }
  }
}

apply plugin: "expo-root-project"`;
const app = `
android { compileOptions { coreLibraryDesugaringEnabled true } }
dependencies { coreLibraryDesugaring 'com.android.tools:desugar_jdk_libs:2.1.3' }
`;
module.exports = (config) =>
  withAppBuildGradle(
    withProjectBuildGradle(config, (mod) => {
      mod.modResults.contents = mod.modResults.contents.replace('\napply plugin: "expo-root-project"', root);
      return mod;
    }),
    (mod) => {
      mod.modResults.contents += app;
      return mod;
    },
  );
