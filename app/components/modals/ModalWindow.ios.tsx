import { createContext, use, useEffect, useState } from 'react';
import { Modal, type ModalProps } from 'react-native';
import { initialWindowMetrics, SafeAreaProvider } from 'react-native-safe-area-context';

import { wantsNoMotion } from '@/platform/motion';

/** The time in which iOS takes a window away. */
const CLOSING_MILLIS = 600;

type Opener = () => void;

/** Those that want to open, in the order in which they asked. The first one is open. */
const Line = createContext<Opener[]>([]);

/** Returns the way to close again, or to step out of the line. */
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
 * A window opens another only when it has none open, and iOS forgets one that asks too early: each
 * waits for its turn here. What a window holds may open the next one over it.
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
        {/* A window lies outside the app's view: without this, what it holds hears of no notch. */}
        <SafeAreaProvider initialMetrics={initialWindowMetrics}>{children}</SafeAreaProvider>
      </Modal>
    </Line>
  );
}
