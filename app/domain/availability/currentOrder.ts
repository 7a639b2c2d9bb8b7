import { createSelector } from '@reduxjs/toolkit';
import { useSelector } from 'react-redux';

import type { Basket, BasketLine } from '@/records/basket';
import type { MenuCatalogue, MenuCategory } from '@/records/menu';
import type { HourRange } from '@/records/store';
import { selectBasket, selectStore } from '@/store/selectors';

import { selectWholeMenu } from '../selectors';

/*
 * The basket, its store and the menu, with a value for everything that event orders ask about.
 */

/** Stands for "no store chosen". */
const NO_STORE = '-1';

export const isStoreId = (id: string): boolean => id !== '' && id !== NO_STORE;

/** What the stock and slot services call a basket. */
export interface ProductQuantity {
  productId: string;
  quantity: number;
}

/** Basket lines name items; these services count products. */
function mapCartToProductIdsAndQuantity(
  foodLines: BasketLine[],
  categories: MenuCategory[] | undefined,
): ProductQuantity[] {
  const products = (categories ?? []).flatMap((category) => category.products ?? []);
  return foodLines.flatMap(({ item, quantity }) => {
    const product = products.find(({ items }) => items?.[0]?.id === item?.id);
    return product ? [{ productId: product.id, quantity }] : [];
  });
}

interface CurrentCart {
  id: string;
  productIdsAndQuantity: ProductQuantity[];
  foodLines: BasketLine[];
  store: { storeId: string };
  /** Epoch seconds of the pickup; 0 for as soon as possible, -1 without a basket. */
  requestedDateTime: { futureDateTime: number };
  customer: Partial<NonNullable<Basket['customer']>>;
}

export const selectCurrentCart = createSelector(
  selectBasket,
  selectWholeMenu,
  (basket, menu): CurrentCart => {
    const foodLines = basket?.foodLines ?? [];
    return {
      id: basket?.id ?? '',
      productIdsAndQuantity: mapCartToProductIdsAndQuantity(
        foodLines,
        menu?.categories?.[0]?.categories,
      ),
      foodLines,
      store: { storeId: basket?.store?.storeId ?? NO_STORE },
      requestedDateTime: { futureDateTime: basket?.requestedDateTime?.futureDateTime ?? -1 },
      customer: basket?.customer ?? {},
    };
  },
);

export interface CurrentStore {
  id: string;
  summary: {
    /** Empty while it is not known. */
    timeZoneIANA: string;
    timings: { operatingHours: { availableHours: HourRange }[] };
    menu: object;
  };
}

export const selectCurrentStore = createSelector(
  selectBasket,
  selectStore,
  (basket, store): CurrentStore => {
    const hours = store?.summary?.timings?.operatingHours?.[0]?.availableHours;
    const availableHours = { from: hours?.from ?? '00:00', to: hours?.to ?? '23:59' };
    return {
      // The basket's store: another one may be selected already.
      id: basket?.store?.storeId ?? NO_STORE,
      summary: {
        timeZoneIANA: store?.summary?.timeZoneIANA ?? '',
        timings: { operatingHours: [{ availableHours }] },
        menu: {},
      },
    };
  },
);

const NO_MENU: Partial<MenuCatalogue> = {};

const useGetCurrentCart = (): CurrentCart => useSelector(selectCurrentCart);
const useGetCurrentStore = (): CurrentStore => useSelector(selectCurrentStore);
const useGetMenu = (): Partial<MenuCatalogue> => useSelector(selectWholeMenu) ?? NO_MENU;

export const useGetCurrentCartUseCase = () => useGetCurrentCart();
export const useGetCurrentStoreUseCase = () => useGetCurrentStore();
/** @public */
export const useGetMenuUseCase = () => useGetMenu();
