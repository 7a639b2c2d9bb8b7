import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { recordedInClear } from '../sessionReplay';
import { GestureRoot } from './GestureRoot';
import { ModalWindow } from './ModalWindow';

interface Props {
  isVisible?: boolean;
  /** The system's way back; the modal stays open unless the caller hides it here. */
  onRequestClose?: () => void;
  onDismiss?: () => void;
  accessibilityLabel?: string;
  /** The whole content, backdrop and buttons included. */
  mainElement?: ReactNode;
  /** Not read: the window is always transparent. */
  transparent?: boolean;
}

const doNothing = () => undefined;

/** A bare modal that slides up and shows what its caller draws. */
export function ModalComponent({
  isVisible = false,
  onRequestClose = doNothing,
  onDismiss = doNothing,
  accessibilityLabel = '',
  mainElement,
}: Props) {
  return (
    <View {...recordedInClear}>
      <ModalWindow
        animationType="slide"
        transparent
        visible={isVisible}
        onRequestClose={onRequestClose}
        onDismiss={onDismiss}
        accessibilityLabel={accessibilityLabel}
      >
        <GestureRoot style={styles.content}>{mainElement}</GestureRoot>
      </ModalWindow>
    </View>
  );
}

const styles = StyleSheet.create({ content: { flex: 1 } });
