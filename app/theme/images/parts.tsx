/*
 * Holds the building blocks that larger drawings are put together from. They are plain SVG
 * elements without an `Svg` of their own, so they show only inside a `drawing`, from which they
 * inherit the ink line, its width of 2 and the empty fill. `at` scales a part about its own origin
 * and then moves it: the mark on the bag, 24 wide at 0.75, covers 18 units from x = 9 to 27. Later
 * elements cover earlier ones, so the order within a part matters. The sizes noted at the parts
 * are what callers calculate their places and scales from.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { paint } from './art';

/**
 * A shape below that names no stroke is outlined in the inherited ink, and one that names no fill
 * stays hollow. That is why the marks, which should have no outline, switch the stroke off.
 */
const { ink, red, gold, cream, white, kraft, lettuce, patty, green, alarm } = paint;

/** Puts a part at a place of a drawing. Its line grows and shrinks with it. */
export const at = (x: number, y: number, part: ReactNode, scale = 1, key?: string) => (
  <G key={key} transform={`translate(${x} ${y}) scale(${scale})`}>
    {part}
  </G>
);

/** The mark: two leaves that make a V, and the berry between them. 24 × 24. */
export const mark = (leaves: string, berry: string) => (
  <G stroke="none">
    <Path
      d="M2 3.5C8.5 3.5 12 9.5 12 21.5 5 19.5 2 12.5 2 3.5ZM22 3.5C15.5 3.5 12 9.5 12 21.5 19 19.5 22 12.5 22 3.5Z"
      fill={leaves}
    />
    <Circle cx={12} cy={4.6} r={2.6} fill={berry} />
  </G>
);

/** A paper bag with its top folded over. 36 × 44. */
export const bag = (
  <>
    <Path d="M4 10h28l2 31a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2z" fill={kraft} />
    <Path d="M4 10V5l3.5-3 3.5 3 3.5-3L18 5l3.5-3L25 5l3.5-3L32 5v5z" fill={cream} />
    {at(9, 17, mark(red, red), 0.75)}
  </>
);

/** 44 × 36 */
export const burger = (
  <>
    <Path d="M3 15C3 6.5 11 2 22 2s19 4.5 19 13z" fill={gold} />
    <Path d="M14 9h.01M22 6.5h.01M30 9h.01" stroke={cream} strokeWidth={2.5} />
    <Path d="M4 26.5h36" stroke={patty} strokeWidth={6} />
    <Path d="M3 19.5q4.75 4 9.5 0t9.5 0 9.5 0 9.5 0" stroke={lettuce} strokeWidth={4} />
    <Path d="M3.5 31h37v.5a3.5 3.5 0 0 1-3.5 3.5H7a3.5 3.5 0 0 1-3.5-3.5z" fill={gold} />
  </>
);

/** 32 × 42 */
export const fries = (
  <>
    <Path d="M5 22V8h5v14M10 22V3h6v19M16 22V6h6v16M22 22V10h5v12" fill={gold} />
    <Path d="M2 17c5 5 23 5 28 0l-3 22a2 2 0 0 1-2 2H7a2 2 0 0 1-2-2z" fill={red} />
    {at(10, 25, mark(cream, gold), 0.5)}
  </>
);

/** 28 × 42 */
export const cup = (
  <>
    <Path d="M14 12V5l6-3" />
    <Path d="M4 16h20l-2 23a2 2 0 0 1-2 2H8a2 2 0 0 1-2-2z" fill={white} />
    <Path d="M5 24h18l-.8 9H5.8z" fill={red} />
    <Rect x={2} y={11} width={24} height={5} rx={1.5} fill={cream} />
  </>
);

/** 92 × 50 */
export const meal = (
  <>
    {at(62, 2, cup)}
    {at(2, 2, fries)}
    {at(22, 12, burger, 0.98)}
  </>
);

/** A map pin that points at its lower end. 30 × 40. */
export const pin = (
  fill: string,
  heart: ReactNode = <Circle cx={15} cy={15} r={5} fill={white} />,
) => (
  <>
    <Path d="M15 39C7 30 2 23 2 15a13 13 0 0 1 26 0c0 8-5 15-13 24z" fill={fill} />
    {heart}
  </>
);

/** 40 × 40 */
export const clock = (
  <>
    <Circle cx={20} cy={20} r={18} fill={cream} />
    <Path d="M20 9.5V20l7 4.5" stroke={red} strokeWidth={2.5} />
    <Path d="M20 4.5v1M35.5 20h-1M20 35.5v-1M4.5 20h1" />
  </>
);

/** A rider's scooter with the box behind the seat. 58 × 46. */
export const scooter = (
  <>
    <Rect x={3} y={6} width={20} height={17} rx={2.5} fill={red} />
    {at(8.5, 10, mark(cream, gold), 0.38)}
    <Path d="M4 34c0-5 3-8 8-8h16l3 8h6c1-9 4-13 8-15l3 9c4 1 6 3 7 6" fill={gold} />
    <Path d="M45 20 41 8h-6" />
    <Path d="M13 34h24" />
    <Circle cx={13} cy={37} r={7} fill={white} />
    <Circle cx={47} cy={37} r={7} fill={white} />
    <Path d="M13 37h.01M47 37h.01" stroke={red} strokeWidth={3.5} />
  </>
);

/** A shop front with its awning. 52 × 44. */
export const shop = (
  <>
    <Path d="M6 18h40v24H6z" fill={cream} />
    <Rect x={11} y={25} width={14} height={10} rx={1} fill={white} />
    <Path d="M31 42V26a1 1 0 0 1 1-1h7a1 1 0 0 1 1 1v16" fill={kraft} />
    <Path
      d="M6 4h40l4 12a4 4 0 0 1-8 0 4 4 0 0 1-8 0 4 4 0 0 1-8 0 4 4 0 0 1-8 0 4 4 0 0 1-8 0 4 4 0 0 1-8 0z"
      fill={red}
    />
    <Path d="m14 4-4 12M22 4l-4 12M26 4v12M30 4l4 12M38 4l4 12" stroke={cream} />
    <Path d="M2 42h48" />
  </>
);

/** A round badge with a white edge, for the corner of a picture. 20 × 20. */
const badge = (ground: string, glyph: string, color = white) => (
  <>
    <Circle cx={10} cy={10} r={10} fill={ground} stroke={white} />
    <Path d={glyph} stroke={color} strokeWidth={2.5} />
  </>
);
/**
 * The white edge is 2 wide and centred on the radius of 10, so a badge reaches one unit beyond its
 * 20 × 20 on each side; leave that room, times the scale, when placing it near a border.
 */
export const done = badge(green, 'M5.8 10.3l2.9 2.9 5.6-6');
/**
 * Both strokes run from 6.8 to 13.2, which centres the cross on (10, 10).
 */
export const failed = badge(alarm, 'M6.8 6.8l6.4 6.4M13.2 6.8l-6.4 6.4');
/**
 * Ink replaces the default white, which would be faint on gold. The dot is a stroke of almost no
 * length, made round by the inherited line caps.
 */
export const attention = badge(gold, 'M10 5v5.5M10 14.5h.01', ink);
