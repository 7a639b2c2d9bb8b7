/*
 * Shows stores in one of two views over the same sorted array. The list view draws a card for each
 * store; the map view draws the map, two arrows and the card of the current store. One index links
 * these: the map's callback or an arrow sets it, and map, counter and card follow. It serves
 * search results as well as other stores, such as a member's favourites.
 */
import { type ReactNode, useState } from 'react';
import { StyleSheet, TouchableOpacity, useWindowDimensions, View } from 'react-native';
import { useSelector } from 'react-redux';

import { logEvent } from '@/analytics';
import { hiddenFromReaders } from '@/components/accessibility';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { sharedConstants } from '@/config/sharedConstants';
import { StoresMapView } from '@/features/maps';
import type { StoreRecord } from '@/records/store';
import { selectProfile } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { type Drawing, Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { captalizeParams } from '@/utils/ordering/dispositions';

import { sortStoresForDisplay } from '../rules/nextStep';
import { orderPlaceOf } from '../rules/place';
import type { StoreSearch } from '../screens/useStoreSearch';
import { looks, Page } from './parts';
import { StoreCard } from './StoreCard';

const { delivery } = sharedConstants;
const SMALLEST_MAP = 180;
/** The map's height in countries whose cards can show opening hours, which need the room below it. */
const FIXED_MAP = 223;
/** The height of all else on the screen: header, field, count, arrows and a card. */
const BESIDE_MAP = 570;

interface Props {
  search: StoreSearch;
  /**
   * The map view needs at least one store, because it draws the card of shown[current].
   */
  stores: StoreRecord[];
  onMessage: (message: string) => void;
  /** For other stores than those searched for: `title` replaces their count, `notice` stands above it. */
  title?: string;
  notice?: ReactNode;
}

/** The stores one below the other, or on a map with one card at a time. */
export function StoreSearchResultList({ search, stores, onMessage, title, notice }: Props) {
  const { orderType, place, params } = search;
  const { favouriteStores } = useSelector(selectProfile);
  // The favourites as the list opened: a card must not move when its heart is pressed.
  const [favouriteIds] = useState(() => favouriteStores.map(({ storeBasic }) => storeBasic.id));
  const [isMapView, setMapView] = useState(false);
  const [index, setIndex] = useState(0);
  const { tradingHours } = useTenant().componentOptions.app.storeSearch;
  // Worked out again when the window changes. A window 800 high leaves 230 for the map; one of 700
  // would leave 130, so SMALLEST_MAP raises it to 180.
  const room = useWindowDimensions().height - BESIDE_MAP;
  const mapHeight = tradingHours ? FIXED_MAP : Math.max(SMALLEST_MAP, room);
  const shown = sortStoresForDisplay(stores, favouriteIds);
  // The list may have become shorter since the index was set: with index 7 and three stores left,
  // the last one, at 2, is current.
  const current = Math.min(index, shown.length - 1);

  const changeMapView = () => {
    // isMapView still holds the view being left, so 'List View' is logged when the map closes.
    logEvent('localisationView', {
      '%viewType%': isMapView ? 'List View' : 'Map View',
      '%orderType%': captalizeParams(orderType),
    });
    setMapView(!isMapView);
    // The map opens at the first store, wherever it stood when it was last closed.
    setIndex(0);
  };
  // The heading puts the number in front of this text, so the placeholder is taken out:
  // '%storeCount% stores near you' would become 'stores near you', and five stores give '5 stores
  // near you'.
  const countText = translate(orderType === delivery ? 'thatDeliverToYou' : 'nearYou')
    .replace('%storeCount%', '')
    .trim();
  const heading = (
    <View style={[looks.row, styles.heading]}>
      <SectionHeading
        title={title ?? `${shown.length} ${countText}`}
        testID="txt-nearbyStoresListLength"
      />
      <TextLink
        look="label"
        text={translate(isMapView ? 'list' : 'map')}
        icon={isMapView ? Images.list : Images.map}
        iconSize={18}
        onPress={changeMapView}
        testID={isMapView ? 'btn-list' : 'btn-map'}
      />
    </View>
  );
  // Used by both views. The key matters on the map too: another store there means a new card, so
  // opened hours do not carry over from the one before.
  const cardOf = (store: StoreRecord) => (
    <StoreCard
      key={store.id}
      store={store}
      orderType={orderType}
      clearsCart={params.clearsCart}
      pickedTime={params.pickedTime}
      onMessage={onMessage}
      isMapView={isMapView}
      geolocationResult={place && [orderPlaceOf(place, params.preSelectedAddress)]}
      placeName={place?.text}
      placeID={place?.placeId}
      preSelectedAddress={params.preSelectedAddress}
    />
  );

  // The notice is drawn in this view and not above the map.
  if (!isMapView) {
    return (
      <Page>
        {notice}
        {heading}
        {shown.map(cardOf)}
      </Page>
    );
  }
  // The map must get shown, not stores: its currentIndex and the index it reports count in the
  // sorted order, as the arrows and the card do.
  return (
    <Page>
      {heading}
      <View style={[styles.map, { height: mapHeight }]}>
        <StoresMapView
          locations={shown}
          currentIndex={current}
          onChangeRegion={setIndex}
          getCurrentLocation={search.getUserCurrentLocation}
          location={place?.point}
        />
      </View>
      <View style={[looks.row, styles.arrows]}>
        <Arrow
          name="previousLocation"
          icon={Images.leftArrowIcon}
          disabled={current === 0}
          onPress={() => setIndex(current - 1)}
        />
        <Txt look="strong">{`${current + 1} ${translate('of')} ${shown.length}`}</Txt>
        <Arrow
          name="nextLocation"
          icon={Images.rightArrowIcon}
          disabled={current === shown.length - 1}
          onPress={() => setIndex(current + 1)}
        />
      </View>
      {cardOf(shown[current])}
    </Page>
  );
}

interface ArrowProps {
  name: 'previousLocation' | 'nextLocation';
  icon: Drawing;
  disabled: boolean;
  onPress: () => void;
}

/**
 * The name is translation key and test ID in one: 'nextLocation' gives 'btn-nextLocation'. The
 * picture is hidden from screen readers, as the button carries the label.
 */
const Arrow = ({ name, icon, disabled, onPress }: ArrowProps) => (
  <TouchableOpacity
    style={styles.arrow}
    onPress={onPress}
    disabled={disabled}
    accessibilityRole="button"
    accessibilityLabel={translate(name)}
    testID={`btn-${name}`}
  >
    <View style={disabled && styles.dimmed}>
      <VynImage source={icon} isSvgImage svgWidth={20} svgHeight={20} {...hiddenFromReaders} />
    </View>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  heading: { flexWrap: 'wrap' },
  map: { marginHorizontal: -20, marginTop: -8 },
  arrows: { marginVertical: -10 },
  arrow: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  dimmed: { opacity: 0.25 },
});
