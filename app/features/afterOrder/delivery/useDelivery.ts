/*
 * Gathers what the tracking of a delivery shows: texts for the present status, the expected
 * arrival, and a message when the rider's status changes. `useDelivery` is the way in; it hands
 * the order and its `DeliveryStanding` to `useWords` and `useArrival`, which pick their source by
 * the tenant's settings. It also logs a cancellation from an effect.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import endpointCatalogue from '@/api/endpoints';
import invokeApi from '@/api/invokeApi';
import { resolveApiHeader } from '@/api/mapHeaders';
import { arrivalOf, deliveryInfoOf } from '@/features/orders';
import type { Order } from '@/records/order';
import type { WrittenPosition } from '@/records/shared';
import type { StoreDistance } from '@/records/store';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { logCancellation } from '../components/CancelSection';
import { isByCourier } from '../components/facts';
import { useStatusContent } from '../pageData';
import { type DeliveryStanding, isWordOf } from '../rules/delivery';
import { getOrderTrackingContent } from '../rules/statusContent';

/**
 * A missing point becomes an empty string, which `useArrival` takes as a reason not to ask.
 * Latitude 1.3 and longitude 103.8 give "1.3,103.8".
 */
const pointText = (point?: WrittenPosition | null) =>
  point ? `${point.latitude},${point.longitude}` : '';

/** A request of its own: the store search's action would change the lists and flags in its slice. */
async function secondsBetween(origins: string, destinations: string) {
  const units = tenantOption('storeSearch.distanceMetrics', '') === 'km' ? 'metric' : 'imperial';
  const answer = await invokeApi<{ rows?: { elements?: StoreDistance[] }[] }>(
    endpointCatalogue.storeStatus.googleDistance,
    { queryProps: { units, origins, destinations } },
    await resolveApiHeader(false),
  );
  // One origin and one destination are sent, so the answer is the first element of the first row.
  // A gap anywhere on the way gives undefined, which the caller ignores.
  return answer?.response?.rows?.[0]?.elements?.[0]?.duration?.value;
}

/** When the food comes, in epoch seconds: as the courier says, or computed from where the rider is. */
function useArrival(order: Order, { entry }: DeliveryStanding): number | undefined {
  const { shouldCalculateEstimatedDeliveryTime: isComputed } = useTenant();
  const [computed, setComputed] = useState<number>();
  // Empty unless the tenant computes the time, the status shows an arrival and the rider's place
  // is known. Points are kept as strings so that the effect compares them by value: a new order
  // object with the same coordinates starts no new request.
  const from =
    isComputed && entry.showEsimatedArrival ? pointText(deliveryInfoOf(order)?.riderLocation) : '';
  const to = pointText(order.deliveryAddress?.location);
  useEffect(() => {
    if (!from || !to) return;
    // Each run has a flag of its own. Its cleanup clears it when a point changes or the page goes,
    // so a slow answer for an old position cannot replace a newer estimate.
    let isWanted = true;
    secondsBetween(from, to).then(
      (seconds) =>
        isWanted && seconds !== undefined && setComputed(Date.now() / 1000 + Number(seconds)),
      // After a failure the last estimate stays.
      () => undefined,
    );
    return () => {
      isWanted = false;
    };
  }, [from, to]);
  // Where the time is computed, the courier's own time is no fallback: until the first answer the
  // result is undefined.
  return isComputed ? computed : arrivalOf(order);
}

/** The texts about the delivery: from the country's table, or from the CMS. */
function useWords(order: Order, { entry, status, isRiderLate }: DeliveryStanding) {
  const { isUberServiceableEnabled, componentOptions } = useTenant();
  const { fetchContentfulData = false } = componentOptions.app.deliveryTracking;
  const firstName = useSelector((state: RootState) => state.profileReducer.basic?.firstName);
  const entries = useStatusContent(
    'delivery',
    fetchContentfulData || Boolean(isUberServiceableEnabled),
  );
  const content = getOrderTrackingContent(entries, order, status, firstName || undefined);
  const own = entry.title && translate(entry.title);

  // Here the CMS comes first, then the title from the table, then a general text while the order
  // is under way. The `||` lets an empty CMS text fall through as well.
  if (fetchContentfulData) {
    const isUnderWay = Boolean(entry.showdefault);
    const usual = isUnderWay && (entry.showSubText ?? true) ? translate('orderReady') : undefined;
    return {
      ...content,
      headline: content.headline || own || (isUnderWay ? translate('orderReceived') : undefined),
      subHeadline: content.subHeadline || usual,
    };
  }
  // A late rider replaces the table's title, but for an order by courier a CMS headline still goes
  // before both.
  const headline = isRiderLate ? translate('readyToMakeOrder') : own;
  const words: Partial<typeof content> = {
    headline: (isByCourier(order) && content.headline) || headline,
  };
  return words;
}

export type Words = ReturnType<typeof useWords>;

/** The texts of the tracking page, and the messages that it shows when the status changes. */
export function useDelivery(order: Order, state: DeliveryStanding) {
  const { deliveryOrderStatus: table } = useTenant();
  const { riderStatus } = state;
  const [seen, setSeen] = useState(riderStatus);
  const [news, setNews] = useState('');
  // State is set while rendering, so React renders again at once with the new status; the
  // comparison with `seen` ends the loop. The status found on opening gives no message, nor does
  // the first one to arrive after none.
  if (riderStatus && riderStatus !== seen) {
    setSeen(riderStatus);
    if (seen && isWordOf(table, riderStatus, 'unassigned', 'undelivered'))
      setNews(translate('orderStatusUpdate'));
  }

  // The effect event reads the latest order without being a dependency. A refreshed order object
  // therefore does not log the same cancellation again.
  const report = useEffectEvent(() => logCancellation(order));
  const isCancelled = isWordOf(table, riderStatus, 'cancel');
  useEffect(() => {
    if (isCancelled) report();
  }, [isCancelled]);

  return {
    words: useWords(order, state),
    arrival: useArrival(order, state),
    news: { message: news, onOver: () => setNews('') },
  };
}
