/*
 * Lets a customer check in for one way of collecting an order. PostProcessingCollectionSummary
 * sets the header, follows the order and hands it to Collection once it is known. Collection
 * brings together the store summary, the customer's position and the check-in flow; both the
 * ticket's button and the prompt in the overlay end in flow.arrive. Its card is a check-in ticket
 * until flow.isDone, then the preparing card, but an order that came to nothing takes precedence
 * over both.
 */
import { useEffect, useState } from 'react';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { VynHeaderTitle } from '@/components/header';
import { useNow } from '@/components/hooks/useNow';
import { Toast } from '@/components/messages/Toast';
import { Txt } from '@/components/texts/Txt';
import { findLocation } from '@/features/maps';
import {
  cameToNothing,
  countsTillRefusal,
  isRefundedSucessStatus,
  useFollowedOrder,
} from '@/features/orders';
import type { Order } from '@/records/order';
import type { Coordinates } from '@/records/shared';
import type { ScreenProps } from '@/routes/screen';
import { selectMarket } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { goesByCollectionPoint, isBroughtToCars } from '@/store/tenant/pairs';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { CancelSection, SupportLine } from '../components/CancelSection';
import { DeliveryCancelled } from '../components/DeliveryCancelled';
import { FavouriteSection, signInSave } from '../components/FavouriteSection';
import { useToast } from '../components/FavouriteToast';
import { Page, Picture, Ticket, wide } from '../components/layout';
import { NoOrderYet } from '../components/NoOrderYet';
import { useStatusContent } from '../pageData';
import { Message, PreparingCard, StoreAndNumber } from '../pickup/cards';
import { CheckInPrompt } from '../pickup/CheckInPrompt';
import { PickupDetails } from '../pickup/PickupDetails';
import { useCheckIn } from '../pickup/useCheckIn';
import { collectionMethods, type CollectionType, isCheckInOpen } from '../rules/pickup';
import { getOrderTrackingContent, paymentTypeOf } from '../rules/statusContent';
import { useOrderStore } from '../useOrderStore';

interface Params {
  orderId?: string;
  isGuestOrder?: boolean;
  collectionType?: CollectionType;
  carPlate?: string;
}

/** Where the customer is, if they let us know. */
function usePosition(): Coordinates | undefined {
  // Stays undefined until a location arrives, as only a success callback is passed. Check-in does
  // not wait for it: the button can send an undefined position.
  const [position, setPosition] = useState<Coordinates>();
  // The empty dependency list asks for the location once per mount, not on each render.
  useEffect(() => {
    void findLocation({ successCallback: ({ coords }) => setPosition(coords) });
  }, []);
  return position;
}

function useIsCheckInOpen(order: Order): boolean {
  const tenant = useTenant();
  // A missing or unreadable setting becomes 0 instead of NaN: '15' gives 15, undefined gives 0.
  const minutes = Number(useSelector(selectMarket).mintsBeforePickupCheckinEnabled) || 0;
  // The market's minutes count only while the tenant has the limited window switched on; otherwise
  // the rule carries 0. Waiting for the day applies to 'pickup' orders of tenants that go by
  // collection point, so other services are not held back by it.
  const rule = {
    waitsForItsDay: goesByCollectionPoint(tenant) && order.service === 'pickup',
    minutes: tenant.activateCheckinLimitedWindow ? minutes : 0,
  };
  // The time comes from a hook and is not read once, so check-in can open while the customer stays
  // on the page.
  return isCheckInOpen(order, rule, useNow(2000));
}

/**
 * Makes collectionType required again: the screen fills in 'in-store' first, so the lookup in
 * collectionMethods has a key to go by.
 */
interface Props extends Params {
  order: Order;
  refresh: () => Promise<Order | undefined>;
  collectionType: CollectionType;
}

function Collection({ order, refresh, collectionType: name, carPlate = '' }: Props) {
  const tenant = useTenant();
  const {
    showSaveOrderBottom = true,
    showCancelOrder = true,
    showContactUs,
  } = tenant.componentOptions.app.pickupTracking;
  // While isLoading is true the ticket's button is disabled, because its press sends this summary
  // along with the arrival.
  const { summary, isLoading } = useOrderStore(
    order,
    Boolean(tenant.useTradingHoursForStoreCloseCalculation),
  );
  const flow = useCheckIn(order, refresh);
  const position = usePosition();
  const isOpen = useIsCheckInOpen(order);
  const isRefunded = isRefundedSucessStatus(order);
  // These words are used only by the cancelled card, for its title, subtitle and picture.
  const refund = getOrderTrackingContent(
    useStatusContent('pickup', isRefunded),
    order,
    order.status,
  );
  const [showsDetails, setShowsDetails] = useState(false);
  const [isSavedShown, showSaved] = useToast(3000);

  const method = collectionMethods[name];
  // A plate counts only for 'curb-side' orders that are brought to cars. With 'in-store' and a
  // plate 'AB12' in the route this gives '', so the plate is neither shown nor sent.
  const plate = name === 'curb-side' && isBroughtToCars(tenant, order) ? carPlate : '';

  function card() {
    // Tested before flow.isDone, since an order can come to nothing after the customer has checked
    // in, and the preparing card would then be wrong.
    if (cameToNothing(order.status, countsTillRefusal())) {
      return (
        <DeliveryCancelled
          title={refund.headline}
          subTitle={refund.subHeadline}
          iconSource={refund.imageSource}
          paymentType={paymentTypeOf(order)}
        />
      );
    }
    if (flow.isDone) return <PreparingCard order={order} isInStore={name === 'in-store'} />;
    // With a plate to show, the message drops its second text and the plate line appears instead.
    // The button is held back by three things: check-in not yet open, the store summary still
    // loading, or an arrival already being sent. The note below it explains only the first.
    return (
      <Ticket>
        <StoreAndNumber order={order} />
        <Picture drawing={Images.postOrderTakeaway} />
        <Message title={method.title} text={plate ? undefined : 'readyToPrepareMeal'} />
        <Txt isCentred isPersonal testID="txt-carNumberPlateLabel">
          {plate && `${translate('carNumberPlateLabel')} ${plate}`}
        </Txt>
        <ActionButton
          text={translate(method.button)}
          onPress={() => flow.arrive({ name, carNumber: plate, position, summary })}
          disabled={!isOpen || isLoading || flow.isRunning}
          isMain
          style={wide}
          testID="btn-checkOrderStatus"
        />
        <Txt look="note" tone="grey" isCentred>
          {!isOpen && translate('checkInNotOpen')}
        </Txt>
      </Ticket>
    );
  }

  // The customer's own word that they are here. It sends 'confirmed' where the button sends
  // coordinates, so it works without a location, and an empty plate goes out as null.
  const confirm = () =>
    flow.arrive({ name, carNumber: plate || null, position: 'confirmed', summary });
  return (
    <Page
      overlay={
        <>
          <CheckInPrompt order={order} flow={flow} onHere={confirm} />
          {isSavedShown && <Toast message={translate('savedAddressMsg')} isLive />}
        </>
      }
    >
      {card()}
      <PickupDetails
        order={order}
        isOpen={showsDetails}
        onToggle={() => setShowsDetails(!showsDetails)}
      />
      {showSaveOrderBottom && (
        <FavouriteSection
          order={order}
          dialogTitle="editOrderName"
          onSaved={showSaved}
          onGuestPress={signInSave}
        />
      )}
      {showCancelOrder && <CancelSection order={order} confirmKey="Cancel Order" />}
      {showContactUs && <SupportLine />}
    </Page>
  );
}

/** The check-in for one way of collecting an order. */
export function PostProcessingCollectionSummary({
  route,
  navigation,
}: ScreenProps<Params | undefined>) {
  // Route params may be missing altogether; the method then falls back to 'in-store', which also
  // decides the header title.
  const { orderId, isGuestOrder, collectionType = 'in-store', carPlate } = route.params ?? {};
  const { order, refresh, ...reading } = useFollowedOrder(orderId, { isGuestOrder });
  // The title is set in an effect because setOptions updates the navigator, which must not happen
  // during render. It does not depend on the order, so the header is right even while NoOrderYet
  // is showing.
  useEffect(() => {
    const title = `${translate('pickup')} ${translate(collectionMethods[collectionType].name)}`;
    navigation.setOptions({ headerTitle: () => <VynHeaderTitle headerTitle={title} /> });
  }, [navigation, collectionType]);
  return order ? (
    <Collection {...{ order, refresh, collectionType, carPlate }} />
  ) : (
    <NoOrderYet {...reading} />
  );
}
