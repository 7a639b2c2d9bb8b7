import { useEffect, useRef } from 'react';

/** Whether the screen is still there, for answers that come later. */
export function useIsHere() {
  const isHere = useRef(true);
  useEffect(() => {
    isHere.current = true;
    return () => {
      isHere.current = false;
    };
  }, []);
  return isHere;
}
