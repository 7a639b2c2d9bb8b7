/*
 * Draws the online deals together with what the customer's situation calls for: a prompt for a
 * location or sign-in, placeholders while loading, a retry notice or a card for an empty list.
 * Deals, host and sign-in come from the parent; only the paging and the coupon with open details
 * are kept here. One set of cards is built and then placed in a sideways strip or a column. The
 * hooks all stand before the early return for a missing location, and must stay there so that
 * their order is the same on each render.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { Txt } from '@/components/texts/Txt';
import type { OSCouponDataModel } from '@/records/coupon';
import { openDisposition } from '@/features/orderType';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { OffersDealsRenderItem } from '../card/OffersDealsRenderItem';
import { cardSizes, offersStyles } from '../card/offersStyles';
import { PromosDetailsModal } from '../card/PromosDetailsModal';
import type { Host } from '../card/useDealCard';
import { PAGE_SIZE } from '../rules/lists';
import { selectHeldCodes } from '../selectors';
import {
  DefaultPromoCard,
  NonLocalizedOffersView,
  SetLocationBand,
  SignInCard,
  SignInLink,
  ViewAllPromos,
} from './blocks';
import type { useOffersDeals } from './useOffersDeals';
import type { SignIn } from './useSignIn';

interface Props {
  list: ReturnType<typeof useOffersDeals>;
  host: Host & { fromOffers?: boolean; scrollToTop?: () => void };
  signIn: SignIn;
  /** Counted from 1: the first card of a strip that is at least half in view. */
  onPosition: (position: number) => void;
}

/**
 * Used for the strip's layout and for its position, which must agree. With a card 280 wide one
 * step is 300, so an offset of 160 rounds to 1 and reports position 2.
 */
const GAP = 20;
/**
 * Added both to the strip's bottom padding and to its minimum height, so that the scroll view does
 * not cut off the shadow under the cards.
 */
const SHADOW = 8;
/** Room for what a card needs beyond its picture: the page must not jump when deals arrive. */
const WORDS_HEIGHT = 290;
const WORDS_HEIGHT_ON_MENU = 122;

/** Shows six more cards at a time. When the deals change, only the first six are shown again. */
function usePaging(coupons: OSCouponDataModel[], scrollToTop?: () => void) {
  // Stands for the list's identity. Loading the same deals again in the same order gives the same
  // string, so the opened cards stay open although the array is new; another order counts as a
  // change.
  const codes = coupons.map(({ code }) => code).join();
  const [opened, setOpened] = useState<{ codes: string; count: number }>();
  // The opened count holds only for the list it was made for. If twelve cards were open and the
  // codes change, this gives six in that very render, with no state to reset.
  const count = opened?.codes === codes ? opened.count : PAGE_SIZE;
  // Stays false for a list that was never extended, so its changes do not scroll the page. Once
  // true it stays so until more cards are opened, and further changes meanwhile do not scroll
  // again.
  const hasShrunk = opened !== undefined && opened.codes !== codes;
  const backToTop = useEffectEvent(() => scrollToTop?.());
  useEffect(() => {
    if (hasShrunk) backToTop();
  }, [hasShrunk]);
  // May go past the end: with eight deals the count becomes 12, and `slice` simply gives all
  // eight.
  return { count, loadMoreOfferDeal: () => setOpened({ codes, count: count + PAGE_SIZE }) };
}

/** The online deals: a paged column on pages, one strip on the home page and the menu. */
export function OnlineDeals({ list, host, signIn, onPosition }: Props) {
  const dispatch = useDispatch();
  const { componentOptions } = useTenant();
  const options = componentOptions.app.coupons;
  const localized = useSelector(selectIsLocalized);
  const loggedIn = useSelector(selectIsLoggedIn);
  const held = useSelector(selectHeldCodes);
  // Holds the coupon itself, not its code, so the open details survive a reload that drops the
  // deal from the list.
  const [details, setDetails] = useState<OSCouponDataModel>();
  const { coupons, isLoading, hasFailed } = list;
  const { count, loadMoreOfferDeal } = usePaging(coupons, host.scrollToTop);

  // Where the tenant does not check for a location, everyone counts as having one. If it does
  // check and there is none, `showOnlineCouponsNonLocalizedUsers` decides: off gives only the
  // band, on still lists the deals but without the link to all promos, the invitations to sign in
  // and the card for an empty list.
  const canShowOnline = !options.shouldCheckLocalization || localized;
  if (!canShowOnline && !componentOptions.coupons.showOnlineCouponsNonLocalizedUsers) {
    return (
      <SetLocationBand
        onPress={openDisposition(dispatch, host.fromOffers, host.isFromHomeComponent)}
      />
    );
  }

  const isStrip = host.isPLP || host.isFromHomeComponent;
  // The menu is tested first, so a host with both flags gets the menu's size.
  const size = cardSizes[host.isPLP ? 'menu' : isStrip ? 'strip' : 'page'];
  const height = size.picture + (host.isPLP ? WORDS_HEIGHT_ON_MENU : WORDS_HEIGHT);
  const shown = isStrip ? coupons : coupons.slice(0, count);
  // Can be true only on a full page, since a strip shows the whole list. The footer and the delay
  // of the sign-in card therefore concern pages alone.
  const hasMore = shown.length < coupons.length;
  const isEmpty = coupons.length === 0;
  const invitesGuest = canShowOnline && !loggedIn;
  // Already there while the first deals load, and gone if none arrive. It is placed above the
  // strip on the home page and below it on the menu; a full page does not draw it.
  const viewAll = canShowOnline && (!isEmpty || isLoading) && options.showViewAllPromosLink && (
    <ViewAllPromos />
  );
  const blank = [styles.blank, { width: size.width, height }];

  // Placeholders appear only while there is nothing to show, so a reload leaves the present deals
  // in place. After a failed load the card for an empty list is held back, as the retry notice
  // speaks instead. The sign-in card comes last, on a page only once all deals are opened.
  const cards = (
    <>
      {isEmpty &&
        isLoading &&
        [0, 1].map((key) => <View key={key} style={blank} aria-busy testID="card-dealLoading" />)}
      {isEmpty && !isLoading && !hasFailed && canShowOnline && <DefaultPromoCard size={size} />}
      {shown.map((coupon) => (
        <OffersDealsRenderItem key={coupon.code} {...{ coupon, size, host, setDetails }} />
      ))}
      {invitesGuest && !hasMore && <SignInCard isLow={host.isPLP} size={size} {...signIn} />}
    </>
  );

  return (
    <>
      {invitesGuest && options.showMembersOnly && (
        <View style={offersStyles.inset}>
          <Txt look="detail" tone="grey" isCentred={!isStrip} testID="txt-forMembersOnly">
            {translate('forMembersOnly')}
          </Txt>
        </View>
      )}
      {host.isFromHomeComponent && viewAll}
      {!isStrip && invitesGuest && <SignInLink {...signIn} />}
      {!isStrip && !localized && canShowOnline && <NonLocalizedOffersView />}
      {isEmpty && hasFailed && (
        <View style={offersStyles.inset}>
          <RetryNotice
            text={translate('couponsNotLoaded')}
            onRetry={list.retry}
            testID="btn-retryOffers"
          />
        </View>
      )}
      {isStrip ? (
        <ScrollView
          horizontal
          nestedScrollEnabled
          showsHorizontalScrollIndicator={false}
          scrollEventThrottle={100}
          onScroll={({ nativeEvent }) =>
            onPosition(
              Math.round(Math.max(0, nativeEvent.contentOffset.x) / (size.width + GAP)) + 1,
            )
          }
          contentContainerStyle={[styles.strip, { minHeight: height + SHADOW }]}
        >
          {cards}
        </ScrollView>
      ) : (
        <View style={offersStyles.column}>{cards}</View>
      )}
      {hasMore && (
        <View style={[styles.footer, { width: size.width }]}>
          <ActionButton
            text={translate('loadMore')}
            onPress={loadMoreOfferDeal}
            testID="btn-loadMoreOfferDeal"
          />
          <Txt look="detail" tone="grey" isCentred testID="txt-loadMoreIndicator">
            {`${translate('Viewed')} ${shown.length} ${translate('of')} ${coupons.length}`}
          </Txt>
        </View>
      )}
      {host.isPLP && viewAll}
      {details && (
        <PromosDetailsModal
          coupon={details}
          isApplied={held.includes(details.code)}
          onRequestClose={() => setDetails(undefined)}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  strip: { paddingHorizontal: GAP, paddingBottom: SHADOW, gap: GAP },
  blank: { borderRadius: 8, backgroundColor: colors.MEDIUM_GRAY },
  footer: { alignSelf: 'center', marginTop: 8, gap: 8 },
});
