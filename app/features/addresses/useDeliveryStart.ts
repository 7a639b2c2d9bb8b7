import { useState } from 'react';
import { useDispatch } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import { asyncStorageKeys } from '@/config/appConstants';
import { currentState } from '@/domain/selectors';
import {
  getBulkStoreStatus,
  openReorder,
  refusesStores,
  validStoresWithSummary,
} from '@/features/stores';
import type { GeocodeResult } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsReorder } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { saveDataToAsync } from '@/utils/device/storage';

import { getUberDirectAddress } from './rules/addressTexts';
import {
  type ChosenAddress,
  deliveryPlace,
  deliveryQuestion,
  districtCodes,
  lookupText,
} from './rules/deliveryPlace';
import { useLocator } from './usePlaceSearch';

const COURIER = 'uberdirect';

/** What the customer has settled about the order before its address. */
export interface Draft {
  /** The customer has agreed to lose the food in the cart. */
  clearsCart?: boolean;
  pickedTime?: 'asap' | number;
}

/** "notServed": no store delivers there. "notFound": the map does not know the address. */
export type DeliveryProblem = 'notServed' | 'notFound' | 'noAnswer';

/**
 * Leads from an address by prefecture to the order: the district's store is asked whether it delivers,
 * the map where the address is. Each start asks anew, so that no order goes to an earlier address.
 */
export function useDeliveryStart({ clearsCart = false, pickedTime }: Draft = {}) {
  const dispatch = useDispatch();
  const { tenantId, event, dateFormat, isUberServiceableEnabled } = useTenant();
  const locator = useLocator();
  const { ask, forget } = useLastAnswer();
  const [isBusy, setBusy] = useState(false);
  const [problem, setProblem] = useState<DeliveryProblem>();
  const end = (found?: DeliveryProblem) => {
    setBusy(false);
    setProblem(found);
  };

  const goOn = (chosen: ChosenAddress, store: StoreRecord, result: GeocodeResult) => {
    end();
    const { address, district, name: addressName } = chosen;
    // The request that makes the basket reads the codes there.
    void saveDataToAsync(asyncStorageKeys.UBER_ADDRESS_CUSTOM_PROPERTIES, districtCodes(district));
    const isByCourier = [store.summary?.deliveryPartner].flat().includes(COURIER);
    if (isUberServiceableEnabled && isByCourier) {
      navigation.replace(popUpNavigation.ModalStoreSelection, {
        orderType: 'delivery',
        clearsCart,
        pickedTime,
        RequiredPreFilledAddress: lookupText(chosen),
        preFilledAddress: getUberDirectAddress(address),
        uberOnly: true,
        preSelectedAddress: { ...address, addressName, cityId: district[2], chomeId: district[1] },
      });
      return;
    }
    const choice = {
      storeData: store,
      geolocationResult: [deliveryPlace(chosen, result)],
      isMapView: false,
    };
    if (selectIsReorder(currentState())) return openReorder(choice, 'delivery');
    navigation.navigate(popUpNavigation.ModalScheduledDelivery, {
      ...choice,
      orderType: 'delivery',
      clearsCart,
      pickedTime,
      comesFromDeliveryForm: true,
      isChangedTimeAsap: false,
      isScheduleOrder: true,
      placeName: '',
      placeID: '',
    });
  };

  const start = (chosen: ChosenAddress) => {
    setBusy(true);
    setProblem(undefined);
    const data = [deliveryQuestion(chosen)];
    const readAnswer = (answer: unknown) => {
      const stores = Array.isArray(answer) ? answer : [];
      const [store] = validStoresWithSummary(stores, event, dateFormat);
      if (!store) {
        end(Array.isArray(answer) || refusesStores(answer) ? 'notServed' : 'noAnswer');
        return;
      }
      locator.locateAddress(lookupText(chosen), {
        onFound: ({ results }) => goOn(chosen, { ...store, id: store.storeId }, results[0]),
        onNothing: (isUnknown) => end(isUnknown ? 'notFound' : 'noAnswer'),
      });
    };
    dispatch(
      getBulkStoreStatus(
        { data, tenantId, directResponse: true, isQuiet: true },
        ask()(readAnswer),
      ),
    );
  };
  return {
    start,
    isBusy,
    problem,
    /** For a change of the address: answers about the old one are dropped. */
    giveUp: () => {
      forget();
      locator.forget();
      end();
    },
  };
}
