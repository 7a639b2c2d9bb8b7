import type { BasketLine } from '@/records/basket';
import { currencyFormat } from '@/utils/ordering/prices';
import { tenantOption } from '@/utils/sharedState';

/** Minor units in one of the country's currency. */
export const conversionFactor = (): number => tenantOption('currencyConversionFactor', 100);

/** An amount in minor units as the country writes it. */
export const convertCurrency = (amount: number | undefined): string =>
  currencyFormat(
    amount ?? 0,
    tenantOption('currencyFormat', ''),
    tenantOption('currencyShortName', ''),
    conversionFactor(),
  );

export const amountOfLine = (line?: BasketLine): number =>
  line ? line.unitPrice * line.quantity : 0;

/** What a line costs, as the country shows prices: with its tax, or before it. */
export function priceOfLine(line: BasketLine, isBeforeTax = false): number {
  if (!isBeforeTax) return amountOfLine(line);
  const { item, quantity, taxAmount = 0 } = line;
  return item.unitPrice ? item.unitPrice * quantity : amountOfLine(line) - taxAmount;
}
