import type { ImageSourcePropType } from 'react-native';

/** A picture that the native app carries, by its bare name. */
export const appPicture = (name: string): ImageSourcePropType => ({ uri: name });
