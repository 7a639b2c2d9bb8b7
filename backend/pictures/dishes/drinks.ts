/*
 * Draws cold drinks, hot cups and sweets in a glass as SVG markup. The ingredient list steers
 * colours, garnish and toppings where a drawing takes one; latte, cocoa and the loaded waffle look
 * the same every time. Hot drinks hand their decoration to the shared cup, and the sweets hand
 * theirs to one footed glass that is painted over them. Throughout, the order of the strings is
 * the order of painting, so moving a part changes what it hides.
 */
import { bits } from './bits';
import { clay, fromSet, line, oval, put, shape, slab } from './clay';
import { cupOf } from './everyday';
import { type Draw, has, type Name, strewn, without } from './strewn';

/**
 * The order is a ranking, not the order of the ingredients: tea with mango gets the colour of tea.
 * A drink with none of these falls back to pale blue in `colourOf`.
 */
const COLOURS: [Name, string][] = [
  ['tea', '#E8862A'],
  ['mango', '#FFAA1E'],
  ['berries', '#FF7F9F'],
  ['banana', '#FFDC7A'],
  ['coffee', '#A8663C'],
];

const colourOf = (ingredients: Name[]) =>
  COLOURS.find(([name]) => ingredients.includes(name))?.[1] ?? '#BFE6FF';

const straw = (colour: string) => line('M150 120L178 4', colour, 13);

/**
 * Mango comes from the picture set; other names use their small drawing, and one without a drawing
 * leaves an empty group. In a shake the garnish moves up and inwards to sit on the cream.
 */
function garnishOf(name: Name | undefined, isShake: boolean) {
  if (!name) return '';
  if (name === 'mango') return fromSet('mango', 62, 58, 108, -10);
  return isShake ? put(bits[name] ?? '', 108, 32, 1.6, -14) : put(bits[name] ?? '', 62, 56, 2, -14);
}

/** A cold drink: what flavours it sits on the rim. */
export const glass: Draw = (ingredients) => {
  const colour = colourOf(ingredients);
  const isShake = has(ingredients, 'milk');
  // Strips the names that are shown as the drink itself, then takes the first one left. Tea, ice
  // and lemon thus put lemon on the rim, and with nothing left the garnish is `undefined`, which
  // `garnishOf` turns into an empty string.
  const [garnish] = without(ingredients, 'tea', 'soda', 'ice', 'iceCream', 'milk', 'honey');
  const cubes = [
    [98, 92, 12],
    [146, 100, -14],
    [116, 136, 30],
    [158, 146, 8],
  ] as const;
  // Glass, drink, ice and straw are painted from back to front. A shake has cream in place of ice,
  // and the cream covers the straw, so the upper end is drawn again afterwards. That second line
  // starts at 166,50, close to the slope of the first, and must change with `straw`.
  return [
    clay('china', shape('M50 50H206L190 234q-2 14-18 14H84q-16 0-18-14z', '#D6ECFF')),
    clay('piece', shape('M60 74H196L182 226q-1 10-14 10H88q-13 0-14-10z', colour)),
    isShake
      ? ''
      : `<g opacity="0.6">${cubes.map(([x, y, turn]) => put(bits.ice ?? '', x, y, 1.15, turn)).join('')}</g>`,
    straw(isShake ? '#7A4DE0' : '#F0385A'),
    isShake
      ? clay(
          'pale',
          shape(
            'M48 76q-8-26 22-30 6-30 42-26 26-22 50 4 34-2 32 24 22 6 14 28-80 18-160 0z',
            '#FFFBF2',
          ),
        )
      : '',
    isShake ? line('M166 50L178 4', '#7A4DE0', 13) : '',
    line('M84 100l8 104', '#FFFFFF', 9, 'opacity="0.65"'),
    garnishOf(garnish, isShake),
  ].join('');
};

export const latte: Draw = () =>
  cupOf(
    '#C98A55',
    shape('M117 140q-44-24-34-50 12-20 34-4 22-16 34 4 10 26-34 50z', '#FFF3DF') +
      line('M117 96v30M100 98q2 14 17 24M134 98q-2 14-17 24', '#D9A26C', 5),
  );

/**
 * Each marshmallow is drawn around 0,0, so `put` turns it about its own middle before moving it
 * onto the drink.
 */
export const cocoa: Draw = () =>
  cupOf(
    '#7A4330',
    [
      [92, 92, -14],
      [130, 84, 10],
      [112, 118, 20],
      [146, 112, -8],
    ]
      .map(([x, y, turn]) => put(clay('bit', slab(-14, -12, 28, 24, 8, '#FFF6F4')), x, y, 1, turn))
      .join(''),
  );

// Sweets in a glass

const scoop = (x: number, y: number, colour: string) => clay('piece', oval(x, y, 46, 44, colour));

/**
 * The glass comes after the sweet and hides whatever reaches below its rim at y 122. Callers can
 * therefore let scoops or fruit run down past the rim without shaping their lower edge.
 */
const coupe = (sweet: string) =>
  [
    sweet,
    clay(
      'china',
      shape('M22 122H234q-6 62-78 74l4 26q34 4 34 22H62q0-18 34-22l4-26Q28 184 22 122z', '#BFE0FF'),
    ),
    line('M48 142q8 24 34 36', '#FFFFFF', 9, 'opacity="0.7"'),
  ].join('');

/**
 * Mango changes the sauce and the left scoop, and it stays available as a topping because just the
 * ice cream is removed. Ice cream with mango thus shows mango at all four places.
 */
export const sundae: Draw = (ingredients) => {
  const isMango = has(ingredients, 'mango');
  const sauce = isMango ? '#FFA21E' : '#6A3426';
  const [topping] = without(ingredients, 'iceCream');
  return coupe(
    [
      line('M176 88L214 18', '#D9944A', 13),
      scoop(78, 102, isMango ? '#FFC655' : '#8A5140'),
      scoop(178, 102, '#FFF0D0'),
      scoop(128, 72, '#FFF6E2'),
      clay(
        'bit',
        shape(
          'M84 66q4-38 44-40 42 2 44 40 2 18-8 18t-10-14q-8-8-12 6-4 22-14 20t-10-20q-8-12-14 0-4 16-12 14-10-4-8-24z',
          sauce,
        ),
      ),
      strewn(
        [topping],
        [
          [104, 30, 1, -20],
          [144, 26, 1, 14],
          [70, 76, 0.8],
          [190, 82, 0.8, 30],
        ],
      ),
    ].join(''),
  );
};

/**
 * The sauce keeps its colour whatever the ingredients are. Ice and coconut are not strewn on top;
 * the rest goes over the sauce.
 */
export const shavedIce: Draw = (ingredients) =>
  coupe(
    clay(
      'pale',
      shape('M30 128q-4-34 22-48 4-36 42-42 34-34 70 0 36 6 40 42 26 16 22 48z', '#FFFFFF'),
    ) +
      clay(
        'piece',
        shape(
          'M70 84q10-40 36-42 22-24 48 0 30 6 36 44 2 20-12 18-10-4-12-18-10-8-16 6-2 24-16 22-12-2-14-20-10-10-18 2-4 18-16 16-16-6-16-28z',
          '#FFAA1E',
        ),
      ) +
      [
        [52, 106],
        [70, 116],
        [196, 104],
        [182, 118],
        [112, 124],
        [144, 126],
      ]
        .map(([x, y]) => oval(x, y, 5, 4, '#D8ECFF'))
        .join('') +
      strewn(without(ingredients, 'ice', 'coconut'), [
        [90, 44, 1, -16],
        [128, 28, 1.15, 10],
        [164, 46, 1, 20],
      ]),
  );

/**
 * Nothing is filtered out here, so the list should hold only what can lie in the glass as a piece.
 */
export const fruitCup: Draw = (ingredients) =>
  coupe(
    strewn(ingredients, [
      [52, 104, 1.6, -20],
      [92, 78, 1.7],
      [140, 60, 1.8, 10],
      [176, 86, 1.7, 30],
      [208, 108, 1.5],
      [74, 122, 1.6],
      [122, 108, 1.8, -10],
      [168, 124, 1.6],
    ]),
  );

/**
 * Used for both directions, which gives 16 pits. They are 26 wide and 36 apart, leaving ribs of 10
 * and a border of 17 inside the 168-unit slab.
 */
const PITS = [-54, -18, 18, 54];

/** Lies on the table with a corner to the front. */
const waffle = `<g transform="translate(128 168) scale(1 0.6) rotate(45)">${
  clay('body', slab(-84, -84, 168, 168, 30, '#E59A3C')) +
  clay(
    'bit',
    PITS.flatMap((x) => PITS.map((y) => slab(x - 13, y - 13, 26, 26, 6, '#B8681F'))).join(''),
  )
}</g>`;

/**
 * The waffle must come first, since the ice cream, sauce and chocolate rest on it.
 */
export const loadedWaffle: Draw = () =>
  waffle +
  clay('piece', oval(128, 92, 50, 46, '#FFF4DC')) +
  clay(
    'bit',
    shape(
      'M78 88q2-44 50-46 48 2 52 46 0 22-10 20-10-2-12-20-8-10-14 4-2 26-14 24-10-2-10-24-8-12-14 2-2 16-14 16-14-2-14-22z',
      '#6A3426',
    ),
  ) +
  strewn(['chocolate'], [[140, 34, 1, 16]]);
