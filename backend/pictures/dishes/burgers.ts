/*
 * Builds burgers and filled bagels as SVG markup by piling flat layers between two halves of a
 * bun. Ingredient names are first put into a fixed kitchen order and exchanged for layers, each a
 * drawing with the height it takes up. The pile is then measured, drawn from the bottom upwards
 * and scaled to fit the 256-unit square. The exported dishes differ in which layers they hand over
 * and which bun they choose.
 */
import { bits } from './bits';
import { clay, crisp, line, oval, put, shape, slab } from './clay';
import { type Draw, has, type Name } from './strewn';

interface Layer {
  /**
   * How far the pile rises, which may be less than the drawing is tall. The patty is 34 units tall
   * but counts as 30, so its lower edge overlaps the layer beneath; melted cheese counts as 9 and
   * hangs down over what it lies on.
   */
  height: number;
  /** Drawn with its upper edge at 0, between 30 and 226. */
  drawing: string;
}

const ruffle = (fill: string, vein: string) =>
  clay(
    'piece',
    `${shape('M34 0H222q16 4 12 15-8 11-22 3-12-8-24 2-14 11-28 0-12-8-24 1-14 10-28 0-12-9-24 0-14 9-26-1-12-6-18 1-14 4-14-7 2-13 16-14z', fill)}${line('M44 8q80-4 168 0', vein, 2.5)}`,
  );

/**
 * Spreads the pieces evenly from x 52 to 204, so six of them stand 30.4 apart. `count` must be at
 * least 2, since the gap is divided by `count - 1`. The turn looks irregular but is the same on
 * every run: indexes 0, 1, 2 and 3 give -12, 1, -10 and 3 degrees.
 */
const row = (name: Name, count: number, y: number, scale: number) =>
  Array.from({ length: count }, (_, index) =>
    put(bits[name] ?? '', 52 + (index * 152) / (count - 1), y, scale, ((index * 37) % 24) - 12),
  ).join('');

/** Shows between the slices of a row. */
const bed = (colour: string) => clay('piece', slab(38, -2, 180, 18, 9, colour));

/**
 * A layer also needs its name in `STACK`, because `layersOf` walks that list and ignores whatever
 * is not in it.
 */
const layers: Partial<Record<Name, Layer>> = {
  lettuce: { height: 12, drawing: ruffle('#6CC43E', '#B5EB86') },
  patty: {
    height: 30,
    drawing: clay('piece', `${slab(20, 0, 216, 34, 17, '#7A4A3E')}`),
  },
  fillet: {
    height: 32,
    drawing: clay(
      'piece',
      crisp(shape('M32 5q96-10 192 0 14 14 0 28-96 8-192 0-14-14 0-28z', '#FFAE45')),
    ),
  },
  lamb: {
    height: 30,
    drawing: clay(
      'piece',
      `${slab(22, 2, 212, 28, 14, '#8C4636')}${[46, 78, 112, 146, 180, 210].map((x, index) => oval(x, index % 2 ? 8 : 24, 24, 10, '#8C4636')).join('')}${line('M44 14q18-8 34 0M96 20q18-8 34 0M150 12q20-8 38 2M70 26q12-4 22 0M170 26q12-5 24 0', '#C4705C', 5)}`,
    ),
  },
  cheese: {
    height: 9,
    drawing: clay(
      'piece',
      shape(
        'M26 0H230q6 10-6 12L196 14q-12 26-26 24-10-2-16-20L116 14 96 13q-12 18-22 16-8-2-14-15L32 12Q20 10 26 0z',
        '#FFC726',
      ),
    ),
  },
  honey: {
    height: 7,
    drawing: clay(
      'piece',
      shape(
        'M28 0H228q8 8-4 12l-30 1q-6 22-16 20-10-2-12-19l-46 0q-8 30-20 26-10-4-12-26l-36-2q-2 14-12 12-8-2-10-14-10-4-2-10z',
        '#FFAA1E',
      ),
    ),
  },
  tomato: {
    height: 12,
    drawing: clay(
      'piece',
      slab(30, 0, 100, 16, 8, '#F5304C') + slab(126, 0, 102, 16, 8, '#F5304C'),
    ),
  },
  onion: {
    height: 12,
    drawing: clay(
      'bit',
      [34, 80, 126, 174]
        .map((x) => slab(x, 0, 50, 15, 7, '#C06ABD') + slab(x + 3, 3, 44, 7, 3.5, '#FBEAF9'))
        .join(''),
    ),
  },
  pickles: {
    height: 13,
    drawing: clay(
      'bit',
      [32, 82, 132, 180]
        .map((x) => slab(x, 0, 49, 16, 7, '#5BA437') + slab(x + 4, 2, 41, 6, 3, '#B9E07C'))
        .join(''),
    ),
  },
  pineapple: {
    height: 18,
    drawing:
      clay('piece', slab(34, 0, 188, 20, 10, '#FFCF33')) +
      line('M58 4v12M84 4v12M110 4v12M146 4v12M172 4v12M198 4v12', '#F0A81A', 3),
  },
  egg: {
    height: 20,
    drawing:
      clay(
        'pale',
        shape(
          'M34 10Q60-4 96 2q66-10 122 8 20 8 8 18-10 8-22-1-14-6-26 5-14 8-26-2-20-8-40-2-16 10-30 0-14-6-26 2-18 8-26-6-6-10 4-14z',
          '#FFFFFF',
        ),
      ) + clay('piece', shape('M98 6q4-24 34-24t34 24q-34 8-68 0z', '#FFAE1A')),
  },
  avocado: { height: 13, drawing: bed('#7DB04A') + row('avocado', 6, 7, 1.15) },
  mushrooms: { height: 18, drawing: bed('#C99A70') + row('mushrooms', 5, 8, 1.1) },
  slaw: { height: 15, drawing: bed('#F0933A') + row('slaw', 6, 7, 1.15) },
  chilli: { height: 8, drawing: row('chilli', 4, 6, 0.9) },
  garlic: { height: 4, drawing: row('garlic', 4, 2, 0.9) },
  herbs: { height: 5, drawing: row('herbs', 6, 4, 1.1) },
};

/** From the lower half of the bun upwards, as a kitchen stacks them. */
const STACK: Name[] = [
  'lettuce',
  'slaw',
  'patty',
  'fillet',
  'lamb',
  'cheese',
  'honey',
  'mushrooms',
  'pineapple',
  'pickles',
  'tomato',
  'onion',
  'avocado',
  'egg',
  'garlic',
  'herbs',
  'chilli',
];

const SEEDS = [
  [92, 22],
  [128, 14],
  [164, 22],
  [110, 36],
  [148, 38],
  [74, 40],
  [184, 42],
];

/**
 * Runs from y 0 to 70, while `stacked` reserves 68 for the upper half: the bun covers the top
 * layer by 2 units and leaves no gap.
 */
const DOME = 'M32 62C32 22 72 0 128 0s96 22 96 62q0 8-8 8H40q-8 0-8-8z';

/**
 * The upper half is a finished drawing, but the lower half is just a colour, since its outline
 * depends on where the pile ends.
 */
const buns = {
  sesame: {
    lower: '#F3B374',
    upper:
      clay('body', shape(DOME, '#F0AE6C')) +
      SEEDS.map(([x, y]) => oval(x, y, 4.6, 3.4, '#FFF4DC')).join(''),
  },
  dark: {
    lower: '#B9733F',
    upper:
      clay('body', shape(DOME, '#B06A3A')) +
      line('M82 22q14-8 28-8M126 14q18 0 30 8M96 38q30-8 62 0', '#E9BE8E', 4, 'opacity="0.8"'),
  },
  waffle: {
    lower: '#EBA044',
    upper:
      clay('body', slab(28, 14, 200, 56, 20, '#F2B25A')) +
      [44, 80, 116, 152, 188]
        .map((x) => slab(x, 24, 24, 15, 5, '#C97A26') + slab(x, 46, 24, 15, 5, '#C97A26'))
        .join(''),
  },
  bagel: {
    lower: '#E09A50',
    upper:
      clay('body', shape(DOME, '#DE9346')) +
      clay('bit', oval(128, 14, 34, 9, '#A85F28')) +
      [
        [70, 34],
        [92, 48],
        [108, 34],
        [128, 46],
        [150, 34],
        [166, 48],
        [188, 36],
        [60, 52],
        [198, 54],
      ]
        .map(([x, y], index) => oval(x, y, 3.6, 2.6, index % 2 ? '#3E2A38' : '#FFF4DC'))
        .join(''),
  },
};

/**
 * Expects the parts from bottom to top. An empty list is fine and gives a bare bun 108 units high.
 */
function stacked(parts: Layer[], { lower, upper }: (typeof buns)['sesame']) {
  const height = parts.reduce((sum, part) => sum + part.height, 0);
  // 68 for the upper half, then the layers, then 40 for the lower half, whose path ends 40 below
  // its edge. Lettuce, patty and cheese add 12, 30 and 9, so the whole is 159.
  const whole = 68 + height + 40;
  // Enlarges by at most 1.14 and shrinks tall piles to 250 units, which leaves a small margin in
  // the square. The limit takes over once the layers add up to more than about 111.
  const scale = Math.min(1.14, 250 / whole);
  let y = 68 + height;
  const bottom = clay(
    'body',
    shape(`M34 ${y - 4}H222V${y + 16}q0 24-24 24H58q-24 0-24-24z`, lower),
  );
  // `y` starts at the edge of the lower bun and is lowered before use, so it is the upper edge of
  // the part being drawn. With the 51 units above it goes from 119 to 107, 77 and 68, where the
  // upper bun sits. The running value makes the order of this `map` essential.
  const drawn = parts.map(({ height: own, drawing }) => put(drawing, 0, (y -= own)));
  // Scaling happens around 0,0, so this shift brings the middle of the pile back to 128,128.
  return put(
    `${bottom}${drawn.join('')}${upper}`,
    128 - 128 * scale,
    128 - (whole / 2) * scale,
    scale,
  );
}

/**
 * Filtering `STACK` rather than the ingredients gives the kitchen order whatever order the names
 * came in, and a name listed twice still yields one layer. Names without a drawing drop out
 * through the empty array.
 */
const layersOf = (ingredients: Name[]) =>
  STACK.filter((name) => ingredients.includes(name)).flatMap((name) => layers[name] ?? []);

/**
 * Batter is tested first, so lamb in a waffle bun keeps the waffle.
 */
function bunOf(ingredients: Name[]) {
  if (has(ingredients, 'batter')) return buns.waffle;
  return has(ingredients, 'lamb') ? buns.dark : buns.sesame;
}

export const burger: Draw = (ingredients) => stacked(layersOf(ingredients), bunOf(ingredients));

/**
 * Repeats the lowest layer, with the next one between. Patty, cheese and onion become patty,
 * cheese, patty, cheese, onion, 90 units high. At least one ingredient must have a layer, because
 * `stacked` reads the height of the first part.
 */
export const doubleBurger: Draw = (ingredients) => {
  const [meat, ...others] = layersOf(ingredients);
  return stacked([meat, ...others.slice(0, 1), meat, ...others], buns.sesame);
};

/**
 * The stick is drawn first so that the burger hides its foot. At 0.78 the square is about 200
 * wide, and the shift of 28 centres it again.
 */
export const miniBurger: Draw = (ingredients) =>
  line('M128 96V10', '#C98A4A', 5) +
  clay('bit', shape('M130 8l52 15-52 17z', '#F0385A')) +
  put(burger(ingredients), 28, 54, 0.78);

export const bagel: Draw = (ingredients) => stacked(layersOf(ingredients), buns.bagel);
