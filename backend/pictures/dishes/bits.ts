/*
 * Draws small SVG pictures of ingredients, held as strings of markup under the ingredient's name.
 * Most entries join coloured shapes and pass them through `clay`, while the helpers here add rings
 * of points, leaves and corn kernels. Shapes are laid out around the point 0,0, and later ones are
 * painted over earlier ones, so each string runs from the base colour to the details on top. The
 * strings are built once, when the module loads. The record is partial, so a lookup can give
 * undefined.
 */
import type { IngredientName } from '../../catalogue/dishes/ingredients';
import { clay, line, oval, shape, slab } from './clay';

/** Points on a circle, which need no drawing by hand. */
const around = (
  count: number,
  radius: number,
  draw: (x: number, y: number, turn: number) => string,
) =>
  Array.from({ length: count }, (_, index) => {
    // The points share a full circle evenly, and 0.4 radians, about 23 degrees, turns the whole
    // ring so that the first one lies off the horizontal axis. With a count of 5 they stand 72
    // degrees apart, at about 23, 95, 167, 239 and 311 degrees. The index stops one short of the
    // count, so no point falls on the first again.
    const angle = (index / count) * 2 * Math.PI + 0.4;
    // `Math.cos` takes radians but SVG's `rotate` takes degrees, hence the conversion for `turn`.
    // The tomato's first seed, at radius 9, lands at about x 8.3 and y 3.5 with a turn of 22.9.
    // Both systems agree on direction, as y runs downwards in SVG, so an ellipse wider than it is
    // high points away from the middle once rotated by `turn`. Round dots ignore `turn`, and some
    // callers scale y, which flattens the ring into an oval.
    return draw(radius * Math.cos(angle), radius * Math.sin(angle), (angle * 180) / Math.PI);
  }).join('');

/**
 * The leaf starts at 0,0 and turns about that point, so several leaves meet at their stems.
 * Positive turns go clockwise: in `herbs`, -150 points up to the left, -30 up to the right and 80
 * almost straight down. At length 20 the upper edge is `q9-10 20-1`, and the lower edge leads back
 * to the start. The minus signs are part of the text, so a negative length would give a broken
 * path. The vein runs from 3 to the length less 5, so the length must exceed 8.
 */
const leaf = (turn: number, length = 20) =>
  `<g transform="rotate(${turn})">${shape(`M0 0q${length * 0.45}-${length * 0.5} ${length}-1q-${length * 0.5} ${length * 0.55}-${length} 1z`, '#3FA648')}${line(`M3 0H${length - 5}`, '#8FD67A', 1.2)}</g>`;

/**
 * Only the position varies. With radii of 6 and 5.2 a kernel is 12 wide, so the places listed
 * under `corn`, from x -18 to 19, cover -24 to 25. Neighbours at -8 and 6 are 14 apart, which
 * leaves a gap of 2 between them.
 */
const kernel = (x: number, y: number) => oval(x, y, 6, 5.2, '#FFBE0A');

/** What a kitchen strews over a dish, each about 44 wide around its middle. */
export const bits: Partial<Record<IngredientName, string>> = {
  patty: clay(
    'bit',
    `${oval(0, 0, 22, 18, '#6B4038')}${line('M-12-6L8-12M-12 4L13-7M-6 11L14 2', '#4A2A28', 3)}`,
  ),
  chicken: clay(
    'bit',
    `${shape('M-20-4q2-13 16-12 14-4 22 6 6 12-4 19-14 8-26 3-10-4-8-16z', '#E9A052')}${line('M-11-9L-4 9M-1-12L7 8M9-9L14 4', '#A85A28', 3)}`,
  ),
  fillet: clay(
    'bit',
    `${shape('M-22-2q0-11 11-10 5-6 14-3 13-3 16 6 7 8-1 15-5 8-15 5-8 5-16 0-11-2-9-13z', '#F0A03A')}${around(7, 11, (x, y) => oval(x, y * 0.7, 1.8, 1.6, '#C96F1E'))}`,
  ),
  lamb: clay(
    'bit',
    `${shape('M-20 2q-2-14 12-15 12-6 22 3 10 8 3 17-12 10-24 6-11-2-13-11z', '#8A4A3C')}${shape('M-10-3q9-8 19-2 3 6-6 8-10 1-13-6z', '#C4695A')}`,
  ),
  prawns: clay(
    'bit',
    `${shape('M9 11l14-3-4 7 4 7-14-4z', '#F2472E')}${line('M11 13q-20 4-23-9 0-15 15-15 12 1 12 8', '#FF9A62', 12)}${line('M-3 14l2-8M-12 7l7-4M-12-5l7 3M-1-11l1 6', '#FFD0AC', 2)}`,
  ),
  falafel: clay(
    'bit',
    `${oval(0, 0, 18, 17, '#9A6238')}${around(6, 10, (x, y) => oval(x, y, 2.2, 1.8, '#6E4022'))}${oval(2, -3, 2, 1.6, '#6E4022')}`,
  ),
  tofu: clay(
    'bit',
    `${slab(-17, -14, 34, 30, 6, '#E9B866')}${slab(-17, -14, 34, 20, 6, '#FFF3D6')}${line('M-9-7L4-8M-4-1L9-2', '#EBCB92', 2.4)}`,
  ),
  egg: clay('bit', `${oval(0, 0, 20, 17, '#FFFFFF')}${oval(1, 0, 10.5, 9.5, '#FFB01F')}`),
  cheese: clay(
    'bit',
    `${shape('M-17-7q14-9 30-4l5 5v13q-17 10-35 3z', '#FFE08A')}${oval(-6, 3, 3.4, 2.6, '#F2BE4A')}${oval(8, 5, 2.6, 2, '#F2BE4A')}`,
  ),
  lettuce: clay(
    'bit',
    `${around(7, 15, (x, y) => oval(x, y * 0.8, 10, 9, '#6CBF3F'))}${oval(0, 0, 15, 12, '#8BD357')}${line('M-11 7Q0 2 11-8M-3 4l-3-8M4 0l6 3', '#C9F0A0', 2)}`,
  ),
  tomato: clay(
    'bit',
    `${oval(0, 0, 19, 18, '#F0324A')}${around(5, 9, (x, y, turn) => `<ellipse cx="${x}" cy="${y}" rx="5.4" ry="3.6" fill="#FF8A7E" transform="rotate(${turn} ${x} ${y})"/>`)}`,
  ),
  onion: clay(
    'bit',
    `${line('M-17 0a17 14 0 1 0 34 0a17 14 0 1 0-34 0', '#C565B8', 5)}${line('M-14 0a14 11 0 1 0 28 0a14 11 0 1 0-28 0', '#FBE6F8', 3.4)}`,
  ),
  pickles: clay(
    'bit',
    `${oval(0, 0, 16, 15, '#4E9A34')}${oval(0, 0, 12.5, 11.5, '#B5DE78')}${around(5, 6, (x, y) => oval(x, y, 1.6, 1.6, '#7DB548'))}`,
  ),
  slaw: clay(
    'bit',
    [
      line('M-20 6q9-18 20-6t18-4', '#FF9A2E', 5),
      line('M-17-6q12 12 18 2t18 6', '#FFB95A', 4.5),
      line('M-14 12q14-12 30-2', '#F47B16', 5),
      line('M-12-11q8 10 24 2', '#E4F0C0', 4),
      line('M-4 13q3-12-5-20', '#FF9A2E', 4.5),
      line('M8 12q-6-10 4-21', '#FFF6E0', 4),
    ].join(''),
  ),
  avocado: clay(
    'bit',
    `${shape('M-19 8Q-12-18 14-15q8 3 3 9Q2-6-6 13q-9 5-13-5z', '#4F8F32')}${shape('M-14 8Q-8-13 13-11 1-6-9 10q-4 2-5-2z', '#D6EE8E')}`,
  ),
  mushrooms: clay(
    'bit',
    `${shape('M-21 3q0-20 21-20t21 20q0 6-8 5l-6-1q-1 13-7 13t-7-13l-6 1q-8 1-8-5z', '#C99A70')}${shape('M-17 1q2-14 17-14t17 14q-1 3-5 2l-8-1q0 13-4 13t-4-13l-8 1q-4 1-5-2z', '#FFF0DC')}`,
  ),
  corn: clay(
    'bit',
    (
      [
        [-15, -8],
        [-2, -12],
        [13, -9],
        [-8, 1],
        [6, 0],
        [19, 3],
        [-18, 8],
        [-1, 12],
        [12, 12],
      ] as const
    )
      .map(([x, y]) => kernel(x, y))
      .join(''),
  ),
  pineapple: clay(
    'bit',
    `${shape('M-19-9Q0-18 19-9L7 14q-7 4-14 0z', '#FFD53D')}${line('M-9-9l6 20M0-12v23M9-9l-6 20', '#F2AE1C', 2)}`,
  ),
  chilli: clay(
    'bit',
    `${line('M-14-7Q-6 12 16 9', '#F0233C', 8)}${line('M-15-8l-5-6', '#4FA83A', 4)}`,
  ),
  garlic: clay(
    'bit',
    `${shape('M-12 5q0-14 13-13 12 2 10 8-7-3-12 1-4 8-11 4z', '#FFF6DF')}${line('M-7 2q3-6 9-6', '#E6CFA0', 1.6)}`,
  ),
  herbs: clay('bit', `${leaf(-150)}${leaf(-30)}${leaf(80, 16)}`),
  curry: '',
  peanuts: clay(
    'bit',
    `${oval(-8, -3, 8, 6, '#E8B56E')}${oval(8, 4, 8, 6, '#DFA557')}${line('M-12-3h8M4 4h8', '#B97A34', 1.5)}`,
  ),
  lemon: clay(
    'bit',
    `${oval(0, 0, 19, 19, '#FFC928')}${oval(0, 0, 15.5, 15.5, '#FFF7C8')}${around(7, 8.6, (x, y, turn) => `<ellipse cx="${x}" cy="${y}" rx="5.4" ry="2.9" fill="#FFDF4D" transform="rotate(${turn} ${x} ${y})"/>`)}`,
  ),
  mango: clay(
    'bit',
    `${slab(-15, -12, 30, 26, 6, '#FF9D1F')}${slab(-15, -12, 30, 16, 6, '#FFC24A')}`,
  ),
  apple: clay(
    'bit',
    `${shape('M-19-6Q0-16 19-6 15 15 0 15T-19-6z', '#E8283F')}${shape('M-15-5Q0-12 15-5 11 10 0 10T-15-5z', '#FFF4D2')}`,
  ),
  banana: clay(
    'bit',
    `${oval(0, 0, 17, 14, '#FFD95A')}${oval(0, 0, 13.5, 11, '#FFF3C4')}${oval(0, 0, 3, 2.4, '#E2BE74')}`,
  ),
  berries: clay(
    'bit',
    `${shape('M0 19Q-19 8-17-7q6-9 17-5 11-4 17 5Q19 8 0 19z', '#F02648')}${around(6, 8, (x, y) => oval(x, y, 1.3, 1.9, '#FFD27A'))}${shape('M0-8q-12 2-13-5 7-4 13-1 6-3 13 1-1 7-13 5z', '#55B03C')}`,
  ),
  coconut: clay(
    'bit',
    `${line('M-14 4q12-14 28-3', '#FFFFFF', 6)}${line('M-14 8q12-14 28-3', '#B98660', 1.8)}`,
  ),
  chocolate: clay(
    'bit',
    `${slab(-15, -13, 30, 26, 4, '#6A3A2C')}${slab(-10, -8, 20, 16, 3, '#87503C')}`,
  ),
  oats: clay(
    'bit',
    [
      [-10, -4],
      [1, -9],
      [11, -3],
      [-4, 4],
      [7, 7],
      [-13, 8],
    ]
      .map(([x, y], index) => oval(x, y, 7, 5.4, index % 2 ? '#D99A4E' : '#EDBB74'))
      .join(''),
  ),
  fries: clay('bit', slab(-6, -30, 12, 60, 3, '#FFC93C')),
  potato: clay(
    'bit',
    `${shape('M-18-8Q-8-19 8-15q14 4 12 18-2 13-18 14-18 2-21-9-2-9 1-16z', '#D88F38')}${shape('M-13-7Q-4-15 8-11q9 3 6 10Q2 5-13 2q-3-4 0-9z', '#FFD96E')}`,
  ),
  ice: `<g opacity="0.8">${clay('bit', slab(-16, -16, 32, 32, 7, '#DDF4FF'))}</g>`,
};
