/*
 * Lets a guest prove a phone number before going on. Pressing the button fetches a token, has a
 * code sent and opens a popup for entering it; that popup gets the form's setters, so its result
 * comes back through the form and not through a return value. While the number is unverified the
 * card shows the field and the button, afterwards the masked number with a link to change it. The
 * warning flag ties the parts together: it shows the alert and brings the keyboard focus back to
 * the field.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, type TextInput, View } from 'react-native';
import { useDispatch } from 'react-redux';
import type { Dispatch } from 'redux';

import {
  generateOTP,
  getGuestOtpToken,
  type OtpTokenReply,
  resetGuestOtp,
} from '@/auth/otp/actions';
import type { CodeParams } from '@/auth/otp/purposes';
import { ActionButton } from '@/components/buttons/ActionButton';
import { useAttempt } from '@/components/hooks/useAttempt';
import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { maskText } from '@/components/inputs/mask';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { Icon } from '@/components/pictures/Icon';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { toPlainText } from '@/domain/flexibleContent/richText';
import { Question } from '@/features/basket';
import type { CmsRichText } from '@/records/cms';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import { BlockLink, Entry, looks } from '../components/parts';
import { entryOf, type FieldProps } from './entry';

const NOTICE_MILLIS = 4000;
const REFOCUS_MILLIS = 300;

/**
 * Resolves to true or false, so the caller has a single failure to handle whichever of the two
 * requests went wrong.
 */
async function sendCode(dispatch: Dispatch, phone: string): Promise<boolean> {
  const token = await answerTo<OtpTokenReply>(dispatch, getGuestOtpToken());
  const accessToken = token.ok ? token.response.access_token : undefined;
  // Without a token the code request is not made at all.
  if (!accessToken) return false;
  const countrycode = tenantOption('componentOptions.app.checkout.countrycode', '');
  // Wraps the action's callbacks in a promise, which settles only when one of the two is called.
  return new Promise((resolve) =>
    dispatch(
      generateOTP({
        accessToken,
        phone,
        countrycode,
        sucessCallBack: () => resolve(true),
        errorCallBack: () => resolve(false),
      }),
    ),
  );
}

/**
 * Picks one top-level node of the document by its index: 0 serves as the card's heading and 1 as
 * the explanation below it. An index past the end leaves an empty content list.
 */
function paragraph(document: CmsRichText | undefined, index: number): string {
  return document
    ? toPlainText({ ...document, content: document.content?.slice(index, index + 1) })
    : '';
}

/** A guest proves their number with a code that is sent to it. */
export function PhoneVerification({ field, form }: FieldProps) {
  const dispatch = useDispatch();
  const { run, isRunning } = useAttempt();
  const [notice, showNotice, hideNotice] = useTimedMessage(NOTICE_MILLIS);
  const [isWarned, setWarned] = useState(false);
  const [isAsking, setAsking] = useState(false);
  const input = useRef<TextInput>(null);
  const entry = entryOf({ field, form });

  // useIsFocused has to stay the first operand: behind another condition it would be skipped on
  // some renders, which breaks the rules of hooks. Focus is wanted only once the screen is in
  // front again, not while the popup covers it.
  const wantsNumber = useIsFocused() && isWarned && !form.isPhoneVerified;
  useEffect(() => {
    if (!wantsNumber) return;
    // The cleanup cancels the timer if the screen loses focus or the number is verified within the
    // 300 ms.
    const timer = setTimeout(() => input.current?.focus(), REFOCUS_MILLIS);
    return () => clearTimeout(timer);
  }, [wantsNumber]);

  const send = () =>
    run(async (isWanted) => {
      // The warning and the notice of an earlier attempt go first, so what shows afterwards
      // belongs to this one.
      setWarned(false);
      hideNotice();
      if (!(await sendCode(dispatch, entry.value))) return showNotice('codeNotSent');
      const params: CodeParams = {
        isFromCheckout: true,
        updateProfileinfo: {
          phoneNumber: entry.value,
          showDifferentNumber: true,
          showVerificationMessage: false,
          setPhoneVerified: form.setPhoneVerified,
          setValue: form.setValue,
          setGuestOTPWarning: setWarned,
          // Too many wrong codes lead back to the field, with a notice that goes by itself and a
          // warning that stays until the next send.
          setInvalidOTPErrorMsg: () => {
            showNotice('attemptExceed');
            setWarned(true);
          },
        },
      };
      // Both requests have taken time by now, so the popup opens only if the attempt is still
      // wanted.
      if (isWanted()) navigation.navigateToPopup(popUpNavigation.ModalTwoFactorAuth, params);
    });

  // Drops the proof together with the number, so a new number cannot inherit the old one's
  // verified state. Setting the warning also makes wantsNumber true, and the emptied field gets
  // the focus 300 ms later.
  function changeNumber() {
    dispatch(resetGuestOtp());
    form.setPhoneVerified(false);
    form.setValue(field.name, '');
    setAsking(false);
    setWarned(true);
  }

  // The button checks for an empty value as well as for a problem, because a field not yet touched
  // reports none.
  return (
    <View style={[looks.card, styles.card]}>
      <View style={looks.row}>
        <Txt look="name" style={looks.fill}>
          {paragraph(field.description, 0)}
        </Txt>
        {form.isPhoneVerified && (
          <BlockLink
            text={translate('change')}
            label={`${translate('change')} ${entry.label}`}
            onPress={() => setAsking(true)}
            testID="btn-changePhone"
          />
        )}
      </View>
      {form.isPhoneVerified ? (
        <View style={looks.row} {...replayPrivacy('fs-mask')}>
          <Txt look="detail" tone="grey" style={looks.fill} testID="txt-personalInfoValue">
            {maskText(field.phoneNumberMask, entry.value).formatted}
          </Txt>
          <Icon source={Images.tickBtnGreen} size={20} />
        </View>
      ) : (
        <>
          <Txt look="small" tone="grey">
            {paragraph(field.description, 1)}
          </Txt>
          {isWarned && (
            <InlineAlertComponent type="warning" message={translate('guestOTPWarning')} />
          )}
          {notice !== undefined && <ErrorLine message={translate(notice)} />}
          <Entry {...entry} inputref={input} isDisabled={isRunning} />
          <ActionButton
            text={field.buttonText ?? ''}
            onPress={send}
            disabled={isRunning || entry.value === '' || Boolean(entry.problem)}
            style={looks.wide}
            testID="btn-sendCode"
          />
        </>
      )}
      {isAsking && (
        <Question
          isVisibleModal
          isStacked
          title={translate('changeVerifiedNumbeer')}
          text={translate('changeNumberMsg')}
          submitText={translate('changenumber')}
          submitConfirmation={changeNumber}
          cancelText={translate('Cancel')}
          cancelConfirmation={() => setAsking(false)}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ card: { gap: 8 } });
