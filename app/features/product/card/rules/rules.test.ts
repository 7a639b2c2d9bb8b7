/*
 * Checks the card rules without drawing anything. Each table row changes a classic base setting
 * and names only the fields it cares about, from the lines and controls merged into one object.
 */
import { cardControls, cardLines, type CardSetting } from './cardLines';

/**
 * The price is there so that the `price` line depends on the setting alone.
 */
const item = { id: 'fries', availability: [{ price: 300 }] };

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
  // The favourite icon is switched on here, so a missing heart in the new design is due to the
  // design.
  const modern = {
    plp: { showAddtoCartBtn: true, showFavouriteIcon: true },
    PlpProductCard: { newProductCard: true },
    flags: { showMoreInfoButton: true },
  };

  test.each<[string, Partial<CardSetting>, object]>([
    ['opens its page', {}, { design: 'classic', price: true, wholeCard: true, addToCart: false }],
    [
      'opens its page also where marketing wants a button that only new cards have',
      { flags: { showMoreInfoButton: true } },
      { wholeCard: true, moreInfo: false },
    ],
    ['has no price without a store', { localized: false }, { price: false }],
    ['has a plus in the new design', modern, { design: 'new', heart: false, addToCart: true }],
    ['is classic without flags', { ...modern, flags: {} }, { design: 'classic', heart: true }],
    [
      'adds by its picture where there is no plus',
      { ...modern, flags: { showAddToCartPlusIcon: false } },
      { picture: true, addToCart: false },
    ],
  ])('%s', (_, differences, expected) => {
    // The spread is shallow: a row that gives `plp` replaces the whole of it, so `modern` loses
    // `navigateToPDP`.
    const setting = { ...classic, ...differences };
    expect({ ...cardLines(facts, setting), ...cardControls(facts, setting) }).toMatchObject(
      expected,
    );
  });

  test('that is sold out says so, and leads nowhere', () => {
    // The item still has its price, and the store is still localized; availability alone hides the
    // price and blocks the press.
    const soldOut = { item, isNotAvailable: true };
    expect(cardLines(soldOut, classic)).toMatchObject({ unavailable: true, price: false });
    expect(cardControls(soldOut, classic).wholeCard).toBe(false);
  });
});
