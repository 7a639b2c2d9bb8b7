/*
 * Lets the customer of an event order change its time from a bar of slots. The order context
 * supplies the day's schedule, the capacity and the current time, from which barSlots makes the
 * row. A press sends the slot's time through applyNewTime, and the answer decides whether a
 * refusal message shows. The highlighted slot follows the time in the order context, not the press
 * itself.
 */
import { useEffect, useRef, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { getStoreId } from '@/features/stores';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';
import { write } from '@/utils/time/written';

import { looks } from '../components/looks';
import { MessageRow } from '../components/ScheduleRows';
import { barSlots } from '../rules/eventSlots';
import { atStore } from '../rules/timeChoice';
import { selectOrderContext } from '../selectors';
import { MagicButtonComponent } from './MagicButtonComponent';
import { applyNewTime } from './setEventTime';
import { ToggleButton } from './ToggleButton';

/**
 * Fixed, because SlotRow works out its scroll position from the index and this width without
 * measuring the items.
 */
const ITEM_WIDTH = scaledWidth(95);

/** The slots of an event's day, over the menu. Nothing for any other order. */
export function EventTimeSelector() {
  const dispatch = useDispatch();
  const { enableOrderCapacityManagement } = useTenant();
  const { disposition, store, fulfillment, daySchedule, orderCapacity } =
    useSelector(selectOrderContext);
  const { run } = useAttempt();
  const [isRefused, setIsRefused] = useState(false);
  const time = fulfillment.scheduled?.time;
  // A missing time and a time of 0 both draw nothing. The hooks stand above this return, as they
  // must run in the same order on every render.
  if (!enableOrderCapacityManagement || disposition !== 'event' || !time) return null;

  const zone = store.summary?.timeZoneIANA;
  const capacity = orderCapacity?.[getStoreId(store) ?? ''];
  const slots = barSlots(daySchedule ?? [], { time, now: DayJsUtil.nowInEpoch(), zone, capacity });
  if (slots.length === 0) return null;
  // This is -1 when the order's time is not among the slots. The heading then shows the date
  // alone, nothing is selected, and the row does not scroll.
  const index = slots.findIndex((slot) => slot.time === time);
  // Each answer sets the flag anew, so an accepted time takes away the message of an earlier
  // refusal.
  const choose = (next: number) =>
    run(async () => setIsRefused(!(await applyNewTime(dispatch, next))));

  return (
    <View style={styles.bar}>
      <View style={[looks.row, styles.inset]}>
        <Icon source={Images.timeOut} size={16} />
        <Txt look="firm" testID="txt-eventTime">
          {[write(atStore(time, zone), 'startDateFormat'), slots[index]?.label]
            .filter(Boolean)
            .join(', ')}
        </Txt>
      </View>
      <SlotRow slots={slots} index={index} onChoose={(next) => void choose(next)} />
      {isRefused && (
        <View style={styles.inset}>
          <MessageRow text={translate('timeSlotNoLongerAvailable')} />
        </View>
      )}
      <MagicButtonComponent />
    </View>
  );
}

interface RowProps {
  slots: ReturnType<typeof barSlots>;
  index: number;
  /**
   * Gets the slot's time, not its place in the row.
   */
  onChoose: (time: number) => void;
}

/** Scrolls the chosen slot to its middle. */
function SlotRow({ slots, index, onChoose }: RowProps) {
  const row = useRef<ScrollView>(null);
  const [width, setWidth] = useState(0);
  // The width is 0 until the first layout, so the effect runs again once the real one is known.
  useEffect(() => {
    if (index < 0) return;
    // With items 95 wide in a row of 375, index 4 gives 380 - 140 = 240, which centres the slot.
    // Index 1 gives 95 - 140 = -45, which is raised to 0 because the row cannot start before its
    // first item.
    row.current?.scrollTo({ x: Math.max(0, index * ITEM_WIDTH - (width - ITEM_WIDTH) / 2) });
  }, [index, width]);

  return (
    <ScrollView
      ref={row}
      horizontal
      showsHorizontalScrollIndicator={false}
      accessibilityHint={translate('selectTime')}
      onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}
    >
      {slots.map(({ label, time }, at) => (
        <View key={time} style={styles.item}>
          <ToggleButton
            toggleText={label}
            isSelected={at === index}
            onToggleButton={() => onChoose(time)}
          />
        </View>
      ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 8, paddingVertical: 8, backgroundColor: colors.WHITE },
  inset: { paddingHorizontal: 16 },
  item: { width: ITEM_WIDTH, alignItems: 'center' },
});
