import { useEffect, useState } from 'react';

interface Selection {
  start: number;
  end?: number;
}

/** A place for a field's cursor that holds for one drawing; then the user moves the cursor freely. */
export function useCursor(atFirst?: Selection) {
  const [selection, moveCursor] = useState(atFirst);
  useEffect(() => {
    // A second drawing is the point: the field must have been drawn with the place once.
    // eslint-disable-next-line react-hooks/set-state-in-effect
    if (selection) moveCursor(undefined);
  }, [selection]);
  return [selection, moveCursor] as const;
}
