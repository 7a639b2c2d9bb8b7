/*
 * Reports what customers do with their favourites: dishes that are listed, dishes of an opened
 * favourite order, and a dish that was put in the basket. The functions read tenant and menu from
 * the current state at the time of the call, so they work outside components. Both view reports
 * mark their dishes in the analytics slice, which the list report consults before it logs.
 */
import { analyticsDataPersistAction, logEvent, ProductActionType } from '@/analytics';
import { sharedConstants } from '@/config/sharedConstants';
import { currentState } from '@/domain/selectors';
import { selectMenuItem } from '@/features/menu';
import type { Basket } from '@/records/basket';
import type { OrderedItem } from '@/records/order';
import type { FavouriteItem } from '@/records/profile';
import { cartItemsListName } from '@/store/appState';
import { dispatchPlain } from '@/utils/sharedState';

import { priceBeforeTax } from './rules';

const LIST = 'Favourites';

const categoryOf = (id: string) => selectMenuItem(currentState(), id)?.categoryName;
/**
 * A missing amount counts as 0, and a factor that is missing or 0 becomes 1, so that nothing is
 * divided by zero. With a factor of 100, 1250 becomes 12.5.
 */
const inMajorUnits = (minor = 0) =>
  minor / (currentState().tenantReducer.currencyConversionFactor || 1);
const entryOf = (id: string, name = '') => ({
  item_id: id,
  item_name: name,
  item_category: categoryOf(id),
  item_list_name: LIST,
});
const markSeen = (id: string) =>
  dispatchPlain(analyticsDataPersistAction({ favouriteViewItems: id }));

/** Reports each dish once in a run of the app. */
export function callFavouriteMenuAnalytics({ id, name, customProperties }: FavouriteItem): void {
  const { analyticsReducer, tenantReducer } = currentState();
  // The mark is set at the end of this function, after the event has been logged. Opening a
  // favourite order sets the same mark, so a dish seen there is covered by this check as well.
  if (analyticsReducer.favouriteViewItems.includes(id)) return;
  const price = tenantReducer.displayPriceWithoutTax
    ? inMajorUnits(priceBeforeTax(customProperties))
    : 0;
  logEvent('logViewItemList', {
    '%item_list_name%': LIST,
    '%items%': [{ ...entryOf(id, name), quantity: 1, price }],
  });
  markSeen(id);
}

/** The lines of a favourite order that has been opened. */
export function onViewItemAnalyticsEvents(items: OrderedItem[] = []): void {
  // There is no check for earlier reports here: each opening logs one event per line again, even
  // for dishes already marked.
  for (const { id, name, price, quantity } of items) {
    logEvent('logCommerceEvent', {
      '%item_list_name%': sharedConstants.accountMyFavourites,
      '%item_name%': name,
      '%item_id%': id,
      '%item_category%': categoryOf(id) ?? 'NA',
      '%price%': inMajorUnits(price),
      '%value%': inMajorUnits(price),
      '%item_quantity%': quantity,
      '%currency%': currentState().tenantReducer.currencyShortName,
    });
    markSeen(id);
  }
}

export function analyticsForSelectedItem({ foodLines }: Basket, id: string): void {
  // Takes the first line with this dish, even if the basket holds several. Without such a line
  // nothing is logged and the list name stays as it was.
  const line = foodLines.find(({ item }) => item.id === id);
  if (!line) return;
  const { currencyShortName: currency, displayPriceWithoutTax } = currentState().tenantReducer;
  // Tenants that show prices without tax report the price of one unit; the others report the
  // amount of the line.
  const value = inMajorUnits(displayPriceWithoutTax ? line.item.unitPrice : line.amount);
  const entry = entryOf(id, line.item.name);
  // Set before the event is logged, so the list name is already in the state by then.
  dispatchPlain(cartItemsListName(LIST));
  logEvent('logAddToCart', {
    '%currency%': currency,
    '%value%': value,
    '%item_id%': id,
    '%item_name%': line.item.name,
    '%quantity%': line.quantity,
    '%product_action_type%': ProductActionType.AddToCart,
    '%items%': [{ ...entry, quantity: 1 }],
  });
}
