import { amountOfLine, type Bill, type BillRow, rowsInOrder } from '@/features/basket';
import type { BasketLine } from '@/records/basket';

/** A bill as the pages of an order and the checkout show it, from top to bottom. */
export function inPlace(
  rows: BillRow[],
  options: { swapSubTotalView?: boolean; showDeliveryFeeInProductSection?: boolean },
): BillRow[] {
  const taxes = ['tax', 'includedTax', 'includedRate'] as const;
  return rowsInOrder(rows, [
    ...(options.showDeliveryFeeInProductSection ? (['delivery'] as const) : []),
    'serviceCharge',
    ...(options.swapSubTotalView
      ? [...taxes, 'subtotal' as const]
      : ['subtotal' as const, ...taxes]),
    'bag',
    'charity',
    'deposit',
    'tip',
    ...(options.showDeliveryFeeInProductSection ? [] : (['delivery'] as const)),
    'donation',
    'discount',
    'card',
  ]);
}

/** The tender's name as the service sends it, for an order that vouchers have paid entirely. */
export function voucherPaymentName(bill: Bill, charity: BasketLine[]): string | undefined {
  const { paymentDiscountTotal = 0, discountTotal = 0, additionalChargeTotal: fees = 0 } = bill;
  const isDeliveryFree = bill.discountLines?.some(
    ({ promoAction }) => promoAction?.actionName === 'ApplyFreeDelivery',
  );
  const covered =
    paymentDiscountTotal + discountTotal - amountOfLine(charity[0]) - (isDeliveryFree ? fees : 0);
  const isPaid = bill.subTotal === covered && (isDeliveryFree || fees === 0);
  return isPaid ? bill.tenders?.[0]?.type : undefined;
}
