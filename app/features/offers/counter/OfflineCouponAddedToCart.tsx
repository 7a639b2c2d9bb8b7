/*
 * Lists the coupons in use in a drawer at the bottom edge, with a countdown for those that have
 * one. A single clock value goes through `secondsLeft` both to the rows and to the check for ended
 * coupons, which asks for the list again. The parent holds the open state, and the title bar only
 * requests the change.
 */
import { useEffect } from 'react';
import { Linking, Pressable, ScrollView, StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { offlineCouponAnalytics } from '@/analytics';
import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { useNow } from '@/components/hooks/useNow';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { dealText } from '@/domain/coupons/texts';
import type { OfflineCoupon } from '@/records/offlineCoupon';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { deleteOfflineCoupon, getOfflineCouponsAction } from '../actions';
import { isUnlimited, secondsLeft } from '../rules/counterCoupons';

interface Props {
  itemsList: OfflineCoupon[];
  /**
   * Held outside the drawer, so that the page can open it too, for instance after a coupon is put
   * to use.
   */
  showCartContent: boolean;
  setShowCartContent: (isShown: boolean) => void;
}

/** The drawer with the coupons in use, to be shown at the counter, and how long each is still valid. */
export function OfflineCouponAddedToCart({
  itemsList,
  showCartContent: isOpen,
  setShowCartContent,
}: Props) {
  const dispatch = useDispatch();
  // One clock for the whole drawer rather than one in each row, so the countdowns all change in
  // the same render.
  const now = useNow(1000);

  // The ended codes as one string, such as 'A1,B2'. Strings compare by value, so the effect below
  // reruns when the ended codes change; a new array would set it off on each tick. The test is for
  // exactly 0, so a coupon without a countdown, whose seconds are undefined, doesn't count.
  const ended = itemsList
    .filter(({ timestamp }) => secondsLeft(timestamp, now) === 0)
    .map(({ couponCode }) => couponCode)
    .join();
  // An empty string means that nothing has ended and no request is needed. If the new list still
  // holds the same ended codes, the string stays equal and no second request follows, which keeps
  // this from looping.
  useEffect(() => {
    if (ended) dispatch(getOfflineCouponsAction());
  }, [ended, dispatch]);

  // The rows are mounted only while the drawer is open, but the check above runs when it is closed
  // too.
  return (
    <View
      style={[styles.drawer, isOpen && styles.open]}
      testID={isOpen ? 'cartOpened' : 'cartClosed'}
    >
      <Pressable
        role="button"
        aria-expanded={isOpen}
        onPress={() => setShowCartContent(!isOpen)}
        style={styles.bar}
        testID="cart-title"
      >
        <Txt look="name" tone={isOpen ? 'black' : 'white'} style={styles.title}>
          {translate('promoCartHeader')}
        </Txt>
        <View style={[styles.badge, isOpen && styles.red]}>
          <Txt look="detail" tone={isOpen ? 'white' : 'red'}>
            {itemsList.length}
          </Txt>
        </View>
        <VynImage
          source={isOpen ? Images.accordionDownArrow : Images.accordionUpArrow}
          style={styles.arrow}
          {...hiddenFromReaders}
        />
      </Pressable>
      {isOpen && (
        <ScrollView style={styles.rows}>
          {itemsList.map((coupon) => (
            <Row
              key={coupon.couponCode}
              coupon={coupon}
              seconds={secondsLeft(coupon.timestamp, now)}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

/**
 * 7 becomes '07'; longer numbers stay whole, so 125 remains '125'.
 */
const twoDigits = (value: number) => String(value).padStart(2, '0');

/**
 * 125 seconds give '02' and '05', each followed by its unit. Minutes aren't carried into hours:
 * 3900 seconds give 65 minutes. Non-breaking spaces hold the parts together, and the empty last
 * entry adds one after the final unit.
 */
const countdownText = (seconds: number) =>
  [
    twoDigits(Math.floor(seconds / 60)),
    translate('promoMinutes'),
    twoDigits(seconds % 60),
    translate('promoSeconds'),
    '',
  ].join('\u00a0');

/**
 * `seconds` is undefined for a coupon without a countdown, and the timer is then left out. The
 * test is against undefined and not for truth, because 0 must still be shown.
 */
function Row({ coupon, seconds }: { coupon: OfflineCoupon; seconds?: number }) {
  const dispatch = useDispatch();
  const { couponCode, sbgCoupon, url } = coupon;
  // Takes effect without a question. The button for it is drawn only for coupons that
  // `isUnlimited` accepts, and the `false` tells the analytics apart from a coupon being used,
  // which is logged with `true`.
  function takeBack() {
    offlineCouponAnalytics(false, coupon);
    dispatch(deleteOfflineCoupon({ couponId: couponCode }));
  }
  // The left column shows the code, or for an `sbgCoupon` a button that opens its `url`. Its width
  // is fixed, so the names line up whichever of them it holds. A link that can't be opened is
  // ignored, which avoids an unhandled rejection.
  return (
    <View style={styles.row} testID={`inUse-${couponCode}`}>
      <View style={styles.proof}>
        {!sbgCoupon && (
          <>
            <Txt look="small" tone="grey" isCentred>
              {translate('promoCode')}
            </Txt>
            <View style={[styles.code, styles.red]}>
              <Txt look="name" tone="white" isCentred>
                {couponCode}
              </Txt>
            </View>
          </>
        )}
        {sbgCoupon && url ? (
          <ActionButton
            text={translate('showBarcode')}
            isMain
            onPress={() => void Linking.openURL(url).catch(() => undefined)}
            style={styles.barCode}
            testID="urlBtn"
          />
        ) : null}
      </View>
      <View style={styles.words}>
        <Txt look="detail">{dealText(coupon.name)}</Txt>
        {seconds !== undefined && (
          <Txt look="name" role="timer" testID="txt-couponCountdown">
            {countdownText(seconds)}
          </Txt>
        )}
      </View>
      {isUnlimited(coupon) && (
        <Pressable
          role="button"
          aria-label={translate('delete')}
          onPress={takeBack}
          style={styles.remove}
          testID="btn-removeOfflineCoupon"
        >
          <VynImage source={Images.closeIcon} svgWidth={16} svgHeight={16} {...hiddenFromReaders} />
        </Pressable>
      )}
    </View>
  );
}

/**
 * `maxHeight` makes a long list scroll inside the drawer instead of pushing it up over the page.
 */
const styles = StyleSheet.create({
  drawer: { position: 'absolute', right: 0, bottom: 0, left: 0, backgroundColor: colors.RED },
  open: { borderTopWidth: 1, borderColor: colors.INACTIVE_GRAY, backgroundColor: colors.WARM_GRAY },
  bar: {
    flexDirection: 'row',
    alignItems: 'center',
    minHeight: 52,
    paddingHorizontal: 20,
    gap: 10,
  },
  title: { flexShrink: 1 },
  badge: {
    minWidth: 24,
    height: 24,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 12,
    backgroundColor: colors.WHITE,
  },
  red: { backgroundColor: colors.RED },
  arrow: { marginLeft: 'auto' },
  rows: { maxHeight: scaledHeight(350) },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 12,
    paddingLeft: 20,
    paddingRight: 8,
    gap: 12,
    borderTopWidth: 1,
    borderColor: colors.LIGHT_GRAY,
  },
  proof: { width: 124 },
  code: { padding: 8, borderRadius: 4 },
  barCode: { paddingHorizontal: 8 },
  words: { flex: 1 },
  remove: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
});
