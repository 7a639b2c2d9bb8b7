import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import { isPrecise } from '@/platform/position/precision';
import type { StoreRecord } from '@/records/store';
import { checkIsAsapOrderAvailable } from '@/utils/time/timeSlots';

import type { Place } from './place';

const MOST_CARDS = 10;

const isOpen = ({ summary }: StoreRecord) => summary?.status?.currentStatus === 'OPEN';

/** Favourites first; among them, and among the others, open stores first. */
export function sortStoresForDisplay(stores: StoreRecord[], favouriteIds: string[]): StoreRecord[] {
  const rank = (store: StoreRecord) =>
    (favouriteIds.includes(store.id ?? '') ? 0 : 2) + (isOpen(store) ? 0 : 1);
  return [...stores].sort((a, b) => rank(a) - rank(b)).slice(0, MOST_CARDS);
}

/** Whether the address carries a line for the flat. */
export const hasFlatLine = (place: Place, reorder: boolean, tenant: TenantRecord): boolean =>
  !tenant.mergeLocationStepsEnabled || Boolean(place.known) || reorder;

/** What the customer is asked about an address to which stores deliver; undefined for nothing. */
export function questionAbout(
  place: Place,
  reorder: boolean,
  tenant: TenantRecord,
): 'offer' | 'flat' | undefined {
  const options = tenant.componentOptions.app.storeSearch;
  if (place.isConfirmed) return undefined;
  // Of a rough position only the customer can say whether they live there.
  if (!isPrecise(place.point) && !place.isTakenUnasked) return 'offer';
  if (options.isAutoLocaliseForDelivery) return undefined;
  if (!hasFlatLine(place, reorder, tenant)) return undefined;
  if (place.known) return options.isAdditionalAddressRequired && !place.flat ? 'flat' : undefined;
  return options.skipUseThisAddress || place.isTakenUnasked ? 'flat' : 'offer';
}

/** The store that is opened without asking, where the list leaves the customer no real choice. */
export function automaticChoice(
  stores: StoreRecord[],
  orderType: string,
  { componentOptions, ispolygonrequired }: TenantRecord,
): { store: StoreRecord; isOnlyOne: boolean } | undefined {
  const options = componentOptions.app.storeSearch;
  const store = stores.find(isOpen);
  const isAsapOrder = store?.summary?.orderingAttribute?.isAsapOrder ?? true;
  if (!store || !checkIsAsapOrderAvailable(options.asapFlagFromOloAdminRequired, isAsapOrder)) {
    return undefined;
  }
  const isDelivery = orderType === sharedConstants.delivery;
  const isByArea = isDelivery && ispolygonrequired && options.autoSelectDeliveryStore;
  const isOnlyOne = !isByArea && stores.length === 1 && !options.showStoreListForOneStore;
  const isChosen =
    isByArea || isOnlyOne || (isDelivery && options.autoSelectDeliveryStoreIfMultipleStores);
  return isChosen ? { store, isOnlyOne } : undefined;
}
