/*
 * Keeps the state of one address book entry: the district form, a name and the primary flag.
 * `save` joins the district to the address, dispatches the request, and leaves the form once the
 * answer reports success. The district form is spread into the result, so the screen can pass that
 * on as the form of its fields.
 */
import { useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { useLastAnswer } from '@/components/hooks/useLastAnswer';
import type { SavedAddress } from '@/records/place';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { addNewAddress } from '../actions';
import { prefectureAddressBody, validateAddressName } from '../rules/addressBook';
import { readLines, withArea } from '../rules/districts';
import { leaveForm } from './leaveForm';
import { useDistrictForm } from './useDistrictForm';

export interface AddressBookEntryParams {
  /**
   * 'deliverytracking' makes a successful save go back and call `showDeliveryToast`; 'Account'
   * leads to the address list.
   */
  comingFrom: 'Account' | 'deliverytracking';
  isEdit?: boolean;
  editAddress?: Partial<SavedAddress>;
  showDeliveryToast?: () => void;
}

/** An address by prefecture that is kept in the address book. */
export function useAddressBookEntry(params: AddressBookEntryParams) {
  const { isEdit = false, comingFrom, showDeliveryToast } = params;
  const dispatch = useDispatch();
  const { tenantId } = useTenant();
  const { customerId, basic, savedAddresses } = useSelector(
    ({ profileReducer }: RootState) => profileReducer,
  );
  // An `editAddress` without `isEdit` is ignored, and the form starts empty.
  const edited = isEdit ? params.editAddress : undefined;
  const form = useDistrictForm(edited && readLines(edited), true);
  const [name, setName] = useState(edited?.name ?? '');
  // A member's first address starts as primary. `??` keeps a stored false, so editing does not
  // promote an address even if the list is empty.
  const [isPrimary, setPrimary] = useState(edited?.isPrimary ?? savedAddresses.length === 0);
  const [isBusy, setBusy] = useState(false);
  const { ask } = useLastAnswer();

  // Leaves out the edited entry, so its unchanged name is not compared with itself. When adding,
  // the ID is undefined and the saved addresses remain.
  const others = savedAddresses.filter(({ id }) => id !== edited?.id);
  const nameError = validateAddressName(name, others);

  const save = () => {
    setBusy(true);
    const address = withArea(form.address, form.district);
    const entry = { address, name, isPrimary, addressId: edited?.id };
    dispatch(
      addNewAddress(
        {
          customerId,
          tenantId,
          phoneNumber: basic.phone,
          data: prefectureAddressBody(entry, savedAddresses),
        },
        ask()(({ status }) => {
          setBusy(false);
          // The form stays open with its input after a failure. Busy has been cleared by then, so
          // the member can try again.
          if (status >= 400) return;
          leaveForm({ isEdit, isTracking: comingFrom === 'deliverytracking', showDeliveryToast });
        }),
      ),
    );
  };

  return {
    ...form,
    name,
    setName,
    nameError,
    isPrimary,
    setPrimary,
    isSaveEnabled:
      form.isComplete &&
      !form.isUnknown &&
      !nameError &&
      form.address.streetDetailAddress.trim() !== '',
    isBusy,
    save,
  };
}
