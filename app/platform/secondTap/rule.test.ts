/*
 * Plays rows of taps through beginTouch and endTouch and compares which of them count as stray.
 * The rule keeps the last tap in module state, so the taps of one row build on each other and
 * their order matters.
 */
import { beginTouch, endTouch, forgetTouches } from './rule';

beforeEach(forgetTouches);

const here = { x: 100, y: 100 };
/**
 * About 14 from the first place, within the reach of 24, while the next one is 60 off and outside
 * it.
 */
const near = { x: 110, y: 90 };
const away = { x: 100, y: 160 };

type Finger = [time: number, control?: string, place?: typeof here, liftedAt?: typeof here];

const drops = (fingers: Finger[]) =>
  fingers.map(([time, control, place = here, liftedAt = place]) => {
    const isStray = beginTouch({ ...place, time, control });
    // Only this call makes a touch the last tap. With taps at 0, 400, 800 and 1400, the stray ones
    // at 400 and 800 each restart the 500 ms, so the one at 1400 comes 600 ms after the last and
    // passes.
    endTouch(liftedAt);
    return isStray;
  });

test.each<[string, Finger[], boolean[]]>([
  [
    'the same control, quickly',
    [
      [0, '+'],
      [90, '+', near],
      [180, '+'],
    ],
    [false, false, false],
  ],
  [
    'another control that has slid under the finger',
    [
      [0, 'Remove'],
      [300, 'next'],
    ],
    [false, true],
  ],
  [
    'controls at different places',
    [
      [0, '1'],
      [80, '2', away],
    ],
    [false, false],
  ],
  [
    'another control, after a while',
    [
      [0, 'card'],
      [600, 'Large'],
    ],
    [false, false],
  ],
  [
    'on and on: each tap that is dropped prolongs the wait',
    [
      [0, 'Add'],
      [400, '+'],
      [800, '+'],
      [1400, '+'],
    ],
    [false, true, true, false],
  ],
  [
    'again, after the page has moved back',
    [
      [0, 'card'],
      [200, 'Large'],
      [400, 'card'],
    ],
    [false, true, false],
  ],
  ['a button that was missed at first', [[0], [200, 'box', near]], [false, false]],
  ['where nothing is yet', [[0, 'card'], [300], [700, 'Large']], [false, true, true]],
  [
    'where a scroll began',
    [
      [0, 'card', here, away],
      [300, 'other'],
    ],
    [false, false],
  ],
])('%s', (_, fingers, expected) => {
  expect(drops(fingers)).toEqual(expected);
});
