/*
 * Draws the picture of a basket line or a suggested product in a box of fixed size.
 * `CartLandingProductImage` picks the source: the main image in the product's content if that is
 * wanted and present, otherwise an address built from tenant, bucket, image name and version. The
 * built address goes to `CartLineItemImageComponent`, together with a fallback picture. Callers
 * that already have addresses use that component directly.
 */
import { type ImageStyle, type StyleProp, StyleSheet } from 'react-native';
import { useSelector } from 'react-redux';

import { imageEndPointURL } from '@/api/endpoints';
import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { type ProductContent, VynProductImage } from '@/components/pictures/VynProductImage';
import { imageType } from '@/config/appConstants';
import type { BasketItem } from '@/records/basket';
import { tabNavigation } from '@/routes/names';
import { selectBucketSize } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { scaledWidth } from '@/theme/scale';
import { createImageUri, itemsImage, noImageVal } from '@/utils/cms/imageUri';
import { translate } from '@/utils/language/translation';

interface Props {
  formedImageURI?: string;
  noImage?: string;
  /** The text "false" dims the picture. */
  availabilityPrice?: string;
  /**
   * Forms the picture's key together with `imageVersion`, so a change of either mounts a new
   * picture instead of updating the old one.
   */
  imageValue?: string;
  imageVersion?: string | number;
  style?: StyleProp<ImageStyle>;
}

/** The picture of a line whose addresses the caller knows. */
export function CartLineItemImageComponent(props: Props) {
  const { formedImageURI = '', noImage = '', imageValue = '', imageVersion = '' } = props;
  return (
    <VynImage
      key={`${imageValue}${imageVersion}`}
      source={{ uri: formedImageURI }}
      altImageSource={{ uri: noImage }}
      resizeMode="contain"
      style={[styles.box, props.availabilityPrice === 'false' && styles.dimmed, props.style]}
      accessibilityLabel={translate('cartLineItemImage')}
      {...hiddenFromReaders}
    />
  );
}

interface ProductProps {
  /**
   * No more than the name and the content is read, which lets a suggested product stand in for a
   * basket line.
   */
  item: Pick<BasketItem, 'imageName'> & { content?: object };
  /** For a screen that has an option of its own; otherwise as in the cart. */
  prefersContent?: boolean;
  style?: StyleProp<ImageStyle>;
}

/** The picture of a line's product, or of one that the cart suggests. */
export function CartLandingProductImage({ item, prefersContent, style }: ProductProps) {
  const { imageName, content } = item;
  const isFromContent = useTenantValue('componentOptions.app.global.getImageFromContent', false);
  const tenantId = useTenantValue('tenantId', '');
  const version = useTenantValue('imageVersion', '1.0');
  const bucket = useSelector(selectBucketSize);
  const imageData: ProductContent = content ?? {};
  // `prefersContent` overrules the tenant's option both ways: false keeps to the built address
  // even where the option is on, and only a missing value falls back to the option. Content
  // without a main image ends at the built address too.
  if ((prefersContent ?? isFromContent) && imageData.image?.mainImage) {
    return (
      <VynProductImage
        screenName={tabNavigation.Cart}
        imageData={imageData}
        imageHeight={150}
        imageWidth={200}
        imageStyle={[styles.box, style]}
        backgroundImageStyle={[styles.box, style]}
      />
    );
  }
  // A missing list, an empty list and an empty name all end in `noImageVal`, so the address has a
  // picture name in each case.
  const name = imageName?.[0]?.value || noImageVal;
  // Folder and version are optional because the fallback picture is asked for without them.
  const uriOf = (picture: string, folder = '', of: string | number = '') =>
    createImageUri(imageEndPointURL(), tenantId, folder, picture, imageType, itemsImage, of);
  return (
    <CartLineItemImageComponent
      formedImageURI={uriOf(name, bucket, version)}
      noImage={uriOf(noImageVal)}
      imageValue={name}
      imageVersion={version}
      style={style}
    />
  );
}

/**
 * The box sizes are worked out once, when the module loads. Hiding the overflow lets the rounded
 * corners cut the picture.
 */
const styles = StyleSheet.create({
  box: { width: scaledWidth(104), height: scaledWidth(79), borderRadius: 5, overflow: 'hidden' },
  dimmed: { opacity: 0.5 },
});
