/*
 * Offers to keep the delivery address and reports the outcome to the store. The tick, the chosen
 * tab and the typed name all live in the form's choices; the component holds no state of its own.
 * From these, the tenant's settings and the saved addresses it works out one decision and one name
 * on each render, and an effect dispatches them whenever they change. The labels come from a CMS
 * form that is fetched on mount.
 */
import { useEffect } from 'react';
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { ErrorLine } from '@/components/inputs/ErrorLine';
import { DEFAULT_ADDRESS_TABS_INDEX, OTHER, SAVED_ADDRESSES_LIMIT } from '@/config/appConstants';
import { contentfulActions } from '@/content/keyedPages/slice';
import { getRegisteredCheckoutSaveAddressUseCase } from '@/content/keyedPages/storedContent';
import {
  dispatchAddressData,
  getUniqueAddressName,
  validateNicknameInput,
} from '@/features/addresses';
import { FIELD_TITLE, REGISTERED_CHECKOUT_SAVE_ADDRESS } from '@/store/actionTypes';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { getContentFulObject } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import type { Form } from '../screens/useChoices';
import { Entry } from './parts';
import { TickBox } from './TickBox';
import { Tile, tiles } from './Tile';

/** Notes with the basket whether, and under which name, to keep the address once the order stands. */
export function SaveAddress({ form: { choices, choose, isAddressSaved } }: { form: Form }) {
  const dispatch = useDispatch();
  const { componentOptions, addressRegex = /.*/ } = useTenant();
  const { isTabNicknameEnabled, enableDefaultCheckboxForSaveAddress, showErrorMessageOnLoad } =
    componentOptions.checkout;
  const saved = useSelector((state: RootState) => state.profileReducer.savedAddresses);
  const fields = useSelector(getRegisteredCheckoutSaveAddressUseCase);
  const field = (name: string) => fields.find((each) => each.name === name);
  // The defaults fill in only for undefined, so an explicit false from unticking the box outlives
  // a tenant default of true.
  const {
    savesAddress: isTicked = Boolean(enableDefaultCheckboxForSaveAddress),
    addressTab: chosen = DEFAULT_ADDRESS_TABS_INDEX,
    addressName: typed,
  } = choices;
  useEffect(() => {
    const query = { content_type: 'form', [FIELD_TITLE]: REGISTERED_CHECKOUT_SAVE_ADDRESS };
    dispatch(contentfulActions.fetch({ contentful: getContentFulObject(), query }));
  }, [dispatch]);

  const tabs = (isTabNicknameEnabled && field('Address Tabs')?.values) || [];
  // Without tabs, or with an index past their end, the lookup gives undefined and falls back to
  // OTHER, so the free text field takes over.
  const isTyped = (tabs[chosen] ?? OTHER) === OTHER;
  const isFull = saved.length >= SAVED_ADDRESSES_LIMIT;
  // Null means there is nothing to decide, because the list is full or the address is already
  // saved; false means the customer declined. With 5 saved and a limit of 5 the result is null
  // even when ticked.
  const isSaveAddressChecked = isFull || isAddressSaved ? null : isTicked;
  // A tab's label counts as generated too, as does a typed name of spaces only.
  const isAddressNickNameGenerated = !isTyped || typed.trim() === '';
  const addressNickName = isSaveAddressChecked
    ? getUniqueAddressName(saved, isTyped ? typed : tabs[chosen], isAddressNickNameGenerated)
    : '';
  // The void keeps the dispatch's result from reaching React as a cleanup function.
  useEffect(
    () =>
      void dispatchAddressData(dispatch, {
        isSaveAddressChecked,
        addressNickName,
        isAddressNickNameGenerated,
      }),
    [dispatch, isSaveAddressChecked, addressNickName, isAddressNickNameGenerated],
  );
  // This stands below the hooks because they must run on each render; the effect thus still
  // reports null for a saved address.
  if (isAddressSaved) return null;

  const verdict = validateNicknameInput(saved, typed, addressRegex);
  // With a full list the error shows only while the box is ticked, and the tabs and the name field
  // stay hidden because isSaveAddressChecked is null.
  return (
    <>
      <TickBox
        label={field('Save Address Check')?.label || translate('saveThisAddress')}
        selected={isTicked}
        onPress={({ checked }) => choose({ savesAddress: checked })}
        disabled={isFull && Boolean(showErrorMessageOnLoad)}
        shouldBeChecked={!isFull || Boolean(showErrorMessageOnLoad)}
      />
      {isFull && isTicked && <ErrorLine message={translate('maxAddressLimitErrorMessage')} />}
      {isSaveAddressChecked && tabs.length > 0 && (
        <View role="radiogroup" style={tiles.grid}>
          {tabs.map((label, index) => (
            <Tile
              key={label}
              text={label}
              isSelected={index === chosen}
              onPress={() => choose({ addressTab: index })}
              testID="nickname-tab"
            />
          ))}
        </View>
      )}
      {isSaveAddressChecked && isTyped && (
        <Entry
          label={field('AddressNickname')?.label ?? ''}
          showMandatory={field('AddressNickname')?.isRequired ?? false}
          value={typed}
          onChangeText={(addressName) => choose({ addressName })}
          problem={verdict && verdict.error ? translate(verdict.errorMessage) : ''}
          maxLength={0}
          testID="input-nickname"
        />
      )}
    </>
  );
}
