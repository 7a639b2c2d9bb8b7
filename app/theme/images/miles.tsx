/*
 * Draws the medals for the first three ranks, plain service cards, and two signs of the icon set.
 * `medal` and `card` hold the shared shapes, and callers pass in just the metal and figure or the
 * ground.
 */
import RefreshCw from 'lucide-react-native/icons/refresh-cw';
import Unlink from 'lucide-react-native/icons/unlink';
import { Circle, Path, Rect } from 'react-native-svg';

import { colors } from '../colors';
import { drawing, paint, sign } from './art';

/**
 * The disc is painted after the ribbon and hides its end: the ribbon reaches down to y = 16, the
 * disc starts at 12. The figure has no stroke of its own and takes the ink of `drawing`.
 */
const medal = (metal: string, figure: string) =>
  drawing(
    40,
    40,
    <>
      <Path d="M10 2h8l2 6 2-6h8l-6 14h-8z" fill={paint.red} stroke="none" />
      <Circle cx={20} cy={25} r={13} fill={metal} stroke="none" />
      <Path d={figure} strokeWidth={2} />
    </>,
  );

/**
 * The figures are paths, so no font is needed to show them.
 */
export const goldMedal = medal(colors.GOLD, 'M17.5 21.5l3-2.5v12');
export const silverMedal = medal(colors.LIGHT_SILVER, 'M16.5 22a3.5 3.5 0 1 1 6 2.5l-6 6h7.5');
export const bronzeMedal = medal('#d99a5b', 'M16.5 19.5h7l-4 4a3.7 3.7 0 1 1-3 6.2');

/** A plain card: the services' own marks are not ours to draw. */
const card = (ground: string) =>
  drawing(
    32,
    32,
    <>
      <Rect x={1} y={6} width={30} height={20} rx={4} fill={ground} stroke="none" />
      <Path d="M6 21h10M6 12h3" stroke={paint.white} strokeWidth={2} />
    </>,
  );

export const prepaidCard = card(paint.red);
export const pontaCard = card(paint.green);
export const rakutenCard = card(paint.slate);
export const refresh = sign(RefreshCw);
export const unlinking = sign(Unlink, paint.red);
