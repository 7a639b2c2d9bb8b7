/*
 * Tells the customer in a dialog why a check-in did not go ahead. The obstacle is held by the
 * `CheckInFlow`; `wordsFor` turns it into a picture and texts, and the dialog stays until the
 * obstacle is cleared.
 */
import { Txt } from '@/components/texts/Txt';
import { Question } from '@/features/basket';
import { orderTitle } from '@/features/orders';
import type { Order } from '@/records/order';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { writeClock } from '@/utils/time/written';

import { closingTimesOf } from '../useOrderStore';
import type { CheckInFlow, Obstacle } from './useCheckIn';

/**
 * Each obstacle needs its own case. Without one the result is undefined, and the dialog would open
 * with neither picture nor text.
 */
function wordsFor(obstacle: Obstacle, order: Order) {
  const store = order.store?.name ?? '';
  switch (obstacle) {
    case 'far':
      return {
        picture: Images.locationError,
        title: translate('readyToStartCooking'),
        text: translate('confirmYouAreHereText'),
      };
    case 'alreadyCheckedIn':
      return {
        picture: Images.takeAwayCompleted,
        title: `${orderTitle(order)} ${translate('isCheckedInCooking')}`,
        text: translate('callOutWhenMealIsReady'),
      };
    case 'storeClosed':
      return {
        picture: Images.cartError,
        title: `${store} ${translate('hasNowClosed')}`,
        text: translate('orderNoLongerCheckedIn'),
      };
    // The time follows the translated title directly, and the sentence follows the store's name
    // directly, so a space between them has to come from the translations.
    case 'closingSoon':
      return {
        picture: Images.timeOut,
        title:
          translate('lastOrderCheckInAt') +
          writeClock(closingTimesOf(order).storeClosedModalTiming, 'shortTime'),
        text: store + translate('isClosingSoon'),
        children: <Txt isCentred>{translate('checkInAheadTime')}</Txt>,
      };
    case 'notPossible':
      return {
        picture: Images.cartError,
        title: orderTitle(order),
        text: translate('checkInNotPossible'),
      };
  }
}

interface Props {
  order: Order;
  flow: CheckInFlow;
  /** The customer says that they are at the store all the same. */
  onHere?: () => void;
}

/** Tells the customer what keeps them from checking in. */
export function CheckInPrompt({ order, flow: { obstacle, setObstacle }, onHere }: Props) {
  if (!obstacle) return null;
  // Only the distance is open to dispute, so only 'far' offers a second answer, which runs
  // `onHere`. That answer does not clear the obstacle here; `arrive` does so when it starts. The
  // cancel button clears it in each case.
  const isQuestion = obstacle === 'far';
  return (
    <Question
      isVisibleModal
      {...wordsFor(obstacle, order)}
      showSingleButton={!isQuestion}
      cancelText={translate(isQuestion ? 'iAmElseWhereText' : 'Ok')}
      cancelConfirmation={() => setObstacle(undefined)}
      submitText={translate('iAmHereText')}
      submitConfirmation={onHere}
    />
  );
}
