import { currencyFormat } from '@/utils/ordering/prices';
import { tenantOption } from '@/utils/sharedState';

/** Minor units in one of the country's currency. */
export const conversionFactor = (): number => tenantOption('currencyConversionFactor', 100);

/** An amount in minor units as text, always in the country's currency. */
export const convertCurrency = (amount: number | undefined): string =>
  currencyFormat(
    amount ?? 0,
    tenantOption('currencyFormat', ''),
    tenantOption('currencyShortName', ''),
    conversionFactor(),
  );
