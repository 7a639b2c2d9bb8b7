import { useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  StyleSheet,
  useWindowDimensions,
  View,
  type ModalProps,
} from 'react-native';
import {
  initialWindowMetrics,
  SafeAreaProvider,
  SafeAreaView,
} from 'react-native-safe-area-context';

import { ModalWindow } from '@/components/modals/ModalWindow';
import { wantsNoMotion } from '@/platform/motion';
import { colors } from '@/theme/colors';

const RISE_MILLIS = 280;

interface SheetModalProps extends Omit<ModalProps, 'animationType' | 'children'> {
  /** Whether the sheet rises from the edge or is there at once. */
  rises?: boolean;
  children: ReactNode;
}

/** A white sheet at the lower edge. Only what it holds closes it: neither a touch beside it nor the back button. */
export function SheetModal({ rises = true, children, ...modalProps }: SheetModalProps) {
  return (
    <ModalWindow
      transparent
      animationType={rises ? 'fade' : 'none'}
      onRequestClose={() => undefined}
      {...modalProps}
    >
      <SafeAreaProvider initialMetrics={initialWindowMetrics} style={styles.backdrop}>
        <Rising isMoving={rises && !wantsNoMotion()}>
          <SafeAreaView edges={['bottom']} style={styles.sheet}>
            {children}
          </SafeAreaView>
        </Rising>
      </SafeAreaProvider>
    </ModalWindow>
  );
}

/** Moves by itself: a modal that slides would take the dimmed backdrop along. */
function Rising({ isMoving, children }: { isMoving: boolean; children: ReactNode }) {
  const { height } = useWindowDimensions();
  const [offset] = useState(() => new Animated.Value(isMoving ? height / 2 : 0));
  useEffect(() => {
    Animated.timing(offset, {
      toValue: 0,
      duration: RISE_MILLIS,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: true,
    }).start();
  }, [offset]);
  return (
    // Browsers give a modal's first part the focus: the sheet itself rather than one of its answers.
    <View style={styles.area} tabIndex={-1}>
      <Animated.View style={{ transform: [{ translateY: offset }] }}>{children}</Animated.View>
    </View>
  );
}

const styles = StyleSheet.create({
  backdrop: { backgroundColor: colors.MODAL_BLACK_OPACITY },
  area: { flex: 1, justifyContent: 'flex-end', outlineStyle: 'solid', outlineWidth: 0 },
  sheet: {
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: colors.WHITE,
  },
});
