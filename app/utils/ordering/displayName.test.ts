/*
 * Pins the order of fallbacks: first localised text, then plain name, then an empty string.
 */
import { displayNameOf } from './displayName';

test.each([
  [{ dname: [{ value: 'ポテト' }, { value: 'Fries' }], name: 'Fries' }, 'ポテト'],
  [{ dname: [], name: 'Fries' }, 'Fries'],
  [{ name: 'Fries' }, 'Fries'],
  [undefined, ''],
])('the name of %j is "%s"', (record, name) => {
  expect(displayNameOf(record)).toBe(name);
});
