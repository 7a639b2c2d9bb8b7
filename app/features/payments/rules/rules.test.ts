/*
 * Checks the payment rules together with the tender texts and page templates that build on them.
 * Most cases are rows of a table: a complete, valid input is spread first and the row's changes
 * over it, so a row shows just what differs. Translation is replaced by a small fixed table, and
 * the date is fixed too, so neither language nor clock sways a result.
 */
import { autoPostHtml, cardScript } from '../pages/templates';
import { displayOf, layoutOf, tenderNameOf } from '../tenders/content';
import { wordFor } from '../tenders/words';
import { covers, giftCardAtCheckout, giftCardOnItsOwn, readCard } from './cards';
import { firstChoice, listedTenders, type Offer, stillOffered, wayOf } from './choice';

const told: Record<string, string> = { creditDebitCardText: 'Any card', payCash: 'CASH-01' };
// Jest lifts this call above the imports, so the modules under test get this `translate`. A key
// that is not in `told` gives the fallback text, or the key itself without one.
jest.mock('@/utils/language/translation', () => ({
  translate: (key: string, otherwise = key) => told[key] ?? otherwise,
}));

/**
 * The expiry length counts digits without the slash: 06/2030 has six.
 */
const rules = {
  minNameLength: 1,
  maxNameLength: 200,
  minCardNumberLength: 13,
  maxCardNumberLength: 16,
  minCvvLength: 3,
  maxCvvLength: 4,
  expiryDateLength: 6,
  pinNumberLength: 6,
};
const typed = { name: 'Ann Lee', cardNumber: '4111-1111-1111-1111', mmdd: '06/2030', cvv: '123' };
/**
 * Months start at 0 here, so this is the last day of June, on which a card for 06/2030 must still
 * pass.
 */
const june = new Date(2030, 5, 30);

// Expected keys stand in the order name, number, expiry, CVV. The date 13/2030 lies in the future
// and fails by its month alone. The last digit 2 makes the Luhn sum 31. The wide letters and wide
// blank become plain ones before the name pattern sees them.
test.each([
  [{}, []],
  [{ mmdd: '05/2030' }, ['invalidExpiry']],
  [{ mmdd: '13/2030' }, ['invalidExpiry']],
  [{ cardNumber: '4111-1111-1111-1112' }, ['invalidCard']],
  [{ name: '  ', cvv: '12' }, ['emptyName', 'invalidCvv']],
  [{ name: 'Ａｎｎ　Ｌｅｅ ' }, []],
])('a card with %j has the errors %j', (changed, expected) => {
  const { errors, enableSubmit } = readCard({ ...typed, ...changed }, rules, june);
  // Right fields hold an empty text, which the filter drops.
  expect(Object.values(errors).filter(Boolean)).toEqual(expected);
  expect(enableSubmit).toBe(expected.length === 0);
});

test('a short year is handed over in four digits', () => {
  const { cardInfo } = readCard(
    { ...typed, mmdd: '07/31' },
    { ...rules, expiryDateLength: 4 },
    june,
  );
  // Name and CVV are left out on purpose: toMatchObject compares only the keys given here.
  expect(cardInfo).toMatchObject({
    cardNum: '4111111111111111',
    month: '07',
    year: '2031',
    cardType: 'visa',
  });
});

test('a balance is compared in the country’s own units', () => {
  // The factor tells how many minor units make a major one, so 15 covers 1500 at 100 but not at 1.
  // 19.99 × 100 falls just below 1999 in floating point, and only rounding lets the third case
  // pass.
  expect([covers(15, 1500, 100), covers(15, 1500, 1), covers(19.99, 1999, 100)]).toEqual([
    true,
    false,
    true,
  ]);
});

test('thirteen digits pass on the balance screen only', () => {
  // The number has exactly the minimum length, which one rule includes and the other excludes. The
  // PIN of zeros has the right length and is refused for its zeros alone.
  expect(giftCardOnItsOwn('6000000000001', '123456', rules)).toEqual(['', '']);
  expect(giftCardAtCheckout('6000000000001', '000000', rules)).toEqual([
    'invalidCard',
    'invalidPin',
  ]);
});

describe('the chosen way', () => {
  const provider = 'japanpayments';
  const savedCards = ['a', 'b'].map((id) => ({ id, maskedCardNumber: '1', type: 'visa' }));
  const offer: Offer = {
    provider,
    savedCards,
    tenders: ['dgft-credit-card', 'canal'],
    choosesFirst: true,
  };

  // Without a default card the first saved one is marked. A tender without a panel can be paid
  // with at once. For `gone`, the first tender is marked without a saved card, so its panel still
  // lacks details.
  test.each([
    [{ lastUsed: 'dgft-credit-card' }, { tenderType: 'dgft-credit-card', cardId: 'a' }],
    [
      { lastUsed: 'dgft-credit-card', defaultCardId: 'b' },
      { tenderType: 'dgft-credit-card', cardId: 'b' },
    ],
    [{ lastUsed: 'canal' }, { tenderType: 'canal' }],
    // The card form is open, and empty.
    [{ lastUsed: 'gone' }, undefined],
  ])('begins for %j as %j', (changed, way) => {
    // toEqual ignores keys that are undefined, so the missing `cardId` of `canal` needs no mention
    // in the row.
    expect(wayOf(firstChoice({ ...offer, ...changed }), provider)).toEqual(way);
  });

  test('is none once its card is deleted', () => {
    // The tender is still offered, but a choice with a card id is judged by the card only.
    expect(stillOffered({ tender: 'dgft-credit-card', cardId: 'c' }, offer)).toBeUndefined();
  });

  test('is never a wallet of the other phone, points or an inactive gift card', () => {
    const allowed = ['googlepay', 'applepay', 'giftcard', 'point-ponta'];
    // The gift card goes because the last argument is false; with true it would stay.
    expect(listedTenders(allowed, provider, 'ios', false)).toEqual(['applepay']);
  });
});

// An empty picture falls back to text, even when the format asks for an image only.
test.each([
  ['Only image', 'a.svg', 'only image'],
  ['Only image', '', 'only text'],
  ['Image after text', 'a.svg', 'image after text'],
  ['', 'a.svg', 'text after image'],
])(
  'a tender of the format "%s" with the picture "%s" shows %s',
  (displayFormat, imageSource, layout) => {
    expect(layoutOf({ ...displayOf({ displayFormat }), imageSource })).toBe(layout);
  },
);

test.each([
  ['T-1', 'Any card', 'credit-card'],
  ['T-2', 'Gift Card', 'giftcard'],
  ['cash-01', '', 'pay-by-cash'],
  ['Other-Wallet', 'Wallets', 'other-wallet'],
])('India’s tender "%s", shown as "%s", is known as %s', (title, displayName, word) => {
  // Each row builds content with just its own tender. With the other provider the same content
  // must leave the title untouched.
  const slice = { tendersContent: { items: [{ fields: { title, displayName } }] } };
  expect(wordFor(title, 'billdesk', slice)).toBe(word);
  expect(wordFor(title, 'paygate', slice)).toBe(title);
});

// Net banking is sent by its title, the credit card by its own word whether it has a title or not.
test.each([
  ['netbanking', 'NetBanking', 'NetBanking'],
  ['credit-card', 'Cards, all banks', 'credit-card'],
  ['credit-card', '', 'credit-card'],
])('the tender "%s" with the title "%s" is sent as "%s"', (tender, title, sent) => {
  expect(tenderNameOf(tender, displayOf({ title }))).toBe(sent);
});

test('a reply puts neither markup nor a script’s address into a page', () => {
  const page = autoPostHtml({
    postUrl: 'https://bank.example/',
    requestParameters: { a: '"><b>' },
  });
  expect(page).not.toContain('<b>');
  expect(() => autoPostHtml({ postUrl: 'javascript:alert(1)' })).toThrow();
  // The Function constructor parses the script without running it, so a quote that ended its
  // string too early would throw here.
  expect(
    () => new Function(cardScript('\');"', readCard(typed, rules, june).cardInfo)),
  ).not.toThrow();
});
