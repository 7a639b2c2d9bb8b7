/*
 * Follows a delivery by reading it repeatedly and shows the sections its current standing calls
 * for. The screen gathers the country's status table, the time and a deadline into one record;
 * deliveryState combines that with the order, both to choose the next reading's delay and to
 * render. The view below it takes the finished standing and switches sections on by the flags of
 * its table entry. Its own state covers just the toasts and whether the address has been saved.
 */
import { useState } from 'react';

import { LoginManager } from '@/auth/LoginManager';
import { ActionButton } from '@/components/buttons/ActionButton';
import { useNow } from '@/components/hooks/useNow';
import { PassingToast } from '@/components/messages/PassingToast';
import { Toast } from '@/components/messages/Toast';
import { configAsNumber } from '@/config/reader';
import { countsTillRefusal, type OpenedOrder, useFollowedOrder } from '@/features/orders';
import type { Order } from '@/records/order';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { CancelSection, dialCall, SupportLine } from '../components/CancelSection';
import { DeliveryCancelled } from '../components/DeliveryCancelled';
import { FavouriteSection, useIsFavourite } from '../components/FavouriteSection';
import { FavouriteToast, useToast } from '../components/FavouriteToast';
import { Offer, Page, wide } from '../components/layout';
import { NewOrderPrompt } from '../components/NewOrderPrompt';
import { NoOrderYet } from '../components/NoOrderYet';
import { ContactCard, DeliveryCompleted, StatusCard } from '../delivery/cards';
import { DeliveryOrderDetails } from '../delivery/DeliveryOrderDetails';
import { CourierPage, OrderTrackingMap } from '../delivery/maps';
import { SaveAddress } from '../delivery/SaveAddress';
import { useDelivery } from '../delivery/useDelivery';
import { useCustomerRefresh } from '../pageData';
import { type DeliveryStanding, deliveryState, isWordOf, pollPaceOf } from '../rules/delivery';
import { paymentTypeOf } from '../rules/statusContent';

type Params = OpenedOrder & { pastOrderId?: string };

/**
 * The keys must match what pollPaceOf returns, since its answer is used as the index. The settings
 * they name are in seconds.
 */
const POLL_KEYS = {
  usual: 'ORDER_TRACKING_CALLOUT_INTERVAL_SECS',
  map: 'ORDER_TRACKING_MAP_CALLOUT_INTERVAL_SECS',
};

interface Props {
  order: Order;
  state: DeliveryStanding;
  showAppPrompt?: boolean;
}

/**
 * Works out no status itself: the standing comes in ready-made, so what is shown and how often the
 * order is read rest on the same rules.
 */
function Tracking({ order, state, showAppPrompt }: Props) {
  const { signUpEnabled, deliveryOrderStatus: table, componentOptions } = useTenant();
  const { custmerCareNumber, showContactUs } = componentOptions.app.deliveryTracking;
  const { words, arrival, news } = useDelivery(order, state);
  const isFavourite = useIsFavourite(order);
  const [isFavouriteShown, showFavourite] = useToast(3000, 3000);
  const [isAddressShown, showAddress] = useToast(2000, 2000);
  // Kept apart from the toast's flag, which runs out after a while; this one keeps the form away
  // for as long as the view is mounted.
  const [isAddressSaved, setAddressSaved] = useState(false);
  const { entry } = state;
  // Either flag gives the courier's page in its half form, even when showWebView is set too. With
  // showWebView alone it is not half.
  const isHalf = Boolean(entry.displayHalfWebview || entry.showMapWebView);

  // The flags are independent, so one entry can switch on several sections. For an order that came
  // to nothing, deliveryState sets only the cancelled screen and the details, which leaves out the
  // map, the favourites and the cancel section. ContactCard has no flag here and is given the
  // whole standing.
  return (
    <Page
      overlay={
        <>
          <PassingToast {...news} millis={5000} />
          {isFavouriteShown && <FavouriteToast />}
          {isAddressShown && <Toast message={translate('savedDeliveryAddress')} isLive />}
          <NewOrderPrompt showAppPrompt={showAppPrompt} />
        </>
      }
    >
      {entry.showdefault && <StatusCard {...{ order, state, words, arrival }} />}
      {entry.showMap && <OrderTrackingMap order={order} />}
      {(entry.showWebView || isHalf) && <CourierPage order={order} isHalf={isHalf} />}
      {entry.showCancelledScreen && (
        <DeliveryCancelled
          title={words.headline}
          subTitle={words.subHeadline}
          iconSource={words.imageSource}
          paymentType={paymentTypeOf(order)}
        />
      )}
      {entry.showDeliveredScreen && <DeliveryCompleted order={order} words={words} />}
      <ContactCard order={order} state={state} />
      {entry.showOrderDetails && (
        <DeliveryOrderDetails order={order} collapseAccordion={entry.collapseAccordion} />
      )}
      {entry.showCancelledScreen && (
        <Offer title={translate('hereToHelp')} testID="txt-hereToHelp">
          <ActionButton
            text={`${translate('callText')} ${custmerCareNumber}`}
            onPress={() => dialCall(custmerCareNumber)}
            style={wide}
            testID="btn-consumerCareContact"
          />
        </Offer>
      )}
      {entry.showAddFav && (
        <FavouriteSection
          order={order}
          dialogTitle="savetoFav"
          onSaved={showFavourite}
          onGuestPress={() => LoginManager.launchAuthSignIn(signUpEnabled)}
        />
      )}
      {entry.showAddFav && isFavourite && !isAddressSaved && (
        <SaveAddress
          order={order}
          onSaved={() => {
            // This takes the SaveAddress form off the page. The toast that confirms the saving
            // lives in the page's overlay, so it is not removed along with the form.
            setAddressSaved(true);
            showAddress();
          }}
        />
      )}
      {entry.showCancelOrder && <CancelSection order={order} isByPhone />}
      {showContactUs && isWordOf(table, state.riderStatus, 'posCompleted', 'dasherEnroute') && (
        <SupportLine />
      )}
    </Page>
  );
}

/** Follows one delivery until it is handed over. */
export function DeliveryTrackingComponent({ route }: ScreenProps<Params | undefined>) {
  // The route may be opened without params, so they fall back to an empty object and each value
  // may be undefined.
  const { pastOrderId, isGuestOrder, showAppPrompt } = route.params ?? {};
  const { deliveryOrderStatus: table, componentOptions } = useTenant();
  // A late rider and a forgotten order are recognised by the clock, so the standing can change
  // even when the order has not.
  const now = useNow(10_000);
  // The initialiser runs on the first render only, which keeps the deadline still while `now`
  // moves on. With 1800 seconds, a page opened at 12:00 waits until 12:30; computed on each
  // render, the deadline would never be reached.
  const [waitEnd] = useState(
    () => now + configAsNumber('ORDER_TRACKING_DISTA_WAIT_TIME_SECS', 1800) * 1000,
  );
  // Used for the polling and for the view alike, so both judge the order by the same table, time
  // and deadline.
  const tracking = {
    table,
    statusPath: componentOptions.app.deliveryTracking.orderStatus,
    standsRefused: countsTillRefusal(),
    now,
    waitEnd,
  };
  const { order, ...reading } = useFollowedOrder(pastOrderId, {
    isGuestOrder,
    // Takes the order as it is known and answers in milliseconds: a setting of 30 gives 30,000.
    // Null stands for no pace, which is the case once the order is cancelled, forgotten or
    // delivered.
    pollAfter(known) {
      const pace = pollPaceOf(deliveryState(known, tracking));
      return pace ? configAsNumber(POLL_KEYS[pace], 30) * 1000 : null;
    },
  });
  // Must stay above the early return, because React needs the same hooks in the same order on
  // every render.
  useCustomerRefresh();
  if (!order) return <NoOrderYet {...reading} />;
  // The key remounts the view when another order arrives, so an open toast or the saved-address
  // flag does not carry over to it.
  return (
    <Tracking
      key={order.id}
      order={order}
      state={deliveryState(order, tracking)}
      showAppPrompt={showAppPrompt}
    />
  );
}
