import { useState } from 'react';
import {
  Image,
  type ImageProps,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
} from 'react-native';

import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

import { uriOf } from './imageSource';

interface Props extends Omit<ImageProps, 'source' | 'width' | 'height' | 'defaultSource'> {
  /** With or without a scheme, as the CMS gives it. */
  imageUrl: string;
  fit?: string;
  format?: string;
  width?: string;
  height?: string;
  styles?: StyleProp<ImageStyle>;
  /** Shown while the picture loads, and if it can't be loaded. */
  defaultSource?: ImageSourcePropType | string;
  alt?: string;
}

function buildUrl(imageUrl: string, fit: string, format: string, width?: string, height?: string) {
  const absolute = imageUrl.includes('https:')
    ? imageUrl
    : cmsPictureUri(imageUrl.replace('http:', ''));
  const size = `${width ? `&w=${width}` : ''}${height ? `&h=${height}` : ''}`;
  return `${absolute}?fit=${fit}&fm=${format}${size}`;
}

/**
 * The address under which the CMS serves a picture in the asked shape, and a way to replace it. An
 * empty `imageUrl` leaves the last address in place.
 */
function useCreateImageUrl(
  imageUrl: string,
  fit = 'fill',
  format = 'webp',
  width?: string,
  height?: string,
) {
  const [shown, setShown] = useState<{ built: string; url: string }>();
  const built = imageUrl ? buildUrl(imageUrl, fit, format, width, height) : undefined;
  if (built && built !== shown?.built) setShown({ built, url: built });
  const replaceUrl = (url: string) => setShown((last) => ({ built: last?.built ?? '', url }));
  return [shown?.url, replaceUrl] as const;
}

/** A picture of the CMS. */
export function ContentfulImage({
  imageUrl,
  fit,
  format,
  width,
  height,
  styles,
  defaultSource,
  alt = '',
  onError,
  ...rest
}: Props) {
  const [url, replaceUrl] = useCreateImageUrl(imageUrl, fit, format, width, height);
  const [hasFailed, setFailed] = useState(false);
  const placeholder = typeof defaultSource === 'string' ? { uri: defaultSource } : defaultSource;

  if (!url) return null;
  return (
    <Image
      source={{ uri: url }}
      style={StyleSheet.flatten(styles)}
      accessible
      accessibilityLabel={alt}
      defaultSource={placeholder as ImageProps['defaultSource']}
      resizeMethod="auto"
      onError={(event) => {
        const standIn = uriOf(placeholder);
        if (!hasFailed && standIn) replaceUrl(standIn);
        setFailed(true);
        onError?.(event);
      }}
      {...rest}
    />
  );
}
