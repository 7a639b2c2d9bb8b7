import type { ComponentProps } from 'react';

import { Txt } from '@/components/texts/Txt';
import { isOfToday, moneyText, orderTime } from '@/features/orders';
import type { Order } from '@/records/order';
import { translate } from '@/utils/language/translation';
import type { Format } from '@/utils/time/written';

import { fillTokens } from '../rules/statusContent';

interface Props extends Pick<ComponentProps<typeof Txt>, 'look' | 'tone' | 'testID'> {
  /** From the CMS, with tokens between "##" marks. */
  template?: string;
  order: Order;
  /** The order's time in epoch seconds. */
  moment?: number;
  /** The same, written as a time of day. */
  shortTime: string;
  /** The formats in which it is written in full, for today and for other days. */
  todayFormat: Format;
  laterFormat?: Format;
  /** "on 7 March at 6pm" instead of a line of its own. */
  isSplit?: boolean;
}

function dateText({ order, moment, isSplit, ...formats }: Props) {
  const { todayFormat, laterFormat = 'weekdayAndTime' } = formats;
  const isToday = isOfToday(order, moment);
  const text = isToday
    ? `${translate('today')} ${orderTime(order, moment, todayFormat)}`
    : orderTime(order, moment, laterFormat);
  const [day, time] = text.split(', ');
  if (!isSplit || !time) return `\n${text}`;
  return `${isToday ? '' : `${translate('onDate')} `}${day}${translate('atWithSpace')}${time}`;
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
    <Txt look={look} tone={tone} isCentred testID={testID}>
      {pieces.map(({ text, isStressed }, place) =>
        isStressed ? (
          <Txt
            key={place}
            look={look ?? 'strong'}
            tone={tone === 'white' ? tone : 'red'}
            role="none"
          >
            {text}
          </Txt>
        ) : (
          text
        ),
      )}
    </Txt>
  );
}
