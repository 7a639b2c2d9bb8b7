/*
 * Draws one coupon as a card that fills the width of the screen: its texts above, its picture
 * below, or placeholders for both while coupons load. The template of the list picks a dark or a
 * light card, and the text colour follows from the same choice. What the texts say is worked out
 * by the coupon rules; the card decides which of them appear together. It handles no press itself,
 * since CouponCarousel wraps it in a touchable.
 */
import { StyleSheet, Text, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { Skeleton } from '@/components/loading/Skeleton';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { Coupon } from '@/domain/coupons/Coupon';
import { useTenant } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { deviceWidth as screenWidth, fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledWidth } from '@/theme/scale';

import { CardPrice } from '../../coupons/CardPrice';
import { CouponPicture } from '../../coupons/CouponPicture';
import { DealRedeemedStatusComponent } from '../../coupons/DealRedeemedStatusComponent';
import { DispositionStatusComponent } from '../../coupons/DispositionStatusComponent';
import * as rules from '../../coupons/rules';
import type { CouponListProps } from './couponItems';
import { isDarkTemplate } from './templates';

/**
 * The card shows one coupon and is pressed through its parent, so the list and its callback are
 * left out.
 */
interface Props extends Omit<CouponListProps, 'moduleData' | 'navigationCallback'> {
  cardData?: Partial<Coupon>;
}

/** A coupon as large as the screen is wide. */
export function BannerCardComponent({
  cardData = {},
  isLoading = false,
  productBackgroundImage,
  backgroundStyle,
}: Props) {
  // One flag sets both colours, here and for the texts below: white on black, or black on warm
  // gray. Changing one side alone would make the texts hard to read.
  const isDark = isDarkTemplate(backgroundStyle);
  const backgroundColor = isDark ? colors.BRAND_BLACK : colors.WARM_GRAY;
  return (
    <View style={styles.page}>
      <View style={[styles.card, appStyles.box_shadow, { backgroundColor }]}>
        {isLoading ? (
          <CardOnItsWay />
        ) : (
          <>
            <Terms coupon={cardData} color={isDark ? colors.WHITE : colors.BRAND_BLACK} />
            <CouponPicture
              coupon={cardData}
              uri={cardData.image}
              background={productBackgroundImage?.url}
              style={styles.picture}
              productStyle={styles.product}
            />
          </>
        )}
      </View>
    </View>
  );
}

/**
 * The last placeholder has the minimum height of the real picture, so the card changes little in
 * size when the coupon arrives.
 */
const CardOnItsWay = () => (
  <>
    <View style={styles.content}>
      <Skeleton height={40} width="70%" />
      <Skeleton height={40} width="50%" />
      <Skeleton height={40} width="30%" />
    </View>
    <Skeleton height={PICTURE_HEIGHT} borderRadius={0} />
  </>
);

/**
 * A coupon in the basket loses its service tag and its end date and gets the redeemed status at
 * the bottom instead.
 */
function Terms({ coupon, color }: { coupon: Partial<Coupon>; color: string }) {
  const { componentOptions } = useTenant();
  const isInBasket = rules.showDealApplied(coupon);
  // An empty bannerTextFr falls through to bannerText, which ?? would not do. If both are empty
  // there is no banner, and the row of tags goes too unless the service is shown.
  const banner = coupon.bannerTextFr || coupon.bannerText;
  const showsService = !isInBasket && rules.shouldShowDispositionOnly(coupon);
  // The selector reads no state from its argument, but it runs again when the state of the store
  // changes. As it returns a string, the card renders again only when the text differs. An empty
  // string leaves the line out.
  const endText = useSelector(() =>
    !isInBasket && componentOptions?.coupons?.showPromoCardEndDate ? rules.getDateText(coupon) : '',
  );
  // Both prices get this style, so the struck one matches the other in size and colour.
  const priceStyle = [styles.price, { color }, fontFamily()];
  return (
    <View style={styles.content}>
      <Text style={[styles.title, { color }, fontFamily()]} numberOfLines={3}>
        {coupon.title}
      </Text>
      {(banner || showsService) && (
        <View style={styles.tags}>
          {banner ? <Text style={[styles.banner, fontFamily()]}>{banner}</Text> : null}
          {showsService && (
            <DispositionStatusComponent
              isDeliveryOnly={coupon.deliveryOnly}
              isPickupOnly={coupon.pickupOnly}
              displayIcon={false}
              invertStyle
              dynamicCardTextColor={color}
            />
          )}
        </View>
      )}
      <View style={styles.priceRow}>
        <CardPrice
          {...rules.selectDisplayedPrice(coupon)}
          parentStyle={priceStyle}
          strikethroughStyle={priceStyle}
        />
        <VynImage
          source={Images.redArrowIcon}
          isSvgImage
          svgWidth={scaledWidth(32)}
          svgHeight={scaledWidth(32)}
          style={styles.arrow}
          {...hiddenFromReaders}
        />
      </View>
      {endText !== '' && (
        <Txt look="detail" style={{ color }}>
          {endText}
        </Txt>
      )}
      {isInBasket && <DealRedeemedStatusComponent isDiscountApplied={coupon.isAppliedVal} />}
    </View>
  );
}

/**
 * Read only while rendering, so it may stand below the components that use it.
 */
const PICTURE_HEIGHT = 185;

/**
 * A page is exactly one screen wide, padding included, so that paging stops on whole cards: on a
 * screen of 360 the card itself measures 328. The product is sized by the height of the picture:
 * at 185 it is about 166 high and, by its ratio, 216 wide.
 */
const styles = StyleSheet.create({
  page: { flexGrow: 1, width: screenWidth, padding: 16 },
  card: { flexGrow: 1, borderRadius: 8 },
  content: { padding: 20, gap: 10 },
  title: { fontSize: 32, lineHeight: 40, textTransform: 'uppercase' },
  tags: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 8 },
  banner: {
    paddingHorizontal: 8,
    borderRadius: 4,
    overflow: 'hidden',
    fontSize: 14,
    lineHeight: 22,
    textTransform: 'uppercase',
    color: colors.WHITE,
    backgroundColor: colors.RED,
  },
  priceRow: { flexDirection: 'row', alignItems: 'center' },
  price: { fontSize: 24, lineHeight: 32 },
  arrow: { marginLeft: 'auto' },
  picture: {
    flexGrow: 1,
    minHeight: PICTURE_HEIGHT,
    borderBottomLeftRadius: 8,
    borderBottomRightRadius: 8,
  },
  product: { position: 'absolute', height: '90%', aspectRatio: 1.3 },
});
