import { logEvent } from '@/analytics';
import { analyticsDataPersistAction } from '@/analytics/impressions';
import { currentState } from '@/domain/surroundings';
import type { MenuProduct } from '@/records/menu';
import { getKeyValue } from '@/utils/itemProperties';
import { currencyFormatWithoutSymbol } from '@/utils/prices';
import { dispatchPlain } from '@/utils/sharedState';

/** Reports a dish that has come into sight, once in a run of the app. */
export function logImpression(product: MenuProduct, category: string, isCommerce: boolean): void {
  const { analyticsReducer, tenantReducer: tenant } = currentState();
  const [{ id, availability, additionalProperties }] = product.items;
  const { name } = product;
  if (!name || analyticsReducer.plpViewItems.includes(id)) return;
  dispatchPlain(analyticsDataPersistAction({ plpViewItems: id }));

  const price = currencyFormatWithoutSymbol(
    Number(
      tenant.displayPriceWithoutTax
        ? getKeyValue(additionalProperties, 'pricewithouttax')
        : availability?.[0]?.price,
    ) || 0,
    tenant.currencyConversionFactor,
  );
  const shared = {
    '%item_list_name%': category,
    '%item_name%': name,
    '%value%': price,
    '%currency%': tenant.currencyShortName ?? '',
  };
  if (isCommerce) {
    logEvent('logCommerceEvent', {
      ...shared,
      '%item_id%': product.id,
      '%item_category%': category,
      '%price%': price,
      '%item_quantity%': 1,
    });
  }
  logEvent('logViewItemList', {
    ...shared,
    '%item_id%': id,
    '%items%': [{ item_id: id, item_name: name, price, item_category: category, quantity: 1 }],
    '%quantity%': 1,
  });
}
