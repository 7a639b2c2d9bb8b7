/*
 * Holds the exported expressions to three promises: the global flag appears just where it is
 * listed, long texts are answered quickly, and sample texts are accepted or refused as written.
 * The first two run over the module's exports by name, so a new expression is covered at once,
 * while the table and the replacing test name theirs by hand.
 */
import * as expressions from './expressions';

const byName: Record<string, RegExp> = { ...expressions };
/**
 * The expressions with the global flag. `priceRegegx` and `withoutPhoneMasking` also serve for
 * replacing, but they are anchored and match at most once, so they do without it.
 */
const forReplacing = ['cardNumRegex', 'decimalPriceRegex', 'maskMobileNumber'];

describe.each(Object.entries(byName))('%s', (name, expression) => {
  test('keeps its position between two tests only if it serves for replacing', () => {
    expect(expression.global).toBe(forReplacing.includes(name));
  });

  // Quadratic work on texts of this length takes many seconds, exponential work never ends.
  test('answers a long text without a pause', () => {
    const units = ['a', '1', 'a.', 'a@a.', '.abc', '-', ' ', "'", 'ア'];
    const start = performance.now();
    for (const unit of units) {
      const text = unit.repeat(50_000 / unit.length);
      // The prefix takes `emailRegex` past its "@", and the ending makes an anchored expression
      // fail after a long match, when backtracking costs most. `replace` starts a global
      // expression from the beginning, so no position carries over.
      for (const typed of [text, `a@a${text}`, `${text}\n!`]) typed.replace(expression, '');
    }
    expect(performance.now() - start).toBeLessThan(1500);
  });
});

test.each([
  [
    'emailRegex',
    ['ab.cd-ef@mail.au', 'a@b.com.au', 'a_1@my-shop.info'],
    ['a..b@c.de', 'a@b.c', 'a@b', '@b.com', 'a@b.com ', 'a b@c.de', '.a@b.com', ''],
  ],
  ['phoneNumberRegex', ['6123456789', '9876543210'], ['5123456789', '612345678', '61234567890']],
  ['userNameRegex', ['Jo Lee'], ['', 'J0', 'José']],
  ['orderIdRegex', ['A1b2'], ['', 'A-1', 'A 1']],
  ['occasionRegex', ['PARTY_1 ?', '[^]'], ['AB', 'A'.repeat(21), 'A!B']],
  [
    'regExforEnglishWithJapanAndNumber',
    ['Home', 'おうち', "Mum's - 2F"],
    ['', "- ' -", 'a'.repeat(101), 'a!'],
  ],
  ['numberRegex', ['a1'], ['ab', '']],
  ['addressLine2RegEx', ['Flat 2/3 (rear), #4'], ['', 'Flat 2;']],
  ['postalCodeRegExAU', ['0200', '0800', '0999', '1000', '7999'], ['0100', '8000', '200', '20000']],
  ['postalCodeRegexCA', ['K1A 0B1', 'K1A0B1'], ['W1A 0B1', 'K1D 0B1', 'k1a 0b1', 'K1A  0B1']],
  ['postalCodeRegexZA', ['0001'], ['0000', '001']],
  ['postalCodeRegexJP', ['100-0001'], ['1000001']],
  ['passwordRegex', ['Secret1!'], ['Secre1!', 'secret1!', 'Secret11']],
  ['allowedCharacterRegex', ['', 'a-b`[c]{d}|?'], ['a b', 'é', '"']],
] as const)('%s', (name, accepted, rejected) => {
  const expression = byName[name];
  // Filtering to an empty list makes a failure show the offending texts. Reusing one expression
  // works because the table names no global one.
  expect(accepted.filter((text) => !expression.test(text))).toEqual([]);
  expect(rejected.filter((text) => expression.test(text))).toEqual([]);
});

test('numbers are cleaned and masked', () => {
  const { cardNumRegex, decimalPriceRegex, maskMobileNumber, priceRegegx, withoutPhoneMasking } =
    expressions;
  expect('1234-5678-9012-3456'.replace(cardNumRegex, '')).toBe('1234567890123456');
  // `decimalPriceRegex` keeps digits and points, so without the first step the result would be
  // "1250.00".
  expect('$1,250.00'.replace(priceRegegx, '').replace(decimalPriceRegex, '')).toBe('1250');
  expect('0412345678'.replace(maskMobileNumber, '•••• ••• ')).toBe('•••• ••• 678');
  expect('(0412)345-678'.replace(withoutPhoneMasking, '$1 $2 $3')).toBe('0412 345 678');
});
