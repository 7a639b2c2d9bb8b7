import type { ReactNode } from 'react';
import { type StyleProp, StyleSheet, TouchableOpacity, type ViewStyle } from 'react-native';

import { ModalWindow } from './ModalWindow';

interface Props {
  isVisible?: boolean;
  onDismiss?: () => void;
  children?: ReactNode;
  overlayStyle?: StyleProp<ViewStyle>;
}

const doNothing = () => undefined;

/** Something over the whole screen that any touch sends away. */
export function Overlay({
  isVisible = false,
  onDismiss = doNothing,
  children,
  overlayStyle,
}: Props) {
  return (
    <ModalWindow animationType="none" transparent visible={isVisible} onRequestClose={onDismiss}>
      <TouchableOpacity
        activeOpacity={1}
        onPress={onDismiss}
        // Not a control of its own; what it holds stays readable.
        accessible={false}
        importantForAccessibility="no"
        focusable={false}
        style={[styles.touchArea, overlayStyle]}
      >
        {children}
      </TouchableOpacity>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({ touchArea: { flex: 1 } });
