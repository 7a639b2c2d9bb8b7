/*
 * Shows the promotions around the cart: links to the offers and the menu, a card for a coupon in
 * the basket, a summary of the coupons that count, and a campaign banner. Everything is read from
 * tenant options, content and the store; removing a coupon is left to the caller. One selector
 * decides whether a guest has to sign in first, and card and summary both follow it, so a coupon
 * is not summed up as applied while its card asks for a sign-in.
 */
import { Pressable, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { LoginManager } from '@/auth/LoginManager';
import { hiddenFromReaders } from '@/components/accessibility';
import { LiveText } from '@/components/messages/LiveText';
import { Icon } from '@/components/pictures/Icon';
import { VynImage } from '@/components/pictures/VynImage';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { IS_REGISTER_USER } from '@/config/appConstants';
import { dealText } from '@/domain/coupons/texts';
import { isApplied, selectCart, selectCouponState } from '@/features/basket';
import type { DiscountLine } from '@/records/basket';
import { stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { reasonsOf } from '../rules/coupons';
import { layout } from './parts';

/**
 * The option is read at the press and not when the module loads, so it follows the tenant in use
 * by then. Where it is not set, the older `OfferDeal` route is taken.
 */
const navigateToCoupons = () =>
  navigation.navigate(
    tenantOption('showRevampedRewards', false) ? stackNavigation.Promos : stackNavigation.OfferDeal,
  );

export const openMenu = () => navigation.navigate(tabNavigation.Order);

/** Whether promotions wait until the guest signs in. They do not where invalid ones are taken out. */
export const selectMustSignIn = (state: RootState): boolean => {
  const { app, cartPage } = state.tenantReducer.componentOptions;
  // For a guest, the first option on and the second off gives true. With both on it is false, and
  // the guest's coupons are judged like anybody's.
  const waits = app.cart.showPromosAndRewardSigInNotMet && !cartPage.validateRemoveCoupon;
  return waits && !selectIsLoggedIn(state);
};

/**
 * Later styles win here: the row's gap of 12 replaces the card's 8, and `slim` cuts the padding
 * above and below from 12 to 2 while the sides keep 12.
 */
export const OffersBanner = () => (
  <View style={[layout.card, layout.row, styles.slim]}>
    <Icon source={Images.discount} size={20} />
    <Txt look="name" style={layout.fill}>
      {translate('cartOffersDeals')}
    </Txt>
    <TextLink
      text={translate('cartViewAll')}
      onPress={navigateToCoupons}
      testID="btn-cartViewAll"
    />
  </View>
);

/** The ways to more food and to the offers. */
export function BackToMenu() {
  const { app, cartPage } = useTenant().componentOptions;
  const { showAddMoreMenuBtn, offersAndDealsLinkText, navigateToPromosTab } = app.cart;
  // The banner takes the place of both links, so no way back to the menu is drawn here in that
  // case.
  if (showAddMoreMenuBtn) return <OffersBanner />;
  // The offers link needs a text as well as its option. `Boolean` matters: an empty string left in
  // the JSX would be rendered outside a text element, which React Native does not allow.
  return (
    <View style={[layout.between, styles.links]}>
      <TextLink text={translate('backtomenu')} onPress={openMenu} testID="txt-backToMenu" />
      {Boolean(offersAndDealsLinkText) && cartPage.cartShowSeeAllCouponsLink && (
        <TextLink
          text={translate(offersAndDealsLinkText)}
          onPress={
            navigateToPromosTab
              ? () => navigation.navigate(tabNavigation.Promos)
              : navigateToCoupons
          }
          testID="txt-offersAndDealsLink"
        />
      )}
    </View>
  );
}

/**
 * Translation keys by coupon state. The type is partial, so a state that is not listed gives
 * undefined and the reader has to bring a fallback.
 */
const fates: Partial<Record<string, string>> = {
  givenAway: 'couponFateGivenAway',
  spent: 'couponFateSpent',
  ended: 'couponFateEnded',
};

/** A coupon in the basket, and what it still needs. */
export function PromotionCard({ line, onRemove }: { line: DiscountLine; onRemove: () => void }) {
  const { hideProductBasedPromoCoupon } = useTenant().componentOptions.cartPage;
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const mustSignIn = useSelector(selectMustSignIn);
  const fate = useSelector((state: RootState) => selectCouponState(state, line.couponCode));
  // True only if the coupon names at least one product; an empty `itemPromo` counts as none.
  const goesWithProduct = hideProductBasedPromoCoupon && Boolean(line.itemPromo?.length);
  // While the guest has to sign in, even a coupon that the basket applies is treated as unmet.
  const isUnmet = mustSignIn || !isApplied(line);
  // A product's coupon that counts gets no card. An unmet one does, to give the reasons, but
  // without the link to remove it. This has to stay below the hooks, which must run on every
  // render.
  if (goesWithProduct && !isUnmet) return null;

  const title = dealText(line.title) ?? '';
  // Empty reasons are dropped first, because the length decides what follows. With none left and
  // no sign-in needed, the fate is shown instead: 'spent' gives `couponFateSpent`, an unlisted
  // state `couponFateUnknown`. Where a sign-in is needed the list may stay empty, as the sign-in
  // line already explains it.
  const given = reasonsOf(line).filter(Boolean);
  // A voucher whose conditions are all met and that still does not count is no longer the member's.
  const reasons =
    given.length > 0 || mustSignIn ? given : [translate(fates[fate] ?? 'couponFateUnknown')];
  // Undefined where the line has no conditions, which counts as no. It matters to guests only: a
  // customer who is logged in is not sent to sign in again.
  const isForMembers = line.promoConditionStatus?.some(({ name }) => name === IS_REGISTER_USER);
  return (
    <View style={[layout.card, styles.slim, isUnmet ? styles.unmet : styles.met]}>
      <View style={[layout.row, styles.head]}>
        <Icon source={Images.promoTag} size={20} />
        <Txt look="name" role="heading" aria-level={2} style={layout.fill}>
          {title}
        </Txt>
        {!goesWithProduct && (
          <TextLink
            text={translate('cartRemove')}
            label={`${translate('cartRemove')} ${title}`}
            onPress={onRemove}
            testID="btn-removePromo"
          />
        )}
      </View>
      {isUnmet && (
        <View style={styles.conditions}>
          <LiveText look="detail">{translate('promosUnmetMessage')}</LiveText>
          {reasons.map((reason) => (
            <LiveText key={reason} look="detail" tone="grey">
              • {reason}
            </LiveText>
          ))}
          {(mustSignIn || (!isLoggedIn && isForMembers)) && (
            <View>
              <Txt look="detail" tone="grey">
                • {translate('notSignedIn')}
              </Txt>
              <TextLink
                text={`${translate('signIn')} / ${translate('signUp')}`}
                onPress={() => LoginManager.launchAuthSignIn()}
                testID="btn-promoSignIn"
              />
            </View>
          )}
        </View>
      )}
    </View>
  );
}

/** The coupons that count, named in the price card. */
export function AppliedPromotions() {
  const { promosTitle } = useTenant().componentOptions.app.coupons;
  // The filter stands outside the selector on purpose: it makes a new array each time, and a
  // selector returning that would cause needless renders. A basket without discount lines counts
  // as having none applied.
  const applied = useSelector(selectCart).cartData.discountLines?.filter(isApplied) ?? [];
  // The hook has to come first in this condition. Behind `applied.length === 0 ||` it would be
  // skipped on some renders, and React needs the same hooks in the same order each time.
  if (useSelector(selectMustSignIn) || applied.length === 0) return null;
  return (
    <View style={[layout.card, layout.row, styles.met]}>
      <Icon source={Images.promoTag} size={20} />
      <View style={layout.fill}>
        <Txt look="name">{translate(promosTitle)}</Txt>
        <Txt look="detail" tone="grey">
          {applied.map(({ title }) => dealText(title)).join(', ')}
        </Txt>
      </View>
    </View>
  );
}

export function CampaignComponent() {
  const banner = useSelector((state: RootState) => state.contentReducer?.response?.smartBanner);
  // Content that is not loaded, has no banner, or does not list the cart among its pages shows
  // nothing.
  if (!banner?.pages?.includes(tabNavigation.Cart)) return null;
  const params = {
    externalurl: banner.externalUrl,
    hideheader: true,
    redirectRoute: tabNavigation.Cart,
  };
  // Without an external URL the picture still appears, but cannot be pressed. The image is hidden
  // from screen readers because the link's label already speaks for it.
  return (
    <Pressable
      role="link"
      accessibilityLabel={translate('cartCampaign')}
      disabled={!banner.externalUrl}
      onPress={() => navigation.navigate(stackNavigation.WebGenericComponent, params)}
      testID="smartBanner"
    >
      <VynImage
        source={{ uri: cmsPictureUri(banner.bannerImage?.fields?.file?.url) }}
        resizeMode="cover"
        style={styles.banner}
        {...hiddenFromReaders}
      />
    </Pressable>
  );
}

/**
 * `met` or `unmet` must come after `layout.card` in a style list to replace its background;
 * `unmet` also sets the card's gap of 8 to 0. The negative margin of `links` draws the neighbours
 * 12 closer on both sides.
 */
const styles = StyleSheet.create({
  slim: { paddingVertical: 2 },
  links: { marginVertical: -12 },
  head: { minHeight: 44 },
  met: { backgroundColor: colors.GREEN_VIEW_BACKGROUND },
  unmet: { gap: 0, backgroundColor: colors.YELLOW_ERROR_BACKGROUND },
  conditions: { paddingBottom: 8 },
  banner: { width: '100%', height: 130, borderRadius: 8, overflow: 'hidden' },
});
