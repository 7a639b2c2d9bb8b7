/*
 * Fills the place of an empty search result with the member's favourite stores, drawn by the same
 * list as search results, or else with what the parent passes in. FavouriteFallback decides from
 * the profile whether to try; Favourites then gets the stores themselves for the order type and
 * point.
 */
import type { ReactNode } from 'react';
import { useSelector } from 'react-redux';

import { Txt } from '@/components/texts/Txt';
import { sharedConstants } from '@/config/sharedConstants';
import { useFavouriteStores } from '@/features/addresses';
import type { Point } from '@/records/place';
import { selectProfile } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import type { StoreSearch } from '../screens/useStoreSearch';
import { StoreSearchResultList } from './StoreSearchResultList';

const { pickup, dineIn } = sharedConstants;

interface Props {
  search: StoreSearch;
  point: Point;
  onMessage: (message: string) => void;
  /** Drawn when the member has no favourite stores, and until they have been loaded. */
  otherwise: ReactNode;
}

/** Where no store is near, a member sees the favourite ones. */
export function FavouriteFallback(props: Props) {
  const { orderType, error } = props.search;
  const { favouriteStores } = useSelector(selectProfile);
  // A general failure does not tell that no store is near, so it keeps the parent's content.
  const isOffered =
    (orderType === pickup || orderType === dineIn) && error !== 'somethingWentWrongMessage';
  return isOffered && favouriteStores.length > 0 ? <Favourites {...props} /> : props.otherwise;
}

/**
 * Separate, because a hook may not be called conditionally: this way useFavouriteStores does not
 * run unless favourites are offered.
 */
function Favourites({ search, point, onMessage, otherwise }: Props) {
  const { stores } = useFavouriteStores({
    orderType: search.orderType,
    point: { latitude: point.lat, longitude: point.lng },
  });
  if (stores.length === 0) return otherwise;
  return (
    <StoreSearchResultList
      search={search}
      stores={stores}
      onMessage={onMessage}
      title={`${translate('myFavouritelabel')} (${stores.length})`}
      notice={
        <Txt look="firm" tone="grey">
          {translate('noVynNearYou')}
        </Txt>
      }
    />
  );
}
