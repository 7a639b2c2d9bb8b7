import {
  addItemsQuantity,
  bulkupdateItemQuantityAction,
  removeLineItemAction,
  resetItemQuantity,
  selectShownLines,
  updateItemQuantityAction,
} from '@/features/basket';
import type { BasketLine } from '@/records/basket';
import { checkIsBundle } from '@/utils/ordering/basketLines';
import { currentState } from '@/domain/selectors';
import { dispatchPlain, tenantOption } from '@/utils/sharedState';

import { updateQuantitySuccess } from './events';
import { ask, filterItemsBasedOnId, ofBasket } from './order';

/** A press on the plus or the minus of an item that the basket holds. */
export interface QuantityStep {
  id: string;
  customizable?: boolean;
  increment: boolean;
  /** A deal's limit. */
  maxQuantity?: number;
  /** What the item's card showed: see `acceptsPrice`. */
  shownPrice?: number;
}

type StepOutcome =
  | 'changed'
  | 'failed'
  /** One more of a dish with choices: the caller opens its options. */
  | 'needsOptions'
  /** One less of a dish with several lines: the caller asks which. */
  | 'severalLines'
  | 'nothing';

const removeLine = (basketLineItemId: string) =>
  ask(removeLineItemAction({ ...ofBasket(), basketLineItemId }));

function ofLine(basketLineItemId: string) {
  const { tenantId, basketId } = ofBasket();
  return { tenantId, params: { basketId, basketLineItemId } };
}

interface Wish {
  quantity: number;
  outcome: Promise<boolean>;
}

/** By line: what was last asked for, and whether the basket came to hold it. */
const wishes = new Map<string, Wish>();

async function fulfil({ id, item }: BasketLine, wish: Wish, asksForToast: boolean) {
  let sent: number | undefined;
  let isDone = true;
  while (isDone && wish.quantity !== sent) {
    sent = wish.quantity;
    const body = { quantity: sent, isBundle: checkIsBundle(item.id) };
    const { ok } = await (sent === 0
      ? removeLine(id)
      : ask(updateItemQuantityAction(ofLine(id), body, asksForToast)));
    isDone = ok;
  }
  // From here on the basket's own quantity is shown again, and the next press counts from there.
  wishes.delete(id);
  dispatchPlain(wishes.size > 0 ? addItemsQuantity({ basketLineItemId: id }) : resetItemQuantity());
  return isDone;
}

/**
 * Gives a line a new quantity, or removes it at 0, and says whether that went well. The quantity is
 * shown at once (`selectShownLines`). Presses during a request are sent together in the next one.
 */
export function changeQuantity(line: BasketLine, quantity: number, asksForToast = false) {
  const { id, item, unitPrice } = line;
  dispatchPlain(addItemsQuantity({ basketLineItemId: id, id: item.id, unitPrice, quantity }));
  let wish = wishes.get(id);
  if (wish) wish.quantity = quantity;
  else {
    wish = { quantity, outcome: Promise.resolve(false) };
    wishes.set(id, wish);
    wish.outcome = fulfil(line, wish, asksForToast);
  }
  return wish.outcome;
}

/** Waits until the basket holds all that was pressed, or has refused it. */
export async function quantitiesAreSent(): Promise<void> {
  while (wishes.size > 0) await Promise.all([...wishes.values()].map(({ outcome }) => outcome));
}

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

const linesOf = (id: string) =>
  filterItemsBasedOnId(selectShownLines(currentState()), id).filter(({ quantity }) => quantity > 0);

/**
 * Changes one line of an item, its newest, by one. Quick presses all count. `mayChangeBasket` is not asked
 * where the caller has to ask for something else first.
 */
export async function updateModifierQuantity(
  step: QuantityStep,
  mayChangeBasket: () => Promise<boolean>,
): Promise<StepOutcome> {
  const { id, customizable, increment } = step;
  if (customizable && increment) return 'needsOptions';
  if (customizable && linesOf(id).length > 1) return 'severalLines';
  if (!(await mayChangeBasket())) return 'nothing';
  const lines = linesOf(id);
  const line = lines.at(-1);
  if (!line || isAtLimit(step, lines)) return 'nothing';

  const quantity = line.quantity + (increment ? 1 : -1);
  if (!(await changeQuantity(line, quantity, increment))) return 'failed';
  if (quantity > 0) updateQuantitySuccess(increment, line.id);
  return 'changed';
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
