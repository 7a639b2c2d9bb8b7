/*
 * Draws what an order, or at checkout the basket, holds and costs: a count of dishes that folds
 * its lines open, the price rows with their total, the pickup method and how it was paid. Two
 * sources feed it: `data` gives the lines, their count, the pickup method and the payment, while
 * the amounts come from `bill`, which is the basket in the store when reordering and `data`
 * otherwise. Whether the lines are open is local state. Mounting also dispatches
 * `CLEAR_GIFTCARD_BALANCE`.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { type Bill, FreeDeliveryBanner, isDeliveredFree, PriceRow } from '@/features/basket';
import { countDishes, getTotalWithDriveTip, itemCount } from '@/features/orders';
import type { BasketLine } from '@/records/basket';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { CLEAR_GIFTCARD_BALANCE } from '@/store/actionTypes';
import { setNavigateToAction } from '@/store/appState';
import { selectBasket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { getFoodItemsAddLumenAndCarryBag } from '@/utils/ordering/basketLines';

import { Rule, Ticket, Toggle, wide } from '../components/layout';
import { voucherPaymentName } from '../rules/priceRows';
import { ItemLines, type Verdict } from './ItemLines';
import { PaymentRow } from './PaymentRow';
import { PriceRows, TotalRow } from './PriceRows';

interface SummaryProps {
  /** An order, or at checkout the basket. */
  data?: Bill;
  /** The lines are a past order's, judged by `verdictOf`; all amounts are the new basket's. */
  reOrder?: boolean;
  /**
   * Reaches the lines only together with `reOrder`; otherwise it is dropped.
   */
  verdictOf?: (line: BasketLine) => Verdict;
  /** The new basket has not been made yet. */
  hidesAmounts?: boolean;
  /** The lines start open, and the customer is offered to add to them. */
  showReorderView?: boolean;
  /**
   * True unless given, and without effect unless `showReorderView` is set. False leaves out the
   * box with the two buttons, but the lines still start open.
   */
  wantToAddModifyRequired?: boolean;
  /** The sentence that tells how much of the order is in the cart. */
  inCart?: string | false;
  /**
   * Used only with `reOrder`. Without a handler the button is still drawn, but disabled.
   */
  onKeepShopping?: () => void;
  onAddCoupon?: () => void;
  /** `driverTippingCharge` is the tip just chosen, which the total does not hold yet. */
  isFromCheckout?: boolean;
  /**
   * Keeps the banner about free delivery away; nothing else here depends on it.
   */
  isReceiptOrder?: boolean;
  /**
   * True unless given. With false the toggle gets no handler, so the lines stay as they started:
   * closed, or open with `showReorderView`. The title and the test ID change along with it.
   */
  expandCollapseRequired?: boolean;
  /**
   * True unless given. The payment is also left out at checkout, whatever this says.
   */
  isPaymentTypeRequired?: boolean;
  showViewDetails?: boolean;
  /** Tells how it was collected, where the country wants that. */
  pickupMethod?: boolean;
}

/**
 * Translation keys by the name of the collection point. A name that is not listed is itself handed
 * to `translate`, so a new method still gets a row.
 */
const METHOD_KEYS: Record<string, string | undefined> = {
  'in-store': 'inStoreMethodOnReceipt',
  'drive-thru': 'driveThruMethodOnReceipt',
};

function WantToAdd({ inCart, onKeepShopping, onAddCoupon }: SummaryProps) {
  // One key serves as both the text and the test ID, so renaming a translation key changes the ID,
  // too.
  const button = (key: string, onPress?: () => void) => (
    <ActionButton
      text={translate(key)}
      onPress={() => onPress?.()}
      disabled={!onPress}
      style={wide}
      testID={`btn-${key}`}
    />
  );
  return (
    <Ticket>
      <Txt look="heading" isCentred testID="txt-wantToAdd">
        {translate('wantToAdd')}
      </Txt>
      <Txt isCentred testID="txt-noteItemsAdded">
        {inCart}
      </Txt>
      {button('keepShopping', onKeepShopping)}
      {button('addCoupon', onAddCoupon)}
    </Ticket>
  );
}

/** What an order holds and costs, and how it was paid. */
export function PostOrderItemSummary(props: SummaryProps) {
  // Without `data` all is computed from an empty bill, whose missing total counts as 0 further
  // down.
  const { data = {}, reOrder = false, showReorderView = false, isFromCheckout = false } = props;
  const {
    expandCollapseRequired = true,
    isPaymentTypeRequired = true,
    wantToAddModifyRequired = true,
  } = props;
  const dispatch = useDispatch();
  const { cart, quickReorder, checkout, orderHistory } = useTenant().componentOptions.app;
  const basket = useSelector(selectBasket);
  const countedTip = useSelector((state: RootState) => state.orderReducer.selectedTippingAmount);
  const [isOpen, setOpen] = useState(showReorderView);
  useEffect(() => {
    dispatch({ type: CLEAR_GIFTCARD_BALANCE });
  }, [dispatch]);

  // While reordering, the basket may not exist yet; an empty bill then stands in for it, not the
  // old order, whose prices may no longer hold.
  const bill: Bill = reOrder ? (basket ?? {}) : data;
  const { addLumen: charity } = getFoodItemsAddLumenAndCarryBag(bill.foodLines);
  // The lines come from `data` even when reordering, so a dish that did not make it into the new
  // basket is still listed and counted, and `verdictOf` can judge it.
  const { foodItems } = getFoodItemsAddLumenAndCarryBag(data.foodLines);
  const count = countDishes(foodItems);
  // Outside a reorder the amounts are shown whatever the settings say. `hidesAmounts` takes away
  // the price rows and the total only; the prices within the lines do not look at it.
  const showsAmounts = !reOrder || (quickReorder.showAmountView && !props.hidesAmounts);
  // This can end up false, undefined or an empty string, and the ternary below turns each of them
  // into null. With `&&` an empty string would be left as a bare child of a `View`, where React
  // Native expects text to be inside a text component.
  const method =
    props.pickupMethod && orderHistory.showPickupMethodOnReceipt && data.collectionPoint?.name;

  // The popup gets just the order's ID, not the bill drawn here.
  function openReceipt() {
    dispatch(setNavigateToAction(''));
    navigation.navigateToPopup(popUpNavigation.ModalPostOrderViewMore, {
      reset: false,
      orderId: data.id,
    });
  }

  return (
    <View style={styles.summary}>
      <View>
        <Rule />
        <Toggle
          title={itemCount(count, expandCollapseRequired ? 'items' : 'cartItems')}
          isOpen={isOpen}
          onToggle={expandCollapseRequired ? () => setOpen(!isOpen) : undefined}
          testID={expandCollapseRequired ? 'btn-checkoutitem' : 'txt-cartItemsCount'}
        />
        {isOpen && (
          <View style={styles.lines}>
            <ItemLines
              lines={foodItems}
              showsModifiers={!reOrder || Boolean(quickReorder.showModifier)}
              showsPrices={!reOrder || (quickReorder.showAmountView ?? true)}
              verdictOf={reOrder ? props.verdictOf : undefined}
            />
          </View>
        )}
        <Rule />
      </View>
      {showReorderView && wantToAddModifyRequired && <WantToAdd {...(reOrder && props)} />}
      {showsAmounts && (
        <>
          <PriceRows bill={bill} />
          <TotalRow
            title={translate(cart.showTaxLines ? 'total' : 'postProcessIngGstIncluded')}
            amount={getTotalWithDriveTip(
              bill.total ?? 0,
              isFromCheckout,
              bill.driverTippingCharge,
              countedTip,
            )}
          />
          {!reOrder &&
            !props.isReceiptOrder &&
            checkout.showFreeDeliveryBanner &&
            isDeliveredFree(bill) && <FreeDeliveryBanner />}
        </>
      )}
      {method ? (
        <PriceRow
          label={translate('pickupMethodOnReceipt')}
          value={translate(METHOD_KEYS[method] ?? method)}
          testID="txt-collectionMethodTitle"
          valueTestID="txt-collectionMethodValue"
        />
      ) : null}
      {!isFromCheckout && isPaymentTypeRequired && (
        <>
          <Rule />
          <PaymentRow bill={data} voucherName={voucherPaymentName(data, charity)} />
        </>
      )}
      {props.showViewDetails && (
        <ActionButton
          text={translate('viewMoreDetails')}
          onPress={openReceipt}
          style={wide}
          testID="viewMoreButton"
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  summary: { gap: 10 },
  lines: { gap: 12, paddingBottom: 16 },
});
