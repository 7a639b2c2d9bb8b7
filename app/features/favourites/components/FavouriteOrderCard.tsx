/*
 * Shows one saved favourite order as a card that opens, with its dishes, a way to order it again,
 * and dialogs to rename or delete it. The card holds which dialog is open and whether it is
 * unfolded; the lines and the delete question get the order through the same props. Results of
 * hearts, renaming and deleting are all told through onMessage. The list itself is not changed
 * here, so a deleted order leaves the screen only when the parent stops rendering it.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { Txt } from '@/components/texts/Txt';
import { sharedConstants } from '@/config/sharedConstants';
import { Link } from '@/features/afterOrder';
import { Question } from '@/features/basket';
import {
  Card,
  cardButton,
  isFood,
  ItemHeart,
  OrderLine,
  ReorderButton,
  ReviewOrderButton,
} from '@/features/history';
import { lackOf, selectMenuItems, selectShelf } from '@/features/menu';
import { deleteFavOrder, FavouriteOrderDialog } from '@/features/orders';
import type { Order } from '@/records/order';
import { answerTo } from '@/store/answerTo';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';
import { displayNameOf } from '@/utils/ordering/displayName';

import { onViewItemAnalyticsEvents } from '../analytics';

interface Props {
  order: Order;
  onMessage: (message: string) => void;
}

/**
 * Lists the food lines of the order and marks those that cannot be had today. The key is the place
 * in the filtered list, so two lines with the same dish do not clash. The price of a line is the
 * unit price times the quantity: 2 at 350 gives 700; a missing unit price stays missing.
 */
function Lines({ order: { items = [] }, onMessage }: Props) {
  const tenant = useTenant();
  const { favIcon, unavailableErrorText } = tenant.componentOptions.app.favouriteMenu;
  const menu = useSelector(selectMenuItems);
  const shelf = useSelector(selectShelf);
  // While the menu is empty, no dish can be found on it. Without this check the whole order could
  // be marked as unavailable before the menu has loaded.
  const hasMenu = menu.size > 0;
  return items
    .filter((item) => isFood(item, tenant))
    .map((item, place) => {
      const onMenu = menu.get(item.id);
      // The mark needs a tenant that wants it, a loaded menu, a dish that is not hidden, and a
      // lack. A dish that is not on the menu passes the hidden check and reaches lackOf as
      // undefined.
      const isUnavailable =
        unavailableErrorText && hasMenu && !onMenu?.isHidden && Boolean(lackOf(onMenu, shelf));
      return (
        <OrderLine
          key={place}
          item={item}
          text={`${item.quantity}x ${displayNameOf(item)}`}
          price={item.priceWithTax && item.priceWithTax * item.quantity}
          prefersContent={tenant.componentOptions.app.favouriteMenu.getImageFromContent}
          isDimmed={isUnavailable}
          heart={favIcon && <ItemHeart item={item} price={item.priceWithTax} onDone={onMessage} />}
          testIDs={{ text: 'txt-favItemName', price: 'txt-favItemPrice' }}
        >
          <Txt look="note" tone="red">
            {isUnavailable && translate('itemCurrentlyUnavailable')}
          </Txt>
        </OrderLine>
      );
    });
}

/**
 * Asks before deleting. Whether the question names the order or uses a general sentence depends on
 * the tenant's delDescriptionValue.
 */
function DeleteQuestion({ order, onMessage, onClose }: Props & { onClose: () => void }) {
  const dispatch = useDispatch();
  const { tenantId, componentOptions } = useTenant();
  const options = componentOptions.app.favouriteMenu;
  const customerId = useSelector((state: RootState) => state.profileReducer.customerId) ?? '';
  const { run } = useAttempt();

  // Closing first removes this component from the card while the request is still to come. The
  // rest works on values captured before, and the message goes to the parent, which is still there
  // to show it.
  async function deleteOccasion() {
    // A failure has the error pop-up, which this sheet must not cover.
    onClose();
    const { ok } = await answerTo(
      dispatch,
      deleteFavOrder({ tenantId, customerId, itemId: order.id }),
    );
    // The text for success is a translation key from the tenant's options; a failure uses the
    // general one.
    onMessage(translate(ok ? options.deleteAddressItemText : 'somethingWentWrong'));
  }

  return (
    <Question
      isVisibleModal
      text={
        options.delDescriptionValue
          ? translate('removeFromFavOrdersMsg')
          : `${translate('delAddressTitle')} ${order.name ?? ''}`
      }
      showCancelButton={false}
      submitText={translate(options.submitButtonText)}
      submitConfirmation={() => void run(deleteOccasion)}
      submitTestID="btn-confirmRemoveFav"
      cancelConfirmation={onClose}
    />
  );
}

export function FavouriteOrderCard(props: Props) {
  const { order, onMessage } = props;
  const { name = '' } = order;
  const { showReviewOrderButton, itemButtonText } = useTenant().componentOptions.app.favouriteMenu;
  const [isOpen, setOpen] = useState(false);
  // One value for both dialogs, so they can never be open together; undefined means neither is.
  const [dialog, setDialog] = useState<'edit' | 'delete'>();
  const close = () => setDialog(undefined);
  // The same props serve whichever of the two buttons the tenant has chosen. The order sits one
  // level down, as item.item.
  const again = { item: { item: order }, title: name, buttonFlow: sharedConstants.occasionpage };

  // isOpen is still the old value here, so the dishes are reported on opening and not on closing.
  // Opening the card a second time reports them again.
  function toggle() {
    if (!isOpen) onViewItemAnalyticsEvents(order.items);
    setOpen(!isOpen);
  }

  // With the review button switched on, a catering order gets no button for ordering again at all,
  // since the plain reorder button belongs to the other branch. The dialogs are mounted only while
  // chosen, so each opening starts afresh with the current name.
  return (
    <Card
      title={name}
      isOpen={isOpen}
      onToggle={toggle}
      testIDs={{ title: 'txt-favouritesName', toggle: 'btn-toggleFavouriteOrders' }}
    >
      <Lines {...props} />
      <Link
        text={translate('editName')}
        label={`${translate('editYourFav')} ${name}`}
        onPress={() => setDialog('edit')}
        testID="btn-editFavName"
      />
      {showReviewOrderButton ? (
        order.service !== 'catering' && <ReviewOrderButton {...again} />
      ) : (
        <ReorderButton {...again} />
      )}
      <ActionButton
        text={translate(itemButtonText)}
        label={`${translate(itemButtonText)} ${name}`}
        onPress={() => setDialog('delete')}
        style={cardButton}
        testID="btn-removeFav"
      />
      {dialog === 'edit' && (
        <FavouriteOrderDialog
          orderId={order.id}
          oldName={name}
          title={translate('editbtnOccasion')}
          expression="favouriteOrderRegex"
          onSaved={() => onMessage(translate('favouriteNameUpdate'))}
          onClose={close}
        />
      )}
      {dialog === 'delete' && <DeleteQuestion {...props} onClose={close} />}
    </Card>
  );
}
