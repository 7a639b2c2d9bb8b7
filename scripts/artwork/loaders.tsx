import type { ReactNode } from 'react';
import { Circle, G, Path } from 'react-native-svg';

import { paint } from '@/theme/images/art';

interface Loader {
  size: number;
  frames: number;
  /** Milliseconds a frame. */
  delay: number;
  /** The picture at a moment from 0 to 1. */
  frame: (moment: number) => ReactNode;
}

const { red, gold, pale } = paint;

const LEAF = 'M-60-30Q-60-150 60-150V30Q60 150-60 150Z';

/** The animated loaders by file name. */
export const loaders: Record<string, Loader> = {
  // The three leaves of the brand mark rise one after the other.
  'VYN_Loader_Gif_Transparent_600x600.gif': {
    size: 600,
    frames: 12,
    delay: 80,
    frame: (moment) => (
      <G stroke="none">
        {[0, 1, 2].map((index) => {
          const lift = Math.max(0, Math.sin(2 * Math.PI * (moment - index / 6)));
          return (
            <Path
              key={index}
              d={LEAF}
              fill={index === 1 ? gold : red}
              transform={`translate(${120 + 180 * index} ${340 - 90 * lift})`}
            />
          );
        })}
      </G>
    ),
  },
  'Rolling-1s-200px.gif': {
    size: 200,
    frames: 20,
    delay: 50,
    frame: (moment) => (
      <G strokeWidth={18} transform={`translate(100 100) rotate(${360 * moment})`}>
        <Circle r={78} stroke={pale} />
        <Path d="M0-78A78 78 0 0 1 78 0" stroke={red} />
      </G>
    ),
  },
};
