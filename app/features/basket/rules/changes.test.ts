/*
 * Checks how a basket that was read again is judged to hold a change or not: a new quantity, an
 * edited dish, or a move to another address. Small builders make the lines and addresses, and each
 * case compares what was read with what was asked and, for quantities and moves, with what was
 * there before.
 */
import type { BasketLine } from '@/records/basket';

import { hasNewQuantity, isAt, isMadeUpAs } from './changes';

const line = (quantity: number, more: object = {}, id = 'fork'): BasketLine => ({
  id: 'L',
  quantity,
  unitPrice: 0,
  item: { id, name: id, ...more },
});
const basket = (held?: BasketLine) => ({ foodLines: held ? [held] : [] });

// The line before is always one fork. A quantity of 1 that was 1 already proves nothing, whereas
// another item on the same line does, even at an equal quantity.
test.each<[string, BasketLine | undefined, number, boolean]>([
  ['a line that has it', line(2), 2, true],
  ['a line as it was', line(1), 2, false],
  ['a fork that was to be left out, and is still there', line(1), 1, false],
  ['the wish to go without a fork', line(1, {}, 'no-fork'), 1, true],
  ['a basket without the line', undefined, 2, false],
])('%s tells whether its new quantity came', (_, now, wanted, expected) => {
  expect(hasNewQuantity(basket(now), basket(line(1)), 'L', wanted)).toBe(expected);
});

test('an edited line is known by what was chosen in the groups that were sent', () => {
  // An option that was not added stays in the group with quantity 0, and must not count as chosen.
  const option = (id: string, isAdded = true) => ({ id, quantity: isAdded ? 1 : 0, isAdded });
  const burger = line(1, {
    modGrps: [
      { id: 'recipe', modifiers: [option('onion', false), option('pickle')] },
      { id: 'drink', modifiers: [option('cola')] },
    ],
  });
  // Only the recipe group is sent, so the cola in the drink group has no say in the result.
  const asked = (...modifiers: string[]) => ({
    Id: 'fork',
    quantity: 1,
    modGrps: [{ id: 'recipe', modifiers: modifiers.map((id) => ({ id, quantity: 1 })) }],
  });
  expect(isMadeUpAs(burger, asked('pickle'))).toBe(true);
  expect(isMadeUpAs(burger, asked('pickle', 'onion'))).toBe(false);
  expect(isMadeUpAs(burger, { ...asked('pickle'), quantity: 2 })).toBe(false);
  expect(isMadeUpAs(undefined, asked('pickle'))).toBe(false);
});

test('of two groups alike, an edit that was not made is known by the one that differs', () => {
  const wraps = (...sauces: string[]) => ({
    Id: 'fork',
    quantity: 1,
    modGrps: sauces.map((id) => ({ id: 'sauce', modifiers: [{ id, quantity: 1 }] })),
  });
  const held = line(1, wraps('mild', 'hot'));
  expect(isMadeUpAs(held, wraps('mild', 'hot'))).toBe(true);
  // Groups with the same id are compared together and in order: 'mild 1;hot 1' is held and 'hot
  // 1;hot 1' was asked, so the first one gives the edit away.
  expect(isMadeUpAs(held, wraps('hot', 'hot'))).toBe(false);
});

// Each case gives the street before, the street read and whether the move counts as done; '48 Mill
// Road' is always asked for. A loose match is enough unless the old address would match too; then
// the exact line must appear in the read address or the old one.
test.each<[string, string, string, boolean]>([
  ['a new street, which reads write shorter', '3 High Street', '48 Mill Rd', true],
  [
    'a neighbour known by name, as it was asked for',
    'Rose Cottage, Mill Road',
    '48 Mill Road',
    true,
  ],
  ['the house before, which would pass for it', 'Mill Road', 'Mill Road', false],
  ['another time at the same house, which reads write shorter', '48 Mill Road', '48 Mill Rd', true],
])('a move to %s', (_, before, read, isDone) => {
  // Only the street that begins with 3 lies elsewhere; all others share one point, so their
  // coordinates cannot tell them apart.
  const at = (line: string) => ({
    addressLines: ['', line],
    location: { latitude: '-26.2', longitude: line.startsWith('3') ? '28.1' : '28.05' },
  });
  // The order is for now, so futureDateTime is not compared.
  const order = { service: 'delivery', requestedDateTime: { isForNow: true, futureDateTime: 0 } };
  const basket = { ...order, store: { storeId: 'S', name: 'S' }, deliveryAddress: at(read) };
  const to = { ...order, storeID: 'S', deliveryAddress: at('48 Mill Road') };
  expect(isAt(basket as never, to, at(before) as never)).toBe(isDone);
});
