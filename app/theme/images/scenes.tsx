/*
 * Composes the larger pictures for order progress, notices, food and places out of the blocks in
 * `./parts`. `at` puts a block at a position and scale on the grid of the scene, and whatever
 * comes later in the markup lies on top. Three helpers keep a bag, a gift card or a pin fixed and
 * swap the badge in its corner, so the states of one subject line up. The scenes are built once at
 * import and take just a width and height when drawn.
 */
import type { ReactNode } from 'react';
import { Circle, G, Path, Rect } from 'react-native-svg';

import { drawing, paint } from './art';
import {
  at,
  attention,
  bag,
  burger,
  clock,
  cup,
  done,
  failed,
  fries,
  mark,
  meal,
  pin,
  scooter,
  shop,
} from './parts';

const { ink, red, gold, cream, white, kraft, pale, lettuce } = paint;

// A badge in the corner shows the state of an order, a gift card or a place.
const bagWith = (badge: ReactNode) =>
  drawing(
    56,
    70,
    <>
      {at(4, 10, bag, 1.2)}
      {at(34, 44, badge)}
    </>,
  );
/**
 * The badge spans 50 to 70 across and 34 to 54 down; with its white edge it ends at 71 and 55,
 * just inside the 72 by 56 grid. A larger badge would be cut off.
 */
const giftCardWith = (badge: ReactNode) =>
  drawing(
    72,
    56,
    <>
      <Rect x={4} y={8} width={58} height={38} rx={4} fill={red} />
      {at(24, 18, mark(cream, gold), 0.8)}
      {at(50, 34, badge)}
    </>,
  );
/**
 * At 1.45 the pin is 43.5 by 58 units, and its point lands at about (24.8, 62.6).
 */
const pinWith = (badge: ReactNode) =>
  drawing(
    52,
    70,
    <>
      {at(3, 6, pin(red), 1.45)}
      {at(32, 42, badge)}
    </>,
  );

// Order progress
export const postOrderTakeaway = drawing(48, 70, at(4, 12, bag, 1.1));
export const postorderAllSet = bagWith(done);
/**
 * Three wisps of steam rise from y = 14 to 1. The `t` command mirrors the curve before it, which
 * gives each its S shape. The bag is moved down to 19 to leave them room.
 */
export const postOrderReady = drawing(
  48,
  70,
  <>
    <Path d="M16 14q-4-4 0-7t0-6M25 14q-4-4 0-7t0-6M34 14q-4-4 0-7t0-6" stroke={red} />
    {at(4, 19, bag, 1.1)}
  </>,
);
/**
 * Short strokes at the left suggest speed, and the scooter, painted after them, covers the ends
 * that reach under it.
 */
export const postOrderOnthWay = drawing(
  58,
  70,
  <>
    <Path d="M0 22h10M4 30h6M0 38h4" stroke={red} />
    {at(6, 18, scooter, 0.88)}
    <Path d="M2 64h54" stroke={pale} strokeWidth={3} />
  </>,
);
export const takeAwayCompleted = bagWith(done);
/**
 * The thick roof line is painted over the upper edges of the walls and hides the joint. The bag
 * comes last and stands in front of the house, from y = 35 to about 66.
 */
export const postDeliveryCompleted = drawing(
  51,
  70,
  <>
    <Path d="M6 30 25.5 11 45 30v34a2 2 0 0 1-2 2H8a2 2 0 0 1-2-2z" fill={cream} />
    <Path d="M2.5 33 25.5 10.5 48.5 33" strokeWidth={5} stroke={red} />
    {at(13, 35, bag, 0.7)}
  </>,
);
export const postOrderError = bagWith(failed);
export const postOrderTrackingError = bagWith(failed);
/**
 * An element rather than a drawing, so that it can be laid under the clock in the same `Svg`.
 */
const calendarPage = (
  <>
    <Rect x={3} y={8} width={42} height={40} rx={4} fill={cream} />
    <Path d="M3 20V12a4 4 0 0 1 4-4h34a4 4 0 0 1 4 4v8z" fill={red} />
    <Path d="M14 4v8M34 4v8" />
  </>
);
/**
 * At 0.75 the clock measures 30, covers the lower right corner of the page and ends at (55, 58) on
 * a grid of 56 by 60.
 */
export const postOrderSchedule = drawing(
  56,
  60,
  <>
    {calendarPage}
    {at(25, 28, clock, 0.75)}
  </>,
);
/**
 * The order hides what should be inside: cup and fries reach below y = 34, where the box painted
 * after them begins. The burger follows the box but ends near y = 32, so it appears above the rim.
 */
export const postOrderCatering = drawing(
  72,
  60,
  <>
    {at(4, 8, cup, 0.9)}
    {at(22, 2, fries, 0.95)}
    <Path d="M4 34h64l-3 20a3 3 0 0 1-3 3H10a3 3 0 0 1-3-3z" fill={kraft} />
    <Path d="M26 43h20" strokeWidth={3} />
    {at(47, 14, burger, 0.5)}
  </>,
);

// Notices
export const cartError = drawing(
  56,
  56,
  <>
    {at(6, 4, bag, 1.1)}
    {at(35, 34, attention)}
  </>,
);
export const errGift = giftCardWith(failed);
export const giftCardBuy = giftCardWith(done);
/**
 * The pale curve is left open behind the pin, whose point falls at about (29.6, 60.2), inside the
 * ring and close to its middle.
 */
export const useLocation = drawing(
  59,
  70,
  <>
    <Path
      d="M14 58c-6 1-10 3-10 5 0 3 11 5 25.5 5S55 66 55 63c0-2-4-4-10-5"
      stroke={pale}
      strokeWidth={3}
    />
    {at(8, 4, pin(red), 1.44)}
  </>,
);
export const locationError = pinWith(attention);
export const locationErrorIcon = pinWith(failed);
/**
 * Both arcs are centred on x = 60, above the dot: 40 plus half of 40, and 47 plus half of 26. The
 * failed badge overlaps the lower right of the cloud.
 */
export const noInternetConnection = drawing(
  120,
  96,
  <>
    <Path d="M30 78a22 22 0 0 1-2-44 30 30 0 0 1 57-6 25 25 0 0 1 7 50z" fill={cream} />
    <Path d="M40 48a29 29 0 0 1 40 0M47 57a19 19 0 0 1 26 0" strokeWidth={4} />
    <Circle cx={60} cy={67} r={3.5} fill={ink} />
    {at(80, 64, failed, 1.3)}
  </>,
);
/**
 * Two circles around (48, 48) form a plate with the mark on it, between a fork at the left and a
 * knife at the right.
 */
export const confirmed = drawing(
  96,
  96,
  <>
    <Circle cx={48} cy={48} r={30} fill={cream} />
    <Circle cx={48} cy={48} r={20} fill={white} stroke={pale} />
    {at(34, 35, mark(red, gold), 1.15)}
    <Path d="M5 20v13a6 6 0 0 0 12 0V20M11 20v58" strokeWidth={2.5} />
    <Path d="M86 78V20c-5 3-8 11-8 20v8h8" strokeWidth={2.5} fill={white} />
  </>,
);

// Time and rank: the same rosette, with a clock's hands
export const pictogramTimeIcon = drawing(
  70,
  70,
  <>
    <Path d="M22 42 14 66l10-3 6 6 6-20M48 42l8 24-10-3-6 6-6-20" fill={red} />
    <Circle cx={35} cy={28} r={25} fill={gold} />
    <Circle cx={35} cy={28} r={18} fill={cream} />
    <Path d="M35 17v11l7 5" stroke={red} strokeWidth={3} />
  </>,
);

// Food
export const popFries = drawing(32, 42, fries);
/**
 * The burger is 36 high; the grid of 38 and the shift of 1 leave a unit free above and below.
 */
export const burgerPicture = drawing(44, 38, at(0, 1, burger));
export const featuredMealsvg = drawing(92, 50, meal);
/**
 * The meal at 1.05 is 96.6 by 52.5 and, moved by (5, 6), ends at about (102, 58.5) on its 107 by
 * 60 grid.
 */
export const lastItem = drawing(107, 60, at(5, 6, meal, 1.05));

// Places
export const nearbyVyn = drawing(
  343,
  180,
  <>
    <Rect x={0} y={0} width={343} height={180} rx={8} fill={cream} stroke="none" />
    <Path
      d="M0 130q60-34 130-18t213-14v74a8 8 0 0 1-8 8H8a8 8 0 0 1-8-8z"
      fill={kraft}
      stroke="none"
      opacity={0.5}
    />
    <Path d="M0 158h343" stroke={white} strokeWidth={14} strokeLinecap="butt" />
    <Path d="M10 158h323" stroke={pale} strokeDasharray="10 12" />
    {[38, 292].map((x) => (
      <G key={x}>
        <Path d={`M${x} 146v-26`} strokeWidth={3} />
        <Circle cx={x} cy={104} r={19} fill={lettuce} />
      </G>
    ))}
    {at(106, 42, shop, 2.4)}
    {at(250, 22, pin(red), 1.2)}
  </>,
);
