/*
 * Holds the drawings of counter food and drink that take no ingredients, as SVG strings put
 * together once when the module loads. Most are complete pictures in the 256-unit square, painted
 * from back to front. Parts that appear more than once, such as a rice ball or a slice of toast,
 * are drawn around 0,0 and then placed with a turn and a scale. The cup is a function, because
 * coffee, green tea and the hot drinks elsewhere differ in colour and in what floats on top.
 */
import { bits } from './bits';
import { clay, crisp, line, oval, put, shape, slab } from './clay';

// What every counter has

const RED = '#F5284B';

const CHIPS = [
  [46, 84, -14],
  [72, 64, -8],
  [98, 74, -3],
  [122, 52, 2],
  [148, 70, -5],
  [172, 58, 7],
  [200, 82, 13],
  [86, 100, 6],
  [134, 96, -6],
  [180, 104, 3],
];

/**
 * The chips stand between the back of the box and its front, which hides their lower ends. Each
 * has a filter of its own and so gets its own light and shadow; one filter around them all would
 * round the bunch as a single shape. Every third chip, from the first on, is lighter.
 */
export const chipsInBox = [
  clay('body', shape('M32 62q96-56 192 0l-16 100H48z', '#B4122F')),
  ...CHIPS.map(([x, y, turn], index) =>
    clay(
      'piece',
      `<rect x="-12" y="-46" width="24" height="130" rx="5" fill="${index % 3 ? '#FFCB3A' : '#FFDA63'}" transform="translate(${x} ${y}) rotate(${turn})"/>`,
    ),
  ),
  clay('body', shape('M22 100q42 44 106 44t106-44l-26 128q-4 20-24 20H72q-20 0-24-20z', RED)),
].join('');

/**
 * The lid is painted last and covers the foot of the straw. The corners of the red sleeve lie on
 * the slanting sides of the cup, about 55 at y 102 and 63 at y 168, so reshaping the cup means
 * moving them too.
 */
export const paperCup = [
  line('M134 58V22L176 10', RED, 12),
  clay('china', shape('M52 78H204L186 232q-2 16-20 16H90q-18 0-20-16z', '#FBF8FF')),
  clay('body', shape('M55 102H201L193 168H63z', RED)),
  clay('china', shape('M82 62q4-16 20-16h52q16 0 20 16z', '#F1ECFF')),
  clay('china', slab(40, 58, 176, 26, 13, '#FBF8FF')),
].join('');

export const cookie =
  clay('body', oval(128, 128, 118, 116, '#EDB36B')) +
  clay(
    'bit',
    [
      [78, 62, 19],
      [150, 48, 14],
      [196, 88, 18],
      [128, 112, 23],
      [58, 128, 15],
      [186, 152, 14],
      [92, 178, 18],
      [150, 196, 20],
      [206, 130, 9],
      [112, 76, 8],
    ]
      .map(([x, y, size]) => oval(x, y, size, size * 0.92, '#6A3428'))
      .join(''),
  );

/**
 * Drawn around 0,0 for `put`. The dark sheet comes last so that it covers the grains beneath it.
 */
const riceBall =
  clay(
    'pale',
    shape('M0-84q14 0 24 18l62 104q14 30-20 34H-66q-34-4-20-34L-24-66Q-14-84 0-84z', '#FFFFFF'),
  ) +
  [
    [-8, -52],
    [14, -34],
    [-26, -14],
    [40, 4],
    [-50, 22],
    [60, 40],
    [-64, 48],
    [2, -8],
  ]
    .map(([x, y], index) =>
      line(`M${x} ${y}l${index % 2 ? 8 : 6} ${index % 2 ? 4 : -6}`, '#DCD3EA', 4.5),
    )
    .join('') +
  clay('piece', slab(-32, 10, 64, 64, 8, '#2F4A3C'));
/**
 * The smaller ball is painted first and so appears to stand behind.
 */
export const riceBalls = put(riceBall, 172, 98, 0.86, 8) + put(riceBall, 98, 152, 1.08, -5);

export const custard = [
  clay('china', oval(128, 204, 122, 42, '#F6F2FF')),
  clay('body', shape('M70 84H186L212 190q-10 24-84 24t-84-24z', '#FFCE62')),
  clay(
    'piece',
    shape(
      'M70 80q58-28 116 0l8 34q-14 14-26 2-8 26-24 6-14 12-28 0-14 22-26-2-12 8-28-6z',
      '#A84E1C',
    ),
  ),
  line('M88 84q20-8 44-8', '#F2B272', 6, 'opacity="0.8"'),
].join('');

/**
 * Tilts the ring by 5 degrees about its own middle, so changing `y` moves it without shifting it
 * sideways.
 */
const swirl = (y: number, wide: number, high: number) =>
  clay('pale', `<g transform="rotate(-5 128 ${y})">${oval(128, y, wide, high, '#FFF3DC')}</g>`);

/**
 * Built upwards from the cone. The rings lie closer together than they are high, so each one
 * covers the top of the ring below, and the tip closes the last.
 */
export const softServe = [
  clay('piece', shape('M82 146H174L146 244q-18 10-36 0z', '#E9A552')),
  line('M92 158l52 74M122 156l34 50M164 158l-52 74M134 156l-34 50', '#C97D30', 4.5),
  clay('piece', slab(72, 136, 112, 24, 10, '#F2B666')),
  swirl(124, 68, 24),
  swirl(94, 55, 23),
  swirl(66, 41, 21),
  swirl(42, 27, 18),
  clay('pale', shape('M106 38q10-26 34-32-6 12 8 28-20 14-42 4z', '#FFF3DC')),
].join('');

/**
 * Five columns by eleven rows, numbered row by row: index 17 is column 2, row 3. `wide` narrows
 * kernels and gaps together towards the tip, from 0.62 in row 0 to 0.98 in row 4, and stays at 1
 * from row 5 on. Column 2 always falls on x 0, which keeps the cob symmetrical.
 */
const kernels = Array.from({ length: 5 * 11 }, (_, index) => {
  const [column, row] = [index % 5, Math.floor(index / 5)];
  const wide = Math.min(1, 0.62 + row * 0.09);
  return oval(
    (column - 2) * 17 * wide,
    row * 15 - 100,
    9.6 * wide,
    8.6,
    row % 2 ? '#FFC928' : '#FFD44A',
  );
}).join('');

/**
 * The husks come last to wrap the lower kernels. Everything is drawn upright around 0,0, and the
 * outer group tilts it as a whole.
 */
export const corn = `<g transform="translate(136 132) rotate(36)">${[
  clay('body', shape('M0-118q40 8 46 70v100q-8 30-46 30t-46-30V-48q6-62 46-70z', '#F5A81C')),
  clay('bit', kernels),
  clay('piece', shape('M-62-6Q-70 70-14 108L8 84Q-34 50-62-6z', '#4FAE3C')),
  clay('piece', shape('M62-14Q78 66 14 112L-10 90Q44 52 62-14z', '#62C048')),
].join('')}</g>`;

/**
 * The crust has to be inside and the rounding outside: the noise roughens the edge first, and
 * light and shadow then follow that rough edge.
 */
const falafel =
  clay('body', crisp(oval(0, 0, 54, 52, '#C98A4C'))) + put(bits.herbs ?? '', -6, -4, 0.8, 30);

/**
 * One drawing serves four times; the different turns and sizes keep the copies from looking alike.
 */
export const falafelBites = [
  put(falafel, 88, 86, 1, 10),
  put(falafel, 176, 84, 1, 140),
  put(falafel, 192, 166, 0.96, 60),
  put(falafel, 104, 172, 1.14, 250),
  put(bits.lemon ?? '', 38, 198, 1.9, -10),
].join('');

/**
 * The three faces share their corners, such as 116,82, where top, side and front meet. Move a
 * corner in all of its paths or a gap opens. The straw is painted first, so the top face hides its
 * foot.
 */
export const juiceCarton = [
  line('M112 52L124 12L152 8', RED, 9),
  clay('piece', shape('M58 56L150 40L208 62L116 82z', '#D4F2A0')),
  clay('body', shape('M58 56L116 82V248L70 222q-12-6-12-18z', '#62B53E')),
  clay('body', shape('M116 82L208 62V214q0 12-12 15L116 248z', '#9ADB5A')),
  clay('piece', oval(162, 158, 32, 34, RED)),
  line('M162 126q0-12 10-18', '#7A4A2C', 6),
  clay('bit', shape('M164 118q10-20 30-14-6 18-30 14z', '#3FA648')),
].join('');

/** A cup from above. What lies on the drink has its middle at 117, 102. */
export const cupOf = (colour: string, top = '') =>
  [
    clay('china', oval(117, 142, 114, 104, '#E6DFF8')),
    clay('china', line('M188 84q48-14 50 18t-46 40', '#F6F2FF', 19)),
    clay('china', oval(117, 114, 88, 86, '#F6F2FF')),
    oval(117, 104, 71, 62, '#CFC5EA'),
    clay('piece', oval(117, 106, 66, 56, colour)),
    top,
  ].join('');

export const coffee = cupOf('#5A3026', line('M76 92q10-22 36-26', '#A8705A', 6, 'opacity="0.8"'));

export const greenTea = cupOf('#B9C74A', put(bits.herbs ?? '', 120, 106, 1.3, 20));

/**
 * Pairs of a dark crease and the bright line beside it, in that order; `croissant` takes them
 * apart by position.
 */
const FOLDS = [
  ['M42 116Q64 128 76 158', 'M28 158Q30 120 50 98'],
  ['M84 62Q92 96 98 130', 'M66 90Q76 70 96 62'],
  ['M150 58Q142 96 142 126', 'M112 58Q124 52 140 54'],
  ['M208 106Q188 122 178 150', 'M168 62Q186 68 200 86'],
];

/** Its tips point down, and every fold catches the light. */
export const croissant = `<g transform="rotate(-18 128 128) translate(4 14) scale(0.95)">${[
  clay(
    'body',
    shape(
      'M12 186Q8 122 42 104 52 62 86 56 112 34 150 50 194 52 210 96 246 116 244 186 236 214 204 196 196 132 128 126 60 132 52 196 20 214 12 186z',
      '#EFA648',
    ),
  ),
  ...FOLDS.map(
    ([fold, shine]) =>
      line(fold, '#B9652A', 7, 'opacity="0.75"') + line(shine, '#FFDDA0', 8, 'opacity="0.7"'),
  ),
].join('')}</g>`;

/**
 * Centred on 0,0 because `toastie` uses it twice, turned by 14 degrees below the filling and by -4
 * above it.
 */
const toast =
  clay('body', slab(-78, -74, 156, 148, 30, '#C9782E')) +
  clay('piece', slab(-66, -62, 132, 124, 22, '#F6C070')) +
  line('M-46-20L20-52M-50 14L48-36M-40 42L50-4M-6 52L50 26', '#B5682A', 9, 'opacity="0.75"');

/** Two slices from the grill, with what melts between them. */
export const toastie = [
  put(toast, 150, 154, 1, 14),
  ...[
    [62, 190],
    [110, 212],
    [196, 190],
  ].map(([x, y]) => put(bits.tomato ?? '', x, y, 1.5)),
  clay(
    'piece',
    shape(
      'M36 60L210 52L220 168q0 30-14 30t-14-24q-10-8-18 4 0 34-15 34t-15-36q-20-10-34 2 0 22-13 22t-13-24L46 176z',
      '#FFC726',
    ),
  ),
  put(toast, 120, 98, 1.08, -4),
].join('');

/**
 * The berries follow the slope of the cream band: `171 - x * 0.07` gives about 168 at x 40 and 155
 * at x 222, while the band rises by about 15 across the slice. The topping is painted after them,
 * and the large berry last.
 */
export const berryCake = [
  clay('piece', shape('M16 124L238 108V200q0 12-12 13L30 226q-14 0-14-14z', '#F6BC62')),
  clay('bit', shape('M16 158L238 143V164L16 180z', '#FFF3F0')),
  ...[40, 78, 116, 154, 192, 222].map((x) => put(bits.berries ?? '', x, 171 - x * 0.07, 0.5)),
  clay(
    'pale',
    shape(
      'M16 126L186 46Q232 66 238 112L238 126q-12 10-22 0-12 14-26 2-14 16-30 2-16 14-32 2-14 16-32 2-14 14-30 2-14 12-30 0-14 10-20-2z',
      '#FFF3F0',
    ),
  ),
  put(bits.berries ?? '', 176, 74, 2, 8),
].join('');
