/*
 * Builds one SVG string per poster: a coloured ground, a circle with the picture on it, the
 * headline and an optional note. Everything is worked out in the poster's own units: first the
 * size of the letters, then the height of all the words, and last the space they leave to the
 * picture. The fonts are read once, when the module loads, and embedded in each SVG.
 */
import { readFileSync } from 'node:fs';

import { grounds } from '../scenes/scenes';
import type { Poster } from './posters';

const SHARPNESS = 1.5;

const face = (name: string, file: string) => {
  const data = readFileSync(require.resolve(`@expo-google-fonts/${file}`)).toString('base64');
  return `@font-face { font-family: ${name}; src: url(data:font/ttf;base64,${data}) }`;
};
/** The app's own letters. */
const faces =
  face('brand', 'fraunces/900Black_Italic/Fraunces_900Black_Italic.ttf') +
  face('heading', 'barlow-condensed/700Bold/BarlowCondensed_700Bold.ttf') +
  face('text', 'barlow/600SemiBold/Barlow_600SemiBold.ttf');

/** The words stand under the thing, or beside it on a wide poster. */
export function drawPoster(
  { size: [width, height], ground, headline, note, isNewLook }: Poster,
  thing: string,
): string {
  const { inner, outer } = grounds[ground];
  const ink = ground === 'red' || ground === 'night' ? '#FFFFFF' : '#202124';
  const isWide = width > 1.4 * height;
  const room = (isWide ? 0.54 : 0.84) * width;
  // The 1 covers an empty headline, for which the maximum would otherwise be minus infinity.
  const longest = Math.max(...headline.map((line) => line.length), 1);
  // The longest line sets the size for all, at 0.46 of a letter's height per character, or 0.66 in
  // the new look. With 13 characters on a 360 × 524 poster, the room of 302.4 gives 302.4 / 5.98 ≈
  // 50.6, below the limits of 60 and 104.8.
  const letter = Math.min(room / (longest * (isNewLook ? 0.66 : 0.46)), width / 6, height / 5);
  const noteSize = note ? Math.min(15, room / (note.length * 0.5)) : 0;
  const words = headline.length * letter * 1.05 + noteSize * 2;
  const side = isWide ? width * 0.4 : Math.min(width * 0.78, height - words - height / 10);
  const [middle, thingMiddle] = isWide ? [width * 0.32, width * 0.79] : [width / 2, width / 2];
  const top = (height - words - (isWide ? 0 : side)) / 2;
  const thingTop = isWide ? (height - side) / 2 : top;
  const wordsTop = isWide ? top : top + side;

  const write = (text: string, y: number, family: string, fontSize: number) =>
    `<text x="${middle}" y="${y}" font-family="${family}" font-size="${fontSize}">${text}</text>`;
  const lines = headline.map((line, index) =>
    write(line, wordsTop + letter * (0.95 + index * 1.05), isNewLook ? 'brand' : 'heading', letter),
  );
  // The viewBox stays in the poster's units while the outer size grows: 360 × 524 comes out at 540
  // × 786.
  return `<svg xmlns="http://www.w3.org/2000/svg" width="${width * SHARPNESS}" height="${height * SHARPNESS}" viewBox="0 0 ${width} ${height}">
    <style>${faces}</style>
    <rect width="${width}" height="${height}" fill="${outer}"/>
    <circle cx="${thingMiddle}" cy="${thingTop + side / 2}" r="${side * 0.54}" fill="${inner}"/>
    <image x="${thingMiddle - side * 0.42}" y="${thingTop + side * 0.08}" width="${side * 0.84}" height="${side * 0.84}" href="${thing}"/>
    <g fill="${ink}" text-anchor="middle">${lines.join('')}${note ? write(note, wordsTop + words - noteSize * 0.5, 'text', noteSize) : ''}</g>
  </svg>`;
}
