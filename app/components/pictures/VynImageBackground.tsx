/*
 * Lays children over a picture in one of two ways, chosen by svgUriOf. A vector file is drawn by
 * VynCachedSVGUri with the children in a sibling view after it, while any other source goes to
 * React Native's ImageBackground, which holds the children itself.
 */
import { memo, type ReactNode } from 'react';
import {
  ImageBackground,
  type ImageBackgroundProps,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from 'react-native';

import { sizeOf, svgUriOf } from './imageSource';
import { VynCachedSVGUri } from './VynCachedSVGUri';

interface Props extends Omit<ImageBackgroundProps, 'source' | 'width' | 'height' | 'children'> {
  source?: ImageSourcePropType;
  isSvgImage?: boolean;
  imageStyle?: StyleProp<ImageStyle>;
  width?: number;
  height?: number;
  children?: ReactNode;
  /** The place of `children` over a vector picture. */
  childerenStyle?: StyleProp<ViewStyle>;
}

/** Content over a picture. */
export const VynImageBackground = memo(function VynImageBackground({
  source = { uri: '' },
  isSvgImage = false,
  style,
  imageStyle,
  width = 0,
  height = 0,
  resizeMode = 'stretch',
  accessible = true,
  accessibilityLabel = 'image',
  importantForAccessibility = 'yes',
  children,
  childerenStyle,
  ...rest
}: Props) {
  const size = sizeOf(width, height);
  const svgUri = svgUriOf(source, isSvgImage);
  // Compared with undefined, not tested for truth, so an empty address would still count as a
  // vector file.
  if (svgUri !== undefined) {
    return (
      <View>
        <VynCachedSVGUri uri={svgUri} style={[style, size]} {...size} />
        <View style={childerenStyle}>{children}</View>
      </View>
    );
  }
  // The named props come after the spread and so win over it. Likewise a given size wins over
  // style, and imageStyle can override the filling size.
  return (
    <ImageBackground
      {...rest}
      source={source}
      style={[style, size]}
      imageStyle={[styles.filling, imageStyle]}
      resizeMode={resizeMode}
      accessible={accessible}
      accessibilityLabel={accessibilityLabel}
      importantForAccessibility={importantForAccessibility}
    >
      {children}
    </ImageBackground>
  );
});

const styles = StyleSheet.create({
  // In browsers a picture of the app would keep its own size.
  filling: { width: '100%', height: '100%' },
});
