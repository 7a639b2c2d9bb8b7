/*
 * Draws the heart beside a dish and switches its place among the member's favourites. A press
 * compares the dish with the profile's list, sends the matching request and waits for the answer.
 * Only a success is passed to the parent, as a translated message.
 */
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { addItemToFavouriteAction, addItemToUnFavouriteAction } from '@/features/menu';
import { FavouriteItemHeart } from '@/features/product';
import type { OrderedItem } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

interface Props {
  /**
   * The quantity is left out of the type because it plays no part here: a favourite is saved with
   * a quantity of 1, however many were ordered.
   */
  item: Omit<OrderedItem, 'quantity'>;
  /** Minor units, where it is known. */
  price?: number;
  /** Called with the message to show. */
  onDone: (message: string) => void;
}

/** Makes a dish one of the member's favourites, or none any more. */
export function ItemHeart({ item, price, onDone }: Props) {
  const dispatch = useDispatch();
  const { tenantId, currencyConversionFactor = 1 } = useTenant();
  const { customerId, favouriteItems } = useSelector((state: RootState) => state.profileReducer);
  const { run } = useAttempt();

  // Without a customer id there is no list to change, so the press ends here without a message.
  async function toggle() {
    if (!customerId) return;
    const member = { tenantId, customerId };
    // Settled before the request goes out. The message after the answer therefore names the change
    // that was asked for, whatever the profile's list holds by then.
    const isFavourite = favouriteItems.some(({ id }) => id === item.id);
    // Removing needs only the id, while adding sends a full description with a default for each
    // optional field. The price is turned from minor into major units: 1250 with a factor of 100
    // is saved as 12.5. Without a factor it is sent as it is, and an unknown price becomes 0.
    const action = isFavourite
      ? addItemToUnFavouriteAction({ ...member, itemId: item.id })
      : addItemToFavouriteAction(member, {
          mdmId: item.mdmId ?? '',
          id: item.id,
          name: item.name,
          imageName: item.imageName ?? [],
          description: item.longDescription ?? [],
          quantity: 1,
          isCustomized: item.isCustomized ?? false,
          price: (price ?? 0) / currencyConversionFactor,
          additionalProperties: item.additionalProperties ?? [],
        });
    // A failed answer shows nothing from here, and the parent's callback is not called.
    const { ok } = await answerTo(dispatch, action);
    if (ok) onDone(translate(isFavourite ? 'unFavoriteItemMessage' : 'favoriteItemMessage'));
  }

  return (
    <View style={styles.place}>
      <FavouriteItemHeart itemId={item.id} name={item.name} onPress={() => void run(toggle)} />
    </View>
  );
}

/**
 * The negative margins pull the box into the corner, so that of its 42 by 42 it takes up only 36
 * by 36 in the row.
 */
const styles = StyleSheet.create({
  place: { width: 42, height: 42, marginTop: -6, marginRight: -6 },
});
