import type { Basket, BasketLine } from '@/records/basket';
import type { Order } from '@/records/order';

/* The rows of a bill as data. They come from one record alone: an order, or a basket. */

export type Bill = Partial<Omit<Order, 'store' | 'customer' | 'deliveryAddress'>> &
  Partial<Pick<Basket, 'subtotal'>>;

export interface Row {
  kind: 'subtotal' | 'charge' | 'included' | 'rate' | 'tax' | 'bottle' | 'free' | 'discount';
  /** The key of its title. */
  key: string;
  amount: number;
  /** Of a tax: its rate, and what it was taken on. */
  percent?: number;
  base?: number;
}

export interface BillOptions {
  showTaxLines?: boolean;
  showTaxExcluded?: boolean;
  showReducedAndStandardTax?: boolean;
  swapSubTotalView?: boolean;
  showDeliveryFeeInProductSection?: boolean;
  showCustomDeliveryFee?: boolean;
  showZeroDeliveryFee?: boolean;
  showFreeDelivery?: boolean;
  addVynFoodDonation?: boolean;
  showsDiscounts?: boolean;
}

interface Extras {
  addLumen: BasketLine[];
  addCarryBag: BasketLine[];
}

export const FOOD_DONATION = 'vynFoodDonation';
const OWN_DELIVERY_CHARGE = 'in-delivery-charge';

const charge = (key: string, amount = 0, kind: Row['kind'] = 'charge'): Row[] =>
  amount > 0 ? [{ kind, key, amount }] : [];

const charityOf = ({ addLumen: [line] }: Extras): number =>
  line ? (line.unitPrice ?? 0) * (line.quantity ?? 1) : 0;

export function deliveryFeeRows(bill: Bill, options: BillOptions): Row[] {
  const lines = bill.additionalChargeLines ?? [];
  if (bill.service !== 'delivery') return [];
  if (lines.length <= 1) return charge('deliveryFee', lines[0]?.amount);
  return lines.flatMap(({ chargeType, amount }): Row[] => {
    if (chargeType === OWN_DELIVERY_CHARGE && options.showCustomDeliveryFee) {
      const isFree = amount === 0 && options.showFreeDelivery;
      return isFree
        ? [{ kind: 'free', key: 'inDeliveryFee', amount }]
        : charge('inDeliveryFee', amount);
    }
    const isShown = amount > 0 || options.showZeroDeliveryFee;
    return isShown ? [{ kind: 'charge', key: 'deliveryFee', amount }] : [];
  });
}

export const isDeliveredFree = ({ service, additionalChargeLines = [] }: Bill): boolean =>
  service === 'delivery' &&
  additionalChargeLines.some(
    (line) => line.chargeType === OWN_DELIVERY_CHARGE && line.amount === 0,
  );

/** Japan's two rates. The standard one is named even when nothing was sold at it. */
function rateRows({ taxLines = [], taxTotal }: Bill): Row[] {
  const at = (type: string, percent: number) =>
    taxLines
      .filter(({ typeOfTax }) => typeOfTax.toLowerCase() === type)
      .map(({ amount, itemAmountOnTaxApplied: base }): Row => {
        return { kind: 'rate', key: 'appliedText', percent, amount, base };
      });
  const standard = at('standardtax', 10);
  if (taxLines.length > 0 && standard.length === 0) {
    standard.push({ kind: 'rate', key: 'appliedText', percent: 10, amount: 0, base: 0 });
  }
  return [...charge('includedTax', taxTotal, 'included'), ...at('reducedtax', 8), ...standard];
}

function taxRows({ taxLines = [], inclusiveTaxTotal }: Bill, options: BillOptions): Row[] {
  if (options.showTaxLines && taxLines.length > 0) {
    return taxLines.map(({ typeOfTax, taxPercentage: percent, amount }) => {
      return { kind: 'tax', key: typeOfTax, percent, amount };
    });
  }
  return options.showTaxExcluded ? charge('cartGst', inclusiveTaxTotal) : [];
}

/** Everything above the total, from top to bottom. */
export function priceRows(bill: Bill, extras: Extras, options: BillOptions): Row[] {
  const amount = bill.subTotal || bill.subtotal || 0;
  const subtotal: Row[] = [{ kind: 'subtotal', key: 'cartSubTotal', amount }];
  const rates = options.showReducedAndStandardTax ? rateRows(bill) : [];
  const discounts = options.showsDiscounts && bill.discountTotal ? (bill.discountLines ?? []) : [];
  return [
    ...charge(
      'cartIncluTax',
      bill.service === 'dine-in' ? bill.additionalChargeLines?.[0]?.amount : 0,
    ),
    ...(options.swapSubTotalView ? [...rates, ...subtotal] : [...subtotal, ...rates]),
    ...(options.showReducedAndStandardTax ? [] : taxRows(bill, options)),
    ...charge('largeCarryBag', extras.addCarryBag[0]?.item.unitPrice),
    ...charge('addlumen', charityOf(extras)),
    ...charge('bottleDeposit', bill.bottleDepositChargeTotal, 'bottle'),
    ...charge('driverTip', bill.driverTippingCharge),
    ...(options.showDeliveryFeeInProductSection ? [] : deliveryFeeRows(bill, options)),
    ...charge(FOOD_DONATION, options.addVynFoodDonation ? bill.addlumenTotal : 0),
    ...discounts.flatMap((line) => charge('DiscountText', line.amount, 'discount')),
  ];
}

/** The shorter bill of an order that was looked up. */
export function shortPriceRows(bill: Bill, extras: Extras, showTaxLines = false): Row[] {
  const amount = bill.additionalChargeLines?.[0]?.amount ?? 0;
  const fees: Record<string, Row[] | undefined> = {
    delivery: [{ kind: 'charge', key: 'deliverycharge', amount }],
    'dine-in': [{ kind: 'charge', key: 'cartIncluTax', amount }],
  };
  return [
    { kind: 'subtotal', key: 'cartSubTotal', amount: bill.subTotal ?? 0 },
    ...taxRows(bill, { showTaxLines, showTaxExcluded: true }),
    ...charge('bottleDeposit', bill.bottleDepositChargeTotal, 'bottle'),
    ...charge('driverTip', bill.driverTippingCharge),
    ...(fees[bill.service ?? ''] ?? []),
    ...charge('DiscountText', bill.discountTotal, 'discount'),
    ...charge('largeCarryBag', extras.addCarryBag[0]?.item.unitPrice),
    ...charge('addlumen', charityOf(extras)),
  ];
}

/** The tender's own word, for an order that vouchers have paid entirely. */
export function voucherPaymentName(bill: Bill, extras: Extras): string | undefined {
  const { paymentDiscountTotal = 0, discountTotal = 0, additionalChargeTotal: fees = 0 } = bill;
  const isDeliveryFree = bill.discountLines?.some(
    ({ promoAction }) => promoAction?.actionName === 'ApplyFreeDelivery',
  );
  const covered =
    paymentDiscountTotal + discountTotal - charityOf(extras) - (isDeliveryFree ? fees : 0);
  const isPaid = bill.subTotal === covered && (isDeliveryFree || fees === 0);
  return isPaid ? bill.tenders?.[0]?.type : undefined;
}
