const { createHash } = require('node:crypto');

/** Stands for the shared script where one of its own files is wanted: its real name changes. */
const SHARED = 'shared';

/**
 * Loads the shared script before the first script that is fetched later, and only then. It runs in
 * the browser before everything else, and stands between the bundle and its loader.
 */
function loadSharedFirst(address, SHARED) {
  const loader = '__loadBundleAsync';
  let load;
  let isLoaded = false;

  async function loadInOrder(path) {
    if (!isLoaded) {
      if (path !== SHARED) {
        // On its way meanwhile; it must not run before what it is built on.
        const hint = { rel: 'preload', as: 'script', href: path };
        document.head.append(Object.assign(document.createElement('link'), hint));
      }
      await load(address);
      isLoaded = true;
    }
    return path === SHARED ? undefined : load(path);
  }

  Object.defineProperty(globalThis, loader, {
    get: () => load && loadInOrder,
    set: (value) => (load = value),
  });
}

// The end of a module in a script: its number, and those of the modules that it asks for, with the
// scripts of those that it asks for later.
const moduleEnd = /,(\d+),(?:\[[\d,]*\]|\{[^{}]*(?:"paths":\{[^{}]*\})?\})\);$/gm;
const requests = /\{[^{}]*"paths":\{[^{}]*\}\}/g;

/** Says of every file in the shared script that is asked for by itself that it is there. */
function addSharedPaths(source, sharedModules) {
  return source.replace(requests, (text) => {
    const { paths, ...asked } = JSON.parse(text);
    for (const id of Object.values(asked)) if (sharedModules.has(id)) paths[id] ??= SHARED;
    return JSON.stringify({ ...asked, paths });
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

    const modules = new Set([...shared.source.matchAll(moduleEnd)].map(([, id]) => Number(id)));
    if (modules.size !== shared.metadata.modulePaths.length) {
      throw new Error(
        'The bundler writes modules in a new way, which scripts/sharedScript.js must learn.',
      );
    }
    for (const script of bundle.artifacts) {
      if (script.type === 'js') script.source = addSharedPaths(script.source, modules);
    }

    shared.metadata.isAsync = true;
    const address = JSON.stringify(`/${shared.filename}`);
    const source = `(${loadSharedFirst})(${address}, ${JSON.stringify(SHARED)});`;
    const hash = createHash('md5').update(source).digest('hex');
    const filename = shared.filename.replace(/__common-\w+/, `__shared-${hash}`);
    const metadata = { isAsync: false, requires: [] };
    bundle.artifacts.unshift({ type: 'js', filename, originFilename: filename, metadata, source });
    return bundle;
  };
  return Object.assign(withoutShared, serialize);
};
