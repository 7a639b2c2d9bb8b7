/*
 * Shows a product's picture, with a screen-dependent background behind it where the market has
 * one. The screen name and the current disposition pick the background from the market's fields,
 * and the size and format are added to both addresses as query parameters. Picture then draws the
 * resulting address and changes to a no-image picture when it is empty or fails. All of it is
 * hidden from screen readers.
 */
import { Image, ImageBackground } from 'expo-image';
import { useState } from 'react';
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { imageEndPointURL } from '@/api/endpoints';
import { dispositionTypeEvent, imageType } from '@/config/appConstants';
import type { CmsPicture } from '@/records/cms';
import type { MarketFields } from '@/records/market';
import { stackNavigation, tabNavigation } from '@/routes/names';
import { selectDisposition, selectMarket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import AppUtils from '@/utils/AppUtils';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { createImageUri, itemsImage, noImageVal } from '@/utils/cms/imageUri';

import { hiddenFromReaders } from '../accessibility';

/** A product's CMS content, as far as its picture goes. */
export interface ProductContent {
  image?: { mainImage?: string };
}

interface Props {
  imageData?: ProductContent;
  imageWidth?: number;
  imageHeight?: number;
  imageStyle?: StyleProp<ImageStyle>;
  /** "PLP", "PDP" or "cart" put the screen's background behind the product. */
  screenName?: string;
  backgroundImageWidth?: number;
  backgroundImageHeight?: number;
  backgroundImageStyle?: StyleProp<ImageStyle>;
}

/** The product's picture at the asked size, or an empty text when it has none. */
export function getImageUrlQueryParam(
  content: ProductContent | undefined,
  height: number,
  width: number,
): string {
  const picture = content?.image?.mainImage;
  if (!picture) return '';
  // Devices low on memory get the address without the fit and format parameters.
  const format = AppUtils.isLowMemoryDevice ? '' : '&fit=fill&fm=webp';
  // A height of 0 is left out: with width 100 the query is "?w=100&fit=fill&fm=webp", and with
  // height 50 it begins "?h=50&w=100". The width is written in any case.
  return `${picture}?${height ? `h=${height}&` : ''}w=${width}${format}`;
}

/**
 * A missing asset, or one without a file, gives an empty text, which callers read as "no
 * background".
 */
const getBackgroundValue = (asset?: CmsPicture): string => asset?.fields?.file?.url ?? '';

/** The address, without a scheme, of the picture behind the products of a screen. */
export function getBackgroundImage(
  screenName: string,
  fields: MarketFields,
  disposition = '',
): string {
  const isEvent = disposition === dispositionTypeEvent;
  switch (screenName) {
    case stackNavigation.PLP:
      return getBackgroundValue(
        isEvent ? fields.plpEventBackgroundImage : fields.plpBackgroundImage,
      );
    // The cart shares the background of the PDP screen.
    case stackNavigation.PDP:
    case tabNavigation.Cart:
      return getBackgroundValue(
        isEvent ? fields.pdpEventBackgroundImage : fields.pdpBackgroundImage,
      );
    // Any other screen, and the default empty name, has no background.
    default:
      return '';
  }
}

/** A product's picture from the CMS, over the background that marketing chose for the screen. */
export function VynProductImage({
  imageData,
  imageWidth = 100,
  imageHeight = 0,
  imageStyle,
  screenName = '',
  backgroundImageWidth = 600,
  backgroundImageHeight = 450,
  backgroundImageStyle,
}: Props) {
  const { tenantId = '' } = useTenant();
  const disposition = useSelector(selectDisposition);
  // useSelector stands among the arguments but still runs on each render, as a hook must.
  const background = getBackgroundImage(screenName, useSelector(selectMarket), disposition);
  // An empty background stays empty instead of becoming an address made of a query alone. With the
  // default size the query is "?h=450&w=600".
  const backgroundUrl =
    background &&
    `${cmsPictureUri(background)}?h=${backgroundImageHeight}&w=${backgroundImageWidth}`;

  const noImage = createImageUri(
    imageEndPointURL(),
    tenantId,
    '',
    noImageVal,
    imageType,
    itemsImage,
  );
  // Without a picture of its own the product takes the background's address. If that is empty too,
  // Picture receives an empty text and shows the fallback at once.
  const picture = getImageUrlQueryParam(imageData, imageHeight, imageWidth) || backgroundUrl;

  // With no background there is no wrapper to carry backgroundImageStyle, so the picture takes it
  // over; imageStyle applies only when that style has no entries.
  if (!backgroundUrl) {
    const style = [
      styles.centred,
      isEmpty(backgroundImageStyle) ? imageStyle : backgroundImageStyle,
    ];
    // The key makes React build a new Picture when the address changes. Otherwise hasFailed would
    // stay true and a new product would keep showing the fallback.
    return <Picture key={picture} url={picture} fallback={noImage} style={style} />;
  }
  return (
    <ImageBackground
      source={backgroundUrl}
      style={[styles.centred, backgroundImageStyle]}
      {...hiddenFromReaders}
    >
      <Picture key={picture} url={picture} fallback={noImage} style={imageStyle} />
    </ImageBackground>
  );
}

interface PictureProps {
  url: string;
  fallback: string;
  style: StyleProp<ImageStyle>;
}

function Picture({ url, fallback, style }: PictureProps) {
  const [hasFailed, setFailed] = useState(false);
  return (
    <Image
      source={hasFailed || !url ? fallback : url}
      onError={() => setFailed(true)}
      contentFit="contain"
      cachePolicy="memory-disk"
      style={style}
      {...hiddenFromReaders}
    />
  );
}

/**
 * Flattening first makes undefined, an empty object and an array of empty styles all count as
 * empty.
 */
const isEmpty = (style: StyleProp<ImageStyle>): boolean =>
  Object.keys(StyleSheet.flatten(style) ?? {}).length === 0;

const styles = StyleSheet.create({
  centred: { alignItems: 'center', justifyContent: 'center' },
});
