/*
 * Holds the data of the posters by name: size, ground, picture and words, but no drawing. Small
 * helpers build the entries that follow a pattern, such as missions and vouchers, as pairs or
 * single posters, and the exported record gathers them with those written out by hand.
 * `drawPoster` takes one such entry and derives the whole layout from it, so a change of size or
 * wording here also moves and scales the rest.
 */
import type { grounds } from '../scenes/scenes';

/**
 * A picture with words on it, as the rewards programme's cards are. After a change:
 * `npx tsx backend/pictures/draw.ts`.
 */
export interface Poster {
  /**
   * The proportions choose the layout, too: above 1.4 times as wide as high, the words stand
   * beside the picture.
   */
  size: readonly [width: number, height: number];
  ground: keyof typeof grounds;
  /** A name of `emoji.ts` or `dishes/things.ts`, or a dish's id. */
  thing: string;
  /** Lines of at most 14 letters. An empty one leaves room for what the app writes there. */
  headline: string[];
  /**
   * Without a note, no height is kept for one, and the picture may grow into it.
   */
  note?: string;
  /** The letters of the new brand's look, which Australia has. */
  isNewLook?: boolean;
}

/**
 * `as const` keeps these as pairs; a plain array of numbers would not fit the type of `size`.
 */
const story = [360, 720] as const;
const tall = [360, 524] as const;
const mission = [240, 382] as const;
const card = [220, 300] as const;
const square = [360, 378] as const;
/**
 * The one size among these that is laid out as wide, since 360 is more than 1.4 × 212 = 296.8.
 */
const wide = [360, 212] as const;

/**
 * A bar separates the lines of a headline. An empty headline gives no lines and takes no room,
 * whereas a single space gives one blank line whose height is kept. Splitting the empty text would
 * also give one line, hence the check.
 */
const poster = (
  size: Poster['size'],
  ground: Poster['ground'],
  thing: string,
  headline: string,
  note?: string,
): Poster => ({ size, ground, thing, headline: headline ? headline.split('|') : [], note });

/**
 * A dish of up to 10 letters keeps the letters of all vouchers equally large, at a sixth of the
 * width, 220 / 6 ≈ 36.7. A longer name makes both lines shrink.
 */
const voucher = (ground: Poster['ground'], thing: string, dish: string) =>
  poster(card, ground, thing, `FREE|${dish}`);

/**
 * Each dish gives two pairs of name and poster, which `flatMap` puts into one flat list for
 * `Object.fromEntries`. The position makes the number: 'garden-wrap' at index 1 becomes
 * `mission-2` and `mission-2-done`. A new order of dishes therefore changes which picture a name
 * stands for.
 */
const missions = ['classic-burger', 'garden-wrap', 'margherita'].flatMap((thing, index) => {
  const title = `MISSION ${index + 1}`;
  return [
    [`mission-${index + 1}`, poster(mission, 'sun', thing, title, 'Place an order in the app')],
    [
      `mission-${index + 1}-done`,
      poster(mission, 'leaf', 'star', `${title}|COMPLETE`, 'Nicely done'),
    ],
  ];
});

/** Dishes that a page offers by themselves, with name and price below. */
const offered = [
  'I-120',
  'cheese-melt',
  'margherita',
  'butter-chicken-bowl',
  'poutine',
  'teriyaki-bento',
  'basil-chicken-rice',
].map((id) => [`offer-${id}`, poster([184, 170], 'cream', id, ' ')] as const);

/** Over the cart, and only a strip. */
const sweetEnding = poster(
  [358, 130],
  'rose',
  'choc-sundae',
  'ROOM FOR|DESSERT?',
  'See all the sweets',
);

// prettier-ignore
export const posters: Record<string, Poster> = {
  join: poster(tall, 'red', 'trophy', 'EAT. PLAY.|GET REWARDED.', 'Tap to join Vyn Rewards'),
  'story-missions': poster(story, 'night', 'rocket', 'THREE MISSIONS|EVERY MONTH', 'Each order completes one'),
  'story-rewards': poster(story, 'sun', 'cheese-melt', 'FINISH THEM,|EAT FOR FREE', 'Your voucher is yours to keep'),
  'story-sharing': poster(story, 'rose', 'gift', 'ENJOY IT OR|PASS IT ON', 'To a friend, or to Add Lumen'),
  banner: poster([393, 195], 'red', 'trophy', 'VYN|REWARDS', 'Every order counts'),
  reveal: poster([362, 225], 'night', 'gift', 'ALL DONE!', 'Tap to reveal your reward'),
  special: poster(tall, 'sky', 'chilli-wrap', 'WRAP IT UP', 'Order a wrap, get a soft serve'),
  'special-done': poster(tall, 'leaf', 'soft-ice-cream', 'MISSION|COMPLETE', 'Your bonus is among your vouchers'),
  ...Object.fromEntries(missions),
  'locked-reward-1': poster(card, 'night', 'lock', 'SOMETHING|JUICY'),
  'locked-reward-2': poster(card, 'night', 'lock', 'SOMETHING|GRILLED'),
  unlocked: poster(square, 'red', 'cheese-melt', 'A FREE BURGER', 'Tap to claim it'),
  claimed: poster(square, 'leaf', 'party', 'CLAIMED!', 'Find it among your vouchers'),
  'voucher-classic-burger': voucher('red', 'classic-burger', 'BURGER'),
  'voucher-fries': voucher('red', 'french-fries', 'FRIES'),
  'voucher-iced-tea': voucher('sky', 'iced-tea', 'ICED TEA'),
  'voucher-soft-serve': voucher('rose', 'soft-ice-cream', 'SOFT SERVE'),
  'voucher-green-salad': voucher('leaf', 'salad', 'SALAD'),
  'voucher-garden-wrap': voucher('sun', 'garden-wrap', 'WRAP'),
  'voucher-back': poster(card, 'night', 'trophy', ''),
  'month-missed': poster(card, 'paper', 'no-image', ''),
  'month-locked': poster(card, 'night', 'lock', ''),
  'early-access': poster([357, 225], 'night', 'members-plate', 'MEMBERS|ONLY', 'Open the exclusive menu'),
  'exclusive-menu': poster([357, 225], 'red', 'members-plate', 'TASTE IT|FIRST', 'Not on the usual menu'),
  'rewards-away': poster(tall, 'paper', 'trophy', 'BACK SOON', 'Rewards are taking a short break'),
  'no-special': poster(wide, 'paper', 'clock', 'NOTHING|HERE YET', 'Please look again later'),
  'no-missions': poster([351, 302], 'paper', 'rocket', 'ON THEIR WAY', 'New missions are coming'),
  'sweet-ending': sweetEnding,
  'sweet-ending-au': { ...sweetEnding, isNewLook: true },
  ...Object.fromEntries(offered),
  'no-rewards': poster([351, 302], 'paper', 'gift', 'STILL WRAPPED', 'Your reward will appear here'),
};
