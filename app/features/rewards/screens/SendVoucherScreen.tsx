/*
 * Lets a member confirm a voucher transfer: it shows the recipient and the voucher from the route,
 * takes an optional message, and sends all of it in one request. A press on the send button runs
 * through `useAttempt`, dispatches `sendVoucherCoupon` and waits for the answer. Success leads to
 * the thank-you page after a short pause, while a refusal shows an alert above the button. Whether
 * the button is there at all depends on the member's held coupons in the store, since the voucher
 * in the route may be out of date.
 */
import { useNavigation } from '@react-navigation/native';
import Gift from 'lucide-react-native/icons/gift';
import { useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { useAttempt } from '@/components/hooks/useAttempt';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { replayPrivacy } from '@/components/sessionReplay';
import { TextLink } from '@/components/texts/TextLink';
import { looks, Txt } from '@/components/texts/Txt';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { answerTo } from '@/store/answerTo';
import { useTenant } from '@/store/tenant';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { sendVoucherCoupon } from '../actions';
import { compact } from '../components/looks';
import { Page, PillButton } from '../components/page';
import { Picture } from '../components/Picture';
import { selectMemberId } from '../couponsRequest';
import { getRewardImageUri } from '../pictures';
import type { Voucher } from '../rules/collection';
import { nameAndInitials, type Recipient } from '../rules/recipient';
import { titleOf } from '../texts';
import { useIsOffered } from '../usePrivateCoupons';

/** The service expects this with every transfer, whatever the voucher is worth. */
const TRANSFER_AMOUNT = 10;
/**
 * Pause between a successful answer and the move to the thank-you page.
 */
const THANKS_AFTER_MILLIS = 2000;
/**
 * Given to the input as `maxLength`, so typing stops at 250 characters and the send handler needs
 * no length check of its own.
 */
const LONGEST_MESSAGE = 250;

/**
 * Both parameters are required: the screen reads them without a fallback, so whoever navigates
 * here must pass the voucher and the recipient.
 */
type Props = ScreenProps<{ voucher: Voucher; recipient: Recipient }>;

/** Shows who gets which voucher before it is sent, with room for a message. */
export function SendVoucherScreen({ route }: Props) {
  const { voucher, recipient } = route.params;
  const dispatch = useDispatch();
  const screen = useNavigation();
  const { tenantId } = useTenant();
  const senderCustomerId = useSelector(selectMemberId);
  // Read from the member's coupons rather than from the route's copy. Once the coupons are loaded
  // and this code is no longer among them, the value is false and the footer drops the button.
  const isOffered = useIsOffered(voucher);
  const { run, isRunning } = useAttempt();
  const [message, setMessage] = useState('');
  // True only after a refusal that came with a response; a missing response leaves it false.
  const [hasFailed, setFailed] = useState(false);
  const { name, initials } = nameAndInitials(recipient);
  // May be empty, in which case a gift icon is drawn in the voucher box.
  const picture = getRewardImageUri(voucher);

  // The order matters: clear the old alert, send, stop on failure, pause, check that the member is
  // still here, and only then navigate. `void` drops the promise, so the press handler returns
  // nothing.
  const handleSendVoucher = () =>
    void run(async (isWanted) => {
      // A second try would otherwise run with the alert of the first still on the page.
      setFailed(false);
      const transfer = sendVoucherCoupon({
        tenantId,
        couponCode: voucher.code,
        senderCustomerId,
        receiverCustomerId: recipient.customerId,
        message,
        amount: TRANSFER_AMOUNT,
      });
      // Dispatches the action and waits for its outcome, so that this handler can react directly
      // instead of watching `sendVoucherResponse` in the slice.
      const sent = await answerTo(dispatch, transfer);
      // Without a response a pop-up has already said that the outcome is unknown.
      if (!sent.ok) return setFailed(sent.response !== null);
      // Still inside the attempt, so the attempt lasts for the request plus these 2000 ms.
      await new Promise((resolve) => setTimeout(resolve, THANKS_AFTER_MILLIS));
      // The member may have left during the request or the pause. Without this check the thank-you
      // page would open on top of whatever they are looking at now.
      if (!isWanted() || !screen.isFocused()) return;
      // `isAwaited` picks the closing text: a recipient with `hasJoined` false makes it true, and
      // the next page then says `voucherAwaitsFriend` instead of `yourVoucherSentToFriend`.
      navigation.navigate(stackNavigation.ThankYou, {
        thankYouType: 'transfer',
        voucher,
        isAwaited: !recipient.hasJoined,
      });
    });

  // `isRunning` keeps the button in place while sending, because `isOffered` can turn false in the
  // meantime and would swap the busy button for the `rewardGone` text. The failure alert also
  // needs `isOffered`, so a voucher that is gone shows only that text. Cancel is disabled during
  // an attempt, as leaving would not take back a request already sent.
  const footer = (
    <>
      {hasFailed && isOffered && (
        <InlineAlertComponent
          type="error"
          message={translate('failVoucher')}
          alertStyle={styles.failure}
        />
      )}
      {isOffered || isRunning ? (
        <PillButton
          label={translate('sendVoucher')}
          onPress={handleSendVoucher}
          isBusy={isRunning}
          testID="btn-sendVoucher"
        />
      ) : (
        <Txt look="detail" tone="grey" isCentred>
          {translate('rewardGone')}
        </Txt>
      )}
      <TextLink
        look="label"
        isCentred
        text={translate('cancel')}
        onPress={navigation.navigateBack}
        disabled={isRunning}
        testID="btn-cancelTransfer"
      />
    </>
  );

  // The recipient box and the message input both spread `replayPrivacy('fs-mask')`, since they
  // show a person's name and private words; keep it on them when moving this markup.
  return (
    <Page title={translate('enterInformation')} footer={footer} testID="page-sendVoucher">
      <View>
        <Txt look="heading">{translate('almostReady')}</Txt>
        <Txt look="detail" tone="grey">
          {translate('sendVoucherMessage')}
        </Txt>
      </View>
      <View style={styles.part}>
        <Txt look="strong" style={compact}>
          {translate('recipientInformation')}
        </Txt>
        <View style={styles.box} {...replayPrivacy('fs-mask')}>
          <View style={styles.initials}>
            <Txt look="strong" tone="white" style={compact}>
              {initials}
            </Txt>
          </View>
          <Txt look="strong" style={[compact, styles.grow]}>
            {name}
          </Txt>
        </View>
      </View>
      <View style={styles.part}>
        <Txt look="strong" style={compact}>
          {translate('voucherDetails')}
        </Txt>
        <View style={styles.box}>
          <Picture uri={picture} width={55} height={80} style={styles.picture} />
          {!picture && <Gift size={24} color={colors.RED} />}
          <Txt look="strong" style={[compact, styles.grow]}>
            {titleOf(voucher)}
          </Txt>
        </View>
      </View>
      <View style={styles.part}>
        <Txt look="strong" style={compact}>
          {translate('addSpecialMessage')}
        </Txt>
        <TextInput
          value={message}
          onChangeText={setMessage}
          multiline
          maxLength={LONGEST_MESSAGE}
          placeholder={translate('addMessage')}
          placeholderTextColor={colors.LIGHT_GRAY_PLACEHOLDER}
          aria-label={translate('addSpecialMessage')}
          style={[looks.detail(), styles.box, styles.message]}
          {...replayPrivacy('fs-mask')}
          testID="input-voucherMessage"
        />
      </View>
      {!recipient.hasJoined && (
        <InlineAlertComponent type="warning" message={translate('friendHasNotJoined')} />
      )}
      <InlineAlertComponent type="warning" message={translate('voucherNotReturn')} />
    </Page>
  );
}

/**
 * The radius of `initials` is half its width of 36, which makes it a circle. `textAlignVertical`
 * starts the message at the top of its box on Android, where a tall input would otherwise centre
 * it.
 */
const styles = StyleSheet.create({
  part: { gap: 6 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    padding: 12,
    borderWidth: 1,
    borderColor: colors.INACTIVE_GRAY,
    borderRadius: 12,
  },
  initials: {
    alignItems: 'center',
    justifyContent: 'center',
    width: 36,
    height: 36,
    borderRadius: 18,
    backgroundColor: colors.RED,
  },
  grow: { flex: 1 },
  picture: { borderRadius: 6 },
  message: { minHeight: 88, textAlignVertical: 'top' },
  failure: { marginBottom: 8 },
});
