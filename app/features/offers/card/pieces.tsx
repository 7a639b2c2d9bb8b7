/*
 * Draws two pieces for offer lists: a coupon's picture and a note for an empty list. The picture's
 * address is put together from the tenant's settings, the bucket size in the store and the image
 * name in the coupon.
 */
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { useSelector } from 'react-redux';

import { imageEndPointURL } from '@/api/endpoints';
import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { OSCouponDataModel } from '@/records/coupon';
import { selectBucketSize } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { createImageUri, itemsImage, noImageVal } from '@/utils/cms/imageUri';

import { offersStyles } from './offersStyles';

interface PictureProps {
  coupon: OSCouponDataModel;
  /**
   * The key of the tenant option that holds the folder, so one coupon can have different pictures
   * on a card and in its details.
   */
  folder: 'cardImagePath' | 'detailsImagePath';
  style: StyleProp<ViewStyle>;
}

export function DealPicture({ coupon, folder, style }: PictureProps) {
  const { tenantId, imageVersion = '1.0', componentOptions } = useTenant();
  const options = componentOptions.app.coupons;
  const bucketSize = useSelector(selectBucketSize);
  const base = imageEndPointURL();
  // A coupon without details or images gives an empty name. The address is still built and handed
  // on beside the alternative source.
  const name = coupon.promotionDetails?.image?.[0]?.value ?? '';
  const bucket = options.useBucketSize ? bucketSize : '';
  const uri = createImageUri(
    base,
    tenantId,
    bucket,
    name,
    options.imageType,
    options[folder],
    imageVersion,
  );
  // With the address as key, React mounts a new picture when it changes, so no state of the former
  // one carries over.
  return (
    <VynImage
      key={uri}
      source={{ uri }}
      altImageSource={{ uri: createImageUri(base, tenantId, '', noImageVal, '.jpg', itemsImage) }}
      resizeMode="cover"
      style={style}
      {...hiddenFromReaders}
    />
  );
}

/** Stands where a list has nothing to show. */
export const EmptyNote = ({ text, testID }: { text: string; testID: string }) => (
  <View style={[offersStyles.card, styles.empty]} testID={testID}>
    <Txt look="heading" tone="white" isCentred>
      {text}
    </Txt>
  </View>
);

const styles = StyleSheet.create({
  empty: { alignSelf: 'stretch', marginHorizontal: 20, padding: 32, backgroundColor: colors.RED },
});
