import type { Order, TippingOption } from '@/records/order';

export const OTHER_TIP = 'Other';
/** The value of "Other" until an amount has been added. */
export const NO_AMOUNT = -1;

export const isNotNow = ({ name }: TippingOption): boolean => name.toLowerCase() === 'not now';

/** What an option comes to, in minor units. */
export function getDeliveryChargeForSummary(
  option: TippingOption | undefined,
  order: Partial<Order> = {},
): number {
  if (!option || option.value === NO_AMOUNT || isNotNow(option)) return 0;
  const isAmount = order.driverTippingChargeType === 'absolute' || option.name === OTHER_TIP;
  return isAmount ? option.value : (option.calculatedValue ?? 0);
}

/**
 * The tip to send with an order; undefined where it takes none. One that was sent before, perhaps by the
 * gateway's own page, stays in the order until it is replaced: so no tip is sent as 0.
 */
export const tipToSend = (
  option: TippingOption | undefined,
  order: Partial<Order> = {},
): number | undefined =>
  option || order.driverTippingCharge || order.driverTippingChargeOption?.length
    ? getDeliveryChargeForSummary(option, order)
    : undefined;

/**
 * The choice as this order prices it: a percentage follows the order, an own amount stays. No tip is above
 * the subtotal: when the order has become that small, an own amount is asked for anew.
 */
export function tipOf(
  order: Partial<Order> | undefined,
  picked?: TippingOption,
): TippingOption | undefined {
  const options = order?.driverTippingChargeOption ?? [];
  const same = options.find(({ name }) => name === picked?.name);
  const fits = (option?: TippingOption) =>
    getDeliveryChargeForSummary(option, order) <= (order?.subTotal ?? Infinity);
  if (picked && same?.name === OTHER_TIP)
    return fits(picked) ? picked : { ...picked, value: NO_AMOUNT };
  const byDefault = options.find(({ isDefault }) => isDefault);
  return [same, byDefault].find((option) => option && fits(option));
}

/** An order that was validated before holds the tip of that time. */
export const totalWithoutTip = ({ total = 0, driverTippingCharge = 0 }: Partial<Order>): number =>
  total - driverTippingCharge;

/** French writes decimals with a comma. */
export const withPoint = (text: string): string => text.replace(',', '.');

const numberIn = (text: string) => Number(withPoint(text));

export const getFormattedCustomValue = (text: string, factor: number): number =>
  Math.round(Number(numberIn(text).toFixed(2)) * factor);

/** The key of what is wrong with a typed amount; empty while nothing is. */
export function customTipProblem(text: string, factor: number, maxValue = Infinity): string {
  if (text === '') return '';
  if (getFormattedCustomValue(text, factor) > maxValue) return 'tippingExceededMessage';
  return numberIn(text) >= 1 ? '' : 'tippingInvalidMessage';
}
