/*
 * Shows a past order again on the schedule screen, with notices of what has changed and the way on
 * to payment. The outer component turns the route's parameters into a press, and the inner one
 * hands that to useReorder, whose result feeds the rest of the page. The inner page builds three
 * pieces, above, below and foot, and passes them to the schedule component together with the
 * callback that creates the basket. The total and the way to pay wait until the hook reports that
 * the basket is filled.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { Txt } from '@/components/texts/Txt';
import { currentState } from '@/domain/selectors';
import { PostOrderItemSummary } from '@/features/afterOrder';
import { convertCurrency } from '@/features/basket';
import { OrderNews } from '@/features/cart';
import { CheckoutStop } from '@/features/checkout';
import {
  CartClearancePrompt,
  getStoreName,
  MessageRow,
  ScheduleDeliveryComponent,
  WarningRow,
} from '@/features/orderType';
import { getStoreId } from '@/features/stores';
import type { OrderPlace } from '@/records/place';
import type { StoreRecord } from '@/records/store';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { selectBasket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import type { Reorder, ReorderParams } from '../reorder/start';
import { changedCostText, unavailableItemsText } from '../reorder/texts';
import { useReorder } from '../reorder/useReorder';

/**
 * Only a store with the status OPEN can give true. An open store that does not state isAsapOrder
 * counts as taking such orders, so a currentStatus of OPEN alone gives true, while a store without
 * a summary gives false.
 */
const getIsChangedTimeAsap = ({ summary }: StoreRecord): boolean =>
  summary?.status?.currentStatus === 'OPEN' && (summary.orderingAttribute?.isAsapOrder ?? true);

/**
 * What the page works on now. It is held in state apart from the route's parameters, because a
 * store picked later has to be merged into the reorder that is already here.
 */
interface Press extends ReorderParams {
  reorder?: Reorder;
}

/** From a button that orders again, or back from the store search with another store. */
interface Params extends Press {
  storeData?: StoreRecord;
  orderType?: string;
  geolocationResult?: OrderPlace[];
  // Some screens also pass these, which are not read here.
  orderId?: string;
  isMapView?: boolean;
  screenName?: string;
}

/**
 * Parameters that bring their own reorder replace the press whole. Those that bring only a store
 * keep the past order and put the new store, order type and places into it; the places are
 * overwritten even when none came. With no store, or no reorder to change, the same press object
 * comes back, so React sees no new state.
 */
function follow(press: Press, params: Params): Press {
  const { reorder } = press;
  const { storeData: store, orderType = '', geolocationResult: places } = params;
  if (params.reorder) return params;
  return reorder && store ? { ...press, reorder: { ...reorder, store, orderType, places } } : press;
}

/** The past order that the customer chose last. The `key` gives each order a new page and basket. */
export function QuickReorderComponent({ route: { params } }: ScreenProps<Params | undefined>) {
  // The initializer runs only at the first render, so this stays the state from before the page
  // did anything, however the basket changes later.
  const [before] = useState(currentState);
  // The parameters that were taken in last. They are compared by identity, so a new object counts
  // as news even if its content is equal.
  const [followed, setFollowed] = useState(params);
  const [press, setPress] = useState<Press>(params ?? {});
  // New parameters hold another order, or the store that was chosen in the search. If none was chosen,
  // there are no new ones.
  if (params && params !== followed) {
    // Setting state during the render makes React draw again at once, before the children see the
    // old press. Without this line the condition would hold in each new render too, and the page
    // would loop.
    setFollowed(params);
    setPress(follow(press, params));
  }
  const { reorder } = press;
  return reorder ? (
    <PastOrder key={reorder.order.id} params={press} reorder={reorder} before={before} />
  ) : null;
}

/**
 * The snapshot in before comes from the outer component, so it stays the same when the key mounts
 * a page for another order.
 */
interface Props {
  params: ReorderParams;
  reorder: Reorder;
  before: RootState;
}

/** A past order on the schedule screen, with what has changed since. */
function PastOrder({ params, reorder: past, before }: Props) {
  const tenant = useTenant();
  const options = tenant.componentOptions.app.quickReorder;
  const reorder = useReorder(params, past, before);
  const { wanted, judged, errorMsg, isFilled, isRunning, retry } = reorder;
  const { store, orderType, places } = wanted;
  const total = useSelector(selectBasket)?.total ?? 0;
  const name = [{ lang: '', value: getStoreName(store, tenant.showStoreDisplayName) }];

  // An error message takes the place of these notices: above is then false, and the schedule
  // component gets the message itself as reOrderErrorMsg.
  const above = !errorMsg && (
    <View style={styles.notices}>
      <MessageRow
        text={
          options.unAvailableItemErrorOnTopRequired && unavailableItemsText(judged?.unAvailableItem)
        }
      />
      <WarningRow
        text={options.ItemPriceChangeErrorOnTopRequired && changedCostText(judged?.costChangeItem)}
      />
    </View>
  );

  // Until the new basket stands, the one in hand is another order's: its amounts must not show.
  const showsNewBasket = isFilled || !options.showAmountView;
  // The verdicts are left out while the store counts as closed. The two callbacks are spread in
  // only when isFilled is true, as spreading false adds no props; before that the summary has no
  // way to keep shopping or add a coupon.
  const below = (
    <View style={styles.order}>
      <Txt look="heading">{translate('yourOrder')}</Txt>
      {options.itemUmAvailableWarningRequired && (
        <>
          <WarningRow
            text={Boolean(judged?.unAvailableItem) && translate('itemInTheOrderUnavailable')}
          />
          <WarningRow text={changedCostText(judged?.costChangeItem)} />
        </>
      )}
      <PostOrderItemSummary
        data={past.order}
        reOrder
        hidesAmounts={!showsNewBasket}
        verdictOf={reorder.reOrderStoreClosed ? undefined : reorder.verdictOf}
        showReorderView
        wantToAddModifyRequired={options.wantToAddModifyRequired}
        expandCollapseRequired={options.expandCollapseRequired}
        isPaymentTypeRequired={options.isPaymentTypeRequired}
        inCart={reorder.inCart}
        {...(isFilled && { onKeepShopping: reorder.keepShopping, onAddCoupon: reorder.addCoupon })}
      />
    </View>
  );

  // The total needs both the payment option and a filled basket, but the buttons need the option
  // alone, so that the customer can cancel at any stage. Paying takes a filled basket, nothing
  // running and a count of unavailable items of exactly 0. While judged is still undefined, the
  // comparison undefined !== 0 is true, so an order without a verdict keeps the button disabled.
  const foot = (
    <>
      <MessageRow text={reorder.failure} />
      {retry && (
        <RetryNotice text={translate('reorderFailed')} onRetry={retry} testID="btn-retryReorder" />
      )}
      {options.continuePaymentOption && isFilled && (
        <>
          <View style={styles.total}>
            <Txt look="name">{translate('total')}</Txt>
            <Txt look="name" testID="txt-reorderTotal">
              {convertCurrency(total)}
            </Txt>
          </View>
          <OrderNews toPay={total} />
        </>
      )}
      {options.continuePaymentOption && (
        <View style={styles.buttons}>
          <ActionButton
            text={translate('Cancel')}
            onPress={() => navigation.navigateBack()}
            style={styles.cancel}
            testID="btn-reorderCancel"
          />
          <ActionButton
            text={translate('continueToPay')}
            onPress={reorder.continueToPayment}
            disabled={!isFilled || isRunning || judged?.unAvailableItem !== 0}
            isMain
            style={styles.pay}
            testID="btn-continueToPay"
          />
        </View>
      )}
    </>
  );

  // A change of store, order type or first address changes the key, which mounts the schedule
  // afresh instead of keeping choices made for the former store. The prompt and the checkout stop
  // stand beside it, not inside, and so outlive that change. The time callback is passed only
  // where the basket is not created on load.
  return (
    <>
      <ScheduleDeliveryComponent
        key={`${getStoreId(store)} ${orderType} ${places?.[0]?.formatted_address}`}
        params={{
          // Without a summary the page asks for no time: another store has to be chosen first.
          storeData: reorder.reOrderStoreClosed ? { ...store, name, summary: undefined } : store,
          geolocationResult: places,
          dispositionFromStoreDetails: orderType,
          isChangedTimeAsap: getIsChangedTimeAsap(store),
          pickedTime: reorder.pickedTime,
        }}
        reorder={{
          createBasket: reorder.createBasket,
          onTimeChange: options.createBasketOnLoad ? undefined : reorder.setTime,
          isDisabled: !reorder.canFill || isRunning,
          reOrderErrorMsg: errorMsg,
          above,
          below,
          foot,
        }}
      />
      <CartClearancePrompt {...reorder.clearance} />
      <CheckoutStop stop={reorder.stop} onClose={reorder.clearStop} />
    </>
  );
}

/**
 * Cancel and pay share their row as 2 to 3: a row of 332 leaves 320 after the gap, which gives 128
 * to cancel and 192 to pay.
 */
const styles = StyleSheet.create({
  notices: { gap: 8, paddingTop: 8 },
  order: { gap: 10, paddingTop: 16 },
  total: { flexDirection: 'row', justifyContent: 'space-between' },
  buttons: { flexDirection: 'row', gap: 12 },
  cancel: { flex: 2, width: 'auto' },
  pay: { flex: 3, width: 'auto' },
});
