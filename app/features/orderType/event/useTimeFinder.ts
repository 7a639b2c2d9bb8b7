/*
 * Holds the state behind the time finder: the chosen day, the slot picked by hand, and whether the
 * basket refused the last attempt. Day and slot feed the timeslot search, whose answer is filtered
 * by the store's last order time and then yields the slot to show. `setTime` sends that slot
 * through `applyNewTime` and moves on to the cart only if it was taken.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { useGetStoreAvailabilityUseCase } from '@/domain/availability/storeAvailability';
import { useGetTimeslotsAndPerfectTimeUseCase } from '@/domain/availability/timeslots';
import { isPastLastOrder } from '@/features/stores';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectStore, selectStoreZone } from '@/store/selectors';
import { DayJsUtil } from '@/utils/time/dateTime';

import { isSlotOpen, proposalOf } from '../rules/eventSlots';
import { dateAt, instantOfSlot, slotAt } from '../rules/timeChoice';
import { selectFulfillment } from '../selectors';
import { applyNewTime } from './setEventTime';

/** A day and a slot for an event's order. Nothing is kept until the basket has taken them. */
export function useTimeFinder() {
  const dispatch = useDispatch();
  const zone = useSelector(selectStoreZone);
  const summary = useSelector(selectStore)?.summary;
  const scheduled = useSelector(selectFulfillment).scheduled?.time;
  // Fixed at mount, so `ownSlot` does not drift as the clock runs or when the order is retimed. An
  // order without a scheduled time starts from now.
  const [ownTime] = useState(() => scheduled || DayJsUtil.nowInEpoch());
  const ownSlot = slotAt(ownTime, zone);
  const [day, setDay] = useState(dateAt(ownTime, zone));
  // A slot that the customer picked stands until the next search.
  const [picked, setPicked] = useState<string>();
  const [isRefused, setIsRefused] = useState(false);
  const { run, isRunning } = useAttempt();

  const levels = useGetStoreAvailabilityUseCase().data?.response ?? {};
  // Without a pick the search asks about the order's own time of day on the chosen day.
  const search = useGetTimeslotsAndPerfectTimeUseCase(instantOfSlot(day, picked ?? ownSlot, zone));
  // While a search runs or after it has failed the result is empty, so slots of an earlier answer
  // are not offered for the new day.
  const result = (!search.isFetching && !search.isError && search.data?.response) || {};
  // The search knows the store's hours, but not that orders end before it closes.
  const slots = (result.availableSlots ?? []).filter(
    ({ timeSlot }) => !isPastLastOrder(summary, instantOfSlot(day, timeSlot, zone)),
  );
  const proposal = picked ? { slot: picked } : proposalOf(result, ownSlot);
  // Undefined when the proposed or picked slot is not among the filtered ones, which also makes
  // `canApply` false.
  const slot = slots.find(({ timeSlot }) => timeSlot === proposal.slot);
  // The order's own slot may be applied even if it does not count as open, as long as it is still
  // listed.
  const canApply = slot !== undefined && (isSlotOpen(slot) || slot.timeSlot === ownSlot);

  function choose(nextDay: string, nextSlot?: string) {
    setDay(nextDay);
    setPicked(nextSlot);
    setIsRefused(false);
  }

  // The eight-digit day keys sort correctly as text, and the pattern turns `20300405` into
  // `2030-04-05`.
  return {
    day,
    days: Object.entries(levels)
      .sort(([a], [b]) => a.localeCompare(b))
      .map(([key, { availability }]) => ({
        date: key.replace(/^(\d{4})(\d\d)/, '$1-$2-'),
        level: String(availability).toLowerCase(),
      })),
    slots,
    slot,
    notification: 'type' in proposal ? proposal.type : undefined,
    isSearching: search.isFetching,
    isOrderCapacityError: !search.isFetching && slots.length === 0,
    isRefused,
    canApply: canApply && !isRunning,
    // No slot is passed on, so a new day drops the earlier pick and the search proposes one again.
    setSelectedDate: (date: string) => choose(date),
    setSelectedTime: (timeSlot: string) => choose(day, timeSlot),
    // The pick is dropped only after the answer has come, and the new proposal then takes its
    // place.
    refetch: () => void search.refetch().then(() => setPicked(undefined)),
    setTime: () =>
      run(async (isWanted) => {
        if (!slot) return;
        const isTaken = await applyNewTime(dispatch, instantOfSlot(day, slot.timeSlot, zone));
        setIsRefused(!isTaken);
        // The refusal is recorded either way, but the screen changes only if the customer still
        // waits for it.
        if (isTaken && isWanted()) navigation.navigate(tabNavigation.Cart);
      }),
  };
}
