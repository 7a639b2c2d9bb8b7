import { CHOOSE_DISPOSITIONS } from '@/config/appConstants/orders';
import type { TenantRecord } from '@/config/tenants';
import type { OrderContext, StoreRecord } from '@/records/store';

import { translate } from '../language/translation';

/** The order type that a text of the screen stands for. */
export function getDispositionType(word: string): string {
  switch (word) {
    case translate('delivery'):
      return 'delivery';
    case translate('takeAway'):
      return 'pickup';
    case translate('dineIn'):
      return 'dine-in';
    case 'event':
      return 'event';
    default:
      return '';
  }
}

/** The text of an order type; plainly, "takeaway" is not translated. */
export function getDisplayDispositionType(disposition: string, isPlain = false): string {
  switch (disposition) {
    case 'delivery':
      return translate('delivery');
    case 'pickup':
      return isPlain ? 'takeaway' : translate('takeAway');
    case 'dine-in':
      return translate('dineIn');
    case 'event':
      return translate('festiveOrdering');
    default:
      return '';
  }
}

type OrderTypes = Partial<
  Pick<TenantRecord, 'isDineInDispositionOptionEnabled' | 'isSpecialEventEnabled'>
>;

/** Whether a country takes orders of this type. */
export function takesOrderType(disposition: string, tenant: OrderTypes): boolean {
  switch (disposition) {
    case 'dine-in':
      return Boolean(tenant.isDineInDispositionOptionEnabled);
    case 'event':
      return Boolean(tenant.isSpecialEventEnabled);
    default:
      return true;
  }
}

/** The word that analytics uses for an order type. */
export function captalizeParams(disposition: string): string | undefined {
  return CHOOSE_DISPOSITIONS[disposition];
}

/** The order context as the action that stores it carries it. */
export function getDispositionPayload({
  disposition,
  store,
  fulfillment,
  geolocationResult,
}: Partial<OrderContext>) {
  return [{ disposition }, { store }, { fulfillment: { ...fulfillment } }, { geolocationResult }];
}

/** A store for analytics events. (`getStoreDetails` of `features/stores` requests a store.) */
export function getStoreDetails(
  store: Partial<StoreRecord> | null | undefined,
  entities: Record<string, string> | null = {},
) {
  const { name, summary, addresses } = store ?? {};
  const english = Array.isArray(name)
    ? name.find(({ lang }) => lang === 'en-US')?.value
    : undefined;
  return {
    storeName: english || summary?.name || '',
    storeId: store?.id || store?.storeId,
    storeCity: addresses?.[0]?.address?.city ?? '',
    storeEntity: entities?.[summary?.posType ?? ''],
  };
}
