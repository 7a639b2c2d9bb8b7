/*
 * Sends analytics for a product under the id of its first item. The shared state is asked whether
 * that id was seen before; if not, the id is dispatched to it first and the events follow. Every
 * reported product gets the list event, and a commerce event comes before it when the caller asks
 * for one.
 */
import { logEvent } from '@/analytics';
import { analyticsDataPersistAction } from '@/analytics/impressions';
import { currentState } from '@/domain/selectors';
import type { MenuProduct } from '@/records/menu';
import { getKeyValue } from '@/utils/ordering/itemProperties';
import { currencyFormatWithoutSymbol } from '@/utils/ordering/prices';
import { dispatchPlain } from '@/utils/sharedState';

/** Reports a dish that has come into sight, once in a run of the app. */
export function logImpression(product: MenuProduct, category: string, isCommerce: boolean): void {
  const { analyticsReducer, tenantReducer: tenant } = currentState();
  const [{ id, availability, additionalProperties }] = product.items;
  const { name } = product;
  // A product without a name leaves before its id is recorded, so it can still be reported later.
  if (!name || analyticsReducer.plpViewItems.includes(id)) return;
  dispatchPlain(analyticsDataPersistAction({ plpViewItems: id }));

  // A missing or unreadable price turns into NaN, which `|| 0` replaces by 0 before formatting.
  const price = currencyFormatWithoutSymbol(
    Number(
      tenant.displayPriceWithoutTax
        ? getKeyValue(additionalProperties, 'pricewithouttax')
        : availability?.[0]?.price,
    ) || 0,
    tenant.currencyConversionFactor,
  );
  if (isCommerce) {
    logEvent('logCommerceEvent', {
      '%item_list_name%': category,
      '%item_name%': name,
      '%item_id%': product.id,
      '%item_category%': category,
      '%price%': price,
      '%value%': price,
      '%item_quantity%': 1,
      '%currency%': tenant.currencyShortName ?? '',
    });
  }
  // Carries the first item's id, whereas the commerce event carries the product's own.
  logEvent('logViewItemList', {
    '%item_list_name%': category,
    '%items%': [{ item_id: id, item_name: name, price, item_category: category, quantity: 1 }],
  });
}
