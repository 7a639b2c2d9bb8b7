import { sharedConstants } from '@/config/sharedConstants';
import type { StoreRecord } from '@/records/store';
import { DIPOSITION_TYPE_EVENT } from '@/store/actionTypes';

const { dineIn, open, closed } = sharedConstants;

/** How a country lets its customers order from a store's card. */
interface CardOptions {
  /** Orders for now also need the store's `isAsapOrder`. */
  needsAsapFlag: boolean;
  /** Cards lead to no menu … */
  isMenuHidden: boolean;
  /** … except for orders at the table. */
  isDineInOrderable: boolean;
}

/** The main button of a store's card; undefined for none. */
export function mainButtonOf(
  { summary, service }: StoreRecord,
  orderType: string,
  { needsAsapFlag, isMenuHidden, isDineInOrderable }: CardOptions,
): 'orderNow' | 'browseMenu' | undefined {
  const status = summary?.status?.currentStatus?.toLowerCase();
  const isAvailable = summary?.timings?.asap?.isAvailable ?? false;
  const isAsapOrder = summary?.orderingAttribute?.isAsapOrder ?? true;
  const isAsapPossible =
    (isAvailable || service === DIPOSITION_TYPE_EVENT) && (!needsAsapFlag || isAsapOrder);
  const isHidden = isMenuHidden && !(isDineInOrderable && orderType === dineIn);

  if (!isHidden && status === open && isAsapPossible) return 'orderNow';
  if (isMenuHidden) return undefined;
  const isBusy = status !== closed && needsAsapFlag && isAsapOrder && isAvailable;
  return isBusy ? undefined : 'browseMenu';
}

interface CardPlace {
  isNavigatedFromFavourited?: boolean;
  /** The store was looked for by itself, not for an order. */
  isFindAStore?: boolean;
  /** The country says "order now", and the order type can be had for later too. */
  saysOrderNow?: boolean;
}

/** The key of the text on the button that starts an order. */
export function buttonTextForSelectStore({
  isNavigatedFromFavourited,
  isFindAStore,
  saysOrderNow,
}: CardPlace): string {
  if (isFindAStore) return saysOrderNow ? 'orderNow' : 'startOrder';
  return isNavigatedFromFavourited || saysOrderNow ? 'orderNow' : 'SelectStore';
}
