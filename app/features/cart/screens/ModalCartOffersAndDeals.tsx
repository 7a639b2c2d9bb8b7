/*
 * Puts a coupon on the basket, either from a typed code or from an offer card. Both ways end in
 * `redeem`, which passes the code to `reedemCoupon`, shows the reason if it is refused and
 * otherwise moves on to the cart. They share one attempt and one error text, and `turnTo` keeps
 * the field and the cards from being in use together. The offers come from the store and are
 * requested when the basket's customer is the one in the token.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { LoginManager } from '@/auth/LoginManager';
import { useAttempt } from '@/components/hooks/useAttempt';
import { Skeleton } from '@/components/loading/Skeleton';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { BRAMLOOP } from '@/config/appConstants';
import { getApplicableCouponsAction, isApplied, isSameCode, selectCart } from '@/features/basket';
import { tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { getCustomerIdFromToken } from '@/utils/customer/customerClaims';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { CodeForm } from '../components/CodeForm';
import { OfferCard } from '../components/OfferCard';

import { addCode, ofBasket, removeCode } from '../requests';
import { reasonsOf } from '../rules/coupons';

/** Answers with why a coupon was not taken. Over the limit, the oldest coupon is removed. */
async function reedemCoupon(code: string): Promise<string | undefined> {
  // A successful answer does not yet mean that the coupon counts, so its own discount line is
  // looked up in the response below.
  const added = await addCode(code);
  if (!added.ok) return translate('cartCouponErrorMessage');
  const lines = added.response.discountLines ?? [];
  const own = lines.find(({ couponCode }) => isSameCode(couponCode, code));
  // The coupon can be on the basket without being applied. It is then taken off again before the
  // customer reads why, and the general message stands in when no reason is given.
  if (own && !isApplied(own)) {
    await removeCode(own.couponCode);
    return reasonsOf(own)[0] || translate('cartCouponErrorMessage');
  }
  // The limit is at least one. With the default of 0, a second line is already too many; with a
  // limit of 2, a third one is.
  const most = tenantOption('componentOptions.coupons.noOfCoupopnAllowed', 0);
  // The new coupon stays and the first line goes, but only if the first two lines are both
  // applied. Otherwise nothing is removed here.
  if (lines.length > Math.max(1, most) && lines.slice(0, 2).every(isApplied))
    await removeCode(lines[0].couponCode);
  // No text means that the coupon was taken; `redeem` relies on this to tell success from refusal.
  return undefined;
}

/** A coupon for the basket, typed or chosen. */
export function ModalCartOffersAndDeals() {
  const dispatch = useDispatch();
  const { signUpEnabled } = useTenant();
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const { applicableCoupons, getCouponLoading, cartData } = useSelector(selectCart);
  const { run, isRunning } = useAttempt();
  const [code, setCode] = useState('');
  const [openCode, setOpenCode] = useState('');
  const [error, setError] = useState('');

  const customerId = cartData.customer?.id;
  // Runs again when the basket gets another customer, so the offers are also requested if the
  // basket is assigned only after this page has opened.
  useEffect(() => {
    if (customerId === getCustomerIdFromToken()) dispatch(getApplicableCouponsAction(ofBasket()));
  }, [dispatch, customerId]);

  /** The field and the cards take turns, so an error belongs to whichever is in use. */
  function turnTo(typed: string, opened: string) {
    setCode(typed);
    setOpenCode(opened);
    setError('');
  }

  // An empty error clears the one from an earlier try. The result arrives after a wait, so the
  // move to the cart also asks `isWanted`, while the error is set either way.
  const redeem = (wanted: string) =>
    run(async (isWanted) => {
      const refusal = await reedemCoupon(wanted);
      setError(refusal ?? '');
      if (!refusal && isWanted()) navigation.navigate(tabNavigation.Cart);
    });

  // With a card open, the field gets an empty error and the text goes to the cards instead.
  // Pressing the open card passes an empty code to `turnTo`, which closes it. The skeleton shows
  // only while no coupon is known, so a reload leaves the present cards in place.
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      <Txt look="heading">{translate('haveADiscountCode')}</Txt>
      <Txt look="detail" tone="grey">
        {translate('oneCouponPerOrder')}
      </Txt>
      <CodeForm
        name={translate('enterCode')}
        code={code}
        error={openCode ? '' : error}
        isBusy={isRunning}
        onChange={(typed) => turnTo(typed, '')}
        onApply={() => void redeem(code.trim())}
      />
      <Txt look="heading" style={styles.offers}>
        {translate('cartOffersForYou')}
      </Txt>
      {!isLoggedIn && (
        <TextLink
          text={translate('SignInToSeeOffers')}
          onPress={() => LoginManager.launchAuthSignIn(signUpEnabled)}
          testID="btn-signInForOffers"
        />
      )}
      {getCouponLoading && applicableCoupons.length === 0 && (
        <Skeleton count={3} height={100} borderRadius={8} />
      )}
      {applicableCoupons
        .filter((coupon) => coupon.code !== BRAMLOOP && !coupon.isCouponHidden)
        .map((coupon) => (
          <OfferCard
            key={coupon.code}
            coupon={coupon}
            isInCart={coupon.isApplied ?? false}
            isOpen={coupon.code === openCode}
            error={error}
            onToggle={() => turnTo('', coupon.code === openCode ? '' : coupon.code)}
            onRedeem={() => void redeem(coupon.code)}
          />
        ))}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  page: { backgroundColor: colors.WHITE },
  content: { gap: 12, padding: 20 },
  offers: { marginTop: 16 },
});
