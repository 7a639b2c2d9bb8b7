/*
 * Draws the cards that head a pickup summary, each for a different source of words or stage of the
 * order. `PlainCard` uses the app's translations and leaves the next action to `NextStep`;
 * `ContentCard` takes its texts from the caller's CMS content; `PreparingCard` confirms a
 * check-in. Their buttons only start actions of the `CheckInFlow` and are disabled while one runs.
 */
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { LiveText } from '@/components/messages/LiveText';
import { Txt } from '@/components/texts/Txt';
import { isFoodReady, isRefusedByTill, orderTitle, orderWhen } from '@/features/orders';
import type { Order } from '@/records/order';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { isServedAtTable } from '../components/CancelSection';
import { Picture, Ticket, wide } from '../components/layout';
import { SubStatus } from '../components/SubStatus';
import { COLLECTED, getTimeToDisplay, offersTakeAwayCheckIn } from '../rules/pickup';
import type { getOrderTrackingContent } from '../rules/statusContent';
import type { CheckInFlow } from './useCheckIn';

/* The cards at the top of a summary. */

export function useTakeAwayOptions() {
  const { componentOptions } = useTenant();
  // Both options are off unless the tenant sets them. `NextStep` follows an order closely if
  // either is on, but offers its check-in button only with the first.
  const options = componentOptions.app.postOrderSummary;
  return {
    takesCheckIn: options.takeAwayCheckIn ?? false,
    tellsWhenReady: options.dineInTakeawayMFR ?? false,
  };
}

export const StoreAndNumber = ({ order }: { order: Order }) => (
  <>
    <Txt look="strong" isCentred isPersonal testID="txt-pickupStoreName">
      {order.store?.name}
    </Txt>
    <Txt look="title" tone="red" isCentred isPersonal testID="txt-pickupOrderId">
      {orderTitle(order)}
    </Txt>
  </>
);

/** A heading with the sentence below it, by their keys. */
export const Message = ({ title, text }: { title: string; text?: string }) => (
  <>
    <LiveText look="heading" isCentred testID={`txt-${title}`}>
      {translate(title)}
    </LiveText>
    <Txt tone="grey" isCentred testID={`txt-${text}`}>
      {text && translate(text)}
    </Txt>
  </>
);

interface Props {
  order: Order;
  flow: CheckInFlow;
  /**
   * The present time comes from the caller and decides, in `offersTakeAwayCheckIn`, whether the
   * button is due. `ContentCard` has no use for it and leaves it out of its props.
   */
  now: number;
}

/**
 * Reads `requestedDateTime` without a guard. That holds because `NextStep` renders this line only
 * when `isForNow` is false, which needs that object to be there.
 */
function ScheduledLine({ order }: { order: Order }) {
  const { componentOptions } = useTenant();
  const time = orderWhen(order, order.requestedDateTime.futureDateTime, 'timeFormat');
  const [yours, ready] = [orderTitle(order, 'yourOrder'), translate('willBeReadyForPickup')];
  const isTimeFirst = componentOptions.app.pickupTracking.showOrderScheduleInLeftPosition;
  return (
    <Txt look="strong" isCentred isPersonal testID="txt-pickupScheduledOrderIdAndTimings">
      {isTimeFirst ? `${time} ${ready}${yours}` : `${yours} ${ready} ${time}`}
    </Txt>
  );
}

/** What the customer is to do next, where the CMS does not say it. */
function NextStep({ order, flow, now }: Props) {
  const { takesCheckIn, tellsWhenReady } = useTakeAwayOptions();
  const { showReceiptHeader } = useTenant().componentOptions.app.pickupTracking;
  // This mark is kept by order id apart from the order's status, for tills that leave the status
  // unchanged after a check-in.
  const isMarked = useSelector((state: RootState) => state.cartReducer.checkinOrders[order.id]);
  // An order without a requested time is treated as one for now.
  const isForNow = order.requestedDateTime?.isForNow ?? true;
  const isFollowed = takesCheckIn || tellsWhenReady;

  // Orders that are not followed, and services other than pickup and dine-in, get no check-in. A
  // scheduled one still shows its time. One for now asks for the customer's name only if neither
  // option is on and the receipt header is; a catering order for now at a tenant that follows
  // orders shows nothing.
  if (!isFollowed || !['pickup', 'dine-in'].includes(order.service)) {
    if (!isForNow) return <ScheduledLine order={order} />;
    return !isFollowed && showReceiptHeader ? (
      <Message title="readyForPickup" text="giveUsYourName" />
    ) : null;
  }
  // Readiness is tested before the check-in mark. The other way round, a customer who has checked
  // in would go on reading the confirmation after the food is ready.
  if (isFoodReady(order)) return <Message title="checkInOrderReady" text="pickItMessage" />;
  if (takesCheckIn && isMarked) return <Message title="checkInSuccess" text="checkInOrderStatus" />;
  // An offered check-in takes the place of the scheduled line. An order for now keeps its message
  // and gains the button; a scheduled one shows its time until the check-in is offered, then the
  // button alone.
  const isOffered = takesCheckIn && offersTakeAwayCheckIn(order, now);
  return (
    <>
      {isForNow ? (
        <Message title="readyForPickup" />
      ) : (
        !isOffered && <ScheduledLine order={order} />
      )}
      {isOffered && (
        <>
          <Txt tone="grey" isCentred>
            {translate('checkInDescription')}
          </Txt>
          <ActionButton
            text={translate('checkIn')}
            onPress={flow.handleTakeAwayCheckIn}
            disabled={flow.isRunning}
            isMain
            style={wide}
            testID="btn-checkInTAOrder"
          />
        </>
      )}
    </>
  );
}

export function PlainCard(props: Props) {
  const { order } = props;
  const { showTrackingHeader = true } = useTenant().componentOptions.app.pickupTracking;
  // Only an explicit false selects the scheduled card, which names neither store nor number in its
  // heading; `NextStep` adds the time below.
  if (order.requestedDateTime?.isForNow === false) {
    return (
      <Ticket>
        <Picture drawing={Images.postOrderSchedule} />
        <Message title="postOrderScheduled" />
        <NextStep {...props} />
      </Ticket>
    );
  }
  // The heading joins only the parts that exist, so a missing first name leaves no trailing comma.
  // With the tracking header switched off, the text element stays but is empty.
  return (
    <Ticket>
      <StoreAndNumber order={order} />
      <Picture drawing={Images.postorderAllSet} />
      <Txt look="heading" isCentred isPersonal numberOfLines={4} testID="txt-orderReceived">
        {showTrackingHeader &&
          [translate('orderReceived'), order.customer?.firstName].filter(Boolean).join(', ')}
      </Txt>
      <NextStep {...props} />
    </Ticket>
  );
}

/**
 * The caller works out both the status and its content, so the two have to belong to the same
 * status: the card takes its colour from one and its words from the other.
 */
interface ContentProps extends Omit<Props, 'now'> {
  status: string;
  content: ReturnType<typeof getOrderTrackingContent>;
}

/** The card whose words and picture the CMS has for each status. */
export function ContentCard({ order, flow, status, content }: ContentProps) {
  const { componentOptions } = useTenant();
  const {
    showTrackingHeader = true,
    showReceiptHeader,
    showEmailText,
  } = componentOptions.app.pickupTracking;
  const isCollected = status === COLLECTED;
  const tone = isCollected ? 'white' : 'black';
  // The status takes part in choosing the moment, so the time shown can differ between statuses of
  // one order. The heading of a collected order and `SubStatus` share this one value.
  const moment = getTimeToDisplay(order, true, status);
  const shortTime = orderWhen(order, moment, 'timeFormat');
  // A collected order shows the time of collection in place of store and number; one that the till
  // has refused shows neither. An order served at the table uses a translated template instead of
  // the CMS's subheadline. The button depends on the CMS having a text for it.
  return (
    <Ticket isRed={isCollected}>
      {isCollected ? (
        <Txt look="heading" tone="white" isCentred>
          {`${translate('collectedAt')} ${shortTime}`}
        </Txt>
      ) : (
        !isRefusedByTill(order.status) && <StoreAndNumber order={order} />
      )}
      <Picture drawing={Images.postorderAllSet} url={content.imageSource} />
      <LiveText look="heading" tone={tone} isCentred isPersonal testID="txt-pickupOrderStatus">
        {showTrackingHeader && content.headline}
      </LiveText>
      {showReceiptHeader && (
        <SubStatus
          template={isServedAtTable(order) ? translate('dineInCollection') : content.subHeadline}
          {...{ order, moment, shortTime, tone }}
          todayFormat="dayAndTime"
          testID="txt-pickupScheduledTime"
        />
      )}
      <Txt look="note" tone={tone} isCentred testID="txt-pickupEmailConfirmation">
        {showEmailText && content.confirmationEmailSubHeadline}
      </Txt>
      {content.buttonText ? (
        <ActionButton
          text={content.buttonText}
          onPress={flow.submitCookingConfirmation}
          disabled={flow.isRunning}
          isMain
          style={wide}
          testID="btn-checkOrderStatus"
        />
      ) : null}
    </Ticket>
  );
}

/** After the check-in. All customers who come by car read the texts for the drive-thru. */
export function PreparingCard({ order, isInStore }: { order: Order; isInStore: boolean }) {
  // In the store the number is left out on purpose, which selects the general heading and the
  // call-out text. By car, a reference number "A12" ends the heading and the drive-thru sentence
  // follows; without a number the general heading stands alone.
  const number = isInStore ? undefined : order.referenceNumber;
  const text = isInStore ? 'sitTightCallOutText' : 'driveThruQuote';
  return (
    <Ticket isRed>
      <Txt look="strong" tone="white" isCentred isPersonal>
        {order.store?.name}
      </Txt>
      <Txt tone="white" isCentred>
        {translate(isInStore ? 'inStoreCollection' : 'driveThruCollection')}
      </Txt>
      <Picture drawing={Images.takeAwayCompleted} />
      <Txt look="title" tone="white" isCentred isPersonal>
        {number ? translate('quoteOrderNumber') + number : translate('weArePreparingMeal')}
      </Txt>
      <Txt tone="white" isCentred>
        {(isInStore || number) && translate(text)}
      </Txt>
    </Ticket>
  );
}
