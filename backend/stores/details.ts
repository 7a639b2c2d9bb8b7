/*
 * Turns a shop into the reply about its details, mostly by renaming fields of its record. The
 * trading week comes from `tradingWeek` and passes through `detailed` day by day.
 */
import type { DetailedHours, OperatingHours, StoreDetailsReply } from '@/records/store';

import { zones } from '../availability/clock';
import type { Shop } from './stores';
import { collectionPointsOf, tradingWeek } from './summary';

/**
 * Renames `day` to `dayOfWeek`, and `from` and `to` to `startTime` and `endTime`; other fields
 * pass through unchanged.
 */
const detailed = ({ day, availableHours, ...rest }: OperatingHours): DetailedHours => ({
  ...rest,
  dayOfWeek: day,
  availableHours: { startTime: availableHours.from, endTime: availableHours.to },
});

/** Delivery services of others that sell the chain's food. */
const PARTNERS = ['speedychef', 'nomnom'];

export function detailsOf(shop: Shop, seconds: number, origin: string): StoreDetailsReply {
  const { id, name, addresses, location, amenities, contacts, additionalAttributes } = shop.record;
  // The same list serves as trading and as delivery hours. A shop without "delivery" gets an empty
  // list for the latter and no partner channels, so the three places that test for it have to
  // agree.
  const hours = tradingWeek(shop, seconds).map(detailed);
  return {
    basicDetails: {
      id,
      displayNames: name,
      timeZone: zones[shop.tenantCode],
      localAddress: addresses,
      location,
      amenities,
      customAttributes: additionalAttributes,
      contacts,
    },
    availableServicesPerChannel: [
      { channel: 'app', services: shop.services },
      ...(shop.services.includes('delivery')
        ? PARTNERS.map((channel) => ({
            channel,
            services: ['delivery'],
            linkUrl: `${origin}/partners/${channel}`,
          }))
        : []),
    ],
    availableTenders: [],
    availableCollectionPoints: shop.services.map((service) => ({
      channel: 'app',
      service,
      collectionPoints: collectionPointsOf(shop, service),
    })),
    availableTradingHours: hours,
    availableDeliveryHours: shop.services.includes('delivery') ? hours : [],
  };
}
