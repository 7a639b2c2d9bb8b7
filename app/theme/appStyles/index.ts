import { TENANT_CODE } from '@/config/build';
import { COUNTRY_CODES } from '@/config/keys';

import { isNewBrand } from '../brand';
import { scaledWidth } from '../scale';
import { buttonStyles } from './buttons';
import { commonStyles } from './common';
import { newBrandTexts } from './newBrandTexts';
import { standardTexts } from './standardTexts';

type TextStyles = typeof newBrandTexts;

/** Thai stacks up to two signs on a letter; a line of less than this many letters cuts them off. */
const THAI_LINE_HEIGHT = 1.5;

const withRoomForThai = (styles: TextStyles): TextStyles =>
  Object.fromEntries(
    Object.entries(styles).map(([name, style]) => {
      const { fontSize, lineHeight } = style;
      return fontSize && lineHeight
        ? [name, { ...style, lineHeight: Math.max(lineHeight, fontSize * THAI_LINE_HEIGHT) }]
        : [name, style];
    }),
  ) as TextStyles;

const standardTextStyles =
  TENANT_CODE === COUNTRY_CODES.TH ? withRoomForThai(standardTexts) : (standardTexts as TextStyles);

const appStylesStandard = {
  ...standardTextStyles,
  ...buttonStyles({ filled: scaledWidth(66), outlined: 200 }),
  ...commonStyles,
};

type AppStyles = typeof appStylesStandard;

/** The sheet of the new brand look; screens get it as `appStyles`. */
const appStylesNew: AppStyles = {
  ...newBrandTexts,
  ...buttonStyles({ filled: 4, outlined: 4 }),
  ...commonStyles,
};

/** The one style sheet that all screens share, in the look of this build. */
export const appStyles: AppStyles = isNewBrand ? appStylesNew : appStylesStandard;
