/*
 * A script that turns SVG markup into the WebP files of dishes, scenes and posters. The markup of
 * the dishes is built when the module loads and kept in a map, so scenes and posters take dishes
 * from memory and do not depend on files written earlier in the run. main opens one page in
 * Chromium and sends each drawing through ENCODE, which paints it on a canvas and hands back a
 * data address to be written to disk.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { dishesOf, sections } from '../catalogue/dishes';
import { framed } from './dishes/clay';
import { servings } from './dishes/servings';
import type { Draw } from './dishes/strewn';
import { things } from './dishes/things';
import { emojiFile } from './emojiFile';
import { drawPoster } from './posters/drawing';
import { posters } from './posters/posters';
import { grounds, type Scene, scenes, sceneSize } from './scenes/scenes';

const RAYS = 14;

/** Runs in the browser. */
const ENCODE = `async (svg) => {
  const picture = new Image();
  picture.src = 'data:image/svg+xml;charset=utf-8,' + encodeURIComponent(svg);
  await picture.decode();
  const canvas = document.createElement('canvas');
  canvas.width = picture.width;
  canvas.height = picture.height;
  canvas.getContext('2d').drawImage(picture, 0, 0);
  return canvas.toDataURL('image/webp', 0.65);
}`;

/** Rays from behind the middle, like those on a market stall. */
function rays(): string {
  return Array.from({ length: RAYS }, (_, index) => {
    // A ray fills the first half of its step and leaves the second half open. With 14 steps of
    // about 25.7 degrees, ray 0 runs from 0 to about 12.9 degrees, from 1300, 330 to near 1277,
    // 530.
    const [from, to] = [index, index + 0.5].map((step) => (step / RAYS) * 2 * Math.PI);
    const point = (angle: number) =>
      `${400 + 900 * Math.cos(angle)} ${330 + 900 * Math.sin(angle)}`;
    return `M400 330L${point(from)}L${point(to)}Z`;
  }).join('');
}

/**
 * A Map keeps the later entry, so a dish with the id of a thing replaces it. Dishes without a
 * serving are left out, and addressOf then looks for their name among the emoji.
 */
const dishes = new Map([
  ...Object.entries(things).map(([name, drawing]) => [name, framed(drawing)] as const),
  ...sections.flatMap(dishesOf).flatMap(({ id, serving, ingredients }) => {
    const serve: Draw | undefined = serving && servings[serving];
    return serve ? [[id, framed(serve(ingredients))] as const] : [];
  }),
]);

/**
 * Pictures are embedded as data because a browser loads no outside files for an SVG that is itself
 * shown as an image.
 */
function addressOf(name: string) {
  const dish = dishes.get(name);
  if (dish) return `data:image/svg+xml;base64,${Buffer.from(dish).toString('base64')}`;
  return `data:image/webp;base64,${readFileSync(emojiFile(name)).toString('base64')}`;
}

function drawingOf(scene: Scene): string {
  const pictures = scene.things.map(({ name, x, y, size, turn }) => {
    const corner = `x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}"`;
    return `<image ${corner} href="${addressOf(name)}" transform="rotate(${turn} ${x} ${y})" filter="url(#shadow)"/>`;
  });
  // Renamed to light, since rays would hide the function called below.
  const { inner, outer, rays: light, strength } = grounds[scene.ground];
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${sceneSize.width}" height="${sceneSize.height}">
    <defs>
      <radialGradient id="ground" cx="50%" cy="55%" r="70%">
        <stop offset="0" stop-color="${inner}"/><stop offset="1" stop-color="${outer}"/>
      </radialGradient>
      <filter id="shadow"><feDropShadow dx="0" dy="16" stdDeviation="14" flood-opacity="0.3"/></filter>
    </defs>
    <rect width="100%" height="100%" fill="url(#ground)"/>
    <path d="${rays()}" fill="${light}" opacity="${strength}"/>
    <g transform="translate(400 300) scale(1.08) translate(-400 -335)">${pictures.join('')}</g>
  </svg>`;
}

/** Draws every dish, scene and poster into the folder of its kind; only those named, if any are. */
async function main() {
  const wanted = process.argv.slice(2);
  const executablePath = process.env.CHROMIUM_PATH ?? '/usr/bin/chromium';
  const browser = await chromium.launch({ executablePath });
  const page = await browser.newPage();
  const draw = async (
    kind: 'dishes' | 'scenes' | 'posters',
    name: string,
    drawing: () => string,
  ) => {
    // Checked before drawing() is called, so markup for a name not asked for is not made. A name
    // found in several kinds is drawn in each.
    if (wanted.length > 0 && !wanted.includes(name)) return;
    // JSON.stringify makes the markup a valid string literal inside the expression, and evaluate
    // waits for the promise it gives.
    const url = await page.evaluate<string>(`(${ENCODE})(${JSON.stringify(drawing())})`);
    writeFileSync(join(__dirname, kind, `${name}.webp`), url.split(',')[1], 'base64');
  };

  for (const [id, drawing] of dishes) await draw('dishes', id, () => drawing);
  for (const [name, scene] of Object.entries(scenes)) {
    await draw('scenes', name, () => drawingOf(scene));
  }
  for (const [name, poster] of Object.entries(posters)) {
    await draw('posters', name, () => drawPoster(poster, addressOf(poster.thing)));
  }
  await browser.close();
}

void main();
