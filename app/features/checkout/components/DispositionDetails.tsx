/*
 * Shows the place and time of the handover and lets the customer change them. The disposition
 * decides the title and which address Place selects, while the form decides whether an address
 * line or a table number is asked for. Pressing change goes through the gift card question first;
 * the change itself then runs as an attempt that ends either in a navigation action or in a toast.
 */
import { View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { Icon } from '@/components/pictures/Icon';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { getTableNumberValidation, getTableNumberValue } from '@/features/addresses';
import { useGiftCardQuestion } from '@/features/basket';
import { changeYourOrder } from '@/features/orderType';
import { tabNavigation } from '@/routes/names';
import { setNavigateToAction } from '@/store/appState';
import { selectDisposition, selectIsLoggedIn } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import type { Form } from '../screens/useChoices';
import { selectDeliveryText, selectStoreAddress, selectStoreName, selectTimeText } from '../texts';
import { Block, BlockLink, Entry, looks, TableField } from './parts';
import { SaveAddress } from './SaveAddress';

/**
 * The undefined in the value type makes callers handle a disposition that is not listed; the title
 * then falls back to 'orderDetails'.
 */
const titleKeys: Record<string, string | undefined> = {
  delivery: 'deliveryInfo',
  pickup: 'takeawayInfo',
  'dine-in': 'dineInInfo',
};

function Place({ isDelivery }: { isDelivery: boolean }) {
  // The condition picks the selector and not the hook, so the number of hooks stays the same when
  // isDelivery changes.
  const text = useSelector(isDelivery ? selectDeliveryText : selectStoreAddress);
  const name = useSelector(selectStoreName);
  // The text can be a customer's delivery address, so the whole row carries the 'fs-mask' setting
  // for session replay. The store name is left out for a delivery.
  return (
    <View style={looks.row} {...replayPrivacy('fs-mask')}>
      <Icon source={Images.locationPinGray} size={20} />
      <View style={looks.fill}>
        {!isDelivery && (
          <Txt look="name" testID="txt-checkoutstoreName">
            {name}
          </Txt>
        )}
        <Txt
          look="detail"
          tone={isDelivery ? 'black' : 'grey'}
          testID={isDelivery ? 'txt-checkoutAddress' : 'txt-checkoutstoreAddress'}
        >
          {text}
        </Txt>
      </View>
    </View>
  );
}

/** Where and when the order is handed over. */
export function DispositionDetails({
  form,
  onToast,
}: {
  form: Form;
  onToast: (text: string) => void;
}) {
  const dispatch = useDispatch();
  const { checkout, app } = useTenant().componentOptions;
  const disposition = useSelector(selectDisposition);
  const loggedIn = useSelector(selectIsLoggedIn);
  const time = useSelector(selectTimeText);
  // ask receives the change to make, and question is the element that belongs to it, so it has to
  // stay in the block below.
  const { ask, question } = useGiftCardQuestion();
  const { run } = useAttempt();
  const isDelivery = disposition === 'delivery';
  const titleKey = titleKeys[disposition];
  // Holds a translation key, not a text; it is translated only when there is one.
  const { lineProblem } = form;

  // isWanted comes from run and is passed on as a function or value unchanged, so changeYourOrder
  // can take it into account.
  const change = () =>
    run(async (isWanted) => {
      // A falsy result leads to the toast. A rejected promise skips both branches and goes back to
      // run.
      const isOpen = await changeYourOrder(dispatch, isWanted, { isFromCheckoutChange: true });
      if (isOpen) dispatch(setNavigateToAction(tabNavigation.Home));
      else onToast(translate('somethingWentWrong'));
    });

  // Settings of 0 or an empty mask fall back through ||: an address limit of 0 gives 100, a table
  // number length of 0 gives 2. The table field here also brings its own label and check, unlike
  // the one in the contact block. Saving an address needs a signed-in customer, a delivery and the
  // tenant's feature switch, all three together.
  return (
    <Block
      title={translate(titleKey ?? 'orderDetails')}
      titleTestID="txt-dispositionInfo"
      action={
        <BlockLink
          text={translate('change')}
          label={`${translate('change')} ${translate('orderDetails')}`}
          onPress={() => ask(change)}
          testID="btn-dispositionChange"
        />
      }
    >
      <Place isDelivery={isDelivery} />
      {form.asksAddressLine && (
        <Entry
          label={translate('address2')}
          placeholder={translate('address2Placeholder')}
          value={form.choices.addressLine}
          onChangeText={(addressLine) => form.choose({ addressLine })}
          problem={lineProblem && translate(lineProblem)}
          maxLength={checkout.addressCharacterLimit || 100}
          testID="AddressView"
        />
      )}
      {app.checkout.showTimeSlot && (
        <View style={looks.row}>
          <Icon source={Images.time} size={20} />
          <Txt look="name" style={looks.fill} testID="txt-checkoutdispalyTime">
            {time}
          </Txt>
        </View>
      )}
      {form.asksTable && (
        <TableField
          label={getTableNumberValue()}
          mask={checkout.tableNumberMask || '[00]'}
          maxLength={app.checkout.tableNumberLength || 2}
          problemOf={getTableNumberValidation}
        />
      )}
      {loggedIn && isDelivery && checkout.enableSaveAddressFeature && <SaveAddress form={form} />}
      {question}
    </Block>
  );
}
