import { Platform } from 'react-native';

import environment from '@/config/environment';

import { formerTokenHeader } from './callerHeaders';

const page = { href: 'https://order.example/cart', origin: 'https://order.example' };

test.each([
  ['android', 'https://api.example/', true],
  ['web', 'https://order.example/ordering/', true],
  ['web', '/ordering/', true],
  ['web', 'https://order.example.net/', false],
] as const)('on "%s" the former token goes to %s: %s', (os, oloApiBaseUrl, goes) => {
  jest.replaceProperty(Platform, 'OS', os as never);
  Object.assign(globalThis, { location: page });
  environment.envVars = { oloApiBaseUrl };
  expect('x-former-token' in formerTokenHeader('token')).toBe(goes);
  expect(formerTokenHeader('')).toEqual({});
});
