/*
 * Builds the table of delivery states, pairing each status word with the flags, text keys and
 * progress step to show for it. Small partial records are spread into one another, and each entry
 * adds its own `status` last. What stands after a spread wins, so an entry can start from a shared
 * stage and change a few fields.
 */
import type { DeliveryState } from '@/config/tenants/types';

const order: Partial<DeliveryState> = { showOrderDetails: true, showAddFav: true };

/** The order with the rider's contact card and the code to hand over. */
export const withRider: Partial<DeliveryState> = {
  ...order,
  displayContactCard: true,
  displayUberContactCard: true,
  displayOTP: true,
};

/**
 * Both states built on this keep progressIndex 1, the step `created` already has; the texts and
 * `assignedStatus` tell them apart from it.
 */
const toRestaurant: Partial<DeliveryState> = {
  ...withRider,
  showdefault: true,
  progressIndex: 1,
  assignedStatus: true,
  title: 'foundDeliveryDriver',
  statusText: 'hasAcceptedToDeliverYourOrder',
};

/**
 * Here `isDriverFound` takes the place of `assignedStatus`, and the step rises to 2.
 */
const atRestaurant: Partial<DeliveryState> = {
  ...withRider,
  showdefault: true,
  progressIndex: 2,
  isDriverFound: true,
  title: 'makingOrderFresh',
  statusText: 'IsOnHisWayToTheRestaurant',
};

/**
 * `arrived` spreads this and then overrides it: step 3 becomes 4 and the texts change, while the
 * map and arrival flags stay.
 */
const onTheWay: Partial<DeliveryState> = {
  ...withRider,
  showdefault: true,
  showMap: true,
  collapseAccordion: true,
  isDriverFound: true,
  showEsimatedArrival: true,
  progressIndex: 3,
  title: 'orderOnTheWay',
  statusText: 'isOnTheWay',
};

/**
 * Spreads `order` rather than `withRider`, so no contact card or code flag is set at this stage.
 */
export const sentToStore: DeliveryState = {
  ...order,
  status: 'sent-to-pos-completed',
  progressIndex: 0,
  showdefault: true,
  title: 'orderReceived',
};

/** The words of the delivery partner that most countries use. */
export const partnerDeliveryStates = {
  posCompleted: sentToStore,
  created: {
    ...withRider,
    status: 'delivery_created',
    progressIndex: 1,
    showdefault: true,
    title: 'orderGettingReady',
    findingDriver: 'findingDriver',
  },
  assigned: { ...toRestaurant, status: 'dasher_confirmed' },
  pickedUp: { ...atRestaurant, status: 'dasher_confirmed_store_arrival' },
  releaseOrder: { ...atRestaurant, status: 'release_order_for_preparation' },
  dasherEnroute: { ...toRestaurant, status: 'dasher_enroute_to_pickup' },
  outForDelivery: { ...onTheWay, status: 'dasher_picked_up' },
  dasherEnrouteToDropOff: { ...onTheWay, status: 'dasher_enroute_to_dropoff' },
  arrived: {
    ...onTheWay,
    status: 'dasher_confirmed_consumer_arrival',
    progressIndex: 4,
    arrivedStatus: true,
    title: 'driverArriving',
    statusText: 'isAlmostThere',
  },
  delivered: { status: 'dasher_dropped_off', showDeliveredScreen: true, showAddFav: true },
  // The word of other couriers.
  droppedOff: { status: 'driver_dropped_off', showDeliveredScreen: true, showAddFav: true },
  cancel: { status: 'delivery_cancelled', showCancelledScreen: true, showOrderDetails: true },
} satisfies Record<string, DeliveryState>;
