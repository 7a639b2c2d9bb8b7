/*
 * Shows what a checkout attempt is waiting for or why it has stopped, chosen by the tag in
 * stop.stop. The wallet wait and the sheet are rendered side by side: 'findingOut' switches on the
 * wait unless the stop is aside, and StopSheet draws nothing for it. The other tags each lead to
 * one prompt, whose way out goes through onClose, so the owner of the stop has to clear it there.
 */
import { useDispatch, useSelector } from 'react-redux';

import { Question, ReschedulePrompt } from '@/features/basket';
import {
  DynamicMenuDescription,
  getTimeSpecificCategoryNameWithStoreTime,
  navigateToCartForOrderReview,
  useAlertContent,
} from '@/features/menu';
import { ASAP, retimeOrder } from '@/features/orderType';
import { WalletWait } from '@/features/payments';
import { StoreOffline } from '@/features/product';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';

import { translate } from '@/utils/language/translation';

import type { Stop } from '../steps/stop';
import { selectStoreName } from '../texts';

/**
 * Kept as its own component so that the useAlertContent hook runs only while a review is asked
 * for. The button text is split off, and the remaining texts go to the description as props.
 */
function ReviewPrompt({ onClose }: { onClose: () => void }) {
  const { buttonText, ...texts } = useAlertContent(
    'CartReviewOrderModel',
    getTimeSpecificCategoryNameWithStoreTime(),
  );
  return (
    <Question
      isVisibleModal
      showCancelButton={false}
      submitText={buttonText}
      submitConfirmation={() => navigateToCartForOrderReview(onClose)}
      cancelConfirmation={onClose}
    >
      <DynamicMenuDescription {...texts} />
    </Question>
  );
}

interface Props {
  stop?: Stop;
  onClose: () => void;
}

/**
 * What lies over the page of an attempt to pay: the wait for a wallet, and why the attempt has
 * stopped.
 */
export const CheckoutStop = (props: Props) => (
  <>
    <WalletWait isFindingOut={props.stop?.stop === 'findingOut' && !props.stop.isAside} />
    <StopSheet {...props} />
  </>
);

function StopSheet({ stop, onClose }: Props) {
  // Both hooks stand above the early returns, since their order must be the same on every render
  // whatever the stop is.
  const dispatch = useDispatch();
  const storeName = useSelector(selectStoreName);
  if (stop?.stop === 'review') return <ReviewPrompt onClose={onClose} />;
  if (stop?.stop === 'reschedule') {
    return (
      <ReschedulePrompt
        isSlotFull={stop.isSlotFull}
        showAsap={stop.showAsap}
        switchToAsap={() => {
          // Moves to the cart first and then hands the result of retimeOrder back to the prompt.
          navigation.navigate(tabNavigation.Cart);
          return retimeOrder(dispatch, ASAP);
        }}
        onDone={onClose}
        onCancel={onClose}
      />
    );
  }
  if (stop?.stop === 'soldOut') {
    return (
      <Question
        isVisibleModal
        text={stop.message}
        submitText={translate('backToCart')}
        submitConfirmation={() => {
          // The stop is closed before navigating, so the question does not stay over the cart.
          onClose();
          navigation.navigate(tabNavigation.Cart);
        }}
        cancelText={translate('close')}
        cancelConfirmation={onClose}
      />
    );
  }
  // Catches both no stop at all and 'findingOut', which has its display in WalletWait. A new tag
  // would also end up here and show nothing until it gets a branch above.
  if (stop?.stop !== 'closed') return null;
  return <StoreOffline isStoreClosedForMeridi storeName={storeName} hideModal={onClose} />;
}
