const { createHash } = require('node:crypto');

/** Stands for the shared script where one of its own files is wanted: its real name changes. */
const SHARED = 'shared';

/**
 * Loads the shared script before the first script that builds on it, and only then. This runs in the
 * browser before everything else, and stands between the bundle and its loader.
 */
function loadSharedFirst(address, SHARED, independent) {
  const loader = '__loadBundleAsync';
  let load;
  let isLoaded = false;

  async function loadInOrder(path) {
    if (!isLoaded && !independent.includes(path)) {
      if (path !== SHARED) {
        // On its way meanwhile; it must not run before what it is built on.
        const hint = { rel: 'preload', as: 'script', href: path };
        document.head.append(Object.assign(document.createElement('link'), hint));
      }
      await load(address);
      isLoaded = true;
    }
    if (path === SHARED) return;
    // A browser hands out a hint's failure once more before it asks the network again.
    await load(path).catch(() => load(path));
  }

  Object.defineProperty(globalThis, loader, {
    get: () => load && loadInOrder,
    set: (value) => (load = value),
  });
}

/**
 * A module in a script ends with its number and those of the modules that it asks for. One that asks
 * for some of them later has these as a record, with the scripts that they are in.
 */
const moduleEnd = /,(\d+),(\[[\d,]*\]|\{[^{}]*(?:"paths":\{[^{}]*\})?\})\);$/gm;
const lateRequests = /\{[^{}]*"paths":\{[^{}]*\}\}/g;

const modulesIn = ({ source }) =>
  [...source.matchAll(moduleEnd)].map(([, id, requests]) => {
    const { paths, ...asked } = JSON.parse(requests);
    return { id: Number(id), asked: Object.values(asked) };
  });

/** Says of every file in the shared script that is asked for by itself that it is there. */
const withSharedPaths = (source, shared) =>
  source.replace(lateRequests, (text) => {
    const { paths, ...asked } = JSON.parse(text);
    for (const id of Object.values(asked)) if (shared.has(id)) paths[id] ??= SHARED;
    return JSON.stringify({ ...asked, paths });
  });

/**
 * The bundler puts whatever two or more screens share into one script, and every page loads that at
 * once: the more screens, the later the first one. This keeps it for the first screen that wants it.
 */
exports.withSharedScriptOnDemand = (serialize) => {
  const withoutShared = async (...call) => {
    const bundle = await serialize(...call);
    const scripts = bundle.artifacts?.filter(({ type }) => type === 'js') ?? [];
    const common = scripts.find(({ filename }) => /__common-\w+\.js$/.test(filename));
    if (!common) return bundle;

    const shared = new Set(modulesIn(common).map(({ id }) => id));
    if (shared.size !== common.metadata.modulePaths.length) {
      throw new Error(
        'Modules are written in a new way, which scripts/sharedScript.js must learn.',
      );
    }
    const independent = scripts
      .filter((script) => script.metadata.isAsync)
      .filter(
        (script) => !modulesIn(script).some(({ asked }) => asked.some((id) => shared.has(id))),
      )
      .map(({ filename }) => `/${filename}`);
    for (const script of scripts) script.source = withSharedPaths(script.source, shared);
    common.metadata.isAsync = true;

    const settings = [`/${common.filename}`, SHARED, independent].map((one) => JSON.stringify(one));
    const source = `(${loadSharedFirst})(${settings.join()});`;
    const hash = createHash('md5').update(source).digest('hex');
    const filename = common.filename.replace(/__common-\w+/, `__shared-${hash}`);
    const metadata = { isAsync: false, requires: [] };
    bundle.artifacts.unshift({ type: 'js', filename, originFilename: filename, metadata, source });
    return bundle;
  };
  return Object.assign(withoutShared, serialize);
};
