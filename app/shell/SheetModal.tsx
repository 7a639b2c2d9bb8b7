import type { ComponentProps } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';

import { SheetWindow } from '@/components/modals/SheetWindow';
import { colors } from '@/theme/colors';

/** A white sheet at the lower edge. Only its own buttons close it. */
export const SheetModal = ({ children, ...props }: ComponentProps<typeof SheetWindow>) => (
  <SheetWindow onRequestClose={() => undefined} {...props}>
    <SafeAreaProvider initialMetrics={initialWindowMetrics}>
      {/* Browsers give a modal's first part the focus: the sheet itself rather than one of its answers. */}
      <View style={styles.area} tabIndex={-1}>
        <SafeAreaView edges={['bottom']} style={styles.sheet}>
          {children}
        </SafeAreaView>
      </View>
    </SafeAreaProvider>
  </SheetWindow>
);

const styles = StyleSheet.create({
  area: { flex: 1, justifyContent: 'flex-end', outlineStyle: 'solid', outlineWidth: 0 },
  sheet: {
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: colors.WHITE,
  },
});
