/*
 * Draws a heart that shows whether a store is among the member's favourites and changes that on a
 * press. Login state and mark both come from redux, so the component keeps neither itself: the
 * current mark and `onChange` go into `useFavourite`, which hands back `toggle` and `isBusy`.
 * While `isBusy` is true the button is disabled, so a second press cannot start another change.
 */
import { StyleSheet, TouchableOpacity } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders, stateForReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import type { StoreRecord } from '@/records/store';
import { selectIsLoggedIn } from '@/store/selectors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { selectIsFavourite } from '../selectors';
import { useFavourite } from '../useFavourite';

interface Props {
  store: StoreRecord;
  name: string;
  /** Told what to say once the list has changed. */
  onChange: (message: string) => void;
}

/** Marks a store as a favourite, and takes the mark away. Only members have favourites. */
export function FavouriteHeart({ store, name, onChange }: Props) {
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const isFavourite = useSelector(selectIsFavourite(store));
  const { toggle, isBusy } = useFavourite(store, isFavourite, onChange);
  // Stands after the hooks because React needs the same hooks in the same order on every render,
  // also when the customer logs in or out.
  if (!isLoggedIn) return null;

  // Names what a press will do, not the present state.
  const label = translate(isFavourite ? 'removeFromFavourite' : 'addToFavourites');
  return (
    <TouchableOpacity
      style={styles.zone}
      onPress={toggle}
      disabled={isBusy}
      accessibilityRole="button"
      accessibilityLabel={`${label} ${name}`}
      {...stateForReaders({ busy: isBusy })}
      testID="btn-storeCardFav"
    >
      <VynImage
        source={isFavourite ? Images.favorite : Images.favoriteBlack}
        isSvgImage
        svgWidth={24}
        svgHeight={24}
        {...hiddenFromReaders}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  zone: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
