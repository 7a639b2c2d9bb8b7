/*
 * Describes each raster picture as vector art with a fixed size, under the name of the file it
 * becomes. The art is put together from shapes of the app's theme and from small builders for
 * outlines that recur in several colours, so one change to a builder reaches all the files made
 * with it. The browser page looks an entry up by name and renders it through `Frame`, and the
 * drawing script takes the keys as its list of files to write. A new entry therefore needs no
 * change elsewhere to be drawn, but the stored pictures change only when the script runs again.
 */
import type { ReactNode } from 'react';
import Svg, { Circle, G, Path, Rect } from 'react-native-svg';

import { paint } from '@/theme/images/art';
import { at, burger, fries, mark, meal, scooter } from '@/theme/images/parts';
import { emblem, word } from '@/theme/images/brand';

/**
 * These colours come from the app's theme, so a change there reaches the raster files only when
 * they are drawn again. Tints that belong to a single picture stand as hex values in its entry.
 */
const { ink, red, gold, cream, white, pale, grey, green } = paint;

/**
 * Size and art belong together: the art's coordinates run from 0 0 to the width and height, and
 * what lies beyond is cut off. In `loading.png` a ring of radius 20 and stroke 4 around 24 24
 * reaches from 2 to 46, inside its 48 units.
 */
interface PictureArt {
  /**
   * In points. It also decides the larger file that the drawing script writes beside the plain
   * one: above 150 that has twice the size, otherwise three times. So 188 gives 376 pixels, and
   * 100 gives 300.
   */
  width: number;
  /**
   * In points, and without a say in the scale: `pop_fries.png` is 130 high but only 100 wide, so
   * its large file is 300 × 390 pixels.
   */
  height: number;
  /**
   * Several shapes need a fragment or a group around them. Later ones cover earlier ones, so a
   * background such as the red square of `icon.png` must come first.
   */
  art: ReactNode;
}

/**
 * Takes the width before the height. Both are plain numbers, so the compiler would not notice if
 * they were swapped. The art is built once, when the module loads, and the same elements serve
 * each time the picture is shown.
 */
const picture = (width: number, height: number, art: ReactNode): PictureArt => ({
  width,
  height,
  art,
});

/**
 * The root sets what shapes inherit: no fill, and a round ink outline 2 units wide. Art names only
 * what differs, so a plain filled shape needs `stroke="none"` or it gets an outline. The view box
 * equals the size, which makes one unit one point; sharper files come from the page's pixel scale,
 * not from here. The `svg` must stay the outermost element, because the script captures `#root >
 * svg`. Loader frames are drawn through it too, with a size of their own.
 */
export const Frame = ({ width, height, art }: PictureArt) => (
  <Svg
    width={width}
    height={height}
    viewBox={`0 0 ${width} ${height}`}
    fill="none"
    stroke={ink}
    strokeWidth={2}
    strokeLinecap="round"
    strokeLinejoin="round"
  >
    {art}
  </Svg>
);

/**
 * Runs from 5 12.5 down to 10 17.5 and up to 19.5 7. The round ends add 1.5 units, half the
 * stroke, which still fits into the 24. The green and the grey tick share this path, so one can
 * take the other's place without a shift.
 */
const tick = (color: string) =>
  picture(24, 24, <Path d="M5 12.5l5 5L19.5 7" stroke={color} strokeWidth={3} />);

/** A ticket with a bite out of each side, to be stretched behind a row. */
const ticket = (fill: string, edge: string) =>
  picture(
    343,
    72,
    <Path
      d="M8 1h327a7 7 0 0 1 7 7v18a10 10 0 0 0 0 20v18a7 7 0 0 1-7 7H8a7 7 0 0 1-7-7V46a10 10 0 0 0 0-20V8a7 7 0 0 1 7-7z"
      fill={fill}
      stroke={edge}
      strokeWidth={1}
    />,
  );

/** A slip of paper torn off below, to be stretched behind an order. */
const slip = (fill: string, edge: string) =>
  picture(
    343,
    240,
    <Path
      d={`M8 1h327a7 7 0 0 1 7 7v224${'l-4.736 6-4.736-6'.repeat(36)}V8a7 7 0 0 1 7-7z`}
      fill={fill}
      stroke={edge}
      strokeWidth={1}
    />,
  );

/**
 * The border is 1 unit wide and centred on the rectangle's edge, so the half-unit inset keeps its
 * outer half from being cut off. At height 72 the rectangle runs from 0.5 to 71.5 and the border
 * fills 0 to 72. Only the height varies; the width of 343 is the same as that of the tickets and
 * slips.
 */
const card = (height: number, fill: string, edge: string) =>
  picture(
    343,
    height,
    <Rect
      x={0.5}
      y={0.5}
      width={342}
      height={height - 1}
      rx={8}
      fill={fill}
      stroke={edge}
      strokeWidth={1}
    />,
  );

/** The emblem of the launch picture. 98 × 98. */
const badge = at(0, 0, emblem, 2.45);

/** "G Pay" in the app's own letters. */
const PAY_WORD =
  'M14.1 21.2Q12.6 21.2 11.5 20.6Q10.4 20 9.7 18.9Q9.1 17.8 9.1 16.4L9.1 11.6Q9.1 10.2 9.7 9.1Q10.4 8 11.5 7.4Q12.6 6.8 14.1 6.8Q15.6 6.8 16.8 7.4Q17.9 8 18.5 9Q19.1 10 19.1 11.3L19.1 11.4Q19.1 11.5 19.1 11.6Q19 11.7 18.9 11.7L17.1 11.7Q17 11.7 16.9 11.6Q16.8 11.5 16.8 11.4L16.8 11.3Q16.8 10.2 16.1 9.5Q15.4 8.8 14.1 8.8Q12.9 8.8 12.2 9.6Q11.4 10.3 11.4 11.5L11.4 16.5Q11.4 17.7 12.2 18.4Q13 19.2 14.2 19.2Q15.4 19.2 16.1 18.5Q16.8 17.9 16.8 16.8L16.8 15.6Q16.8 15.5 16.7 15.5L14.3 15.5Q14.2 15.5 14.1 15.4Q14 15.3 14 15.2L14 13.7Q14 13.6 14.1 13.6Q14.2 13.5 14.3 13.5L18.9 13.5Q19 13.5 19.1 13.6Q19.1 13.6 19.1 13.7L19.1 16.3Q19.1 18.6 17.8 19.9Q16.4 21.2 14.1 21.2M31.3 7Q32.6 7 33.6 7.5Q34.5 8 35 9Q35.6 9.9 35.6 11.2Q35.6 12.4 35 13.3Q34.5 14.3 33.5 14.8Q32.5 15.3 31.2 15.3L28 15.3Q27.9 15.3 27.9 15.4L27.9 20.8Q27.9 20.9 27.8 20.9Q27.8 21 27.7 21L25.8 21Q25.7 21 25.7 20.9Q25.6 20.9 25.6 20.8L25.6 7.2Q25.6 7.1 25.7 7Q25.7 7 25.8 7L31.3 7M31 13.4Q32 13.4 32.6 12.8Q33.3 12.2 33.3 11.2Q33.3 10.2 32.6 9.6Q32 9 31 9L28 9Q27.9 9 27.9 9.1L27.9 13.3Q27.9 13.4 28 13.4L31 13.4M41.2 10.6Q42.4 10.6 43.4 11.1Q44.4 11.5 44.9 12.3Q45.4 13 45.4 14L45.4 20.8Q45.4 20.9 45.3 20.9Q45.3 21 45.2 21L43.3 21Q43.2 21 43.1 20.9Q43.1 20.9 43.1 20.8L43.1 20.1Q43.1 20.1 43 20.1Q43 20 43 20.1Q42 21.2 40.1 21.2Q38.6 21.2 37.6 20.4Q36.7 19.6 36.7 18.1Q36.7 16.6 37.8 15.7Q38.9 14.8 40.8 14.8L43 14.8Q43.1 14.8 43.1 14.7L43.1 14.3Q43.1 13.5 42.6 13.1Q42.2 12.6 41.2 12.6Q40.5 12.6 40 12.9Q39.5 13.2 39.4 13.6Q39.4 13.9 39.1 13.8L37.2 13.6Q37.1 13.6 37 13.5Q37 13.5 37 13.4Q37.1 12.2 38.3 11.4Q39.4 10.6 41.2 10.6M40.7 19.3Q41.7 19.3 42.4 18.8Q43.1 18.3 43.1 17.5L43.1 16.5Q43.1 16.4 43 16.4L41.3 16.4Q40.2 16.4 39.6 16.8Q39 17.2 39 18Q39 18.6 39.5 19Q40 19.3 40.7 19.3M47.3 25Q47.2 25 47.2 24.9Q47.2 24.8 47.2 24.7L47.2 23.3Q47.2 23.2 47.2 23.1Q47.3 23.1 47.4 23.1L47.4 23.1Q48.2 23 48.7 22.9Q49.2 22.7 49.5 22.3Q49.8 21.9 50 21.1Q50 21 50 20.9L46.7 11Q46.7 11 46.7 10.9Q46.7 10.8 46.9 10.8L48.8 10.8Q49.1 10.8 49.1 11L51.1 18Q51.1 18.1 51.2 18.1Q51.2 18.1 51.2 18L53.2 11Q53.3 10.8 53.5 10.8L55.4 10.8Q55.5 10.8 55.6 10.8Q55.6 10.9 55.6 11L52.1 21.6Q51.6 23 51.1 23.7Q50.6 24.4 49.8 24.7Q49 25 47.4 25';

/** Pictures for the phone's home screen and the browser's tab, by file name in `app/assets`. */
export const appIcons: Record<string, PictureArt> = {
  'icon.png': picture(
    1024,
    1024,
    <>
      <Rect width={1024} height={1024} fill={red} stroke="none" />
      {at(212, 208, mark(cream, gold), 25)}
    </>,
  ),
  // Android cuts its own shape out of the middle two thirds.
  'adaptive-icon.png': picture(1024, 1024, at(320, 316, mark(cream, gold), 16)),
  'monochrome-icon.png': picture(1024, 1024, at(320, 316, mark(white, white), 16)),
  'favicon.png': picture(
    64,
    64,
    <>
      <Circle cx={32} cy={32} r={32} fill={red} stroke="none" />
      {at(12, 11, mark(cream, gold), 1.68)}
    </>,
  ),
  'splash.png': picture(392, 396, at(0, 2, badge, 4)),
};

/** The raster pictures by file name, in points. */
export const pictures: Record<string, PictureArt> = {
  'rectangle.png': picture(20, 2, <Rect width={20} height={2} rx={1} fill={ink} stroke="none" />),
  'Dollar.png': picture(
    20,
    20,
    <>
      <Circle cx={10} cy={10} r={9} fill={gold} strokeWidth={1.5} />
      {at(5.2, 5, mark(ink, red), 0.4)}
    </>,
  ),
  'basket.png': picture(
    24,
    24,
    <>
      <Path d="M4 8h16l1 12a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z" />
      <Path d="M8 11V6a4 4 0 0 1 8 0v5" />
    </>,
  ),
  'feature_sandwich.png': picture(160, 130, at(3, 4, burger, 3.5)),
  'headerText.png': picture(62, 36, word(red)),
  'placeholder1.png': picture(
    116,
    116,
    <G stroke="none">
      <Circle cx={58} cy={58} r={58} fill="#F1EFEB" />
      {at(28, 27, mark('#D9D4CB', '#D9D4CB'), 2.5)}
    </G>,
  ),
  'greenTick.png': tick(green),
  'grayTick.png': tick(grey),
  'subtract.png': ticket(white, pale),
  'subtractPromos.png': ticket('#E9F3E7', '#BFD9BA'),
  'subtractConditions.png': ticket('#FFF4F2', '#F3C9C1'),
  'promosAndRewards.png': picture(
    375,
    205,
    <G>
      <Rect width={375} height={205} fill={red} stroke="none" />
      {/* The page's title lies over the middle, under a dark veil. */}
      {at(10, 122, burger, 2)}
      {at(296, 112, fries, 2)}
    </G>,
  ),
  'modifier.png': picture(
    72,
    72,
    <>
      <Circle cx={36} cy={36} r={35} fill={cream} stroke="none" />
      <Path d="M24 30h24l-2 24a3 3 0 0 1-3 3H29a3 3 0 0 1-3-3z" fill={red} />
      <Path d="M27 30l2-8h14l2 8" fill={white} />
      <Path d="M36 22v-6" strokeWidth={4} />
      {at(28.5, 35, mark(cream, gold), 0.62)}
    </>,
  ),
  'postOrderGray.png': slip('#F8F7F5', pale),
  'postOrderWhite.png': slip(white, pale),
  'postorderWhiteForDown.png': card(72, white, pale),
  'postorderWhiteForUp.png': slip(white, pale),
  'orderRecieptBlackBorder.png': card(72, white, ink),
  'OrderTrackingWhiteBg.png': slip(white, ink),
  'postOrderRed.png': slip(red, red),
  'loading.png': picture(
    48,
    48,
    <>
      <Circle cx={24} cy={24} r={20} stroke={pale} strokeWidth={4} />
      <Path d="M24 4a20 20 0 0 1 20 20" stroke={red} strokeWidth={4} />
    </>,
  ),
  'inactiveProgress.png': picture(
    96,
    12,
    <Rect width={96} height={12} rx={6} fill={pale} stroke="none" />,
  ),
  'pop_fries.png': picture(100, 130, at(3, 3, fries, 2.95)),
  'featuredMealpng.png': picture(188, 104, at(2, 2, meal, 2)),
  'ctfl_preview.png': picture(
    48,
    48,
    <>
      <Circle cx={24} cy={24} r={22} fill={gold} />
      <Path d="M9 24q15-20 30 0-15 20-30 0z" fill={white} />
      <Circle cx={24} cy={24} r={5} fill={ink} />
    </>,
  ),
  'rewardText.png': picture(
    120,
    36,
    <>
      {at(0, 2, word(red), 0.95)}
      {at(62, 4, mark(gold, red), 1.2)}
    </>,
  ),
  'crown.png': picture(
    48,
    36,
    <>
      <Path d="M6 28 3 8l12 9L24 3l9 14 12-9-3 20z" fill={gold} />
      <Path d="M6 33h36" strokeWidth={3} />
      <Path d="M24 20.5h.01" stroke={red} strokeWidth={5} />
    </>,
  ),
  'deliveryScooter.png': picture(60, 48, at(1, 1, scooter)),
  'vyn_logo.png': picture(98, 99, badge),
  'google_pay.png': picture(
    48,
    24,
    at(-8.35, -3.9, <Path d={PAY_WORD} fill={ink} stroke="none" />),
  ),
  'toastVYN.png': picture(
    56,
    56,
    <>
      <Circle cx={28} cy={28} r={28} fill={red} stroke="none" />
      {at(11.5, 10.5, mark(cream, gold), 1.4)}
    </>,
  ),
};
