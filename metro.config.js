const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The development back end and the browser tests live in this tree but never belong in a bundle.
const here = __dirname.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
config.resolver.blockList = [new RegExp(`^${here}[\\\\/](backend|e2e|dist|\\.expo)[\\\\/]`)];

module.exports = config;
