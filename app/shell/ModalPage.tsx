/*
 * Lays out a titled page in a modal window: a header with a close button, a scrolling body and an
 * optional footer below it. It keeps no state of its own. The close button and the window's own
 * close request both end in `onClose`, and the page goes away only when the caller then changes
 * `isOpen` or stops rendering it.
 */
import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';

import { ModalWindow } from '@/components/modals/ModalWindow';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';

import { CloseButton } from './CloseButton';

interface ModalPageProps {
  title: string;
  /**
   * Left out, it counts as true, so a caller may also open and close the page by mounting and
   * unmounting it.
   */
  isOpen?: boolean;
  onClose: () => void;
  /** Stays in view below what scrolls. */
  footer?: ReactNode;
  children: ReactNode;
  testID?: string;
}

/** A page over the whole app with a title and a back button. Its content exists only while open. */
export function ModalPage({
  title,
  isOpen = true,
  onClose,
  footer,
  children,
  testID,
}: ModalPageProps) {
  // The provider sits inside the window to measure the insets there; the initial metrics spare the
  // first render a wait for that measurement.
  return (
    <ModalWindow animationType="slide" visible={isOpen} onRequestClose={onClose} testID={testID}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <SafeAreaView style={styles.page}>
          <View style={styles.header}>
            <Text style={[styles.title, fontFamily()]} accessibilityRole="header">
              {title}
            </Text>
            <CloseButton onPress={onClose} />
          </View>
          <ScrollView
            contentContainerStyle={styles.body}
            keyboardShouldPersistTaps="handled"
            automaticallyAdjustKeyboardInsets
          >
            {children}
          </ScrollView>
          {footer && <View style={styles.footer}>{footer}</View>}
        </SafeAreaView>
      </SafeAreaProvider>
    </ModalWindow>
  );
}

/**
 * The title may shrink, so a long one wraps rather than pushing the close button out of the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 16,
    paddingHorizontal: 20,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.LIGHT_GRAY,
  },
  title: { flexShrink: 1, color: colors.BLACK, fontSize: 26, lineHeight: 32 },
  body: { padding: 20, gap: 20 },
  footer: { padding: 20 },
});
