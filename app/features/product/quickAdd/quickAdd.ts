import { currentState } from '@/domain/selectors';
import { setFlagNonLocalizedAddCartAction } from '@/features/basket';
import { selectMenuItem } from '@/features/menu';
import type { Availability } from '@/records/menu';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectIsLocalized } from '@/store/selectors';
import { getPriceWithoutTax } from '@/utils/ordering/prices';
import { dispatchPlain } from '@/utils/sharedState';

import { addLines } from './addLines';
import { ensureBasket } from './ensureBasket';
import { logItemAdded } from './events';
import { checkAndShowProductExpiredModal } from './expiryGates';
import { openOptions, type Origin } from './openOptions';
import { selectIsStoreClosed } from './order';
import { updateModifierQuantity } from './quantityStep';

export interface AddToCartRequest {
  /** Of the item. */
  id: string;
  customizable?: boolean;
  /** Its price is compared with that of the store chosen later; the menu knows it if it is left out. */
  availability?: Availability[];
  /** What its card showed: see `acceptsPrice`. */
  shownPrice?: number;
  /** Id and shown title of its category; the menu knows both where they are left out. */
  sectionName?: string;
  itemCategory?: string;
  /** For the prompts that may follow the choice of a store. */
  imageURIValue?: string;
  noImage?: string;
  /** Each press of a plus counts. Whoever presses "Add" again while an add is on its way wants one. */
  isPlus?: boolean;
}

type QuickAddOutcome =
  | 'added'
  /** The options screen adds the line itself. It has opened, unless the customer had left by then. */
  | 'needsOptions'
  /** The item waits while the customer chooses a store. */
  | 'needsStore'
  | 'storeClosed'
  | 'expired'
  /** An earlier press for this item was still on its way, and tells how that went. */
  | 'busy'
  /** The customer keeps their gift card instead. */
  | 'declined'
  | 'failed';

export const chooseOrderType = () =>
  navigation.navigateToPopup(popUpNavigation.ModalSelectOrderType);

function waitForStore(request: AddToCartRequest): QuickAddOutcome {
  const { id, customizable, sectionName, imageURIValue, noImage } = request;
  const onMenu = selectMenuItem(currentState(), id);
  const availability = request.availability ?? onMenu?.availability ?? [];
  dispatchPlain(
    setFlagNonLocalizedAddCartAction({
      itemId: id,
      itemPrice: availability[0]?.price ?? 0,
      priceWithoutTaxValue: getPriceWithoutTax(
        true,
        onMenu?.additionalProperties,
        availability,
        true,
      ),
      setFlag: true,
      customizable,
      sectionName,
      imageURIValue,
      noImage,
    }),
  );
  chooseOrderType();
  return 'needsStore';
}

async function addToCart(request: AddToCartRequest, origin: Origin): Promise<QuickAddOutcome> {
  const { id, customizable, itemCategory } = request;
  if (customizable) {
    // The basket is made while the customer chooses; their add waits for it, or tries again.
    void ensureBasket();
    return (await openOptions(id, origin)) ? 'needsOptions' : 'failed';
  }

  if (origin.mayChangeBasket && !(await origin.mayChangeBasket())) return 'declined';
  const { categoryId } = selectMenuItem(currentState(), id) ?? {};
  const added = await addLines([
    { Id: id, categoryId, quantity: 1, parentId: '', ruleName: '', recommendationType: '' },
  ]);
  if (added.ok) {
    logItemAdded(id, itemCategory);
    return 'added';
  }
  if (added.step === 'basket' && (origin.isWanted?.() ?? true)) chooseOrderType();
  return 'failed';
}

const onTheirWay = new Map<string, Promise<QuickAddOutcome>>();

async function addToFirst(id: string, first: Promise<QuickAddOutcome>): Promise<QuickAddOutcome> {
  if ((await first) !== 'added') return 'busy';
  const step = { id, increment: true };
  return (await updateModifierQuantity(step, async () => true)) === 'failed' ? 'failed' : 'busy';
}

/** Adds one of an item without its page: for a card's plus, a link and a favourite. */
export async function quickAdd(
  given: AddToCartRequest,
  origin: Origin = {},
): Promise<QuickAddOutcome> {
  const state = currentState();
  const { id } = given;
  const sectionName = given.sectionName || selectMenuItem(state, id)?.categoryId;
  const request = { ...given, sectionName };

  const first = onTheirWay.get(id);
  if (first) return given.isPlus ? addToFirst(id, first) : 'busy';
  if (selectIsStoreClosed(state)) return 'storeClosed';
  if (checkAndShowProductExpiredModal(sectionName, id)) return 'expired';
  if (!selectIsLocalized(state)) return waitForStore(request);

  const outcome = addToCart(request, origin).finally(() => onTheirWay.delete(id));
  onTheirWay.set(id, outcome);
  return outcome;
}
