import { type ImageStyle, type StyleProp, StyleSheet, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import type { PictureSource } from '@/components/pictures/imageSource';
import { VynImage } from '@/components/pictures/VynImage';

interface Props {
  /** An address, or a picture of the app. */
  url?: PictureSource;
  isUriUrl?: boolean;
  isSvgImage?: boolean;
  style?: StyleProp<ViewStyle | ImageStyle>;
}

/** A picture of a flexible module. It decorates what the module says in words. */
export function FlexiblePictogram({
  url = '',
  isUriUrl = false,
  isSvgImage = false,
  style,
}: Props) {
  const { width, height } = StyleSheet.flatten(style) ?? {};
  return (
    <VynImage
      key={typeof url === 'string' ? url : undefined}
      source={isUriUrl ? { uri: url as string } : url}
      isSvgImage={isSvgImage}
      svgWidth={typeof width === 'number' ? width : undefined}
      svgHeight={typeof height === 'number' ? height : undefined}
      resizeMode="contain"
      style={style}
      {...hiddenFromReaders}
    />
  );
}
