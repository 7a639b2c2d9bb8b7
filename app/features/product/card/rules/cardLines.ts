/*
 * Decides what a product card shows and what can be pressed on it, as pure functions of the dish's
 * facts and the page's settings. `designOf` picks the design first, and both `cardLines` and
 * `cardControls` build on it, so they agree for the same setting. `useCard` calls the two together
 * and hands their results to the parts of the card. The maximum quantity for a deal's products is
 * looked up here too.
 */
import { CALORIE, VEG } from '@/config/appConstants';
import type { TenantRecord } from '@/config/tenants';
import type { MenuItem, PlpUIFlags, ProductContent } from '@/records/menu';
import type { KeyValue } from '@/records/shared';
import { getKeyValue } from '@/utils/ordering/itemProperties';

type Options = TenantRecord['componentOptions'];

/** What decides how all cards of a page look. */
export interface CardSetting {
  plp: Partial<Options['app']['plp']>;
  PlpProductCard: Partial<Options['PlpProductCard']>;
  flags: PlpUIFlags;
  isEvent: boolean;
  localized: boolean;
  isFromPlp: boolean;
}

interface CardFacts {
  item: MenuItem;
  content?: ProductContent;
  isNotAvailable: boolean;
  nextAvailableTime?: string;
}

type CardDesign = 'classic' | 'new' | 'festive';

/**
 * Both are needed: the tenant's switch and at least one flag. An empty flags object leaves the
 * card classic.
 */
const hasPlpUIFlagsData = (flags: PlpUIFlags, card: CardSetting['PlpProductCard']) =>
  Boolean(card.newProductCard) && Object.keys(flags).length > 0;

/**
 * Events are decided first, so an event card is never `new`, whatever the flags say.
 */
function designOf({ PlpProductCard, flags, isEvent }: CardSetting): CardDesign {
  if (isEvent) return PlpProductCard.enableSpecialFestiveOrderingPLPCard ? 'festive' : 'classic';
  return hasPlpUIFlagsData(flags, PlpProductCard) ? 'new' : 'classic';
}

/** Only an entry that says so makes a dish vegetarian. */
export const isVeg = (properties?: KeyValue[]): boolean => getKeyValue(properties, VEG) === 'True';

/**
 * Gives '' for zero, negatives, missing values and text that is no number; otherwise the value as
 * text, so 250 becomes '250'.
 */
const aboveZero = (value: unknown): string => (Number(value) > 0 ? String(value) : '');

/** Which lines a card has. Those that carry a value are empty where they are not shown. */
export function cardLines(facts: CardFacts, setting: CardSetting) {
  const { item, content, isNotAvailable, nextAvailableTime = '' } = facts;
  const { plp, PlpProductCard: card, flags, isEvent, localized, isFromPlp } = setting;
  const design = designOf(setting);
  const isAvailable = !isNotAvailable && !nextAvailableTime;
  const isNew = design === 'new';
  // Gate for optional lines: closed for unavailable dishes and festive cards, otherwise the first
  // argument decides for classic cards and the second for new ones.
  const when = (classic: unknown, inNewDesign: unknown): boolean =>
    isAvailable && design !== 'festive' && Boolean(isNew ? inNewDesign : classic);

  // These three count as on when missing, whereas `showDiscount` has to be set.
  const { showCalories = true, showServing = true, showVegButton = true } = flags;
  // Only the first availability entry counts, and a price of 0 counts as none.
  const hasPrice = Boolean(item.availability?.[0]?.price);
  // Compared with `false` on purpose: a tenant that leaves the setting out gets no bottom section.
  const hasBottom = isNew && card.hideDescriptionSection === false;
  const describes = plp.showProductDescription || (isEvent && card.showProductDescriptionForEvent);
  const calories = getKeyValue(item.additionalProperties, CALORIE);
  // `price` bypasses `when`, so festive cards can show it. `energy` comes from the content in both
  // designs, `calories` from the item's properties and only in the new one.
  return {
    design,
    isAvailable,
    hasBottom,
    name: !nextAvailableTime,
    description: isFromPlp && when(describes, hasBottom && card.showDescription),
    price: isAvailable && (localized ? hasPrice : Boolean(card.showPriceForNonLocalized)),
    basePrice: !isNew || flags.showStrikeOffPrice !== false,
    energy: when(true, showCalories) ? aboveZero(content?.caloricValue) : '',
    calories: when(false, showCalories) ? aboveZero(calories) : '',
    discount: when(false, flags.showDiscount) ? String(content?.discountDescription ?? '') : '',
    foodType: when(plp.showFoodType, hasBottom && showVegButton),
    serves: when(true, hasBottom && showServing) ? aboveZero(content?.serves) : '',
    unavailable: !isNew && isNotAvailable && !nextAvailableTime,
    nextAvailableTime: isNew ? '' : nextAvailableTime,
    heart: design === 'classic' && isFromPlp && Boolean(plp.showFavouriteIcon),
  };
}

/** What can be pressed on a card. */
export function cardControls(
  { item, isNotAvailable, nextAvailableTime }: CardFacts,
  setting: CardSetting,
) {
  const { plp, PlpProductCard: card, flags, isEvent } = setting;
  const isNew = designOf(setting) === 'new';
  const isAvailable = !isNotAvailable && !nextAvailableTime;
  // A missing flag keeps the plus; only an explicit `false` moves adding to the picture.
  const pictureAdds = isNew && flags.showAddToCartPlusIcon === false;
  // A dish with just a later time passes the first test, so its button is offered, and
  // `ProductListingAddToCartIfEnabled` draws it disabled.
  const offersAdd =
    (plp.showAddtoCartBtn && !isNotAvailable) || (isEvent && card.showAddtoCartBtnForEvent);
  const isAddHidden = (card.plp_HideAddToCartButton ?? false) !== false;
  const moreInfo = Boolean(
    isNew && flags.showMoreInfoButton && (plp.navigateToPDP || item.customizable),
  );
  // The whole card opens the page only when neither a more-info button nor the tenant's add button
  // is there to compete for the press.
  return {
    wholeCard: Boolean(plp.navigateToPDP && !moreInfo && !plp.showAddtoCartBtn && isAvailable),
    picture: pictureAdds,
    addToCart: Boolean(offersAdd) && !pictureAdds && !isAddHidden,
    moreInfo,
  };
}

/** The products of a deal, with how many of each it allows. */
export interface ProductsData {
  items?: { itemId?: string | number; maxQuantity?: unknown; max?: unknown }[];
}

/**
 * `Number` turns null and '' into 0, which would read as a maximum of zero, so both become
 * undefined first.
 */
function toNumberOrUndefined(value: unknown): number | undefined {
  const number = value === null || value === '' ? NaN : Number(value);
  return Number.isFinite(number) ? number : undefined;
}

/**
 * Ids are compared as text because a deal may give numbers: `{ itemId: 12, max: '3' }` yields 3
 * for product '12'. `maxQuantity` wins over `max`, even when it is 0.
 */
export function getProductMaxQuantity(productsData: ProductsData | undefined, productId: string) {
  const entry = productsData?.items?.find(({ itemId }) => String(itemId) === productId);
  return toNumberOrUndefined(entry?.maxQuantity ?? entry?.max);
}
