/*
 * Renders the scenes to webp files by way of a browser. For each scene an SVG is put together with
 * its pictures embedded as base64, set as the content of one shared page, and captured at the size
 * of the viewport. The scenes go one after another, because each replaces the content of that
 * page.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { emojiFile } from '../emojiFile';
import { grounds, type Scene, scenes, sizeOf } from './scenes';

const RAYS = 14;

/** Rays from behind the middle, like those on a market stall. */
function rays(): string {
  // Every wedge fills half of its step, about 12.9 of 25.7 degrees, so light and gap are equally
  // wide. The radius of 900 puts the outer edges beyond the corners of an 800 × 600 picture.
  return Array.from({ length: RAYS }, (_, index) => {
    const [from, to] = [index, index + 0.5].map((step) => (step / RAYS) * 2 * Math.PI);
    const point = (angle: number) =>
      `${400 + 900 * Math.cos(angle)} ${330 + 900 * Math.sin(angle)}`;
    return `M400 330L${point(from)}L${point(to)}Z`;
  }).join('');
}

function drawingOf(scene: Scene): string {
  const { ground, things } = scene;
  const { width, height } = sizeOf(scene);
  // SVG paints in order, so the last thing lies on top of the others.
  const pictures = things.map(({ name, x, y, size, turn }) => {
    const data = readFileSync(emojiFile(name)).toString('base64');
    // A thing is placed by its middle but an image by its corner: x 400 with size 390 starts at
    // 205.
    const corner = `x="${x - size / 2}" y="${y - size / 2}" width="${size}" height="${size}"`;
    return `<image ${corner} href="data:image/webp;base64,${data}" transform="rotate(${turn} ${x} ${y})" filter="url(#shadow)"/>`;
  });
  const svg = `svg xmlns="http://www.w3.org/2000/svg" width="${width}" height="${height}"`;
  if (!ground) {
    return `<${svg} viewBox="100 0 600 600">
      <filter id="shadow"><feDropShadow dx="0" dy="4" stdDeviation="5" flood-opacity="0.2"/></filter>
      ${pictures.join('')}
    </svg>`;
  }
  const { inner, outer, rays: light, strength } = grounds[ground];
  // The group's transform enlarges the things by 1.08 and brings the point (400, 335) to the
  // centre, (400, 300).
  return `<${svg}>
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

/** Draws every scene into a file beside this one. */
async function main() {
  const executablePath = process.env.CHROMIUM_PATH ?? '/usr/bin/chromium';
  const browser = await chromium.launch({ executablePath });
  const page = await browser.newPage();
  // Playwright's own screenshots are PNG or JPEG; the browser's protocol also gives webp.
  const session = await page.context().newCDPSession(page);
  for (const [name, scene] of Object.entries(scenes)) {
    await page.setViewportSize(sizeOf(scene));
    // Without this, the browser would put white behind whatever the SVG leaves unpainted.
    await session.send('Emulation.setDefaultBackgroundColorOverride', {
      color: { r: 0, g: 0, b: 0, a: 0 },
    });
    await page.setContent(
      `<style>body { margin: 0 } svg { display: block }</style>${drawingOf(scene)}`,
    );
    const { data } = await session.send('Page.captureScreenshot', { format: 'webp', quality: 80 });
    // The capture arrives as base64, which the last argument decodes while writing. An existing
    // file of that name is replaced.
    writeFileSync(join(__dirname, `${name}.webp`), data, 'base64');
  }
  await browser.close();
}

void main();
