/*
 * Shows a titled full-screen modal whose header stays in place while the body scrolls. The caller
 * decides whether it is open: the close button and the platform's own request to close both just
 * call the caller's handler. That handler must turn the open flag false, or the page stays.
 */
import type { ReactNode } from 'react';
import { Modal, Pressable, ScrollView, StyleSheet, Text, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';

import { VynImage } from '@/components/VynImage';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';

interface DeveloperPageProps {
  title: string;
  isOpen: boolean;
  onClose: () => void;
  children: ReactNode;
}

/** A full-screen page for testers; what it holds exists only while it is open. */
export function DeveloperPage({ title, isOpen, onClose, children }: DeveloperPageProps) {
  // A native modal lies outside the app's main view tree, so the page brings its own safe-area
  // provider; the initial metrics give it insets for the first frame, before anything is measured.
  // Android's back button arrives as `onRequestClose`.
  return (
    <Modal animationType="slide" visible={isOpen} onRequestClose={onClose}>
      <SafeAreaProvider initialMetrics={initialWindowMetrics}>
        <SafeAreaView style={styles.page}>
          <View style={styles.header}>
            <Text style={[appStyles.h3, fontFamily(), styles.title]} accessibilityRole="header">
              {title}
            </Text>
            <Pressable
              onPress={onClose}
              hitSlop={12}
              accessibilityRole="button"
              accessibilityLabel="Close"
            >
              <VynImage
                source={Images.closeIcon}
                isSvgImage
                svgWidth={24}
                svgHeight={24}
                accessible={false}
              />
            </Pressable>
          </View>
          <ScrollView contentContainerStyle={styles.body} keyboardShouldPersistTaps="handled">
            {children}
          </ScrollView>
        </SafeAreaView>
      </SafeAreaProvider>
    </Modal>
  );
}

/**
 * The title may shrink, so a long one wraps instead of pushing the close button out of the row.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    paddingVertical: 16,
    borderBottomWidth: 1,
    borderBottomColor: colors.LIGHT_GRAY,
  },
  title: { flexShrink: 1, fontSize: 26, lineHeight: 32, textAlign: 'left' },
  body: { padding: 20, gap: 20 },
});
