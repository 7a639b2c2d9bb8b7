/*
 * Draws the single lines of text on a dish's card: name, price, energy, discount, servings and why
 * it cannot be had. Each takes the whole card and looks in card.lines, where it has been settled
 * beforehand whether the line appears, so the layouts can place them without rules of their own.
 * Joined sets several of them in a row.
 */
import { Fragment, type ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';

import { renderStrikedText } from '@/components/page/priceTexts';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { TENANT_CODE } from '@/config/build';
import { COUNTRY } from '@/config/sharedConstants';
import { writeEnergy } from '@/features/menu';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily, fontFamilyBody, newBody1MDBold } from '@/theme/fonts';
import { type Drawing, Images } from '@/theme/images';
import { withBreaks } from '@/utils/language/texts';
import { translate } from '@/utils/language/translation';

import type { Card } from './useCard';
import { VegMark } from './VegMark';

/* The lines of a card. Each draws nothing where the card's rules leave it out. */

interface Props {
  card: Card;
}

export const Name = ({ card: { lines, nameVar } }: Props) =>
  lines.name && (
    <Text
      style={[styles.name, fontFamily(), newBody1MDBold]}
      numberOfLines={2}
      accessibilityLabel={nameVar}
      testID="txt-plpItemCardProductName"
    >
      {withBreaks(nameVar)}
    </Text>
  );

/**
 * Needs both the rule and some text: a dish without a description would otherwise leave an empty
 * line and its gap. The new design has room for two lines, the others for three.
 */
export const Description = ({ card: { lines, shortDescriptionVar } }: Props) =>
  lines.description &&
  shortDescriptionVar !== '' && (
    <Txt
      look="detail"
      tone="grey"
      style={styles.description}
      numberOfLines={lines.design === 'new' ? 2 : 3}
    >
      {shortDescriptionVar}
    </Txt>
  );

/**
 * The property baseprice is passed on only where lines.basePrice allows it; all other properties
 * go through in either case.
 */
export const Price = ({ card: { lines, item, tenant, setting } }: Props) =>
  lines.price && (
    <View testID="txt-plpProductPrice">
      {renderStrikedText({
        availability: item.availability,
        additionalProperties: item.additionalProperties?.filter(
          ({ key }) => lines.basePrice || key !== 'baseprice',
        ),
        paramStyle: [styles.price, fontFamilyBody()],
        currency: tenant.currencyShortName,
        currencyFormat: tenant.currencyFormat,
        currencyConversionFactor: tenant.currencyConversionFactor,
        displayPriceWithoutTax: tenant.displayPriceWithoutTax,
        isFromPlp: setting.isFromPlp,
        isNewDesign: lines.design === 'new',
      })}
    </View>
  );

const Small = ({ text, testID }: { text: string; testID?: string }) => (
  <Txt look="small" tone="grey" numberOfLines={1} testID={testID}>
    {text}
  </Txt>
);

/**
 * Comparing with '' leaves false, which React skips. A bare string outside a text element is an
 * error in React Native.
 */
export const Energy = ({ card: { lines } }: Props) =>
  lines.energy !== '' && (
    <Small text={writeEnergy(lines.energy)} testID="txt-plpProductKilojoule" />
  );

export const Calories = ({ card: { lines } }: Props) =>
  lines.calories !== '' && (
    <Small text={`${lines.calories} ${translate('calorie')}`} testID="txt-plpProductCalories" />
  );

export const Discount = ({ card: { lines } }: Props) =>
  lines.discount !== '' && (
    <Txt
      look="small"
      tone="red"
      style={brandSansMedium()}
      testID="txt-plpProductDiscountDescription"
    >
      {lines.discount}
    </Txt>
  );

export const FoodType = ({ card: { lines, item } }: Props) =>
  lines.foodType && <VegMark additionalProperties={item.additionalProperties} />;

export const ServingSize = ({ card: { lines } }: Props) =>
  lines.serves !== '' && <Small text={`${translate('serves')} ${lines.serves}`} />;

/** The parts that are there, side by side with a sign between them. */
export function Joined({ sign, parts }: { sign: string; parts: ReactNode[] }) {
  // Empty parts go first, so that place counts only what is drawn: of '' and a serving size, the
  // second stands alone with no sign before it. An element counts as there even if it then draws
  // nothing, so callers must test the value themselves and pass '' or false instead of the
  // element.
  const shown = parts.filter(Boolean);
  if (shown.length === 0) return null;
  return (
    <View style={styles.row}>
      {shown.map((part, place) => (
        <Fragment key={place}>
          {place > 0 && (
            <Txt look="small" tone="grey" aria-hidden>
              {sign}
            </Txt>
          )}
          {part}
        </Fragment>
      ))}
    </View>
  );
}

const NotAvailable = ({ picture }: { picture: Drawing }) => (
  <View style={styles.notice}>
    <VynImage
      source={picture}
      svgWidth={15}
      svgHeight={15}
      accessibilityRole="image"
      accessibilityLabel={translate('error')}
    />
    <Txt look="small" style={[styles.noticeText, brandSansMedium()]}>
      {translate('productUnavailable')}
    </Txt>
  </View>
);

/** Why the dish cannot be had, and from when it can. */
export function Unavailable({ card: { lines } }: Props) {
  // Being unavailable comes before a next time: with both set, only the error notice shows. With
  // neither, nothing is drawn.
  if (lines.unavailable) return <NotAvailable picture={Images.error} />;
  if (!lines.nextAvailableTime) return null;
  const words = [translate('availableAt'), lines.nextAvailableTime];
  // In Japan the time stands before the words, so "Available at 10:00" has its two parts the other
  // way round. The array is made anew at each drawing, so reversing it in place affects nothing
  // else.
  const isTimeFirst = TENANT_CODE === COUNTRY.JPN;
  return (
    <View style={styles.later}>
      <NotAvailable picture={Images.exclamationMark} />
      <Txt look="detail" tone="grey" style={[styles.description, fontFamilyBody()]}>
        {(isTimeFirst ? words.reverse() : words).join(' ')}
      </Txt>
    </View>
  );
}

/**
 * A text in a row does not shrink by itself in React Native. With flexShrink the words of a notice
 * wrap beside the icon instead of running out of the card.
 */
const styles = StyleSheet.create({
  name: { fontSize: 18, lineHeight: 24, color: colors.BRAND_BLACK },
  description: { fontSize: 13, lineHeight: 20 },
  price: { marginLeft: 0, paddingBottom: 0, fontSize: 16, lineHeight: 24 },
  row: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', columnGap: 6 },
  notice: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  noticeText: { flexShrink: 1 },
  later: {
    flexGrow: 1,
    justifyContent: 'center',
    gap: 4,
    padding: 10,
    borderRadius: 4,
    backgroundColor: colors.YELLOW_ERROR_BACKGROUND,
  },
});
