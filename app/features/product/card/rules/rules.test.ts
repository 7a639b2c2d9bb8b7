import { availabilityOf } from './availability';
import { cardControls, cardLines, type CardSetting } from './cardLines';

const item = { id: 'fries', availability: [{ price: 300 }] };
const product = { id: 'fries-prod', items: [item] };

test.each([
  ['nothing is marked', product, {}, false],
  ['the product is marked', { ...product, isNotAvailable: true }, {}, true],
  ['its category is marked', product, { category: { isNotAvailable: true } }, true],
  ['an event has stock', product, { eventStock: [{ id: 'fries', available: true }] }, false],
  ['only of a like name', product, { eventStock: [{ id: 'loaded-fries', available: true }] }, true],
])('not available when %s', (_, given, surroundings, isNotAvailable) => {
  expect(availabilityOf(given, surroundings).isNotAvailable).toBe(isNotAvailable);
});

describe('a card', () => {
  const facts = { item, isNotAvailable: false };
  const classic: CardSetting = {
    plp: { navigateToPDP: true },
    PlpProductCard: {},
    flags: {},
    isEvent: false,
    localized: true,
    isFromPlp: true,
  };
  const modern = {
    plp: { showAddtoCartBtn: true, showFavouriteIcon: true },
    PlpProductCard: { newProductCard: true },
    flags: { showMoreInfoButton: true },
  };

  test.each<[string, Partial<CardSetting>, object]>([
    ['opens its page', {}, { design: 'classic', price: true, wholeCard: true, addToCart: false }],
    ['has no price without a store', { localized: false }, { price: false }],
    ['has a plus in the new design', modern, { design: 'new', heart: false, addToCart: true }],
    ['is classic without flags', { ...modern, flags: {} }, { design: 'classic', heart: true }],
    [
      'adds by its picture where there is no plus',
      { ...modern, flags: { showAddToCartPlusIcon: false } },
      { picture: true, addToCart: false },
    ],
  ])('%s', (_, differences, expected) => {
    const setting = { ...classic, ...differences };
    expect({ ...cardLines(facts, setting), ...cardControls(facts, setting) }).toMatchObject(
      expected,
    );
  });

  test('that is sold out says so, and leads nowhere', () => {
    const soldOut = { item, isNotAvailable: true };
    expect(cardLines(soldOut, classic)).toMatchObject({ unavailable: true, price: false });
    expect(cardControls(soldOut, classic).wholeCard).toBe(false);
  });
});
