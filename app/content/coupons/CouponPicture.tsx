import { type ImageStyle, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { VynImage } from '@/components/pictures/VynImage';
import type { Coupon } from '@/domain/coupons/Coupon';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

import { isRewardCard } from './rules';

interface Props {
  coupon: Partial<Coupon>;
  /** The coupon's own picture. */
  uri?: string;
  /** An address of the CMS: the background that all pictures of a list share. */
  background?: string;
  style?: StyleProp<ViewStyle>;
  /** For a product's picture, which has space around it. A deal's picture fills its frame. */
  productStyle?: StyleProp<ImageStyle>;
}

export function CouponPicture({ coupon, uri = '', background, style, productStyle }: Props) {
  const isReward = isRewardCard(coupon);
  return (
    <View style={[styles.place, style]}>
      {background && (
        <VynImage
          key={background}
          source={{ uri: cmsPictureUri(background) }}
          style={styles.fill}
          {...hiddenFromReaders}
        />
      )}
      <VynImage
        key={uri}
        source={{ uri }}
        style={isReward ? styles.fill : [styles.product, productStyle]}
        resizeMode={isReward ? 'cover' : 'contain'}
        {...hiddenFromReaders}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  place: { alignItems: 'center', justifyContent: 'center', overflow: 'hidden' },
  fill: { position: 'absolute', width: '100%', height: '100%' },
  product: { height: '85%', aspectRatio: 1 },
});
