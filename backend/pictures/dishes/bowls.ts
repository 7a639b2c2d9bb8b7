/*
 * Turns a list of ingredient names into the SVG markup of a dish seen in a bowl. For the general
 * bowl the names are read three times: to choose one filling, to choose the colour that shows
 * between the pieces, and to choose the places where the remaining ingredients are strewn. The
 * results meet in one wrapper that paints vessel, rim, ground and food in that order, later markup
 * covering earlier. Soup and dumplings use the same wrapper with a fixed pool, while the loaf
 * paints its own vessel.
 */
import { clay, fromSet, line, oval, shape } from './clay';
import { type Draw, has, type Name, type Place, strewn, without } from './strewn';

/** Food that lies in a round mouth and may stand above it, but never hangs over its front. */
const inMouth = (food: string) =>
  `<clipPath id="mouth"><path d="M0-60H256V124H234A106 42 0 0 1 22 124H0z"/></clipPath><g clip-path="url(#mouth)">${food}</g>`;

/**
 * Doubles as a switch: `bowl` compares its colour with this exact string to choose the cool
 * `china` shading over the warm `body` one.
 */
export const WHITE = '#F4F0FF';

/**
 * The ground oval has the same middle and radii (128, 124, 106 by 42) as the arc that closes the
 * `mouth` clip, so food is cut off exactly where the inner edge runs. Change one and the other has
 * to follow. The default ground also applies when a caller passes `undefined`, which `bowlOf`
 * relies on.
 */
const bowl = (colour: string, food: string, ground = '#8A4A50') =>
  [
    clay(
      colour === WHITE ? 'china' : 'body',
      shape('M12 122h232q2 62-50 92-14 8-14 18H76q0-10-14-18Q10 184 12 122z', colour),
    ),
    oval(128, 122, 117, 50, colour),
    oval(128, 122, 117, 50, '#FFFFFF', 'opacity="0.45"'),
    oval(128, 124, 106, 42, ground),
    inMouth(food),
  ].join('');

/**
 * Takes the index straight from `map` to vary the tilt: even grains run 5 right and 5 up, odd ones
 * 7 right and 3 down.
 */
export const grain = ([x, y]: readonly [number, number], index: number) =>
  line(`M${x} ${y}l${index % 2 ? 7 : 5} ${index % 2 ? 3 : -5}`, '#DCD3EA', 4);

export const rice =
  clay('pale', shape('M26 128Q30 62 128 58q98 4 102 70-98 60-204 0z', '#FDFBFF')) +
  (
    [
      [70, 96],
      [98, 78],
      [136, 74],
      [168, 90],
      [190, 108],
      [60, 120],
      [116, 100],
    ] as const
  )
    .map(grain)
    .join('');

/** A smaller heap at the back, which leaves the front to a sauce. */
const riceBehind =
  clay('pale', shape('M40 112Q46 54 116 52q72 2 78 58-78 26-154 2z', '#FDFBFF')) +
  (
    [
      [70, 92],
      [94, 72],
      [130, 70],
      [158, 86],
      [110, 94],
    ] as const
  )
    .map(grain)
    .join('');

/**
 * Nested arcs that share the middle x of 128: strand 0 runs from 30 to 226, strand 5 from 75 to
 * 181, lower and flatter. The minus sign is written in front of a computed height, so that height
 * must stay positive: index 6 gives 14, but index 7 would give `--1` and break the path.
 */
const strand = (index: number) =>
  line(
    `M${30 + index * 9} ${118 + index * 5}q${98 - index * 9}-${104 - index * 15} ${196 - index * 18} 0`,
    index % 2 ? '#FFE594' : '#FFCB52',
    10,
  );
const noodles =
  clay('piece', oval(128, 118, 104, 50, '#F2B53A')) +
  clay('bit', [0, 1, 2, 3, 4, 5].map(strand).join(''));

const greens = strewn(
  ['lettuce'],
  [
    [52, 106, 1.5],
    [92, 86, 1.7],
    [140, 80, 1.7],
    [186, 94, 1.6],
    [206, 116, 1.4],
    [70, 132, 1.5],
    [120, 122, 1.8],
    [170, 132, 1.6],
  ],
);

/**
 * Middle x, middle y and turn in degrees.
 */
const STICKS = [
  [40, 104, -62],
  [66, 86, -24],
  [96, 76, 14],
  [128, 70, -8],
  [160, 76, 24],
  [190, 88, -16],
  [212, 108, 56],
  [84, 112, 70],
  [150, 106, -66],
  [116, 98, 40],
  [180, 122, 82],
  [64, 128, -80],
];
/**
 * The stick is drawn around 0,0 so that it turns about its own middle before it is moved. A turn
 * divisible by 4 gives the darker yellow: -24 does, 14 leaves 2 and gets the lighter one. One
 * filter around the whole heap rounds its common outline, not the single sticks.
 */
const chips = clay(
  'bit',
  STICKS.map(
    ([x, y, turn]) =>
      `<rect x="-8" y="-36" width="16" height="72" rx="4" fill="${turn % 4 ? '#FFD04A' : '#F8BD33'}" transform="translate(${x} ${y}) rotate(${turn})"/>`,
  ).join(''),
);

/** Over what lies in the bowl, or from rim to rim. */
const ladle = (colour: string) =>
  clay(
    'piece',
    shape(
      'M42 114q0-26 34-26 20-18 50-10 34-12 56 8 36 2 34 28 2 26-32 28-20 18-52 12-36 10-56-8-34-4-34-32z',
      colour,
    ),
  );
/**
 * Slightly smaller than the ground oval in `bowl`, so a thin ring of ground stays visible around
 * the liquid.
 */
const pool = (colour: string) => clay('piece', oval(128, 124, 104, 41, colour));

const slaw = strewn(
  ['slaw'],
  [
    [58, 112, 1.5],
    [98, 92, 1.6, 40],
    [144, 86, 1.7, 80],
    [190, 104, 1.6, 20],
    [78, 132, 1.6, 60],
    [128, 120, 1.8, 10],
    [176, 134, 1.6, 100],
  ],
);

const ALL_OVER: Place[] = [
  [78, 102, 1.4, -10],
  [128, 84, 1.4, 8],
  [180, 102, 1.4, 14],
  [100, 134, 1.4, 18],
  [158, 136, 1.4, -14],
  [128, 110, 1.1, 30],
];
/**
 * Kept low, at y 124 to 144, because `riceBehind` fills the back of the bowl.
 */
const IN_FRONT: Place[] = [
  [56, 124, 1.3],
  [98, 142, 1.35, 20],
  [146, 144, 1.35, -12],
  [194, 128, 1.3, 10],
  [122, 124, 1, 40],
];
const ON_NOODLES: Place[] = [
  [66, 100, 1.45, -10],
  [116, 78, 1.4, 8],
  [186, 92, 1.45, 14],
  [92, 140, 1.3, -16],
];

/** What a bowl is filled with before anything lies on top. */
function fillingOf(ingredients: Name[]): string {
  // The order of the tests below decides when several fillings are present, and the first match
  // wins. Curry must come before rice: curry, rice and coconut give a `#FFB93A` pool with the
  // small heap behind, whereas testing rice first would return the full heap and lose the sauce.
  // Fries come before everything, and take the broth colour when there is no gravy.
  const holds = (...names: Name[]) => has(ingredients, ...names);
  const broth = holds('coconut') ? '#FFB93A' : '#F0662A';
  if (holds('fries')) return chips + ladle(holds('gravy') ? '#9C5730' : broth);
  if (holds('curry')) return pool(broth) + (holds('rice') ? riceBehind : '');
  if (holds('noodles')) return noodles;
  if (holds('rice')) return rice;
  if (holds('lettuce')) return greens;
  if (holds('slaw')) return slaw;
  return holds('milk') ? pool('#FFF9EE') : '';
}

/**
 * Removed before strewing, so that a filling is not drawn a second time as loose pieces. A name
 * that gains a branch in `fillingOf` usually belongs here too. Coconut is absent on purpose of the
 * code's flow: it tints the broth and is still passed on to `strewn`.
 */
const FILLINGS: Name[] = [
  'rice',
  'noodles',
  'curry',
  'fries',
  'lettuce',
  'slaw',
  'milk',
  'soy',
  'gravy',
];

function placesIn(ingredients: Name[]) {
  if (has(ingredients, 'noodles', 'onion') && !has(ingredients, 'rice')) return ON_NOODLES;
  return has(ingredients, 'curry') && has(ingredients, 'rice') ? IN_FRONT : ALL_OVER;
}

/** What shows between the pieces. */
function groundOf(ingredients: Name[]) {
  // Tested in the same order as the fillings, so fries with lettuce get the ground of fries. With
  // no match the result is `undefined`, and `bowl` falls back to its own default.
  if (has(ingredients, 'fries')) return '#E9A62E';
  if (has(ingredients, 'lettuce')) return '#4E9A34';
  if (has(ingredients, 'slaw')) return '#E8862A';
  return has(ingredients, 'rice') ? '#E4DAF2' : undefined;
}

const filled = (ingredients: Name[]) =>
  fillingOf(ingredients) + strewn(without(ingredients, ...FILLINGS), placesIn(ingredients));

/**
 * Takes the colour first and returns a `Draw`, so one call fixes the vessel and the result can be
 * used for many ingredient lists.
 */
export const bowlOf =
  (colour: string): Draw =>
  (ingredients) =>
    bowl(colour, filled(ingredients), groundOf(ingredients));

/**
 * Tomato and garlic are left out of the pieces on top; the red pool and the pale swirl are drawn
 * whatever the list holds.
 */
export const soup: Draw = (ingredients) =>
  bowl(
    WHITE,
    pool('#F2482A') +
      line('M64 116q30-20 58-4t66-8', '#FFE9D2', 8, 'opacity="0.9"') +
      strewn(without(ingredients, 'tomato', 'garlic'), [
        [104, 124, 1.7],
        [158, 132, 1.4, 40],
      ]),
  );

/**
 * Ignores the ingredients. Each dumpling goes through `fromSet`, which reads the picture from disk
 * during the call and embeds it, so the file must be present when the dish is drawn.
 */
export const dumplings: Draw = () =>
  bowl(
    '#3F9C8C',
    pool('#E9B25A') +
      (
        [
          [70, 104, -14],
          [180, 102, 16],
          [126, 84, 4],
          [96, 134, 8],
          [160, 134, -10],
        ] as const
      )
        .map(([x, y, turn]) => fromSet('dumpling', x, y, 92, turn))
        .join('') +
      strewn(['herbs'], [[128, 118, 1.2]]),
  );

/** Half a loaf in place of a bowl. */
export const hollowLoaf: Draw = (ingredients) =>
  [
    clay('body', shape('M10 120Q16 74 128 72t118 48l-8 92q-2 24-26 24H44q-24 0-26-24z', '#DB8C44')),
    clay('piece', oval(128, 122, 106, 45, '#FFE7B8')),
    clay('piece', oval(128, 126, 92, 35, '#D9581F')),
    strewn(without(ingredients, 'bun', 'curry'), [
      [74, 112, 1.5],
      [128, 98, 1.6, 20],
      [182, 112, 1.5, -10],
      [102, 134, 1.5, 40],
      [156, 134, 1.5],
    ]),
    strewn(['herbs'], [[128, 112, 1.5]]),
    line('M52 190l22 10M110 200l26 2M176 200l24-10', '#A95E26', 7, 'opacity="0.5"'),
  ].join('');
