/*
 * Checks a typed email address or phone number with the loyalty service and, once a customer is
 * found, hands voucher and recipient to the next screen. The footer button works in two steps: its
 * first press starts the check, and after a success its label changes and the next press
 * navigates. The field, the tick, the warning and the error alert are all drawn from four pieces
 * of local state. Nothing is sent from here; the voucher only travels on as a route parameter.
 */
import CircleCheck from 'lucide-react-native/icons/circle-check';
import Info from 'lucide-react-native/icons/info';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useDispatch } from 'react-redux';

import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { share } from '@/platform/sharing';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { colors } from '@/theme/colors';
import { withPlainDigits } from '@/utils/digits';
import { translate } from '@/utils/language/translation';

import { validateLoyalityUser } from '../actions';
import { compact } from '../components/looks';
import { Page, PillButton, underlined } from '../components/page';
import type { Voucher } from '../rules/collection';
import {
  getRecipientFromValidateResponse,
  isValidEmail,
  isValidEmailOrPhone,
  type Recipient,
} from '../rules/recipient';
import { invitation } from '../texts';

type Props = ScreenProps<{ voucher: Voucher; contactNumber?: string }>;

/** Who gets the voucher: the address or number is checked before anything is sent. */
export function EnterInformationPage({ route }: Props) {
  // Without a number from the route the field starts empty; with one it is prefilled, but still
  // has to pass the same check as typed text.
  const { voucher, contactNumber = '' } = route.params;
  const dispatch = useDispatch();
  const [typed, setTyped] = useState(contactNumber);
  const [message, setMessage] = useState('');
  const [isChecking, setChecking] = useState(false);
  // Undefined until a check succeeds, and this value decides which step the button is in. Nothing
  // on this page sets it back, so choosing somebody else means leaving the page and coming in
  // again.
  const [recipient, setRecipient] = useState<Recipient>();

  function handleProceed() {
    if (recipient) return navigation.navigate(stackNavigation.SendVoucher, { voucher, recipient });
    // The trimmed text with converted digits is used for the request and for reading the reply, so
    // both speak of the same contact. The field itself keeps what was typed.
    const contact = withPlainDigits(typed.trim());
    // An error from an earlier attempt must not stand beside a check that is still running.
    setMessage('');
    setChecking(true);
    // The contact goes out under exactly one key: email if it has the form of an address,
    // phoneNumber otherwise. The disabled state of the button keeps text that is neither from
    // getting this far.
    dispatch(
      validateLoyalityUser({
        ...(isValidEmail(contact) ? { email: contact } : { phoneNumber: contact }),
        successCallback: (reply) => {
          // Both callbacks have to end the checking state, or the button would stay busy and the
          // field locked.
          setChecking(false);
          const found = getRecipientFromValidateResponse(reply, contact);
          // Without a customer's id in the answer the voucher could not be sent.
          if (found.customerId) setRecipient(found);
          else setMessage(translate('somethingWentWrong'));
        },
        // The second argument separates a contact without an account from any other failure, so
        // that the member can tell a wrong address from a call worth repeating.
        errorCallback: (_, isUnknown) => {
          setChecking(false);
          setMessage(isUnknown ? translate('accountNotExist') : translate('somethingWentWrong'));
        },
      }),
    );
  }

  const footer = (
    <>
      <PillButton
        label={recipient ? translate('send') : translate('proceed')}
        onPress={handleProceed}
        disabled={!isValidEmailOrPhone(typed)}
        isBusy={isChecking}
        testID="btn-checkRecipient"
      />
      <TextLink
        look="label"
        isCentred
        text={translate('cancel')}
        onPress={navigation.navigateBack}
        testID="btn-cancelRecipient"
      />
    </>
  );

  return (
    <Page title={translate('enterInformation')} footer={footer} testID="page-enterInformation">
      <View>
        <Txt look="heading">{translate('shareRewardHeading')}</Txt>
        <Txt look="detail" tone="grey">
          {translate('sendVouchertoFriend')}
        </Txt>
      </View>
      <View style={styles.note}>
        <Info size={18} color={colors.DARK_GRAY} />
        <Txt look="detail" tone="grey" style={styles.grow}>
          {`${translate('recipientTxt')} `}
          <Txt
            look="strong"
            style={[compact, underlined]}
            onPress={() => void share(invitation())}
            role="link"
            testID="btn-inviteFriend"
          >
            {translate('inviteToVyn')}
          </Txt>
        </Txt>
      </View>
      <View style={styles.field}>
        <View style={styles.grow}>
          <TextInputWithRightImageComponent
            value={typed}
            onChangeText={(changed) => {
              setTyped(changed);
              // The error goes away with the first change that leaves some text. Emptying the
              // field, or leaving only spaces in it, keeps the error in view.
              if (changed.trim()) setMessage('');
            }}
            placeHolderText={translate('emailOrmobileNo')}
            showMandatory={false}
            keyboardType="email-address"
            // Locked after the check: the tick must belong to the text beside it.
            isDisabled={isChecking || Boolean(recipient)}
            fsClass="fs-mask"
            testID="input-recipient"
          />
        </View>
        {recipient && (
          <View style={styles.tick} role="img" aria-label={translate('recipientFound')}>
            <CircleCheck size={20} color={colors.STATIC_GREEN} />
          </View>
        )}
      </View>
      {recipient && !recipient.hasJoined && (
        <InlineAlertComponent type="warning" message={translate('friendHasNotJoined')} />
      )}
      {Boolean(message) && <InlineAlertComponent type="error" message={message} />}
    </Page>
  );
}

/**
 * The tick is aligned to the bottom of the row, and its padding lifts it 12 points from that edge.
 */
const styles = StyleSheet.create({
  note: {
    flexDirection: 'row',
    gap: 8,
    padding: 12,
    borderRadius: 8,
    backgroundColor: colors.GREY_LIGHT,
  },
  grow: { flex: 1 },
  field: { flexDirection: 'row', alignItems: 'flex-end', gap: 8 },
  tick: { paddingBottom: 12 },
});
