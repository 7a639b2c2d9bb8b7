import { cardTitle, convertCurrency, selectCart, wantedTimeOf } from '@/features/basket';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';
import { writeWhen } from '@/utils/time/written';

import { type Difference, differencesOf, termsOf } from './rules/terms';

/* What the order in hand has that the customer has not agreed to. */

export const priceMessage = ({ now, before }: { now: number; before: number }): string =>
  translate('orderHasPrice', { price: convertCurrency(now), former: convertCurrency(before) });

function messageOf(difference: Difference, zone?: string): string {
  const timeText = (time: number) =>
    time === 0 ? translate('asap') : writeWhen(DayJsUtil.tz(time * 1000, zone), 'timeFormat');
  switch (difference.is) {
    case 'gone':
      return translate('orderLacksDish', { dish: difference.names });
    case 'there':
      return translate('orderHasDish', { dish: difference.names });
    case 'time':
      return translate('orderHasTime', {
        time: timeText(difference.now),
        former: timeText(difference.before),
      });
    case 'address':
      return translate('orderHasAddress', { address: difference.now });
    case 'price':
      return priceMessage(difference);
    case 'card':
      return translate('orderHasCard', {
        card: cardTitle(difference.card),
        price: convertCurrency(difference.card.amount),
        former: convertCurrency(difference.before),
      });
  }
}

/**
 * What the customer has not agreed to yet.
 *
 * @param toPay what the checkout asks for
 */
function differencesIn(state: RootState, toPay?: number): Difference[] {
  const { cartData: basket, agreed } = selectCart(state);
  if (!agreed) return [];
  const now = { ...basket, requestedDateTime: wantedTimeOf(basket, agreed) };
  return differencesOf(
    termsOf(agreed, state.tenantReducer, agreed.toPay),
    termsOf(now, state.tenantReducer, toPay),
  );
}

export const selectHasNews = (state: RootState, toPay?: number): boolean =>
  differencesIn(state, toPay).length > 0;

/** All that is new to the customer, in one text. It is empty while they know the order as it is. */
export function selectNews(state: RootState, toPay?: number): string {
  const zone = state.storesReducer.store?.summary?.timeZoneIANA;
  return differencesIn(state, toPay)
    .map((difference) => messageOf(difference, zone))
    .join(' ');
}
