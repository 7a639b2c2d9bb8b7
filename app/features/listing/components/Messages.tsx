import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { showToast } from '@/components/messages/addToCartToast';
import { PassingToast } from '@/components/messages/PassingToast';
import { Toast } from '@/components/messages/Toast';
import {
  hideAddtoCartToadAction,
  hideIndulgentAddOns,
  redeemCouponCopyAction,
} from '@/features/basket';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { ROOM_BELOW } from './ProductSectionListComponent';

const ADDED_MILLIS = 3000;

interface Props {
  message: string;
  onOver: () => void;
  /** Where the customer is ordering now. */
  place?: string;
}

/** What floats over the list: the cart bar, and messages that go by themselves. */
export function Messages({ message, onOver, place }: Props) {
  const dispatch = useDispatch();
  const { isItemAdded, isShowIndulgentAddOns, redeemCouponCopyStatus } = useSelector(
    (state: RootState) => state.cartReducer,
  );
  const hasCartBar = useTenantValue('componentOptions.app.cart.showCartBottomToast', false);
  const tellsPlace = useTenantValue('componentOptions.showToastAfterLocalization', false);
  useEffect(() => {
    if (!isItemAdded) return;
    const timer = setTimeout(() => dispatch(hideAddtoCartToadAction()), ADDED_MILLIS);
    return () => clearTimeout(timer);
  }, [dispatch, isItemAdded]);

  return (
    <>
      {hasCartBar && showToast(isItemAdded)}
      <PassingToast message={message} onOver={onOver} hasTick={false} style={styles.aboveCartBar} />
      <PassingToast
        message={isShowIndulgentAddOns ? translate('induldentAddOnsAddedMessage') : ''}
        onOver={() => dispatch(hideIndulgentAddOns())}
        style={styles.aboveCartBar}
      />
      <PassingToast
        message={redeemCouponCopyStatus ? translate('couponCopied') : ''}
        onOver={() => dispatch(redeemCouponCopyAction(false))}
        style={styles.middle}
      />
      {tellsPlace && place !== undefined && (
        <Toast message={place} shouldShowIcon={false} toastContainerStyle={styles.middle} isLive />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  aboveCartBar: { bottom: ROOM_BELOW, pointerEvents: 'none' },
  middle: { bottom: '50%', pointerEvents: 'none' },
});
