/*
 * Shows what renderPrice returns for one current price, first without a former price and then with
 * one, inside the gallery's section layout.
 */
import { useTenant } from '@/store/tenant';

import { renderPrice } from '../page/priceTexts';
import { Example, Section } from './Section';

const FORMER_PRICE = [{ key: 'baseprice', value: '1499' }];
const PRICE_NOW = [{ price: 1195 }];

export function Prices() {
  const { currencyShortName, currencyFormat, currencyConversionFactor } = useTenant();
  // Spread as the last arguments of both calls, so this order must match renderPrice's parameters.
  const money = [currencyShortName, currencyFormat, currencyConversionFactor] as const;
  return (
    <Section id="prices" title="Prices">
      <Example name="Alone">{renderPrice(PRICE_NOW, [], {}, ...money)}</Example>
      <Example name="With the former price">
        {renderPrice(PRICE_NOW, FORMER_PRICE, {}, ...money)}
      </Example>
    </Section>
  );
}
