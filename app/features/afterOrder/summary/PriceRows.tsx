/*
 * Turns a bill into the rows above its total, and draws the total itself. `billRows` makes the
 * rows, `inPlace` arranges them by the tenant's checkout settings, and `textsOf` gives each one
 * its texts and test IDs by its kind.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { Txt } from '@/components/texts/Txt';
import { type Bill, type BillRow, billRows, cardTitle, PriceRow } from '@/features/basket';
import { moneyText } from '@/features/orders';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { selectDonationTitle } from '../pageData';
import { inPlace } from '../rules/priceRows';

/**
 * Amounts are formatted once here, before the kind is looked at. The result is spread into
 * `PriceRow`, so its fields must be named like that component's props.
 */
function textsOf(row: BillRow) {
  const { kind, key, amount, percent, base } = row;
  const value = moneyText(amount);
  const label = translate(key);
  switch (kind) {
    case 'subtotal':
      return { label, value, testID: 'txt-checkoutSubtotal' };
    case 'includedTax':
      return { label: `(${label})`, value: `(${value})`, testID: 'txt-includedTax' };
    // Here the value leads with the taxed base and puts the tax in brackets: a percent of 10 on a
    // base of 20 with a tax of 2 reads as 10% in the label, then 20, then the tax text and 2.
    case 'includedRate': {
      const taxed = `${moneyText(base)} (${translate('taxText')} ${value})`;
      return { label: `${percent}% ${label}`, value: taxed, testID: 'txt-taxRate' };
    }
    case 'tax': {
      // Spaces are removed and capitals lowered to find the translation, so "Sales Tax" is looked
      // up as "salestax". This name is used only with a percent; without one the label of the
      // unchanged key stays.
      const name = translate(key.replace(/\s/g, '').toLowerCase(), key);
      return {
        label: percent === undefined ? label : `${name} ${percent}%`,
        value,
        testID: 'txt-taxExculdedTitle',
        valueTestID: 'txt-taxExculded',
      };
    }
    case 'deposit':
      return { label, value, testID: 'txt-bottleChargeTitle', valueTestID: 'txt-bottleCharge' };
    case 'discount':
    case 'card': {
      // Holds the card itself, not just true. A row of kind "card" that carries none is drawn as a
      // plain discount.
      const isCard = kind === 'card' && row.card;
      return {
        label: isCard ? cardTitle(isCard) : label,
        value: `${tenantOption('minusSign', '-')} ${value}`,
        isSaving: true,
        testID: isCard ? 'txt-couponType' : 'txt-discountTitle',
        valueTestID: isCard ? 'txt-appliedDiscount' : 'txt-discount',
      };
    }
    default: {
      // Only a delivery fee of exactly 0 reads as free; any other row of 0 that ends up here shows
      // its amount.
      const isFree = key === 'inDeliveryFee' && amount === 0;
      return {
        label,
        value: isFree ? translate('freeDeliveryLabel') : value,
        isSaving: isFree,
        testID: 'txt-mainTaxTitle',
        valueTestID: 'txt-mainTax',
      };
    }
  }
}

/** All rows above the total of an order, or of the basket at checkout. */
export function PriceRows({ bill }: { bill: Bill }) {
  const tenant = useTenant();
  const donationTitle = useSelector(selectDonationTitle);
  // The donation title is spread after `textsOf` so that it replaces the translated label. While
  // it is empty, nothing is spread and that label stays.
  return inPlace(billRows(bill, tenant), tenant.componentOptions.app.checkout).map((row, place) => (
    <PriceRow
      key={place}
      {...textsOf(row)}
      {...(row.kind === 'donation' && donationTitle && { label: donationTitle })}
    />
  ));
}

export const TotalRow = ({ title, amount }: { title: string; amount: number }) => (
  <View style={styles.total}>
    <Txt look="heading" role="none" style={styles.title} testID="txt-checkoutTotal">
      {title}
    </Txt>
    <Txt look="heading" role="none" testID="txt-checkoutTotalValue">
      {moneyText(amount)}
    </Txt>
  </View>
);

/**
 * The title grows to push the amount to the far edge. If both do not fit beside each other, the
 * amount wraps below.
 */
const styles = StyleSheet.create({
  total: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 12 },
  title: { flexGrow: 1, flexShrink: 1, flexBasis: 120 },
});
