/*
 * Draws the heart that marks a dish as a favourite. Whether it is filled is read from the store,
 * while a press only calls onPress, so the heart changes when the list in the store does.
 */
import { StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { GestureOpacity } from '@/components/buttons/touchables';
import { VynImage } from '@/components/pictures/VynImage';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

const checkFavouriteItemInArray = <Item extends { id?: string }>(
  favourites: Item[] | null | undefined,
  itemId: string,
): Item | undefined => favourites?.find(({ id }) => id === itemId);

const getAccessibilityLabelForImage = (isFavourite: boolean, name: string) =>
  isFavourite
    ? `${translate('removeFavMenu')} ${name} ${translate('unFavoriteItemMessage')}`
    : `${translate('addToFavourite')} ${name} ${translate('favoriteItemMessage')}`;

interface Props {
  itemId: string;
  name: string;
  onPress: () => void;
}

/** In the top right corner of what holds it; filled for one of the member's favourite dishes. */
export function FavouriteItemHeart({ itemId, name, onPress }: Props) {
  // Reducing the result to a boolean inside the selector matters in a long menu: when the list is
  // replaced, only the hearts whose answer changed are drawn again. A list that is null or
  // undefined counts as no favourites.
  const isFavourite = useSelector(({ profileReducer }: RootState) =>
    Boolean(checkFavouriteItemInArray(profileReducer.favouriteItems, itemId)),
  );
  return (
    <GestureOpacity
      onPress={onPress}
      activeOpacity={0.6}
      accessibilityRole="button"
      accessibilityLabel={getAccessibilityLabelForImage(isFavourite, name)}
      hitSlop={6}
      style={styles.heart}
      testID="btn-favouriteItem"
    >
      <VynImage
        source={isFavourite ? Images.favorite : Images.favoriteBlack}
        svgWidth={20}
        svgHeight={20}
        {...hiddenFromReaders}
      />
    </GestureOpacity>
  );
}

/**
 * The circle of 36 and the hitSlop of 6 on each side make an area of 48 to press, around an icon
 * of 20.
 */
const styles = StyleSheet.create({
  heart: {
    position: 'absolute',
    top: 6,
    right: 6,
    width: 36,
    height: 36,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 18,
    backgroundColor: colors.WHITE_WITH_GRATER_HALF_OPACITY,
  },
});
