import type { TenantRecord } from '@/config/tenants';
import type { Basket, DiscountLine, PaymentDiscountLine } from '@/records/basket';
import type { Order } from '@/records/order';

import { amountOfLine } from './linePrice';

/*
 * The rows of a bill as data, for the cart, the checkout and every page of an order. They come from one
 * record alone and add up to its total, whatever a country shows besides.
 */

/** A basket, or an order. */
export type Bill = Partial<Omit<Order, 'store' | 'customer' | 'deliveryAddress'>> &
  Partial<Pick<Basket, 'subtotal'>>;

type Kind =
  | 'subtotal'
  | 'delivery'
  | 'serviceCharge'
  | 'tax'
  /** A tax that the prices include: it adds nothing to the total. */
  | 'includedTax'
  | 'includedRate'
  | 'deposit'
  | 'bag'
  | 'charity'
  | 'donation'
  | 'tip'
  | 'discount'
  | 'card';

export interface BillRow {
  kind: Kind;
  /** The key of its title. Of a tax, its type. */
  key: string;
  amount: number;
  /** What it does to the total. */
  adds: number;
  /** Of a tax: its rate, and what it was taken on. */
  percent?: number;
  base?: number;
  discount?: DiscountLine;
  card?: PaymentDiscountLine;
}

type Tenant = Pick<TenantRecord, 'addLumen' | 'carryBag' | 'componentOptions'>;

const OWN_DELIVERY_CHARGE = 'in-delivery-charge';

const rowOf = (kind: Kind, key: string, amount = 0): BillRow => ({
  kind,
  key,
  amount,
  adds: amount,
});
const rowIfAny = (kind: Kind, key: string, amount = 0): BillRow[] =>
  amount > 0 ? [rowOf(kind, key, amount)] : [];

function chargeRows({ service, additionalChargeLines = [] }: Bill, { app }: Options): BillRow[] {
  const { showFreeDelivery, showZeroDeliveryFee } = app.cart;
  return additionalChargeLines.flatMap(({ chargeType, amount }) => {
    if (service !== 'delivery') return rowIfAny('serviceCharge', 'cartIncluTax', amount);
    const isOwn = chargeType === OWN_DELIVERY_CHARGE;
    const isShown = amount > 0 || (isOwn ? showFreeDelivery : showZeroDeliveryFee);
    return isShown ? [rowOf('delivery', isOwn ? 'inDeliveryFee' : 'deliveryFee', amount)] : [];
  });
}

type Options = TenantRecord['componentOptions'];

/** Japan's two rates. The standard one is named even when nothing was sold at it. */
function rateRows(taxLines: NonNullable<Bill['taxLines']>): BillRow[] {
  const at = (type: string, percent: number) =>
    taxLines
      .filter(({ typeOfTax }) => typeOfTax.toLowerCase() === type)
      .map(({ amount, itemAmountOnTaxApplied: base }) => ({ amount, base, percent }));
  const standard = at('standardtax', 10);
  const none = { amount: 0, base: 0, percent: 10 };
  return [...at('reducedtax', 8), ...(standard.length > 0 ? standard : [none])].map((rate) => ({
    kind: 'includedRate',
    key: 'appliedText',
    adds: 0,
    ...rate,
  }));
}

/** Services give the tax in one of two totals, or in both. */
function taxRows(bill: Bill, { app }: Options): BillRow[] {
  const { taxLines = [], taxTotal, inclusiveTaxTotal } = bill;
  const { showTaxLines, showGstValue, cartGstText } = app.cart;
  if (showTaxLines) {
    return taxLines.length > 0
      ? taxLines.map(({ typeOfTax, taxPercentage: percent, amount }) => ({
          ...rowOf('tax', typeOfTax, amount),
          percent,
        }))
      : rowIfAny('tax', 'cartGst', taxTotal);
  }
  if (showGstValue) return [rowOf('tax', cartGstText, inclusiveTaxTotal || taxTotal)];
  const { showReducedAndStandardTax, showTaxExcluded } = app.checkout;
  if (showReducedAndStandardTax) {
    return [
      ...rowIfAny('includedTax', 'includedTax', taxTotal || inclusiveTaxTotal),
      ...(taxLines.length > 0 ? rateRows(taxLines) : []),
    ];
  }
  return showTaxExcluded ? rowIfAny('includedTax', 'cartGstIncluded', inclusiveTaxTotal) : [];
}

const sumOf = (rows: BillRow[]) => rows.reduce((sum, { adds }) => sum + adds, 0);

/** All rows above the total. Those that add nothing only inform. `isGuest`: a guest sees the cart. */
export function billRows(bill: Bill, tenant: Tenant, isGuest = false): BillRow[] {
  const rows = rowsBeforeTax(bill, tenant, isGuest);
  // The total says whether the tax comes on top of the prices.
  const isIncluded = bill.total !== undefined && bill.total === sumOf(rows);
  const taxes = taxRows(bill, tenant.componentOptions).map((row) => {
    if (row.kind !== 'tax') return { ...row, adds: 0 };
    if (!isIncluded || row.amount === 0) return row;
    return { ...row, adds: 0, key: row.percent === undefined ? 'cartGstIncluded' : row.key };
  });
  return [...rows, ...taxes];
}

function rowsBeforeTax(bill: Bill, tenant: Tenant, isGuest: boolean): BillRow[] {
  const { discountLines = [], paymentDiscountLines = [], foodLines = [] } = bill;
  const { showCarryBagFee, showDiscountedPriceAfterLogin } = tenant.componentOptions.app.cart;
  const amountNamed = (name: string) =>
    foodLines
      .filter(({ item }) => name !== '' && item.name === name)
      .reduce((sum, line) => sum + amountOfLine(line), 0);
  const bag = amountNamed(tenant.carryBag);
  // Some services leave it out of an order.
  const subtotal = bill.subTotal ?? bill.subtotal;
  // Discounts that the total includes are shown to guests too.
  const hidesDiscounts = showDiscountedPriceAfterLogin && isGuest && !bill.discountTotal;
  const discounts = discountLines.filter(
    ({ status }) => !hidesDiscounts && status?.name !== 'Invalidated',
  );
  return [
    ...(subtotal === undefined
      ? []
      : [rowOf('subtotal', 'cartSubTotal', showCarryBagFee ? subtotal : subtotal + bag)]),
    ...chargeRows(bill, tenant.componentOptions),
    ...rowIfAny('deposit', 'bottleDeposit', bill.bottleDepositChargeTotal),
    ...rowIfAny('bag', 'largeCarryBag', showCarryBagFee ? bag : 0),
    ...rowIfAny('charity', 'addlumen', amountNamed(tenant.addLumen)),
    ...rowIfAny('tip', 'driverTip', bill.driverTippingCharge),
    ...rowIfAny('donation', 'vynFoodDonation', bill.addlumenTotal),
    ...discounts.flatMap((discount) =>
      rowIfAny('discount', 'DiscountText', discount.amount).map((row) => ({
        ...row,
        adds: -row.amount,
        discount,
      })),
    ),
    ...paymentDiscountLines.flatMap((card) =>
      rowIfAny('card', card.type, card.amount).map((row) => ({ ...row, adds: -row.amount, card })),
    ),
  ];
}

/** The rows in the order of these kinds; those of other kinds are left out. */
export const rowsInOrder = (rows: BillRow[], kinds: readonly Kind[]): BillRow[] =>
  kinds.flatMap((kind) => rows.filter((row) => row.kind === kind));

export const isDeliveredFree = ({ service, additionalChargeLines = [] }: Bill): boolean =>
  service === 'delivery' &&
  additionalChargeLines.some(
    ({ chargeType, amount }) => chargeType === OWN_DELIVERY_CHARGE && amount === 0,
  );
