import type { Dispatch } from 'redux';

import { pause } from '@/auth/pause';
import { sharedConstants } from '@/config/sharedConstants';
import { currentState } from '@/domain/selectors';
import { haveEqualLines, isSameDoor } from '@/features/addresses';
import type { OrderWanted } from '@/features/orderType';
import { getStoreDetails, refusesStores, statusRequestFor } from '@/features/stores';
import type { Order } from '@/records/order';
import type { OrderPlace, SavedAddress } from '@/records/place';
import type { StoreDetails, StoreRecord } from '@/records/store';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { getAddressLines, getCityAddress } from '@/utils/places/addressTexts';
import { readPoint } from '@/utils/places/geohash';
import { isOtherHouse } from '@/utils/places/sameAddress';

import { getReOrderAccepted, getReorderStoreStatus } from '../actions';

/** A past order, and where and how it shall be repeated: a parameter of the screen that repeats it. */
export interface Reorder extends Pick<OrderWanted, 'store' | 'orderType' | 'places'> {
  order: Order;
}

export interface ReorderParams {
  /** Names the screen on which the reorder began. */
  buttonFlow?: string;
  orderName?: string;
}

/** The route to which closing a reorder leads, and the name of the list that it came from in its events. */
export function originOf(buttonFlow = ''): { route: string; listName: string } {
  if (buttonFlow === sharedConstants.occasionpage) {
    return {
      route: popUpNavigation.ModelFavouriteMenu,
      listName: sharedConstants.accountMyFavourites,
    };
  }
  return buttonFlow === sharedConstants.orderhistorypage
    ? { route: popUpNavigation.ModalOrderHistory, listName: sharedConstants.accountOrderHistory }
    : { route: tabNavigation.Home, listName: sharedConstants.homePageOrderHistory };
}

const propertyOf = ({ customProperties }: Order, name: string) =>
  String(customProperties?.find(({ key }) => key === name)?.value ?? '');

/** Where a past delivery went. If its address is saved, the member may have moved the pin since. */
export function placesOf(order: Order, saved: SavedAddress[] = []): OrderPlace[] {
  const { service, deliveryAddress: ordered } = order;
  if (service !== 'delivery' || !ordered) return [];
  const { location } =
    saved.find(
      // In the same words it is the same address, however far its pin was moved.
      (address) =>
        address.name === ordered.name &&
        (haveEqualLines(address.addressLines, ordered.addressLines) ||
          (isSameDoor(address.addressLines, ordered.addressLines) &&
            !isOtherHouse(address, ordered))) &&
        readPoint(address.location)?.latitude,
    ) ?? ordered;
  const deliveryAddress = { ...ordered, location };
  const point = readPoint(location);
  const street = propertyOf(order, 'street_no');
  const inOneLine = `${getAddressLines(deliveryAddress.addressLines)}, ${getCityAddress(deliveryAddress)}`;
  return [
    {
      formatted_address: propertyOf(order, 'formatted_address') || inOneLine.replace(', ,', ','),
      place_id: propertyOf(order, 'place_id'),
      // Without a part, nobody takes the address for that of a whole street: it was delivered to.
      address_components: street
        ? [{ types: ['street_number'], long_name: street, short_name: street }]
        : [],
      ...(point && { geometry: { location: { lat: point.latitude, lng: point.longitude } } }),
      deliveryAddress,
      isHome: true,
    },
  ];
}

/**
 * A past order's store as it is today: it may have moved since. What is not known today is taken from the
 * order.
 */
const storeToday = (
  id: string,
  { store, service }: Order,
  { name = [], addresses = [], location }: Partial<StoreDetails> = {},
  { summary }: StoreRecord = {},
): StoreRecord => ({
  id,
  storeId: id,
  service,
  name: name.length > 0 ? name : [{ lang: '', value: store?.name ?? '' }],
  addresses: addresses.length > 0 ? addresses : store?.address && [{ address: store.address }],
  location: location ?? store?.location,
  summary: summary && { ...summary, name: summary.name || store?.name },
});

type PastOrder = Order & { storeId?: string };

const storeIdOf = ({ store, storeId }: PastOrder): string => store?.storeId || storeId || '';

/** A history may not say where an order was placed: nobody can place it again then. */
export const canBeRepeated = (past: Order): boolean => storeIdOf(past) !== '';

/** Few stores move: after so long the past order's address will do. */
const DETAILS_MILLIS = 3000;

let lastPress = 0;

/** Notes a press that has to do with ordering again. The answer tells later whether it was the last one. */
export function pressed(): () => boolean {
  const press = ++lastPress;
  return () => press === lastPress;
}

/**
 * Asks for the store's status and the order, and opens the reorder, unless the customer has pressed
 * another such button meanwhile. Neither the cart nor the order in hand is changed yet.
 */
export async function startReorder(
  dispatch: Dispatch,
  past: PastOrder,
  { sendsDropoff, ...params }: ReorderParams & { sendsDropoff: boolean },
  isWanted: () => boolean,
): Promise<void> {
  const isLast = pressed();
  const {
    tenantReducer: { tenantId },
    profileReducer: { customerId = '', savedAddresses },
  } = currentState();
  const storeId = storeIdOf(past);
  const { service } = past;
  const question = sendsDropoff
    ? statusRequestFor(storeId, service, placesOf(past, savedAddresses)[0])
    : { storeId, channel: 'app', service };
  const detailsAsked = answerTo<StoreDetails>(dispatch, getStoreDetails({ storeId, tenantId }));
  const patience = pause(DETAILS_MILLIS);
  const status = await answerTo<StoreRecord[]>(
    dispatch,
    getReorderStoreStatus([question], tenantId),
  );
  // From a store that takes no orders any more, the reorder can still move to another.
  if (!status.ok && !refusesStores(status.response)) return;
  const read = await answerTo<Order>(
    dispatch,
    getReOrderAccepted({ tenantId, orderId: past.id, customerId }),
  );
  if (!read.ok) return;
  const details = await Promise.race([detailsAsked, patience]);
  if (!isLast() || !isWanted()) return;

  const order = read.response;
  const store = storeToday(
    storeId,
    order,
    details?.ok ? details.response : undefined,
    status.ok ? status.response[0] : undefined,
  );
  const places = placesOf(order, savedAddresses);
  const reorder: Reorder = { order, store, orderType: service, places };
  navigation.navigateToPopup(popUpNavigation.ModalQuickReOrder, {
    ...params,
    orderId: order.id,
    reorder,
  });
}
