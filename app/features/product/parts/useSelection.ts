import { useState } from 'react';
import { useSelector } from 'react-redux';

import { selectExclusions } from '@/features/menu';
import type { BasketModifierGroup } from '@/records/basket';
import { useTenantValue } from '@/store/tenant';

import { carryOver, type Change, changeSelection, keepAllowed, lostIn } from '../rules/choices';
import { soldOutChoices } from '../rules/exclusions';
import { unitPriceOf } from '../rules/prices';
import type { ProductItem } from '../rules/records';
import { getInitalModifierLst, type Selection, selectionOfLine } from '../rules/selection';

/** What the customer chose, and for which size. It is kept while another size is shown. */
interface Picked {
  itemId?: string;
  groups: Selection;
  defaults: Selection;
}

const NOTHING_LOST = { chosen: [], leftOut: [] };

/**
 * The options chosen of an item, starting from its defaults or from a line, and the price of one unit.
 * The customer's choices are kept when another size of the same product takes the item's place.
 */
export function useSelection(
  details: ProductItem | undefined,
  inLine: BasketModifierGroup[] | undefined,
  startPrice: number,
) {
  const exclusions = useSelector(selectExclusions);
  const chargesDefaults = useTenantValue(
    'componentOptions.pdp.enableDefaultModifierCalculation',
    false,
  );
  const [picked, setPicked] = useState<Picked>();
  const groups = details?.modgrps;
  const defaults = getInitalModifierLst(groups, exclusions);
  const ofLine =
    inLine && details
      ? { itemId: details.id, groups: selectionOfLine(groups, inLine, []), defaults }
      : undefined;
  const held = picked ?? ofLine;
  const isCarriedOver = held && details && held.itemId !== details.id;
  function read(kept: Picked | undefined): Selection {
    if (!kept) return defaults;
    return kept.itemId === details?.id
      ? keepAllowed(kept.groups, defaults, exclusions)
      : carryOver(kept, defaults, exclusions);
  }
  const selection = read(held);
  // As if nothing had run out.
  const wanted = isCarriedOver ? carryOver(held, defaults, []) : (held?.groups ?? []);

  return {
    exclusions,
    defaults,
    selection,
    /** The line's choices can only be read with the details: until then no other size could keep them. */
    awaitsLine: !held && inLine !== undefined,
    /** What was chosen, here or in the line, and has run out since. */
    ranOut: soldOutChoices(exclusions, wanted),
    /** What another size had and this one lacks. */
    lost: isCarriedOver ? lostIn(held, selection) : NOTHING_LOST,
    change: (move: Change) =>
      setPicked((was) => ({
        itemId: details?.id,
        groups: changeSelection(read(was ?? ofLine), move, defaults),
        defaults,
      })),
    /** Called before another size is shown: the options of an edited line are kept as choices too. */
    holdChoices: () => setPicked((was) => was ?? ofLine),
    // The start price holds the menu's defaults, also those that have run out.
    unitPrice: unitPriceOf(
      startPrice,
      selection,
      getInitalModifierLst(groups, []),
      chargesDefaults,
    ),
  };
}
