/*
 * Guards the key catalogue: the number of keys taken for credentials is fixed, so a key that newly
 * counts as one, or no longer does, fails here.
 */
import { configKeyCatalogue, isSecretKey } from './keys';

test('credentials are told apart from settings that only sound like them', () => {
  const secret = Object.keys(configKeyCatalogue).filter(isSecretKey);
  expect(secret).toHaveLength(20);
  expect(secret).toEqual(
    expect.arrayContaining([
      'CONTENTFUL_ACCESS_TOKEN',
      'PIONT_SITE_AUTH_KEY_IOS',
      'RAKUTEN_ENCRYPT_DATA_VI',
    ]),
  );
  expect(secret).not.toContain('AUTH_TOKEN_URL');
});

test('every key asks the server for its own name', () => {
  // `COUNTRY_CODES` holds an object of six entries instead of its own name, so it is counted
  // apart.
  const { COUNTRY_CODES, ...keys } = configKeyCatalogue;
  expect(Object.keys(COUNTRY_CODES)).toHaveLength(6);
  expect(Object.keys(keys)).toHaveLength(162);
  expect(Object.values(keys)).toEqual(Object.keys(keys));
});
