/*
 * Holds the table of posters and draws one as SVG. The helpers poster, voucher and missions fill
 * the table with sizes, grounds and headlines already split into lines. drawPoster works out the
 * layout from the width, the height and the longest line, then embeds the emoji's file in the
 * markup, so the result needs no other file.
 */
import { readFileSync } from 'node:fs';

import { emojiFile } from './emojiFile';
import { grounds } from './scenes/scenes';

/** A picture with words on it, as the rewards programme's cards are. */
interface Poster {
  size: readonly [width: number, height: number];
  ground: keyof typeof grounds;
  /** A name of `emoji.ts`. */
  thing: string;
  /** Lines of at most 14 letters. */
  headline: string[];
  note?: string;
}

const story = [360, 720] as const;
const tall = [360, 524] as const;
const mission = [240, 382] as const;
const card = [220, 300] as const;
const square = [360, 378] as const;
const wide = [360, 212] as const;

/**
 * A bar separates the lines. An empty headline must become an empty list, because splitting ''
 * would give one blank line that still takes up height.
 */
const poster = (
  size: Poster['size'],
  ground: Poster['ground'],
  thing: string,
  headline: string,
  note?: string,
): Poster => ({ size, ground, thing, headline: headline ? headline.split('|') : [], note });

const voucher = (ground: Poster['ground'], thing: string, dish: string) =>
  poster(card, ground, thing, `FREE|${dish}`);

/**
 * Gives pairs of name and poster, two for each thing, which Object.fromEntries turns into entries
 * of the table: burrito, at index 1, makes mission-2 and mission-2-done.
 */
const missions = ['hamburger', 'burrito', 'pizza'].flatMap((thing, index) => {
  const title = `MISSION ${index + 1}`;
  return [
    [`mission-${index + 1}`, poster(mission, 'sun', thing, title, 'Place an order in the app')],
    [
      `mission-${index + 1}-done`,
      poster(mission, 'leaf', 'star', `${title}|COMPLETE`, 'Nicely done'),
    ],
  ];
});

// prettier-ignore
export const posters: Record<string, Poster> = {
  join: poster(tall, 'red', 'trophy', 'EAT. PLAY.|GET REWARDED.', 'Tap to join Vyn Rewards'),
  'story-missions': poster(story, 'night', 'rocket', 'THREE MISSIONS|EVERY MONTH', 'Each order completes one'),
  'story-rewards': poster(story, 'sun', 'hamburger', 'FINISH THEM,|EAT FOR FREE', 'Your voucher is yours to keep'),
  'story-sharing': poster(story, 'rose', 'gift', 'ENJOY IT OR|PASS IT ON', 'To a friend, or to Add Lumen'),
  banner: poster([393, 195], 'red', 'trophy', 'VYN|REWARDS', 'Every order counts'),
  reveal: poster([362, 225], 'night', 'gift', 'ALL DONE!', 'Tap to reveal your reward'),
  special: poster(tall, 'sky', 'burrito', 'WRAP IT UP', 'Order a wrap, get a soft serve'),
  'special-done': poster(tall, 'leaf', 'soft-ice-cream', 'MISSION|COMPLETE', 'Your bonus is among your vouchers'),
  ...Object.fromEntries(missions),
  'locked-reward-1': poster(card, 'night', 'lock', 'SOMETHING|JUICY'),
  'locked-reward-2': poster(card, 'night', 'lock', 'SOMETHING|GRILLED'),
  unlocked: poster(square, 'red', 'hamburger', 'A FREE BURGER', 'Tap to claim it'),
  claimed: poster(square, 'leaf', 'party', 'CLAIMED!', 'Find it among your vouchers'),
  'voucher-classic-burger': voucher('red', 'hamburger', 'BURGER'),
  'voucher-fries': voucher('red', 'french-fries', 'FRIES'),
  'voucher-iced-tea': voucher('sky', 'cup-with-straw', 'ICED TEA'),
  'voucher-soft-serve': voucher('rose', 'soft-ice-cream', 'SOFT SERVE'),
  'voucher-green-salad': voucher('leaf', 'salad', 'SALAD'),
  'voucher-garden-wrap': voucher('sun', 'burrito', 'WRAP'),
  'voucher-back': poster(card, 'night', 'trophy', ''),
  'month-missed': poster(card, 'paper', 'no-image', ''),
  'month-locked': poster(card, 'night', 'lock', ''),
  'early-access': poster([357, 225], 'night', 'meat-on-bone', 'MEMBERS|ONLY', 'Open the exclusive menu'),
  'exclusive-menu': poster([357, 225], 'red', 'meat-on-bone', 'TASTE IT|FIRST', 'Not on the usual menu'),
  'rewards-away': poster(tall, 'paper', 'trophy', 'BACK SOON', 'Rewards are taking a short break'),
  'no-special': poster(wide, 'paper', 'clock', 'NOTHING|HERE YET', 'Please look again later'),
  'no-missions': poster([351, 302], 'paper', 'rocket', 'ON THEIR WAY', 'New missions are coming'),
  'no-rewards': poster([351, 302], 'paper', 'gift', 'STILL WRAPPED', 'Your reward will appear here'),
};

/** The words stand under the thing, or beside it on a wide poster. It fills whatever frame it gets. */
export function drawPoster({
  size: [width, height],
  ground,
  thing,
  headline,
  note,
}: Poster): string {
  const { inner, outer } = grounds[ground];
  // White words on the two dark grounds, near-black on the others.
  const ink = ground === 'red' || ground === 'night' ? '#FFFFFF' : '#202124';
  // A banner of 393 by 195 is wide, since 1.4 * 195 is 273; one of 351 by 302 is not.
  const isWide = width > 1.4 * height;
  const side = isWide ? width * 0.36 : Math.min(width * 0.62, height * 0.44);
  // The floor of 9 stops a short word such as FRIES from growing huge, and gives an empty headline
  // a usable length.
  const longest = Math.max(...headline.map((line) => line.length), 9);
  // Counts a letter as 0.7 of its size in width, so that the longest line fills the share set
  // aside for words. For join, 360 wide with 13 letters in its longer line, this is 288 / 9.1,
  // about 31.6.
  const letter = ((isWide ? 0.52 : 0.8) * width) / (longest * 0.7);
  const noteSize = isWide ? 14 : width / 21;
  const words = headline.length * letter * 1.15 + (note ? noteSize * 2 : 0);
  // An upright poster centres thing and words together, a wide one each by itself. For join the
  // side is 223.2 and the words about 107 high, so the thing starts near (524 - 223.2 - 107) / 2 =
  // 97 and the words near 328.
  const thingTop = (height - side - (isWide ? 0 : words)) / 2;
  const wordsTop = isWide ? (height - words) / 2 : thingTop + side + 8;

  const write = (text: string, y: number, size: number, weight: number) =>
    `<text x="${width * (isWide ? 0.32 : 0.5)}" y="${y}" font-size="${size}" font-weight="${weight}">${text}</text>`;
  // The y of SVG text is its baseline, so the first line lies a full letter size below wordsTop
  // and each further one 1.15 sizes lower.
  const lines = headline.map((line, index) =>
    write(line, wordsTop + letter * (1 + index * 1.15), letter, 800),
  );
  const data = readFileSync(emojiFile(thing)).toString('base64');
  // There is a viewBox but no width or height, and slice crops what overhangs when the frame has
  // another shape.
  return `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 ${width} ${height}" preserveAspectRatio="xMidYMid slice">
<rect width="${width}" height="${height}" fill="${outer}"/>
<circle cx="${isWide ? width * 0.79 : width / 2}" cy="${thingTop + side / 2}" r="${side * 0.62}" fill="${inner}"/>
<image x="${isWide ? width * 0.79 - side * 0.45 : width / 2 - side * 0.45}" y="${thingTop + side * 0.05}" width="${side * 0.9}" height="${side * 0.9}" href="data:image/webp;base64,${data}"/>
<g fill="${ink}" text-anchor="middle" font-family="sans-serif" transform="translate(0 ${isWide ? 0 : side * 0.1})">${lines.join('')}${note ? write(note, wordsTop + words - noteSize / 2, noteSize, 400) : ''}</g>
</svg>`;
}
