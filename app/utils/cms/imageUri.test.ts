/*
 * Checks how picture addresses are put together, both for the app's own image folders and for
 * pictures of the CMS.
 */
import { nativeConfigHolder } from '@/config/reader';

import { cmsPictureUri } from './cmsPictureUri';
import { createImageUri, itemsImage, noImageVal, offersCardImage } from './imageUri';

const base = 'https://pictures.test';

test.each([
  [['md', 'wrap', '.jpg', itemsImage, '1.0'], '/au/images/items/md/wrap.jpg?ver=1.0'],
  [['', noImageVal, '.jpg', itemsImage], '/au/images/items/no-image.jpg'],
  [['', 'two-for-one', '.png', offersCardImage, 1], '/au/images/offers/card/two-for-one.png?ver=1'],
] as const)('the picture %j', ([bucket, name, extension, kind, version], path) => {
  // An empty bucket leaves no double slash, and a missing version leaves out the `ver` query.
  expect(createImageUri(base, 'au', bucket, name, extension, kind, version)).toBe(base + path);
});

test('a picture of the CMS gets the scheme under which the CMS is reached', () => {
  const picture = '//cms.test/a.png';
  expect(cmsPictureUri(picture)).toBe(`https:${picture}`);
  // An address that already has a scheme passes through unchanged.
  expect(cmsPictureUri(`https:${picture}`)).toBe(`https:${picture}`);
  expect(cmsPictureUri(undefined)).toBe('');
  const responseStr = JSON.stringify({ CONTENTFUL_BASE_URL: 'http://localhost:8100' });
  // Comes after the other expectations because it replaces the configuration, and they need the
  // secure default.
  nativeConfigHolder.setEnvConfigs({ responseStr });
  expect(cmsPictureUri(picture)).toBe(`http:${picture}`);
});
