/*
 * Decides from the store whether an event order is short of something at its time, and only then
 * mounts the part that searches for a better slot. The closest time that the search returns labels
 * the main button and is what a press passes on. In the cart the press tries to move the order
 * through `applyNewTime`; elsewhere, or when the basket refuses, it searches afresh and ends in
 * the time finder or in `NoSlotsModal`.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { useGetSpecialEvent } from '@/domain/availability/specialEvent';
import { useGetTimeslotsAndPerfectTimeUseCase } from '@/domain/availability/timeslots';
import { selectFlatMenu } from '@/features/menu';
import { selectBasket, selectDisposition, selectStoreZone } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';
import { writeClock } from '@/utils/time/written';

import { isAnyShort } from '../rules/eventSlots';
import { dateAt, instantOfSlot } from '../rules/timeChoice';
import { NoSlotsModal } from './NoSlotsModal';
import { applyNewTime, showTimeFinder } from './setEventTime';

interface Props {
  /** In the cart a press takes the time at once; elsewhere it opens the time finder. */
  isCartPage?: boolean;
}

/**
 * Offers the nearest time at which everything in an event's basket can be had, while something is
 * missing at the chosen time.
 */
export function MagicButtonComponent({ isCartPage = false }: Props) {
  const { enableOrderCapacityManagement } = useTenant();
  const isEvent = useSelector(selectDisposition) === 'event';
  const basket = useSelector(selectBasket);
  const items = useSelector(selectFlatMenu).itemMapById;
  const stock = useGetSpecialEvent().specialEventItemAvailability ?? [];
  // Without a requested time this is NaN, and `NaN > 0` is false, so such a basket shows nothing.
  const time = Number(basket?.requestedDateTime?.futureDateTime);
  const productIds = (basket?.foodLines ?? []).map(({ item }) => items?.[item.id]?.parentID);
  const isNeeded =
    enableOrderCapacityManagement && isEvent && time > 0 && isAnyShort(productIds, stock);
  // `NextSlot` is a component of its own so that its search hook runs only while something is
  // short.
  return isNeeded ? <NextSlot time={time} isCartPage={isCartPage} /> : null;
}

function NextSlot({ time, isCartPage }: Props & { time: number }) {
  const dispatch = useDispatch();
  const { enableMagicButton, capacityPerformanceTimeslotSearch } = useTenant();
  const zone = useSelector(selectStoreZone);
  const { run, isRunning } = useAttempt();
  const [hasNoSlot, setHasNoSlot] = useState(false);
  const search = useGetTimeslotsAndPerfectTimeUseCase(time);
  const closest = search.data?.response?.closestTime;

  // The search is cached by day and basket, not by time of day: a new time has to ask again.
  const searchAgain = useEffectEvent(() => void search.refetch({ cancelRefetch: false }));
  useEffect(() => {
    // Runs on mount and whenever `time` changes. With `cancelRefetch: false` a fetch already under
    // way is joined instead of being started over.
    if (capacityPerformanceTimeslotSearch) searchAgain();
  }, [capacityPerformanceTimeslotSearch, time]);

  const press = (slot: string) =>
    run(async (isWanted) => {
      // The slot is only a time of day, so it is placed on the day of the current `time` in the
      // store's zone. If the basket refuses, control falls through to the new search.
      if (
        isCartPage &&
        (await applyNewTime(dispatch, instantOfSlot(dateAt(time, zone), slot, zone)))
      )
        return;
      const { data } = await search.refetch();
      if (!isWanted()) return;
      // Judges by the fresh answer, not by `closest`, which may have been overtaken since the
      // button was drawn.
      if (data?.response?.closestTime) showTimeFinder();
      else setHasNoSlot(true);
    });

  return (
    <>
      {!!closest && (enableMagicButton || isCartPage) && (
        <View style={styles.buttons}>
          {enableMagicButton && (
            <ActionButton
              text={`${writeClock(closest, 'time24')} ${translate('nextSlotForAllItems')}`}
              onPress={() => void press(closest)}
              disabled={isRunning}
              isMain
              testID="vyn-displayMagicButton"
            />
          )}
          {isCartPage && (
            <ActionButton
              text={translate('findOtherTime')}
              onPress={showTimeFinder}
              testID="vyn-displayTimeFinderButton"
            />
          )}
        </View>
      )}
      {hasNoSlot && <NoSlotsModal time={time} onClose={() => setHasNoSlot(false)} />}
    </>
  );
}

const styles = StyleSheet.create({
  buttons: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
});
