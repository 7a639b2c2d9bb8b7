/*
 * Loads the stores around the country's default location and draws a card for each. Two effects
 * work in turn: the first clears the stores and requests them cell by cell, and the second, once
 * `storesUpdated` is set in `allStoresReducer`, requests their status. The cards are drawn from
 * another list, `storesWithStatus` in `storesReducer`, and the loader stands as long as that one
 * is empty.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ContentLoader } from '@/components/loading/ContentLoader';
import { Txt } from '@/components/texts/Txt';
import type { StoreRecord } from '@/records/store';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';
import { calculateGH, checkAndProceed } from '@/utils/places/geoToSearch';

import { getBulkStoreStatus, getNearbyStores, resetStores, setGeoHashCount } from '../actions';
import { AmenityIcons } from '../components/AmenityIcons';
import { StoreAddress } from '../components/StoreAddress';
import { ScheduleOrderButton, StoreCardButton } from '../components/StoreCardButtons';
import { DirectionsLink, MoreInfoLink } from '../components/StoreLink';
import { AvailableServices, UnavailableServices } from '../components/StoreServices';
import { StoreStatusRow } from '../components/StoreStatus';
import { TradingHours } from '../components/TradingHours';
import { nameOf, ofApp } from '../rules/storePage';
import { browseMenu, scheduleOrderNavigation } from '../startOrder';

/** Every store around the country's default location, each with what cards of stores are made of. */
export default function StoresGallery() {
  const dispatch = useDispatch();
  // Both effects depend on `defaultLocation` by identity: a new object with the same coordinates
  // would run them again and load everything anew.
  const { tenantId, defaultLocation } = useTenant();
  const { allStores, storesUpdated } = useSelector(
    ({ allStoresReducer }: RootState) => allStoresReducer,
  );
  const stores = useSelector(({ storesReducer }: RootState) => storesReducer.storesWithStatus);

  // The order counts: the reset and the number of cells are dispatched before the first request,
  // so that no answer can be wiped by the reset or come before the count. With nine cells the
  // count is 9 and nine requests follow.
  useEffect(() => {
    const { lat, lng: lon } = defaultLocation;
    const cells = calculateGH({ lat, lon, distanceFromCurrentLoc: 10, callApi: false });
    dispatch(resetStores());
    dispatch(setGeoHashCount(cells.length));
    cells.forEach((cell) => dispatch(getNearbyStores(cell)));
  }, [dispatch, defaultLocation]);

  useEffect(() => {
    // A missing result is treated like an empty list, so the check below covers both.
    const store =
      checkAndProceed({ from: defaultLocation, stores: allStores, filterNearByStores: false }) ??
      [];
    // No status is requested before the stores are marked as updated, nor for an empty list. The
    // effect runs again when `allStores` or `storesUpdated` changes, so stopping here only puts
    // the request off.
    if (!storesUpdated || store.length === 0) return;
    // One entry for each store, in the same order as `store`, which goes along with it. The
    // service is pickup, as it is for the buttons on the cards.
    const data = store.map(({ id = '' }) => ({ storeId: id, channel: 'app', service: 'pickup' }));
    dispatch(getBulkStoreStatus({ data, store, tenantId }));
  }, [dispatch, tenantId, allStores, storesUpdated, defaultLocation]);

  return (
    <View style={styles.list}>
      {stores.length === 0 && <ContentLoader />}
      {stores.map((store) => (
        <Sample key={store.id} store={store} />
      ))}
    </View>
  );
}

/**
 * One store's card. It holds its own `isExpanded`, so opening the hours of one store leaves the
 * others as they are, and the key by store id in the list keeps that state with its store when the
 * list changes.
 */
function Sample({ store }: { store: StoreRecord }) {
  const [isExpanded, setExpanded] = useState(false);
  const { basic } = useTenant();
  // Needs a store with a summary and timings; without a summary this line throws while drawing.
  // Missing collection points count as none.
  const { timings, timeZoneIANA, availableCollectionPoints: points = [] } = store.summary!;
  // Worked out once for both rows of services, so that the available and the unavailable ones are
  // judged by the same channels.
  const channels = ofApp(store.availableServicesPerChannel);
  return (
    <View style={styles.card}>
      <Txt look="heading" role="none">
        {nameOf(store)}
      </Txt>
      <StoreStatusRow
        store={store}
        hours={timings.storeTradingHours}
        isExpanded={isExpanded}
        onPress={() => setExpanded(!isExpanded)}
      />
      {isExpanded && (
        <TradingHours
          title={translate('tradingHours')}
          hours={timings.storeTradingHours ?? []}
          timeZone={timeZoneIANA}
          showDate
        />
      )}
      <StoreAddress store={store} />
      <AvailableServices channels={channels} collections={[{ service: 'pickup', points }]} />
      <UnavailableServices channels={channels} allServices={basic.allowedServices} />
      <AmenityIcons amenities={store.amenities} />
      <View style={styles.links}>
        <DirectionsLink store={store} />
        <MoreInfoLink store={store} />
      </View>
      <StoreCardButton
        store={store}
        orderType="pickup"
        onStartOrder={() => scheduleOrderNavigation({ storeData: store, service: 'pickup' })}
        onBrowseMenu={() => browseMenu({ store, orderType: 'pickup' })}
      />
      <ScheduleOrderButton
        store={store}
        onPress={() => scheduleOrderNavigation({ storeData: store, service: 'pickup' })}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  list: { gap: 16 },
  card: {
    gap: 8,
    padding: 16,
    borderWidth: 1,
    borderColor: colors.WHITISH_GRAY,
    borderRadius: 8,
  },
  links: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
});
