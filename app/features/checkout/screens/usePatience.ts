import { useEffect, useState } from 'react';

/** Whether to go on waiting for another's request: it may have failed, or been lost in a reload. */
export function usePatience(isWaiting: boolean, milliseconds: number): boolean {
  const [isOverdue, setOverdue] = useState(false);
  useEffect(() => {
    if (!isWaiting) return;
    const timer = setTimeout(() => setOverdue(true), milliseconds);
    return () => {
      clearTimeout(timer);
      setOverdue(false);
    };
  }, [isWaiting, milliseconds]);
  return isWaiting && !isOverdue;
}
