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

const LEAF = 'M-30-15Q-30-75 30-75V15Q30 75-30 75Z';

/** The animated loaders by file name. */
export const loaders: Record<string, Loader> = {
  // The three leaves of the brand mark rise one after the other.
  'VYN_Loader_Gif_Transparent_600x600.gif': {
    size: 300,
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
              transform={`translate(${60 + 90 * index} ${170 - 45 * lift})`}
            />
          );
        })}
      </G>
    ),
  },
  'Rolling-1s-200px.gif': {
    size: 200,
    frames: 16,
    delay: 60,
    frame: (moment) => (
      <G strokeWidth={18} transform={`translate(100 100) rotate(${360 * moment})`}>
        <Circle r={78} stroke={pale} />
        <Path d="M0-78A78 78 0 0 1 78 0" stroke={red} />
      </G>
    ),
  },
};
