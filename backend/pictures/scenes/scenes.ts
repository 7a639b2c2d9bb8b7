interface Thing {
  /** A name of `emoji.ts`. */
  name: string;
  /** Its middle, in a picture of 800 × 600. */
  x: number;
  y: number;
  size: number;
  /** Degrees. */
  turn: number;
}

export interface Scene {
  /** Without one the picture is square, and clear around its things. */
  ground?: keyof typeof grounds;
  /** Farthest first. */
  things: Thing[];
}

/** Two colours from the middle outwards, and what lies over them. */
export const grounds = {
  red: { inner: '#FF3B52', outer: '#C40026', rays: '#FFFFFF', strength: 0.09 },
  night: { inner: '#5A3A2E', outer: '#17181B', rays: '#FFB44A', strength: 0.07 },
  sun: { inner: '#FFD86B', outer: '#F5A623', rays: '#FFFFFF', strength: 0.2 },
  morning: { inner: '#FFF1D6', outer: '#FBCF9B', rays: '#FFFFFF', strength: 0.4 },
  rose: { inner: '#FFE3E8', outer: '#F7A8B8', rays: '#FFFFFF', strength: 0.3 },
  leaf: { inner: '#E4F2CF', outer: '#9CCB6B', rays: '#FFFFFF', strength: 0.25 },
  sky: { inner: '#DDF1FF', outer: '#8CC8F0', rays: '#FFFFFF', strength: 0.3 },
  paper: { inner: '#FFFFFF', outer: '#EFEAE2', rays: '#E4002B', strength: 0.04 },
} as const;

const thing = (name: string, x: number, y: number, size: number, turn = 0): Thing => ({
  name,
  x,
  y,
  size,
  turn,
});

/** Pictures of campaigns and deals. After a change: `npx tsx backend/pictures/scenes/draw.ts`. */
const centred: Record<string, Scene> = {
  'burger-meal': {
    ground: 'red',
    things: [
      thing('cup-with-straw', 590, 270, 290, 8),
      thing('french-fries', 205, 300, 280, -10),
      thing('hamburger', 400, 370, 350),
    ],
  },
  'burger-night': {
    ground: 'night',
    things: [
      thing('fire', 240, 210, 190, -14),
      thing('fire', 570, 200, 170, 12),
      thing('hamburger', 400, 345, 380),
    ],
  },
  'family-feast': {
    ground: 'sun',
    things: [
      thing('cup-with-straw', 110, 250, 220, -8),
      thing('cup-with-straw', 690, 250, 220, 8),
      thing('takeout-box', 400, 230, 290),
      thing('french-fries', 235, 370, 240, -12),
      thing('hamburger', 575, 390, 240, 6),
      thing('chicken-leg', 405, 440, 250, -20),
    ],
  },
  'crispy-chicken': {
    ground: 'red',
    things: [
      thing('chicken-leg', 230, 300, 300, -30),
      thing('chicken-leg', 580, 290, 300, 35),
      thing('chicken-leg', 405, 350, 360, 0),
      thing('chilli', 640, 470, 150, 10),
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
      thing('doughnut', 190, 330, 250, -12),
      thing('cookie', 610, 370, 220, 14),
      thing('soft-ice-cream', 400, 300, 380),
    ],
  },
  'green-bowl': {
    ground: 'leaf',
    things: [
      thing('avocado', 190, 240, 210, -16),
      thing('tomato', 620, 250, 190, 10),
      thing('salad', 400, 350, 370),
    ],
  },
  'curry-lunch': {
    ground: 'sun',
    things: [
      thing('chilli', 630, 220, 190, 20),
      thing('rice', 200, 290, 250, -6),
      thing('curry', 420, 360, 360),
    ],
  },
  'noodle-lunch': {
    ground: 'night',
    things: [
      thing('tea', 620, 270, 210),
      thing('dumpling', 190, 330, 240, -8),
      thing('noodles', 400, 340, 370),
    ],
  },
  'bento-lunch': {
    ground: 'paper',
    things: [
      thing('tea', 640, 230, 190),
      thing('rice-ball', 180, 250, 220, -10),
      thing('bento', 410, 370, 360),
    ],
  },
  drinks: {
    ground: 'sky',
    things: [
      thing('juice-box', 190, 310, 260, -10),
      thing('bubble-tea', 610, 310, 280, 10),
      thing('cup-with-straw', 400, 310, 370),
    ],
  },
  delivery: {
    ground: 'sky',
    things: [
      thing('shop', 170, 250, 230),
      thing('scooter', 420, 370, 350),
      thing('shopping-bags', 660, 250, 180, 6),
    ],
  },
  wraps: {
    ground: 'leaf',
    things: [thing('burrito', 280, 290, 340, -10), thing('burrito', 530, 340, 340, 12)],
  },
  pickup: {
    ground: 'sun',
    things: [thing('shop', 290, 360, 350), thing('shopping-bags', 570, 420, 250, 6)],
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
  // Behind the products of a list
  table: { ground: 'paper', things: [] },
  'red-table': { ground: 'red', things: [] },
  'warm-table': { ground: 'sun', things: [] },
};

/** The same things in the right half, which leaves the left to a slide's texts. */
const aside = ({ ground, things }: Scene): Scene => ({
  ground,
  things: things.map(({ name, x, y, size, turn }, index) =>
    index === things.length - 1
      ? thing(name, 572, 410, Math.min(size * 0.9, 310), turn)
      : thing(name, 572 + (x - 400) * 0.36, y - 50, size * 0.72, turn),
  ),
});

const garnished = (main: string, left: string, right: string): Scene => ({
  things: [
    thing(main, 400, 280, 500),
    thing(left, 215, 470, 200, -12),
    thing(right, 585, 470, 200, 12),
  ],
});

const meal = (main: string): Scene => ({
  things: [
    thing('cup-with-straw', 545, 220, 370, 6),
    thing('french-fries', 255, 240, 310, -8),
    thing(main, 400, 400, 370),
  ],
});

/** Dishes that one drawing alone would not tell apart. */
const plates: Record<string, Scene> = {
  'cheese-burger': garnished('hamburger', 'cheese', 'cheese'),
  'garden-burger': garnished('hamburger', 'lettuce', 'cheese'),
  'farm-burger': garnished('hamburger', 'fried-egg', 'pineapple'),
  'smoky-burger': garnished('hamburger', 'fire', 'onion'),
  'avocado-burger': garnished('hamburger', 'avocado', 'tomato'),
  'herb-burger': garnished('hamburger', 'garlic', 'herb'),
  'hot-wrap': garnished('burrito', 'chilli', 'lettuce'),
  'peanut-wrap': garnished('flatbread', 'peanuts', 'carrot'),
  ...Object.fromEntries(
    ['hamburger', 'chicken-leg', 'flatbread', 'sandwich', 'taco'].map((main) => [
      `${main}-with-sides`,
      meal(main),
    ]),
  ),
};

const NEVER_ON_SLIDES = /table|pickup|gift-card|wraps/;

export const scenes: Record<string, Scene> = {
  ...centred,
  ...plates,
  ...Object.fromEntries(
    Object.entries(centred)
      .filter(([name]) => !NEVER_ON_SLIDES.test(name))
      .map(([name, scene]) => [`${name}-aside`, aside(scene)]),
  ),
};

export const sizeOf = ({ ground }: Scene) =>
  ground ? { width: 800, height: 600 } : { width: 400, height: 400 };

/** Where a picture of the catalogue lies; so no scene may have the name of a single drawing. */
export const folderOf = (name: string) => (Object.hasOwn(scenes, name) ? 'scenes' : 'emoji');
