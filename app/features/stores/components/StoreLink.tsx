/*
 * Draws underlined links with an icon, each of which leads from a store to somewhere else.
 * `StoreLink` holds the look and the accessibility; the two links built on it only choose icon,
 * text and target, and hand the store to `mapOnPress` or `navigateToStoreDetails` when pressed.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { StoreRecord } from '@/records/store';
import { type Drawing, Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { mapOnPress, navigateToStoreDetails, type StoreDetailsParams } from '../links';
import { nameOf } from '../rules/storePage';

interface LinkProps {
  icon: Drawing;
  text: string;
  /**
   * What a screen reader says instead of `text`; needed where several stores on one screen have
   * the same link. For a store named "Harbour" the info link reads as the translated text, a colon
   * and "Harbour".
   */
  label?: string;
  onPress: () => void;
  testID: string;
}

/** An underlined text with an icon, for links about a store. */
export const StoreLink = ({ icon, text, label = text, onPress, testID }: LinkProps) => (
  <TouchableOpacity
    style={styles.link}
    onPress={onPress}
    accessibilityRole="link"
    accessibilityLabel={label}
    testID={testID}
  >
    <VynImage source={icon} isSvgImage svgWidth={18} svgHeight={18} {...hiddenFromReaders} />
    <Txt look="name" style={styles.text}>
      {text}
    </Txt>
  </TouchableOpacity>
);

interface Props {
  store: StoreRecord;
  testID?: string;
}

/** The way to the store, in the phone's map app. */
export const DirectionsLink = ({ store, testID = 'txt-storeCardGetDirection' }: Props) => (
  <StoreLink
    icon={Images.getDirection}
    text={translate('getDirections')}
    onPress={() => mapOnPress(store)}
    testID={testID}
  />
);

/**
 * Only these two parameters can be set from outside, as the store itself is passed separately.
 */
interface MoreInfoProps extends Props {
  options?: Pick<StoreDetailsParams, 'geolocationResult' | 'isNavigatedFromFavourited'>;
}

/** The page of the store. */
export const MoreInfoLink = ({ store, options }: MoreInfoProps) => (
  <StoreLink
    icon={Images.moreInfoIcon}
    text={translate('moreInfo')}
    label={`${translate('moreInfo')}: ${nameOf(store)}`}
    onPress={() => navigateToStoreDetails(store, options)}
    testID="btn-moreInfo"
  />
);

/**
 * The minimum height keeps the link easy to hit, though its icon is only 18 high.
 */
const styles = StyleSheet.create({
  link: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 44 },
  text: { textDecorationLine: 'underline' },
});
