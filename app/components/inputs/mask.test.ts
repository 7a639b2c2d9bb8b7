/*
 * Checks with two tables how a text takes the form of a mask and where the cursor lands
 * afterwards.
 */
import { cursorAfter, maskText } from './mask';

const PHONE = '[000]-[000]-[0000]';
const EXPIRY = '[00]/[0000]';

test.each([
  [PHONE, '4155550132', '415-555-0132', '4155550132'],
  [PHONE, '415-555-0132', '415-555-0132', '4155550132'],
  [PHONE, '41555501329', '415-555-0132', '4155550132'],
  [PHONE, '415a', '415', '415'],
  [PHONE, '4155', '415-5', '4155'],
  [EXPIRY, '122031', '12/2031', '122031'],
  [EXPIRY, '12/', '12', '12'],
  ['([00]) [00]', '1', '(1', '1'],
  ['[00]', '', '', ''],
  [undefined, 'as it is', 'as it is', 'as it is'],
])('%s makes of "%s" "%s"', (mask, text, formatted, extracted) => {
  expect(maskText(mask, text)).toEqual({ formatted, extracted });
});

// In the first row the tail "5-555" is unchanged, which leaves "419" before the cursor. Three
// digits into "419-555-5" is place 3. The last row falls under the rule for added text at the end,
// so its place is the full length, 5.
test.each([
  ['a digit put in before a dash', '415-555', '4195-555', '419-555-5', 3],
  ['a digit put in after a dash', '415-555', '415-9555', '415-955-5', 5],
  ['a digit taken out', '415-555-01', '45-555-01', '455-550-1', 1],
  ['a dash taken out', '415-555', '415555', '415-555', 3],
  ['a digit at the end', '415-555', '415-5550', '415-555-0', 9],
  ['a digit like the one before it', '415', '4155', '415-5', 5],
])('the cursor stays with %s', (_, previous, typed, formatted, place) => {
  expect(cursorAfter(previous, typed, formatted)).toBe(place);
});
