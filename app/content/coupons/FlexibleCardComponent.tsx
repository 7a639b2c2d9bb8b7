/*
 * Draws one coupon as a card with a ribbon, a picture, a title and its terms, or placeholders
 * while the list loads. The card itself settles three things first: whether the store is known,
 * whether the coupon is sold out and what the ribbon says. Prices, dates and picture addresses
 * come from the rules, and the smaller components only display them. A sold-out coupon swaps its
 * terms for a note, and a deal in the basket swaps its end date and order type for a status pill.
 */
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';
import { useSelector } from 'react-redux';

import { Skeleton } from '@/components/loading/Skeleton';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { Coupon } from '@/domain/coupons/Coupon';
import { selectIsLocalized } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { BrandSansBold, deviceWidth, fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledTypography } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { CardPrice } from './CardPrice';
import { CouponPicture } from './CouponPicture';
import { DealRedeemedStatusComponent } from './DealRedeemedStatusComponent';
import { DispositionStatusComponent } from './DispositionStatusComponent';
import { Ribbon } from './Ribbon';
import * as rules from './rules';

/**
 * `listType` and `exclusionIds` come from `Listing`; they let a product-category list mark a
 * coupon as sold out even if the coupon itself does not say so.
 */
interface FlexibleCardProps extends rules.Listing {
  cardData?: Partial<Coupon>;
  isLoading?: boolean;
  /** Lies behind the picture of every coupon of a list. */
  productBackgroundImage?: { url?: string } | null;
  /** Of the column, of the card's body, of the place for the picture. */
  containerStyle?: StyleProp<ViewStyle>;
  customStyle?: StyleProp<ViewStyle>;
  imgContainer?: StyleProp<ViewStyle>;
  fromTextStyle?: StyleProp<TextStyle>;
  capitalizeFromWord?: boolean;
  hiddenDealRedeemedStatus?: boolean;
}

/** One coupon of a list. What a tap does is up to the list. */
export default function FlexibleCardComponent(props: FlexibleCardProps) {
  // While loading there may be no coupon yet; the empty object lets the rules below read its
  // fields without a check.
  const { cardData: coupon = {}, isLoading = false } = props;
  const tenant = useTenant();
  const isLocalized = useSelector(selectIsLocalized);
  // Without a chosen store nobody can tell what is sold out. Where the country shows online
  // coupons to such users, this switches off the whole stock check, the list's exclusions
  // included.
  const isStoreUnknown =
    tenant.componentOptions?.coupons?.showOnlineCouponsNonLocalizedUsers === true && !isLocalized;
  // The props are passed on as the `Listing`. A loading card is kept out, or its placeholder could
  // get the red border.
  const isOutOfStock = !isLoading && !isStoreUnknown && rules.isOutOfStock(coupon, props);
  const bannerText = isLoading ? '' : rules.bannerTextOf(coupon);

  // The ribbon is a sibling of the card, not its child, so the card's border and the fading of the
  // picture do not touch it. The sold-out border stands after `customStyle` and therefore wins
  // over a border set by the list.
  return (
    <View style={[styles.column, props.containerStyle]}>
      {bannerText !== '' && <Ribbon text={bannerText} />}
      <View style={[styles.card, props.customStyle, isOutOfStock && styles.outOfStock]}>
        {isLoading ? (
          <Skeleton height={100} borderRadius={8} style={styles.pictureOnItsWay} />
        ) : (
          <CouponPicture
            coupon={coupon}
            uri={rules.cardImageOf(coupon, tenant)}
            background={props.productBackgroundImage?.url}
            style={[styles.picture, props.imgContainer, isOutOfStock && styles.faded]}
          />
        )}
        <View style={styles.texts}>
          {isLoading ? (
            <TextsOnTheirWay />
          ) : (
            <>
              <Text style={[styles.title, fontFamily()]} numberOfLines={3}>
                {coupon.title}
              </Text>
              {isOutOfStock ? <OutOfStock /> : <Terms {...props} coupon={coupon} />}
            </>
          )}
        </View>
      </View>
    </View>
  );
}

/**
 * A fragment, so that the `gap` of the surrounding `texts` view spaces these bars just as it
 * spaces the real texts.
 */
const TextsOnTheirWay = () => (
  <>
    <Skeleton height={22} />
    <Skeleton height={22} width="70%" />
    <Skeleton height={20} width="30%" />
    <Skeleton height={20} width="60%" />
  </>
);

/**
 * Unlike the decorative icons of the other tags, this one has a label for screen readers.
 */
const OutOfStock = () => (
  <View style={styles.note}>
    <VynImage
      source={Images.error}
      isSvgImage
      svgWidth={15}
      svgHeight={15}
      accessibilityRole="image"
      accessibilityLabel={translate('error')}
    />
    <Txt look="detail" style={styles.noteText}>
      {translate('productUnavailable')}
    </Txt>
  </View>
);

/** What the coupon costs, for which orders it holds and until when. */
function Terms({ coupon, ...props }: FlexibleCardProps & { coupon: Partial<Coupon> }) {
  // Gets all props of the card, plus the coupon with its default already filled in, which is why
  // it reads `coupon` and not `cardData`.
  const { componentOptions } = useTenant();
  const isInBasket = rules.showDealApplied(coupon);
  // The selector ignores the state on purpose of its result: it runs again on store updates, so
  // the text can move from `endsInDay` to `endsToday` while the card stays mounted. As the result
  // is a string, the card's terms render again only when the words differ.
  const endText = useSelector(() =>
    !isInBasket && componentOptions?.coupons?.showPromoCardEndDate ? rules.getDateText(coupon) : '',
  );
  // A deal for pickup only that is already in the basket shows its price and the pill, but neither
  // the tag nor the end date. With `hiddenDealRedeemedStatus` the pill goes too, and the tag and
  // date still stay away.
  return (
    <>
      <CardPrice
        {...rules.selectDisplayedPrice(coupon)}
        parentStyle={[styles.price, BrandSansBold()]}
        strikethroughStyle={styles.formerPrice}
        fromTextStyle={props.fromTextStyle}
        capitalizeFromWord={props.capitalizeFromWord}
      />
      {!isInBasket && rules.shouldShowDispositionOnly(coupon) && (
        <DispositionStatusComponent
          isPickupOnly={coupon.pickupOnly}
          isDeliveryOnly={coupon.deliveryOnly}
        />
      )}
      {endText !== '' && <Txt look="detail">{endText}</Txt>}
      {isInBasket && !props.hiddenDealRedeemedStatus && (
        <DealRedeemedStatusComponent isDiscountApplied={coupon.isAppliedVal} />
      )}
    </>
  );
}

/**
 * Two columns share the screen, with 60 left over for the space around them: a width of 390 gives
 * (390 - 60) / 2 = 165 each. The picture is then about 127 high, from its ratio of 1.3.
 */
const styles = StyleSheet.create({
  column: { maxWidth: (deviceWidth - 60) / 2, marginBottom: 32 },
  card: { flexGrow: 1, borderRadius: 8 },
  outOfStock: { borderWidth: 1, borderColor: colors.RED_CIRCLE },
  picture: {
    width: '100%',
    aspectRatio: 1.3,
    borderTopLeftRadius: 8,
    borderTopRightRadius: 8,
  },
  pictureOnItsWay: { borderBottomLeftRadius: 0, borderBottomRightRadius: 0 },
  faded: { opacity: 0.3 },
  texts: { paddingVertical: 12, paddingHorizontal: 10, gap: 6 },
  title: {
    ...scaledTypography({ fontSize: 20, lineHeight: 26, letterSpacing: 0 }),
    textTransform: 'uppercase',
    color: colors.BLACK,
  },
  price: { fontSize: 16, lineHeight: 24, color: colors.BLACK },
  formerPrice: { color: colors.RED },
  note: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  noteText: { flexShrink: 1, color: colors.SHUTTLE_GREY },
});
