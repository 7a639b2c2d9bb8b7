import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { PriceRow } from '@/features/basket';
import { moneyText, OrderText } from '@/features/orders';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { type BillOptions, FOOD_DONATION, type Row } from '../rules/priceRows';
import { selectDonationTitle } from '../surroundings';

export function useBillOptions(): BillOptions & { showsGiftCards: boolean } {
  const { showCustomDeliveryFee, componentOptions } = useTenant();
  const { cart, checkout } = componentOptions.app;
  const discounts: readonly string[] = cart.applyCoupon?.discountLineAttribute ?? [];
  return {
    showCustomDeliveryFee,
    showTaxLines: cart.showTaxLines,
    showZeroDeliveryFee: cart.showZeroDeliveryFee,
    showFreeDelivery: cart.showFreeDelivery,
    showTaxExcluded: checkout.showTaxExcluded,
    showReducedAndStandardTax: checkout.showReducedAndStandardTax,
    swapSubTotalView: checkout.swapSubTotalView,
    showDeliveryFeeInProductSection: checkout.showDeliveryFeeInProductSection,
    addVynFoodDonation: componentOptions.cartPage?.addVynFoodDonation,
    showsDiscounts: discounts.some((kind) => kind !== 'paymentDiscountLines'),
    showsGiftCards: discounts.includes('paymentDiscountLines'),
  };
}

function textsOf({ kind, key, amount, percent, base }: Row) {
  const value = moneyText(amount);
  const label = translate(key);
  switch (kind) {
    case 'subtotal':
      return { label, value, testID: 'txt-checkoutSubtotal' };
    case 'included':
      return { label: `(${label})`, value, testID: 'txt-includedTax' };
    case 'rate': {
      const taxed = `${moneyText(base)} (${translate('taxText')} ${value})`;
      return { label: `${percent}% ${label}`, value: taxed, testID: 'txt-taxRate' };
    }
    case 'tax': {
      const name = translate(key.replace(/\s/g, '').toLowerCase(), key);
      return {
        label: `${name} ${percent}%`,
        value,
        testID: 'txt-taxExculdedTitle',
        valueTestID: 'txt-taxExculded',
      };
    }
    case 'bottle':
      return { label, value, testID: 'txt-bottleChargeTitle', valueTestID: 'txt-bottleCharge' };
    case 'discount': {
      const less = `${tenantOption('minusSign', '-')} ${value}`;
      return {
        label,
        value: less,
        isSaving: true,
        testID: 'txt-discountTitle',
        valueTestID: 'txt-discount',
      };
    }
    default: {
      const isSaving = kind === 'free';
      const shown = isSaving ? translate('freeDeliveryLabel') : value;
      return {
        label,
        value: shown,
        isSaving,
        testID: 'txt-mainTaxTitle',
        valueTestID: 'txt-mainTax',
      };
    }
  }
}

export function PriceRows({ rows }: { rows: Row[] }) {
  const donationTitle = useSelector(selectDonationTitle);
  return rows.map((row, place) => (
    <PriceRow
      key={place}
      {...textsOf(row)}
      {...(row.key === FOOD_DONATION && donationTitle && { label: donationTitle })}
    />
  ));
}

export const TotalRow = ({ title, amount }: { title: string; amount: number }) => (
  <View style={styles.total}>
    <OrderText look="heading" role="none" style={styles.title} testID="txt-checkoutTotal">
      {title}
    </OrderText>
    <OrderText look="heading" role="none" testID="txt-checkoutTotalValue">
      {moneyText(amount)}
    </OrderText>
  </View>
);

const styles = StyleSheet.create({
  total: { flexDirection: 'row', gap: 12 },
  title: { flex: 1 },
});
