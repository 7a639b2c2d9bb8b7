import { EventType, logEvent } from '@/analytics';
import type { OrderPlace } from '@/records/place';
import type { MenuLook, StoreRecord } from '@/records/store';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenParams } from '@/routes/params';
import { REORDER_STORE_DISPOSITION } from '@/store/actionTypes';
import { capitalizeWords } from '@/utils/language/texts';
import { captalizeParams } from '@/utils/ordering/dispositions';
import { dispatchPlain, tenantOption } from '@/utils/sharedState';

import { lookAtMenu } from './actions';
import { takesOrdersNow } from './lastOrder';
import { getStoreId } from './rules/storeRecords';
import { setShowVynPage } from './screenActions';

/* The ways from a store to an order. Cards of stores and the page of one store share them. */

type Schedule = NonNullable<ScreenParams['ModalScheduledDelivery']>;

interface StoreChoice {
  storeData: StoreRecord;
  geolocationResult?: OrderPlace[];
  isMapView?: boolean;
}

/** Reports that the customer has settled on a store. */
export function logLocalisationFinish(
  store: StoreRecord,
  disposition: string,
  how: 'manual' | 'auto' = 'manual',
): void {
  const { address } = store.addresses?.[0] ?? {};
  logEvent('localisationFinish', {
    '%postLocalisation%': 'true',
    '%storeID%': getStoreId(store),
    '%disposition%': captalizeParams(disposition),
    '%postCode%': address?.pinCode,
    '%localisationType%': how,
    '%city%': capitalizeWords(address?.city),
    '%storeName%': store.summary?.name,
    '%state%': address?.state,
    '%eventType%': EventType.Other,
  });
}

/** The store's menu, for a look around: the order in hand, its food too, stays as it is. */
export function browseMenu(look: MenuLook): void {
  logLocalisationFinish(look.store, look.orderType === 'delivery' ? 'delivery' : 'pickup');
  dispatchPlain(lookAtMenu(look));
  navigation.navigate(tabNavigation.Order);
}

/** Goes on with a reorder at this store. */
export function openReorder(
  { storeData, geolocationResult, isMapView }: StoreChoice,
  orderType: string,
) {
  const payload = { disposition: orderType, store: storeData, geolocationResult };
  dispatchPlain({ type: REORDER_STORE_DISPOSITION, payload });
  navigation.navigate(popUpNavigation.ModalQuickReOrder, {
    storeData,
    geolocationResult,
    isMapView,
    orderType,
    screenName: popUpNavigation.ModalStoreSelection,
  });
}

interface DeliveryStart extends StoreChoice {
  orderType?: string;
  /** The customer has agreed that the food in the cart goes. */
  clearsCart?: boolean;
  pickedTime?: 'asap' | number;
  reorder?: boolean;
  /** The store was found on the page that looks for stores, not for an order. */
  showMoreInfoFromFindAVyn?: boolean;
  placeName?: string;
  placeID?: string;
  /** What the courier's form knows beyond the place: building, room, district codes. */
  preSelectedAddress?: Schedule['preSelectedAddress'];
}

/** Starts a delivery: as soon as possible where the store can, else at a time to be chosen. */
export function orderNowAu({
  storeData,
  geolocationResult,
  isMapView = false,
  orderType = '',
  clearsCart,
  pickedTime,
  reorder = false,
  showMoreInfoFromFindAVyn = false,
  placeName,
  placeID,
  preSelectedAddress,
}: DeliveryStart): void {
  if (reorder) {
    openReorder({ storeData, geolocationResult, isMapView }, orderType);
    return;
  }
  const { summary } = storeData;
  const isAsapPossible =
    (summary?.orderingAttribute?.isAsapOrder ?? true) && takesOrdersNow(summary);
  logEvent('orderNow');
  dispatchPlain(setShowVynPage(true));
  navigation.navigate(popUpNavigation.ModalScheduledDelivery, {
    storeData,
    geolocationResult,
    isMapView,
    orderType,
    clearsCart,
    pickedTime,
    placeName,
    placeID,
    preSelectedAddress,
    isNavigatedFromFavourited: false,
    ...(showMoreInfoFromFindAVyn
      ? { isNavigateFromFindVynLink: true }
      : { isScheduleOrder: !isAsapPossible }),
  });
}

interface ScheduleStart extends StoreChoice {
  service: string;
  clearsCart?: boolean;
  pickedTime?: 'asap' | number;
  isNavigatedFromFavourited?: boolean;
  localized?: boolean;
  reorder?: boolean;
  isScheduleOrder?: boolean;
  preSelectedAddress?: Schedule['preSelectedAddress'];
}

/** Opens the screen on which the customer chooses a time, or first one for what is still missing. */
export function scheduleOrderNavigation({
  storeData,
  geolocationResult,
  isMapView = false,
  service,
  clearsCart,
  pickedTime,
  isNavigatedFromFavourited = false,
  localized = false,
  reorder = false,
  isScheduleOrder = false,
  preSelectedAddress,
}: ScheduleStart): void {
  const draft = { clearsCart, pickedTime };
  const choice = { storeData, geolocationResult, ...draft, isNavigatedFromFavourited };
  if (isNavigatedFromFavourited) {
    openFavourite({ ...choice, service, localized, isScheduleOrder });
  } else if (reorder) {
    openReorder({ storeData, geolocationResult, isMapView }, service);
  } else {
    navigation.navigate(popUpNavigation.ModalScheduledDelivery, {
      ...choice,
      orderType: service,
      isChanged: false,
      isScheduleOrder: true,
      isChangedTimeAsap:
        service === 'event' || !tenantOption('enableOrderCapacityManagement', false),
      scheduledDateAndTime: {},
      preSelectedAddress,
    });
  }
}

function openFavourite({
  service,
  localized,
  isScheduleOrder,
  ...choice
}: Omit<ScheduleStart, 'reorder' | 'preSelectedAddress'>) {
  const { storeData } = choice;
  const { distance } = storeData;
  const range = tenantOption('storeSearch.boundingBoxSizeMeters', 10_000);
  const isOutOfRange =
    tenantOption(
      'componentOptions.app.accountSettings.navigateToSelectStoreForOutOfRange',
      false,
    ) &&
    localized &&
    service === 'delivery' &&
    Number(typeof distance === 'object' ? distance.distance.value : distance) > range;

  if (isOutOfRange) {
    navigation.navigateToPopup(popUpNavigation.ModalStoreSelection, {
      ...choice,
      orderType: service,
      showSletAVynStores: false,
      isFromOrderModeScreen: false,
      selectedStore: { ...storeData, service, isOutOfRange },
    });
  } else if (localized || tenantOption('storeSearch.shouldNavigateToPickupDisposition', false)) {
    const asksForTime = tenantOption('savedAddressPage.showSelectPickUpTimeText', false);
    navigation.navigateToPopup(popUpNavigation.ModalScheduledDelivery, {
      ...choice,
      orderType: service,
      isScheduleOrder,
      isChangedTimeAsap: asksForTime ? isScheduleOrder : !isScheduleOrder,
      scheduledDateAndTime: {},
      isChanged: false,
    });
  } else {
    navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType, choice);
  }
}

/** Leads the customer on after their basket could not be made. */
export const basketErrorCallback = (localized: boolean): void =>
  navigation.navigate(localized ? tabNavigation.Order : tabNavigation.Home);
