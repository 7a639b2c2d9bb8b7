const { createHash } = require('node:crypto');

/**
 * Loads the shared script before the first script that is fetched later, and only then. It runs in
 * the browser before everything else, and stands between the bundle and its loader.
 */
function loadSharedFirst(shared) {
  const loader = '__loadBundleAsync';
  let load;
  let isShared = false;

  async function loadInOrder(path) {
    if (!isShared) {
      // On its way meanwhile; it must not run before what it is built on.
      const hint = { rel: 'preload', as: 'script', href: path };
      document.head.append(Object.assign(document.createElement('link'), hint));
      await load(shared);
      isShared = true;
    }
    return load(path);
  }

  Object.defineProperty(globalThis, loader, {
    get: () => load && loadInOrder,
    set: (value) => (load = value),
  });
}

/**
 * The bundler puts whatever two or more screens share into one script, and every page loads that at
 * once: the more screens, the later the first one. This keeps it for the first screen that wants it.
 */
exports.withSharedScriptOnDemand = (serialize) => {
  const withoutShared = async (...call) => {
    const bundle = await serialize(...call);
    const shared = bundle.artifacts?.find(({ filename }) => /__common-\w+\.js$/.test(filename));
    if (!shared) return bundle;

    shared.metadata.isAsync = true;
    const source = `(${loadSharedFirst})(${JSON.stringify(`/${shared.filename}`)});`;
    const hash = createHash('md5').update(source).digest('hex');
    const filename = shared.filename.replace(/__common-\w+/, `__shared-${hash}`);
    const metadata = { isAsync: false, requires: [] };
    bundle.artifacts.unshift({ type: 'js', filename, originFilename: filename, metadata, source });
    return bundle;
  };
  return Object.assign(withoutShared, serialize);
};
