/*
 * Draws a plain ring, 24 by 24 unless the caller asks for another size.
 */
import Svg, { Circle } from 'react-native-svg';

import type { Drawing } from './types';

export const standIn: Drawing = ({ width = 24, height = 24 }) => (
  <Svg width={width} height={height} viewBox="0 0 24 24" fill="none">
    <Circle cx={12} cy={12} r={9} stroke="#202124" strokeWidth={2} />
  </Svg>
);
