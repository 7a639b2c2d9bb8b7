/*
 * Draws round signs for social channels: `channel` lays an ink disc over the full 24 by 24 box,
 * and each export adds its own white strokes on top.
 */
import { Circle, Path, Rect } from 'react-native-svg';
import type { ReactNode } from 'react';

import { drawing, paint } from './art';

const { ink, white } = paint;

/** Places where the chain can be followed: plain signs in one style, not the services' own marks. */
const channel = (art: ReactNode) =>
  drawing(
    24,
    24,
    <>
      <Circle cx={12} cy={12} r={12} fill={ink} stroke="none" />
      {art}
    </>,
  );

export const fb = channel(
  <Path d="M15.5 6.5h-1.3a2.2 2.2 0 0 0-2.2 2.2V18M9 11.5h5.5" stroke={white} strokeWidth={2.5} />,
);
export const tw = channel(
  <Path d="M10 6v8.5a3 3 0 0 0 3 3h1.5M7.5 9.5h7" stroke={white} strokeWidth={2.5} />,
);
/**
 * The square spans 6 to 18 both ways, which centres it on the disc around the ring.
 */
export const ig = channel(
  <>
    <Rect x={6} y={6} width={12} height={12} rx={3.5} stroke={white} />
    <Circle cx={12} cy={12} r={2.5} stroke={white} />
  </>,
);
export const whatsApp = channel(
  <>
    <Path d="M6 18l1-3.2A6.3 6.3 0 1 1 9.3 17z" stroke={white} />
    <Path d="M10 9.8c.3 2.2 1.8 3.7 4 4" stroke={white} />
  </>,
);
