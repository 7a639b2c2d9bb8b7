/*
 * Lays out the head of an order's receipt and puts the caller's content beneath it. The caller
 * supplies the first row's title and time, while the delivery address, the store and its links are
 * drawn from the order itself. It keeps no state, and the clock matters just for the wording of
 * the address row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Txt } from '@/components/texts/Txt';
import { orderTitle, stageOf } from '@/features/orders';
import type { Order } from '@/records/order';
import { translate } from '@/utils/language/translation';
import { DayJsUtil } from '@/utils/time/dateTime';

import { StoreLinks } from '../components/facts';
import { Fact, Page, Rule } from '../components/layout';
import { deliveryAddressText } from '../delivery/DeliveryOrderDetails';
import { storeAddressText } from '../rules/details';

interface Props {
  order: Order;
  /** The title and the text of the first row, which shows a date and time. */
  timeTitle: string;
  time: string;
  /** The bill. */
  children: ReactNode;
}

/** When, where to and from where an order was, above its bill. */
export function Receipt({ order, timeTitle, time, children }: Props) {
  // Only the completed stage switches the address title to 'deliveryTo'; any other stage keeps
  // 'deliveringTo'.
  const isOver = stageOf(order, DayJsUtil.nowInEpoch()) === 'completed';
  // The address row is left out unless the service is delivery. The store row stays even without a
  // store: storeAddressText turns a missing address into an empty string.
  return (
    <Page>
      <View style={styles.titles}>
        <Txt look="heading">{translate('yourOrder')}</Txt>
        <Txt look="strong" isPersonal>
          {orderTitle(order)}
        </Txt>
      </View>
      <Rule />
      <Fact title={timeTitle} value={time} />
      {order.service === 'delivery' && (
        <Fact
          title={translate(isOver ? 'deliveryTo' : 'deliveringTo')}
          value={deliveryAddressText(order)}
        />
      )}
      <Fact title={translate('orderFrom')} value={order.store?.name}>
        <Txt tone="grey" isPersonal>
          {storeAddressText(order.store?.address)}
        </Txt>
        <StoreLinks order={order} hasPhone hasDirections />
      </Fact>
      {children}
    </Page>
  );
}

/**
 * Wrapping lets a long order title drop below the heading on a narrow screen instead of squeezing
 * it.
 */
const styles = StyleSheet.create({
  titles: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
});
