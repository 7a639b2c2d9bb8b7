import { useEffect, useState } from 'react';

/**
 * A message that disappears by itself: `const [message, show, hide] = useTimedMessage(3000)`. It is
 * undefined while there is none. Showing a message, even the same, restarts the time.
 */
export function useTimedMessage<Message = string>(milliseconds: number) {
  const [shown, setShown] = useState<{ message: Message }>();
  useEffect(() => {
    if (!shown) return;
    const timer = setTimeout(() => setShown(undefined), milliseconds);
    return () => clearTimeout(timer);
  }, [shown, milliseconds]);

  const show = (message: Message) => setShown({ message });
  const hide = () => setShown(undefined);
  return [shown?.message, show, hide] as const;
}
