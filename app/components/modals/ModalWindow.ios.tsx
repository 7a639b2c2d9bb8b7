import { createContext, use, useEffect, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { wantsNoMotion } from '@/platform/motion';

/** The time in which iOS takes a window away. */
const CLOSING_MILLIS = 600;

type Opener = () => void;

/** The windows that want to open, in the order in which they asked. The first one is open. */
const Line = createContext<Opener[]>([]);

/** Returns a function that closes the window, or removes it from the line. */
function queueUp(line: Opener[], open: Opener): () => void {
  line.push(open);
  if (line[0] === open) open();
  return () => {
    const isOpen = line[0] === open;
    const leave = () => {
      line.splice(line.indexOf(open), 1);
      if (isOpen) line[0]?.();
    };
    if (isOpen) setTimeout(leave, CLOSING_MILLIS);
    else leave();
  };
}

/**
 * iOS opens a window only when no other one is open, and ignores one that asks too early. So each
 * waits here for its turn. A window's content may open the next window over it.
 */
export function ModalWindow({ visible = true, animationType, children, ...props }: ModalProps) {
  const line = use(Line);
  const [innerLine] = useState<Opener[]>([]);
  const [hasTurn, setTurn] = useState(false);

  useEffect(() => {
    if (!visible) return;
    const leave = queueUp(line, () => setTurn(true));
    return () => {
      setTurn(false);
      leave();
    };
  }, [line, visible]);

  return (
    <Line value={innerLine}>
      <Modal
        {...props}
        animationType={wantsNoMotion() ? 'none' : animationType}
        visible={visible && hasTurn}
      >
        {/* A window is outside the app's view: without this, its content knows no notch. */}
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
      </Modal>
    </Line>
  );
}
