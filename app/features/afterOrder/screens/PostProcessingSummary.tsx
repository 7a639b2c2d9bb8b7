/*
 * Shows where an order to be collected stands and what the customer can do next.
 * PostProcessingSummary follows the order, decides from the latest reading whether to poll again,
 * and hands the order to Summary. There usePickupSummary yields the status, check-in flow and
 * details, and the status picks the CMS content. The tenant's pickupTracking options then decide
 * which card is drawn and which sections follow it.
 */
import { useNow } from '@/components/hooks/useNow';
import { PassingToast } from '@/components/messages/PassingToast';
import { ORDER_NAME } from '@/config/appConstants/orders';
import { configAsNumber } from '@/config/reader';
import {
  cameToNothing,
  countsTillRefusal,
  isFoodReady,
  type OpenedOrder,
  orderNumberOf,
  statusWord,
  useFollowedOrder,
} from '@/features/orders';
import type { Order } from '@/records/order';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { CancelSection, SupportLine } from '../components/CancelSection';
import { DeliveryCancelled } from '../components/DeliveryCancelled';
import { createAccountOrSavToFav, FavouriteSection } from '../components/FavouriteSection';
import { FavouriteToast, useToast } from '../components/FavouriteToast';
import { Page } from '../components/layout';
import { NewOrderPrompt } from '../components/NewOrderPrompt';
import { NoOrderYet } from '../components/NoOrderYet';
import { useCustomerRefresh, useStatusContent } from '../pageData';
import { ContentCard, PlainCard, useTakeAwayOptions } from '../pickup/cards';
import { CheckInPrompt } from '../pickup/CheckInPrompt';
import { CollectionMethods } from '../pickup/CollectionMethods';
import { PickupDetails } from '../pickup/PickupDetails';
import { usePickupSummary } from '../pickup/usePickupSummary';
import { COLLECTED, getTimeToDisplay, isPickupOver } from '../rules/pickup';
import { getOrderTrackingContent, paymentTypeOf } from '../rules/statusContent';

type Params = OpenedOrder & { trackOrderId?: string };

interface Props {
  order: Order;
  refresh: () => Promise<Order | undefined>;
  params: Params;
}

function Summary({ order, refresh, params }: Props) {
  const options = useTenant().componentOptions.app.pickupTracking;
  // For a tenant that sets none of these, tracking is off while the cancel and favourite sections
  // are on.
  const {
    enablePickupTracking: isTracked = false,
    showCancelOrder = true,
    showSaveOrderBottom = true,
  } = options;
  const summary = usePickupSummary(order, refresh, params.isGuestOrder);
  // This status selects the content, the pickup time and the support line. The test for an order
  // that came to nothing reads order.status instead.
  const { status, flow } = summary;
  const entries = useStatusContent('pickup', isTracked);
  const content = getOrderTrackingContent(entries, order, status);
  // Used by PlainCard alone; the tracked card takes its words from the status content.
  const now = useNow(10_000);
  const [isSavedShown, showSaved] = useToast(3000);
  // Only an order opened from the history under a name other than ORDER_NAME gets the edit title
  // in the favourite dialog; the others get 'addFavName'.
  const isRenamed = params.isFromOrderHistory && params.orderName !== ORDER_NAME;

  function card() {
    // An abandoned check-in is shown on the same card as a cancelled order, though it is
    // recognised by the summary's status.
    if (cameToNothing(order.status, countsTillRefusal()) || status === 'checkedin-abandoned') {
      // For 'cancelled' no words are passed to the card. Other endings, such as an abandoned
      // check-in, bring the content found for their status.
      const told = statusWord(order.status) === 'cancelled' ? undefined : content;
      return (
        <DeliveryCancelled
          title={told?.headline}
          subTitle={told?.subHeadline}
          iconSource={told?.imageSource}
          paymentType={paymentTypeOf(order)}
        />
      );
    }
    // The CMS has no words for a status that nobody has listed.
    const isWordless = entries.length > 0 && !content.headline && status !== COLLECTED;
    // The fallback needs entries to be present. While the list is empty the headline stays as it
    // is, so 'orderReceived' does not appear first and then give way to the real words. A
    // collected order gets no fallback either.
    const headline = isWordless ? translate('orderReceived') : content.headline;
    return isTracked ? (
      <ContentCard {...{ order, flow, status, content: { ...content, headline } }} />
    ) : (
      <PlainCard {...{ order, flow, now }} />
    );
  }

  // The support line disappears once the order is collected, while the cancel section depends on
  // the tenant's option alone.
  return (
    <Page
      overlay={
        <>
          <CheckInPrompt order={order} flow={flow} />
          <PassingToast {...summary.news} millis={3000} />
          {isSavedShown && <FavouriteToast />}
          <NewOrderPrompt showAppPrompt={params.showAppPrompt} />
        </>
      }
    >
      {card()}
      {summary.offersMethods && (
        <CollectionMethods order={order} store={summary.store} onChoose={summary.openMethod} />
      )}
      <PickupDetails
        order={order}
        {...summary.details}
        pickupTime={getTimeToDisplay(order, isTracked, status)}
        showViewDetails={options.showViewDetails}
      />
      {showSaveOrderBottom && (
        <FavouriteSection
          order={order}
          dialogTitle={isRenamed ? 'editbtnOccasion' : 'addFavName'}
          onSaved={showSaved}
          onGuestPress={() => createAccountOrSavToFav(order)}
        />
      )}
      {showCancelOrder && (
        <CancelSection order={order} isByPhone={options.callSupportToCancelOrder} />
      )}
      {options.showContactUs && status !== COLLECTED && <SupportLine />}
    </Page>
  );
}

/** Where a pickup, dine-in or event order stands, and how to collect it. */
export function PostProcessingSummary({ route }: ScreenProps<Params | undefined>) {
  const params = route.params ?? {};
  const { enablePickupTracking, orderStatus } = useTenant().componentOptions.app.pickupTracking;
  const { tellsWhenReady } = useTakeAwayOptions();
  // Decides whether polling goes on. With tellsWhenReady, an order that has its number is polled
  // until its food is ready; without it, polling follows enablePickupTracking.
  function isNewsDue(known: Order): boolean {
    // Comes first, so that a finished order that never got a number is not polled for ever.
    if (isPickupOver(known, orderStatus)) return false;
    // The customer needs its number at the counter.
    if (!orderNumberOf(known)) return true;
    return tellsWhenReady ? !isFoodReady(known) : (enablePickupTracking ?? false);
  }
  const { order, refresh, ...reading } = useFollowedOrder(params.trackOrderId, {
    isGuestOrder: params.isGuestOrder,
    // Gives the delay in milliseconds, 30 * 1000 = 30,000 by default, or null when no news is due.
    pollAfter: (known) =>
      isNewsDue(known) ? configAsNumber('ORDER_TRACKING_CALLOUT_INTERVAL_SECS', 30) * 1000 : null,
  });
  useCustomerRefresh();
  // The key makes React mount a new Summary for a different order, so a toast or other state of
  // the previous one does not carry over.
  return order ? (
    <Summary key={order.id} {...{ order, refresh, params }} />
  ) : (
    <NoOrderYet {...reading} />
  );
}
