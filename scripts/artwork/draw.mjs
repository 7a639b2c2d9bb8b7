/**
 * Draws the app's raster pictures from their vector art, and a sheet of the whole picture registry
 * to look at:
 *
 *   node scripts/artwork/draw.mjs pictures   writes app/assets/images
 *   node scripts/artwork/draw.mjs sheet      writes e2e/output/pictures.png; with names of pictures
 *                                            behind it, it shows only those, large
 */
import { Buffer } from 'node:buffer';
import { mkdir, readFile, writeFile } from 'node:fs/promises';
import path from 'node:path';
import { fileURLToPath } from 'node:url';

import { build } from 'esbuild';
import { chromium } from 'playwright-core';

const here = path.dirname(fileURLToPath(import.meta.url));
const root = path.resolve(here, '../..');
/**
 * Only the sheet uses the names. When none follow the task the list is empty, and the sheet shows
 * the whole registry.
 */
const [task, ...names] = process.argv.slice(2);

/**
 * Nothing is written to disk: the script stays in memory until a page takes it. Pictures and fonts
 * become data URLs, since a page filled by `setContent` has no folder to load them from, and web
 * variants such as `.web.tsx` win over the plain files.
 */
const bundle = await build({
  entryPoints: [path.join(here, 'page.jsx')],
  bundle: true,
  write: false,
  jsx: 'automatic',
  mainFields: ['browser', 'module', 'main'],
  resolveExtensions: ['.web.tsx', '.web.ts', '.web.js', '.tsx', '.ts', '.mjs', '.js'],
  alias: { '@': path.join(root, 'app'), 'react-native': 'react-native-web' },
  loader: { '.png': 'dataurl', '.gif': 'dataurl', '.ttf': 'dataurl', '.js': 'jsx' },
  define: { 'process.env.NODE_ENV': '"production"', __DEV__: 'false', global: 'globalThis' },
  logLevel: 'error',
});

const bold = await readFile(
  path.join(root, 'node_modules/@expo-google-fonts/barlow/700Bold/Barlow_700Bold.ttf'),
  'base64',
);

const browser = await chromium.launch({
  executablePath: process.env.CHROMIUM_PATH ?? '/usr/bin/chromium',
  args: ['--no-sandbox'],
});

/**
 * A page's pixel scale is fixed when it opens, so each scale needs a page of its own.
 */
const open = async (deviceScaleFactor) => {
  const page = await browser.newPage({
    viewport: { width: 1240, height: 900 },
    deviceScaleFactor,
  });
  // Without this, errors inside the page would not show in the terminal.
  page.on('pageerror', (error) => console.error(error));
  await page.setContent(`<style>
    @font-face { font-family: BrandSans-Bold; src: url(data:font/ttf;base64,${bold}); font-weight: 100 900 }
    body { margin: 0; font: 9px sans-serif; color: #646464 }
    #root > svg { display: block }
    .sheet { display: grid; grid-template-columns: repeat(12, 1fr); background: #fff }
    figure { margin: 0; padding: 6px 2px; border: 1px solid #eee; min-width: 0; text-align: center }
    figure div { height: 64px; display: flex; gap: 6px; align-items: center; justify-content: center }
    figure svg, figure img { max-width: 60px; max-height: 60px }
    figcaption { overflow: hidden; text-overflow: ellipsis }
    .large { grid-column: span 2 }
    .large div { height: 180px }
    .large svg, .large img { width: 170px; height: 170px; max-width: none; max-height: none; object-fit: contain }
    .dark { background: #202124; color: #fff }
  </style><div id="root"></div>`);
  // The script looks up `#root` as soon as it runs, so the markup must be there first.
  await page.addScriptTag({ content: bundle.outputFiles[0].text });
  return page;
};

if (task === 'sheet') {
  const page = await open(1);
  await page.evaluate((chosen) => window.showSheet(chosen), names);
  await mkdir(path.join(root, 'e2e/output'), { recursive: true });
  await page.screenshot({ path: path.join(root, 'e2e/output/pictures.png'), fullPage: true });
} else if (task === 'pictures') {
  const assets = path.join(root, 'app/assets');
  const images = path.join(assets, 'images');
  await mkdir(images, { recursive: true });
  // `showPicture` has finished drawing when it returns, so the screenshot that follows takes the
  // right picture. `omitBackground` keeps transparent parts transparent. A 24 × 24 picture gives
  // 72 × 72 pixels on the triple page.
  const write = async (page, name, file) => {
    await page.evaluate((picture) => window.showPicture(picture), name);
    await page.locator('#root > svg').screenshot({ path: file, omitBackground: true });
  };
  const [plain, double, triple] = [await open(1), await open(2), await open(3)];
  const files = await plain.evaluate(() => window.names);
  // Icons get one file each, at one pixel a unit: `icon.png` comes out as 1024 × 1024.
  for (const name of files.appIcons) await write(plain, name, path.join(assets, name));
  for (const name of files.pictures) {
    await write(plain, name, path.join(images, name));
    // Wide pictures have no fine lines, so twice their size is sharp enough.
    const isWide = (await plain.evaluate((file) => window.showPicture(file), name)) > 150;
    const [page, scale] = isWide ? [double, 2] : [triple, 3];
    await write(page, name, path.join(images, name.replace('.png', `@${scale}x.png`)));
  }
  for (const name of await plain.evaluate(() => window.loaderNames)) {
    // The page hands the file over as base64 text, because `evaluate` returns serialised values,
    // not raw memory.
    const gif = await plain.evaluate((file) => window.encodeLoader(file), name);
    await writeFile(path.join(images, name), Buffer.from(gif, 'base64'));
  }
} else {
  console.error('Say what to draw: "pictures" or "sheet".');
  // Setting the code instead of exiting lets the browser still be closed below.
  process.exitCode = 1;
}
await browser.close();
