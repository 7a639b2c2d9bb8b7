/*
 * Waits for the moment to warn about closing, then puts a modal over the current screen. The outer
 * component mounts the watch while the customer is localized and the basket has food lines. The
 * watch turns the store's timings into a number of minutes, sets one timeout with it, and keeps in
 * state whether the modal is visible. From there the customer either closes the modal or goes on
 * to the store selection.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { getPopupTimings, getStoreId } from '@/features/stores';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectBasket, selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { appStyles } from '@/theme/appStyles';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { minutesUntilPrompt } from '../rules/closingPrompt';
import { getStoreName } from '../rules/placeTexts';
import { selectOrderContext } from '../selectors';
import { looks } from './looks';

/**
 * Returns a boolean, so the outer component renders again when the answer flips and not on each
 * change of the basket.
 */
const selectIsOrdering = (state: RootState) =>
  selectIsLocalized(state) && Boolean(selectBasket(state)?.foodLines?.length);

/** Tells a customer with food in the cart, on whatever screen, that the store is about to close. */
export function StoreClosingSoonModal() {
  return useSelector(selectIsOrdering) ? <ClosingWatch /> : null;
}

function ClosingWatch() {
  const tenant = useTenant();
  const { store, geolocationResult, isPreStore45Popup: isArmed } = useSelector(selectOrderContext);
  const [isShown, setIsShown] = useState(false);
  const hide = () => setIsShown(false);

  // Reads the store and tenant of the latest render when the effect runs, without making them
  // dependencies that would restart the timer.
  const minutesLeft = useEffectEvent(() =>
    minutesUntilPrompt(
      getPopupTimings(
        store.summary,
        'HH:mm',
        tenant.buffertimepmpickup,
        tenant.useTradingHoursForStoreCloseCalculation,
      ),
    ),
  );
  // A fresh status with the same hours must not ask again.
  const hours = JSON.stringify([getStoreId(store), store.summary?.timings?.operatingHours]);
  useEffect(() => {
    const minutes = isArmed ? minutesLeft() : undefined;
    // No number means no prompt, while 0 still passes and opens the modal almost at once. A result
    // of 12 gives a timeout of 720,000 ms.
    if (minutes === undefined) return;
    const timer = setTimeout(() => setIsShown(true), minutes * 60_000);
    // Hiding here too keeps a modal raised for one store or its old hours from outlasting a change
    // of either.
    return () => {
      clearTimeout(timer);
      setIsShown(false);
    };
  }, [isArmed, hours]);

  function findVyn() {
    hide();
    navigation.navigate(stackNavigation.ModalStoreSelectionForFindVyn, {
      findVyn: 'Find A Vyn',
      isNavigateFromFindVynLink: false,
      geolocationResult,
    });
  }

  if (!isShown) return null;
  return (
    <ModalViewComponent
      isVisibleModal
      cancelText={translate('findNearByStoreTxt')}
      cancelConfirmation={findVyn}
      submitText={translate('completeOrderButtonText')}
      submitConfirmation={hide}
      shouldCloseModal
      closeModal={hide}
      descriptionView={
        <View style={looks.sheet}>
          <Icon source={Images.timeOut} size={42} />
          <Txt look="heading" isCentred aria-level={1}>
            <Text style={appStyles.red_font}>{getStoreName(store)}</Text>
            {`\n${translate('storeCloseSoonMain')}`}
          </Txt>
          <Txt isCentred>{translate('storeCloseSoonContent')}</Txt>
        </View>
      }
    />
  );
}
