/*
 * Lays out the search that `useStoreSearch` runs, with the field on top, a changing body below it,
 * and a toast and a location popup beside them. The hook's result is handed down as `search`, and
 * what the customer presses calls back into it; the screen itself holds only the toast's message.
 * `Body` picks its content in a fixed order: the store list, then the map, then the address page
 * or its fallback.
 */
import { useState } from 'react';
import { Linking, Platform, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { PassingToast } from '@/components/messages/PassingToast';
import { DeliveryMapViewAu, LocationPermission } from '@/features/maps';
import { captureException } from '@/platform/monitoring';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';

import { AddressStep } from '../components/AddressStep';
import { FavouriteFallback } from '../components/FavouriteFallback';
import { Page } from '../components/parts';
import { PlaceQuestion } from '../components/PlaceQuestion';
import { SearchField } from '../components/SearchField';
import { StoreSearchResultList } from '../components/StoreSearchResultList';
import type { SearchParams } from '../rules/opening';
import { useSearchHeader } from './useSearchHeader';
import { type StoreSearch, useStoreSearch } from './useStoreSearch';

/** Finds the store for an order: near a place, or for delivery, one that comes to an address. */
export default function ModalStoreSelection(props: ScreenProps<SearchParams | undefined>) {
  const search = useStoreSearch(props);
  useSearchHeader(props.navigation, search);
  // Emptied once the toast is over, so that the same text sent again is a change of state once
  // more.
  const [message, setMessage] = useState('');
  const { bottom } = useSafeAreaInsets();

  return (
    <View style={[styles.screen, { paddingBottom: bottom }]}>
      <SearchField search={search} />
      <Body search={search} onMessage={setMessage} />
      <PassingToast message={message} onOver={() => setMessage('')} style={styles.toast} />
      <LocationPermission
        isLocationOpen={search.isDenied}
        hideModal={() => search.setDenied(false)}
        findVyn={() => {
          // Closes the popup before the customer leaves for the settings, so that it is not still
          // open on the return.
          search.setDenied(false);
          openLocationSettings();
        }}
      />
    </View>
  );
}

/** A browser has no settings that a page could open. */
function openLocationSettings() {
  // A refused opening is reported to monitoring, since nothing waits for this promise.
  if (Platform.OS === 'ios')
    Linking.openURL('App-Prefs:Privacy&path=LOCATION').catch(captureException);
  if (Platform.OS === 'android') Linking.openSettings().catch(captureException);
}

interface BodyProps {
  search: StoreSearch;
  /**
   * The toast belongs to the screen, so a message outlives a switch of the body from one view to
   * another.
   */
  onMessage: (message: string) => void;
}

function Body({ search, onMessage }: BodyProps) {
  const { place, stores, isDelivery, step, error } = search;
  // For pickup the list shows as soon as there are stores. A delivery may have its stores while
  // the customer is still at the flat or the address, so it also waits for the step "list".
  if (place && stores && (!isDelivery || step === 'list')) {
    return <StoreSearchResultList search={search} stores={stores} onMessage={onMessage} />;
  }
  // The hook has already limited `showMap` to a delivery at its address step, so no further test
  // is needed here.
  if (search.showMap) {
    return (
      <>
        <DeliveryMapViewAu
          location={search.pin}
          getFormatedAddress={search.movePin}
          useCurrentLocationPress={search.getUserCurrentLocation}
          showLocationPopup={() => search.setDenied(true)}
          // Lets the map move its pin whenever the search has another place.
          isUseMyLocationClicked
        />
        <View style={styles.belowMap}>
          <PlaceQuestion search={search} />
        </View>
      </>
    );
  }
  // Held in a variable because it is both the usual page and what the fallback gets as
  // `otherwise`.
  const page = (
    <Page>
      <AddressStep search={search} />
    </Page>
  );
  // The fallback needs a point, so an error without a place, such as a failed lookup, stays on the
  // plain page.
  return place && error && !isDelivery ? (
    <FavouriteFallback search={search} point={place.point} onMessage={onMessage} otherwise={page} />
  ) : (
    page
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: colors.WHITE },
  belowMap: { gap: 12, paddingHorizontal: 20, paddingVertical: 12 },
  toast: { position: 'absolute', bottom: 24, alignSelf: 'center' },
});
