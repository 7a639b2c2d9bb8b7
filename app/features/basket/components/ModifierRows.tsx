/*
 * Flattens a line's modifier groups with `modifierRows`, words each row with `textOf` and draws it
 * as a small bullet, where nesting survives only as a left margin.
 */
import { View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import type { BasketModifierGroup } from '@/records/basket';
import { translate } from '@/utils/language/translation';

import { convertCurrency } from '../money';
import { modifierRows, type ModifierRow } from '../rules/modifiers';

/**
 * Margin for one level of depth: a row at depth 2 starts at 24.
 */
const INDENT = 12;

/**
 * Removal is checked first, so a removed choice shows neither its prefix nor its price. A price of
 * zero is left out.
 */
function textOf({ name, prefix, price, isRemoved }: ModifierRow): string {
  if (isRemoved) return `${translate('no')} ${name} (-)`;
  return price > 0 ? `${prefix}${name} (+${convertCurrency(price)})` : `${prefix}${name}`;
}

interface Props {
  modGrps?: BasketModifierGroup[];
  /**
   * Compared strictly with each row's id, so the number 5 does not match the text "5". A match
   * turns the row red.
   */
  unavailableIds?: readonly unknown[];
}

/** The choices of a line of a basket or an order, one bullet each. */
export const ModifierRows = ({ modGrps, unavailableIds = [] }: Props) => (
  <View>
    {modifierRows(modGrps).map((row, index) => (
      <Txt
        key={index}
        look="small"
        tone={unavailableIds.includes(row.id) ? 'red' : 'grey'}
        style={{ marginLeft: row.depth * INDENT }}
        testID="txt-cartItemModifier"
      >
        • {textOf(row)}
      </Txt>
    ))}
  </View>
);
