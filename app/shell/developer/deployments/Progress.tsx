import { useEffect, useState, type RefObject } from 'react';
import { Txt } from '@/components/texts/Txt';

type ProgressRef = RefObject<((fraction: number) => void) | undefined>;

/** The percentage of a download; its row tells it the fraction, which redraws nothing else. */
export function Progress({ progressRef }: { progressRef: ProgressRef }) {
  const [fraction, setFraction] = useState(0);
  useEffect(() => {
    progressRef.current = setFraction;
    return () => {
      progressRef.current = undefined;
    };
  }, [progressRef]);
  return fraction > 0 ? <Txt>{Math.round(fraction * 100)}%</Txt> : null;
}
