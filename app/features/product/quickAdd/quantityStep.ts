import {
  bulkupdateItemQuantityAction,
  removeLineItemAction,
  updateItemQuantityAction,
} from '@/features/basket';
import type { BasketLine } from '@/records/basket';
import { checkIsBundle } from '@/utils/ordering/basketLines';
import { tenantOption } from '@/utils/sharedState';

import { updateQuantitySuccess } from './events';
import { ask, linesOf, ofBasket } from './order';

/** A press on the plus or the minus of an item that the basket holds. */
export interface QuantityStep {
  id: string;
  customizable?: boolean;
  increment: boolean;
  /** A deal's limit. */
  maxQuantity?: number;
}

type StepOutcome =
  | 'changed'
  | 'failed'
  /** One more of a dish with choices: the caller opens its options. */
  | 'needsOptions'
  /** One less of a dish that lies there in several make-ups: the caller asks which. */
  | 'severalLines'
  | 'nothing';

type Report = (increment: boolean, lineId: string) => void;

const removeLine = (basketLineItemId: string) =>
  ask(removeLineItemAction({ ...ofBasket(), basketLineItemId }));

function ofLine(basketLineItemId: string) {
  const { tenantId, basketId } = ofBasket();
  return { tenantId, params: { basketId, basketLineItemId } };
}

/** A press that had to wait may find the count where the stepper would have stopped it. */
function isAtLimit({ increment, maxQuantity }: QuantityStep, lines: BasketLine[]): boolean {
  const count = lines.reduce((sum, { quantity }) => sum + quantity, 0);
  if (!increment) {
    return (
      count <= 1 && !tenantOption('componentOptions.app.plp.removeSingleItemInCartFromPLP', false)
    );
  }
  return [maxQuantity, tenantOption('maxItemCountPerLineItem', 0)].some(
    (limit) => limit && count >= limit,
  );
}

async function take(step: QuantityStep, report: Report): Promise<StepOutcome> {
  const { id, customizable, increment } = step;
  const lines = linesOf(id);
  if (customizable && increment) return 'needsOptions';
  if (customizable && lines.length > 1) return 'severalLines';
  const line = lines.at(-1);
  if (!line || isAtLimit(step, lines)) return 'nothing';

  const quantity = line.quantity + (increment ? 1 : -1);
  if (quantity === 0) return (await removeLine(line.id)).ok ? 'changed' : 'failed';
  const body = { quantity, isBundle: checkIsBundle(id) };
  const updated = await ask(updateItemQuantityAction(ofLine(line.id), body, increment));
  if (!updated.ok) return 'failed';
  report(increment, line.id);
  return 'changed';
}

let lastStep: Promise<unknown> = Promise.resolve();

/**
 * Changes one line of an item, its newest, by one. Each step starts from the basket that the one
 * before has left, so that quick presses all count.
 */
export function updateModifierQuantity(
  step: QuantityStep,
  report: Report = updateQuantitySuccess,
): Promise<StepOutcome> {
  const outcome = lastStep.then(() => take(step, report));
  lastStep = outcome.catch(() => undefined);
  return outcome;
}

/** Gives lines their new quantities, by line id, one request after the other until one fails. */
export async function updateLineQuantities(quantities: Record<string, number>): Promise<boolean> {
  const wanted = Object.entries(quantities);
  for (const [lineId] of wanted.filter(([, quantity]) => quantity === 0)) {
    if (!(await removeLine(lineId)).ok) return false;
  }
  const updates = wanted
    .filter(([, quantity]) => quantity > 0)
    .map(([lineId, quantity]) => ({ ...ofLine(lineId), postBody: { quantity } }));
  return updates.length === 0 || (await ask(bulkupdateItemQuantityAction(updates))).ok;
}
