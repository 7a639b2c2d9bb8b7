/*
 * Builds the public record of an order from the kept one, as of the moment of asking. The current
 * step, worked out from the clock and the fate, supplies the status, and the details of delivery
 * or pickup are added when that step has a rider status. Nothing is stored here, so two calls on
 * the same order may differ as time passes.
 */
import { UBER_DIRECT } from '@/config/appConstants/orders';
import type { DeliveryDetails, Order } from '@/records/order';
import type { Coordinates } from '@/records/shared';

import { tenantRecord } from '../shared/tenants';
import type { KeptOrder } from './book';
import { ageOf, momentOf } from './clock';
import { currentStep, isRiding, type Step, stepsOf } from './life';

/**
 * That is 1860 seconds. `recordOf` takes them off the time of the last status change, so that an
 * order without a rider seems to have waited that much longer.
 */
const NO_RIDER_SECONDS = 31 * 60;

const riders = {
  au: { name: 'Maya', phone: '0491 570 156' },
  ca: { name: 'Noah', phone: '416 555 0142' },
  in: { name: 'Arjun', phone: '98765 00000' },
  jp: { name: '佐藤', phone: '090-0000-0000' },
  th: { name: 'สมชาย', phone: '080-000-0000' },
  za: { name: 'Thabo', phone: '082 000 0000' },
};

/** How much of the way from the store to the door the rider has come, from 0 to 1. */
export function shareOfRide(kept: KeptOrder): number {
  // Fates other than 'unassigned' are left out, so that start and end come from the full ride even
  // when the real one was cut short.
  const steps = stepsOf({ ...kept, fate: kept.fate === 'unassigned' ? kept.fate : undefined });
  const start = steps.find(isRiding)?.at ?? 0;
  const end = steps[steps.findLastIndex(isRiding) + 1].at;
  // When the order's life is over, the age stops at that step, and the rider stays where the ride
  // ended.
  const age = Math.min(ageOf(kept.clock), currentStep(kept).isOver ? currentStep(kept).at : end);
  // For a ride from second 600 to 1200, an age of 900 gives 0.5. Ages outside the ride give 0 or
  // 1.
  return Math.min(Math.max((age - start) / (end - start), 0), 1);
}

function riderLocation(kept: KeptOrder): Coordinates | undefined {
  const [from, to] = [kept.facts.store?.location, kept.facts.deliveryAddress?.location];
  // Without both ends there is no line to travel, so the store's location is all that can be
  // given.
  if (!from || !to) return from;
  const share = shareOfRide(kept);
  // Coordinates may be strings, hence `Number`. A quarter of the way from 10 to 20 is 12.5.
  const between = (a: number | string = 0, b: number | string = 0) =>
    Number(a) + (Number(b) - Number(a)) * share;
  return {
    latitude: between(from.latitude, to.latitude),
    longitude: between(from.longitude, to.longitude),
  };
}

const isByCourier = ({ facts }: KeptOrder) => facts.deliveryPartners === UBER_DIRECT;

/** Four digits that stay the same for an order. */
const codeOf = ({ secret }: KeptOrder) => String(1000 + (parseInt(secret.slice(0, 6), 16) % 9000));

function detailsOfDelivery(kept: KeptOrder, step: Step): DeliveryDetails {
  const { tenantCode, origin, secret, clock, facts } = kept;
  // The names of the tracking and rider fields differ by tenant and are taken from its settings.
  const keys = tenantRecord(tenantCode).componentOptions.app.deliveryTracking;
  // A life that has no 'delivered' step falls back to the promised time.
  const arrival = stepsOf(kept).find(({ name }) => name === 'delivered');
  const hasRider = step.name !== 'created';
  return {
    riderStatus: step.riderStatus,
    otp: codeOf(kept),
    estimatedDeliveryTime: arrival ? momentOf(clock, arrival.at) : facts.fulfillmentDateTime,
    [keys.trackingUrl]: `${origin}/courier/${secret}`,
    ...(hasRider && {
      [keys.riderName]: riders[tenantCode].name,
      [keys.riderPhone]: riders[tenantCode].phone,
      riderLocation: riderLocation(kept),
    }),
    ...(step.name === 'delivered' && { actualDeliveryTime: momentOf(clock, step.at) }),
    ...(isByCourier(kept) && { partnerName: UBER_DIRECT, deliveryStatus: step.riderStatus }),
  };
}

function detailsOfPickup(kept: KeptOrder, step: Step): DeliveryDetails {
  const end = stepsOf(kept).find(({ name }) => name === 'collected');
  const time = end ? momentOf(kept.clock, end.at) : kept.facts.fulfillmentDateTime;
  return {
    riderStatus: step.riderStatus,
    estimatedPickupTime: time,
    ...(step.name === 'collected' && { actualPickupTime: time }),
  };
}

function trackingLink({ origin, facts }: KeptOrder): string {
  // Keeps digits only, so '+27 82 000' becomes '2782000' and needs no escaping in the link.
  const phone = facts.customer?.phoneNumber?.replace(/\D/g, '') ?? '';
  return `${origin}/order-tracking?OrderId=${facts.id}&PhoneNo=${phone}`;
}

/** The order as it stands at this moment. */
export function recordOf(kept: KeptOrder): Order {
  const { facts, clock, fate } = kept;
  const step = currentStep(kept);
  const detailsOf = facts.service === 'delivery' ? detailsOfDelivery : detailsOfPickup;
  const isWithoutRider = fate === 'no-rider' && step.name === 'created';
  // The deep copy lets callers change the record without touching the kept order.
  return structuredClone({
    ...facts,
    status: step.status,
    statusUpdatedDate: momentOf(clock, step.at) - (isWithoutRider ? NO_RIDER_SECONDS : 0),
    orderDateTimeInEpoch: facts.orderingDateTime,
    otu: trackingLink(kept),
    mfrStatus: step.mfrStatus,
    deliveryDetails: step.riderStatus ? detailsOf(kept, step) : undefined,
    isOrderWithoutPayment: facts.total === 0,
    isWicodeFinaliseFailed: step.name === 'voucher-failed',
    ...(step.riderStatus &&
      isByCourier(kept) && { deliveryPinDetails: { isPinEnabled: true, pin: codeOf(kept) } }),
    ...(step.name === 'refunded' && {
      refundReferences: facts.refundReferences ?? [
        { refundType: 'Original Payment', refundStatus: 'success' },
      ],
    }),
  });
}
