import { useEffect, useState } from 'react';

/**
 * A message that goes by itself: `const [message, show, hide] = useTimedMessage(3000)`. It is
 * undefined while there is none. Showing one again, even the same, starts its time anew.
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
