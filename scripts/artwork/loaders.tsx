import type { ReactNode } from 'react';
import { Circle, G, Path } from 'react-native-svg';

import { paint } from '@/theme/images/art';
import { emblem } from '@/theme/images/brand';
import { at } from '@/theme/images/parts';

interface Loader {
  size: number;
  frames: number;
  /** Milliseconds a frame. */
  delay: number;
  /** The picture at a moment from 0 to 1. */
  frame: (moment: number) => ReactNode;
}

const { red, pale } = paint;

/** The animated loaders by file name. */
export const loaders: Record<string, Loader> = {
  // The emblem grows and shrinks slowly.
  'VYN_Loader_Gif_Transparent_600x600.gif': {
    size: 300,
    frames: 12,
    delay: 80,
    frame: (moment) => {
      const scale = 4.5 + 0.6 * Math.sin(2 * Math.PI * moment);
      return at(150 - 20 * scale, 150 - 20 * scale, emblem, scale);
    },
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
