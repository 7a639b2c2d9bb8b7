import { isNewBrand } from '../brand';
import { scaledWidth } from '../scale';
import { buttonStyles } from './buttons';
import { commonStyles } from './common';
import { newBrandTexts } from './newBrandTexts';
import { standardTexts, type TextStyleName } from './standardTexts';

const standardTextStyles: typeof newBrandTexts = standardTexts;

const appStylesStandard = {
  ...standardTextStyles,
  ...buttonStyles({ filled: scaledWidth(66), outlined: 200 }),
  ...commonStyles,
};

export type AppStyles = typeof appStylesStandard;
export type { TextStyleName };

/** The sheet of the new brand look; screens get it as `appStyles`. */
export const appStylesNew: AppStyles = {
  ...newBrandTexts,
  ...buttonStyles({ filled: 4, outlined: 4 }),
  ...commonStyles,
};

/** The one style sheet that all screens share, in the look of this build. */
export const appStyles: AppStyles = isNewBrand ? appStylesNew : appStylesStandard;
