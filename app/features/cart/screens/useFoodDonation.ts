/*
 * Works out which donation tile is held, lets the customer choose another and keeps a round-up in
 * step with the total. Amounts in the basket are multiples of `factor` compared with the tiles'
 * values, so 200 is 2 at a factor of 100. The chosen tile is stored on the phone with its basket,
 * and both chosen and automatic changes run under the one name "donation".
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { ROUND_UP, VYN_DONATION_ITEM } from '@/config/appConstants';
import { conversionFactor, selectCart, setShowAddLumenModal } from '@/features/basket';
import type { FoodDonationContent } from '@/records/cmsPages';
import { useTenantValue } from '@/store/tenant';
import { getDataFromAsync, saveDataToAsync } from '@/utils/device/storage';
import { translate } from '@/utils/language/translation';

import { setDonation } from '../requests';
import { foodDonationTiles, roundUpOf, tileHeld, type Tile } from '../rules/donations';
import type { Changes } from './useChanges';

/** A tile belongs to the basket that it was chosen for. */
type StoredTile = Tile & { basketId?: string };

/** The amount that is given on top of the order. A round-up follows every change of the total. */
export function useFoodDonation(
  content: FoodDonationContent | undefined,
  changes: Changes,
  isFocused: boolean,
) {
  const dispatch = useDispatch();
  const isOffered = useTenantValue('componentOptions.cartPage.addVynFoodDonation', false);
  const { cartData, isUserSuppressedAddLumenModal } = useSelector(selectCart);
  const { id: basketId, total = 0, addlumenTotal: given = 0 } = cartData;
  const [stored, setStored] = useState<Partial<StoredTile>>();
  // Until the storage has answered, `stored` is undefined; an empty object means that it was read
  // and held nothing. The round-up below waits for this difference.
  useEffect(() => {
    if (isOffered)
      void getDataFromAsync<StoredTile>(VYN_DONATION_ITEM).then((kept) =>
        setStored(kept[VYN_DONATION_ITEM] ?? {}),
      );
  }, [isOffered]);

  const factor = conversionFactor();
  const roundUp = roundUpOf(total, given, factor);
  // Where this phone does not know the tile, the amount tells: only a round-up is less than one.
  const isRoundUp = stored?.basketId === basketId ? stored?.label === ROUND_UP : given < factor;
  // At a factor of 100 and without a known tile, 40 counts as a round-up and 200 does not. A gift
  // of 0 is never one.
  const isRoundedUp = given > 0 && stored !== undefined && isRoundUp;
  const isBehind = isRoundedUp && isFocused && given !== roundUp;
  const catchUp = useEffectEvent(() => void changes.change('donation', () => setDonation(roundUp)));
  // Each amount is tried once: a failure must not start the next request.
  const [tried, setTried] = useState<number>();
  // Forgets the tried amount once the gift has caught up or focus is lost, so the same amount may
  // be tried again later.
  if (!isBehind && tried !== undefined) setTried(undefined);
  // Waits for running changes, since they may still alter the total. If 40 is given and 70 is now
  // due, 70 is noted once, and the effect below sends it.
  if (isBehind && !changes.isRunning && tried !== roundUp) setTried(roundUp);
  useEffect(() => {
    if (tried !== undefined) catchUp();
  }, [tried]);

  // Must stay below the hooks, which React needs in the same order on every render.
  if (!isOffered || !content) return undefined;
  const tiles = foodDonationTiles(
    {
      options: (content.donationOptions ?? []).flatMap(({ fields: { label, value } = {} }) =>
        value ? [{ label: label ?? String(value), value }] : [],
      ),
      hasRoundUp: content.displayRoundUpOption,
      hasOther: content.other?.fields?.display,
    },
    roundUp / factor,
  );
  const value = given / factor;

  const give = (tile: Tile) =>
    changes.change('donation', async () => {
      // Rounding removes the errors of decimal fractions: 0.29 times 100 gives slightly less than
      // 29.
      const amount = Math.round(tile.value * factor);
      // An unchanged amount needs no request, yet its tile is still stored, as two tiles can stand
      // for the same sum. A failed request leaves the held tile as it was.
      if (amount !== given && !(await setDonation(amount)).ok) return undefined;
      setStored({ ...tile, basketId });
      void saveDataToAsync(VYN_DONATION_ITEM, { ...tile, basketId });
      dispatch(setShowAddLumenModal(true));
      // Taking the donation away leaves an amount of 0 and is not answered with thanks.
      return amount > 0 ? translate('addLumenDonationSuccessMessage') : undefined;
    });

  const label = isRoundedUp ? ROUND_UP : tileHeld(tiles, value, isUserSuppressedAddLumenModal);
  return { content, tiles, held: { label, value }, give };
}

export type FoodDonation = NonNullable<ReturnType<typeof useFoodDonation>>;
