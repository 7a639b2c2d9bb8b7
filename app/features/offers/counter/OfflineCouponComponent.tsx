/*
 * Shows the counter coupons and takes one from choice to use. The list, its loading state and the
 * selected id live in the slice; the opened details and the last failure are local. An unlimited
 * coupon is redeemed at the press, while another is first selected, which opens the question, and
 * redeemed on confirmation. Both paths meet in `putToUse`.
 */
import { useEffect, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { offlineCouponAnalytics } from '@/analytics';
import { renderLoginBanner } from '@/components/buttons/renderLoginBanner';
import { useAttempt } from '@/components/hooks/useAttempt';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { contentfulActions } from '@/content/keyedPages/slice';
import { getOfflineCouponLoginBannerUseCase } from '@/content/keyedPages/storedContent';
import { currentState } from '@/domain/selectors';
import { Question } from '@/features/basket';
import type { OfflineCoupon } from '@/records/offlineCoupon';
import { OFFLINE_COUPONS_CONTENT } from '@/store/actionTypes';
import { answerTo } from '@/store/answerTo';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { getOfflineCouponsAction, redeemOfflineCoupon, setSelectedCoupon } from '../actions';
import { offersStyles } from '../card/offersStyles';
import { EmptyNote } from '../card/pieces';
import { PromosDetailsModal } from '../card/PromosDetailsModal';
import type { SignIn } from '../list/useSignIn';
import { isUnlimited } from '../rules/counterCoupons';
import { selectOfflineCoupons } from '../slice';
import { CounterCouponCard } from './CounterCouponCard';

interface Props {
  signIn: SignIn;
  /**
   * Optional: without it a successful redemption opens nothing.
   */
  setShowCartContent?: (isShown: boolean) => void;
}

/** The coupons that are shown at the counter. */
export function OfflineCouponComponent({ signIn, setShowCartContent }: Props) {
  const dispatch = useDispatch();
  const { enableGuestGeneralCoupon, loginToDisplayCouponBannerStyle } =
    useTenant().componentOptions.coupons;
  const loggedIn = useSelector(selectIsLoggedIn);
  const { isLoading, hasListFailed, couponsList, selectedCouponId } =
    useSelector(selectOfflineCoupons);
  const { bannerHeaderTextMobile, bannerButtonText } = useSelector(
    getOfflineCouponLoginBannerUseCase,
  );
  const [detailed, setDetailed] = useState<OfflineCoupon>();
  // A translation key, not a text; it is translated when drawn.
  const [failure, setFailure] = useState<string>();
  const { run } = useAttempt();

  // `loggedIn` is a dependency, so the list is fetched again after a login or logout. The cleanup
  // runs before each such fetch and on leaving, and clears the selection; otherwise the question
  // would stand open on return, since the id lives in the store.
  useEffect(() => {
    dispatch(getOfflineCouponsAction());
    return () => void dispatch(setSelectedCoupon(''));
  }, [loggedIn, dispatch]);
  // Asks for the page whose banner texts the selector above reads.
  useEffect(() => {
    const query = { content_type: 'offlineCouponPage', 'fields.title': OFFLINE_COUPONS_CONTENT };
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query }));
  }, [dispatch]);

  const unselect = () => dispatch(setSelectedCoupon(''));
  // Clearing the selection first closes the question before the wait begins. The id comes in as a
  // parameter, so it isn't lost with the selection, and an earlier failure disappears as the new
  // attempt starts.
  const putToUse = (couponId: string) =>
    void run(async () => {
      unselect();
      setFailure(undefined);
      const used = await answerTo(dispatch, redeemOfflineCoupon({ couponId }));
      if (used.ok) return setShowCartContent?.(true);
      // Read again after the answer, because this render's `couponsList` dates from before the
      // attempt. A code still listed gives 'couponNotUsed', one that has gone gives
      // 'couponUsedBefore'.
      const { couponsList: listed } = selectOfflineCoupons(currentState());
      const isListed = listed.some(({ couponCode }) => couponCode === couponId);
      // Without a response a pop-up has already said that the outcome is unknown.
      if (used.response !== null) setFailure(isListed ? 'couponNotUsed' : 'couponUsedBefore');
    });
  // With `enableGuestGeneralCoupon`, a guest gets a button that leads to the sign-in instead of
  // the redemption. The coupon's own button text counts only without that setting, and an empty
  // one gives way to the general text.
  function buttonOf(coupon: OfflineCoupon) {
    if (enableGuestGeneralCoupon && !loggedIn) {
      return {
        text: translate('logInToUseCoupon'),
        disabled: signIn.disabled,
        onPress: signIn.goToSignIn,
      };
    }
    return {
      text: (!enableGuestGeneralCoupon && coupon.button) || translate('useCoupon'),
      // The use is logged at the press, before any answer, so a coupon whose question is later
      // cancelled is logged as well.
      onPress() {
        if (isUnlimited(coupon)) putToUse(coupon.couponCode);
        else dispatch(setSelectedCoupon(coupon.couponCode));
        offlineCouponAnalytics(true, coupon);
      },
    };
  }

  // Stands after all the hooks, since React needs the same hooks in the same order on each render.
  if (isLoading)
    return (
      <ActivityIndicator
        size="large"
        color={colors.RED}
        style={styles.spinner}
        aria-label={translate('loading')}
      />
    );
  // Both texts are handed on or neither, so the banner isn't given a header from the content
  // without its button text.
  const bannerTexts =
    bannerHeaderTextMobile && bannerButtonText
      ? { bannerHeaderText: bannerHeaderTextMobile, bannerButtonText }
      : {};
  // The retry notice needs both a failed load and an empty list: coupons that are still in the
  // slice stay on screen instead. The question's visibility hangs on the selected id alone, so
  // confirming, cancelling and closing all hide it by clearing that id.
  return (
    <View style={[offersStyles.column, styles.list]}>
      {loginToDisplayCouponBannerStyle &&
        !loggedIn &&
        renderLoginBanner({ ...bannerTexts, ...signIn, viewCustomStyle: styles.banner })}
      {failure && (
        <View style={offersStyles.inset}>
          <InlineAlertComponent type="error" message={translate(failure)} />
        </View>
      )}
      {couponsList.length === 0 &&
        (hasListFailed ? (
          <View style={offersStyles.inset}>
            <RetryNotice
              text={translate('couponsNotLoaded')}
              onRetry={() => dispatch(getOfflineCouponsAction())}
              testID="btn-retryOfflineCoupons"
            />
          </View>
        ) : (
          <EmptyNote text={translate('noCouponsAvailableMessage')} testID="txt-noOfflineCoupons" />
        ))}
      {couponsList.map((coupon) => (
        <CounterCouponCard
          key={coupon.couponCode}
          coupon={coupon}
          selectedCouponId={selectedCouponId}
          isGeneral={enableGuestGeneralCoupon}
          button={buttonOf(coupon)}
          onDetails={() => setDetailed(coupon)}
        />
      ))}
      <Question
        isVisibleModal={selectedCouponId !== ''}
        text={translate('redeemConfirmationMessage')}
        submitText={translate('confirmRedeem')}
        cancelText={translate('cancelRedeem')}
        submitConfirmation={() => putToUse(selectedCouponId)}
        cancelConfirmation={unselect}
        shouldCloseModal
        closeModal={unselect}
        submitTestID="btn-confirmRedeem"
      />
      {detailed && (
        <PromosDetailsModal
          offlineCouponDescription={detailed.description}
          onRequestClose={() => setDetailed(undefined)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingTop: 8 },
  spinner: { padding: 64 },
  banner: { alignSelf: 'stretch', marginTop: 0 },
});
