/*
 * Words and draws what screens say about promotions: bill rows for gift cards and vouchers, a
 * warning with an optional link, a question before removal and a free delivery banner.
 * `getCouponType` supplies the wording that `cardTitle` and the bill rows share. None of the
 * pieces keeps state: removing a code, hiding the sheet and emptying the cart go back to the
 * caller through callbacks. The warning's link is the one place that navigates by itself.
 */
import { StyleSheet, View } from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { useAnnouncement } from '@/components/messages/useAnnouncement';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { POINT_PONTA } from '@/config/appConstants/payments';
import type { PaymentDiscountLine } from '@/records/basket';
import type { OrderPlace } from '@/records/place';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { convertCurrency } from '../money';
import type { AppliedEntry } from '../rules/giftCards';
import { PriceRow } from './PriceRow';
import { Question } from './Question';

/* What the cart, the offers and past orders say about promotions alike. */

export function getCouponType(type: string): string {
  // A type that matches none of the three gives an empty text, not the raw type.
  if (type === 'GIFTCARD') return translate('giftCard');
  if (type === POINT_PONTA) return translate('pontaDetails');
  return type === 'VOUCHER' ? translate('voucher') : '';
}

/** A gift card, voucher or points card as a row of a bill. */
export const cardTitle = ({
  type,
  paymentDiscountCode: code,
}: Pick<PaymentDiscountLine, 'type' | 'paymentDiscountCode'>): string =>
  code ? `${getCouponType(type)} (${code})` : getCouponType(type);

/**
 * A single entry and a list are treated alike: the value is wrapped in an array and flattened by
 * one level, and leaving it out gives no rows. The minus sign is put before the formatted amount,
 * so `discountValue` is a positive number for a discount.
 */
interface AppliedProps {
  coupons?: AppliedEntry | AppliedEntry[];
  /**
   * Decides alone whether the rows get a remove button; `removeCoupon` without it has no effect.
   */
  editable?: boolean;
  /**
   * Receives the code and type of the pressed row. The code is also the row's key, so it must be
   * unique within the list.
   */
  removeCoupon?: (code: string, type: string) => void;
}

/** The gift cards and vouchers that pay for an order. */
export const AppliedCouponsComponent = ({ coupons = [], editable, removeCoupon }: AppliedProps) =>
  [coupons]
    .flat()
    .map(({ code, couponType, discountValue }) => (
      <PriceRow
        key={code}
        label={`${getCouponType(couponType)} (${code})`}
        value={`-${convertCurrency(discountValue)}`}
        onRemove={editable ? () => removeCoupon?.(code, couponType) : undefined}
        testID="txt-couponType"
        valueTestID="txt-appliedDiscount"
      />
    ));

interface ToastProps {
  /**
   * Spoken with the translated word for an alert in front, both as the announcement and as the
   * label of the text.
   */
  toastMessage: string;
  /** With a link that leads to another order type. */
  underlineMessage?: boolean;
  /**
   * The words of the link, drawn only together with `underlineMessage`.
   */
  underlineSubMessages?: string;
  /**
   * Handed on unchanged to the popup that selects an order type.
   */
  geolocationResult?: OrderPlace[];
  /**
   * Only the number of lines matters: none, or no list at all, lets the link open the popup.
   */
  foodLines?: readonly unknown[];
  /** The link empties a filled cart, so the caller asks first. */
  setClearCart?: (isAsked: true) => void;
}

/** A warning about a promotion. */
export function PromosToast(props: ToastProps) {
  const { toastMessage, geolocationResult, foodLines = [] } = props;
  function navigateToModalSelectOrderType() {
    // With even one line in the basket the popup stays closed and the caller is told instead;
    // opening it after the customer agrees is then the caller's task.
    if (foodLines.length > 0) props.setClearCart?.(true);
    else navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType, { geolocationResult });
  }
  const spoken = `${translate('alert')} ${toastMessage}`;
  useAnnouncement(spoken, { isNewsAtFirst: false });
  return (
    <View style={[styles.box, styles.warning]}>
      <VynImage source={Images.pdpError} {...hiddenFromReaders} />
      <View style={styles.texts}>
        <Txt look="detail" accessibilityLabel={spoken} testID="txt-viewDetailsReviewCondition">
          {toastMessage}
        </Txt>
        {props.underlineMessage && (
          <Txt
            look="detail"
            tone="grey"
            role="button"
            onPress={navigateToModalSelectOrderType}
            style={styles.link}
            testID="txt-viewDetailsUnderlineMessage"
          >
            {props.underlineSubMessages}
          </Txt>
        )}
      </View>
    </View>
  );
}

interface RemovalProps {
  isRemovePromoModal?: boolean;
  /**
   * Tied to cancelling. Confirming is tied to `removePromoCode` alone, so that callback has to see
   * to hiding the sheet.
   */
  hideModal: () => void;
  removePromoCode?: () => void;
}

/**
 * Has no title, so the question itself names the sheet for screen readers.
 */
export const RemovePromosModal = (props: RemovalProps) => (
  <Question
    isVisibleModal={props.isRemovePromoModal}
    picture={Images.cartError}
    text={translate('promosRemoveConfirmation')}
    cancelText={translate('cancel')}
    submitText={translate('yes_Remove')}
    cancelConfirmation={props.hideModal}
    submitConfirmation={props.removePromoCode}
  />
);

/**
 * Takes no props and checks nothing: the caller decides whether delivery is free.
 */
export const FreeDeliveryBanner = () => (
  <View style={[styles.box, styles.good]}>
    <VynImage source={Images.deliveryScooter} svgWidth={63} svgHeight={49} {...hiddenFromReaders} />
    <Txt look="name" tone="green" style={styles.words}>
      {translate('freeDeliveryHeader')}
    </Txt>
  </View>
);

/**
 * `box` is shared by the warning and the banner, which add only their background. The link's 24 of
 * vertical padding less its 20 of negative margin adds just 4 to the height of the warning.
 */
const styles = StyleSheet.create({
  box: { flexDirection: 'row', alignItems: 'center', gap: 12, padding: 12, borderRadius: 4 },
  warning: { backgroundColor: colors.LIGHT_YELLOW },
  good: { backgroundColor: colors.GREEN_VIEW_BACKGROUND },
  texts: { flex: 1 },
  words: { flexShrink: 1 },
  // Tall enough for a finger, without making the box taller than its words need.
  link: { marginTop: -8, marginBottom: -12, paddingVertical: 12, textDecorationLine: 'underline' },
});
