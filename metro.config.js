const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The app's configuration, the country among it, is written into the browser's bundle: what was
// bundled for one country must not be found again for another.
const { exp } = getConfig(__dirname, { isPublicConfig: true });
config.cacheVersion = JSON.stringify(exp);

// The development back end and the browser tests live in this tree but never belong in a bundle.
const here = __dirname.replace(/[\\^$.*+?()[\]{}|]/g, '\\$&');
config.resolver.blockList = [new RegExp(`^${here}[\\\\/](backend|e2e|dist|\\.expo)[\\\\/]`)];

// `Animated.FlatList` and `Animated.SectionList`: nothing uses them, and for their sake a browser
// would load all that draws long lists before the first screen.
const animatedLists = /^\.\/components\/Animated(Flat|Section)List$/;
config.resolver.resolveRequest = (context, name, platform) => {
  if (platform === 'web' && animatedLists.test(name)) return { type: 'empty' };
  // An import that runs late (below) passes for a `require`, for which this library has a second copy.
  const asked = name === 'immer' ? { ...context, isESMImport: true } : context;
  return context.resolveRequest(asked, name, platform);
};

// A browser runs a module when one of its names is first used, which spares the first screen a third
// of them. What must run at once stands in `app/shell/registrations.ts`. Phones start from bytecode.
const { getTransformOptions } = config.transformer;
config.transformer.getTransformOptions = async (entries, options, ...rest) => {
  const { transform } = await getTransformOptions(entries, options, ...rest);
  return { transform: { ...transform, inlineRequires: options.platform === 'web' } };
};

config.transformer.assetPlugins = [require.resolve('./scripts/webFonts')];

module.exports = config;
