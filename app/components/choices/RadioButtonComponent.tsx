/*
 * Draws a radio button with its label and, below it, an optional description. It keeps no state:
 * `selected` comes from the caller, and a press hands back `index` so that one handler can serve a
 * whole group. The ring and the label are hidden from screen readers or carry no text for them, so
 * the touch area speaks for both through one composed sentence. Sizes shared by the styles and the
 * touch area are worked out once, when the module loads.
 */
import type { Ref } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

import { accessibilityRoles } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders, stateForReaders } from '../accessibility';
import { TouchReach } from '../buttons/TouchReach';
import { looks, Txt } from '../texts/Txt';

interface RadioButtonProps {
  /** Handed back by `onPress`. */
  index: number;
  onPress?: (index: number) => void;
  label?: string;
  descLabel?: string;
  selected?: boolean;
  disabled?: boolean;
  isOptional?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  /**
   * A style given here replaces the default and is not merged with it, so the label's width of 80%
   * goes too. The same holds for `descLabelStyle` and the default space above the description.
   */
  labelStyle?: StyleProp<TextStyle>;
  descLabelStyle?: StyleProp<TextStyle>;
  /**
   * Applied after `componentStyle` and the margins, so it wins where they set the same property.
   */
  containerStyle?: StyleProp<ViewStyle>;
  inputref?: Ref<View>;
  /**
   * Colours the ring, and the dot while selected. An unselected dot keeps its own grey.
   */
  innerCicleColor?: string;
  /** With `itemBottom` given, the space above the row. */
  itemTop?: number;
  itemBottom?: number;
  componentStyle?: StyleProp<ViewStyle>;
}

interface Spoken {
  base: string;
  selected: boolean;
  disabled: boolean;
  isOptional: boolean;
}

/**
 * Builds the label for screen readers from translated parts. A selected, enabled, required choice
 * gives the base, then 'checked', then 'required'. A disabled one says that it can't be edited and
 * leaves out whether it is required, since the customer can't act on it.
 */
const spokenText = ({ base, selected, disabled, isOptional }: Spoken): string =>
  [
    base,
    disabled ? `, ${translate('not editabled')}` : '',
    `, ${translate(selected ? 'checked' : 'unchecked')}`,
    disabled ? '' : `, ${translate(isOptional ? 'Optional' : 'required')}`,
  ].join(' ');

/** One choice of a group. */
export function RadioButtonComponent({
  index,
  onPress,
  label = 'Label',
  descLabel = '',
  selected = false,
  disabled = false,
  isOptional = false,
  accessibilityLabel = '',
  testID = 'btn-deliveryOptions',
  labelStyle = styles.label,
  descLabelStyle = styles.description,
  containerStyle,
  inputref,
  innerCicleColor,
  itemTop,
  itemBottom,
  componentStyle,
}: RadioButtonProps) {
  const base = accessibilityLabel || label;
  // The test is for undefined, so an `itemBottom` of 0 counts as given: the top margin is then
  // `itemTop`, or none without it. When `itemBottom` is missing, `itemTop` is ignored and the
  // space is `scaledHeight(20)`.
  const marginTop = itemBottom === undefined ? scaledHeight(20) : itemTop;
  return (
    <View>
      <View
        style={[
          styles.row,
          { marginTop, marginBottom: itemBottom },
          componentStyle,
          containerStyle,
        ]}
      >
        <TouchableOpacity
          ref={inputref}
          onPress={() => onPress?.(index)}
          disabled={disabled}
          style={[styles.touchArea, disabled && styles.disabled]}
          accessible
          accessibilityRole={accessibilityRoles.radio}
          accessibilityLabel={spokenText({ base, selected, disabled, isOptional })}
          {...stateForReaders({ checked: selected, disabled })}
          testID={testID}
        >
          <View style={styles.ringPlace}>
            <View style={[styles.ring, { borderColor: innerCicleColor || colors.DARK_GRAY }]}>
              <View
                style={[
                  styles.dot,
                  selected && { backgroundColor: innerCicleColor || colors.BRAND_BLACK },
                ]}
              />
            </View>
          </View>
          <Txt look="detail" style={[styles.text, labelStyle]} {...hiddenFromReaders}>
            {label}
          </Txt>
          <TouchReach height={LINE_HEIGHT} />
        </TouchableOpacity>
      </View>
      {descLabel !== '' && (
        <Txt
          look="note"
          style={[styles.text, styles.descriptionPlace, descLabelStyle]}
          testID="txt-deliveryDescription"
        >
          {descLabel}
        </Txt>
      )}
    </View>
  );
}

const RING = scaledWidth(16);
const DOT = scaledWidth(10);
/** Labels and the descriptions below them stand on one line. */
const INDENT = RING + scaledWidth(12);
/**
 * The ring's place is as high as one line of the label and the row aligns to the top, so the ring
 * stays level with the first line when a label wraps. 22 stands in when the look sets no line
 * height.
 */
const LINE_HEIGHT = StyleSheet.flatten<TextStyle>(looks.detail()).lineHeight ?? 22;

const styles = StyleSheet.create({
  row: { flexDirection: 'row' },
  touchArea: {
    flexDirection: 'row',
    alignItems: 'flex-start',
    flexGrow: 1,
    flexShrink: 1,
  },
  ringPlace: { width: INDENT, height: LINE_HEIGHT, justifyContent: 'center' },
  ring: {
    width: RING,
    height: RING,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: RING / 2,
  },
  dot: { width: DOT, height: DOT, borderRadius: DOT / 2, backgroundColor: colors.WARM_GRAY },
  text: { flexShrink: 1 },
  label: {
    width: '80%',
    textAlignVertical: 'center',
  },
  descriptionPlace: { marginLeft: INDENT, color: colors.GRANITE_GRAY },
  description: { marginTop: scaledHeight(8) },
  disabled: { opacity: 0.5 },
});
