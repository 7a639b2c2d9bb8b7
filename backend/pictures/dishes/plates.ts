/*
 * Turns ingredient lists into the SVG markup of plates, wraps, tacos, baked things, meals and
 * boxes. Parts joined later cover earlier ones, so the order of the parts is their depth. Where a
 * dish already shows an ingredient by itself, as a wrap does its flatbread, without takes it out
 * before strewn lays the rest. Plates go through onPlate instead, which prefers a drawing from
 * wholes to a heap of bits. Shared parts are strings built at load, which put moves, scales and
 * turns into place.
 */
import { bits } from './bits';
import { burger } from './burgers';
import { grain, rice } from './bowls';
import { clay, fromSet, line, oval, put, shape, slab } from './clay';
import { chipsInBox, corn, paperCup } from './everyday';
import { roastLeg } from './fried';
import { type Draw, has, type Name, type Place, strewn, without } from './strewn';

// Plates: a heap of everything

const heapOf = (name: Name) =>
  strewn(
    [name],
    [
      [-17, -10, 1.2, -12],
      [17, -12, 1.2, 16],
      [0, 10, 1.25, 4],
    ],
  );

/**
 * SVG applies the rightmost transform first, so each bar turns round its own origin and then
 * moves. Turns from -16 at the left to 26 at the right fan the chips out; the last two stand in
 * front.
 */
const chipsUpright = clay(
  'bit',
  [
    [-26, -14, -16],
    [-12, -20, -5],
    [2, -22, 6],
    [16, -18, 14],
    [28, -10, 26],
    [-18, -2, 8],
    [8, -4, -10],
  ]
    .map(
      ([x, y, turn]) =>
        `<rect x="-6" y="-30" width="12" height="56" rx="3" fill="#FFCB42" transform="translate(${x} ${y}) rotate(${turn})"/>`,
    )
    .join(''),
);

/**
 * The bone is painted first, so the meat, which reaches up to y -28, hides its lower end at y -14.
 */
const cutlet =
  clay('bit', line('M-16-64Q-4-42 0-14', '#FFF1DC', 10)) +
  clay(
    'piece',
    shape('M-34 6Q-34-26 2-28 36-26 38 8 34 38 4 38-30 36-34 6z', '#EDBE84') +
      shape('M-27 7Q-27-19 2-21 29-19 31 8 27 31 4 31-24 29-27 7z', '#A65C42'),
  ) +
  line('M-18 10L8-14M-10 22L20-6M6 25L24 8', '#6B3226', 6);

/** Larger things than a handful of bits. */
const wholes: Partial<Record<Name, () => string>> = {
  // The leg is drawn round 128, 128. The inner put brings that point to the origin, so that the
  // outer one scales and turns the leg about its middle.
  chicken: () => put(put(roastLeg, -128, -128), 0, -22, 0.46, 20),
  lamb: () => put(cutlet, -14, -4, 0.86, -4) + put(cutlet, 22, 8, 0.86, 18),
  // 128 * 0.33 is about 42, so the shift of -42 brings the middle of the drawing to x 0, as a heap
  // needs to sit centred on its place.
  corn: () => put(corn, -42, -56, 0.33),
  rice: () => put(rice, -54, -52, 0.43),
  fries: () => chipsUpright,
  bun: () =>
    put(
      clay(
        'piece',
        shape('M12 60q-14-46 40-48 56 0 44 48 0 40-8 40H22q-10 0-10-40z', '#D88B45') +
          shape('M22 60q-10-36 30-38 44 0 34 38 0 30-6 30H28q-6 0-6-30z', '#FFE3AE'),
      ),
      -40,
      -58,
      0.76,
      8,
    ),
  flatbread: () =>
    clay(
      'piece',
      `${shape('M-46 16Q-30-44 8-46 46-20 48 18 0 36-46 16z', '#F3C888')}${line('M-18-4l8-8M6-22l8-6M14 4l10-4M-8 14l8-4', '#C9823F', 5, 'opacity="0.7"')}`,
    ),
  egg: () =>
    clay(
      'pale',
      `${shape('M-40 2q0-22 22-22 20-14 38 0 24 2 20 22-10 22-34 18-18 8-32-2-14-2-14-16z', '#FFFFFF')}`,
    ) + clay('bit', oval(0, -3, 14, 11, '#FFAE1A')),
};

/** For one to five heaps, the farthest first. */
const LAID: Place[][] = [
  [[128, 150, 1.9]],
  [
    [82, 128, 1.55],
    [182, 150, 1.45],
  ],
  [
    [84, 114, 1.4],
    [184, 126, 1.35],
    [120, 182, 1.25],
  ],
  [
    [74, 118, 1.25],
    [160, 106, 1.25],
    [200, 158, 1.15],
    [104, 178, 1.2],
  ],
  [
    [66, 122, 1.15],
    [130, 98, 1.15],
    [198, 122, 1.15],
    [92, 178, 1.1],
    [170, 178, 1.15],
  ],
];

/**
 * Lays one heap for each ingredient that has a drawing, in list order. LAID has rows for one to
 * five heaps, so callers must not bring more; with none, the map does not run and no row is looked
 * up.
 */
const onPlate = (plate: string, ingredients: Name[]) => {
  const seen = without(ingredients, 'garlic', 'herbs', 'drink');
  // Names without a drawing must go before the count, which picks the row: two drawable names and
  // one without use LAID[1], and no gap is left.
  const heaps = seen.filter((name) => wholes[name] ?? bits[name]);
  return (
    plate +
    heaps
      .map((name, index) => put(wholes[name]?.() ?? heapOf(name), ...LAID[heaps.length - 1][index]))
      .join('') +
    (has(ingredients, 'herbs') ? put(bits.herbs ?? '', 130, 150, 1.3) : '')
  );
};

const dinnerPlate =
  clay('china', oval(128, 162, 124, 70, '#F6F2FF')) +
  oval(128, 160, 96, 50, '#DCD2F0', 'opacity="0.55"');
const board = clay('body', oval(128, 166, 126, 74, '#B97840')) + oval(128, 160, 116, 64, '#D99A5C');

export const plate: Draw = (ingredients) => onPlate(dinnerPlate, ingredients);
export const platter: Draw = (ingredients) => onPlate(board, ingredients);

/**
 * Rice is the bed here, so it is not strewn again. The five places take the other ingredients in
 * turn, and a sixth with bits would not appear. The herbs at the end are laid whatever the
 * ingredients are.
 */
export const onRice: Draw = (ingredients) =>
  dinnerPlate +
  put(rice, 26, 20, 0.8) +
  strewn(without(ingredients, 'rice', 'garlic'), [
    [44, 158, 1.35, -20],
    [86, 182, 1.45, 6],
    [136, 188, 1.45, -8],
    [184, 176, 1.4, 14],
    [216, 148, 1.25, 40],
  ]) +
  strewn(['herbs'], [[128, 138, 1.3]]);

/** The meat is baked in. */
export const pieAndMash: Draw = () =>
  dinnerPlate +
  fromSet('pie', 86, 116, 168) +
  clay(
    'piece',
    shape(
      'M124 172q-6-30 18-44 2-26 28-34 30-8 44 18 24 10 22 40-2 30-56 38-50 4-56-18z',
      '#FFE58C',
    ),
  ) +
  clay(
    'bit',
    shape(
      'M148 122q2-22 26-26 28-4 38 18 10 18 0 22-10 2-14-6-6 24-16 22-10-2-10-18-12 8-16-2-10 4-8-10z',
      '#8E4A28',
    ),
  ) +
  strewn(['herbs'], [[112, 186, 1.3]]);

// What is held in a hand

const STANDING: Place[] = [
  [86, 46, 1.35, -20],
  [128, 34, 1.5],
  [170, 46, 1.35, 20],
  [106, 62, 1.4, 10],
  [152, 64, 1.4, -10],
];

/** Rolled tightly, the lower half in paper. */
const wrapIn =
  (paper: string): Draw =>
  (ingredients) =>
    `<g transform="rotate(24 128 128) translate(0 -9)">${[
      clay('piece', oval(128, 62, 62, 26, '#DDA25C')),
      strewn(without(ingredients, 'flatbread'), STANDING),
      clay('body', shape('M66 60q6 30 62 30t62-30l-8 168q-4 34-54 34t-54-34z', '#FFD9A0')),
      line('M172 84Q150 150 84 168', '#E0A45E', 5, 'opacity="0.8"'),
      line('M88 108l14 5M116 126l12 0M106 146l8-4M164 120l10-6', '#C98440', 6, 'opacity="0.6"'),
      clay('body', shape('M72 188L184 132l-4 98q-4 34-52 34t-54-34z', paper)),
      line('M96 204l4 30M116 196l2 44', '#FFFFFF', 5, 'opacity="0.35"'),
    ].join('')}</g>`;

export const wrap = wrapIn('#F0385A');
export const hotWrap = wrapIn('#3A3350');
export const greenWrap = wrapIn('#62B54A');
export const blueWrap = wrapIn('#4C8BE8');

const shell = (colour: string) =>
  clay('piece', shape('M-84 62A84 84 0 0 1 84 62q0 12-12 12H-72q-12 0-12-12z', colour));

/**
 * The far half of the shell, the filling and the near half are painted in that order. The near
 * half's arc peaks at y 62 - 84 = -22, so bits placed at y -36 stick out above it while lower ones
 * are partly hidden.
 */
const taco = (ingredients: Name[]) =>
  put(shell('#E9A52E'), 14, -14, 1) +
  strewn(ingredients, [
    [-66, 2, 1.2, -40],
    [-40, -24, 1.3, -20],
    [-4, -36, 1.3],
    [32, -32, 1.3, 20],
    [62, -8, 1.2, 40],
    [82, 22, 1.1, 60],
  ]) +
  shell('#FFCB45');

export const tacos: Draw = (ingredients) => {
  // The flatbread is the shell itself. One markup serves both tacos, and the lower is put down
  // last so that it overlaps the upper.
  const filling = taco(without(ingredients, 'flatbread', 'lemon', 'fries', 'drink'));
  return put(filling, 150, 86, 0.92, 6) + put(filling, 102, 164, 0.98, -5);
};

// Bread, and what is baked

const slice = clay('piece', `${oval(0, 0, 44, 34, '#D98A3C')}${oval(-3, -4, 36, 27, '#FFE39A')}`);
const FLECKS = [
  [-26, -8],
  [-12, -20],
  [4, -10],
  [20, -16],
  [24, 2],
  [8, 10],
  [-10, 8],
  [-22, 6],
  [-2, -2],
  [14, -4],
];
/**
 * Every third fleck is small and pale, the others larger and green, each turned about its own
 * middle. Index 3 gives a pale one at 150 degrees, index 4 a green one at 200.
 */
const butter = FLECKS.map(([x, y], index) =>
  oval(
    x,
    y,
    index % 3 ? 4.5 : 3,
    2.4,
    index % 3 ? '#3FA648' : '#FFFDF0',
    `transform="rotate(${index * 50} ${x} ${y})"`,
  ),
).join('');
export const toastedBread: Draw = () =>
  [
    [82, 62, -16],
    [176, 86, 8],
    [80, 150, 6],
    [172, 186, -8],
  ]
    .map(([x, y, turn]) => put(slice + butter, x, y, 1.5, turn))
    .join('');

/** Shreds of potato, pressed together and fried. */
const shreds = Array.from({ length: 34 }, (_, index) => {
  // Remainders scatter the shreds without chance, so each run draws the same picture. Index 5
  // gives x = 185 % 118 - 59 = 8 and y = 115 % 54 - 27 = -20. The ranges, -59 to 58 and -27 to 26,
  // keep the shreds on the slab of rosti.
  const [x, y] = [((index * 37) % 118) - 59, ((index * 23) % 54) - 27];
  const colour = ['#FFE08A', '#F7B848', '#C9741C'][index % 3];
  return line(`M${x - 7} ${y}q7 ${(index % 5) - 6} 14 ${(index % 7) - 3}`, colour, 4.5);
}).join('');
const rosti = clay('piece', slab(-78, -44, 156, 88, 34, '#E8962C')) + clay('bit', shreds);
export const hashBrowns: Draw = () => put(rosti, 142, 92, 1.1, -14) + put(rosti, 112, 164, 1.15, 8);

/**
 * In the mask white keeps and black cuts away. Dough and glaze both use it, so their holes line
 * up; without it the glaze would close the ring.
 */
export const glazedRing: Draw = () =>
  [
    `<mask id="ring"><rect width="256" height="256" fill="#FFF"/>${oval(128, 124, 34, 28, '#000')}</mask>`,
    clay('body', `<g mask="url(#ring)">${oval(128, 132, 118, 106, '#D98A3C')}</g>`),
    clay(
      'piece',
      `<g mask="url(#ring)">${shape('M128 24q70 0 104 52 18 50-6 82-16 24-34 8-16-10-26 12-14 22-34 6-16-12-30 4-20 18-36-6-12-16-28-4Q18 188 14 130 20 30 128 24z', '#FFB52E')}</g>`,
    ),
    line('M58 84q24-34 62-36', '#FFF3C8', 9, 'opacity="0.9"'),
    [
      [70, 124],
      [92, 92],
      [182, 76],
      [202, 118],
      [176, 150],
      [108, 168],
      [150, 60],
    ]
      .map(([x, y]) => oval(x, y, 4, 3.4, '#FFF3C8'))
      .join(''),
  ].join('');

// Meals: the main thing with fries and a drink

const mealOf =
  (main: Draw, scale: number): Draw =>
  (ingredients) =>
    put(chipsInBox, -8, 20, 0.52, -8) +
    put(paperCup, 116, 0, 0.62, 6) +
    put(main(without(ingredients, 'fries', 'drink')), 128 - 128 * scale, 254 - 244 * scale, scale);

/**
 * The main thing is painted last, in front of the sides, and loses fries and drink because they
 * are drawn beside it. The shifts keep x 128 in place and bring y 244 to 254 at any scale: here
 * they are 23.04 and 53.92, and 244 * 0.82 + 53.92 = 254.
 */
export const burgerMeal = mealOf(burger, 0.82);
export const plateMeal = mealOf(plate, 0.86);
export const wrapMeal = mealOf(greenWrap, 0.7);
export const tacoMeal = mealOf(tacos, 0.7);

/** A lacquered box with room for three things. */
export const bento: Draw = (ingredients) =>
  [
    clay('body', slab(6, 30, 244, 196, 30, '#3A3350')),
    slab(20, 44, 216, 168, 18, '#E8384F'),
    slab(20, 44, 112, 168, 18, '#2C2640') +
      slab(140, 44, 96, 80, 18, '#2C2640') +
      slab(140, 132, 96, 80, 18, '#2C2640'),
    clay('pale', slab(28, 52, 96, 152, 14, '#FDFBFF')),
    (
      [
        [48, 70],
        [78, 62],
        [104, 74],
        [60, 90],
        [92, 92],
      ] as const
    )
      .map(grain)
      .join(''),
    strewn(
      ['chicken'],
      [
        [54, 122, 1.25, -20],
        [96, 116, 1.25, 10],
        [60, 160, 1.3, 12],
        [100, 162, 1.25, -10],
      ],
    ),
    strewn(without(ingredients, 'chicken', 'rice', 'soy'), [
      [170, 82, 1.35, -10],
      [208, 88, 1.35, 10],
    ]),
    strewn(
      ['lettuce'],
      [
        [168, 166, 1.3],
        [208, 172, 1.3],
      ],
    ),
  ].join('');

// Pastry and what carries it all

/** A slice from the side, so that the filling shows. */
export const pieSlice: Draw = (ingredients) =>
  [
    clay('piece', shape('M18 142L234 132V196q0 12-12 13L34 214q-16 0-16-14z', '#D98F45')),
    clay('bit', shape('M28 152L224 143V184L28 192z', '#FFC95F')),
    strewn(without(ingredients, 'pastry'), [
      [52, 170, 1.1, 160],
      [84, 172, 1.1, 195],
      [116, 167, 1.1, 165],
      [148, 169, 1.1, 200],
      [178, 164, 1.1, 170],
      [208, 165, 1.1, 190],
    ]),
    `<clipPath id="lid"><path d="M18 142L188 52L236 132z"/></clipPath>`,
    clay(
      'piece',
      `<g clip-path="url(#lid)">${shape('M18 142L188 52L236 132z', '#E27A1F')}${line('M10 134L196 40M60 150L214 66M120 150L232 92M52 96L110 160M94 76L160 150M138 54L212 150', '#FFD08A', 17)}</g>`,
    ),
    clay(
      'piece',
      [0, 1, 2, 3, 4]
        .map((step) => oval(190 + step * 11, 52 + step * 20, 19, 17, '#F0AE5A'))
        .join(''),
    ),
  ].join('');

/**
 * The teeth of the rim slant from y 62 to 56 like the body's upper edge, and the body, painted
 * before them, shows in the notches.
 */
export const paperBag: Draw = () =>
  [
    clay('body', shape('M48 62L208 56L218 236q0 12-12 12H54q-12 0-12-12z', '#E2B077')),
    shape('M172 58L208 56L218 236q0 12-12 12H184z', '#B97C45', 'opacity="0.35"'),
    clay(
      'bit',
      shape(
        'M46 62l14 12 13-13 14 12 13-13 14 12 13-13 14 12 13-13 14 12 13-13 14 11 13-12v20L46 84z',
        '#F0C894',
      ),
    ),
    clay('piece', oval(112, 156, 40, 40, '#E4002B')),
    line('M94 140L112 176L130 140', '#FFF1DE', 13),
  ].join('');
