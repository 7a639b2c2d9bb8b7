import { INDIA_CHARGE_TYPE } from '@/config/appConstants';
import type { TenantRecord } from '@/config/tenants';
import { amountOfLine, convertCurrency, isApplied, type PriceRowProps } from '@/features/basket';
import type { Basket } from '@/records/basket';
import type { ChargeContent } from '@/records/cmsPages';
import { translate } from '@/utils/language/translation';

import { sortLines } from './rules/lines';

export interface Row extends PriceRowProps {
  /** What its cross takes away. */
  removes?: { coupon: string } | 'charity' | 'donation';
  hasEnded?: boolean;
}

interface Setting {
  tenant: TenantRecord;
  isLoggedIn: boolean;
  /** Epoch seconds. */
  now: number;
  charge?: ChargeContent;
  donationTitle?: string;
}

const row = (testID: string, label: string, amount?: number): Row => ({
  testID,
  label,
  value: convertCurrency(amount),
});
const rowIfAny = (testID: string, label: string, amount = 0) =>
  amount > 0 ? [row(testID, label, amount)] : [];

export const getFreeDeliveryFlag = ({ service, additionalChargeLines }: Partial<Basket>): boolean =>
  service === 'delivery' &&
  additionalChargeLines?.find(({ chargeType }) => chargeType === INDIA_CHARGE_TYPE)?.amount === 0;

function deliveryRows(
  { service, additionalChargeLines = [] }: Partial<Basket>,
  { tenant }: Setting,
): Row[] {
  if (service !== 'delivery') return [];
  const { showFreeDelivery, showZeroDeliveryFee } = tenant.componentOptions.app.cart;
  return additionalChargeLines.flatMap(({ chargeType, amount }) => {
    const isIndian = chargeType === INDIA_CHARGE_TYPE;
    if (amount === 0 && !(isIndian ? showFreeDelivery : showZeroDeliveryFee)) return [];
    const fee = row(
      'txt-deliveryFee',
      isIndian ? translate('inDeliveryFee') : translate('deliveryFee'),
      amount,
    );
    return isIndian && amount === 0
      ? { ...fee, value: translate('freeDeliveryLabel'), isSaving: true }
      : fee;
  });
}

function taxRows(
  { taxLines = [], inclusiveTaxTotal }: Partial<Basket>,
  { tenant }: Setting,
): Row[] {
  const { showTaxLines, showGstValue, cartGstText } = tenant.componentOptions.app.cart;
  if (showTaxLines) {
    return taxLines.map(({ typeOfTax, taxPercentage, amount }) => {
      const name = translate(typeOfTax.replace(/\s/g, '').toLowerCase(), {
        defaultValue: typeOfTax,
      });
      return row('txt-cartPst', `${name} ${taxPercentage}%`, amount);
    });
  }
  const tax = row('txt-cartGst', translate(cartGstText), inclusiveTaxTotal);
  return [showGstValue ? tax : { ...tax, value: undefined }];
}

function discountRows(
  { discountLines = [] }: Partial<Basket>,
  { tenant, isLoggedIn, now }: Setting,
): Row[] {
  const options = tenant.componentOptions.app.cart;
  // Such a guest cannot check out. Where one can, the rows have to add up.
  const isHidden =
    options.showDiscountedPriceAfterLogin &&
    !isLoggedIn &&
    !tenant.componentOptions.cartPage.validateRemoveCoupon;
  return discountLines
    .filter((line) => !isHidden && isApplied(line) && (line.amount ?? 0) > 0)
    .map(({ couponCode = '', title, amount, endDateTime = Infinity }) => ({
      testID: 'txt-cartDiscount',
      label: options.showDiscountText
        ? `${translate('DiscountText')} (${couponCode})`
        : (title?.[0]?.value ?? ''),
      value: `${tenant.minusSign ?? ''} ${convertCurrency(amount)}`,
      isSaving: true,
      removes: options.showCouponRemovalButton ? { coupon: couponCode } : undefined,
      hasEnded: options.showErrorMessageForExpiredCoupon && endDateTime <= now,
    }));
}

function extraRows(
  basket: Partial<Basket>,
  { tenant, charge, donationTitle = '' }: Setting,
): Row[] {
  const { service, additionalChargeLines, bottleDepositChargeTotal, addlumenTotal } = basket;
  const options = tenant.componentOptions.app.cart;
  const { charity, bag } = sortLines(basket.foodLines, tenant);
  const showsCharge =
    service === 'delivery' && options.showZeroDeliveryFee && !tenant.showCustomDeliveryFee;
  const charityRows = options.displayMultiLumenComponent
    ? rowIfAny('txt-lumenDonationLabel', translate('lumenDonation'), amountOfLine(charity)).map(
        (one): Row => ({ ...one, valueTestID: 'txt-lumenDonationValue', removes: 'charity' }),
      )
    : rowIfAny('txt-addLumen', translate('addlumen'), amountOfLine(charity));
  return [
    ...(showsCharge && charge?.line
      ? [
          {
            testID: 'txt-cartDeliveryFee',
            label: charge.line,
            struck: charge.strikethroughValue,
            value: charge.amount,
            isSaving: true,
          },
        ]
      : []),
    ...rowIfAny('txt-bottleDeposit', translate('bottleDeposit'), bottleDepositChargeTotal),
    ...rowIfAny(
      'txt-dineInCharge',
      translate('cartIncluTax'),
      service === 'dine-in' ? additionalChargeLines?.[0]?.amount : 0,
    ),
    ...rowIfAny(
      'txt-carryBag',
      translate('largeCarryBag'),
      options.showCarryBagFee ? amountOfLine(bag) : 0,
    ),
    ...charityRows,
    ...rowIfAny('txt-foodDonation', donationTitle || translate('lumenDonation'), addlumenTotal).map(
      (one): Row => ({ ...one, removes: 'donation' }),
    ),
  ];
}

/** The rows of the bill, in the country's order. With the gift cards they add up to the total. */
export function priceRows(basket: Partial<Basket>, setting: Setting): Row[] {
  const { cart, checkout } = setting.tenant.componentOptions.app;
  const subtotal = row('txt-cartSubTotal', translate('cartSubTotal'), basket.subtotal);
  const [delivery, tax, discounts] = [deliveryRows, taxRows, discountRows].map((rows) =>
    rows(basket, setting),
  );
  const [early, late] = cart.showGstValue ? [[], discounts] : [discounts, []];
  const main = checkout.swapSubTotalView
    ? [...delivery, ...tax, subtotal, ...early]
    : [subtotal, ...delivery, ...early, ...tax];
  return [...main, ...extraRows(basket, setting), ...late];
}
