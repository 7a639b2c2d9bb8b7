/*
 * Shows the payment kit's current test sheet as a web page in a modal window and carries messages
 * between the two. The sheet lives in an outside store; closing goes through its own `close`,
 * after which the store decides what is shown.
 */
import { useRef, useSyncExternalStore } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';

import { ModalWindow } from '@/components/modals/ModalWindow';
import { onSheetChange, shownSheet } from '@/platform/paymentKits/testSheet';
import { WebPage, type WebPageHandle } from '@/platform/webPage';

const TITLE = 'Test payment';

/** Where test sheets appear: over everything, as a gateway's own kit would. */
export function TestSheetHost() {
  // `shownSheet` must return the same object until a change, or React would render without end.
  const sheet = useSyncExternalStore(onSheetChange, shownSheet);
  const page = useRef<WebPageHandle>(null);
  if (!sheet) return null;

  // The reply travels as JSON text inside a script call. An empty reply runs nothing, and the page
  // may be gone by the time the answer arrives.
  const hear = async (text: string) => {
    const reply = await sheet.hear(text);
    if (reply) page.current?.runScript(`onRemoval(${JSON.stringify(reply)})`);
  };
  return (
    <ModalWindow
      transparent
      animationType="slide"
      onRequestClose={sheet.close}
      accessibilityLabel={TITLE}
    >
      <View style={styles.backdrop}>
        <Pressable style={styles.above} onPress={sheet.close} role="button" aria-label="Close" />
        <WebPage
          ref={page}
          uri={sheet.uri}
          title={TITLE}
          onMessage={(text) => void hear(text)}
          style={styles.sheet}
        />
      </View>
    </ModalWindow>
  );
}

const styles = StyleSheet.create({
  backdrop: { flex: 1, alignItems: 'center', backgroundColor: '#00000080' },
  above: { height: 72, alignSelf: 'stretch' },
  sheet: {
    flex: 1,
    width: '100%',
    maxWidth: 480,
    overflow: 'hidden',
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: '#fff',
  },
});
