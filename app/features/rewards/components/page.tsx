/*
 * Builds the frame of a page and its small parts. Page stacks a fixed header, a scrolling body and
 * an optional footer, and keeps the content below the status bar. The header has a side of equal
 * width at both ends, so the title stays in the middle although only one side holds a button. The
 * parts keep no state: whether a button is busy or disabled comes from the caller.
 */
import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  ScrollView,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VynHeaderBackButton } from '@/components/header';
import { Txt } from '@/components/texts/Txt';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { MARGIN, narrow, tiny } from './looks';

/* The frame and the small parts that the programme's pages share. */

export const HeaderRow = ({ title, back }: { title?: string; back: ReactNode }) => (
  <View style={styles.header}>
    <View style={styles.side}>{back}</View>
    {Boolean(title) && (
      <Txt look="heading" isCentred style={[narrow, styles.grow]} aria-level={1} numberOfLines={1}>
        {title}
      </Txt>
    )}
    <View style={styles.side} />
  </View>
);

interface PageProps {
  title?: string;
  children: ReactNode;
  /** Stays at the bottom while the rest scrolls. */
  footer?: ReactNode;
  isCentred?: boolean;
  testID: string;
}

/**
 * Only the top inset is applied here, as padding of the whole page, so the header starts below it.
 * Header and footer are outside the ScrollView and so stay in place.
 */
export function Page({ title, children, footer, isCentred, testID }: PageProps) {
  const { top } = useSafeAreaInsets();
  // With "handled", a tap on a button while the keyboard is open reaches the button at once; by
  // default the first tap would only close the keyboard. The keyboard insets keep a focused field
  // reachable on iOS.
  return (
    <View style={[styles.page, { paddingTop: top }]} testID={testID}>
      <HeaderRow title={title} back={<VynHeaderBackButton />} />
      <ScrollView
        keyboardShouldPersistTaps="handled"
        automaticallyAdjustKeyboardInsets
        contentContainerStyle={[styles.body, isCentred && styles.centredBody]}
      >
        {children}
      </ScrollView>
      {footer ? <View style={styles.footer}>{footer}</View> : null}
    </View>
  );
}

/**
 * The line has flex: 1 and takes whatever width the title leaves.
 */
export const SectionTitle = ({ title }: { title: string }) => (
  <View style={styles.section}>
    <Txt look="heading">{title}</Txt>
    <View style={styles.line} />
  </View>
);

export const Pill = ({ label }: { label: string }) => (
  <Txt look="strong" isCentred style={[tiny, styles.pill]}>
    {label}
  </Txt>
);

interface ButtonProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  testID: string;
}

/**
 * Busy and disabled both block presses and grey the button, but only busy replaces the label with
 * a spinner. The aria-label stays, so screen readers still know the button's name meanwhile. The
 * caller's style comes last and wins over the ones here.
 */
export function PillButton(
  props: ButtonProps & { isBusy?: boolean; style?: StyleProp<ViewStyle> },
) {
  const { label, onPress, disabled, isBusy, style, testID } = props;
  return (
    <TouchableOpacity
      activeOpacity={0.8}
      onPress={onPress}
      disabled={disabled || isBusy}
      style={[styles.button, (disabled || isBusy) && styles.off, style]}
      accessibilityRole="button"
      aria-label={label}
      aria-busy={isBusy}
      testID={testID}
    >
      {isBusy ? (
        <ActivityIndicator size="small" color={colors.WHITE} aria-label={translate('loading')} />
      ) : (
        <Txt look="button" tone="white" isCentred>
          {label}
        </Txt>
      )}
    </TouchableOpacity>
  );
}

/**
 * Without as const the value would widen to string, which the text style's type does not accept.
 */
export const underlined = { textDecorationLine: 'underline' } as const;

/**
 * The body needs flexGrow: 1 so that short content fills the height; otherwise centredBody would
 * have no room to centre in. Its paddingBottom of 24 overrides the general padding at that side.
 * The button's radius is half its minimum height, which makes the ends round.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: 56,
    borderBottomWidth: 1,
    borderColor: colors.INACTIVE_GRAY,
  },
  side: { width: 60, alignItems: 'center' },
  grow: { flex: 1 },
  body: { flexGrow: 1, gap: 16, padding: MARGIN, paddingBottom: 24 },
  centredBody: { alignItems: 'center', justifyContent: 'center' },
  footer: { paddingHorizontal: MARGIN, paddingVertical: 8 },
  section: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  line: { flex: 1, height: 1, backgroundColor: colors.INACTIVE_GRAY },
  pill: {
    alignSelf: 'center',
    minWidth: 104,
    paddingHorizontal: 8,
    paddingVertical: 3,
    borderWidth: 1,
    borderColor: colors.RED,
    borderRadius: 4,
    backgroundColor: colors.LIGHT_RED,
  },
  button: {
    alignItems: 'center',
    justifyContent: 'center',
    minHeight: 44,
    paddingHorizontal: 24,
    borderRadius: 22,
    backgroundColor: colors.BRAND_BLACK,
  },
  off: { backgroundColor: colors.DISABLED_BUTTON },
});
