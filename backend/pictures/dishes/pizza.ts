/*
 * Draws a round pizza from the bottom up: crust, sauce, a wavy sheet of cheese with pale spots,
 * then the toppings. The ingredients settle the colour of the sauce and what strewn lays on the
 * places in AROUND.
 */
import { clay, oval, shape } from './clay';
import { type Draw, has, type Place, strewn, without } from './strewn';

const AROUND: Place[] = [
  [128, 62, 1.3, 10],
  [182, 84, 1.3, -30],
  [194, 140, 1.3, 40],
  [160, 186, 1.3, -14],
  [104, 192, 1.3, 24],
  [64, 152, 1.3, -40],
  [68, 96, 1.3, 18],
  [128, 126, 1.3, -8],
  [98, 88, 0.8, 60],
  [160, 118, 0.8, 100],
  [148, 158, 0.8, 200],
  [92, 144, 0.8, 150],
];

export const pizza: Draw = (ingredients) => {
  // Cheese is already a layer of its own. Three toppings with bits take the twelve places in turn,
  // so each gets four.
  const toppings = without(ingredients, 'cheese');
  const sauce = has(ingredients, 'tomato') ? '#E8402C' : '#F08A2E';
  return [
    clay('body', oval(128, 128, 120, 120, '#EDAA5E')),
    clay('piece', oval(128, 127, 98, 98, sauce)),
    clay(
      'piece',
      shape(
        'M128 36q24-6 44 8 24 6 32 30 18 20 14 46 6 26-12 46-8 26-34 34-22 18-48 12-26 4-44-14-26-8-32-32-16-20-10-46-2-26 16-44 12-24 38-28 16-12 36-12z',
        '#FFD257',
      ),
    ),
    [
      [96, 60],
      [150, 92],
      [84, 122],
      [176, 170],
      [118, 160],
    ]
      .map(([x, y]) => oval(x, y, 15, 12, '#FFF0B0', 'opacity="0.75"'))
      .join(''),
    strewn(toppings, AROUND),
  ].join('');
};
