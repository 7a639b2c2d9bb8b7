/*
 * Draws the page on which a guest, a member or a wallet's customer enters a one-time code. The
 * outer component checks that the route names a purpose and otherwise leaves; `CodePage` turns the
 * route's parameters into a purpose, and `useOneTimeCode` runs the code's state on top of it. That
 * state feeds the input cells, the messages, the timer and the submit button, whose callbacks lead
 * back into it. A wallet's payment gets its own head and no resend link, and it is told when the
 * page goes away.
 */
import { useEffect } from 'react';
import { ScrollView, StyleSheet, Text, View } from 'react-native';
import { useStore } from 'react-redux';

import { VynButton } from '@/components/buttons/VynButton';
import { VynHeaderBackButton } from '@/components/header';
import { ErrorLine } from '@/components/inputs/ErrorLine';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { BrandMark } from '@/components/pictures/BrandMark';
import { status } from '@/config/appConstants';
import { tabNavigation } from '@/routes/names';
import navigationService from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import { useTenant, useTenantValue } from '@/store/tenant';
import type { AppStore } from '@/store/types';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, BrandSansRegular, fontFamily } from '@/theme/fonts';
import { formatPhoneNumber } from '@/utils/customer/phoneNumbers';
import { translate } from '@/utils/language/translation';

import { OTPInputField } from './OTPInputField';
import { OTPTimer } from './OTPTimer';
import { type CodeParams, purposeOf } from './purposes';
import { useOneTimeCode } from './useOneTimeCode';

/**
 * Taken from the screen's props, so that `CodePage` accepts exactly what the route hands over.
 */
type Navigation = ScreenProps['navigation'];

/** Asks for the code that was sent to a phone: a guest's, a member's new one, or a wallet's. */
export function TwoFactorAuthenticationComponent({
  route: { params },
  navigation,
}: ScreenProps<CodeParams | undefined>) {
  // Either a profile form or a wallet's payment is enough; with neither, no code is on its way.
  const wasCodeSent = Boolean(params?.updateProfileinfo ?? params?.tmwPayload);
  useEffect(() => {
    // Leaving happens in an effect, because navigation may not be changed while the page is being
    // drawn.
    if (wasCodeSent) return;
    // A link opened this page without a purpose, so there is nothing to do here.
    if (navigation.canGoBack()) navigation.goBack();
    else navigationService.reset(tabNavigation.Home);
  }, [wasCodeSent, navigation]);

  // Kept apart from `CodePage` so that the hooks there run just when there is a purpose. Nothing
  // is drawn while the page is being left.
  return params && wasCodeSent ? <CodePage params={params} navigation={navigation} /> : null;
}

function CodePage({ params, navigation }: { params: CodeParams; navigation: Navigation }) {
  // `useStore` hands over the store without subscribing, so a change in the store does not by
  // itself redraw this page.
  const purpose = purposeOf(useStore() as AppStore, params);
  const code = useOneTimeCode(purpose);
  // In seconds. If this value changes while the page is open, the timer starts again from the new
  // one.
  const countDownTimer = useTenantValue('componentOptions.accountSettings.countDownTimer', 179);
  // Set for a guest's checkout alone, so the verification message and the link for a different
  // number do not appear for a member or a wallet.
  const form = params.isFromCheckout ? params.updateProfileinfo : undefined;
  const isWallet = params.tmwPayload !== undefined;
  // Must stay the same function while the page is open: both effects below depend on it, and the
  // second calls the former one as its cleanup when it changes.
  const abort = params.tmwPayload?.setIsTMWAborted;

  useEffect(() => {
    // Guests and members have no payment to abort and keep the header they came with.
    if (!abort) return;
    navigation.setOptions({ headerLeft: () => <VynHeaderBackButton addtionalBackClick={abort} /> });
  }, [abort, navigation]);
  // The payment waits for this page: tell it when the page is left in any way.
  useEffect(() => abort, [abort]);

  // `attempts` can be empty, and trimming then removes the blank before it. With a count the text
  // reads like "otpInvalidMessage (1/3)", where the key stands for its translation.
  const OTPErrMsg = `${translate('otpInvalidMessage')} ${code.attempts}`.trim();
  const label = translate('submitButtonText');
  // The "handled" setting lets a tap on submit or resend work at once while the keyboard is open,
  // instead of just closing it. The typed code goes back into the cells as `defaultValue`: they
  // read it for their text when first drawn, but as long as it is not empty, focusing a cell does
  // not erase it. Guests and members see a refusal both in the banner and below the cells, a
  // wallet's customer in its head and below the cells.
  return (
    <ScrollView
      style={styles.page}
      contentContainerStyle={styles.content}
      showsVerticalScrollIndicator={false}
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
    >
      {isWallet && <WalletBlock isError={code.isError} />}
      {!isWallet && code.isError && (
        <View style={styles.banner} accessible accessibilityLabel={OTPErrMsg}>
          <Problem message={`${translate('verifyCodeMsg')} ${code.attempts}`} />
        </View>
      )}
      {!isWallet && <Text style={[styles.text, BrandSansRegular()]}>{translate('otpSentTo')}</Text>}
      {form?.showVerificationMessage && (
        <Text style={[styles.text, BrandSansRegular()]}>{translate('verificationMessage')}</Text>
      )}
      <PhoneNumber phoneNumber={purpose.phoneNumber} isLarge={isWallet} />
      {form?.showDifferentNumber && (
        <VynButton
          buttonText={translate('useDifferentNo')}
          onPress={purpose.takeDifferentNumber}
          customNewButtonTextStyle={[styles.link, brandSansMedium()]}
          customButtonStyles={styles.linkArea}
          testID="different-number-button"
        />
      )}
      <OTPInputField
        inputCount={code.otpInputCount}
        defaultValue={code.otp}
        handleTextChange={code.handleTextChange}
        isError={code.isError}
        offTintColor={colors.DARKER_GRAY}
      />
      {isWallet && !code.isError && (
        <Text style={[styles.text, BrandSansRegular()]}>{translate('paymentTaken')}</Text>
      )}
      {code.isError && <Problem message={OTPErrMsg} />}
      {code.isUnchecked && <Problem message={translate('otpNotChecked')} />}
      {code.hasResendFailed && <Problem message={translate('otpResendFailed')} />}
      <OTPTimer
        timeSrc={countDownTimer}
        shouldShowResendCode={!isWallet}
        isDisabledResendLink={code.isDisabledResendLink}
        resendOTP={code.resendOTP}
        setExpiredCode={code.setExpiredCode}
        setGuestOTPWarning={purpose.setGuestOTPWarning}
        fromTrueMoneyPayment={isWallet}
        navigateToPaymentIfCodeExpired={purpose.expire}
      />
      <VynButton
        buttonText={label}
        disabled={code.disablesubmit}
        onPress={code.disablesubmit ? undefined : code.sendOtp}
        customButtonStyles={code.isInActive ? appStyles.redButton : appStyles.whiteButton}
        textStyle={[appStyles.h6, fontFamily(), code.isInActive && appStyles.white_font]}
        accessibilityLabel={`${label} ${translate(code.disablesubmit ? 'disabled' : 'enabled')}`}
        testID="submit_button_text"
      />
    </ScrollView>
  );
}

/**
 * One look for every message about the code: refused, not checked or not sent again.
 */
const Problem = ({ message }: { message: string }) => (
  <ErrorLine message={message} textStyle={[styles.problem, BrandSansRegular()]} />
);

/** The head of a payment's page. */
function WalletBlock({ isError }: { isError: boolean }) {
  // The alert here takes the place of the banner that guests and members get, and it shows no
  // attempts.
  return (
    <View style={styles.group}>
      <BrandMark style={styles.mark} />
      <Text style={[appStyles.h3, fontFamily(), styles.heading]} role="heading">
        {translate('sms')}
      </Text>
      {isError && <InlineAlertComponent type={status.error} message={translate('verifyCodeMsg')} />}
    </View>
  );
}

/**
 * Shows the number in the tenant's format, masked: 0412345678 can become "•••• ••• 678". The
 * spoken label is built from the same masked text, so a screen reader does not read out the hidden
 * digits.
 */
function PhoneNumber({ phoneNumber, isLarge }: { phoneNumber: string; isLarge: boolean }) {
  const { phoneNumberRegExp, maskPhoneNumber } = useTenant().componentOptions.checkout;
  const shown = formatPhoneNumber(phoneNumber, true, phoneNumberRegExp, maskPhoneNumber);
  return (
    <Text
      style={[styles.phone, isLarge && styles.largePhone, brandSansMedium()]}
      accessibilityLabel={`${translate('phoneno')} ${shown}`}
    >
      {shown}
    </Text>
  );
}

/**
 * `content` sets the distance between the blocks through its gap, so a message that is not drawn
 * leaves no hole. `group` repeats that gap because the outer one does not reach the children
 * inside it. `linkArea` gives the link a height of 44 around text that is 24 high, which makes it
 * easier to tap.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  content: { padding: 20, gap: 12 },
  group: { gap: 12 },
  banner: {
    padding: 12,
    paddingTop: 6,
    borderRadius: 4,
    backgroundColor: colors.ERROR_RED_ORANGE_BACKGROUND,
  },
  problem: { fontSize: 15, lineHeight: 20 },
  heading: { fontSize: 26, lineHeight: 32, textAlign: 'center', color: colors.BRAND_BLACK },
  text: { fontSize: 16, lineHeight: 24, textAlign: 'center', color: colors.DARK_GRAY },
  phone: { fontSize: 18, lineHeight: 26, textAlign: 'center', color: colors.BRAND_BLACK },
  largePhone: { fontSize: 22, lineHeight: 30 },
  link: { fontSize: 16, lineHeight: 24, textTransform: 'none', textDecorationLine: 'underline' },
  linkArea: { minHeight: 44, alignSelf: 'center', paddingHorizontal: 12 },
  mark: { alignItems: 'center' },
});
