import type { TenantRecord } from '@/config/tenants';
import { getChangeCTA, getStoreName } from '@/features/orderType';
import { isPastLastOrder, onlineOrderUnavailable } from '@/features/stores';
import type { StoreRecord } from '@/records/store';
import { translate } from '@/utils/language/translation';
import { takesOrderType } from '@/utils/ordering/dispositions';
import { checkIfUnvailLessThanOperatingCloseHour } from '@/utils/time/requestedTime';

/** Whether the store keeps the order from being repeated, and what there is to say about it. */
export function reorderStoreClosed(store: StoreRecord, service: string, tenant: TenantRecord) {
  const blocked = (errorMsg: string) => ({ reOrderStoreClosed: true, errorMsg });
  const name = getStoreName(store, tenant.showStoreDisplayName);
  // There the page offers no other store.
  const staysAtStore = tenant.componentOptions.app.quickReorder.createBasketOnLoad;
  // Where the address decides the store, the customer cannot choose another.
  const links = getChangeCTA({ params: {}, orderType: service, tenant, isReorder: true });
  const elsewhere = (text: string) =>
    blocked(links.store ? text : translate('reorderNoDelivery', { store: name }));
  if (!store.summary) {
    return staysAtStore || !takesOrderType(service, tenant)
      ? blocked(translate('dispositionUnavalMsg').replace('%disposition%', translate(service)))
      : elsewhere(translate('reorderStoreGone', { store: name }));
  }
  if (store.summary.status?.currentStatus !== 'CLOSED' && !isPastLastOrder(store.summary))
    return { reOrderStoreClosed: false, errorMsg: '' };
  if (staysAtStore) {
    return blocked(`${translate('sorry')} ${name} ${translate('currentlyClosed')}`);
  }
  if (!checkIfUnvailLessThanOperatingCloseHour(store, tenant, service)) {
    return elsewhere(translate('storeClosedError').replace('$storeName', () => name));
  }
  return onlineOrderUnavailable(store.summary.status.message)
    ? elsewhere(translate('reorderStorePaused', { store: name }))
    : { reOrderStoreClosed: false, errorMsg: translate('storeClosedAndPickUpApplied') };
}

export const unavailableItemsText = (count = 0): string =>
  count > 1 ? translate('sorryUnaval') : count ? `${count} ${translate('oneItemUnaval')}` : '';

/** Whether all of the order is in the cart; otherwise what is not. */
export const inCartText = (missing: string[] = []): string =>
  missing.length
    ? translate('leftOutOfCart', { names: missing.join(', ') })
    : translate('noteItemsAdded');

export const changedCostText = (count = 0): string =>
  count ? `${count} ${translate(count > 1 ? 'changedPriceItems' : 'changedItemOneItem')}` : '';
