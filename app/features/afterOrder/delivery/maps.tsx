/*
 * Shows where a delivery is, either on a map drawn by the app or on the courier's own web page.
 * For the map, the written positions of store, rider and home are first turned into numbers, and
 * the tenant's setting then chooses between AfriGis and the platform's map. Only the platform's
 * map keeps state, namely the region in view. Both exported components render nothing when they
 * lack what they need, so a caller can place them without checking first.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { VynImage } from '@/components/pictures/VynImage';
import { config } from '@/config/reader';
import { AfriGisMapWebView, MapFrame, ZoomButtons } from '@/features/maps';
import { deliveryInfoOf, textAt } from '@/features/orders';
import { PlatformMap } from '@/platform/map';
import { regionAround, zoomed } from '@/platform/map/regions';
import { WebPage } from '@/platform/webPage';
import { originOf } from '@/platform/webPage/addresses';
import type { Order } from '@/records/order';
import type { Coordinates, WrittenPosition } from '@/records/shared';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { courierAddress } from '../rules/delivery';

/**
 * Number turns text such as "51.5" into 51.5. A missing value becomes NaN and null becomes 0; both
 * are falsy, so the point counts as unknown. A coordinate of exactly 0 is treated the same way.
 */
function located(point?: WrittenPosition | null): Coordinates | undefined {
  const [latitude, longitude] = [Number(point?.latitude), Number(point?.longitude)];
  return latitude && longitude ? { latitude, longitude } : undefined;
}

interface Places {
  storeName: string;
  store?: Coordinates;
  rider?: Coordinates;
  home?: Coordinates;
}

/** The camera shows store and home, and afterwards only the customer moves it. */
function RouteMap({ storeName, store, rider, home }: Places) {
  // A place that is not known leaves undefined in the list, and the filter removes it before the
  // map gets the pins.
  const pins = [
    store && { ...store, id: 'origin', title: storeName, drawing: Images.markerVyn },
    home && { ...home, id: 'destination', title: translate('home'), drawing: Images.markerHome },
    rider && { ...rider, id: 'driver', title: translate('driver'), drawing: Images.markerCar },
  ].filter((pin) => pin !== undefined);
  // The function form runs on the first render only. When the rider moves later, the pins and
  // lines are drawn anew but the region stays. Dragging and the zoom buttons write to this same
  // state, so zooming starts from wherever the customer has moved the map.
  const [region, setRegion] = useState(() => regionAround(pins));
  // A line needs both of its ends, so without a rider there are no lines at all, even when store
  // and home are known.
  const lines = [
    store && rider && { from: store, to: rider, width: 3, color: colors.BLACK },
    rider && home && { from: rider, to: home, width: 6, color: colors.RED },
  ].filter((line) => line !== undefined);
  return (
    <MapFrame>
      {(onError) => (
        <>
          <PlatformMap
            style={styles.fill}
            region={region}
            pins={pins}
            lines={lines}
            renderPin={({ drawing }) => <VynImage source={drawing} isSvgImage />}
            onRegionChange={setRegion}
            onError={onError}
            isGoogle
          />
          <ZoomButtons
            onZoomIn={() => setRegion(zoomed(region, 0.5))}
            onZoomOut={() => setRegion(zoomed(region, 2))}
          />
        </>
      )}
    </MapFrame>
  );
}

/** The rider between store and home. AfriGis's page has one pin, which stands on the rider. */
export function OrderTrackingMap({ order }: { order: Order }) {
  // A plain setting of the tenant and not a hook, despite its name, so it may be used in
  // conditions.
  const { useAfriGis } = useTenant();
  const authKey = useSelector((state: RootState) => state.afriGisTokenReducer.apiKey);
  const places = {
    storeName: order.store?.name || translate('store'),
    store: located(order.store?.location),
    rider: located(deliveryInfoOf(order)?.riderLocation),
    home: located(order.deliveryAddress?.location),
  };
  // The rider comes first, then the store, then home. AfriGis centres on this point; for the other
  // map it only proves that there is at least one pin to show.
  const centre = places.rider ?? places.store ?? places.home;
  // With AfriGis nothing is drawn until the key is in the store; the selector then renders the
  // map.
  if (!centre || (useAfriGis && !authKey)) return null;
  return (
    <View style={[styles.frame, styles.map]}>
      {useAfriGis ? (
        <AfriGisMapWebView region={centre} authKey={authKey ?? ''} mapStyle={styles.fill} />
      ) : (
        <RouteMap {...places} />
      )}
    </View>
  );
}

/** The courier's own page. Its messages to the app are ignored. */
export function CourierPage({ order, isHalf }: { order: Order; isHalf: boolean }) {
  const { trackingUrl } = useTenant().componentOptions.app.deliveryTracking;
  // The page's address is looked up in the delivery info through the tenant's trackingUrl, and
  // courierAddress judges it together with the origin of the app's own endpoint. Without a result
  // there is no frame either.
  const uri = courierAddress(
    textAt(deliveryInfoOf(order), trackingUrl),
    originOf(config('TENANT_OS_ENDPOINT_BASE_URL')),
  );
  if (!uri) return null;
  return (
    <View style={[styles.frame, isHalf ? styles.map : styles.tall]}>
      <WebPage
        uri={uri}
        title={translate('courierPageTitle')}
        scrollEnabled={false}
        style={styles.fill}
      />
    </View>
  );
}

/**
 * The map and the page fill their frame with flex, so the frame must get its height from "map" or
 * "tall"; without one it would have no room to fill.
 */
const styles = StyleSheet.create({
  frame: { overflow: 'hidden', borderRadius: 12, backgroundColor: colors.WARM_GRAY },
  map: { height: scaledHeight(380) },
  /** The page does not scroll, so it gets the height that couriers design it for. */
  tall: { height: 980 },
  fill: { flex: 1 },
});
