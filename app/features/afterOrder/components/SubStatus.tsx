import type { ComponentProps } from 'react';

import { moneyText, OrderText, orderTime } from '@/features/orders';
import type { Order } from '@/records/order';
import { translate } from '@/utils/language/translation';

import { fillTokens } from '../rules/statusContent';

const FULL_DATE_FORMAT = 'dddd D MMMM, hh:mma';

interface Props extends Pick<ComponentProps<typeof OrderText>, 'look' | 'tone' | 'testID'> {
  /** From the CMS, with tokens between "##" marks. */
  template?: string;
  order: Order;
  /** The moment that it tells of, in epoch seconds, and that as a time of day. */
  moment?: number;
  shortTime: string;
  /** The formats of the moment when it is today, and when it is not. */
  todayFormat: string;
  laterFormat?: string;
  /** "on 7 March at 6pm" instead of a line of its own. */
  isSplit?: boolean;
}

function dateText({ order, moment, todayFormat, laterFormat = FULL_DATE_FORMAT, isSplit }: Props) {
  const dayOf = (seconds?: number) => orderTime(order, seconds, 'YYYYMMDD');
  const isToday = dayOf(moment) === dayOf(Date.now() / 1000);
  const text = isToday
    ? `${translate('today')} ${orderTime(order, moment, todayFormat)}`
    : orderTime(order, moment, laterFormat);
  if (!isSplit) return `\n${text}`;
  const [day, time = ''] = text.split(',');
  return `${isToday ? '' : `${translate('onDate')} `}${day}${translate('atWithSpace')}${time.trim()}`;
}

/** The line below a status, with the order's time, total and plate filled in. */
export function SubStatus(props: Props) {
  const { template, order, shortTime, look, tone = 'black', testID } = props;
  if (!template) return null;
  const pieces = fillTokens(template, {
    fullLengthDate: dateText(props),
    shortLengthDate: shortTime,
    totalAmount: moneyText(order.total),
    carNumber: order.collectionPoint?.carNumber ?? '',
  });
  return (
    <OrderText look={look} tone={tone} isCentred testID={testID}>
      {pieces.map(({ text, isStressed }, place) =>
        isStressed ? (
          <OrderText
            key={place}
            look={look ?? 'strong'}
            tone={tone === 'white' ? tone : 'red'}
            role="none"
          >
            {text}
          </OrderText>
        ) : (
          text
        ),
      )}
    </OrderText>
  );
}
