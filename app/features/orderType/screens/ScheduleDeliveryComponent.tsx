import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { ActionButton } from '@/components/buttons/ActionButton';
import { errorOf } from '@/features/stores';
import { translate } from '@/utils/language/translation';

import { looks } from '../components/looks';
import { PlaceSections } from '../components/PlaceSections';
import { MessageRow } from '../components/ScheduleRows';
import { TimeSection } from '../components/TimeSection';
import { getAdditionalAddress } from '../rules/address';
import type { Situation } from '../rules/schedule';
import { placesOf, type ScheduleParams } from '../rules/scheduleParams';
import type { TimeChoice } from '../rules/timeChoice';
import { useConfirm } from './useConfirm';
import { useCourierTerms } from './useCourierTerms';
import { useSchedule } from './useSchedule';

/**
 * What quick reorder adds to the screen, whose button then calls `createBasket` and sends nothing
 * itself.
 */
interface ReorderHost {
  createBasket: (time: TimeChoice) => void;
  /** Told the chosen time, for which quick reorder checks its lines. */
  onTimeChange?: (change: { time: TimeChoice; isPicked: boolean }) => void;
  /** The store is closed, nothing of the order can be had, or its menu is still on the way. */
  isDisabled?: boolean;
  reOrderErrorMsg?: string;
  /** Notices about the past order's items. */
  above?: ReactNode;
  /** Its items. */
  below?: ReactNode;
  /** What failed, and the buttons that lead to payment. */
  foot?: ReactNode;
}

interface Props {
  /** Read as the screen opens: give it a new `key` with new ones. */
  params: ScheduleParams;
  reorder?: ReorderHost;
}

/** The flat of a delivery, in countries that ask for it on this screen. */
function useFlat({ params, orderType, tenant, isReorder }: Situation) {
  const [flat, setFlat] = useState(() => getAdditionalAddress(placesOf(params)[0]));
  // The form of a localised address has asked for building and room already.
  const hasField =
    orderType === 'delivery' &&
    !tenant.enableAddressLocalisation &&
    !params.preSelectedAddress &&
    !isReorder &&
    tenant.mergeLocationStepsEnabled &&
    tenant.showDeliveryAddressLineInConfirmOrder;
  return [hasField ? flat : undefined, setFlat] as const;
}

/**
 * The least height that an opening list adds. A message adds less, and the page does not scroll to it.
 */
const LOWEST_LIST = 80;

/** Scrolls to the list of days or times as it opens: on a small phone it would be out of sight. */
function useRoomForLists() {
  const page = useRef<ScrollView>(null);
  const height = useRef(Infinity);
  function follow({ nativeEvent: { layout } }: LayoutChangeEvent) {
    const isOpening = layout.height - height.current > LOWEST_LIST;
    height.current = layout.height;
    if (isOpening) page.current?.scrollTo({ y: layout.y, animated: true });
  }
  return { page, follow };
}

/** The last look before the menu: order type, place and time, and the button that settles them. */
export function ScheduleDeliveryComponent({ params, reorder }: Props) {
  const scheduling = useSchedule(params, Boolean(reorder));
  const { situation, schedule } = scheduling;
  const { orderType, tenant } = situation;
  const [flat, setFlat] = useFlat(situation);
  const { confirm, isRunning, failureText } = useConfirm(scheduling, flat);
  const { bottom } = useSafeAreaInsets();
  const { page, follow } = useRoomForLists();
  useCourierTerms(
    schedule.isUberDirect && orderType === 'delivery' && Boolean(tenant.isUberServiceableEnabled),
  );

  const { confirmable } = schedule;
  const onTimeChange = reorder?.onTimeChange;
  // A store that is closed proposes its first time. The customer has chosen that only with its day.
  const isPicked = scheduling.picks.day !== undefined;
  useEffect(() => {
    if (confirmable) onTimeChange?.({ time: confirmable, isPicked });
  }, [confirmable, isPicked, onTimeChange]);

  const startAtOnce = useEffectEvent(() => {
    if (params.startsAtOnce && confirmable) void confirm(confirmable);
  });
  useEffect(() => void startAtOnce(), []);

  const error = schedule.error && errorOf(orderType, schedule.error);
  const hasButton = !reorder || tenant.componentOptions.app.quickReorder.orderAgainButtonOption;
  // Where a reorder says "today, as soon as possible", there is no time to choose.
  const isAtOnce = reorder && tenant.componentOptions.app.quickReorder.whenOptionRequired;
  // Nor at a store that has closed for good: there another store has to be chosen.
  const isGone = reorder && !params.storeData?.summary;
  const hasTime = !isAtOnce && !isGone && (schedule.isSchedulable || schedule.showsPickers);
  return (
    <View style={looks.page}>
      <ScrollView
        ref={page}
        contentContainerStyle={styles.content}
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
      >
        {reorder?.above}
        <PlaceSections
          situation={situation}
          picks={scheduling.picks}
          flat={flat}
          onChangeFlat={setFlat}
        />
        {hasTime && (
          <View onLayout={follow}>
            <TimeSection scheduling={scheduling} warning={reorder?.reOrderErrorMsg} />
          </View>
        )}
        {reorder?.below}
      </ScrollView>
      {/* Beside the button, so that even on a small phone the customer sees why it is disabled. */}
      <View style={[styles.foot, { paddingBottom: 16 + bottom }]}>
        <MessageRow
          text={
            (!hasTime && reorder?.reOrderErrorMsg) ||
            (!error?.errorType && error?.header) ||
            (!error && (failureText || (schedule.isTimePassed && translate('scheduledTimePassed'))))
          }
        />
        {reorder?.foot}
        {hasButton && (
          <ActionButton
            text={reorder ? translate('orderAgainBtn') : translate('startOrder')}
            onPress={() => confirmable && void (reorder?.createBasket ?? confirm)(confirmable)}
            disabled={!confirmable || isRunning || reorder?.isDisabled}
            isMain
            testID="btn-dispositionConfirm"
          />
        )}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  content: { paddingHorizontal: 16, paddingBottom: 16 },
  foot: { gap: 12, paddingHorizontal: 16, paddingTop: 8 },
});
