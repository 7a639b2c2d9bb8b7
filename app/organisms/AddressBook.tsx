/*
 * Gives the address book its card for favourite stores, built on the store search's own card, and
 * passes all other props through.
 */
import { useSelector } from 'react-redux';

import type { FavouriteCardProps } from '@/features/addresses/components/FavouriteStores';
import {
  type AddressBookProps,
  AddressComponent,
} from '@/features/addresses/screens/AddressComponent';
import { StoreCard } from '@/features/storeSearch';
import type { RootState } from '@/store/types';

/**
 * Declared outside AddressBook so that it stays the same component between renders; one made
 * inside would be mounted anew each time. A store without a service counts as pickup.
 */
function FavouriteCard({ store, onMessage }: FavouriteCardProps) {
  const places = useSelector(({ storesReducer }: RootState) => storesReducer.geolocationResult);
  return (
    <StoreCard
      store={store}
      orderType={store.service ?? 'pickup'}
      geolocationResult={places}
      onMessage={onMessage}
      isNavigatedFromFavourited
    />
  );
}

/** The address book, whose favourite stores have the same card as in the store search. */
export default function AddressBook(props: Omit<AddressBookProps, 'FavouriteCard'>) {
  return <AddressComponent {...props} FavouriteCard={FavouriteCard} />;
}
