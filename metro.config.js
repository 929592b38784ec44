const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Settings are written into the bundle while files are transformed: other settings, other transforms.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);
// Features act on each other through their stores, in circles where the features do.
config.resolver.requireCycleIgnorePatterns = [/node_modules\//, /src\/(store|screens)\//];

// The browser build animates nothing but plain views: the lists that come with the animations stay out of its first script.
const unused = /\/components\/Animated(FlatList|SectionList)$/;
config.resolver.resolveRequest = (context, name, platform) =>
  platform === 'web' && unused.test(name)
    ? { type: 'empty' }
    : context.resolveRequest(context, name, platform);

module.exports = config;
