/*
 * Shows the order history from what useHistory returns, and keeps only the state of the page
 * itself: how many pages are shown, which card is open, and the dialog and messages above the
 * list. Cards change that state through callbacks and hold none of it. A failed load replaces the
 * page only while nothing is known; later failures appear as a notice above the orders.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { PageNotice } from '@/components/messages/PageNotice';
import { PassingToast } from '@/components/messages/PassingToast';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { SectionHeading } from '@/components/page/SectionHeading';
import { Txt } from '@/components/texts/Txt';
import { FavouriteToast, Link, Page, Spinner, useToast } from '@/features/afterOrder';
import { FavouriteOrderDialog } from '@/features/orders';
import type { Order } from '@/records/order';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { cardButton } from '../components/Card';
import { EmptyOrder } from '../components/EmptyOrder';
import { HistoryCard } from '../components/HistoryCard';
import { useHistory } from './useHistory';

const PAGE = 10;
const TOAST_MILLIS = 4000;

/** The member's orders of the last twelve months: those under way, then the others, ten at a time. */
export function OrderHistoryComponent() {
  const { trackOrderItems, allCompletedOrders, count, now, isKnown, hasFailed, retry } =
    useHistory();
  const showOrderLookup = useTenantValue(
    'componentOptions.app.orderHistory.showOrderLookup',
    false,
  );
  const [pages, setPages] = useState(1);
  // One id for the whole page, so opening a card closes the one before. The naming dialog saves
  // under this id too, so a card has to be open when it calls onName.
  const [openId, setOpenId] = useState('');
  const [isNaming, setNaming] = useState(false);
  const [message, setMessage] = useState('');
  const [isSaved, showSaved] = useToast(TOAST_MILLIS);

  // Has to come before the check for no orders, which would otherwise answer a failed first load
  // with an endless spinner.
  if (!isKnown && hasFailed) {
    return (
      <PageNotice
        picture={Images.postOrderError}
        title={translate('historyNotLoaded')}
        text={translate('orderNotLoadedText')}
        onRetry={retry}
      />
    );
  }
  // A count of zero means an empty history only once the answer is known; until then it means
  // waiting.
  if (count === 0) return <Page>{isKnown ? <EmptyOrder /> : <Spinner />}</Page>;

  // The total comes separately because the orders may be just the first pages of a longer list.
  // Whether cards are current is told by the identity of the array: pass trackOrderItems itself,
  // since a filtered or sliced copy would turn its cards into completed ones.
  const section = (key: string, orders: Order[], total: number) =>
    orders.length > 0 && (
      <View style={styles.section}>
        <SectionHeading title={translate(key)} count={total} testID="txt-ordersCount" />
        {orders.map((order) => (
          <HistoryCard
            key={order.id}
            order={order}
            isCurrent={orders === trackOrderItems}
            now={now}
            isOpen={order.id === openId}
            onToggle={() => setOpenId(order.id === openId ? '' : order.id)}
            onName={() => setNaming(true)}
            onMessage={setMessage}
          />
        ))}
      </View>
    );

  // With 23 completed orders, two pages show 20 and the button; the third slice ends at 23, and
  // the button and the note below it disappear.
  const historyItems = allCompletedOrders.slice(0, pages * PAGE);
  // One dialog and one toast of each kind serve all cards. The message is emptied when its toast
  // is over: setting the same text again would otherwise change no state, and the toast would not
  // return.
  const overlay = (
    <>
      {isNaming && (
        <FavouriteOrderDialog
          orderId={openId}
          title={translate('addFavName')}
          expression="favouriteOrderRegex"
          onSaved={showSaved}
          onClose={() => setNaming(false)}
        />
      )}
      {isSaved && <FavouriteToast />}
      <PassingToast message={message} onOver={() => setMessage('')} />
    </>
  );
  return (
    <Page overlay={overlay}>
      <View style={styles.head}>
        <Txt look="title" testID="txt-orderHistoryTitle">
          {translate('orderhistory')}
        </Txt>
        {showOrderLookup && (
          <Link
            text={translate('orderLookup')}
            onPress={() => navigation.navigate(stackNavigation.OrderLookup)}
            testID="btn-orderLookup"
          />
        )}
      </View>
      {hasFailed && (
        <RetryNotice
          text={translate('historyNotLoaded')}
          onRetry={retry}
          testID="btn-retryHistory"
        />
      )}
      {section('currentOrders', trackOrderItems, trackOrderItems.length)}
      {section('completedOrders', historyItems, count - trackOrderItems.length)}
      {historyItems.length < allCompletedOrders.length && (
        <>
          <ActionButton
            text={translate('loadMore')}
            onPress={() => setPages(pages + 1)}
            style={cardButton}
            testID="btn-loadMore"
          />
          <Txt look="note" tone="grey" isCentred testID="txt-viewedOrders">
            {`${translate('Viewed')} ${historyItems.length} ${translate('of')} ${count}`}
          </Txt>
        </>
      )}
    </Page>
  );
}

/**
 * The head may wrap, so a long title and the link take two rows on a narrow screen.
 */
const styles = StyleSheet.create({
  head: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    columnGap: 16,
  },
  section: { gap: 8 },
});
