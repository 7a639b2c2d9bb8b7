/*
 * Draws a coupon as a card that unfolds to its description, a redeem button and its terms. The
 * parent decides whether it is open, whether it is in the cart and which error it shows, and it
 * handles the redeeming. The card itself keeps a clock for coupons with a timer and remembers
 * whether the terms are shown. An expired coupon that has both timer and picture draws nothing.
 */
import { useEffect, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { imageEndPointURL } from '@/api/endpoints';
import { stateForReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { Icon } from '@/components/pictures/Icon';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { imageType } from '@/config/appConstants';
import { dealText } from '@/domain/coupons/texts';
import type { OSCouponDataModel } from '@/records/coupon';
import { CartLineItemImageComponent } from '@/features/basket';
import { selectBucketSize } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { createImageUri, itemsImage, noImageVal, offersImage } from '@/utils/cms/imageUri';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';

import { bannerOf, getTimeString } from '../rules/coupons';
import { Alert, layout } from './parts';

/**
 * Gives the seconds left, and ticks while counting is on and the end has not passed. With an end
 * of 100 and a start at 98 it returns 2, 1, 0 and then -1, when `goesOn` turns false and the
 * cleanup stops the timer. Without counting the result stays as it was at the first render.
 */
function useSecondsUntil(end: number, isCounting: boolean): number {
  const [now, setNow] = useState(() => DayJsUtil.nowInEpoch());
  const goesOn = isCounting && now <= end;
  // Depends on `goesOn` rather than on `now`, so one interval lives through all the ticks instead
  // of being replaced every second. Each tick reads the clock afresh, so a late tick does not add
  // up to an error.
  useEffect(() => {
    if (!goesOn) return;
    const timer = setInterval(() => setNow(DayJsUtil.nowInEpoch()), 1000);
    return () => clearInterval(timer);
  }, [goesOn]);
  return end - now;
}

/**
 * A coupon without an image name falls back to noImageVal for its main address. The separate
 * noImage address is built without a bucket and from the items' pictures, not the offers'.
 */
function OfferPicture({ name = noImageVal }: { name?: string }) {
  const { tenantId, imageVersion = '1.0' } = useTenant();
  const bucket = useSelector(selectBucketSize);
  return (
    <CartLineItemImageComponent
      formedImageURI={createImageUri(
        imageEndPointURL(),
        tenantId,
        bucket,
        name,
        imageType,
        offersImage,
        imageVersion,
      )}
      noImage={createImageUri(imageEndPointURL(), tenantId, '', noImageVal, imageType, itemsImage)}
      imageValue={name}
      imageVersion={imageVersion}
    />
  );
}

interface Props {
  coupon: OSCouponDataModel;
  isInCart: boolean;
  isOpen: boolean;
  /**
   * Shown under the redeem button, thus visible just while the card is open.
   */
  error?: string;
  onToggle: () => void;
  onRedeem: () => void;
}

/** A coupon to redeem. One with a picture and a countdown goes when its time is up. */
export function OfferCard({ coupon, isInCart, isOpen, error, onToggle, onRedeem }: Props) {
  const {
    title,
    description,
    image,
    cardType,
    customProperties,
    conditions = [],
  } = coupon.promotionDetails ?? {};
  const { text, hasTimer = false } = bannerOf(customProperties);
  // A coupon without an end counts as ending at 0, which is long past: with a timer and a picture
  // it is not drawn at all.
  const secondsLeft = useSecondsUntil(coupon.endDateTime ?? 0, hasTimer);
  // Kept outside the unfolded part, so terms that were shown appear again when the card is folded
  // and reopened.
  const [showsTerms, setShowsTerms] = useState(false);
  const hasPicture = cardType === 'image' || cardType === 'image-text';
  // Has to stay below the hooks, since React needs the same hooks on every render. A timed coupon
  // without a picture passes this test and stays on the page after its end.
  if (hasTimer && hasPicture && secondsLeft <= 0) return null;

  // A condition without a text yields an empty array, which flatMap drops; if none is left, the
  // link to the terms is not drawn.
  const terms = conditions.flatMap(({ displayMessage }) => dealText(displayMessage) ?? []);
  // The banner shows the countdown where there is a timer and the coupon's own text otherwise, so
  // a timed coupon's text gives way to the time.
  return (
    <View style={layout.card}>
      <Pressable
        role="button"
        {...stateForReaders({ expanded: isOpen })}
        onPress={onToggle}
        style={[layout.row, styles.head]}
      >
        {hasPicture && <OfferPicture name={image?.[0]?.value} />}
        <View style={layout.fill}>
          {(hasTimer || Boolean(text)) && (
            <View style={[layout.row, styles.banner]}>
              {hasTimer && <Icon source={Images.timer} size={16} />}
              <Txt look="detail" tone="red" style={layout.shrinks}>
                {hasTimer ? getTimeString(secondsLeft) : text}
              </Txt>
            </View>
          )}
          <Txt look="name">{dealText(title)}</Txt>
        </View>
        <Icon source={isOpen ? Images.upArrow : Images.downArrow} size={15} />
      </Pressable>
      {isOpen && (
        <>
          <Txt look="detail" tone="grey">
            {dealText(description)}
          </Txt>
          <ActionButton
            text={isInCart ? translate('inCart') : translate('redeem')}
            onPress={onRedeem}
            isMain
            disabled={isInCart}
            testID="btn-redeemCoupon"
          />
          <Alert message={error} />
          {terms.length > 0 && (
            <TextLink
              text={translate('termsAndCondition')}
              onPress={() => setShowsTerms(!showsTerms)}
              testID="btn-couponTerms"
            />
          )}
          {showsTerms &&
            terms.map((term) => (
              <Txt key={term} look="detail" tone="grey">
                • {term}
              </Txt>
            ))}
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({ head: { minHeight: 44 }, banner: { gap: 4 } });
