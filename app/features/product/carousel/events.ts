/*
 * Sends the analytics events for a card that is seen, opened or added. Products are described in
 * two shapes, one with percent-signed keys for the event itself and one as an entry of an item
 * list. State is read at the moment of the call and not through hooks, so the functions can run
 * inside press handlers. The add event is sent before the order is touched, so it counts presses
 * and not successful additions.
 */
import {
  AnalyticsProviders,
  getCategoryName,
  getItemVariant,
  logEvent,
  ProductActionType,
} from '@/analytics';
import { NA } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import { selectFlatMenu } from '@/features/menu';
import { selectBasket, selectDisposition } from '@/store/selectors';

import { inMajorUnits } from '../page/events';
import { addonAddToCartAnalytics } from '../quickAdd/events';
import type { ProductItem } from '../rules/records';

/** Where a card stands. */
export interface Placement {
  /** The name of the screen's route. */
  route?: string;
  /** Under a product, on its page or on the menu. */
  isFromPdp?: boolean;
  isPLPUpsell?: boolean;
  /** That product. */
  selectedItem?: ProductItem;
  /** All cards of the carousel. */
  addonItems?: ProductItem[];
}

const FEATURED = 'Featured Products';

/**
 * A product without availability, or without a price in its first entry, counts as 0. The events
 * convert the figure with inMajorUnits, while useCardPresses passes it on unconverted.
 */
export const firstPriceOf = (product: ProductItem): number => product.availability?.[0]?.price ?? 0;

/**
 * The category is looked up in the menu as it stands at the call, so the same product can be
 * described differently after another menu has loaded.
 */
const described = ({ id, name = '' }: ProductItem) => ({
  '%item_id%': id,
  '%item_name%': name,
  '%item_category%': getCategoryName(id, { flatResponse: selectFlatMenu(currentState()) }),
  '%item_list_name%': 'PDP - Upsell',
  '%quantity%': 1,
});

/**
 * The one list name fills both the category and the list: NA when a card is opened, FEATURED when
 * it is added.
 */
const entryOf = ({ id, name = '' }: ProductItem, list: string) => ({
  item_id: id,
  item_name: name,
  item_category: list,
  item_list_name: list,
  quantity: 1,
});

export const logImpression = (product: ProductItem) =>
  logEvent('productImpressionsEvent', {
    ...described(product),
    '%price%': inMajorUnits(firstPriceOf(product)),
  });

export function logCardOpened(product: ProductItem): void {
  // Opening a card sends two events, this one with an item list and the next with the flat
  // description.
  logEvent('logSelectItem', {
    '%item_list_id%': NA,
    '%item_list_name%': FEATURED,
    '%content_type%': NA,
    '%items%': [entryOf(product, NA)],
  });
  // Kept in a variable because its category is needed twice, in the description and as the id of
  // the list.
  const description = described(product);
  logEvent('selectItem', {
    ...description,
    '%content_type%': 'cap',
    '%item_list_id%': description['%item_category%'],
    '%product_action_type%': ProductActionType.Click,
    '%value%': inMajorUnits(firstPriceOf(product)),
  });
}

export function logCardAdd(product: ProductItem, placement: Placement): void {
  // Basket, menu, currency and disposition all come from this one snapshot, so they belong to the
  // same moment.
  const state = currentState();
  const cartData = selectBasket(state);
  const itemMap = selectFlatMenu(state).itemMapById ?? {};
  const currency = state.tenantReducer.currencyShortName;
  const price = inMajorUnits(firstPriceOf(product));
  // Only the first discount line is reported. Without a basket or without lines it is undefined
  // and the coupon becomes an empty string.
  const [discount] = cartData?.discountLines ?? [];
  const coupon = discount?.couponCode || discount?.paymentDiscountCode || '';
  const entry = entryOf(product, FEATURED);
  // The discount is scaled by 0.01 and written with two decimals, so a total of 150 gives '1.50'.
  // The index is the product's place among the keys of the menu map, '-1' if it is not there.
  logEvent(
    'logAddToCart',
    {
      '%currency%': currency,
      '%value%': price,
      '%item_id%': entry.item_id,
      '%item_name%': entry.item_name,
      '%quantity%': 1,
      '%product_action_type%': ProductActionType.AddToCart,
      '%disposition%': selectDisposition(state),
      '%couponCode%': coupon,
      '%items%': [entry],
      '%fullstoryItems%': {
        ...entry,
        item_list_id: product.categoryId ?? '',
        index: String(Object.keys(itemMap).indexOf(product.id)),
        item_variant: getItemVariant(product.modgrps),
        currency,
        price,
        coupon,
        discount: ((cartData?.discountTotal ?? 0) * 0.01).toFixed(2),
      },
    },
    { excludeProviders: placement.isPLPUpsell ? [AnalyticsProviders.FullStory] : [] },
  );
  const { addonItems, isFromPdp, selectedItem } = placement;
  const place = isFromPdp ? 'pdp' : 'cart';
  addonAddToCartAnalytics(
    product,
    itemMap,
    { cartData },
    addonItems,
    'upsell',
    place,
    selectedItem,
  );
}
