import { useEffect, useEffectEvent } from 'react';
import { AccessibilityInfo, type StyleProp, type ViewStyle } from 'react-native';

import { Toast } from './Toast';

interface Props {
  /** Empty for none. */
  message: string;
  /** Its time is over: the caller takes the message away. */
  onOver: () => void;
  millis?: number;
  style?: StyleProp<ViewStyle>;
}

const MESSAGE_MILLIS = 4000;

/** A toast that goes by itself. */
export function PassingToast({ message, onOver, millis = MESSAGE_MILLIS, style }: Props) {
  const finish = useEffectEvent(onOver);
  useEffect(() => {
    if (!message) return;
    // It would be gone before a screen reader came to it.
    AccessibilityInfo.announceForAccessibility(message);
    const timer = setTimeout(() => finish(), millis);
    return () => clearTimeout(timer);
  }, [message, millis]);
  return message === '' ? null : <Toast message={message} toastContainerStyle={style} />;
}
