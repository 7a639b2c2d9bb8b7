const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The app's configuration, including the country, is written into the browser's bundle. So a cached
// bundle must not be used for another country.
const { exp } = getConfig(__dirname, { isPublicConfig: true });
config.cacheVersion = JSON.stringify(exp);

// The development back end and the browser tests live in this tree but never belong in a bundle.
const here = __dirname.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
config.resolver.blockList = [new RegExp(`^${here}[\\\\/](backend|e2e|dist|\\.expo)[\\\\/]`)];

// Nothing uses `Animated.FlatList` and `Animated.SectionList`. Without this, a browser would load
// all code for long lists before the first screen.
const animatedLists = /^\.\/components\/Animated(Flat|Section)List$/;
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && animatedLists.test(name)) return { type: 'empty' };
  // A late import (see below) looks like a `require`, for which this library has a second copy.
  const asked = name === 'immer' ? { ...context, isESMImport: true } : context;
  return context.resolveRequest(asked, name, platform);
};

// In a browser a module runs when one of its names is first used, so the first screen needs a third
// fewer. Modules that must run at once are in `app/shell/registrations.ts`. Phones don't need this:
// they start from bytecode.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entries, options, ...rest) => {
  const { transform } = await getTransformOptions(entries, options, ...rest);
  return { transform: { ...transform, inlineRequires: options.platform === 'web' } };
};

config.transformer.assetPlugins = [require.resolve('./scripts/webFonts')];

module.exports = config;
