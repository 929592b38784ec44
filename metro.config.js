const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);
// Settings are written into the bundle while files are transformed: other settings, other transforms.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

module.exports = config;
