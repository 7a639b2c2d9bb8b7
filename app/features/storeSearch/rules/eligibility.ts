import { sharedConstants } from '@/config/sharedConstants';
import type { TenantRecord } from '@/config/tenants';
import { getFilteredStores } from '@/features/addresses';
import {
  type ErrorKind,
  getIsOpenToday,
  getOpenLater,
  isInArea,
  ofApp,
  onlineOrderUnavailable,
} from '@/features/stores';
import type { Point } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import {
  checkAndProceed,
  getDayPartDriveTime,
  getSortedNearbyStores,
} from '@/utils/places/geoToSearch';
import { isStoreOpen } from '@/utils/time/requestedTime';

/* Which stores a search keeps, step by step. */

const { delivery, pickup, dineIn } = sharedConstants;

/** How a search, or a step of it, ends. A list is never empty. */
export type Found = { stores: StoreRecord[]; error?: never } | { stores?: never; error: ErrorKind };

const offers = (store: StoreRecord, orderType: string) =>
  ofApp(store.availableServicesPerChannel).some(({ services }) => services.includes(orderType));

/** The order types to propose when no store offers the chosen one. */
const checkOtherDispositions = (orderType: string) => [
  orderType === delivery ? pickup : delivery,
  dineIn,
];

export function noStoreError(orderType: string, { componentOptions }: TenantRecord): ErrorKind {
  if (orderType !== delivery) return 'noStoresFound';
  return componentOptions.app.storeSearch.autoSelectDeliveryStoreIfMultipleStores
    ? 'noStoresWithSwitchDisposition'
    : 'noStoresWithSelectedDisposition';
}

const DEFAULT_NO_OF_STORES = 10;

/** No country means to show no store at all, so "0" counts as not set. */
export const getNoOfStores = (orderType: string, tenant: TenantRecord): number =>
  Number(
    orderType === delivery
      ? tenant.storeSearch.numOfStoresToShowDelivery
      : tenant.storelocatormaxreturncount,
  ) || DEFAULT_NO_OF_STORES;

function limitsOf(disposition: string, { storeSearch }: TenantRecord) {
  const { maxDeliveryDistanceMtrs, maxPickupDistanceMtrs, maxDriveTimeMins } = storeSearch;
  return {
    disposition,
    driveTime: maxDriveTimeMins,
    distanceInMtrs: disposition === delivery ? maxDeliveryDistanceMtrs : maxPickupDistanceMtrs,
  };
}

/** The nearest of all found stores that can serve this order type, as many as the country asks at first. */
export function chooseStores(
  allStores: StoreRecord[],
  point: Point,
  orderType: string,
  tenant: TenantRecord,
  most = getNoOfStores(orderType, tenant),
): Found {
  const candidates: StoreRecord[] = allStores.filter(getFilteredStores);
  const valid = candidates.filter((store) => offers(store, orderType));
  const offersOther = (store: StoreRecord) =>
    checkOtherDispositions(orderType).some((other) => offers(store, other));
  if (valid.length === 0 && candidates.some(offersOther)) {
    return { error: 'noStoresWithSelectedDisposition' };
  }

  const noOfStores = tenant.componentOptions.app.storeSearch.isSendEntireStoreAsPayloadInStatusApi
    ? valid.length
    : most;
  const near =
    orderType === delivery && tenant.ispolygonrequired
      ? checkAndProceed({
          from: point,
          stores: valid.filter((store) => isInArea(store, point)),
          filterNearByStores: false,
        })
      : checkAndProceed({ from: point, stores: valid, noOfStores, ...limitsOf(orderType, tenant) });
  return near?.length
    ? { stores: near.slice(0, noOfStores) }
    : { error: noStoreError(orderType, tenant) };
}

/** Of stores whose road distance is known, those that deliver so far; the shortest drive first. */
export const withinDrive = (stores: StoreRecord[], tenant: TenantRecord): StoreRecord[] =>
  getSortedNearbyStores({
    stores,
    numberOfStores: stores.length,
    isDriveTimeFromAdminPortal: tenant.storeSearch.isDriveTimeFromAdminPortal,
    ...limitsOf(delivery, tenant),
  }) ?? [];

/** Whether a store can take an order, now or later. */
function checkIfStoreIsOpen(
  orderType: string,
  { summary }: StoreRecord,
  { componentOptions }: TenantRecord,
): boolean {
  const { futureDates, scheduled } = summary?.timings ?? {};
  if (orderType !== delivery) return Boolean(scheduled);
  if (futureDates?.length) return true;
  return componentOptions.app.scheduledDelivery.showStoreCardForClosedStore
    ? Boolean(scheduled)
    : Boolean(scheduled?.periods?.length) && getIsOpenToday(summary);
}

/** Whether a store's status says enough to list it. */
function getAvailableBySummeryForStore(
  store: StoreRecord,
  orderType: string,
  tenant: TenantRecord,
): boolean {
  const { status, menu, timings, orderingAttribute } = store.summary ?? {};
  const isComplete =
    menu?.catalogs?.length &&
    timings?.operatingHours?.length &&
    timings.futureDates &&
    timings.asap;
  if (!isComplete) return false;
  if (orderType === delivery && tenant.componentOptions.app.storeSearch.checkStoreOperatingStatus) {
    const opensLater = timings.futureDates.length > 0 && Boolean(timings.futureScheduled);
    const isWorking = status?.currentStatus !== 'CLOSED' || opensLater;
    return isWorking && checkIfStoreIsOpen(orderType, store, tenant);
  }
  const needsAsap = orderType === dineIn && tenant.dineInAsapCheck;
  return Boolean(status?.currentStatus && (!needsAsap || orderingAttribute?.isAsapOrder));
}

const driveSeconds = ({ distance }: StoreRecord) =>
  typeof distance === 'object' ? Number(distance.duration.value) : 0;

/** Of the stores with their status, those that the customer sees. */
export function listable(stores: StoreRecord[], orderType: string, tenant: TenantRecord) {
  const { isDriveTimeFromAdminPortal } = tenant.storeSearch;
  const isInTime = (store: StoreRecord) =>
    !isDriveTimeFromAdminPortal || driveSeconds(store) <= getDayPartDriveTime(store) * 60;
  return stores.filter(
    (store) => getAvailableBySummeryForStore(store, orderType, tenant) && isInTime(store),
  );
}

/**
 * Whether a store brings food to somebody who orders now. One that is closed tonight does where the country
 * takes orders for later, one that is closed for weeks does not.
 */
export function delivers(store: StoreRecord, { componentOptions }: TenantRecord): boolean {
  const { status, timings } = store.summary ?? {};
  if (!isOrderable(store)) return false;
  if (isStoreOpen(store)) return true;
  const isSchedulable =
    componentOptions.app.scheduledDelivery.allowScheduleOrderForDispositions.includes(delivery);
  const hasTimes = Boolean(timings?.futureDates?.length) || getIsOpenToday(store.summary);
  return isSchedulable && hasTimes && !onlineOrderUnavailable(status?.message);
}

/** Takes orders for later, or still has a slot today. */
export function isOrderable({ summary }: StoreRecord): boolean {
  const { openToday, showSchedule } = getOpenLater(summary);
  return openToday || showSchedule;
}
