/*
 * Draws a labelled field that shows the current choice and opens a scrolling list below itself. It
 * holds no state: the caller keeps the chosen value and whether the list is open, and learns of
 * presses through `onToggle` and `onChoose`. Choosing does not close the list, so a caller who
 * wants that does it in `onChoose`.
 */
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';

import { stateForReaders } from '@/components/accessibility';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { looks } from './looks';

export interface Choice<Value> {
  /**
   * Also the React key of its row, so no two choices in a list may share a value.
   */
  value: Value;
  text: string;
  /**
   * The row stays in the list, faint, and cannot be pressed.
   */
  isDisabled?: boolean;
}

interface Props<Value> {
  label: string;
  /** The chosen value as text, or the prompt to choose one. */
  text: string;
  /**
   * While undefined, `text` is drawn in grey as a prompt.
   */
  value: Value | undefined;
  /** Without any the field only shows its text. */
  choices: Choice<Value>[];
  isOpen: boolean;
  hasError?: boolean;
  onToggle: () => void;
  onChoose: (value: Value) => void;
  /** Ends the test ids of the label and the field. */
  name: string;
  /**
   * The rows share this id, so a test finds as many matches as there are choices.
   */
  choiceTestID: string;
}

/** A day or a time, with the list to choose from opening below it. */
export function ChoiceField<Value extends string | number>(props: Props<Value>) {
  const { label, text, value, choices, hasError, name } = props;
  const canOpen = choices.length > 0;
  // With `isOpen` true but no choices, the list stays shut, the arrow is gone and the field is
  // grey and disabled.
  const isOpen = props.isOpen && canOpen;
  return (
    <View style={styles.whole}>
      <Txt tone="grey" testID={`txt-${name}`}>
        {label}
      </Txt>
      <Pressable
        role="button"
        aria-label={`${label} ${text}`}
        accessibilityHint={isOpen ? translate('collapse') : translate('expand')}
        {...stateForReaders({ expanded: isOpen })}
        disabled={!canOpen}
        onPress={props.onToggle}
        style={({ pressed }) => [
          styles.field,
          (pressed || !canOpen) && styles.grey,
          hasError && styles.wrong,
        ]}
        testID={`btn-${name}`}
      >
        <Txt
          look={value === undefined ? 'body' : 'firm'}
          tone={value === undefined ? 'grey' : 'black'}
          style={looks.fills}
        >
          {text}
        </Txt>
        {canOpen && <Icon source={isOpen ? Images.upArrow : Images.downArrow} size={16} />}
      </Pressable>
      {isOpen && (
        <ScrollView style={styles.list} nestedScrollEnabled>
          {choices.map((choice) => (
            <Pressable
              key={choice.value}
              role="button"
              disabled={choice.isDisabled}
              onPress={() => props.onChoose(choice.value)}
              style={({ pressed }) => [
                styles.choice,
                (pressed || choice.value === value) && styles.grey,
              ]}
              testID={props.choiceTestID}
            >
              <Txt style={choice.isDisabled && styles.full}>{choice.text}</Txt>
            </Pressable>
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const frame = { borderWidth: 1, borderRadius: 8, borderColor: colors.DARK_GRAY };

/**
 * The list is at most 4.5 * 44 = 198 high, which fits four rows and half of the fifth; a change to
 * the row's `minHeight` of 44 has to be made there too. `wrong` comes last in the field's style
 * array, so its red replaces the border colour from `frame`.
 */
const styles = StyleSheet.create({
  whole: { gap: 4 },
  field: {
    ...frame,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 48,
    paddingHorizontal: 12,
  },
  wrong: { borderColor: colors.RED },
  grey: { backgroundColor: colors.WARM_GRAY },
  // Half a row shows that there is more.
  list: { ...frame, maxHeight: 4.5 * 44, borderColor: colors.WHITISH_GRAY },
  choice: { minHeight: 44, justifyContent: 'center', paddingHorizontal: 12 },
  full: { opacity: 0.4 },
});
