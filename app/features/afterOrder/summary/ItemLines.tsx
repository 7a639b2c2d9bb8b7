/*
 * Draws the lines of an order with quantity, name, modifiers and price and, where the caller
 * supplies verdicts, how each stands today. ItemLines passes the basket through
 * createUtensilsLineItem, asks verdictOf about lines that have a product id, and gives the verdict
 * to LinePrice. LinePrice sets today's price against the one paid. ItemLine is plain layout and
 * knows nothing of baskets or verdicts.
 */
import { StyleSheet, View } from 'react-native';

import { asOldPrice } from '@/components/texts/asOldPrice';
import { Txt } from '@/components/texts/Txt';
import { ModifierRows } from '@/features/basket';
import { createUtensilsLineItem, moneyText, nameOfLine } from '@/features/orders';
import type { BasketLine } from '@/records/basket';
import { useTenantValue } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

/**
 * Whether a past order's line can be had today: 'true', 'false', or empty while that is unknown. Missing
 * utensils are 'hidden'. A number is the price of one today.
 */
export type Verdict = '' | 'true' | 'false' | 'hidden' | number;

interface LineProps {
  quantity: number;
  name: string;
  children?: React.ReactNode;
  price?: React.ReactNode;
}

export const ItemLine = ({ quantity, name, price, children }: LineProps) => (
  <View style={styles.line}>
    <Txt look="strong" isCentred style={styles.quantity} testID="txt-checkoutItemQuantity">
      {String(quantity)}
    </Txt>
    <View style={styles.description}>
      <Txt look="strong" testID="txt-checkoutItemName">
        {name}
      </Txt>
      {children}
    </View>
    <View style={styles.prices}>{price}</View>
  </View>
);

function LinePrice({ line, verdict }: { line: BasketLine; verdict?: Verdict }) {
  const isBeforeTax = useTenantValue('displayPriceWithoutTax', false);
  // The price of one, before tax if the tenant shows prices that way; a missing price counts as 0.
  // A numeric verdict is compared with this value, so it has to be on the same tax basis.
  const each = (isBeforeTax ? line.item.unitPrice : line.unitPrice) ?? 0;
  // All utensils are one line, which is no product and has no price.
  if (verdict === 'hidden' || !line.item.id) return null;
  const price = moneyText(each * line.quantity);
  // The words 'true' and 'false', an unknown verdict and an unchanged price all show the single
  // price from the order.
  if (typeof verdict !== 'number' || verdict === each) {
    return <Txt testID="txt-checkoutItemPrice">{price}</Txt>;
  }
  // The price has changed, up or down. With 5 each, a quantity of 2 and a verdict of 6, the old 10
  // is struck through and 12 stands below it in red.
  return (
    <>
      <Txt
        look="note"
        tone="grey"
        style={styles.struck}
        testID="txt-reorderStrikePrice"
        {...asOldPrice(price)}
      />
      <Txt look="strong" tone="red" testID="txt-reorderItemPrice">
        {moneyText(verdict * line.quantity)}
      </Txt>
    </>
  );
}

/**
 * Without verdictOf no line gets a verdict, and prices appear as they were ordered.
 */
interface Props {
  lines: BasketLine[];
  showsModifiers: boolean;
  showsPrices: boolean;
  verdictOf?: (line: BasketLine) => Verdict;
}

/**
 * Case is ignored, so 'ReducedTax' matches too. A line without taxComponents gives undefined,
 * which counts as not reduced.
 */
const isReduced = ({ taxComponents }: BasketLine) =>
  taxComponents?.some(({ taxType }) => taxType.toLowerCase() === 'reducedtax');

export function ItemLines({ lines, showsModifiers, showsPrices, verdictOf }: Props) {
  // One option governs both the note at the top and the asterisks on the names, so a mark never
  // appears without its explanation.
  const marksReduced = useTenantValue('componentOptions.app.checkout.showAstreikForProduct', false);
  return (
    <>
      <Txt look="note" tone="grey">
        {marksReduced && `* ${translate('reducedTaxEligibleText')}`}
      </Txt>
      {createUtensilsLineItem(lines).map((line, place) => {
        // The combined utensils line has no product id, so there is nothing to ask about. Lines
        // are keyed by place because that line has no id and the same product may occur twice.
        const verdict = line.item.id ? verdictOf?.(line) : undefined;
        return (
          <ItemLine
            key={place}
            quantity={line.quantity}
            name={`${marksReduced && isReduced(line) ? '* ' : ''}${nameOfLine(line)}`}
            price={showsPrices && <LinePrice line={line} verdict={verdict} />}
          >
            {showsModifiers && <ModifierRows modGrps={line.item.modGrps} />}
            <Txt look="note" tone="red">
              {verdict === 'false' && translate('itemCurrentlyUnavailable')}
            </Txt>
          </ItemLine>
        );
      })}
    </>
  );
}

/**
 * The description takes the width left by quantity and prices, so a long name wraps and does not
 * push the price off the row.
 */
const styles = StyleSheet.create({
  line: { flexDirection: 'row', alignItems: 'flex-start', gap: 10 },
  quantity: {
    minWidth: 26,
    paddingHorizontal: 4,
    borderRadius: 4,
    backgroundColor: colors.MEDIUM_GRAY,
  },
  description: { flex: 1 },
  prices: { alignItems: 'flex-end' },
  struck: { textDecorationLine: 'line-through' },
});
