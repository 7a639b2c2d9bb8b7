import { useEffect, useState } from 'react';

interface Selection {
  start: number;
  end?: number;
}

/** Places a field's cursor for a single drawing; after that the user moves it freely. */
export function useCursor(atFirst?: Selection) {
  const [selection, moveCursor] = useState(atFirst);
  useEffect(() => {
    // This draws the field a second time on purpose: the place must have been applied once.
    // eslint-disable-next-line react-hooks/set-state-in-effect
    if (selection) moveCursor(undefined);
  }, [selection]);
  return [selection, moveCursor] as const;
}
