import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { BasketModifierGroup } from '@/records/basket';
import { useTenantValue } from '@/store/tenant';

import { type Change, changeSelection, keepAllowed } from '../rules/choices';
import { unitPriceOf } from '../rules/prices';
import type { ProductItem } from '../rules/records';
import { getInitalModifierLst, type Selection, selectionOfLine } from '../rules/selection';
import { selectExclusions } from '../surroundings';

/** The options chosen of an item, starting from its defaults or from a line, and the price of one unit. */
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
  const [picked, setPicked] = useState<{ itemId?: string; groups: Selection }>();
  const groups = details?.modgrps;
  const defaults = getInitalModifierLst(groups, exclusions);
  const untouched = inLine ? selectionOfLine(groups, inLine, exclusions) : defaults;
  const read = (kept: typeof picked) =>
    kept && kept.itemId === details?.id
      ? keepAllowed(kept.groups, defaults, exclusions)
      : untouched;
  const selection = read(picked);

  return {
    exclusions,
    defaults,
    selection,
    change: (move: Change) =>
      setPicked((was) => ({
        itemId: details?.id,
        groups: changeSelection(read(was), move, defaults),
      })),
    // The start price holds the menu's defaults, also those that have run out.
    unitPrice: unitPriceOf(
      startPrice,
      selection,
      getInitalModifierLst(groups, []),
      chargesDefaults,
    ),
  };
}
