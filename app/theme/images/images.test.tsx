/*
 * Checks the finished registry as a whole: its size, the names that share a value, and that its
 * drawings obey the size they are given. Adding or removing a picture means changing the counts
 * here.
 */
import { render } from '@testing-library/react-native';

import { type ImageName, ImageRegistry, Images } from '.';

const names = Object.keys(Images) as ImageName[];

test('there is one registry, and it holds every picture', () => {
  expect(ImageRegistry.getInstance()).toBe(Images);
  expect(names).toHaveLength(301);
  // The set compares by identity, so 301 names for 270 values means that 31 names reuse another's
  // value.
  expect(new Set(Object.values(Images)).size).toBe(270);
  expect(names.filter((name) => typeof Images[name] !== 'function')).toHaveLength(31);
});

test('names that share a drawing', () => {
  for (const [name, ...others] of [
    ['vyn', 'vynLogo'],
    ['map', 'mapPlus', 'mapMinus', 'mapZoom'],
  ] as ImageName[][]) {
    for (const other of others) expect(Images[other]).toBe(Images[name]);
  }
});

test('every drawing draws itself at the size asked for', () => {
  for (const name of names) {
    const Drawing = Images[name];
    // Raster pictures are not components and cannot be rendered this way.
    if (typeof Drawing !== 'function') continue;
    const { toJSON, unmount } = render(<Drawing width={24} height={18} />);
    // Unequal sides would reveal a swapped or ignored width or height.
    expect(toJSON()).toMatchObject({ props: { bbWidth: 24, bbHeight: 18 } });
    unmount();
  }
});
