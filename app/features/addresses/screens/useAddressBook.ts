/*
 * Supplies an address book screen with the sorted addresses, the ways into the form, a deletion in
 * two steps and one message at a time. `askToDelete` remembers an address; `keep` forgets it, and
 * `confirmDelete` sends the request. The message comes from this hook's own state or, failing
 * that, from the params set after saving.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import type { SavedAddress } from '@/records/place';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { translate } from '@/utils/language/translation';

import { deleteAddress } from '../actions';
import { sortSavedAddress } from '../rules/prefectureAddress';

/** Set by the form after it has saved an address. */
export interface AddressBookParams {
  isSuccess?: boolean;
  isEdit?: boolean;
}

/** The member's addresses, and what can be done about them. */
export function useAddressBook({ isSuccess, isEdit }: AddressBookParams = {}, onSaid: () => void) {
  const dispatch = useDispatch();
  const { tenantId, componentOptions } = useTenant();
  const { customerId, basic, savedAddresses } = useSelector(
    ({ profileReducer }: RootState) => profileReducer,
  );
  const [toDelete, setToDelete] = useState<SavedAddress>();
  const [said, say] = useState('');

  const saved = isSuccess ? translate(isEdit ? 'updatedAddress' : 'savedAddressesText') : '';

  const isByPrefecture = componentOptions.app.address.showPrefectureAddAddressScreen;
  // The two forms take their params differently: one gets the address whole under `editAddress`,
  // the other gets its fields spread out. When adding, `address` is undefined and the spread
  // contributes nothing.
  const open = (isEdited: boolean, address?: SavedAddress) => {
    const { ModalDeliveryAddressSearch, ModalAddressFormAu } = popUpNavigation;
    if (isByPrefecture) {
      navigation.navigateToPopup(ModalDeliveryAddressSearch, {
        editAddress: address,
        isEdit: isEdited,
        comingFrom: 'Account',
      });
    } else {
      navigation.navigateToPopup(ModalAddressFormAu, { ...address, isEdit: isEdited });
    }
  };

  return {
    addresses: sortSavedAddress(savedAddresses),
    add: () => open(false),
    edit: (address: SavedAddress) => open(true, address),
    toDelete,
    askToDelete: setToDelete,
    keep: () => setToDelete(undefined),
    confirmDelete: () => {
      if (!toDelete) return;
      // Withdraws the question before the answer arrives. The request below still has the ID,
      // because this call keeps the `toDelete` of its own render.
      setToDelete(undefined);
      dispatch(
        deleteAddress(
          { customerId, tenantId, phoneNumber: basic.phone, addressId: toDelete.id },
          // After a failure the error pop-up opens by itself.
          ({ status }) => status < 400 && say(translate('deleteDeliverySaveAddress')),
        ),
      );
    },
    message: said || saved,
    say,
    // An own message is cleared here, after which `saved` may show again. That one derives from
    // the params, so dismissing it is left to the caller's `onSaid`.
    hush: () => (said ? say('') : onSaid()),
  };
}
