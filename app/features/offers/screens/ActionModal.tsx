/*
 * Shows one coupon in full and offers a single press to take it. The modal draws texts, price and
 * picture straight from the route's coupon, while the panel below turns the same coupon into a
 * deal with `dealOf`. The items of that deal decide the button's label, and the deal itself goes
 * to `wayOf`, which picks what the press leads to. A press passes through `steps.withOrder`, which
 * is handed `take`; its dialogs and its running state come from the same `useDealSteps` call, so
 * the panel has to draw `steps.dialogs` itself.
 */
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { ActionButton } from '@/components/buttons/ActionButton';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { CardPrice } from '@/content/coupons/CardPrice';
import { DispositionStatusComponent } from '@/content/coupons/DispositionStatusComponent';
import { selectDisplayedPrice } from '@/content/coupons/rules';
import type { ListedCoupon } from '@/domain/coupons/Coupon';
import { customProperty } from '@/domain/coupons/properties';
import { popUpNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';
import { write } from '@/utils/time/written';

import { offersStyles } from '../card/offersStyles';
import { DetailAlert } from '../revised/DetailAlert';
import { useRemediation } from '../revised/useRemediation';
import { chooserParamsOf, dealOf, detailImageOf, wayOf } from '../rules/deals';
import { canBeHad, useDealSteps } from '../steps/useDealSteps';
import { navigateToPDP } from '../steps/ways';

/**
 * Each field may be missing, and so may the whole object, so the page must be able to draw without
 * them.
 */
interface Params {
  coupon?: ListedCoupon;
  /**
   * Drawn behind the coupon's own picture, and left out when the coupon has no picture.
   */
  productBackgroundImage?: { url?: string } | null;
  backgroundStyle?: string | null;
}

/** One deal of the revised page in full, with the one press that takes it. */
export function ActionModal({ route }: ScreenProps<Params | undefined>) {
  // Without params, or with a coupon that has no code, nothing but the empty safe area is drawn.
  const { coupon, productBackgroundImage, backgroundStyle } = route.params ?? {};
  // Just the exact spelling 'Dark' switches; null, a missing value or 'dark' keeps black text on
  // the normal page.
  const isDark = backgroundStyle === 'Dark';
  const color = isDark ? colors.WHITE : colors.BRAND_BLACK;
  // The coupon is read with `?.` because `useTenant` is a hook and has to run on each render,
  // before it is known whether there is a coupon to draw.
  const image = detailImageOf(coupon?.image, useTenant().componentOptions.app.coupons);
  const background = cmsPictureUri(productBackgroundImage?.url);
  return (
    <SafeAreaView edges={['bottom']} style={[offersStyles.page, isDark && styles.dark]}>
      {coupon?.code ? (
        <ScrollView overScrollMode="never" contentContainerStyle={styles.page}>
          <View style={styles.header}>
            <Text role="heading" style={[styles.title, fontFamily(), { color }]}>
              {coupon.title}
            </Text>
            {Boolean(coupon.description) && (
              <Txt look="detail" tone={isDark ? 'white' : 'black'}>
                {coupon.description}
              </Txt>
            )}
            <CardPrice
              {...selectDisplayedPrice(coupon)}
              parentStyle={[styles.title, fontFamily(), { color }]}
              strikethroughStyle={styles.oldPrice}
            />
          </View>
          {image ? (
            <View style={styles.pictures} {...hiddenFromReaders}>
              {background !== '' && (
                <VynImage
                  source={{ uri: background }}
                  resizeMode="cover"
                  style={StyleSheet.absoluteFill}
                />
              )}
              <VynImage source={{ uri: image }} resizeMode="cover" style={styles.picture} />
            </View>
          ) : null}
          <DetailRedeemDeal coupon={coupon} />
        </ScrollView>
      ) : null}
    </SafeAreaView>
  );
}

/** By the number of a deal's products: none, one, several. */
const actionTexts = ['applyToCart', 'redeemWithOrder', 'selectProduct'];

/**
 * Mounted once the coupon has a code, so its hooks can rely on a coupon being there.
 */
function DetailRedeemDeal({ coupon }: { coupon: ListedCoupon }) {
  const { code, legacyItemDetails, promotionDetails, endDate, pickupOnly, deliveryOnly } = coupon;
  // `dealOf` is given `legacyItemDetails` under the name `itemDetails`; the coupon's other item
  // lists play no part here.
  const deal = dealOf({ code, itemDetails: legacyItemDetails, promotionDetails });
  const steps = useDealSteps();
  const remediation = useRemediation(coupon);
  // With `||`, an empty `bannerTextFr` gives way to `bannerText` just as a missing one does; `??`
  // would keep the empty text and the pill would vanish.
  const banner = coupon.bannerTextFr || coupon.bannerText;

  // `withOrder` supplies `isWanted`. It is asked after the wait for `apply`, so a customer for
  // whom the press no longer counts is not pulled to the Order tab.
  async function take(isWanted: () => boolean) {
    // Any result other than the three tested below means that the deal can be applied without
    // choosing a product.
    const way = wayOf(deal, { canBeHad, navigateToPDP: true });
    if (way === 'unavailable') steps.showUnavailable();
    else if (way === 'page') navigateToPDP(deal.items[0].id, deal, { isFromRewards: true });
    else if (way === 'chooser') {
      // The spread stands first, so the keys written after it win over keys of the same name from
      // `chooserParamsOf`.
      navigation.navigateToPopup(popUpNavigation.productListModal, {
        ...chooserParamsOf(deal),
        isFromRewards: true,
        disableBackButton: false,
        // Closing the chooser closes this page too.
        closeCallback: () => navigation.navigateBack(),
      });
    } else if ((await steps.apply(deal)) && isWanted()) navigation.navigate(tabNavigation.Order);
  }

  // The label's index is capped at 2: five products give Math.min(5, 2) = 2, 'selectProduct', one
  // gives 'redeemWithOrder' and none gives 'applyToCart'. A remediation takes the place of the
  // button, so such a deal cannot be pressed at all. `hideEndDate` is compared with the text
  // 'true', not with a boolean.
  return (
    <View style={styles.panel}>
      <Txt look="heading" style={offersStyles.capitals}>
        {translate('howToRedeem')}
      </Txt>
      {Boolean(banner || pickupOnly || deliveryOnly) && (
        <View style={styles.status}>
          {Boolean(banner) && <Text style={[styles.pill, fontFamily()]}>{banner}</Text>}
          {(pickupOnly || deliveryOnly) && (
            <DispositionStatusComponent isPickupOnly={pickupOnly} isDeliveryOnly={deliveryOnly} />
          )}
        </View>
      )}
      {coupon.conditionTextList?.map((text) => (
        <Txt key={text} look="detail" tone="grey">{` •  ${text}`}</Txt>
      ))}
      {Boolean(endDate) && customProperty(coupon, 'hideEndDate') !== 'true' && (
        <Txt look="small" tone="grey">
          {translate('tAndCValidBefore', {
            dateString: write(DayJsUtil.getUnix(endDate), 'promoDateFormat'),
          })}
        </Txt>
      )}
      {remediation ? (
        <DetailAlert remediation={remediation} />
      ) : (
        <>
          <Txt look="name" isCentred>
            {translate('yewEligible')}
          </Txt>
          <ActionButton
            text={translate(actionTexts[Math.min(deal.items.length, 2)])}
            isMain
            disabled={steps.isRunning}
            onPress={() => void steps.withOrder(deal, take)}
            testID="btn-redeemDeal"
          />
        </>
      )}
      {steps.dialogs}
    </View>
  );
}

/**
 * `pictures` rounds the top corners and `panel` the bottom ones, both by 8, so that the two look
 * like one card; change them together. The picture's height follows from its width: 325 wide gives
 * 325 / 1.3 = 250 high.
 */
const styles = StyleSheet.create({
  dark: { backgroundColor: colors.BRAND_BLACK },
  page: { padding: 16 },
  header: { paddingBottom: 16, gap: 8 },
  title: { fontSize: 28, textTransform: 'uppercase' },
  oldPrice: { fontSize: 18, opacity: 0.7 },
  pictures: { minHeight: 235, overflow: 'hidden', borderTopLeftRadius: 8, borderTopRightRadius: 8 },
  picture: { width: '100%', aspectRatio: 1.3 },
  panel: {
    padding: 16,
    gap: 12,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
    backgroundColor: colors.WARM_GRAY,
  },
  status: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 12 },
  pill: {
    paddingHorizontal: 10,
    paddingVertical: 2,
    overflow: 'hidden',
    borderRadius: 12,
    fontSize: 14,
    textTransform: 'uppercase',
    color: colors.WHITE,
    backgroundColor: colors.RED,
  },
});
