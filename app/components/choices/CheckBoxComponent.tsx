/*
 * Draws a box with a label beside it and an optional description below. A press flips the tick
 * held in state and then reports the new value, so the box works even if the caller never passes
 * `selected` back. A change of `selected` overrules what the user ticked. `Box` only draws; touch,
 * state and the spoken name belong to `CheckBoxComponent`.
 */
import { type ReactNode, type Ref, useState } from 'react';
import {
  type DimensionValue,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

import { accessibilityRoles } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders, stateForReaders, wordsIn } from '../accessibility';
import { TouchReach } from '../buttons/TouchReach';
import { isPicture, type PictureSource } from '../pictures/imageSource';
import { VynImage } from '../pictures/VynImage';
import { looks, Txt } from '../texts/Txt';

export interface CheckBoxReport {
  /**
   * The state after the press, not before it.
   */
  checked: boolean;
  label: ReactNode;
}

interface Props {
  /** The state at first, and again whenever it changes. */
  selected?: boolean;
  /** Told of every press. */
  onPress?: (report: CheckBoxReport) => void;
  label?: ReactNode;
  accessibilityLabel?: string;
  description?: string;
  disabled?: boolean;
  /** Off where the label holds links of its own. */
  isLabelTouchable?: boolean;
  /** False draws a ticked box without its fill. */
  shouldBeChecked?: boolean;
  /** The tick. */
  source?: PictureSource;
  labelStyle?: StyleProp<TextStyle>;
  iconStyle?: StyleProp<ViewStyle>;
  checkboxContainerStyle?: StyleProp<ViewStyle>;
  inputref?: Ref<View>;
  /**
   * Side of the box before scaling to the screen; 20 if left out.
   */
  size?: number;
  outerCicleColor?: string;
  /** With `itemBottom` given, the space above the row. */
  itemTop?: number;
  /**
   * Zero counts as given: it removes the space below and lets `itemTop` apply.
   */
  itemBottom?: number;
  width?: DimensionValue;
  /** Not read. */
  innerCicleColor?: string;
  /** Not read. */
  status?: string;
}

/** A check box that keeps its own state and reports changes. */
export function CheckBoxComponent({ inputref, ...props }: Props) {
  const { selected = false, onPress, label = 'Label', accessibilityLabel = '' } = props;
  const { description = '', disabled = false, isLabelTouchable = true } = props;
  const { itemTop, itemBottom, width = '100%' } = props;
  const [state, setState] = useState({ selected, isTicked: selected });
  // Setting state while rendering makes React render again at once, before the old tick is shown.
  // It compares with the last `selected`, not with the tick: if `selected` stays false, a box that
  // the user ticked stays ticked, and passing false again does not clear it.
  if (state.selected !== selected) setState({ selected, isTicked: selected });
  const { isTicked } = state;
  const side = scaledWidth(props.size ?? 20);

  function press() {
    // Keeps `selected` as it was, or the comparison above would undo the press on the next render.
    setState({ selected, isTicked: !isTicked });
    onPress?.({ checked: !isTicked, label });
  }

  // A plain text outside the touchable is hidden from readers, since the touchable already speaks
  // it. A label made of elements stays readable, so that links in it can be reached.
  const labelElement = (
    <View
      style={[styles.labelPlace, disabled && styles.faint]}
      {...(!isLabelTouchable && typeof label === 'string' && hiddenFromReaders)}
    >
      <Txt look="detail" tone="red" style={props.labelStyle}>
        {label}
      </Txt>
    </View>
  );
  const margins = {
    marginTop: itemBottom === undefined ? 0 : itemTop,
    marginBottom: itemBottom ?? scaledHeight(12),
  };
  // The touchable holds the label only if that may be pressed; otherwise it shrinks to the box,
  // and `TouchReach` widens it sideways as well. A side of 20 gives (20 - 44) / 2, so 12 more on
  // the left and right.
  return (
    <View style={margins}>
      <View style={styles.row}>
        <TouchableOpacity
          ref={inputref}
          onPress={press}
          disabled={disabled}
          style={[
            styles.touchArea,
            isLabelTouchable ? { width } : styles.alone,
            props.checkboxContainerStyle,
          ]}
          accessible
          accessibilityRole={accessibilityRoles.checkbox}
          accessibilityLabel={`${accessibilityLabel || wordsIn(label)} , ${translate(isTicked ? 'checked' : 'unchecked')}`}
          {...stateForReaders({ checked: isTicked, disabled })}
        >
          <Box {...props} side={side} isTicked={isTicked} />
          {isLabelTouchable && labelElement}
          <TouchReach height={LINE_HEIGHT} width={isLabelTouchable ? undefined : side} />
        </TouchableOpacity>
        {!isLabelTouchable && labelElement}
      </View>
      {description !== '' && (
        <Txt
          look="detail"
          tone="grey"
          style={[styles.description, { marginLeft: side + GAP }, disabled && styles.faint]}
        >
          {description}
        </Txt>
      )}
    </View>
  );
}

interface BoxProps extends Omit<Props, 'inputref'> {
  side: number;
  isTicked: boolean;
}

function Box({ side, isTicked, ...props }: BoxProps) {
  const { outerCicleColor = colors.DARK_GRAY, shouldBeChecked = true, source } = props;
  const isFilled = isTicked && shouldBeChecked;
  // The registry's tick is dark and would be lost on the dark fill.
  const isOwnTick = !isPicture(source) || source === Images.tick;
  // A caller's own picture is used as it is, filled or not. Only the standard tick is swapped to
  // suit the background.
  const tick = isOwnTick ? (isFilled ? Images.rightTick : Images.tick) : source;
  // `iconStyle` can change the corners, but size, border and top margin come after it and win.
  // With a line of 22 and a side of 20 the margin is 1; a side of 26 gives -2, which keeps the box
  // centred on the first line.
  return (
    <View
      style={[
        styles.corners,
        props.iconStyle,
        styles.box,
        {
          width: side,
          height: side,
          marginTop: (LINE_HEIGHT - side) / 2,
          borderColor: outerCicleColor,
        },
        isFilled && styles.filled,
        props.disabled && styles.faint,
      ]}
    >
      {isTicked && (
        <VynImage
          source={tick}
          isSvgImage
          svgWidth={side * 0.7}
          svgHeight={side * 0.7}
          accessibilityRole="none"
          {...hiddenFromReaders}
        />
      )}
    </View>
  );
}

/** The box is aligned with the first line of its label. */
const LINE_HEIGHT = StyleSheet.flatten<TextStyle>(looks.detail()).lineHeight ?? 22;
/**
 * Between box and label. The description is indented by the side plus this gap, so it starts where
 * the label does.
 */
const GAP = scaledWidth(10);

/**
 * Must stay below `LINE_HEIGHT` and `GAP`, which are read as soon as the sheet is created.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-start' },
  touchArea: { flexDirection: 'row', alignItems: 'flex-start' },
  alone: { width: 'auto', minHeight: LINE_HEIGHT },
  box: {
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
  },
  corners: { borderRadius: 3 },
  filled: { backgroundColor: colors.DARK_GRAY },
  labelPlace: { flexShrink: 1, marginLeft: GAP },
  description: { marginTop: 4 },
  faint: { opacity: 0.6 },
});
