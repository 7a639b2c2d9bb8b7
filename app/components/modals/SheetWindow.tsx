import { useEffect, useState, type ReactNode } from 'react';
import {
  Animated,
  Easing,
  KeyboardAvoidingView,
  type ModalProps,
  StyleSheet,
  useWindowDimensions,
} from 'react-native';

import { wantsNoMotion } from '@/platform/motion';
import { colors } from '@/theme/colors';

import { ModalWindow } from './ModalWindow';

const RISE_MILLIS = 280;

interface Props extends Omit<ModalProps, 'animationType' | 'children' | 'transparent'> {
  /** Whether the sheet rises from the edge or is there at once. */
  rises?: boolean;
  children: ReactNode;
}

/** Dims the page, and brings a sheet in from its lower edge. The keyboard lifts it. */
export const SheetWindow = ({ rises = true, children, ...props }: Props) => (
  <ModalWindow transparent animationType={rises ? 'fade' : 'none'} {...props}>
    <KeyboardAvoidingView behavior="padding" style={styles.backdrop}>
      <Rising isMoving={rises && !wantsNoMotion()}>{children}</Rising>
    </KeyboardAvoidingView>
  </ModalWindow>
);

/** Animates the sheet alone: a sliding window would take the dimmed backdrop along. */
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
    <Animated.View style={[styles.area, { transform: [{ translateY: offset }] }]}>
      {children}
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, backgroundColor: colors.MODAL_BLACK_OPACITY },
  area: { flex: 1, justifyContent: 'flex-end' },
});
