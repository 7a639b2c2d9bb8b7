/*
 * Checks how titles are put into capitals and when an order counts as changed.
 */
import { getScheduleTitleForChanged, upperCaseWords } from './titles';

test.each([
  ['Modifier l’adresse', 'MODIFIER LADRESSE'],
  ['Précommande: à emporter', 'PRECOMMANDE A EMPORTER'],
  ['order2Go withFries', 'ORDER 2 GO WITH FRIES'],
  ['ご注文の確認', 'ご注文の確認'],
  ['ยืนยันการสั่งซื้อ', 'ยืนยันการสั่งซื้อ'],
])('"%s" as a title is "%s"', (text, title) => {
  expect(upperCaseWords(text)).toBe(title);
});

test('only a plain true makes the title of a changed order', () => {
  const change = getScheduleTitleForChanged(true, false);
  // The text 'true' is truthy but fails the `=== true` comparison, so it gets the order mode's
  // title.
  expect(getScheduleTitleForChanged('true', false)).not.toBe(change);
  expect(getScheduleTitleForChanged(true, true)).not.toBe(change);
});
