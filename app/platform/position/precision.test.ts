import { isPrecise } from './precision';

test.each([
  [5, true],
  [200, true],
  [201, false],
  [3000, false],
  // Points that somebody has chosen, and those that an older version has stored, say nothing of it.
  [undefined, true],
  [null, true],
])('a point with an accuracy of %s metres can be an address: %s', (accuracy, expected) => {
  expect(isPrecise({ accuracy })).toBe(expected);
});
