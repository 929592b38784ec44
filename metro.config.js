const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Settings are written into the bundle while files are transformed: other settings, other transforms.
const settings = getConfig(__dirname).exp.extra;
config.cacheVersion = JSON.stringify(settings);
// Features act on each other through their stores, in circles where the features do.
config.resolver.requireCycleIgnorePatterns = [/node_modules\//, /src\/(store|screens)\//];

// In browsers the app animates nothing but plain views, and its screens draw their headers and tabs themselves: the
// lists of the animations and what the navigators would draw stay out of the first script.
const unused =
  /AnimatedFlatList|AnimatedSectionList|BottomTabItem|uuid\.web|elements.lib.module.(Badge|Button|Header.Header(BackButton|Button)?)\.js$/;
// The kit that reaches MetaMask asks for two modules that phones don't have.
const forMetamask = {
  'node:crypto': './src/platform/metamask/nodeCrypto.ts',
  '@react-native-async-storage/async-storage': './src/platform/metamask/asyncStorage.ts',
};
config.resolver.resolveRequest = (context, name, platform) => {
  // The screens of phones freeze those out of view with a package that may keep React busy without an end.
  if (name === 'react-freeze') {
    return { type: 'sourceFile', filePath: require.resolve('./src/platform/freeze.tsx') };
  }
  if (forMetamask[name] && /[\\/]@metamask[\\/]/.test(context.originModulePath)) {
    return { type: 'sourceFile', filePath: require.resolve(forMetamask[name]) };
  }
  // Where its own source of random bytes is asked for, phones give it theirs: see src/platform/bcrypt.ts.
  if (name === 'crypto' && /[\\/]bcryptjs[\\/]/.test(context.originModulePath)) return { type: 'empty' };
  const found = context.resolveRequest(context, name, platform);
  // The gallery of controls is no part of what members get.
  if (settings?.APP_ENV === 'pro' && /storybook.findStories\.ts$/.test(found.filePath))
    return { type: 'empty' };
  return platform === 'web' && unused.test(found.filePath) ? { type: 'empty' } : found;
};

// Before React Native reads its flags.
const { getModulesRunBeforeMainModule } = config.serializer;
config.serializer.getModulesRunBeforeMainModule = (entry) => [
  require.resolve('./src/platform/reactNativeFlags.ts'),
  ...getModulesRunBeforeMainModule(entry),
];

module.exports = config;
