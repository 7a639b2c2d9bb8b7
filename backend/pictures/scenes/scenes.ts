/**
 * Describes the pictures of campaigns as data: which things lie on which ground, where, how large
 * and how far turned. The scenes are written once with their main thing in the middle, and `aside`
 * derives from most of them a second version for slides, moved to the right. Both kinds end up in
 * `scenes`, the derived ones under the same name with `-aside` added. The order within `things`
 * matters twice, for what covers what and for which thing `aside` treats as the main one. Posters
 * share the colours of `grounds`, but not its rays.
 */
interface Thing {
  /** A name of `emoji.ts` or `dishes/things.ts`, or a dish's id. */
  name: string;
  /** Its middle, in a picture of 800 × 600. */
  x: number;
  /**
   * Counted from the top downwards, so a larger number is lower in the picture.
   */
  y: number;
  /**
   * The side of the square that the picture fills, in the same units as the position. At x 400, a
   * size of 390 reaches from 205 to 595.
   */
  size: number;
  /** Degrees. */
  turn: number;
}

/**
 * The last thing is the main one: it is painted over the others, and on a slide it alone gets a
 * fixed place and a larger share of its size. Moving another thing to the end changes both. The
 * list may be empty, which leaves just the ground.
 */
export interface Scene {
  /**
   * The type is taken from the keys of `grounds`, so a ground has to exist there before a scene or
   * a poster can name it.
   */
  ground: keyof typeof grounds;
  /** Farthest first. */
  things: Thing[];
}

/** Two colours from the middle outwards, and what lies over them. */
export const grounds = {
  red: { inner: '#FF3B52', outer: '#C40026', rays: '#FFFFFF', strength: 0.09 },
  night: { inner: '#5A3A2E', outer: '#17181B', rays: '#FFB44A', strength: 0.07 },
  sun: { inner: '#FFD86B', outer: '#F5A623', rays: '#FFFFFF', strength: 0.2 },
  morning: { inner: '#FFF1D6', outer: '#FBCF9B', rays: '#FFFFFF', strength: 0.4 },
  cream: { inner: '#FFE0B8', outer: '#FFF1DE', rays: '#FFFFFF', strength: 0.4 },
  rose: { inner: '#FFE3E8', outer: '#F7A8B8', rays: '#FFFFFF', strength: 0.3 },
  leaf: { inner: '#E4F2CF', outer: '#9CCB6B', rays: '#FFFFFF', strength: 0.25 },
  sky: { inner: '#DDF1FF', outer: '#8CC8F0', rays: '#FFFFFF', strength: 0.3 },
  paper: { inner: '#FFFFFF', outer: '#EFEAE2', rays: '#E4002B', strength: 0.04 },
} as const;

/**
 * Keeps the lists below to one line per thing. Left out, the turn is 0 and the thing stands
 * upright; positive degrees turn it clockwise.
 */
const thing = (name: string, x: number, y: number, size: number, turn = 0): Thing => ({
  name,
  x,
  y,
  size,
  turn,
});

/** Pictures of campaigns and deals. After a change: `npx tsx backend/pictures/draw.ts`. */
const centred: Record<string, Scene> = {
  'burger-meal': {
    ground: 'red',
    things: [
      thing('cup-with-straw', 610, 260, 290, 8),
      thing('french-fries', 190, 280, 290, -10),
      thing('classic-burger', 400, 380, 390),
    ],
  },
  'burger-night': {
    ground: 'night',
    things: [
      thing('fire', 220, 220, 190, -14),
      thing('fire', 590, 210, 170, 12),
      thing('cheese-melt', 400, 350, 430),
    ],
  },
  'classic-hour': {
    ground: 'night',
    things: [
      thing('fire', 220, 240, 190, -14),
      thing('fire', 590, 230, 170, 12),
      thing('classic-burger', 400, 355, 430),
    ],
  },
  'family-feast': {
    ground: 'sun',
    things: [
      thing('cup-with-straw', 110, 240, 220, -8),
      thing('cup-with-straw', 690, 240, 220, 8),
      thing('margherita', 400, 220, 300),
      thing('french-fries', 200, 380, 230, -12),
      thing('farmhouse-burger', 600, 400, 260, 4),
      thing('chicken-plate', 400, 430, 290),
    ],
  },
  'crispy-chicken': {
    ground: 'red',
    things: [
      thing('chilli', 640, 455, 170, 10),
      thing('crisp-leg', 230, 300, 300, -30),
      thing('crisp-leg', 580, 290, 300, 35),
      thing('crisp-leg', 405, 350, 360, 0),
    ],
  },
  breakfast: {
    ground: 'morning',
    things: [
      thing('coffee', 600, 270, 260, 4),
      thing('croissant', 200, 260, 240, -12),
      thing('pancakes', 390, 380, 340),
    ],
  },
  dessert: {
    ground: 'rose',
    things: [
      thing('doughnut', 185, 350, 230, -12),
      thing('cookie', 630, 370, 200, 14),
      thing('choc-sundae', 400, 330, 380),
    ],
  },
  'green-bowl': {
    ground: 'leaf',
    things: [
      thing('avocado', 190, 220, 190, -16),
      thing('tomato', 630, 230, 170, 10),
      thing('build-your-bowl', 400, 350, 410),
    ],
  },
  'curry-lunch': {
    ground: 'sun',
    things: [
      thing('chilli', 640, 210, 180, 20),
      thing('garlic-bread', 180, 270, 230, -6),
      thing('butter-chicken-bowl', 410, 360, 420),
    ],
  },
  'noodle-lunch': {
    ground: 'night',
    things: [
      thing('iced-tea', 640, 270, 240, 4),
      thing('dumpling', 170, 330, 210, -8),
      thing('night-noodles', 400, 350, 410),
    ],
  },
  'bento-lunch': {
    ground: 'paper',
    things: [
      thing('tea', 650, 220, 190),
      thing('rice-ball', 170, 250, 210, -10),
      thing('teriyaki-bento', 410, 370, 370),
    ],
  },
  drinks: {
    ground: 'sky',
    things: [
      thing('mango-cooler', 200, 330, 300, -8),
      thing('berry-shake', 610, 320, 310, 8),
      thing('iced-tea', 400, 320, 370),
    ],
  },
  platter: {
    ground: 'leaf',
    things: [thing('iced-tea', 630, 230, 210, 6), thing('sharing-platter', 380, 345, 440)],
  },
  // Between a headline and a button
  delivery: {
    ground: 'sky',
    things: [
      thing('margherita', 150, 330, 210, -8),
      thing('carry-bag', 665, 335, 180, 6),
      thing('scooter', 410, 330, 300),
    ],
  },
  wraps: {
    ground: 'leaf',
    things: [thing('chilli-wrap', 270, 310, 350, -8), thing('garden-wrap', 540, 330, 370, 4)],
  },
  pickup: {
    ground: 'sun',
    things: [
      thing('cup-with-straw', 590, 320, 240, 8),
      thing('classic-burger', 205, 350, 250, -4),
      thing('carry-bag', 400, 320, 280),
    ],
  },
  'gift-card': {
    ground: 'rose',
    things: [
      thing('party', 190, 250, 220, -8),
      thing('heart', 620, 240, 170, 12),
      thing('gift', 400, 350, 340),
    ],
  },
  rewards: {
    ground: 'night',
    things: [
      thing('star', 180, 260, 200, -14),
      thing('coin', 620, 400, 190, 8),
      thing('star', 630, 190, 140, 16),
      thing('trophy', 400, 320, 360),
    ],
  },
  // Around a title
  offers: {
    ground: 'red',
    things: [
      thing('french-fries', 90, 220, 230, -12),
      thing('iced-tea', 715, 215, 230, 10),
      thing('cheese-melt', 110, 430, 270, -6),
      thing('margherita', 700, 440, 270, 8),
    ],
  },
  // Behind the products of a list
  table: { ground: 'paper', things: [] },
  'warm-table': { ground: 'sun', things: [] },
};

/** The same things in the right half, which leaves the left to a slide's texts. */
const aside = ({ ground, things }: Scene): Scene => ({
  ground,
  things: things.map(({ name, x, y, size, turn }, index) =>
    index === things.length - 1
      ? thing(name, 572, 400, Math.min(size * 0.9, 350), turn)
      : thing(name, 572 + (x - 400) * 0.36, y - 50, size * 0.72, turn),
  ),
});

/**
 * Matches anywhere in a name, so `table` also keeps out 'warm-table', and `hour` keeps out
 * 'classic-hour'. A new scene whose name contains one of these words gets no slide version either.
 */
const NEVER_ON_SLIDES = /table|platter|pickup|gift-card|wraps|offers|hour/;

/**
 * In 'burger-meal-aside' the burger, being last, goes to (572, 400) with size 350, as 390 × 0.9 =
 * 351 is over the limit. The cup at (610, 260) with size 290 goes to x = 572 + 210 × 0.36 = 647.6,
 * y = 210, and shrinks to 208.8. Turns stay as they are. The suffix keeps the derived names apart
 * from the centred ones, which remain unchanged.
 */
export const scenes: Record<string, Scene> = {
  ...centred,
  ...Object.fromEntries(
    Object.entries(centred)
      .filter(([name]) => !NEVER_ON_SLIDES.test(name))
      .map(([name, scene]) => [`${name}-aside`, aside(scene)]),
  ),
};

/**
 * The positions above are written for this size: 400 is the middle of its width, for the things as
 * well as in `aside`. The fixed centres in `draw.ts` rest on it, too, so another size means
 * working all of them out again.
 */
export const sceneSize = { width: 800, height: 600 };
