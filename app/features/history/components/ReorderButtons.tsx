/*
 * Offers two ways to order a past order again, and picks those that the tenant has switched on.
 * Both buttons log the press and begin the reorder through one shared hook, which also tells them
 * when to be disabled. They differ in whether the dropoff is sent along, and in that one of them
 * asks before a filled cart is given up. Neither appears for an order that cannot be repeated.
 */
import { useState } from 'react';
import { type StyleProp, StyleSheet, type ViewStyle } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { EventType, logEvent } from '@/analytics';
import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { sharedConstants } from '@/config/sharedConstants';
import { CartClearancePrompt } from '@/features/orderType';
import type { Order } from '@/records/order';
import { selectBasket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { canBeRepeated, type ReorderParams, startReorder } from '../reorder/start';

interface Props extends ReorderParams {
  /**
   * The order lies one level down, so it is read as `props.item.item`.
   */
  item: { item: Order };
  /** The order's name on the page that shows the button. */
  title?: string;
  buttonStyle?: StyleProp<ViewStyle>;
}

/**
 * `sendsDropoff` is the one thing in which the two buttons' starts differ: false for the one that
 * fills the basket at once, true for the one that leads to a look at the order first.
 */
function useStart({ item, buttonFlow = '', orderName = '' }: Props, sendsDropoff: boolean) {
  const dispatch = useDispatch();
  const { run, isRunning } = useAttempt();
  const params = { buttonFlow, orderName, sendsDropoff };
  return {
    isRunning,
    // `run` supplies `isWanted`, and it is handed on so that the start can check during its work
    // whether it should still go ahead.
    start: () => void run((isWanted) => startReorder(dispatch, item.item, params, isWanted)),
  };
}

/** For a reorder that fills the basket as it opens. If the cart holds something, it asks first. */
export function ReorderButton(props: Props) {
  const { title = '' } = props;
  const { start, isRunning } = useStart(props, false);
  // A basket that is missing or has no list of lines counts as empty, and then nothing is asked.
  const hasLines = Boolean(useSelector(selectBasket)?.foodLines?.length);
  const [isAsking, setAsking] = useState(false);

  // Both events are logged at the press, so they also count customers who then dismiss the prompt.
  function press() {
    logEvent('reorder', { '%orderName%': title });
    logEvent('localisationStart', { '%eventType%': EventType.Other });
    if (hasLines) setAsking(true);
    else start();
  }

  // Stands after the hooks on purpose: React needs the same hooks in the same order on each
  // render, even when nothing is drawn.
  if (!canBeRepeated(props.item.item)) return null;
  return (
    <>
      <ActionButton
        text={translate('reorderBtn')}
        label={`${translate('reorderBtn')} ${title}`}
        icon={Images.reorder}
        onPress={press}
        disabled={isRunning}
        isMain
        style={[styles.button, props.buttonStyle]}
        testID="btn-reorder"
      />
      <CartClearancePrompt
        isVisible={isAsking}
        onDismiss={() => setAsking(false)}
        onContinue={() => {
          // The prompt closes first, so it does not stay over the page while the reorder is being
          // prepared.
          setAsking(false);
          start();
        }}
      />
    </>
  );
}

/** For a reorder that the customer looks at before the basket is filled. */
export function ReviewOrderButton(props: Props) {
  const { title = '' } = props;
  const { start, isRunning } = useStart(props, true);
  // On the home page the button's text says enough and no label is set. Elsewhere the label adds
  // the order's title, so that screen readers can tell several such buttons apart.
  const isOnHome = props.buttonFlow === sharedConstants.homepage;
  if (!canBeRepeated(props.item.item)) return null;
  return (
    <ActionButton
      text={translate(isOnHome ? 'reviewOrder' : 'orderAgainBtn')}
      label={isOnHome ? undefined : `${translate('orderYour')} ${title} ${translate('again')}`}
      onPress={() => {
        logEvent('reorder', { '%orderName%': title, '%eventType%': EventType.Other });
        start();
      }}
      disabled={isRunning}
      isMain
      style={[styles.button, props.buttonStyle]}
      testID="btn-favOrderAgain"
    />
  );
}

/** Whichever of the two buttons the country shows. */
export function OrderAgainButtons(props: Props) {
  // The two settings are independent, so a tenant may show both buttons, one or none. The hiding
  // applies to the history page alone and affects only the review button.
  const { app, orderHistory } = useTenant().componentOptions;
  const isHidden =
    orderHistory.hideReorderButton && props.buttonFlow === sharedConstants.orderhistorypage;
  return (
    <>
      {app.reorder.showReviewOrder && !isHidden && <ReviewOrderButton {...props} />}
      {app.reorder.showReOrder && <ReorderButton {...props} />}
    </>
  );
}

const styles = StyleSheet.create({ button: { alignSelf: 'stretch', width: 'auto' } });
