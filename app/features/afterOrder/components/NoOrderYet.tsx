/*
 * Fills the place of an order's details while they cannot be shown. It picks between a sign-in
 * card with the order's progress, a spinner and an error notice with a retry. The card derives its
 * stage, progress bar and status word from the order and the tenant's settings.
 */
import { LoginManager } from '@/auth/LoginManager';
import { ActionButton } from '@/components/buttons/ActionButton';
import { StepBar } from '@/components/loading/FillingBar';
import { PageNotice } from '@/components/messages/PageNotice';
import { LiveText } from '@/components/messages/LiveText';
import { Txt } from '@/components/texts/Txt';
import { arrivalOf, isFoodReady, orderTitle, orderWhen, stageOf } from '@/features/orders';
import type { Order } from '@/records/order';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';

import { deliveryState, stepBarOf } from '../rules/delivery';
import { Page, Picture, Spinner, Ticket, wide } from './layout';

/** The progress of a member's order after their session has ended. They see the rest after a sign-in. */
function Outline({ order }: { order: Order }) {
  const { deliveryOrderStatus: table, deliveryProgressBar, componentOptions } = useTenant();
  const { orderStatus: statusPath } = componentOptions.app.deliveryTracking;
  // The same moment is used twice in different units: `stageOf` gets it as it is, `deliveryState`
  // a thousand times larger, so 1,700,000,000 is passed as 1,700,000,000,000.
  const now = DayJsUtil.nowInEpoch();
  const stage = stageOf(order, now);
  const isUnderWay = stage === 'underWay' || stage === 'scheduled';
  const isDelivery = order.service === 'delivery';
  // Worked out for every order type, though its results are used only for deliveries. `now` can
  // never reach a `waitEnd` of Infinity.
  const delivery = deliveryState(order, { table, statusPath, now: now * 1000, waitEnd: Infinity });
  // Becomes false for other order types and for orders no longer under way, and then no bar is
  // drawn.
  const bar = isDelivery && isUnderWay && stepBarOf(delivery, deliveryProgressBar ?? 0, false);
  const ready = isFoodReady(order) ? 'checkInOrderReady' : 'orderReceived';
  // A delivery under way shows its entry's title, or `ready` if that is empty. A pickup under way
  // whose food is ready gives `checkInOrderReady`. Otherwise the stage name itself is the
  // translation key, so a new stage needs a text of the same name.
  const word = isUnderWay ? (isDelivery && delivery.entry.title) || ready : stage;
  return (
    <Page>
      <Ticket>
        <Txt look="strong" isCentred isPersonal>
          {order.store?.name}
        </Txt>
        <Txt look="title" tone="red" isCentred isPersonal>
          {orderTitle(order)}
        </Txt>
        <Picture drawing={Images.postOrderTakeaway} />
        {bar && <StepBar {...bar} />}
        <LiveText look="heading" isCentred testID="txt-outlineStatus">
          {translate(word)}
        </LiveText>
        <Txt isCentred>
          {isUnderWay &&
            [
              isDelivery && translate('estimatedArrival'),
              orderWhen(order, arrivalOf(order), isDelivery ? 'pastOrderTimeFormat' : 'timeFormat'),
            ]
              .filter(Boolean)
              .join(': ')}
        </Txt>
        <Txt tone="grey" isCentred>
          {translate('signInForOrder')}
        </Txt>
        <ActionButton
          text={translate('signIn')}
          onPress={() => void LoginManager.launchAuthSignIn()}
          isMain
          style={wide}
          testID="btn-signInForOrder"
        />
      </Ticket>
    </Page>
  );
}

interface Props {
  /**
   * When given, it takes precedence over both loading and failure.
   */
  outline?: Order;
  hasFailed: boolean;
  retry: () => void;
}

/** Drawn while an order loads, when it could not be read, and when only its outline may be shown. */
export function NoOrderYet({ outline, hasFailed, retry }: Props) {
  // Checked first, so a failed read does not hide an outline that is at hand.
  if (outline) return <Outline order={outline} />;
  // With neither an outline nor a failure, the order counts as still loading.
  if (!hasFailed) {
    return (
      <Page>
        <Spinner />
      </Page>
    );
  }
  return (
    <PageNotice
      picture={Images.postOrderError}
      title={translate('orderNotLoadedHeader')}
      text={translate('orderNotLoadedText')}
      onRetry={retry}
    />
  );
}
