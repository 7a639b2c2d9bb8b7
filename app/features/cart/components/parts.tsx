/*
 * Supplies the building blocks of the cart's pages: shared layout styles, an inline alert, a
 * quantity stepper, a checkbox row and the frame of a bottom sheet. The components declare no
 * state: quantities, ticks and permissions come in as props, and a press only calls back to the
 * owner. The stepper and the sheet take their buttons from one private icon button, which fixes
 * the touch size and the pressed look.
 */
import type { ReactNode } from 'react';
import { Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { stateForReaders } from '@/components/accessibility';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { useAnnouncement } from '@/components/messages/useAnnouncement';
import { SheetWindow } from '@/components/modals/SheetWindow';
import { Icon } from '@/components/pictures/Icon';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { type Drawing, Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

/* The small things that the cart is made of. */

export const layout = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  between: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 12 },
  fill: { flex: 1 },
  shrinks: { flexShrink: 1 },
  column: { gap: 12 },
  card: { gap: 8, padding: 12, borderRadius: 8, backgroundColor: colors.WARM_GRAY },
  ruled: { paddingTop: 12, borderTopWidth: 1, borderTopColor: colors.LIGHT_GRAY },
  dimmed: { opacity: 0.5 },
});

/**
 * `message` may be false so that a caller can write `isWrong && text`. False, undefined and an
 * empty text all render nothing, so no empty box is left behind.
 */
export const Alert = ({ message, type = 'error' }: { message?: string | false; type?: string }) =>
  message ? <InlineAlertComponent type={type} message={message} /> : null;

interface PressProps {
  /**
   * Without a label a screen reader falls back on the text inside the button. An icon has none, so
   * leave it out only where the children carry text, as they can in `TickRow`.
   */
  label?: string;
  onPress: () => unknown;
  disabled?: boolean;
  testID: string;
}

/**
 * The touch area stays 44 by 44 whatever the icon's size. `label` is taken out of `press` because
 * `Pressable` knows it as `accessibilityLabel`. A disabled button is not dimmed here: the caller
 * passes a grey icon instead, as the stepper does.
 */
const IconButton = ({
  icon,
  size = 28,
  label,
  ...press
}: PressProps & { icon: Drawing; size?: number }) => (
  <Pressable
    role="button"
    accessibilityLabel={label}
    style={({ pressed }) => [styles.touch, pressed && layout.dimmed]}
    {...press}
  >
    <Icon source={icon} size={size} />
  </Pressable>
);

interface StepperProps {
  name: string;
  quantity: number;
  /**
   * This and `canSubtract` each set both the icon's colour and the disabled state. The stepper
   * checks no limits of its own, so the owner must work them out.
   */
  canAdd: boolean;
  canSubtract: boolean;
  /**
   * `by` is the change and not the new quantity, so the owner does the adding.
   */
  onStep: (by: 1 | -1) => void;
  testIDs?: [minus: string, plus: string];
}

/** It shows what the basket holds, and counts nothing itself. */
export function Stepper({ name, quantity, canAdd, canSubtract, onStep, testIDs }: StepperProps) {
  // The text follows the `quantity` prop, as from "Wrap: 2" to "Wrap: 3", so a press that the
  // owner turns down gives no new text. The option marks the quantity found on arrival as no news.
  useAnnouncement(`${name}: ${quantity}`, { isNewsAtFirst: false });
  // The names are replaced as a pair: a caller passes both, minus first, or neither.
  const [minus, plus] = testIDs ?? ['btn-cartItemDecrease', 'btn-cartItemIncrease'];
  return (
    <View style={styles.stepper}>
      <IconButton
        icon={canSubtract ? Images.minuseBlack : Images.minuseGray}
        label={`${translate('cartMinusBlack')}${name}`}
        disabled={!canSubtract}
        onPress={() => onStep(-1)}
        testID={minus}
      />
      <Txt
        look="name"
        isCentred
        style={styles.quantity}
        accessibilityLabel={translate('cartQuantityFor', { quantity }) + name}
        testID="txt-cartItemQuantity"
      >
        {quantity}
      </Txt>
      <IconButton
        icon={canAdd ? Images.pluse : Images.plusGray}
        label={`${translate('cartAdd')}${name}`}
        disabled={!canAdd}
        onPress={() => onStep(1)}
        testID={plus}
      />
    </View>
  );
}

/** A tick that follows the basket, not the press. */
export const TickRow = ({
  isTicked,
  label,
  children,
  ...press
}: PressProps & { isTicked: boolean; children: ReactNode }) => (
  <Pressable
    role="checkbox"
    accessibilityLabel={label}
    {...stateForReaders({ checked: isTicked, disabled: press.disabled })}
    style={({ pressed }) => [
      layout.row,
      layout.ruled,
      styles.tickRow,
      (pressed || press.disabled) && layout.dimmed,
    ]}
    {...press}
  >
    <Icon source={isTicked ? Images.selectedCheck : Images.checkBox} size={20} />
    {children}
  </Pressable>
);

interface SheetProps {
  title: string;
  /**
   * Serves the close button as well as the window's own close request, so it has to suit both.
   */
  onClose: () => void;
  /**
   * Read by position: the title's first, then the close button's.
   */
  testIDs: [title: string, close: string];
  /**
   * Stands below the scrolling part, so it stays in view while the children scroll. Without it the
   * ruled line is not drawn either.
   */
  foot?: ReactNode;
  children: ReactNode;
}

/** The frame of the cart's pop-ups. */
export const Sheet = ({ title, onClose, testIDs, foot, children }: SheetProps) => (
  <SheetWindow onRequestClose={onClose} accessibilityLabel={title}>
    <SafeAreaView edges={['bottom']} style={styles.sheet} accessibilityViewIsModal>
      <View style={[layout.between, styles.head]}>
        <Txt look="heading" style={layout.shrinks} testID={testIDs[0]}>
          {title}
        </Txt>
        <IconButton
          icon={Images.closeIcon}
          size={22}
          label={translate('close')}
          onPress={onClose}
          testID={testIDs[1]}
        />
      </View>
      <ScrollView keyboardShouldPersistTaps="handled" contentContainerStyle={styles.content}>
        {children}
      </ScrollView>
      {foot && <View style={[layout.ruled, styles.content]}>{foot}</View>}
    </SafeAreaView>
  </SheetWindow>
);

/**
 * The components above may use this constant because they read it only when they render, after the
 * module has run. In `head` the right padding is 10, not 20: the 22 wide icon in its 44 wide
 * button has 11 free on each side, and 10 + 11 puts it about level with the content's edge.
 */
const styles = StyleSheet.create({
  touch: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  stepper: { flexDirection: 'row', alignItems: 'center' },
  quantity: { minWidth: 20 },
  tickRow: { minHeight: 48 },
  sheet: {
    maxHeight: '90%',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.WHITE,
  },
  head: { paddingLeft: 20, paddingRight: 10, paddingVertical: 10 },
  content: { gap: 12, paddingHorizontal: 20, paddingBottom: 20 },
});
