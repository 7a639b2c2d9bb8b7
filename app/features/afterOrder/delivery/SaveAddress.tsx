/*
 * Offers to save the address of an order: a press copies it into the shape that the address form
 * takes and opens one of two popups. Nothing is stored here, and onSaved is not called here but
 * handed on as showDeliveryToast.
 */
import { ActionButton } from '@/components/buttons/ActionButton';
import { DELIVERY_TRACKING } from '@/config/appConstants/orders';
import type { Order } from '@/records/order';
import { popUpNavigation as routes } from '@/routes/names';
import navigation from '@/routes/navigation';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { Offer, wide } from '../components/layout';

function saveAddress(order: Order, showDeliveryToast: () => void) {
  // These two are taken out of the spread because the form gets them under other names,
  // addressName and postalCode.
  const { name, pinCode, ...place } = order.deliveryAddress ?? {};
  // The fields after the spread win, so an addressId from the order is replaced by null and the
  // address counts as a new one.
  const address = {
    ...place,
    addressId: null,
    addressName: name,
    postalCode: pinCode,
    isPrimary: false,
    deliveryInstructions: order.instruction,
    deliveryOptions: translate(order.isContactless ? 'leaveatMyDoor' : 'handItToMe'),
    placeId: order.customProperties?.find(({ key }) => key === 'place_id')?.value,
  };
  const params = { screenName: routes.ModalDeliveryTracking, isEdit: false, showDeliveryToast };
  // Both popups get the same address, but one takes it as editAddress and the other as
  // updatedAddress.
  if (tenantOption('componentOptions.app.address.showPrefectureAddAddressScreen', false)) {
    navigation.navigateToPopup(routes.ModalDeliveryAddressSearch, {
      ...params,
      comingFrom: DELIVERY_TRACKING,
      editAddress: address,
    });
  } else {
    navigation.navigateToPopup(routes.ModalAddressFormAu, {
      ...params,
      fromPostOrder: true,
      updatedAddress: address,
    });
  }
}

/** Opens the address form, filled in from the order. */
export const SaveAddress = ({ order, onSaved }: { order: Order; onSaved: () => void }) => (
  <Offer title={translate('saveAddress')} testID="txt-saveAddress">
    <ActionButton
      text={translate('saveAddressBtn')}
      onPress={() => saveAddress(order, onSaved)}
      style={wide}
      testID="btn-saveDeliverAddress"
    />
  </Offer>
);
