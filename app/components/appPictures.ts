import type { ImageSourcePropType } from 'react-native';

import { packagePictures } from '@/theme/images/pictures';

/** A picture that the native app carries, by its bare name. */
export const appPicture = (name: string): ImageSourcePropType =>
  packagePictures[name] ?? { uri: name };
