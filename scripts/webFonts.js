const { Buffer } = require('node:buffer');
const { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } = require('node:fs');
const { join } = require('node:path');

const { compress } = require('wawoff2');

const cache = join(__dirname, '../node_modules/.cache/woff2');

let lastTurn = Promise.resolve();

/**
 * The compressor returns a view of its own memory, which its next call empties or overwrites. So it
 * does one font at a time, and each result is copied.
 */
function compressed(font) {
  lastTurn = lastTurn.then(async () => Buffer.from(await compress(font)));
  return lastTurn;
}

/** The font in the browsers' own format, a good third of what phones install with the app. */
async function woff2Of(file, hash) {
  const made = join(cache, `${hash}.woff2`);
  if (!existsSync(made)) {
    mkdirSync(cache, { recursive: true });
    // Several processes bundle at once, and none may read an unfinished file.
    const unfinished = `${made}.${process.pid}`;
    writeFileSync(unfinished, await compressed(readFileSync(file)));
    renameSync(unfinished, made);
  }
  return made;
}

/** Called by the bundler for every asset; only those of the exported browser version have this path. */
module.exports = async (asset) => {
  if (asset.type !== 'ttf' || !asset.httpServerLocation.includes('export_path')) return asset;
  const files = await Promise.all(asset.files.map((file) => woff2Of(file, asset.hash)));
  return { ...asset, files, type: 'woff2' };
};
