import { isSameAddress } from './sameAddress';

const here = { latitude: -26.20412, longitude: 28.04731 };
const at = (line: string, location: object | undefined = here) => ({
  addressLines: ['Flat 5', line],
  location,
});

test.each([
  ['in capitals', at('48 COMMISSIONER STREET, 2001'), true],
  ['short', at('48 Commissioner St'), true],
  [
    'with a point that is rounded and a text',
    at('48 Commissioner Street', { latitude: '-26.2041', longitude: '28.0473' }),
    true,
  ],
  ['in other digits', at('４８ Commissioner Street'), true],
  ['next door', at('50 Commissioner Street, 2001'), false],
  ['in another flat of the house', at('7/48 Commissioner Street, 2001'), false],
  ['in another flat, and short', at('7/48 Commissioner St'), false],
  ['at the back of the same house', at('48b Commissioner Street'), false],
  [
    'in the next suburb',
    at('48 Commissioner Street', { latitude: -26.21, longitude: 28.05 }),
    false,
  ],
  ['without a point', at('48 commissioner street, 2001', {}), true],
  ['without a point, and short', at('48 Commissioner St', {}), false],
])('an address %s is the same: %s', (_, other, isSame) => {
  expect(isSameAddress(at('48 Commissioner Street, 2001'), other)).toBe(isSame);
  expect(isSameAddress(other, at('48 Commissioner Street, 2001'))).toBe(isSame);
});
