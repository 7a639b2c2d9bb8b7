import { useRef, useState } from 'react';
import {
  type KeyboardTypeOptions,
  type NativeSyntheticEvent,
  type StyleProp,
  StyleSheet,
  type TextInput,
  type TextInputKeyPressEventData,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { Field } from '@/components/inputs/Field';
import { FieldButton } from '@/components/inputs/FieldButton';
import { ONE_TIME_CODE } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { basicValidation, getOTPTextChucks } from './cells';

type KeyPress = NativeSyntheticEvent<TextInputKeyPressEventData>;

interface Props {
  inputCount?: number;
  /** Characters in each cell. */
  inputCellLength?: number;
  /** Fills the cells when they are first drawn. While it is empty, a cell is emptied on focus. */
  defaultValue?: string;
  /** Given the whole code after every change. */
  handleTextChange?: (code: string) => void;
  keyboardType?: KeyboardTypeOptions;
  isError?: boolean;
  textInputStyle?: StyleProp<TextStyle>;
  containerStyle?: StyleProp<ViewStyle>;
  /** Border of the cell in use, and of the others. */
  tintColor?: string;
  offTintColor?: string;
  accessible?: boolean;
}

const doNothing = () => undefined;

/** A code in cells, to be typed, pasted or filled in by the phone from its text message. */
export function OTPInputField({
  inputCount = 4,
  inputCellLength = 1,
  defaultValue = '',
  handleTextChange = doNothing,
  keyboardType = 'numeric',
  isError = false,
  textInputStyle,
  containerStyle,
  tintColor = colors.BLACK,
  offTintColor = colors.BLACK,
  accessible = true,
}: Props) {
  const cellsOf = (text: string) => {
    const filled = getOTPTextChucks(inputCount, inputCellLength, text);
    return Array.from({ length: inputCount }, (_, index) => filled[index] ?? '');
  };
  const [cells, setCells] = useState(() => cellsOf(defaultValue));
  const [focused, setFocused] = useState(0);
  const fields = useRef<(TextInput | null)[]>([]);
  // Moving the focus calls back before the cells are drawn anew.
  const latest = useRef(cells);

  function change(next: string[]) {
    if (next.join('\n') === latest.current.join('\n')) return;
    latest.current = next;
    setCells(next);
    handleTextChange(next.join(''));
  }
  const fill = (index: number, text: string) =>
    change(latest.current.map((cell, place) => (place === index ? text : cell)));
  const focus = (index: number) => fields.current[index]?.focus();

  /** A pasted code may come behind the digit that was in its cell. */
  const withoutOld = (index: number, text: string) => {
    const old = latest.current[index];
    const isTooLong = text.length > inputCount * inputCellLength;
    return isTooLong && text.startsWith(old) ? text.slice(old.length) : text;
  };

  function type(index: number, typed: string) {
    // Copied codes come with blanks and dashes, between the digits or around them.
    const text = withoutOld(index, typed.replace(/[^a-z\d]/gi, ''));
    if (typed && !basicValidation(text)) return;
    const isWhole = text.length > inputCellLength;
    if (isWhole) change(cellsOf(text));
    else fill(index, text);

    if (text.length < inputCellLength) return;
    // Fast typing can bring two characters at once.
    const next = isWhole ? Math.ceil(text.length / inputCellLength) : index + 1;
    if (next < inputCount) focus(next);
    else fields.current[index]?.blur();
  }

  function enter(index: number) {
    if (!defaultValue) {
      fill(index, '');
      if (index > 0 && latest.current.every((text) => !text)) {
        focus(0);
        return;
      }
    }
    setFocused(index);
  }

  function pressKey(index: number, event: KeyPress) {
    if (event.nativeEvent.key !== 'Backspace' || index === 0) return;
    // Without this, a browser would also delete in the cell that now has the focus.
    event.preventDefault();
    fill(index, '');
    focus(index - 1);
  }

  function clear() {
    change(cellsOf(''));
    focus(0);
  }

  return (
    <View style={[styles.box, containerStyle]}>
      {isError && (
        <FieldButton
          source={Images.otpClear}
          isSvgImage
          size={16}
          onPress={clear}
          style={styles.clear}
        />
      )}
      <View style={styles.row}>
        {cells.map((text, index) => (
          <Field
            // Cells never change places, so the index is a safe key.
            key={index}
            ref={(field) => {
              fields.current[index] = field;
            }}
            value={text}
            onChangeText={(typed) => type(index, typed)}
            onFocus={() => enter(index)}
            onKeyPress={(event) => pressKey(index, event)}
            // The first one takes a code that is pasted or filled in, beside the digit that it holds.
            maxLength={index === 0 ? 2 * inputCount * inputCellLength : inputCellLength}
            selectTextOnFocus
            keyboardType={keyboardType}
            autoComplete={ONE_TIME_CODE}
            isInvalid={isError}
            accessible={accessible}
            accessibilityLabel={
              text || translate('otpCell', { number: index + 1, count: inputCount })
            }
            testID="otp-text-input"
            style={[
              styles.cell,
              inputCount === 4 ? styles.wide : styles.narrow,
              fontFamily(),
              { borderBottomColor: index === focused ? tintColor : offTintColor },
              isError && styles.wrong,
              textInputStyle,
            ]}
          />
        ))}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  box: { paddingTop: 32 },
  // Its room is always there, so that nothing moves when it comes.
  clear: { position: 'absolute', top: -6, right: 0 },
  row: { flexDirection: 'row', justifyContent: 'space-between' },
  cell: {
    height: 60,
    borderBottomWidth: 2,
    borderTopLeftRadius: 4,
    borderTopRightRadius: 4,
    fontSize: 28,
    textAlign: 'center',
    backgroundColor: colors.WARM_GRAY,
  },
  wide: { width: '22%' },
  narrow: { width: '14%' },
  wrong: { borderBottomColor: colors.RED_ORANGE },
});
