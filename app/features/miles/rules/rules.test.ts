/*
 * Checks the rule functions against worked values. Encrypted texts are decrypted again with Node's
 * own crypto, so a result is not judged by the library that made it. Times are mostly written
 * without an offset and read on the local clock, the same one that the member code and the month
 * rules format with.
 */
import { createDecipheriv } from 'node:crypto';

import { isLockedOut, userMadeNewAttempt } from '../steps/attempts';
import { getErroMessageFromCode, rowAction } from './cards';
import { encryptData, encryptQrCode } from './cipher';
import { getCurrentJpTimeStamp, monthsAgo, yearBefore } from './dates';
import { calculateRemainingTime, getExpirationTime, payloadOf } from './memberCode';
import { getOrdinal, progressOf, withoutRepeats } from './standing';

const local = (text: string) => new Date(text).getTime();

/**
 * ECB takes no vector, hence the null. The key's length has to fit the algorithm named, or
 * createDecipheriv throws.
 */
function decrypt(text: string, algorithm: string, key: Buffer, vector: string | null) {
  const cipher = createDecipheriv(algorithm, key, vector);
  return cipher.update(text, 'base64', 'utf8') + cipher.final('utf8');
}

describe('the member code', () => {
  const at = local('2024-03-05T13:52:09');
  const gold = { stage: { code: 'Gold' } };

  // The expiry is 13:52:09 plus 900 seconds, so 14:07:09. The first row loses its pending Rakuten
  // id and keeps the last 15 digits of the Ponta id. In the last row a card without its PIN and a
  // missing member id leave no field behind.
  test.each([
    [
      { MilesMemberId: '123456789', PontaId: '9999123456789012345', RakutenId: '-1' },
      'android',
      'R40I30000002123456789ED240305140709P123456789012345',
    ],
    [
      { MilesMemberId: '7', VYN_Card: '88', VYN_PIN: '12', RakutenId: '5' },
      'ios',
      'R40I300000017ED240305140709K8812RK5',
    ],
    [{ VYN_Card: '88' }, 'web', 'R40ED240305140709'],
  ])('of %j is read by a scanner', (user, platform, payload) => {
    const key = 'sixteen-byte-key';
    // The text ends in a bar, so the split gives an empty third part; Base64 has no bar of its
    // own.
    const [start, text, end] = encryptQrCode(payloadOf(user, gold, platform, at), key).split('|');
    expect([start, end]).toEqual(['K', '']);
    expect(decrypt(text, 'aes-128-ecb', Buffer.from(key), null)).toBe(payload);
  });

  test('is not built without a usable key', () => {
    expect([encryptQrCode('R10'), encryptQrCode('R10', 'short')]).toEqual(['', '']);
  });

  test('and its countdown run past midnight together', () => {
    // The 900 seconds end at 00:10:00 in the new year. At 00:09:00, 840 of them have gone.
    const start = local('2024-12-31T23:55:00');
    expect(getExpirationTime(start)).toBe('250101001000');
    expect(calculateRemainingTime(start, local('2025-01-01T00:09:00'))).toBe(60);
    expect(calculateRemainingTime(start, local('2025-01-01T00:10:00'))).toBe(0);
  });
});

test('data for Rakuten is chained AES', () => {
  const [key, vector] = [Buffer.alloc(32, 200), '0123456789abcdef'];
  const text = encryptData('会員', key.toString('base64'), vector);
  expect(decrypt(text, 'aes-256-cbc', key, vector)).toBe('会員');
});

test('dates', () => {
  // Nine hours on, 23:30:05 UTC is 08:30:05 of the next day, here also the next year.
  expect(getCurrentJpTimeStamp(Date.UTC(2024, 11, 31, 23, 30, 5))).toBe('20250101083005');
  expect(monthsAgo(1, local('2026-01-31T10:00'))).toBe('202512');
  // 2023 has no 29 February, so taking off a year lands on the 28th.
  expect(yearBefore('2024-02-29T12:00')).toEqual({
    toIssueDate: '20240229',
    fromIssueDate: '20230228',
  });
  expect([yearBefore(), yearBefore('soon')]).toEqual([undefined, undefined]);
});

test('ranks', () => {
  expect([1, 2, 3, 4, 11, 13, '22', 101, 111, 113].map(getOrdinal).join(' ')).toBe(
    '1st 2nd 3rd 4th 11th 13th 22nd 101st 111th 113th',
  );
  // Rank and value together tell entries apart: the two bare first ranks are one, the one with 'b'
  // is another.
  expect(withoutRepeats([{ rank: 1 }, { rank: 1 }, { rank: 1, value: 'b' }])).toHaveLength(2);
});

test.each([
  [
    { current_mile: 120, next_stage: { lower: 300 } },
    { isTop: false, percent: 40, needed: 180 },
  ],
  [{ current_mile: 120 }, { isTop: false, percent: 0 }],
  [{ stage: { code: 'Platinum' } }, { isTop: true, percent: 100 }],
])('the progress of %j', (standing, progress) => expect(progressOf(standing)).toEqual(progress));

// A pending Rakuten id already counts as linked and so blocks Ponta, while a prepaid card without
// its PIN does not count.
test.each([
  [{ VYN_Card: '1' }, 'vyn', { open: 'vyn form' }],
  [{}, 'ponta', 'pontaSignIn'],
  [{ RakutenId: '-1' }, 'ponta', { unlinkFirst: 'rakuten' }],
  [{ RakutenId: '-1' }, 'rakuten', { open: 'rakuten details View' }],
  [{ PontaId: '1' }, 'rakuten', { unlinkFirst: 'ponta' }],
] as const)('with %j the row %s', (user, card, action) => {
  expect(rowAction(user, card)).toEqual(action);
});

test.each([
  ['G83', '01', 'vynCrdExpiredErrorMessage(G83 ,01)'],
  ['G42', '', 'vynCardNumberORPINWrongErrorMessage(G42 ,)'],
  ['', '7', 'vynCrdGeneralErrorMessage(7)'],
  ['', '', 'vynCrdGeneralErrorMessage'],
])('the refusal %s %s', (code, subCode, text) => {
  // Passing undefined brings in the default look-up, which returns the key itself, so the expected
  // texts are keys.
  expect(getErroMessageFromCode(undefined, code, subCode)).toBe(text);
});

test('five attempts lock the card until the next day', async () => {
  // The calls build on one stored count, so their order matters. The fifth attempt reports the
  // lock, and 61 minutes later it is gone, because it goes by the calendar day and not by 24
  // hours.
  const evening = local('2024-03-05T23:00');
  for (let count = 1; count <= 4; count++) expect(await userMadeNewAttempt(evening)).toBe(false);
  expect(await isLockedOut(evening)).toBe(false);
  expect(await userMadeNewAttempt(evening)).toBe(true);
  expect(await isLockedOut(evening)).toBe(true);
  expect(await isLockedOut(local('2024-03-06T00:01'))).toBe(false);
});
