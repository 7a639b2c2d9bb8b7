/*
 * Records a short silent film of three hopping dishes and writes it as meal.webm beside the
 * script. main reads the dishes from dishFolder, so their WebP files must have been drawn first,
 * and passes them to FILM in a Chromium page. There a timer repaints the canvas while
 * MediaRecorder captures it, and the film returns as base 64 text.
 */
import { readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';

import { chromium } from 'playwright-core';

import { dishFolder } from '../folders';

/** Runs in the browser: three dishes hop in turn for four seconds. Gives the film in base 64. */
const FILM = `async (pictures) => {
  const dishes = pictures.map((src) => Object.assign(new Image(), { src }));
  await Promise.all(dishes.map((dish) => dish.decode()));
  const canvas = Object.assign(document.createElement('canvas'), { width: 600, height: 508 });
  const pen = canvas.getContext('2d');
  const recorder = new MediaRecorder(canvas.captureStream(25), {
    mimeType: 'video/webm;codecs=vp8',
    videoBitsPerSecond: 480000,
  });
  const start = performance.now();
  const draw = () => {
    const seconds = (performance.now() - start) / 1000;
    pen.fillStyle = '#E4002B';
    pen.fillRect(0, 0, 600, 508);
    dishes.forEach((dish, index) => {
      const hop = 70 * Math.abs(Math.sin(seconds * 2.4 + index));
      pen.drawImage(dish, 10 + index * 175, 170 - hop, 230, 230);
    });
  };
  draw();
  setInterval(draw, 40);
  recorder.start();
  setTimeout(() => recorder.stop(), 4000);
  const { data } = await new Promise((resolve) => (recorder.ondataavailable = resolve));
  const bytes = new Uint8Array(await data.arrayBuffer());
  return btoa(Array.from(bytes, (byte) => String.fromCharCode(byte)).join(''));
}`;

/** Records the film of the home page: `npx tsx backend/pictures/films/record.ts`. */
async function main() {
  const executablePath = process.env.CHROMIUM_PATH ?? '/usr/bin/chromium';
  const browser = await chromium.launch({ executablePath });
  const pictures = ['french-fries', 'classic-burger', 'cup-with-straw'].map((name) => {
    const file = readFileSync(join(dishFolder, `${name}.webp`), 'base64');
    // Data addresses leave the canvas open to capture; pictures from another origin would taint
    // it.
    return `data:image/webp;base64,${file}`;
  });
  const page = await browser.newPage();
  // Waits the four seconds of recording. The recorder starts without a time slice, so its data
  // comes in one piece after stop.
  const film = await page.evaluate<string>(`(${FILM})(${JSON.stringify(pictures)})`);
  writeFileSync(join(__dirname, 'meal.webm'), film, 'base64');
  await browser.close();
}

void main();
