/*
 * Pins the results of the stateless helpers: sign-in challenges, token claims, and small checks on
 * menu, data and addresses.
 */
import { SharedUtils } from './SharedUtils';

/**
 * Only the middle part carries data; the fixed head and signature suffice because reading claims
 * does not verify them.
 */
const tokenOf = (payload: unknown) =>
  `head.${Buffer.from(JSON.stringify(payload)).toString('base64url')}.signature`;

test('the challenge is the one that sign-in services compute', () => {
  // A fixed verifier with its known challenge catches a change of hash or alphabet that random
  // values would not reveal.
  expect(SharedUtils.generateCodeChallenge('dBjftJeZ4CVP-mB92K27uhbUJU1p1r_wW1gFWFOEjXk')).toBe(
    'E9Melhoa2OwvFrEMTJguCHaoeK1t8URWbuGJSstw-cM',
  );
  const [first, second] = [SharedUtils.encryptionFlow(), SharedUtils.encryptionFlow()];
  expect(first.codeVerifier).toMatch(/^[0-9a-f]{46}$/);
  // A SHA-256 digest has 32 bytes, which make 43 base64url characters without padding.
  expect(first.codeChallenge).toMatch(/^[\w-]{43}$/);
  expect(second.codeVerifier).not.toBe(first.codeVerifier);
  // Two hex digits come from each byte, so an odd length rounds up: 11 gives 12. Without a length
  // the result has 40.
  expect([10, 11, undefined].map((length) => SharedUtils.generateId(length).length)).toEqual([
    10, 12, 40,
  ]);
});

test('claims are read from any alphabet', () => {
  const token = tokenOf({ sub: 'c1', given_name: 'Zoë 花子 ÿ~?', exp: 12 });
  expect(SharedUtils.getCustomerIdFromToken(token)).toBe('c1');
  expect(SharedUtils.getFirstNameFromToken(token)).toBe('Zoë 花子 ÿ~?');
  expect(SharedUtils.getExpFromToken(token)).toBe(12);
  expect(SharedUtils.getPhoneNumberFromToken(token)).toBeUndefined();
});

test.each([
  undefined,
  null,
  '',
  'no-dots',
  'a.%%%.c',
  'a.bm90IGpzb24.c',
  tokenOf(null),
  tokenOf(5),
])('the token %p has no claims', (token) => {
  // Parsing yields an empty string instead of throwing, so reading a claim from it gives
  // undefined.
  expect(SharedUtils.parseJwt(token)).toBe('');
  expect(SharedUtils.getCustomerIdFromToken(token)).toBeUndefined();
});

test('small checks', () => {
  const time = { storeId: 's', service: 'pickup', startDateInEpoch: 5 };
  expect(SharedUtils.futureMenuExclusionCall(time, ['pickup'])).toBe(true);
  // A start of 0 counts as no later time.
  expect(SharedUtils.futureMenuExclusionCall({ ...time, startDateInEpoch: 0 }, ['pickup'])).toBe(
    false,
  );
  expect(SharedUtils.checkAllTrue([true, 'true'])).toBe(false);
  expect(SharedUtils.copyObj(undefined)).toEqual({});

  const part = (name: string, ...types: string[]) => ({
    long_name: name,
    short_name: name[0],
    types,
  });
  // Where two parts share a type the later one wins, so `political` ends as AU, not Surry.
  expect(
    SharedUtils.flatGoogleAddress(
      [part('Surry', 'locality', 'political'), part('AU', 'political')],
      'long_name',
    ),
  ).toEqual({ locality: 'Surry', political: 'AU' });
});
