import { useEffect, useEffectEvent } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Toast } from './Toast';

interface Props {
  /** Empty for none. */
  message: string;
  /** Called when the time is over: the caller then removes the message. */
  onOver: () => void;
  millis?: number;
  /** Off for messages that may also report a failure. */
  hasTick?: boolean;
  style?: StyleProp<ViewStyle>;
}

const MESSAGE_MILLIS = 4000;

/** A toast that disappears by itself. */
export function PassingToast(props: Props) {
  const { message, onOver, millis = MESSAGE_MILLIS, hasTick = true, style } = props;
  const finish = useEffectEvent(onOver);
  useEffect(() => {
    if (!message) return;
    const timer = setTimeout(() => finish(), millis);
    return () => clearTimeout(timer);
  }, [message, millis]);
  if (message === '') return null;
  return <Toast message={message} shouldShowIcon={hasTick} toastContainerStyle={style} isLive />;
}
