/*
 * Draws the dish's picture in a frame sized for the card's design, from the content data or from
 * the catalogue's address as the tenant's setting says. Where the card's controls make the picture
 * a button, it is wrapped in one that opens the page or adds the dish.
 */
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { GestureOpacity } from '@/components/buttons/touchables';
import { VynImage } from '@/components/pictures/VynImage';
import { VynProductImage } from '@/components/pictures/VynProductImage';
import { stackNavigation } from '@/routes/names';
import { colors } from '@/theme/colors';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import AppUtils from '@/utils/AppUtils';
import { translate } from '@/utils/language/translation';

import { useCatalogueUris } from '../parts/pictures';
import type { Card } from './useCard';

function CataloguePicture({ card: { given, item, tenant } }: { card: Card }) {
  const catalogue = useCatalogueUris(item.imageName, tenant.imageVersion ?? '1.0');
  // The caller's address wins over the catalogue's. As it is also the key, a new address mounts a
  // new image, and nothing held for the former one, such as a failed load, stays.
  const uri = given.imageURIValue ?? catalogue.uri;
  return (
    <VynImage
      key={uri}
      source={{ uri }}
      altImageSource={{ uri: given.noImage ?? catalogue.fallback }}
      resizeMode="contain"
      style={styles.dish}
      {...hiddenFromReaders}
    />
  );
}

function ContentPicture({ card: { content, lines } }: { card: Card }) {
  // Devices with little memory get a picture of 160 by 120 instead of 400 by 300; the background
  // keeps its size.
  const scale = AppUtils.isLowMemoryDevice ? 0.4 : 1;
  return (
    <VynProductImage
      screenName={stackNavigation.PLP}
      imageData={content}
      imageHeight={300 * scale}
      imageWidth={400 * scale}
      backgroundImageHeight={300}
      backgroundImageWidth={400}
      imageStyle={innerSizes[lines.design]}
      backgroundImageStyle={StyleSheet.absoluteFill}
    />
  );
}

/** The dish. Where cards have no plus, the picture is the button. */
export function CardPicture({ card }: { card: Card }) {
  const { lines, controls, setting, given } = card;
  const Picture = setting.plp.getImageFromContent ? ContentPicture : CataloguePicture;
  const picture = (
    <View style={[styles.frame, styles[lines.design], given.isNotAvailable && styles.cardOpacity]}>
      <Picture card={card} />
    </View>
  );
  // The frame is the same with or without the button. A dish that is not available disables the
  // press, even where it would only open the page.
  if (!controls.picture) return picture;
  return (
    <GestureOpacity
      onPress={setting.plp.navigateToPDP ? given.goToPDP : card.add}
      disabled={!lines.isAvailable}
      activeOpacity={0.6}
      accessibilityRole="button"
      accessibilityLabel={`${translate('addToCart')} ${card.nameVar}`}
    >
      {picture}
    </GestureOpacity>
  );
}

/**
 * Each is smaller than its frame below: 120 by 90 in one of 139 by 104 for the classic card.
 * Change the two together.
 */
const innerSizes = StyleSheet.create({
  classic: { width: scaledWidth(120), height: scaledHeight(90) },
  new: { width: scaledWidth(128), height: scaledHeight(96) },
  festive: { width: scaledWidth(200), height: scaledHeight(225) },
});

const styles = StyleSheet.create({
  frame: { overflow: 'hidden', backgroundColor: colors.PLATE },
  dish: { position: 'absolute', top: 8, right: 8, bottom: 8, left: 8 },
  // It grows with a text column that needs more lines.
  classic: { width: scaledWidth(139), minHeight: scaledHeight(104) },
  new: { width: scaledWidth(147), height: scaledHeight(110), borderRadius: 8 },
  festive: { height: scaledHeight(225) },
  cardOpacity: { opacity: 0.3 },
});
