/*
 * Draws one store as a card and joins what it needs from several places: the tenant's settings,
 * the Redux store, the rules for buttons and hours, and useStoreCard, which supplies the actions
 * and their progress. Most of the visible parts come from the stores feature; this code decides
 * which of them appear. The same card serves search results and favourites, told apart by
 * isNavigatedFromFavourited.
 */
import { useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { Txt } from '@/components/texts/Txt';
import { status } from '@/config/appConstants';
import { DeliveryFee, selectTimeInForce } from '@/features/orderType';
import {
  AmenityIcons,
  AvailableServices,
  DirectionsLink,
  FavouriteHeart,
  MoreInfoLink,
  nameOf,
  ofApp,
  ScheduleOrderButton,
  StoreAddress,
  StoreCardButton,
  StoreStatusRow,
  TradingHours,
  UnavailableServices,
} from '@/features/stores';
import type { StoreRecord } from '@/records/store';
import { selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { buttonsOf, getShopTimeAvailability } from '../rules/card';
import { selectIsFindAStore } from '../selectors';
import { type CardChoice, useStoreCard } from '../useStoreCard';
import { looks } from './parts';

/**
 * Whatever is in CardChoice is handed on to useStoreCard as one object, so a field added there
 * reaches the actions without a change here.
 */
interface Props extends CardChoice {
  /** Called with the message to show after the store has become a favourite, or is none any more. */
  onMessage: (message: string) => void;
}

/** Where AfriGis measures the roads, the road distance comes only after the cards have been drawn. */
function useDistance(store: StoreRecord, isOfSearch: boolean): StoreRecord['distance'] {
  const { useAfriGis } = useTenant();
  // Finds nothing until the distance has arrived; the card then draws again by itself, because the
  // selector's result changes.
  const measured = useSelector(({ storesReducer }: RootState) =>
    storesReducer.allStoresWithDistance.find(({ id }) => id === store.id),
  );
  // The measured distance counts if the tenant uses AfriGis, the card belongs to a search and the
  // value is there and not 0; otherwise the store's own stays. A card opened from the favourites
  // therefore keeps its own even when its id is in the measured list.
  return (useAfriGis && isOfSearch && measured?.distance) || store.distance;
}

/** One store, wherever a customer picks one: whether it is open, where it is, and the ways to an order. */
export function StoreCard({ onMessage, ...choice }: Props) {
  const { store, orderType, geolocationResult, isNavigatedFromFavourited = false } = choice;
  const tenant = useTenant();
  const localized = useSelector(selectIsLocalized);
  const isFindAStore = useSelector(selectIsFindAStore);
  // Tested by type and not by truth, so that a time of 0 would count as a time too.
  const isForLater = typeof useSelector(selectTimeInForce) === 'number';
  const distance = useDistance(store, !isNavigatedFromFavourited);
  const actions = useStoreCard(choice);
  // Belongs to this card alone, so several cards in a list can have their hours open at once.
  const [isHoursExpanded, setHoursExpanded] = useState(false);

  const { summary } = store;
  // The display name needs the tenant's setting and a first entry that is not empty; in all other
  // cases nameOf decides.
  const name = (tenant.showStoreDisplayName && summary?.displayNames?.[0]?.value) || nameOf(store);
  const { title, hours } = getShopTimeAvailability(store, orderType);
  const channels = ofApp(store.availableServicesPerChannel);
  // Brings the directions link as well, even for a tenant that does not have showMapsDirections
  // on.
  const hasMoreInfo = isFindAStore || isNavigatedFromFavourited;
  const buttons = buttonsOf(store, { orderType, isNavigatedFromFavourited, localized }, tenant);

  // The address gets a copy of the store with the distance worked out above, while the other parts
  // get the store itself. While an action runs, the spinner takes the main button's place, so that
  // button cannot start it again.
  return (
    <View style={[looks.card, styles.card]} testID="storeCard">
      <View style={[looks.row, styles.title]}>
        <Txt look="heading" style={looks.shrinks} testID="txt-storeName">
          {name}
        </Txt>
        <View style={styles.heart}>
          <FavouriteHeart store={store} name={name} onChange={onMessage} />
        </View>
      </View>
      <StoreAddress store={{ ...store, distance }} />
      {summary && (
        <StoreStatusRow
          store={store}
          hours={hours}
          isExpanded={isHoursExpanded}
          onPress={() => setHoursExpanded(!isHoursExpanded)}
        />
      )}
      {isHoursExpanded && (
        <View style={styles.hours}>
          <TradingHours
            title={translate(title)}
            hours={hours}
            timeZone={summary?.timeZoneIANA}
            showDate={tenant.componentOptions.app.storeSearch.enableDateHighlight}
          />
        </View>
      )}
      <AvailableServices
        channels={channels}
        collections={[{ service: orderType, points: summary?.availableCollectionPoints ?? [] }]}
        availability={
          orderType === 'event' ? summary?.specialEventItemAvailabilityLevel : undefined
        }
      />
      {isNavigatedFromFavourited && (
        <UnavailableServices channels={channels} allServices={tenant.basic.allowedServices} />
      )}
      <DeliveryFee
        orderType={orderType}
        store={store}
        showIcon={false}
        containerStyle={styles.fee}
      />
      <View style={styles.links}>
        {(tenant.showMapsDirections || hasMoreInfo) && <DirectionsLink store={store} />}
        {hasMoreInfo && (
          <MoreInfoLink store={store} options={{ geolocationResult, isNavigatedFromFavourited }} />
        )}
        <AmenityIcons amenities={store.amenities} />
      </View>
      <View style={styles.buttons}>
        {actions.refusal && <InlineAlertComponent type={status.error} message={actions.refusal} />}
        {actions.isRunning && (
          <ActivityIndicator
            color={colors.RED}
            style={styles.waiting}
            accessibilityLabel={translate('loading')}
          />
        )}
        {buttons.hasMain && !actions.isRunning && (
          <StoreCardButton
            store={store}
            orderType={orderType}
            isNavigatedFromFavourited={isNavigatedFromFavourited}
            isFindAStore={isFindAStore}
            isForLater={isForLater}
            onStartOrder={actions.startOrder}
            onBrowseMenu={actions.browseMenu}
          />
        )}
        {buttons.hasSchedule && (
          <ScheduleOrderButton store={store} onPress={actions.scheduleOrder} />
        )}
      </View>
    </View>
  );
}

/**
 * The negative margin lets the heart's box overlap its surroundings by 10 on each side, so that it
 * adds less to the height of the title row.
 */
const styles = StyleSheet.create({
  card: { gap: 2 },
  title: { marginBottom: 2 },
  heart: { margin: -10 },
  fee: { marginTop: 6 },
  waiting: { height: 44 },
  hours: { marginBottom: 12 },
  links: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 8,
  },
  buttons: { gap: 8, marginTop: 10 },
});
