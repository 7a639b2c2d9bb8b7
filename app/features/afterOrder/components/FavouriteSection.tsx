/*
 * Offers to keep a placed order as a favourite. Members get a dialog that saves it, while guests
 * are handed to the caller's `onGuestPress`. Two exported helpers start the login for guests, one
 * as a sign-up with details filled in and one as a plain sign-in. Whether the order is already
 * saved is read from the profile slice, so the offer disappears once the order appears there.
 */
import { useState } from 'react';
import { useSelector } from 'react-redux';

import { logEvent } from '@/analytics';
import { LoginManager } from '@/auth/LoginManager';
import { ActionButton } from '@/components/buttons/ActionButton';
import { FavouriteOrderDialog, isRefusedByTill } from '@/features/orders';
import type { Order } from '@/records/order';
import { selectIsLoggedIn } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { Offer, wide } from './layout';

/**
 * `btoa` throws on characters above code 255, so the text is turned into UTF-8 bytes first: `é`
 * becomes two bytes and then `w6k=`.
 */
const base64 = (text: string) => btoa(String.fromCharCode(...new TextEncoder().encode(text)));

/** The sign-up page opens with what the guest has already typed for this order. */
export function createAccountOrSavToFav({ customer }: Order): void {
  // The separators are part of the keys, which is why the pieces are joined with an empty string.
  // A missing or empty detail adds nothing.
  const query = Object.entries({
    userFirstName: customer?.firstName,
    '&userLastName': customer?.lastName,
    '&userPhoneNumber': customer?.phoneNumber,
    '&userEmail': customer?.email,
  }).map(([name, value]) => (value ? `${name}=${base64(value)}` : ''));
  void LoginManager.launchAuthSignIn(true, '', query.join(''));
}

export function signInSave(): void {
  logEvent('signUpStart');
  void LoginManager.launchAuthSignIn();
}

/**
 * Selecting a boolean redraws the caller only when the answer flips, not on each change to the
 * favourites. A list that is not there counts as not saved.
 */
export const useIsFavourite = ({ id }: Order): boolean =>
  useSelector(({ profileReducer }: RootState) =>
    Boolean(profileReducer.favouriteOrders?.some((favourite) => favourite.id === id)),
  );

interface Props {
  order: Order;
  /** The key of the dialog's title. */
  dialogTitle: string;
  onSaved: () => void;
  onGuestPress: () => void;
}

/** Offers a member to keep the order as a favourite, and a guest the account for that. */
export function FavouriteSection({ order, dialogTitle, onSaved, onGuestPress }: Props) {
  const isMember = useSelector(selectIsLoggedIn);
  const isSaved = useIsFavourite(order);
  const hidesFromGuests = useTenantValue(
    'componentOptions.app.postOrderSummary.hideCreateAccountCta',
    false,
  );
  const [isAsking, setAsking] = useState(false);
  // Nothing is offered for a saved order, for one the till refused, or to guests where the tenant
  // hides the offer. The hooks above must run before this return.
  if (isSaved || (hidesFromGuests && !isMember) || isRefusedByTill(order.status)) return null;

  const isDelivery = order.service === 'delivery';
  const forGuests = isDelivery
    ? ['reorderFavourites', 'createVynAccount']
    : ['createAccountToSave', 'signAndSaveOrder'];
  // Both pairs hold the title key first and the button key second; the button key also ends up in
  // the test id of orders that are not deliveries.
  const [title, button] = isMember ? ['saveOrderHeading', 'saveToFavouriteOrder'] : forGuests;
  return (
    <Offer
      title={translate(title)}
      testID={isDelivery ? 'txt-deliveryfavTitle' : 'txt-saveOrderHeading'}
    >
      <ActionButton
        text={translate(button)}
        onPress={isMember ? () => setAsking(true) : onGuestPress}
        style={wide}
        testID={isDelivery ? 'btn-saveToFavourite' : `btn-${button}`}
      />
      {isAsking && (
        <FavouriteOrderDialog
          orderId={order.id}
          title={translate(dialogTitle)}
          expression={isDelivery ? 'occasionRegex' : 'alphaNumericRegex'}
          onSaved={onSaved}
          onClose={() => setAsking(false)}
        />
      )}
    </Offer>
  );
}
