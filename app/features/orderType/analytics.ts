/*
 * Logs the analytics events for choosing an order type, keeping or changing the order settings,
 * and starting an order. The functions take the state or the store from their caller, turn it into
 * '%…%' placeholders and pass these to `logEvent`. Starting an order logs several events in a row,
 * the last of them depending on a tenant option.
 */
import { changeStoreAnalyticEvent, EventType, logEvent } from '@/analytics';
import { getStoreId } from '@/features/stores';
import type { StoreRecord } from '@/records/store';
import { selectBasket, selectIsLocalized, selectIsLoggedIn, selectStore } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { capitalizeWords } from '@/utils/language/texts';
import { captalizeParams } from '@/utils/ordering/dispositions';

const OTHER = { '%eventType%': EventType.Other };

export const logPlain = (name: 'startOrder' | 'localisationStart' | 'storeClose') =>
  logEvent(name, OTHER);

export function logOrderType(orderType: string, state: RootState): void {
  // A member without a store is logged as 'non lo-member', a guest with one as 'lo-guest'.
  const who = selectIsLoggedIn(state) ? 'lo-member' : 'lo-guest';
  logEvent('selectOrderType', {
    ...OTHER,
    '%OrderType%': captalizeParams(orderType),
    '%userType%': selectIsLocalized(state) ? who : `non ${who}`,
  });
}

export const analyticsCall = (storeId: string, orderType: string) =>
  logEvent('ChangeOrderSettings', {
    ...OTHER,
    '%storeID%': storeId,
    '%disposition%': captalizeParams(orderType),
  });

export function analyticsCallKeepOrder(
  orderType: string,
  storeName: string,
  store: StoreRecord,
  isChanged: boolean,
): void {
  // A store without addresses is still logged, with these three left empty.
  const { pinCode = '', state = '', city = '' } = store.addresses?.[0]?.address ?? {};
  logEvent('keepOrderSettings', {
    ...OTHER,
    '%keepOrder%': isChanged ? 'Change' : 'Keep It',
    '%storeID%': getStoreId(store),
    '%storeName%': storeName,
    '%postCode%': pinCode,
    '%state%': state,
    '%city%': city,
    '%disposition%': captalizeParams(orderType),
  });
}

/** `before` is the state at the press, which still holds the order that is being left. */
export function logOrderStart(
  store: StoreRecord,
  orderType: string,
  before: RootState,
  isMapView = false,
  localisationType = 'manual',
): void {
  const [basket, held] = [selectBasket(before), selectStore(before)];
  // The held store's addresses stand in only when the new store has no list of them; an empty list
  // does not fall back. `city` has no default here, so `capitalizeWords` may get undefined.
  const {
    pinCode = '',
    state = '',
    city,
  } = (store.addresses ?? held?.addresses)?.[0]?.address ?? {};
  const common = { ...OTHER, '%postLocalisation%': 'true', '%storeID%': getStoreId(store) };
  // The order being left is described by its basket first, and by the held store where the basket
  // lacks the store or the service.
  changeStoreAnalyticEvent(
    selectIsLocalized(before),
    basket?.store?.storeId ?? held?.id,
    store,
    orderType,
    basket?.service ?? held?.service,
  );
  logPlain('startOrder');
  logEvent('localisationFinish', {
    ...common,
    '%disposition%': captalizeParams(orderType),
    '%postCode%': pinCode,
    '%city%': capitalizeWords(city),
    '%state%': state,
    '%storeName%': store.summary?.name,
    '%localisationType%': localisationType,
  });
  const { storeSearch } = before.tenantReducer.componentOptions.app;
  // A missing option counts as true, so only an explicit false leaves this event out.
  if (storeSearch.callLocalisationViewEventOnStartOrder ?? true) {
    logEvent('localisationView', {
      ...common,
      '%viewType%': isMapView ? 'Map View' : 'List View',
      '%orderType%': captalizeParams(orderType),
    });
  }
}
