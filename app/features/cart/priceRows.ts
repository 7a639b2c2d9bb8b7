/*
 * Turns a basket into the rows of the cart's bill. billRows works out the kinds and amounts,
 * `written` gives a row its label and value, and detailsOf replaces what its kind needs otherwise.
 * priceRows then puts them in the order that the country's options ask for. The country, the time
 * and the kind of customer come in with the setting.
 */
import { dealText } from '@/domain/coupons/texts';
import {
  type BillRow,
  billRows,
  cardTitle,
  convertCurrency,
  type PriceRowProps,
  rowsInOrder,
} from '@/features/basket';
import type { TenantRecord } from '@/config/tenants';
import type { Basket } from '@/records/basket';
import type { ChargeContent } from '@/records/cmsPages';
import { translate } from '@/utils/language/translation';

export interface Row extends PriceRowProps {
  /** What its button removes. */
  removes?: { coupon: string } | 'charity' | 'donation';
  /** What the customer has to know about it, or a guest can press to sign in. */
  note?: { text: string; signsIn?: boolean };
}

interface Setting {
  tenant: TenantRecord;
  isGuest?: boolean;
  /** The country's offers are for members, and this is a guest. */
  mustSignIn: boolean;
  /** Epoch seconds. */
  now: number;
  charge?: ChargeContent;
  donationTitle?: string;
}

/**
 * The usual ids by kind. detailsOf can replace one, and a kind without an entry gets an empty id.
 */
const testIDs: Partial<Record<BillRow['kind'], string>> = {
  subtotal: 'txt-cartSubTotal',
  delivery: 'txt-deliveryFee',
  serviceCharge: 'txt-dineInCharge',
  tax: 'txt-cartGst',
  deposit: 'txt-bottleDeposit',
  bag: 'txt-carryBag',
  charity: 'txt-addLumen',
  donation: 'txt-foodDonation',
  discount: 'txt-cartDiscount',
  card: 'txt-couponType',
};

function discountRow({ discount }: BillRow, setting: Setting): Partial<Row> {
  const { tenant, mustSignIn, now } = setting;
  const options = tenant.componentOptions.app.cart;
  // A coupon without an end date gets Infinity, so it does not expire.
  const { couponCode = '', title, endDateTime = Infinity } = discount ?? {};
  // The end itself counts as past: with an end of 600, a coupon has ended at 600 and not yet at
  // 599.
  const hasEnded = options.showErrorMessageForExpiredCoupon && endDateTime <= now;
  return {
    label: options.showDiscountText
      ? `${translate('DiscountText')} (${couponCode})`
      : (dealText(title) ?? ''),
    removes: options.showCouponRemovalButton ? { coupon: couponCode } : undefined,
    note:
      (hasEnded && { text: translate('expiredMsg') }) ||
      (mustSignIn && { text: translate('offerNeedsSignIn'), signsIn: true }) ||
      undefined,
  };
}

/** What a row has besides its title and amount. */
function detailsOf(row: BillRow, setting: Setting): Partial<Row> {
  const { cart } = setting.tenant.componentOptions.app;
  const { kind, key, amount, percent, card } = row;
  switch (kind) {
    case 'delivery':
      // A zero alone does not make the delivery free in words; the row must have this key too.
      // Other zero fees are written as amounts.
      return amount === 0 && key === 'inDeliveryFee'
        ? { value: translate('freeDeliveryLabel'), isSaving: true }
        : {};
    case 'tax': {
      // Without a percentage the row keeps its general label and id.
      if (percent === undefined) return {};
      // The tax's name becomes a key without spaces and capitals: `Sales Tax` is looked up as
      // `salestax`. If there is no such text, the name itself is shown.
      const name = translate(key.replace(/\s/g, '').toLowerCase(), { defaultValue: key });
      return { testID: 'txt-cartPst', label: `${name} ${percent}%` };
    }
    case 'charity':
      return cart.displayMultiLumenComponent
        ? {
            testID: 'txt-lumenDonationLabel',
            valueTestID: 'txt-lumenDonationValue',
            label: translate('lumenDonation'),
            removes: 'charity',
          }
        : {};
    case 'donation':
      return { label: setting.donationTitle || translate('lumenDonation'), removes: 'donation' };
    case 'discount':
      return discountRow(row, setting);
    case 'card':
      return card ? { label: cardTitle(card) } : {};
    default:
      return {};
  }
}

const written =
  (setting: Setting) =>
  (row: BillRow): Row => {
    // The sign is taken from what the row adds to the bill, and the amount is formatted apart from
    // it.
    const isSaving = row.adds < 0;
    const minus = isSaving ? `${setting.tenant.minusSign ?? '-'} ` : '';
    // The details are spread last, so that they win over the general label, value and id.
    return {
      testID: testIDs[row.kind] ?? '',
      label: translate(row.key),
      value: `${minus}${convertCurrency(row.amount)}`,
      isSaving,
      ...detailsOf(row, setting),
    };
  };

/** The courier's price for the delivery, which the CMS gives and not the basket. */
function courierRow({ service }: Partial<Basket>, { tenant, charge }: Setting): Row[] {
  const isShown =
    service === 'delivery' &&
    tenant.componentOptions.app.cart.showZeroDeliveryFee &&
    !tenant.showCustomDeliveryFee;
  // Without a line of text from the CMS there is nothing to call the row, so it is left out.
  if (!isShown || !charge?.line) return [];
  return [
    {
      testID: 'txt-cartDeliveryFee',
      label: charge.line,
      struck: charge.strikethroughValue,
      value: charge.amount,
      isSaving: true,
    },
  ];
}

/** The rows of the cart's bill, in the country's order. */
export function priceRows(basket: Partial<Basket>, setting: Setting): Row[] {
  const { cart, checkout } = setting.tenant.componentOptions.app;
  // Worked out once; the calls of `rows` below each pick their kinds from this list.
  const all = billRows(basket, setting.tenant, setting.isGuest);
  const rows = (...kinds: BillRow['kind'][]) => rowsInOrder(all, kinds).map(written(setting));
  // A country that shows no tax amounts still gets a tax row, with a text and no value.
  const tax =
    cart.showTaxLines || cart.showGstValue
      ? rows('tax')
      : [{ testID: 'txt-cartGst', label: translate(cart.cartGstText) }];
  // One of the two is empty, so the discount is listed once: after the donations where
  // showGstValue is set, and otherwise among the main rows.
  const [early, late] = cart.showGstValue ? [[], rows('discount')] : [rows('discount'), []];
  // The swapped view puts the subtotal after delivery and tax, with an early discount right below
  // it.
  const main = checkout.swapSubTotalView
    ? [...rows('delivery'), ...tax, ...rows('subtotal'), ...early]
    : [...rows('subtotal', 'delivery'), ...early, ...tax];
  return [
    ...main,
    ...courierRow(basket, setting),
    ...rows('deposit', 'serviceCharge', 'bag', 'charity', 'donation'),
    ...late,
    // Where codes are entered in the cart, gift cards are listed beside the field, with buttons to
    // remove them.
    ...(cart.enableApplyCoupon ? [] : rows('card')),
  ];
}
