import type { ImageSourcePropType } from 'react-native';

/** Pictures that screens ask for by a bare name, as they would for a resource of the native app. */
const pictures: Partial<Record<string, ImageSourcePropType>> = {
  google_pay: require('@/assets/images/google_pay.png'),
  vyn_logo: require('@/assets/images/vyn_logo.png'),
};

export const appPicture = (name: string): ImageSourcePropType => pictures[name] ?? { uri: name };
