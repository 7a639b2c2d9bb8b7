import type { BasketLine } from '@/records/basket';

export const amountOfLine = (line?: BasketLine): number =>
  line ? line.unitPrice * line.quantity : 0;

/** What a line costs, as the country shows prices: with its tax, or before it. */
export function priceOfLine(line: BasketLine, isBeforeTax = false): number {
  if (!isBeforeTax) return amountOfLine(line);
  const { item, quantity, taxAmount = 0 } = line;
  return item.unitPrice ? item.unitPrice * quantity : amountOfLine(line) - taxAmount;
}
