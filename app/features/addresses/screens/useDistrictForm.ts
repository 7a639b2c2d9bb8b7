import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { Keyboard } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { deliveryLocalisationKeys } from '@/config/appConstants';
import { CMSManager } from '@/content/CMSManager';
import { type DeliveryLocalization, getDeliveryLocationLocalization } from '@/features/stores';
import type { RootState } from '@/store/types';

import { choose, followDistricts, isByPostalCode, isLoaded } from '../rules/districts';
import {
  basicAddressData,
  type DeliveryAddressSearchType,
  getDeliveryAddressSearchTypes,
  type PrefectureAddress,
  type PrefectureField,
} from '../rules/prefectureAddress';

const { POST_CODES, CHOMES } = deliveryLocalisationKeys;

/** The lists of districts, each loaded once in a run of the app, when it is needed. */
function useDistrictLists() {
  const dispatch = useDispatch();
  const lists = useSelector(({ storesReducer }: RootState) => storesReducer.deliveryLocalization);
  const isLoading = useSelector(
    ({ storesReducer }: RootState) => storesReducer.isDeliveryLocalizationLoading,
  );
  const load = (
    type: DeliveryAddressSearchType,
    onLoaded?: (lists: DeliveryLocalization) => void,
  ): void => {
    if (isLoaded(type, lists)) {
      onLoaded?.(lists);
      return;
    }
    const contentFull = {
      content_type: 'deliveryLocalization',
      'fields.slug': isByPostalCode(type) ? POST_CODES : CHOMES,
      include: '1',
      select: 'fields.data',
    };
    const object = CMSManager.getInstance().client;
    dispatch(
      getDeliveryLocationLocalization({ object, contentFull }, (loaded) =>
        onLoaded?.({ ...lists, ...loaded }),
      ),
    );
  };
  return { lists, isLoading, load };
}

const isSameDistrict = (a: PrefectureAddress, b: PrefectureAddress) =>
  [a.postalCode, a.prefecture, a.cityTown, a.chome].join() ===
  [b.postalCode, b.prefecture, b.cityTown, b.chome].join();

/**
 * An address that is chosen from lists, by postal code or from the prefecture down. A saved one may
 * stay as it is, even if the lists no longer have its district.
 */
export function useDistrictForm(given?: PrefectureAddress, isSaved = false) {
  const types = getDeliveryAddressSearchTypes();
  const [address, setAddress] = useState(given ?? basicAddressData);
  const [tab, setTab] = useState(given && !given.postalCode ? 1 : 0);
  const type = types[tab];
  const { lists, isLoading, load } = useDistrictLists();

  const loadFirst = useEffectEvent(() => load(type));
  // Loads before the first paint: an empty list that is not being loaded would be shown as a failure.
  useLayoutEffect(() => void loadFirst(), []);

  const way = followDistricts(type, address, lists);
  const mayStay = isSaved && given !== undefined && isSameDistrict(given, address);

  return {
    types,
    tab,
    type,
    selectTab: (index: number) => {
      Keyboard.dismiss();
      setTab(index);
      load(types[index]);
    },
    /** Shows a whole address, and tells when the lists are there that know its district. */
    fill: (whole: PrefectureAddress, onLoaded: (lists: DeliveryLocalization) => void) => {
      const index = whole.postalCode ? 0 : 1;
      setAddress(whole);
      setTab(index);
      load(types[index], onLoaded);
    },
    address,
    choose: (field: PrefectureField, value: string) =>
      setAddress(choose(type, address, field, value)),
    write: (field: PrefectureField, value: string) => setAddress({ ...address, [field]: value }),
    ...way,
    isUnknown: way.isUnknown && !mayStay,
    lists,
    isLoading,
    /** The list did not come. */
    hasFailed: !isLoading && !isLoaded(type, lists),
    load,
  };
}

export type DistrictForm = ReturnType<typeof useDistrictForm>;
