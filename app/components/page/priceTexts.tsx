/*
 * Turns amounts in minor units into styled price texts. `renderStrikedText` unpacks a product's
 * fields for `renderPrice`, which settles the price to pay, looks for a former price among the
 * additional properties, and draws either one text or two side by side. Both texts get their
 * wording from `convertCurrency`. These are plain functions that return text or elements, not
 * components, and they keep no state.
 */
import { type StyleProp, StyleSheet, Text, type TextStyle, View } from 'react-native';

import type { Availability } from '@/records/menu';
import type { KeyValue } from '@/records/shared';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, BrandSansRegular } from '@/theme/fonts';
import { currencyFormat, getLatestPrice, getPriceWithoutTax } from '@/utils/ordering/prices';

import { asOldPrice } from '../texts/asOldPrice';

type Amount = number | string | undefined;

/**
 * An amount in minor units as text without blanks, in the currency that is passed in.
 * `convertCurrency` of `features/basket` always uses the country's currency.
 */
export const convertCurrency = (
  amount: Amount,
  currency: string,
  locale: string,
  factor: number,
): string => currencyFormat(amount || '', locale, currency, factor);

/**
 * Draws the price to pay in both layouts; `style` comes last, so a caller can override the fonts.
 */
function getAvailablePrice(
  price: Amount,
  style: StyleProp<TextStyle>,
  currency: string,
  locale: string,
  factor: number,
) {
  return (
    <Text style={[appStyles.body_medium_m, brandSansMedium(), style]}>
      {convertCurrency(price, currency, locale, factor)}
    </Text>
  );
}

/** A price without a former price beside it. */
const getAvailablePriceText = (
  price: Amount,
  style: StyleProp<TextStyle>,
  currency: string,
  locale: string,
  factor: number,
) => getAvailablePrice(price, [styles.lonePrice, style], currency, locale, factor);

/** A former price, struck through. It stays less prominent than the price to pay. */
const getBasePriceText = (
  basePrice: string,
  style: StyleProp<TextStyle>,
  currency: string,
  locale: string,
  factor: number,
) => (
  <Text
    style={[
      appStyles.body_medium_m,
      brandSansMedium(),
      styles.struck,
      style,
      styles.basePrice,
      BrandSansRegular(),
    ]}
    {...asOldPrice(convertCurrency(parseInt(basePrice, 10), currency, locale, factor))}
  />
);

/** The price in force, and beside it the product's former price when it has one. */
export function renderPrice(
  availability: Availability[] | undefined,
  additionalProperties: KeyValue[] | undefined,
  style: StyleProp<TextStyle>,
  currency: string,
  locale: string,
  factor: number,
  showPriceWithoutTax = false,
  isFromPlp = false,
  _isNewDesign = false,
) {
  // With the flag set, a `pricewithouttax` property can replace the latest price: 1300 is drawn as
  // $13.00 although the availability says 1500.
  const price = getPriceWithoutTax(
    showPriceWithoutTax,
    additionalProperties,
    getLatestPrice(availability),
    isFromPlp,
  );
  const basePrice = additionalProperties?.find(({ key }) => key === 'baseprice')?.value ?? '';
  // `Number` gives NaN for text such as "none", and NaN fails such comparisons. Negating `> 0`
  // catches that too, which `<= 0` would not.
  if (!(Number(basePrice) > 0)) {
    return getAvailablePriceText(price, style, currency, locale, factor);
  }
  // With 1500 and a `baseprice` of "1999.9" this draws $15.00 and beside it $19.99, since
  // `parseInt` drops the fraction.
  return (
    <View style={styles.prices}>
      {getAvailablePrice(price, style, currency, locale, factor)}
      {getBasePriceText(basePrice, style, currency, locale, factor)}
    </View>
  );
}

interface StrikedTextProps {
  availability?: Availability[];
  additionalProperties?: KeyValue[];
  paramStyle?: StyleProp<TextStyle>;
  currency: string;
  /**
   * Holds a locale such as "en-AU", for it is passed on as `locale`.
   */
  currencyFormat: string;
  currencyConversionFactor: number;
  displayPriceWithoutTax?: boolean;
  isFromPlp?: boolean;
  isNewDesign?: boolean;
}

/**
 * The arguments go by position, and currency and locale are both strings, so the compiler wouldn't
 * notice a swap.
 */
export const renderStrikedText = (product: StrikedTextProps) =>
  renderPrice(
    product.availability,
    product.additionalProperties,
    product.paramStyle,
    product.currency,
    product.currencyFormat,
    product.currencyConversionFactor,
    product.displayPriceWithoutTax,
    product.isFromPlp,
    product.isNewDesign,
  );

const styles = StyleSheet.create({
  prices: { flexDirection: 'row', alignItems: 'baseline' },
  lonePrice: {
    marginLeft: 10,
    paddingBottom: 10,
    fontSize: 16,
    textAlign: 'left',
    color: colors.BRAND_BLACK,
  },
  struck: { textDecorationLine: 'line-through' },
  basePrice: { marginLeft: 8, fontSize: 14, fontWeight: 'normal', color: colors.DIM_GRAY },
});
