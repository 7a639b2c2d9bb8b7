/*
 * Turns one press on a heart into an add or a removal, depending on whether the favourites in the
 * state already hold the item's id. The state is read once, at the press, and a single request
 * goes out through `ask`. Nothing here changes the list of favourites itself.
 */
import { currentState } from '@/domain/selectors';
import { addItemToFavouriteAction, addItemToUnFavouriteAction } from '@/features/menu';
import type { MenuItem } from '@/records/menu';
import { showAccount } from '@/routes/tabPages';
import { selectIsLoggedIn } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import { ask } from './order';

/**
 * The price is that of the first availability entry, or 0 where there is none.
 */
const asFavourite = (item: MenuItem) => ({
  mdmId: item.mdmId,
  id: item.id,
  name: item.name,
  imageName: item.imageName,
  description: item.longDescription,
  quantity: 1,
  isCustomized: item.customizable,
  price: item.availability?.[0]?.price ?? 0,
  CustomProperties: item.additionalProperties,
});

/** The press on a dish's heart. Gives what to tell the member once it is done; guests go to sign in. */
export async function toggleFavouriteItem(item: MenuItem): Promise<string | undefined> {
  const state = currentState();
  if (!selectIsLoggedIn(state)) {
    showAccount();
    return undefined;
  }
  const { customerId, favouriteItems } = state.profileReducer;
  const member = { tenantId: state.tenantReducer.tenantId, customerId };
  if (favouriteItems.some(({ id }) => id === item.id)) {
    const removed = await ask(addItemToUnFavouriteAction({ ...member, itemId: item.id }));
    // A refused request gives undefined, just as a guest's press does, so the caller cannot tell
    // the two apart.
    return removed.ok ? translate('unFavoriteItemMessage') : undefined;
  }
  const added = await ask(addItemToFavouriteAction(member, asFavourite(item)));
  return added.ok ? translate('favoriteItemMessage') : undefined;
}
