import { useState } from 'react';
import { shallowEqual, useSelector } from 'react-redux';

import { dispositionTypeEvent } from '@/config/appConstants';
import { selectCouponState } from '@/features/basket';
import {
  lackOf,
  selectMenuCategories,
  selectMenuItem,
  selectMenuState,
  selectShelf,
} from '@/features/menu';
import { selectBasket, selectDisposition, selectStoreId } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { displayNameOf } from '@/utils/ordering/displayName';

import { useItemDetails } from '../parts/useItemDetails';
import { useSelection } from '../parts/useSelection';
import { shownPriceOf } from '../rules/prices';
import {
  droppedPromotion,
  eventStockOf,
  promotionOf,
  startPriceOf,
  withinLimits,
} from '../rules/promotion';
import type { ProductItem } from '../rules/records';
import { getItemsArray } from '../rules/sizes';
import type { PDPParams } from './params';

/** Which of a product's sizes cannot be had. One that the back end has just refused is among them. */
function useSoldOut(itemId: string, sizes: string[], isUnknown: boolean, details?: ProductItem) {
  const [refused, markSoldOut] = useState('');
  const soldOut = useSelector((state: RootState) => {
    const knowsMenu = selectStoreId(state) !== '' && selectMenuState(state).isFetchResponseLoaded;
    const isOut = (id: string) => {
      const onMenu = selectMenuItem(state, id);
      // Some dishes are in no list, such as those that are sold only with another.
      const lack = onMenu || details ? lackOf(onMenu ?? details, selectShelf(state)) : undefined;
      // Other messages tell of an event's other slots and of hours that end while the page is open.
      if (onMenu) return lack?.why === 'soldOut' && !lack.from;
      return knowsMenu && (lack ? !lack.from : isUnknown);
    };
    return [...new Set([itemId, ...sizes])].filter((id) => id === refused || isOut(id));
  }, shallowEqual);
  return { markSoldOut, soldOut, isGone: [itemId, ...sizes].every((id) => soldOut.includes(id)) };
}

/** The product as the customer has it on its page: size, options, quantity and what they cost. */
export function useProduct(params: PDPParams) {
  const [chosenSize, chooseSize] = useState<string>();
  const [wanted, setQuantity] = useState(params.itemQuantity ?? 1);
  const asked = chosenSize ?? params.itemId ?? '';
  const { details, ...loading } = useItemDetails(asked);
  const onMenu = useSelector((state: RootState) => selectMenuItem(state, asked));
  // Cards ask by the chain's own number; baskets and lists know only the id.
  const itemId = onMenu?.id ?? details?.id ?? asked;
  const product = getItemsArray(useSelector(selectMenuCategories), itemId);
  const item: ProductItem | undefined = details ? { ...onMenu, ...details } : onMenu;

  // As the basket was when the page opened: the page's own add must not turn it into an edit.
  const [linesAtFirst] = useState(useSelector(selectBasket)?.foodLines);
  const [voucherAtFirst] = useState(
    useSelector((state: RootState) => selectCouponState(state, params.discountCode)),
  );
  const promotionLine = params.isNavigatedFromDeepLink
    ? linesAtFirst?.findLast((line) => line.item.id === itemId && line.item.isProductPromo)
    : undefined;
  const isEdited = params.isEdited && !params.isFromRecommendation && asked === params.itemId;
  const inLine = promotionLine?.item.modGrps ?? (isEdited ? params.modiGroupData : undefined);

  const coupons = useSelector((state: RootState) => state.cartReducer.applicableCoupons);
  // A voucher is opened from the member's own list, perhaps before there is a basket.
  const voucher = useSelector(({ cartReducer }: RootState) =>
    cartReducer.allPrivateCoupons?.find(({ code }) => code === params.discountCode),
  );
  // Another size may not be part of the deal, which applies again when the first size is chosen again.
  const names = [itemId, item?.mdmId ?? asked];
  const offered = promotionOf(names, params, voucher ? [voucher] : coupons);
  const isSpent = voucher !== undefined && voucherAtFirst !== 'free';
  const available = isSpent || params.isFromRecommendation ? droppedPromotion : offered;
  const promotion = promotionLine ? { ...available, discountCode: '' } : available;

  const stocks = useSelector(
    (state: RootState) => state.specialEventReducer.specialEventItemAvailability,
  );
  const isEvent = useSelector(selectDisposition) === dispositionTypeEvent;
  const stock = isEvent ? eventStockOf(stocks, product?.id ?? params.productId) : Infinity;
  const most = Math.min(stock, promotion.maxPromoQuantity ?? Infinity);
  const limits = { ...promotion, maxPromoQuantity: most > 0 && most < Infinity ? most : undefined };

  const price = shownPriceOf(item);
  const choices = useSelection(details, inLine, startPriceOf(price, promotion));
  return {
    ...loading,
    ...choices,
    ...useSoldOut(itemId, product?.items.map(({ id }) => id) ?? [], loading.hasFailed, details),
    itemId,
    item,
    details,
    product,
    productName: displayNameOf(product) || displayNameOf(item),
    chooseSize: (id: string) => {
      choices.holdChoices();
      chooseSize(id);
    },
    price,
    promotion,
    /** Of one unit without the deal, which the basket takes off at its end. */
    unitPriceBeforeDeal: choices.unitPrice + price - startPriceOf(price, promotion),
    limits,
    quantity: withinLimits(wanted, limits),
    setQuantity,
    isOutOfStock: stock < (promotion.minPromoQuantity ?? 1),
  };
}

export type Product = ReturnType<typeof useProduct>;
