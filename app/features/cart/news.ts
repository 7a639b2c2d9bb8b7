import {
  cardTitle,
  convertCurrency,
  selectCart,
  type Shown,
  wantedTimeOf,
} from '@/features/basket';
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

/** All that is new to the customer, in one text. It is empty while they know the order as it is. */
export function selectNews(state: RootState, shown?: Shown): string {
  const { cartData: basket, agreed } = selectCart(state);
  if (!agreed) return '';
  const { total = 0 } = basket;
  const { total: toPay } = shown ?? { total };
  const { tip = toPay - total } = agreed;
  const now = { ...basket, total: toPay, requestedDateTime: wantedTimeOf(basket, agreed) };
  const before = { ...agreed, total: (agreed.total ?? 0) + (shown ? tip : 0) };
  const zone = state.storesReducer.store?.summary?.timeZoneIANA;
  return differencesOf(termsOf(before, state.tenantReducer), termsOf(now, state.tenantReducer))
    .map((difference) => messageOf(difference, zone))
    .join(' ');
}
