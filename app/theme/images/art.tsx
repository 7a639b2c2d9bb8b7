import type { LucideIcon } from 'lucide-react-native';
import type { ReactNode } from 'react';
import Svg, { Circle, Path, Rect } from 'react-native-svg';

import { colors } from '../colors';
import type { Drawing } from './types';

/** The colours that drawings are made of: the theme's own and a few of food and paper. */
export const paint = {
  ink: colors.BLACK,
  red: colors.RED,
  alarm: colors.RED_ORANGE,
  gold: colors.GOLD,
  orange: colors.CLOSINGSOON_ORNAGE,
  green: colors.SAFE_GREEN,
  cream: colors.LIGHT_YELLOW,
  white: colors.WHITE,
  grey: colors.DARKER_GRAY,
  pale: colors.LIGHT_GRAY,
  blue: colors.IOS_BLUE,
  slate: colors.SHUTTLE_GREY,
  disabled: colors.DISABLED_BUTTON,
  amber: '#B45F06',
  kraft: '#EBC48B',
  lettuce: '#6DB33F',
  patty: '#7A4320',
};

interface Frame {
  /** The drawing's own size, when it is not that of its grid. */
  size?: number;
  /** Fills whatever box it is given, as grounds behind texts do. */
  stretch?: boolean;
}

/**
 * A drawing of our own on a grid of `width` by `height`. Everything in it is drawn with the round
 * 2-point line of the icon set unless it says otherwise.
 */
export function drawing(
  width: number,
  height: number,
  art: ReactNode,
  { size, stretch = false }: Frame = {},
): Drawing {
  return function Drawn(asked) {
    return (
      <Svg
        width={asked.width ?? size ?? width}
        height={asked.height ?? size ?? height}
        viewBox={`0 0 ${width} ${height}`}
        preserveAspectRatio={stretch ? 'none' : 'xMidYMid meet'}
        fill="none"
        stroke={paint.ink}
        strokeWidth={2}
        strokeLinecap="round"
        strokeLinejoin="round"
      >
        {art}
      </Svg>
    );
  };
}

interface SignLook {
  size?: number;
  /** Closes the outline with the same colour. */
  filled?: boolean;
}

/** A sign of the icon set in one of our colours. */
export function sign(
  Icon: LucideIcon,
  color = paint.ink,
  { size = 24, filled = false }: SignLook = {},
): Drawing {
  return function Sign({ width = size, height = size }) {
    return <Icon width={width} height={height} color={color} fill={filled ? color : 'none'} />;
  };
}

/** A single line on a tight grid of 16, for signs that are shown at the size of a letter. */
export const line = (d: string, color = paint.ink, size = 16) =>
  drawing(16, 16, <Path d={d} stroke={color} />, { size });

const GLYPHS = {
  tick: 'M7 12.5l3.4 3.4L17 9',
  cross: 'M8.2 8.2l7.6 7.6M15.8 8.2l-7.6 7.6',
  bang: 'M12 6.6v6.6M12 17.3h.01',
  info: 'M12 11.4v6M12 7.2h.01',
  plus: 'M12 7v10M7 12h10',
  minus: 'M7 12h10',
  right: 'M7 12h10M12.8 7.8 17 12l-4.2 4.2',
};

type Glyph = keyof typeof GLYPHS;

/** A sign in a filled disc: states, notices, round buttons. */
export const disc = (glyph: Glyph, ground: string, color = paint.white) =>
  drawing(
    24,
    24,
    <>
      <Circle cx={12} cy={12} r={11} fill={ground} stroke="none" />
      <Path d={GLYPHS[glyph]} stroke={color} strokeWidth={2.5} />
    </>,
  );

/** A sign in a ring, quieter than in a disc. */
export const ring = (glyph: Glyph | undefined, color: string) =>
  drawing(
    24,
    24,
    <>
      <Circle cx={12} cy={12} r={10} stroke={color} />
      {glyph && <Path d={GLYPHS[glyph]} stroke={color} strokeWidth={2.5} />}
    </>,
  );

/** A sign in a box with soft corners; without a fill, its outline and sign have the same colour. */
export const box = (glyph: Glyph | undefined, color: string, filled = false) =>
  drawing(
    24,
    24,
    <>
      <Rect
        x={2}
        y={2}
        width={20}
        height={20}
        rx={4}
        stroke={color}
        fill={filled ? color : 'none'}
      />
      {glyph && <Path d={GLYPHS[glyph]} stroke={filled ? paint.white : color} strokeWidth={2.5} />}
    </>,
  );
