/*
 * Draws map markers, product marks, the grounds that lie behind texts, and a few single pictures.
 * Most keep their proportions in whatever box they get; those with `stretch` fill the box exactly,
 * which also distorts their corners, notches and lines when its ratio differs from the grid's.
 * Markers reuse `pin` and differ in the colour and in the heart passed to it.
 */
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing, paint } from './art';
import { at, done, mark, pin } from './parts';

const { ink, red, gold, cream, white, pale, green, patty, slate } = paint;

// Markers on maps
export const markerActive = drawing(30, 40, pin(red));
export const locationPinRed = drawing(30, 40, pin(red));
/**
 * The mark at 0.75 is 18 wide, so from (6, 6) it is centred on (15, 15), where the white dot of a
 * plain pin would be. The pin's point is at (15, 39), at the bottom of the grid and not in its
 * middle.
 */
export const markerVyn = drawing(30, 40, pin(red, at(6, 6, mark(cream, gold), 0.75)));
export const markerHome = drawing(
  30,
  40,
  pin(ink, <Path d="M9.5 14 15 9.5 20.5 14v6h-11z" fill={white} stroke="none" />),
);
/**
 * The group hands its white stroke down to wheels and body; without it they would take the ink of
 * `drawing`.
 */
export const markerCar = drawing(
  24,
  24,
  <>
    <Circle cx={12} cy={12} r={11} fill={red} stroke={white} />
    <G stroke={white}>
      <Circle cx={7.5} cy={15} r={1.8} />
      <Circle cx={16.5} cy={15} r={1.8} />
      <Path d="M9.5 15h5l-1.5-6.5h-2M6 11.5h5" />
    </G>
  </>,
);
/** A round button on a map. */
export const locationCircle = drawing(
  44,
  44,
  <>
    <Circle cx={22} cy={22} r={21} fill={white} stroke={pale} />
    <Circle cx={22} cy={22} r={7} />
    <Circle cx={22} cy={22} r={2} fill={ink} />
    <Path d="M22 11v4M22 29v4M11 22h4M29 22h4" />
  </>,
);
export const trackerIndicator = drawing(
  24,
  24,
  <Circle cx={12} cy={12} r={8} fill={white} stroke={red} strokeWidth={6} />,
);

// Marks on products
const foodMark = (color: string, shape: 'dot' | 'triangle') =>
  drawing(
    16,
    16,
    <>
      <Rect x={1} y={1} width={14} height={14} rx={1.5} stroke={color} fill={white} />
      {shape === 'dot' ? (
        <Circle cx={8} cy={8} r={3.5} fill={color} stroke="none" />
      ) : (
        <Path d="M8 4.5 11.8 11.3H4.2z" fill={color} stroke="none" />
      )}
    </>,
  );
/**
 * Shape as well as colour tells the kinds apart: a dot here, a triangle in the next two.
 */
export const vegIcon = foodMark(green, 'dot');
export const nonVegIcon = foodMark(patty, 'triangle');
export const nonVeg = foodMark(red, 'triangle');
export const presentIcon = drawing(24, 24, <Circle cx={12} cy={12} r={8} fill={ink} />);
/**
 * The second path runs clockwise from the top to the bottom of the circle, so the right half is
 * filled. Radius and outline match `presentIcon`, which is wholly filled.
 */
export const containIcon = drawing(
  24,
  24,
  <>
    <Circle cx={12} cy={12} r={8} />
    <Path d="M12 4a8 8 0 0 1 0 16z" fill={ink} />
  </>,
);

// One product a row, or a shelf of them
export const oneUPIcon = drawing(24, 24, <Rect x={4} y={4} width={16} height={16} rx={2} />);

/** Three dots as wide as a word and as low as its letters. */
export const threeDots = drawing(
  16,
  9,
  <Path d="M2 4.5h.01M8 4.5h.01M14 4.5h.01" stroke={slate} strokeWidth={3} />,
);

/** Grounds, stretched behind texts. */
export const promosRibbon = drawing(
  180,
  42,
  <Path d="M0 0h180l-14 21 14 21H0z" fill={ink} stroke="none" />,
  { stretch: true },
);
/**
 * The arcs of radius 12 halfway down both sides curve inwards, from y = 36 to 60, like the notches
 * of a coupon. They are centred on 48, half the height.
 */
export const subtractCurve = drawing(
  343,
  96,
  <Path
    d="M8 1h327a7 7 0 0 1 7 7v28a12 12 0 0 0 0 24v28a7 7 0 0 1-7 7H8a7 7 0 0 1-7-7V60a12 12 0 0 0 0-24V8a7 7 0 0 1 7-7z"
    fill={white}
    stroke={pale}
  />,
  { stretch: true },
);
/** A slip of paper torn off at its lower edge. */
const TEETH = 36;
/**
 * Starting at the right edge, each tooth goes 4.542 left and 8 down, then 4.542 left and 8 up. 36
 * teeth of 9.084 make 327.02, the distance from x = 331 back to the left edge at about 4. With
 * another number of teeth, the half width must become 327 / (2 × `TEETH`), or the left side no
 * longer stands upright under its corner.
 */
const TICKET = `M13 4h309a9 9 0 0 1 9 9v261${'l-4.542 8-4.542-8'.repeat(TEETH)}V13a9 9 0 0 1 9-9z`;
export const multiOrderTrack = drawing(
  335,
  286,
  <>
    <Path d={TICKET} fill={white} stroke={pale} />
  </>,
  { stretch: true },
);
/** The track that a progress bar fills. */
export const progressLoading = drawing(
  300,
  13,
  <Rect
    x={0.5}
    y={0.5}
    width={299}
    height={12}
    rx={6}
    fill={white}
    stroke={pale}
    strokeWidth={1}
  />,
  { stretch: true },
);

/**
 * The gold area is bounded at the left by a curve from (196, 96) up to (250, 0), which leaves the
 * red side free. The mark, 52.8 units wide, stands within the gold from x = 270. Unlike the
 * grounds above, the banner is not stretched, so the mark keeps its shape.
 */
export const promoBanner = drawing(
  343,
  96,
  <>
    <Rect width={343} height={96} rx={8} fill={red} stroke="none" />
    <Path d="M343 0v96H196Q250 60 250 0z" fill={gold} stroke="none" />
    {at(270, 20, mark(red, cream), 2.2)}
  </>,
);

/** The charity of the house: a lantern with a heart for its flame. */
export const addLumens = drawing(
  40,
  48,
  <>
    <Path d="M14 9a6 6 0 0 1 12 0" />
    <Path d="M8 14 12 9h16l4 5z" fill={gold} />
    <Path d="M10 14h20l2 24H8z" fill={cream} />
    <Path
      d="M20 33c-5-3.6-7-6.3-7-9.2a3.7 3.7 0 0 1 7-1.6 3.7 3.7 0 0 1 7 1.6c0 2.9-2 5.6-7 9.2z"
      fill={red}
      stroke="none"
    />
    <Path d="M6 38h28l1.5 5h-31z" fill={gold} />
  </>,
);

/**
 * A phone with a red header and a figure on its screen. The badge comes last and hangs over the
 * lower right corner, reaching x = 74 where the phone ends at 66.
 */
export const signIn = drawing(
  88,
  72,
  <>
    <Rect x={22} y={3} width={44} height={66} rx={7} fill={white} />
    <Path d="M22 16V10a7 7 0 0 1 7-7h30a7 7 0 0 1 7 7v6z" fill={red} />
    <Circle cx={44} cy={33} r={8} fill={gold} />
    <Path d="M30 56a14 14 0 0 1 28 0z" fill={gold} />
    {at(54, 48, done)}
  </>,
);
