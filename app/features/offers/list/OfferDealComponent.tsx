/*
 * Puts the title, the tabs and the content of the chosen tab together, as a full page or as a
 * strip within another page. The deals and the sign-in handling are obtained once here and handed
 * down, so the list and the count beside the title rest on the same data. Going the other way, the
 * online list reports which card is in view, and that position feeds the count. Signed-out
 * customers get a sign-in link in place of content they may not see.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { BrandMark } from '@/components/pictures/BrandMark';
import { Txt } from '@/components/texts/Txt';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { toggleOfflineCouponTab } from '../actions';
import type { Host } from '../card/useDealCard';
import { OfflineCouponComponent } from '../counter/OfflineCouponComponent';
import { RedemptionHub } from '../hub/RedemptionHub';
import { ExtendedCouponTabView, type OfferTab, SignInLink } from './blocks';
import { OnlineDeals } from './OnlineDeals';
import { useOffersDeals } from './useOffersDeals';
import { useSignIn } from './useSignIn';

interface Props extends Host {
  /** On the classic promotions page. */
  fromOffers?: boolean;
  /** Opens the host's drawer of counter coupons. */
  setShowCartContent?: (isShown: boolean) => void;
  /**
   * Called by the online list when it falls back to its first cards, since only the host can
   * scroll.
   */
  scrollToTop?: () => void;
}

/** The customer's deals, for the offers pages, the home page and the menu. The host scrolls. */
export function OfferDealComponent(host: Props) {
  const dispatch = useDispatch();
  const { app, coupons, offlineCoupons } = useTenant().componentOptions;
  const loggedIn = useSelector(selectIsLoggedIn);
  const list = useOffersDeals();
  const signIn = useSignIn();
  const [position, setPosition] = useState(1);
  const opensOnCounter = host.fromOffers && app.coupons.showOfflineCouponAsSelectedTab;
  // The starting tab is read on the first render only; a later change of `opensOnCounter` does not
  // move the customer to another tab.
  const [selectedTab, setSelectedTab] = useState<OfferTab>(
    opensOnCounter ? 'offlineCoupon' : 'onlineOrdering',
  );

  // This flag decides whether the promotions page shows its drawer. Strips on other pages, which may be
  // drawn behind that page, must not change it.
  const isStrip = host.isPLP || host.isFromHomeComponent;
  // Runs on mount as well, so a page that opens on the counter's tab sets the flag without a
  // press. The redemption hub sets it too, as everything but the online tab counts.
  useEffect(() => {
    if (!isStrip) dispatch(toggleOfflineCouponTab(selectedTab !== 'onlineOrdering'));
  }, [selectedTab, isStrip, dispatch]);

  function handleTabChange(tab: OfferTab) {
    setSelectedTab(tab);
    // The customer may just have got a deal on another tab, from the redemption hub.
    if (tab === 'onlineOrdering') list.retry();
  }

  // Where `enableGuestGeneralCoupon` is on, a guest gets no tabs and stays on the starting tab; a
  // member gets them whatever that setting says.
  const hasTabs =
    !isStrip &&
    offlineCoupons.showOfflineCoupons &&
    (loggedIn || !coupons.enableGuestGeneralCoupon);
  // Any one of the three is enough. A guest for whom both settings are off gets the sign-in link
  // on the counter's tab.
  const seesCounter =
    loggedIn ||
    coupons.showOfflineCouponsForNonLocalizedUsers ||
    coupons.loginToDisplayCouponBannerStyle;
  // Also the upper limit of the shown position, because a guest's strip ends with a sign-in card
  // that is no deal. With three deals, scrolling to that card reports position 4 and the title
  // still reads "3 / 3".
  const total = list.coupons.length;

  return (
    <View style={[styles.list, host.isPLP && styles.onMenu]} testID="list-offers">
      {!host.isPLP && !app.coupons.hideTopBannerImage && <BrandMark style={styles.mark} />}
      <View style={[styles.titleRow, !isStrip && styles.centred]}>
        <Txt look="heading" aria-level={isStrip ? 2 : 1} testID="txt-promosTitle">
          {translate(app.coupons.promosTitle)}
        </Txt>
        {host.isPLP && total > 0 && (
          <Txt
            look="detail"
            tone="grey"
            testID="txt-plpPromosCount"
          >{`${Math.min(position, total)} / ${total}`}</Txt>
        )}
      </View>
      {hasTabs && (
        <ExtendedCouponTabView selectedTab={selectedTab} setSelectedTab={handleTabChange} />
      )}
      {selectedTab === 'onlineOrdering' && (
        <OnlineDeals {...{ list, host, signIn }} onPosition={setPosition} />
      )}
      {selectedTab === 'offlineCoupon' &&
        (seesCounter ? (
          <OfflineCouponComponent signIn={signIn} setShowCartContent={host.setShowCartContent} />
        ) : (
          <SignInLink {...signIn} />
        ))}
      {selectedTab === 'redemptionHub' &&
        (loggedIn ? <RedemptionHub /> : <SignInLink {...signIn} />)}
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingVertical: 20, gap: 12 },
  onMenu: { paddingTop: 12, paddingBottom: 0, gap: 8 },
  mark: { alignSelf: 'center' },
  titleRow: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingHorizontal: 20,
    gap: 12,
  },
  centred: { justifyContent: 'center' },
});
