import { View } from 'react-native';

import type { BasketModifierGroup } from '@/records/basket';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { convertCurrency } from '../money';
import { modifierRows, type ModifierRow } from '../rules/modifiers';
import { CartText } from './CartText';

const INDENT = 12;

function textOf({ name, prefix, price, isRemoved }: ModifierRow): string {
  if (isRemoved) return `${translate('no')} ${name} (-)`;
  return price > 0 ? `${prefix}${name} (+${convertCurrency(price)})` : `${prefix}${name}`;
}

interface Props {
  modGrps?: BasketModifierGroup[];
  unavailableIds?: readonly unknown[];
}

/** The choices of a line of a basket or an order, one bullet each. */
export const ModifierRows = ({ modGrps, unavailableIds = [] }: Props) => (
  <View>
    {modifierRows(modGrps).map((row, index) => (
      <CartText
        key={index}
        look="small"
        color={unavailableIds.includes(row.id) ? colors.RED : undefined}
        style={{ marginLeft: row.depth * INDENT }}
        testID="txt-cartItemModifier"
      >
        • {textOf(row)}
      </CartText>
    ))}
  </View>
);
