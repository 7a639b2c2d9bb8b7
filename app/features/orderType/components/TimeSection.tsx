/*
 * Draws the time part of an order from a ready-made schedule, either as a summary line with a
 * change action or as two fields that open lists of days and times. The schedule, the capacity
 * state and the callbacks arrive in one scheduling object, which is spread unchanged into the
 * pickers. Choices go back through its callbacks, and the state held here is just which list is
 * open. Warnings and a retry notice for failed capacity stand around either form.
 */
import { useState } from 'react';

import { Skeleton } from '@/components/loading/Skeleton';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { takesOrdersNow } from '@/features/stores';
import { translate } from '@/utils/language/translation';

import { ASAP, dateAt, type TimeChoice } from '../rules/timeChoice';
import type { Scheduling } from '../screens/useSchedule';
import {
  asapWarning,
  dayInList,
  getDispositionTimeText,
  getTodayDateAndTimeText,
  getTodayDateText,
  slotInList,
  slotText,
  timePrompt,
} from '../texts';
import { type Choice, ChoiceField } from './ChoiceField';
import { DisplayWithChangeAction, MessageRow, Section, WarningRow } from './ScheduleRows';

/**
 * Fills both fields while Uber Direct is unavailable, when no day or time applies.
 */
const NONE = '-';

/** When the order is wanted: one line, or the fields of day and time. */
export function TimeSection({ scheduling, warning }: { scheduling: Scheduling; warning?: string }) {
  const { situation, schedule, capacity } = scheduling;
  const { params, orderType, tenant, now } = situation;
  if (!schedule.isSchedulable && !schedule.showsPickers) return null;

  // The title also names what the change action changes, so it is worked out even for an event,
  // whose heading is left blank.
  const title = schedule.isUberDirect
    ? translate('uberDeliveryTime')
    : getDispositionTimeText(orderType, params.comesFromDeliveryForm);
  // A flag left out counts as true, so a store without these attributes still gets the change
  // action as long as there are slots.
  const { isFutureDateOrder = true, isFutureTimeOrder = true } =
    params.storeData?.summary?.orderingAttribute ?? {};
  // The first slot in the list that can still be had. Without one the ASAP warning is left out,
  // since it would have no time to name.
  const firstSlot = schedule.slots.find(({ isAvailable }) => isAvailable);
  return (
    <Section title={schedule.isEvent ? '' : title} testID="txt-dispositionTimeText">
      <WarningRow
        text={
          schedule.isShowErrorMsgASAPInvalid &&
          !takesOrdersNow(params.storeData?.summary, now) &&
          firstSlot &&
          asapWarning(orderType, slotText(firstSlot.time, schedule, tenant))
        }
      />
      <WarningRow text={warning} />
      <MessageRow text={schedule.hasLostTime && translate('timeNotKept')} />
      <MessageRow text={schedule.isUberDirectUnavailable && translate('dropoffEtaErrorMessage')} />
      {schedule.showsPickers ? (
        <Pickers {...scheduling} />
      ) : (
        <DisplayWithChangeAction
          value={getTodayDateAndTimeText(schedule, orderType, now, tenant)}
          testID="txt-dispositionSchedulingTime"
          change={
            schedule.hasSlots &&
            (isFutureDateOrder || isFutureTimeOrder) && {
              what: title,
              testID: 'btn-dispositionTimeChange',
              onPress: scheduling.showPickers,
            }
          }
        />
      )}
      {capacity === 'failed' && (
        <RetryNotice
          text={translate('timeSlotsNotLoaded')}
          onRetry={scheduling.reloadCapacity}
          testID="btn-retrySlots"
        />
      )}
    </Section>
  );
}

function Pickers({ situation, schedule, capacity, pickDay, pickTime }: Scheduling) {
  const { orderType, tenant, now } = situation;
  const { time, error, isUberDirect, isUberDirectUnavailable, isShutDown } = schedule;
  // One state serves both lists, so opening one closes the other.
  const [open, setOpen] = useState<'day' | 'time'>();
  const toggle = (list: typeof open) => setOpen(open === list ? undefined : list);

  // A slot after midnight, or a courier's arrival, may be on another date than the picked day. So is now, once
  // today has no slots left.
  const day = time === undefined ? schedule.day : dateAt(time === ASAP ? now : time, schedule.zone);
  // With a single day, or without slots, there is nothing to choose, and the date field gets an
  // empty list.
  const days = schedule.hasSlots && schedule.days.length > 1 ? schedule.days : [];
  // Labels are made against the displayed day instead of the picked one. With Friday picked and a
  // slot at 00:30 on Saturday chosen, slotInList is given Saturday. Unavailable slots stay in the
  // list, disabled and with a note.
  const times: Choice<TimeChoice>[] = schedule.slots.map(({ time: value, isAvailable }) => ({
    value,
    text: [
      slotInList(value, now, { ...schedule, day }, tenant),
      ...(isAvailable ? [] : [translate('timeNotAvailable')]),
    ].join(' '),
    isDisabled: !isAvailable,
  }));
  const asap: Choice<TimeChoice>[] = schedule.offersAsap
    ? [{ value: ASAP, text: translate('asap') }]
    : [];

  // The order of the checks matters: an unavailable courier and a shut-down day hide a time that
  // may still be set, and undefined has to be caught before slotText needs a real time.
  function timeText(): string {
    if (isUberDirectUnavailable) return NONE;
    if (isShutDown) return translate('noTimeSlotAvailableForToday');
    if (time === undefined) return timePrompt(orderType);
    return time === ASAP ? translate('asap') : slotText(time, schedule, tenant);
  }

  // The date field's text follows the displayed day, but its value stays the picked one: in the
  // Friday example the text names Saturday while the value is still Friday.
  return (
    <>
      <ChoiceField
        name="scheduledDate"
        label={translate('date')}
        text={isUberDirectUnavailable ? NONE : getTodayDateText(day, now, schedule, tenant)}
        value={schedule.day}
        choices={days.map((value) => ({ value, text: dayInList(value, now, schedule, tenant) }))}
        choiceTestID="btn-renderDate"
        isOpen={open === 'day'}
        hasError={error === 'orderCapacityError'}
        onToggle={() => toggle('day')}
        onChoose={(value) => {
          pickDay(value);
          setOpen(undefined);
        }}
      />
      <MessageRow
        text={error === 'orderCapacityError' && translate('noTimeSlotsSelectAnother')}
        testID="txt-orderCapacityDateError"
      />
      {capacity === 'loading' ? (
        <Skeleton width="100%" height={76} />
      ) : (
        <ChoiceField
          name="scheduledTime"
          label={isUberDirect ? translate('uberTime') : translate('time')}
          text={timeText()}
          value={time}
          choices={[...asap, ...times]}
          choiceTestID={
            schedule.isOrderCapacityEnabled ? 'btn-renderOrderCapacity' : 'btn-renderTime'
          }
          isOpen={open === 'time'}
          hasError={error === 'orderCapacityTimeSlotError'}
          onToggle={() => toggle('time')}
          onChoose={(value) => {
            pickTime(value);
            setOpen(undefined);
          }}
        />
      )}
      <MessageRow
        text={
          error === 'orderCapacityTimeSlotError' &&
          `${translate('timeSlotNoLongerAvailable')} ${translate('pleaseSelectNewTime')}`
        }
        testID="txt-orderCapacityTimeError"
      />
    </>
  );
}
