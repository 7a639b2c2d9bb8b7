/*
 * Joins the form that picks a district from lists with the flow that asks the district's store and
 * the map, so that a page gets one object to show and call. Choosing, writing, changing the tab or
 * starting with a saved address first calls giveUp, which drops the answers to an earlier start.
 * Both confirm and startWith end in start, which takes the address together with its district.
 */
import { useSelector } from 'react-redux';

import { sharedConstants } from '@/config/sharedConstants';
import type { OrderPlace, SavedAddress } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { RootState } from '@/store/types';

import { getStoreFromLocalizationData, readLines, withArea } from '../rules/districts';
import { isByPrefecture } from '../rules/prefectureAddress';
import { type Draft, useDeliveryStart } from '../useDeliveryStart';
import { useDistrictForm } from './useDistrictForm';

const { pickup } = sharedConstants;

export interface DeliverySearchParams extends Draft {
  storeData?: StoreRecord;
  geolocationResult?: OrderPlace[];
  /** The customer comes back from choosing the order's time, to change its address. */
  isOrderScheduled?: boolean;
}

/** The page on which an order's address is chosen, and the ways on from it. */
export function useDeliverySearch(params: DeliverySearchParams) {
  const { storeData, geolocationResult, isOrderScheduled, clearsCart, pickedTime } = params;
  const scheduled = useSelector(
    ({ storesReducer }: RootState) => storesReducer.geolocationResult[0]?.deliveryAddress,
  );
  // The place passed with the route comes first, and the one in the store is used only if that has
  // no address.
  const known = isOrderScheduled
    ? (geolocationResult?.[0]?.deliveryAddress ?? scheduled)
    : undefined;
  // The form takes this as its initial state only, so a later change of the stored address does
  // not overwrite what the customer has entered.
  const form = useDistrictForm(isByPrefecture(known) ? readLines(known) : undefined);
  const { start, isBusy, problem, giveUp } = useDeliveryStart({ clearsCart, pickedTime });

  const { address, district, isComplete } = form;
  return {
    ...form,
    choose: (...choice: Parameters<typeof form.choose>) => {
      giveUp();
      form.choose(...choice);
    },
    write: (...text: Parameters<typeof form.write>) => {
      giveUp();
      form.write(...text);
    },
    selectTab: (index: number) => {
      giveUp();
      form.selectTab(index);
    },
    isBusy,
    problem: form.isUnknown ? ('notServed' as const) : problem,
    canConfirm: isComplete && district !== undefined && address.streetDetailAddress.trim() !== '',
    // Guards only against a missing district; that the detail line is filled in is told by
    // canConfirm alone.
    confirm: () => district && start({ address: withArea(address, district), district }),
    startWith: (saved: SavedAddress) => {
      const chosen = readLines(saved);
      giveUp();
      // The lists may still have to load, so the district is looked up in the callback and in the
      // lists handed to it: form.lists here still belongs to the render in which startWith was
      // made.
      form.fill(chosen, (lists) => {
        const found = getStoreFromLocalizationData(lists, chosen);
        // Where nobody delivers, the form says so itself.
        if (found) start({ address: withArea(chosen, found), district: found, name: saved.name });
      });
    },
    switchToTakeaway: () => {
      navigation.replace(popUpNavigation.ModalStoreSelection, {
        geolocationResult,
        showSletAVynStores: false,
        isFromOrderModeScreen: false,
        storeData,
        orderType: pickup,
        clearsCart,
        pickedTime,
      });
    },
  };
}
