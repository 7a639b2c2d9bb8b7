/*
 * Tests the rewards rules as pure functions: cards, pictures, dates, nudges, deals, the voucher
 * calendar, texts and recipients. All date cases hang on one fixed `now`, and the small helpers
 * build days, epoch seconds and cards around it. No store or network takes part.
 */
import type { ContentCard } from '@/platform/marketing';
import type { PrivateCoupon } from '@/records/coupon';

import { getLatestCard, numberedCards } from './cards';
import { getCollectionAndGiftedCards, getExpiryStatus } from './collection';
import { calculateDaysRemaining, countdownTo } from './dashboard';
import { mapCouponsToDeals, sectionsOf } from './deals';
import { evaluateNudges } from './nudges';
import { getRewardsContentfulImageUrls } from './pictures';
import { getRecipientFromValidateResponse, isValidEmailOrPhone } from './recipient';
import { formatVoucherTitle, getDonateItemTextParts } from './voucherTexts';

/**
 * Noon on 10 June 2026 in local time, since months count from 0. Local time matters: the rules
 * count days by the phone's clock.
 */
const now = new Date(2026, 5, 10, 12).getTime();
/**
 * At the default hour of 8, `day(0)` has already passed at noon but is still today, which
 * separates rules that compare moments from rules that compare days.
 */
const day = (offset: number, hour = 8) => new Date(2026, 5, 10 + offset, hour);
const seconds = (date: Date) => date.getTime() / 1000;

/**
 * `extras` is merged last, so that extra fields are added to `card_type` instead of replacing it.
 */
const card = (id: string, card_type: string, more: Partial<ContentCard> = {}): ContentCard => ({
  id,
  ...more,
  extras: { card_type, ...more.extras },
});

test('the newest copy of a card counts, never a dismissed or control card', () => {
  // "new" and "as new" carry the same time, 2, once as created and once as updated. Only a
  // strictly newer copy replaces the held one, so the first of the two stays.
  const cards = [
    card('old', 'a', { updated: 1 }),
    card('new', 'a', { created: 2 }),
    card('as new', 'a', { updated: 2 }),
    card('dismissed', 'a', { updated: 3, dismissed: true }),
    card('control', 'a', { updated: 3, isControl: true }),
  ];
  expect(getLatestCard(cards, 'a')?.id).toBe('new');
  // Sorted as texts, "10" would come before "2"; the expected order proves that the numbers are
  // compared.
  const numbered = ['2', '10', '1'].map((id) => card(id, `mission_${id}`));
  expect(numberedCards(numbered, 'mission_').map(({ id }) => id)).toEqual(['1', '2', '10']);
});

// Each case files the same picture in another shape. The names also differ in case, spaces and
// file ending, which the search has to ignore.
test.each<[string, (picture: object) => object]>([
  [
    'the key of an image map',
    (image) => ({ imageMap: [{ fields: { key: ' rewards-CALL', image } }] }),
  ],
  ['plain data', (value) => ({ imageMap: [{ name: 'Rewards-call.PNG', value }] })],
  ['a picture in any field', (picture) => ({ icons: { fields: { round: [picture] } } })],
])('a picture of the rewards is found by %s', (_, fileIt) => {
  const file = { url: 'https://cms/call.png', fileName: 'Rewards-Call.png' };
  // A different picture stands first in the entry, so the test fails if the search takes the first
  // picture it meets instead of matching the name.
  const other = { fields: { title: 'Rewards-reward', file: { url: 'https://cms/reward.png' } } };
  const fields = { first: other, ...fileIt({ fields: { file } }) };
  const urls = getRewardsContentfulImageUrls({ items: [{ fields }] });
  expect(urls).toMatchObject({ rewardsCallUri: file.url, rewardsUserGroupUri: '' });
});

// 23:00 yesterday and 01:00 tomorrow are 11 to 13 hours away from `now`, yet they count as a full
// day, because only the dates matter.
test.each([
  [day(0).toISOString(), 0],
  [day(1, 1).toISOString(), 1],
  [day(-1, 23).toISOString(), 'Expired'],
  ['soon', undefined],
])('a period that ends %s has %s days left', (expiry, days) => {
  expect(calculateDaysRemaining(expiry, now)).toBe(days);
});

test('the countdown stops at zero', () => {
  // The days need three digits here. Only the minutes are compared, and they must come out as zero
  // after exact hours.
  expect(countdownTo(day(120, 15).toISOString(), now)[2]).toBe('00');
  const soon = new Date(now + ((2 * 24 + 3) * 60 + 4) * 60_000).toISOString();
  expect(countdownTo(soon, now)).toEqual(['02', '03', '04']);
  // A missing, an unreadable and a past target all have to end in the same zeros.
  for (const over of [undefined, 'never', day(-1).toISOString()]) {
    expect(countdownTo(over, now)).toEqual(['00', '00', '00']);
  }
});

// First the best rank wins, then the active nudge keeps its place despite having no priority. In
// the last case the active nudge's mission is claimed, so the next in rank follows.
test.each([
  [{ claimedMissions: [] }, 'second'],
  [{ claimedMissions: [], activeNudgeId: 'unranked' }, 'unranked'],
  [{ claimedMissions: ['m'], activeNudgeId: 'second' }, 'tenth'],
])('with %j the nudge is the %s', (session, id) => {
  // "ended" would rank first with priority 1, but its month end was at 8 this morning. Unlike the
  // day rules, nudges compare exact moments.
  const nudges = [
    card('unranked', 'nudge_a'),
    card('tenth', 'nudge_b', { extras: { priority: '10' } }),
    card('second', 'nudge_c', { extras: { priority: '2', mission_id: 'm' } }),
    card('ended', 'nudge_d', { extras: { priority: '1', month_end: day(0).toISOString() } }),
  ];
  expect(evaluateNudges(nudges, session, now)?.id).toBe(id);
});

test('a deal that is over stays to the end of its month', () => {
  // The end is given in milliseconds here, while the voucher tests use seconds; the rules accept
  // both.
  const deal = (code: string, end: Date, promotionTypeId = 'Deals'): PrivateCoupon => ({
    code,
    endDateTime: end.getTime(),
    promotionDetails: { promotionTypeId },
  });
  // Ten days before 10 June is 31 May, so "last month" is dropped although "yesterday" stays.
  // "voucher" belongs to no section.
  const coupons = [
    deal('today', day(0)),
    deal('yesterday', day(-1)),
    deal('last month', day(-10)),
    deal('voucher', day(3), 'Vouchers'),
    deal('exclusive', day(3), 'EXCLUSIVE-DEALS '),
  ];
  const sections = sectionsOf(mapCouponsToDeals(coupons, now));
  expect(sections.map(({ deals }) => deals.map((one) => `${one.code} ${one.isExpired}`))).toEqual([
    ['exclusive false'],
    ['today false', 'yesterday true'],
  ]);
});

test("a month's newest voucher fills its card, and the others are gifts", () => {
  const voucher = (code: string, start?: Date): PrivateCoupon => ({
    code,
    startDateTime: start && seconds(start),
    promotionType: ' VOUCHER',
  });
  const { myCollectionCards: months, giftedRewards } = getCollectionAndGiftedCards(
    [
      voucher('early', new Date(2026, 2, 1)),
      voucher('late', new Date(2026, 2, 20)),
      voucher('last year', new Date(2025, 11, 5)),
      voucher('undated'),
    ],
    now,
  );
  // The later of the two March vouchers fills the card, and December is filled by a voucher of the
  // year before.
  expect([months[2].voucher?.code, months[11].voucher?.code]).toEqual(['late', 'last year']);
  expect(giftedRewards.map(({ code }) => code)).toEqual(['early']);
  const locked = months.filter(({ isLocked }) => isLocked).map(({ monthIndex }) => monthIndex);
  // July to November are locked. December lies ahead too, but it holds a voucher.
  expect(locked).toEqual([6, 7, 8, 9, 10]);
});

// The rows sit on the borders: 7 days is still soon, 8 is not, and a used voucher that has ended
// is labelled as expired.
test.each([
  [-1, true, 'Expired'],
  [0, false, 'Expiry Soon'],
  [7, false, 'Expiry Soon'],
  [8, false, undefined],
  [3, true, 'Used'],
])('a voucher that ends in %d days, used: %s, is labelled %s', (days, isUsed, label) => {
  const voucher = { id: '', code: '', picture: '', end: seconds(day(days)), isUsed };
  expect(getExpiryStatus(voucher, now)).toBe(label);
});

test("a voucher's texts", () => {
  expect(formatVoucherTitle(' Free Small Fries voucher ', 'Free', 'Voucher')).toBe(
    'FREE SMALL FRIES VOUCHER',
  );
  // The product's name itself contains "$price". It has to stay as it is, so names must be put in
  // after the template is split.
  expect(getDonateItemTextParts('$product_name for $amount', 'A $price', 'R5')).toEqual([
    { type: 'bold', value: 'A $price' },
    { type: 'text', value: ' for ' },
    { type: 'bold', value: 'R5' },
  ]);
  // This template has no placeholder, so the usual sentence takes over: three pieces of text
  // around two bold ones.
  expect(getDonateItemTextParts('donateItem', 'Fries', 'R5')).toHaveLength(5);
});

test('a recipient is an address or ten to fifteen digits, with names wherever they stand', () => {
  // After the spaces and the plus sign are removed, the numbers have 11, 9 and 16 digits; only the
  // first lies within 10 to 15.
  const typed = [' a@b.za ', '+27 82 123 4567', '082 123 456', 'a@b', '1'.repeat(16)];
  expect(typed.map(isValidEmailOrPhone)).toEqual([true, true, false, false, false]);
  // The answer is wrapped, the first name has the service's own spelling and the last name is two
  // levels down.
  const response = { customerId: 'c', firtName: 'Sam', customer: { basic: { lastName: 'Lee' } } };
  expect(getRecipientFromValidateResponse({ response }, 'a@b.za')).toMatchObject({
    customerId: 'c',
    firstName: 'Sam',
    lastName: 'Lee',
  });
});
