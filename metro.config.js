const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Settings are written into the bundle while files are transformed: other settings, other transforms.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);
// Features act on each other through their stores, in circles where the features do.
config.resolver.requireCycleIgnorePatterns = [/node_modules\//, /src\/(store|screens)\//];

module.exports = config;
