/*
 * Draws a marketing card as a coupon to be redeemed online or in store. The coupon's texts,
 * picture and dates come from the card's `extras`, and a press only reports the chosen way to the
 * parent. After the expiry a disabled button replaces both choices.
 */
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { Ribbon } from '@/content/coupons/Ribbon';
import type { ContentCard } from '@/platform/marketing';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { withBreaks } from '@/utils/language/texts';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';

import { cardSizes, offersStyles } from '../card/offersStyles';

/**
 * Each value is also the translation key of its button's text.
 */
export type RedeemAction = 'redeemOnline' | 'redeemInStore';

interface Props {
  card: ContentCard;
  handleRedeemPress: (action: RedeemAction) => void;
}

export function RedemptionCard({ card, handleRedeemPress }: Props) {
  const { app } = useTenant().componentOptions;
  // The two dates have separate tasks: `expiryDate` is only displayed, '31-12-2030' as
  // '31/12/2030', and left blank when empty, while `expiredDate` decides about the buttons. It has
  // no default: `Number(undefined)` is NaN, and a comparison with NaN is false, so a card without
  // that date shows as expired.
  const {
    imageUrl = '',
    couponName,
    couponDescription = '',
    expiryDate = '',
    expiredDate,
  } = card.extras ?? {};
  const { width, picture } = cardSizes.page;
  // `expiredDate` must be in the unit of `nowInEpoch`. The comparison is strict, so the card is
  // expired from that very moment on, and it is made on rendering: with no timer here, a card on
  // screen changes at its next render.
  return (
    <View style={[offersStyles.card, { width }]} testID={`hub-${card.id}`}>
      {Boolean(couponName) && <Ribbon text={couponName} testID="txt-promoHeader" />}
      <VynImage
        source={{ uri: imageUrl }}
        resizeMode="cover"
        style={[offersStyles.picture, { height: picture }]}
        {...hiddenFromReaders}
      />
      <View style={[offersStyles.words, styles.words]}>
        <Txt look="heading" numberOfLines={2} aria-label={couponDescription}>
          {withBreaks(couponDescription)}
        </Txt>
        <Txt look="detail" tone="grey" numberOfLines={2}>
          {expiryDate && `${translate(app.coupons.validToText)} ${expiryDate.replaceAll('-', '/')}`}
        </Txt>
      </View>
      <View style={offersStyles.actions}>
        {DayJsUtil.nowInEpoch() < Number(expiredDate) ? (
          <>
            <ActionButton
              text={translate('redeemOnline')}
              isMain
              style={styles.filled}
              onPress={() => handleRedeemPress('redeemOnline')}
              testID="redeemOnlineCoupon"
            />
            <ActionButton
              text={translate('redeemInStore')}
              style={styles.outlined}
              onPress={() => handleRedeemPress('redeemInStore')}
              testID="redeemInStoreCoupon"
            />
          </>
        ) : (
          <ActionButton
            text={translate('redemptionCouponExpired')}
            isMain
            disabled
            onPress={() => undefined}
            testID="redemptionCouponExpired"
          />
        )}
      </View>
    </View>
  );
}

/**
 * `words` comes after the shared style of that name and adds only the bottom padding.
 */
const styles = StyleSheet.create({
  words: { paddingBottom: 16 },
  filled: { backgroundColor: colors.SAFE_GREEN, borderColor: colors.SAFE_GREEN },
  outlined: { borderColor: colors.SAFE_GREEN },
});
