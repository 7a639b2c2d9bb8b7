/*
 * Draws the cart of the tab bar, selected and unselected. Which shape is used is settled once,
 * when the module loads: a bag for the new brand, a basket otherwise.
 */
import { Path, Rect } from 'react-native-svg';

import { isNewBrand } from '@/theme/fonts';
import { drawing, paint } from '@/theme/images/art';

/** Carts of the built-in tab bar. */

const bag = (colour: string) =>
  drawing(
    24,
    24,
    <Path
      d="M3 6.7a2 2 0 0 1 .4-1.2l2-2.7A2 2 0 0 1 7 2h10a2 2 0 0 1 1.6.8l2 2.7a2 2 0 0 1 .4 1.2V20a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z"
      stroke={colour}
      fill={colour}
    />,
  );

const basket = (colour: string, isFilled: boolean) =>
  drawing(
    24,
    24,
    <>
      <Path d="M8 7V6a4 4 0 0 1 8 0v1" stroke={colour} />
      <Rect
        x="2"
        y="8"
        width="20"
        height="15"
        rx="3"
        stroke={colour}
        fill={isFilled ? colour : 'none'}
      />
    </>,
  );

export const activeCart = isNewBrand ? bag(paint.red) : basket(paint.red, true);
/**
 * Bags stay filled, so colour alone marks them; a basket also loses its fill.
 */
export const inactiveCart = isNewBrand ? bag(paint.ink) : basket(paint.ink, false);
