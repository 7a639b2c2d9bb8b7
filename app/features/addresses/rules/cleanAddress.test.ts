/*
 * Checks that stored placeholders such as "null" do not reach the screen, and that gaps in a
 * courier's address are filled from the one sent. The cases go from a single line of text to whole
 * addresses and then to merging two of them.
 */
import {
  buildFlatAddressWithFallback,
  getDisplayAddress,
  mergeUberAddressWithFallback,
  sanitizeDeliveryAddressData,
  sanitizeLocationText,
} from './cleanAddress';

// Commas collapse in pairs, so the three left in the second row become two. A leading comma stays,
// a trailing one goes, and "Nullarbor" is kept because only whole words match.
test.each([
  ['null, Main Road, undefined', ', Main Road'],
  ['12 Main Road, null, undefined, Springfield, 2000', '12 Main Road, , Springfield, 2000'],
  ['null, null, null', ''],
  ['undefined undefined, Perth', ', Perth'],
  ['Nullarbor Road, NULL', 'Nullarbor Road'],
  [undefined, ''],
])('the text %p is shown as "%s"', (text, shown) => {
  expect(sanitizeLocationText(text)).toBe(shown);
});

test('placeholders are dropped from every part of an address', () => {
  const address = {
    name: 'null',
    city: 'Perth',
    addressLines: ['undefined undefined', '12 Main St'],
    customProperties: [{ key: 'cityCode', value: 'undefined' }],
  };
  expect(sanitizeDeliveryAddressData(address)).toEqual({
    name: '',
    city: 'Perth',
    state: '',
    country: '',
    pinCode: '',
    addressLines: ['', '12 Main St'],
    customProperties: [{ key: 'cityCode', value: '' }],
    location: { latitude: '', longitude: '' },
  });
  // The display form drops the blank line, while the sanitized copy above keeps it, so the street
  // stays at index 1.
  expect(getDisplayAddress(address)).toMatchObject({ name: '', addressLines: ['12 Main St'] });
});

test('the name of an address is not said twice', () => {
  const addressLines = ['home', ' 12 Main St '];
  // The comparison ignores case, and the line's own spelling is the one shown.
  expect(buildFlatAddressWithFallback({ addressLines }, 'Home')).toBe('home, 12 Main St');
  expect(buildFlatAddressWithFallback({ addressLines }, 'Work')).toBe('Work, home, 12 Main St');
  expect(buildFlatAddressWithFallback({}, 'Work')).toBe('Work');
});

test('what a courier lost of an address comes from the one that was sent', () => {
  const lost = {
    city: 'null',
    addressLines: ['undefined undefined', ''],
    customProperties: [
      { key: 'cityCode', value: '' },
      { key: 'own', value: '1' },
    ],
    location: { latitude: 1, longitude: 2 },
  };
  const sent = {
    city: '千代田区',
    addressLines: ['A', 'B'],
    customProperties: [
      { key: 'cityCode', value: '13101' },
      { key: 'chomeCode', value: '7' },
    ],
  };
  // Filled entries keep the courier's order, and chomeCode, which only the sent address has, is
  // appended.
  expect(mergeUberAddressWithFallback(lost, sent)).toMatchObject({
    city: '千代田区',
    addressLines: ['A', 'B'],
    customProperties: [
      { key: 'cityCode', value: '13101' },
      { key: 'own', value: '1' },
      { key: 'chomeCode', value: '7' },
    ],
    location: { latitude: 1, longitude: 2 },
  });
  // More than two lines count as detailed and replace a shorter form's lines whole, so even the
  // valid "X" and "Y" give way.
  const detailed = [...'12345678'];
  expect(
    mergeUberAddressWithFallback({ addressLines: ['X', 'Y'] }, { addressLines: detailed })
      .addressLines,
  ).toEqual(detailed);
});
