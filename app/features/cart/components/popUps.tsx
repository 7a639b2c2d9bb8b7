/*
 * Chooses which sheet, if any, lies over the cart. One part turns the stop that checkout reports
 * into its prompt, the other offers add-ons on arrival and after them at most one kind of
 * donation. They are dismissed in different ways: prompts through checkout's callbacks, add-ons
 * through local state, donations through a dispatched action.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import {
  getStoreName,
  Question,
  ReschedulePrompt,
  selectCart,
  setShowAddLumenModal,
} from '@/features/basket';
import {
  DynamicMenuDescription,
  getTimeSpecificCategoryNameWithStoreTime,
  useAlertContent,
} from '@/features/menu';
import { ASAP, retimeOrder } from '@/features/orderType';
import { StoreOffline } from '@/features/product';
import { selectStore } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { sortLines } from '../rules/lines';
import type { Changes } from '../screens/useChanges';
import type { Checkout } from '../screens/useCheckout';
import type { FoodDonation } from '../screens/useFoodDonation';
import { CartIndulgentAddOnComponent } from './addOns';
import { CartVynDonationComponent } from './CartVynDonationComponent';
import { CartAddLumenDonationComponent, useServiceItem } from './charity';
import { Sheet } from './parts';

/**
 * A component of its own because it needs a hook, and `StopPrompt` may not call one inside a
 * single case of its switch.
 */
function ReviewPrompt({ onClose }: { onClose: () => void }) {
  // `buttonText` goes to the question's only button; the other texts are passed on to the
  // description as they come.
  const { buttonText, ...texts } = useAlertContent(
    'CartReviewOrderModel',
    getTimeSpecificCategoryNameWithStoreTime(),
  );
  return (
    <Question isVisibleModal showSingleButton cancelText={buttonText} cancelConfirmation={onClose}>
      <DynamicMenuDescription {...texts} />
    </Question>
  );
}

/** The sheet that says why the customer cannot go on to checkout, where that reason has one. */
export function StopPrompt({ checkout: { prompt, closePrompt, forget } }: { checkout: Checkout }) {
  const dispatch = useDispatch();
  const store = useSelector(selectStore);
  // With no prompt this is undefined and ends in the default case. Each case also narrows the
  // type, which is what lets 'reschedule' read `isSlotFull` and `showAsap`.
  switch (prompt?.stop) {
    case 'closed':
      return (
        <StoreOffline
          isStoreClosedForMeridi
          storeName={getStoreName(store?.name) ?? store?.summary?.name}
          hideModal={closePrompt}
        />
      );
    case 'reschedule':
      // There are two ways out, with different callbacks: `forget` once the prompt is done,
      // `closePrompt` when it is cancelled.
      return (
        <ReschedulePrompt
          isSlotFull={prompt.isSlotFull}
          showAsap={prompt.showAsap}
          switchToAsap={() => retimeOrder(dispatch, ASAP)}
          onDone={forget}
          onCancel={closePrompt}
        />
      );
    case 'review':
      return <ReviewPrompt onClose={closePrompt} />;
    // Stops such as 'failed', 'changed' or 'soldOut' land here and open no sheet.
    default:
      return null;
  }
}

interface Props {
  changes: Changes;
  donation?: FoodDonation;
  /** The customer is back from a page that the cart itself opened, and has been asked already. */
  isReturning: boolean;
}

/** What is offered as the customer arrives, one after the other: add-ons, then a donation. */
export function ArrivalOffers({ changes, donation, isReturning }: Props) {
  const dispatch = useDispatch();
  const tenant = useTenant();
  const { app, cartPage } = tenant.componentOptions;
  const { cartData, isUserSuppressedAddLumenModal } = useSelector(selectCart);
  const charityItem = useServiceItem('addLumen');
  const hasGiven = Boolean(sortLines(cartData.foodLines, tenant).charity);
  // Whoever takes a donation out again is not asked for one at once.
  const isAnswered = isUserSuppressedAddLumenModal || (hasGiven && !cartPage.addVynFoodDonation);
  // These values are read on the first render only. A return from a page of the cart skips the
  // add-ons, but not the donation.
  const [isDone, setDone] = useState({
    addOns: isReturning,
    donation: isAnswered,
  });
  // Setting state while rendering makes React render again at once, and the check on
  // `isDone.donation` keeps that from looping. The mark then stays: if a charity line is added and
  // later removed, `isAnswered` turns false again but `isDone.donation` is still true, so no sheet
  // comes back.
  if (isAnswered && !isDone.donation) setDone({ ...isDone, donation: true });
  const items = cartData.recommendedItems ?? [];

  // Returning here holds the donation back until the add-ons are closed. With no recommended items
  // that step is skipped.
  if (app.cart.showCartIndulgentAddOnsInPopup && items.length > 0 && !isDone.addOns) {
    return (
      <CartIndulgentAddOnComponent
        items={items}
        changes={changes}
        onClose={() => setDone({ ...isDone, addOns: true })}
      />
    );
  }
  if (isDone.donation) return null;

  // Shared by both donation sheets. Without the cast the IDs would widen to `string[]`, which does
  // not fit the pair that `Sheet` asks for.
  const frame = {
    onClose: () => void dispatch(setShowAddLumenModal(true)),
    testIDs: ['txt-addLumenModelHeaderTitleID', 'btn-addLumenModalCloseID'] as [string, string],
  };
  // A tenant with this option never gets the other donation sheet, even where the content is
  // absent or switched off and nothing is shown.
  if (cartPage.addVynFoodDonation) {
    return donation?.content.cartLandingPopup?.fields?.display ? (
      <Sheet title={donation.content.headerTitle ?? ''} {...frame}>
        <CartVynDonationComponent donation={donation} isInPopUp />
      </Sheet>
    ) : null;
  }
  // Without the service item there would be nothing to add to the basket, so the sheet stays away.
  return app.cart.displayMultiLumenComponent && charityItem ? (
    <Sheet title={translate('addLumenModalTitle')} {...frame}>
      <CartAddLumenDonationComponent item={charityItem} changes={changes} isInPopUp />
    </Sheet>
  ) : null;
}
