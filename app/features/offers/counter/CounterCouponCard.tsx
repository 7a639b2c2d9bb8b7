/*
 * Draws one counter coupon with its ribbon, picture, name, details link and the control below.
 * `stateOf` decides from the coupon and the selected id whether the card is faded and whether a
 * button or a loader shows. What a press does is left to the parent, which hands in `button` and
 * `onDetails`.
 */
import { Image } from 'expo-image';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynImage } from '@/components/pictures/VynImage';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { Ribbon } from '@/content/coupons/Ribbon';
import { dealText } from '@/domain/coupons/texts';
import type { OfflineCoupon } from '@/records/offlineCoupon';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { withBreaks } from '@/utils/language/texts';
import { translate } from '@/utils/language/translation';

import { cardSizes, offersStyles } from '../card/offersStyles';
import { stateOf } from '../rules/counterCoupons';

interface Props {
  coupon: OfflineCoupon;
  /**
   * Empty while no coupon is selected.
   */
  selectedCouponId: string;
  /** The general layout: full width, and the picture in its own shape. */
  isGeneral: boolean;
  /**
   * Spread whole onto the button, and used only when `control` is 'button'.
   */
  button: { text: string; disabled?: boolean; onPress: () => void };
  onDetails: () => void;
}

export function CounterCouponCard({
  coupon,
  selectedCouponId,
  isGeneral,
  button,
  onDetails,
}: Props) {
  const { isFaded, control } = stateOf(coupon, selectedCouponId);
  // The label gets this name as it stands, so a screen reader isn't given the form that
  // `withBreaks` makes for the eye.
  const name = dealText(coupon.name) ?? '';
  // Width divided by height, known once the picture has loaded: 600 by 400 gives 1.5, so a picture
  // 300 wide becomes 200 high.
  const [aspectRatio, setAspectRatio] = useState<number>();
  // Before that the height is 0, so the general layout leaves no gap for a picture that is slow or
  // doesn't load. The standard layout has a fixed height and ignores this.
  const ownShape = aspectRatio ? { aspectRatio } : { height: 0 };
  return (
    <View
      style={[
        offersStyles.card,
        isGeneral ? styles.general : styles.standard,
        isFaded && styles.faded,
      ]}
      testID={`coupon-${coupon.couponCode}`}
    >
      {Boolean(coupon.label) && <Ribbon text={coupon.label ?? ''} testID="txt-promoHeader" />}
      <View
        style={[offersStyles.picture, styles.frame, Boolean(coupon.timestamp) && styles.dark]}
        {...hiddenFromReaders}
      >
        <Image
          source={{ uri: cmsPictureUri(coupon.image) }}
          contentFit={isGeneral ? 'contain' : 'cover'}
          onLoad={({ source }) => setAspectRatio(source.width / source.height)}
          style={[
            isGeneral ? ownShape : { height: cardSizes.page.picture },
            Boolean(coupon.timestamp) && styles.inUse,
          ]}
        />
      </View>
      <View style={offersStyles.words}>
        <Txt look="heading" aria-label={name}>
          {withBreaks(name)}
        </Txt>
        <TextLink text={translate('viewdetails')} onPress={onDetails} testID="btn-viewDetails" />
      </View>
      <View style={offersStyles.actions}>
        {control === 'button' && <ActionButton {...button} isMain testID="redeemBtn" />}
        {control === 'loader' && (
          <VynImage source={Images.vynLoaderGif} style={styles.loader} {...hiddenFromReaders} />
        )}
      </View>
    </View>
  );
}

/**
 * `dark` and `inUse` work as a pair on a coupon with a timestamp: at 0.3 opacity the picture lets
 * the dark frame through and looks dimmed, while the texts keep their strength. `faded` weakens
 * the whole card instead. `frame` clips the picture to the rounded corners.
 */
const styles = StyleSheet.create({
  standard: { width: cardSizes.page.width },
  general: {
    alignSelf: 'stretch',
    marginHorizontal: 26,
    borderWidth: 1,
    borderColor: colors.INACTIVE_GRAY,
  },
  faded: { opacity: 0.5 },
  frame: { overflow: 'hidden' },
  dark: { backgroundColor: '#2b2b2b' },
  inUse: { opacity: 0.3 },
  loader: { alignSelf: 'center', width: 44, height: 44 },
});
