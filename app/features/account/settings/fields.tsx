/*
 * Draws the parts of a settings form that surround or replace a plain text input. One component
 * adds a pressable hint mark, one gives its content a caption, a bottom line and an error, and one
 * shows a value either as a button with an arrow or as fixed text. They do not call each other: a
 * form nests them through `children`. Only the hint keeps state; everything else follows from the
 * props.
 */
import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';

import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { LiveText } from '@/components/messages/LiveText';
import { Icon } from '@/components/pictures/Icon';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

const HINT_MILLIS = 2000;

/** Gives a field a mark at its end, which says for a moment what the field is for. */
export function WithHint({ hintKey, children }: { hintKey?: string; children: ReactNode }) {
  // Called before the early return, so that the order of hooks stays the same when `hintKey` comes
  // or goes. `hint` is empty until `show` is called, and a press while the bubble is up changes
  // nothing, because `hint ?? show(...)` then stops at the text already there.
  const [hint, show] = useTimedMessage(HINT_MILLIS);
  if (!hintKey) return children;
  return (
    <View>
      {children}
      <TouchableOpacity
        accessibilityRole="button"
        accessibilityLabel={translate(hintKey)}
        onPress={() => hint ?? show(translate(hintKey))}
        style={styles.mark}
      >
        <Icon source={Images.exclamationBlackMark} size={18} />
      </TouchableOpacity>
      {hint && (
        <View style={styles.bubblePlace}>
          <LiveText look="small" tone="white" style={styles.bubble}>
            {hint}
          </LiveText>
          <View style={styles.pointer} />
        </View>
      )}
    </View>
  );
}

interface FrameProps {
  caption: string;
  /**
   * Colours the line and is printed below the field, where its label puts the translated word for
   * an error in front of the message.
   */
  error?: string;
  /**
   * Takes the bottom line away. The error style sets only a colour and no width, so a locked field
   * with an error shows the message but no coloured line.
   */
  isLocked?: boolean;
  children: ReactNode;
}

/** The look of a form's field, around what is no plain text input. */
export const FieldFrame = ({ caption, error, isLocked, children }: FrameProps) => (
  <View>
    <View style={styles.caption}>
      <Txt look="note" tone="grey">
        {caption}
      </Txt>
    </View>
    <View style={[!isLocked && styles.line, Boolean(error) && styles.wrong]}>{children}</View>
    {error && (
      <ErrorLine
        message={error}
        textStyle={BrandSansRegular()}
        accessibilityLabel={`${translate('error')} ${error}`}
      />
    )}
  </View>
);

interface ValueProps {
  /**
   * An empty text shows the placeholder instead, in the regular font and in grey.
   */
  text: string;
  placeholder?: string;
  /** Without it the value cannot be changed. */
  onPress?: () => void;
  /**
   * Turns the arrow and sets the expanded state for screen readers. It has no effect without
   * `onPress`, since the fixed version has neither.
   */
  isOpen?: boolean;
}

/** A value that is chosen elsewhere, or only shown. */
export function FieldValue({ text, placeholder = '', onPress, isOpen }: ValueProps) {
  // Black needs both a text and `onPress`: a chosen value that is locked is grey, and so is a
  // placeholder that can be pressed.
  const value = (
    <Txt
      look="name"
      tone={text && onPress ? 'black' : 'grey'}
      style={!text && BrandSansRegular()}
      {...replayPrivacy('fs-mask')}
    >
      {text || placeholder}
    </Txt>
  );
  // The fixed version is one accessible element, whose label joins the value with the translated
  // note that it cannot be edited. That label uses `text`, so a placeholder is seen but not read
  // out.
  return onPress ? (
    <TouchableOpacity
      accessibilityRole="button"
      aria-expanded={isOpen}
      onPress={onPress}
      style={styles.value}
    >
      {value}
      <Icon source={isOpen ? Images.upArrow : Images.downArrow} size={14} />
    </TouchableOpacity>
  ) : (
    <View
      accessible
      accessibilityLabel={`${text} ${translate('noneditable')}`}
      style={styles.value}
    >
      {value}
    </View>
  );
}

/**
 * The mark is a 44 by 44 touch area around an 18 point icon. The pointer is a 10 by 10 square
 * turned by 45 degrees and pulled up by half its height, so that only its lower corner shows under
 * the bubble. `wrong` has to follow `line` where both are applied, because the later border colour
 * wins.
 */
const styles = StyleSheet.create({
  mark: {
    position: 'absolute',
    top: 14,
    right: 0,
    width: 44,
    height: 44,
    alignItems: 'flex-end',
    justifyContent: 'center',
  },
  bubblePlace: {
    position: 'absolute',
    right: -6,
    bottom: '100%',
    marginBottom: -24,
    maxWidth: 260,
    alignItems: 'flex-end',
    pointerEvents: 'none',
  },
  bubble: {
    padding: 10,
    borderRadius: 8,
    overflow: 'hidden',
    fontSize: 13,
    lineHeight: 18,
    backgroundColor: colors.BRAND_BLACK,
  },
  pointer: {
    width: 10,
    height: 10,
    marginTop: -5,
    marginRight: 10,
    transform: [{ rotate: '45deg' }],
    backgroundColor: colors.BRAND_BLACK,
  },
  caption: { minHeight: 22, marginBottom: -8 },
  line: { borderBottomWidth: 1, borderBottomColor: colors.MEDIUM_DARK_GRAY },
  wrong: { borderBottomColor: colors.RED_ORANGE },
  value: { flexDirection: 'row', alignItems: 'center', gap: 10, minHeight: 44 },
});
