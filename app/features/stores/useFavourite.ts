/*
 * Lets a member add a store to the favourites or remove it. `toggle` dispatches one of two actions
 * according to `isFavourite`, each with a callback that hands the translated message to
 * `onChange`.
 */
import { useDispatch, useSelector } from 'react-redux';

import type { StoreRecord } from '@/records/store';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { translate } from '@/utils/language/translation';

import { setStoresFavourite, setStoresUnFavourite } from './actions';
import { getStoreId } from './rules/storeRecords';

/** Changes the member's list of favourites; the message comes when the back end has done it. */
export function useFavourite(
  store: StoreRecord,
  isFavourite: boolean,
  onChange: (message: string) => void,
) {
  const dispatch = useDispatch();
  const tenantId = useTenantValue('tenantId', '');
  // The flags belong to the slice and not to one store, so a change under way for one store makes
  // all users of this hook busy.
  const isBusy = useSelector(
    ({ storesReducer }: RootState) =>
      storesReducer.isStoreFavouriteLoading || storesReducer.isStoreUnFavouriteLoading,
  );
  const toggle = () => {
    // Read at the press, not at the draw, so the id is that of the moment. Without a customer or a
    // store id nothing is dispatched.
    const customerId = getCustomerIdFromToken();
    const storeId = getStoreId(store);
    if (!customerId || !storeId) return;
    dispatch(
      isFavourite
        ? setStoresUnFavourite({ tenantId, customerId, storeId }, () =>
            onChange(translate('unFavoriteStoreMessage')),
          )
        : setStoresFavourite({ tenantId, customerId, data: { storeId }, store }, () =>
            onChange(translate('favoriteStoreMessage')),
          ),
    );
  };
  return { toggle, isBusy };
}
