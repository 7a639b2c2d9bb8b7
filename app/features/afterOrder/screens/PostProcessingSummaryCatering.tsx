/*
 * Confirms a catering order with a ticket that thanks the customer and gives the date and time it
 * is due. The screen follows the order named in the route and shows NoOrderYet until it is known.
 * Below the ticket come the pickup details, which open and close here, and the favourite section,
 * whose saving brings up a toast.
 */
import { useState } from 'react';

import { Toast } from '@/components/messages/Toast';
import { Txt } from '@/components/texts/Txt';
import { type OpenedOrder, orderDateAndTime, useFollowedOrder } from '@/features/orders';
import type { ScreenProps } from '@/routes/screen';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { FavouriteSection, signInSave } from '../components/FavouriteSection';
import { useToast } from '../components/FavouriteToast';
import { Page, Picture, Ticket } from '../components/layout';
import { NoOrderYet } from '../components/NoOrderYet';
import { useCustomerRefresh } from '../pageData';
import { StoreAndNumber } from '../pickup/cards';
import { PickupDetails } from '../pickup/PickupDetails';

type Params = OpenedOrder & { trackOrderId?: string };

/** Thanks for a catering order, and says when it is ready. */
export function PostProcessingSummaryCatering({ route }: ScreenProps<Params | undefined>) {
  const { trackOrderId, isGuestOrder } = route.params ?? {};
  // No pollAfter is passed here, unlike in PostProcessingSummary, which works out a delay from the
  // order.
  const { order, ...reading } = useFollowedOrder(trackOrderId, { isGuestOrder });
  const [isOpen, setOpen] = useState(false);
  const [isSavedShown, showSaved] = useToast(3000);
  useCustomerRefresh();
  // Must stay below the hooks above, as React needs them called in the same order on each render,
  // with or without an order.
  if (!order) return <NoOrderYet {...reading} />;

  // Filtering before joining avoids a loose comma: a first name gives 'Thank you, Ana', none gives
  // 'Thank you'. The words between date and time are put in capitals to go with the
  // 'timeFormatcaps' format.
  return (
    <Page overlay={isSavedShown && <Toast message={translate('savedAddressMsg')} isLive />}>
      <Ticket>
        <StoreAndNumber order={order} />
        <Picture drawing={Images.postOrderCatering} />
        <Txt look="title" isCentred isPersonal>
          {[translate('thankYou'), order.customer?.firstName].filter(Boolean).join(', ')}
        </Txt>
        <Txt
          isCentred
        >{`${translate('yourCateringOrderWill')} ${translate('beReadyForPickup')}`}</Txt>
        <Txt look="heading" tone="red" isCentred>
          {orderDateAndTime(
            order,
            order.fulfillmentDateTime,
            ['cateringMonthDateFormat', 'timeFormatcaps'],
            translate('atWithSpace').toUpperCase(),
          )}
        </Txt>
        <Txt look="note" tone="grey" isCentred>
          {translate('cateringConfirmationEmail')}
        </Txt>
      </Ticket>
      <PickupDetails order={order} isOpen={isOpen} onToggle={() => setOpen(!isOpen)} />
      <FavouriteSection
        order={order}
        dialogTitle="editOrderName"
        onSaved={showSaved}
        onGuestPress={signInSave}
      />
    </Page>
  );
}
