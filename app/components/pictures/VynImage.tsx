import { Image as CachedImage, type ImageErrorEventData } from 'expo-image';
import { memo, Suspense, useEffect, useRef, useState } from 'react';
import {
  type AccessibilityRole,
  type DimensionValue,
  Image,
  type ImageErrorEvent,
  type ImageStyle,
  type StyleProp,
  View,
  type ViewStyle,
} from 'react-native';

import { appPicture } from './appPictures';
import { isDrawing, type PictureSource, sizeOf, svgUriOf, uriOf } from './imageSource';
import { pictureRole } from './pictureRole';
import { VynCachedSVGUri } from './VynCachedSVGUri';

interface VynImageProps {
  source?: PictureSource;
  isSvgImage?: boolean;
  /** Shown instead of a remote picture that fails to load. */
  altImageSource?: PictureSource;
  onError?: (event: ImageErrorEventData | ImageErrorEvent) => void;
  style?: StyleProp<ViewStyle | ImageStyle>;
  width?: number | string;
  height?: number | string;
  svgWidth?: number;
  svgHeight?: number;
  resizeMode?: keyof typeof FITS;
  priority?: 'low' | 'normal' | 'high';
  accessible?: boolean;
  accessibilityLabel?: string;
  accessibilityRole?: AccessibilityRole;
  importantForAccessibility?: 'auto' | 'yes' | 'no' | 'no-hide-descendants';
  testID?: string;
}

const FITS = {
  cover: 'cover',
  contain: 'contain',
  stretch: 'fill',
  center: 'scale-down',
  repeat: 'cover',
} as const;

/**
 * The one picture view of the app. The source decides how it is drawn: a vector file through the
 * SVG cache, a drawing of the registry as it is, anything else through the picture cache.
 */
export const VynImage = memo(function VynImage(props: VynImageProps) {
  const { source, isSvgImage = false, style, width = 0, height = 0 } = props;

  const svgUri = svgUriOf(source, isSvgImage);
  if (svgUri !== undefined) {
    return (
      <VynCachedSVGUri
        uri={svgUri}
        style={style as StyleProp<ViewStyle>}
        {...sizeOf(width, height)}
      />
    );
  }
  return isSvgImage || isDrawing(source) ? <DrawnImage {...props} /> : <RasterImage {...props} />;
});

function DrawnImage(props: VynImageProps) {
  const { source: Source, svgWidth = 0, svgHeight = 0, style, testID = 'vyn-image' } = props;
  if (!isDrawing(Source)) return <View />;
  return (
    <View
      testID={testID}
      style={style as StyleProp<ViewStyle>}
      accessibilityRole={
        props.accessible === false ? undefined : pictureRole(props.accessibilityRole ?? 'button')
      }
      {...accessibilityOf(props)}
    >
      <Suspense fallback={<View />}>
        <Source {...sizeOf(svgWidth, svgHeight)} />
      </Suspense>
    </View>
  );
}

/**
 * Keeps the picture that it was first given. To show another one, give the view a `key` that
 * depends on the picture.
 */
function RasterImage(props: VynImageProps) {
  const { source, altImageSource, width = 0, height = 0, resizeMode = 'cover', priority } = props;
  // Without an address nothing loads and nothing fails, so the alternative takes the place at once.
  const [shown, setShown] = useState(() =>
    source && uriOf(source) !== '' ? source : altImageSource,
  );
  const isOnScreen = useRef(true);
  useEffect(() => {
    isOnScreen.current = true;
    return () => {
      isOnScreen.current = false;
    };
  }, []);

  function fail(event: ImageErrorEventData | ImageErrorEvent) {
    if (!isOnScreen.current) return;
    if (altImageSource) setShown(() => altImageSource);
    props.onError?.(event);
  }

  if (isDrawing(shown)) return <DrawnImage {...props} source={shown} />;

  const resource = resourceName(shown);
  const size = sizeOf(width, height) as
    { width: DimensionValue; height: DimensionValue } | undefined;
  const style = [props.style as StyleProp<ImageStyle>, size];
  return resource ? (
    <Image
      source={appPicture(resource)}
      style={style}
      resizeMode={resizeMode}
      onError={fail}
      {...accessibilityOf(props)}
    />
  ) : (
    <CachedImage
      source={shown as { uri?: string } | number | undefined}
      style={style}
      contentFit={FITS[resizeMode]}
      cachePolicy="memory-disk"
      priority={priority}
      onError={fail}
      {...accessibilityOf(props)}
    />
  );
}

/** A bare name, without a path or an extension, is a picture that the native app carries. */
function resourceName(source: unknown): string | undefined {
  const uri = uriOf(source);
  return uri && !/[/.:]/.test(uri) ? uri : undefined;
}

function accessibilityOf(props: VynImageProps) {
  const { accessible = true, importantForAccessibility = 'yes' } = props;
  return {
    accessible,
    importantForAccessibility,
    accessibilityLabel: props.accessibilityLabel ?? 'image',
    // Browsers know only this way to pass a picture over.
    'aria-hidden': !accessible && importantForAccessibility.startsWith('no') ? true : undefined,
  };
}
