import { useState } from 'react';

import { useAttempt } from '@/components/hooks/useAttempt';
import { currentState } from '@/domain/selectors';
import type { CouponItem } from '@/records/coupon';
import { loadCurrentMenu, selectLack } from '@/features/menu';
import {
  addLines,
  ensureBasket,
  isSoldOut,
  ItemUnavailableModal,
  openOptions,
  redeemCode,
  shownBeforeAdding,
  shownPriceOf,
  useAddDialogs,
} from '@/features/product';
import { showMessage } from '@/platform/dialog';
import { selectIsLocalized } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import { type Deal, productsDataOf } from '../rules/deals';
import { chooseOrderType, navigateToPLP } from './ways';

const DISH_OF_THE_DEAL_SOLD_OUT = 'BSIVE0001';

/** True also for a dish outside its hours: whoever adds it is told so then. */
export const canBeHad = (itemId: string) =>
  [undefined, 'notServedNow'].includes(selectLack(currentState(), itemId)?.why);

/** The basket charges a dish in full, and takes the deal off at its end. */
export const priceBeforeDeal = (item: CouponItem | undefined): number | undefined =>
  shownPriceOf({
    ...item,
    availability: item?.availability?.map((terms) => ({ ...terms, promoPrice: undefined })),
  }) || undefined;

/** A deal needs a basket, and one on products the store's menu too. */
const prepareOrder = async ({ items }: Deal): Promise<boolean> =>
  (await ensureBasket()).ok && (items.length === 0 || loadCurrentMenu());

/** What the card, the product chooser and the deal's page all do with a deal. The caller draws `dialogs`. */
export function useDealSteps() {
  const { run, isRunning } = useAttempt();
  const { mayChangeBasket, redeemOrTell, acceptsPrice, dialogs } = useAddDialogs();
  const [isUnavailable, setUnavailable] = useState(false);

  return {
    run,
    isRunning,
    mayChangeBasket,
    acceptsPrice,
    showUnavailable: () => setUnavailable(true),

    /**
     * Runs `steps` once the basket and the menu that the deal needs are there. Without a store the
     * customer first chooses one, and has to press again.
     */
    withOrder: (
      deal: Deal,
      steps: (isWanted: () => boolean) => unknown,
      askForStore: () => void = chooseOrderType,
    ) =>
      run(async (isWanted) => {
        if (!selectIsLocalized(currentState())) return askForStore();
        if ((await prepareOrder(deal)) && isWanted()) await steps(isWanted);
      }),

    /** Says whether the basket now holds the deal. */
    async apply({ code, isEmployee }: Deal): Promise<boolean> {
      const { ok, errorCode } = await redeemCode(code, isEmployee);
      if (errorCode === DISH_OF_THE_DEAL_SOLD_OUT) setUnavailable(true);
      else if (!ok) showMessage(translate('offerNotApplied'), translate('offerNotAppliedText'));
      return ok;
    },

    /**
     * Adds the line, then applies the code; says whether both went well. `price` is the dish's own, as
     * it was when the deal was drawn.
     */
    async addWithCode(
      { code, isEmployee }: Deal,
      Id: string,
      quantity: number,
      price: number | undefined,
    ): Promise<boolean> {
      if (!(await mayChangeBasket())) return false;
      const shown = shownBeforeAdding(Id, price);
      const added = await addLines([
        { Id, categoryId: '', quantity, modGrps: [], isProductPromo: true },
      ]);
      if (added.ok) return (await acceptsPrice(shown)) && (!code || redeemOrTell(code, isEmployee));
      if (isSoldOut(added.response)) setUnavailable(true);
      return false;
    },

    openOptions: (deal: Deal, itemId: string, isWanted: () => boolean) =>
      openOptions(
        itemId,
        { isWanted },
        {
          discountCode: deal.code,
          isFromPromos: true,
          itemPromoData: deal.items,
          productsData: productsDataOf(deal),
        },
      ),

    dialogs: (
      <>
        {dialogs}
        {isUnavailable && (
          <ItemUnavailableModal
            isVisible
            hideErrorModal={() => setUnavailable(false)}
            browseMenu={() => {
              setUnavailable(false);
              navigateToPLP();
            }}
          />
        )}
      </>
    ),
  };
}
