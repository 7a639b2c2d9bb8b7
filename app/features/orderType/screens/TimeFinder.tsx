/*
 * Lets the customer find a day and time for an event's order at the chosen store. The search
 * itself lives in `useTimeFinder`: this screen passes picks of day and time to it and draws the
 * days, slots and notices that come back. The one state kept here is which of the two lists is
 * open. While a search runs, a skeleton stands in for the list of times. From here the customer
 * can search again, change the store, or apply the slot and go to the cart.
 */
import { useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Skeleton } from '@/components/loading/Skeleton';
import type { Timeslot } from '@/records/event';
import { translate } from '@/utils/language/translation';
import { SCHEDULED_DATE, write, writeClock } from '@/utils/time/written';

import { ChoiceField } from '../components/ChoiceField';
import { looks } from '../components/looks';
import { DisplayWithChangeAction, MessageRow, Section } from '../components/ScheduleRows';
import { useTimeFinder } from '../event/useTimeFinder';
import { navigateToStoreSearch } from '../routes';
import { isSlotOpen, slotRemark } from '../rules/eventSlots';
import { getStoreName } from '../rules/placeTexts';
import { calendarDay } from '../rules/timeChoice';
import { selectOrderContext } from '../selectors';

/**
 * Gives the time in 24-hour form, followed by a space and the translated remark if the slot has
 * one. The closed field and the rows of the list both use it, so a chosen slot reads the same in
 * both places.
 */
function formatTimeslotText(slot: Timeslot): string {
  const remark = slotRemark(slot);
  return writeClock(slot.timeSlot, 'time24') + (remark ? ` ${translate(remark)}` : '');
}

/** Finds the day and time at which a store has everything in an event's basket. */
export function TimeFinder() {
  const dispatch = useDispatch();
  const { store, geolocationResult } = useSelector(selectOrderContext);
  const finder = useTimeFinder();
  const { slot, notification } = finder;
  // One value for both lists, so that opening one closes the other. Undefined means that both are
  // closed.
  const [open, setOpen] = useState<'day' | 'time'>();
  // Pressing the list that is open closes it; pressing the other one switches to it. From "day", a
  // press on the time field gives "time", and a second press gives undefined.
  const toggle = (list: typeof open) => setOpen(open === list ? undefined : list);
  // Wraps a setter of the finder so that a choice is passed on first and then closes the list.
  const closing = (choose: (value: string) => void) => (value: string) => {
    choose(value);
    setOpen(undefined);
  };

  const storeName = getStoreName(store);
  // What the store search is told about the order being left: it is an event and not a reorder,
  // and the known location goes along.
  const leaving = { params: { geolocationResult }, orderType: 'event', isReorder: false };
  // Each row joins the written date, a translated word for availability and the translated level.
  // The plain date stays the value, so it can be compared with `finder.day` and handed back to the
  // finder.
  const days = finder.days.map(({ date, level }) => ({
    value: date,
    text: `${write(calendarDay(date), SCHEDULED_DATE)} ${translate('availability')} ${translate(level)}`,
  }));
  // The keys are the values that `notification` takes, which also serves as the type of the row.
  // The texts are built on each render, even before there is a slot, hence the fallback for its
  // time.
  const notices = {
    success: `${writeClock(slot?.timeSlot ?? '', 'time24')} ${translate('newTimeFound')}`,
    warning: translate('partialListAvailable'),
    error: translate('noListAvailable'),
  };

  return (
    <ScrollView style={looks.page} contentContainerStyle={styles.content}>
      <Section title={translate('YourVynLocation')}>
        <DisplayWithChangeAction
          value={storeName}
          testID="txt-restaurantName"
          change={{
            what: translate('YourVynLocation'),
            testID: 'btn-restaurantChange',
            // The store's name goes along to the search, the same one that is shown in this
            // section.
            onPress: () => navigateToStoreSearch(dispatch, leaving, storeName, true),
          }}
        />
      </Section>
      <ChoiceField
        name="eventDate"
        label={translate('date')}
        text={
          days.find(({ value }) => value === finder.day)?.text ??
          write(calendarDay(finder.day), SCHEDULED_DATE)
        }
        value={finder.day}
        choices={days}
        choiceTestID="btn-renderDate"
        isOpen={open === 'day'}
        hasError={finder.isOrderCapacityError}
        onToggle={() => toggle('day')}
        onChoose={closing(finder.setSelectedDate)}
      />
      <MessageRow
        text={finder.isOrderCapacityError && translate('noTimeSlotsAvailable')}
        testID="txt-orderCapacityDateError"
      />
      {finder.isSearching ? (
        <Skeleton width="100%" height={76} />
      ) : (
        <ChoiceField
          name="eventTime"
          label={translate('time')}
          text={slot ? formatTimeslotText(slot) : translate('selectTime')}
          value={slot?.timeSlot}
          choices={finder.slots.map((one) => ({
            value: one.timeSlot,
            text: formatTimeslotText(one),
            isDisabled: !isSlotOpen(one),
          }))}
          choiceTestID="btn-renderTime"
          isOpen={open === 'time'}
          onToggle={() => toggle('time')}
          onChoose={closing(finder.setSelectedTime)}
        />
      )}
      {finder.isRefused ? (
        <MessageRow text={translate('pleaseSelectNewTime')} />
      ) : (
        <MessageRow
          text={notification && notices[notification]}
          type={notification}
          testID="txt-notification"
        />
      )}
      <View style={styles.buttons}>
        <ActionButton
          text={translate('findAgain')}
          label={translate('findAgainAccessibility')}
          onPress={finder.refetch}
          testID="btn-findAgain"
        />
        <ActionButton
          text={translate('toTheCart')}
          label={translate('toTheCartAccessibility')}
          onPress={() => void finder.setTime()}
          disabled={!finder.canApply}
          isMain
          testID="btn-toTheCart"
        />
      </View>
    </ScrollView>
  );
}

/**
 * Both the content and the button area grow. On a tall screen the buttons therefore sit at the
 * bottom; when an open list makes the page longer than the screen, they follow it and scroll
 * along.
 */
const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 12, paddingHorizontal: 16, paddingBottom: 32 },
  buttons: { flexGrow: 1, justifyContent: 'flex-end', gap: 12 },
});
