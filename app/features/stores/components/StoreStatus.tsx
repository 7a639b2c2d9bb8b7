/*
 * Shows a store's current opening state as a dot and a line of text, alone or as the head of a
 * list that unfolds. `useStoreState` works out the state, and `StoreStatus` only turns its parts
 * into colour and words. `StoreStatusRow` wraps that line in a button but neither holds the
 * expanded state nor draws the hours: both are up to its parent, which is told of a press through
 * `onPress`.
 */
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { hiddenFromReaders, stateForReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { OperatingHours, StoreRecord } from '@/records/store';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { writeStatusText } from '../texts';
import { useStoreState } from '../useStoreState';

interface Props {
  store: StoreRecord;
}

/**
 * Keyed by the `dot` of the store's state, so a new kind of dot needs its colour here.
 */
const dotColors = {
  open: colors.SAFE_GREEN,
  closingSoon: colors.CLOSINGSOON_ORNAGE,
  closed: colors.RED_ORANGE,
};

/** Whether the store is open and until when, in one line behind a coloured dot. */
export function StoreStatus({ store }: Props) {
  const state = useStoreState(store);
  // Without a state there is no line at all, not even a dot.
  if (!state) return null;

  // `label` and `text` may each be absent; the separator is drawn only between two that are there.
  const { dot, label, text, isWarning } = state;
  const tone = isWarning ? 'red' : 'black';

  return (
    <View style={styles.status}>
      <View style={[styles.dot, { backgroundColor: dotColors[dot] }]} />
      <Txt look="firm" tone={tone} style={styles.text} testID="txt-storeCardStoreStatus">
        {label && (
          <Txt look="strong" tone={tone}>
            {translate(label)}
          </Txt>
        )}
        {label && text && ' · '}
        {text && writeStatusText(text)}
      </Txt>
    </View>
  );
}

interface RowProps extends Props {
  /** The hours that the row opens and closes. */
  hours?: OperatingHours[];
  isExpanded: boolean;
  onPress: () => void;
}

/** The same as a row that unfolds the hours of the week. */
export function StoreStatusRow({ store, hours = [], isExpanded, onPress }: RowProps) {
  // With no hours there is nothing to unfold: the arrow goes and the button is disabled, but the
  // status stays readable.
  const hasHours = hours.length > 0;
  return (
    <TouchableOpacity
      style={[styles.row, styles.pressable]}
      onPress={onPress}
      disabled={!hasHours}
      accessibilityRole="button"
      {...stateForReaders({ expanded: isExpanded, disabled: !hasHours })}
      testID="btn-storeOnCurrentStatus"
    >
      <StoreStatus store={store} />
      {hasHours && (
        <VynImage
          source={isExpanded ? Images.postOrderUpArrow : Images.postOrderDownArrow}
          isSvgImage
          {...hiddenFromReaders}
        />
      )}
    </TouchableOpacity>
  );
}

const DOT = scaledHeight(10);
/**
 * The line height that the dot is centred on: a dot of 10 gets a top margin of (24 - 10) / 2 = 7.
 */
const LINE = 24;

const styles = StyleSheet.create({
  status: { flexDirection: 'row', gap: 8, flexShrink: 1 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 8 },
  pressable: { minHeight: 44 },
  // Beside the middle of the first line.
  dot: { width: DOT, height: DOT, marginTop: (LINE - DOT) / 2, borderRadius: DOT },
  text: { flexShrink: 1 },
});
