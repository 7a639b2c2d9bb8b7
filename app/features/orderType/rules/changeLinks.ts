import type { Situation } from './schedule';
import { isFavouritePickup } from './scheduleParams';

/** Which rows of the schedule screen offer a change. */
export function getChangeCTA({ params, orderType, tenant, isReorder }: Omit<Situation, 'now'>) {
  const { quickReorder: again, scheduledDelivery } = tenant.componentOptions.app;
  const isDelivery = orderType === 'delivery';
  const mayLeaveStore =
    again.restaurantChangeRequired &&
    (!isDelivery ||
      (again.restaurantChangeRequiredForDelivery && scheduledDelivery.showChangeCTAForRestaurant));
  return {
    orderType:
      isReorder || isFavouritePickup(params, tenant)
        ? Boolean(again.orderTypeChangeRequired)
        : true,
    address: !isReorder || Boolean(again.locationChangeRequired),
    // Where the address decides the store, there is none to choose.
    store: !(isDelivery && tenant.enableAddressLocalisation) && (!isReorder || mayLeaveStore),
  };
}
