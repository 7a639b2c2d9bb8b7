import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { Txt } from '@/components/texts/Txt';
import { storeClosedErrorCode } from '@/config/sharedConstants';
import { isPastLastOrder } from '@/features/stores';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';

import { statusOfOrderStore } from '../orderTime';
import { navigateToOrderModeToReschedule } from '../orderTimeRequests';
import { selectCart } from '../selectors';
import { Question } from './Question';
import { useGiftCardQuestion } from './RemoveVoucherComponent';

/** The store is closed although there would be time enough to cook. */
function selectIsNotServing(state: RootState): boolean {
  const { status, orderingAttribute } = statusOfOrderStore(state.storesReducer)?.summary ?? {};
  const wanted = selectCart(state).cartData.requestedDateTime?.futureDateTime ?? 0;
  const start = wanted - (orderingAttribute?.promiseTime ?? 0) * 60;
  return status?.currentStatus === 'CLOSED' && start > DayJsUtil.nowInEpoch();
}

/** The store closes too soon to take an order for now. */
const selectIsPastLastOrder = ({ storesReducer }: RootState): boolean =>
  isPastLastOrder(statusOfOrderStore(storesReducer)?.summary);

interface Props {
  /** The kitchen is full at that time; otherwise the time has passed. */
  isSlotFull?: boolean;
  showAsap?: boolean;
  /** Gives the order in hand the time "as soon as possible". */
  switchToAsap: () => Promise<{ ok: boolean; errorCode?: string }>;
  /** One of the two ways out was taken. */
  onDone: () => void;
  onCancel: () => void;
}

/** Asks for another time when the order's own cannot be met. Draw it only while it is open. */
export function ReschedulePrompt(props: Props) {
  const { isSlotFull, showAsap, switchToAsap, onDone, onCancel } = props;
  const dispatch = useDispatch();
  const { run, isRunning } = useAttempt();
  const [problem, setProblem] = useState<'closedNow' | 'failed'>();
  const isNotServing = useSelector(selectIsNotServing);
  const isTooLate = useSelector(selectIsPastLastOrder);
  const passed = isNotServing
    ? translate('storesNotServingCurrently')
    : translate('scheduleTimeCrossed');

  const toAsap = () =>
    run(async () => {
      const { ok, errorCode = '' } = await switchToAsap();
      if (ok) onDone();
      // The store's status is that of the order's time: only this answer tells that it is closed now.
      else setProblem(storeClosedErrorCode.includes(errorCode) ? 'closedNow' : 'failed');
    });
  // A change of the order's time takes its gift cards off.
  const { ask, question } = useGiftCardQuestion();
  const toPickers = () =>
    run(async () => {
      const isOpen = await navigateToOrderModeToReschedule(dispatch, onDone, isSlotFull);
      setProblem(isOpen ? undefined : 'failed');
    });

  const offersAsap = showAsap && !isTooLate && problem !== 'closedNow';
  if (question) return question;
  return (
    <Question
      isVisibleModal
      picture={Images.pictogramTimeIcon}
      cancelConfirmation={onCancel}
      showSingleButton
      showCancelButton={false}
      buttonContainerStyle={styles.none}
    >
      <Txt look="heading" isCentred testID="txt-rescheduleMsg">
        {(isSlotFull ? translate('scheduledTimeNotAvailable') : passed).toUpperCase()}
      </Txt>
      <Txt look="detail" tone="grey" isCentred testID="txt-orderCapacityError">
        {isSlotFull ? translate('hitKitchenCapacity') : translate('selectAnotherTime')}
      </Txt>
      {problem && (
        <InlineAlertComponent
          type="error"
          message={translate(
            problem === 'closedNow' ? 'storeClosedAndPickUpApplied' : 'somethingWentWrong',
          )}
          alertStyle={styles.wide}
        />
      )}
      {offersAsap && (
        <ActionButton
          text={`${translate('order')} ${translate('asap')}`}
          onPress={() => ask(toAsap)}
          isMain
          disabled={isRunning}
          style={styles.wide}
          testID="btn-orderAsap"
        />
      )}
      <ActionButton
        text={translate('rescheduleOrderTimeButton')}
        onPress={toPickers}
        isMain={!offersAsap}
        style={styles.wide}
        testID="btn-rescheduleOrder"
      />
    </Question>
  );
}

const styles = StyleSheet.create({ none: { marginTop: 0 }, wide: { alignSelf: 'stretch' } });
