import { status } from '@/config/appConstants/display';
import { Images } from '@/theme/images';

/** The icon of an inline alert by its kind; a pending one has none. */
export const inlineAlertImages = {
  [status.success]: Images.greenCheckbox,
  [status.warning]: Images.yellowErrorExclametry,
  [status.error]: Images.redExclamatory,
};
