import type { ReactNode } from 'react';
import {
  ActivityIndicator,
  ScrollView,
  type StyleProp,
  StyleSheet,
  Text,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VynHeaderBackButton } from '@/components/header';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { centred, MARGIN, text, white } from './looks';

/* The frame and the small parts that the programme's pages share. */

export const HeaderRow = ({ title, back }: { title?: string; back: ReactNode }) => (
  <View style={styles.header}>
    <View style={styles.side}>{back}</View>
    {Boolean(title) && (
      <Text style={[text.title(), centred, styles.grow]} role="heading" numberOfLines={1}>
        {title}
      </Text>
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

export function Page({ title, children, footer, isCentred, testID }: PageProps) {
  const { top } = useSafeAreaInsets();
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

export const SectionTitle = ({ title }: { title: string }) => (
  <View style={styles.section}>
    <Text style={text.heading()} role="heading" aria-level={2}>
      {title}
    </Text>
    <View style={styles.line} />
  </View>
);

export const Pill = ({ label }: { label: string }) => (
  <Text style={[text.tag(), centred, styles.pill]}>{label}</Text>
);

interface ButtonProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  testID: string;
}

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
        <Text style={[appStyles.h6, fontFamily(), white]}>{label}</Text>
      )}
    </TouchableOpacity>
  );
}

export const TextButton = ({ label, onPress, disabled, testID }: ButtonProps) => (
  <TouchableOpacity
    onPress={onPress}
    disabled={disabled}
    style={[styles.textButton, disabled && styles.faint]}
    accessibilityRole="button"
    testID={testID}
  >
    <Text style={[text.strong(), underlined]}>{label}</Text>
  </TouchableOpacity>
);

export const underlined = { textDecorationLine: 'underline' } as const;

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
    color: colors.BRAND_BLACK,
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
  textButton: { alignSelf: 'center', padding: 12 },
  faint: { opacity: 0.4 },
});
