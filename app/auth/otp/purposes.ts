import { tmwOtpPaymentErrorCode } from '@/config/appConstants';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { selectProfile } from '@/store/selectors';
import { tenantValue } from '@/store/tenant';
import type { AppStore } from '@/store/types';

import { generateOTP, validateOTP } from './actions';
import {
  type ProfileUpdate,
  trueMoneyWalletSubmitTransaction,
  updateCustomerInfo,
} from './surroundings';

/** What the checkout's guest form passes to the screen: the number, and ways to report back. */
interface GuestForm {
  phoneNumber: string;
  showDifferentNumber?: boolean;
  showVerificationMessage?: boolean;
  setPhoneVerified: (isVerified: boolean) => void;
  setInvalidOTPErrorMsg: (isShown: boolean) => void;
  setGuestOTPWarning: (isShown: boolean) => void;
  setValue: (field: string, value: string) => void;
}

/** A payment by wallet, which waits for its owner's code. */
interface WalletPayment {
  phoneNumber: string;
  orderId: string;
  amount: string | number;
  fromTrueMoneyPayment: boolean;
  renderGuestCheckout?: boolean;
  loggedIn?: boolean;
  onPaymentSuccess: (orderId: string, renderGuestCheckout?: boolean, loggedIn?: boolean) => void;
  setShowTMWWarningMsg: (textKey: string) => void;
  setIsTMWAborted: () => void;
}

/** The screen's route parameters, one set for each purpose. */
export type CodeParams =
  | { isFromCheckout: true; updateProfileinfo: GuestForm; tmwPayload?: undefined }
  | { isFromCheckout?: false; updateProfileinfo?: undefined; tmwPayload: WalletPayment }
  | { isFromCheckout?: false; updateProfileinfo: ProfileUpdate; tmwPayload?: undefined };

/** What a code is asked for: who checks it, and where the customer goes on. */
export interface Purpose {
  phoneNumber: string;
  /** How many wrong codes end it. */
  maxAttempts: number;
  /** The same code may be sent once more after it was refused. */
  mayRepeat?: boolean;
  /** Goes on by itself when the code is right. */
  submit: (otp: string, onWrong: () => void, onUnchecked: () => void) => void;
  /** Answers whether another code is on its way. */
  resend?: () => Promise<boolean>;
  giveUp?: () => void;
  /** Tells the checkout that the number is not checked yet. */
  setGuestOTPWarning?: (isShown: boolean) => void;
  takeDifferentNumber?: () => void;
  /** A payment ends with its code. */
  expire?: () => void;
}

const tenantId = (store: AppStore) => store.getState().tenantReducer.tenantId;

/** A guest shows that the phone is theirs. */
function guestPurpose(store: AppStore, form: GuestForm): Purpose {
  const { phoneNumber, setPhoneVerified, setInvalidOTPErrorMsg, setGuestOTPWarning } = form;
  const codes = () => store.getState().guestOtpReducer;
  const forgetNumber = () => form.setValue('phoneNumber', '');

  return {
    phoneNumber,
    maxAttempts: 3,
    submit: (otp, onWrong, onUnchecked) =>
      store.dispatch(
        validateOTP({
          accessToken: codes().tokenResponse.access_token,
          otpId: codes().generateOTPResponse.otp_id,
          otp,
          errorCallBack: (isWrong) => (isWrong ? onWrong() : onUnchecked()),
          sucessCallBack: () => {
            setPhoneVerified(true);
            navigation.navigate(stackNavigation.Checkout, { isUpdatedProfile: true });
          },
        }),
      ),
    resend: async () => {
      const accessToken = codes().tokenResponse.access_token;
      if (!accessToken) return false;
      const { tenantReducer } = store.getState();
      const option = 'componentOptions.app.checkout.countrycode';
      const countrycode = tenantValue(tenantReducer, option, '');
      return new Promise((resolve) =>
        store.dispatch(
          generateOTP({
            accessToken,
            phone: phoneNumber,
            countrycode,
            sucessCallBack: () => resolve(true),
            errorCallBack: () => resolve(false),
          }),
        ),
      );
    },
    giveUp: () => {
      setPhoneVerified(false);
      setInvalidOTPErrorMsg(true);
      forgetNumber();
      navigation.navigate(stackNavigation.Checkout);
    },
    setGuestOTPWarning,
    takeDifferentNumber: () => {
      setPhoneVerified(false);
      setGuestOTPWarning(true);
      forgetNumber();
      navigation.navigateBack();
    },
  };
}

/** A member's new number is saved. */
function profilePurpose(store: AppStore, profile: ProfileUpdate): Purpose {
  const openAccount = (params: Record<string, boolean>) =>
    navigation.navigateToPopup(popUpNavigation.ModalAccountSettings, params);

  /** The back end sends a code when the profile comes without one. */
  const update = (otp: string, onSaved: () => void, onRefused: () => void) =>
    store.dispatch({
      // `errorCallBack` hears only of refused codes. Sending a new one can fail for any reason.
      ...(otp === '' && { errorCallback: onRefused }),
      ...updateCustomerInfo({
        customerId: selectProfile(store.getState()).basic?.id ?? '',
        tenantId: tenantId(store),
        // The form's anniversaries are left out: it may have sent an empty list.
        body: {
          isMeridi: true,
          firstName: profile.firstName,
          middleName: profile.middleName,
          lastName: profile.lastName,
          emailId: profile.emailId,
          phoneNumber: profile.phoneNumber,
          attributes: profile.attributes,
          otpValidationRequired: profile.otpValidationRequired,
          otp,
        },
        errorCallBack: onRefused,
        sucessCallback: (body) => {
          onSaved();
          if (!body.otpValidationRequired || body.otp) openAccount({ isUpdatedProfile: true });
        },
      }),
    });

  return {
    phoneNumber: profile.phoneNumber,
    maxAttempts: 3,
    mayRepeat: true,
    submit: (otp, onWrong) => update(otp, () => undefined, onWrong),
    resend: () =>
      new Promise((resolve) =>
        update(
          '',
          () => resolve(true),
          () => resolve(false),
        ),
      ),
    giveUp: () => openAccount({ showWarningMessage: true }),
  };
}

/** A wallet pays for an order. The wallet decides when there have been too many wrong codes. */
function walletPurpose(store: AppStore, payment: WalletPayment): Purpose {
  const { phoneNumber, orderId, amount, renderGuestCheckout, loggedIn } = payment;
  const { invalidOTP, lowBalance, errorInCommitTransaction } = tmwOtpPaymentErrorCode;
  /** The order's own page tells how the payment went. */
  const goOn = () => payment.onPaymentSuccess(orderId, renderGuestCheckout, loggedIn);

  return {
    phoneNumber,
    maxAttempts: Infinity,
    submit: (otp, onWrong) =>
      store.dispatch(
        trueMoneyWalletSubmitTransaction(
          { data: { OtpCode: otp, OrderId: orderId, Amount: amount }, tenantId: tenantId(store) },
          goOn,
          (code) => {
            if (code === invalidOTP) onWrong();
            else if (code === lowBalance || code === errorInCommitTransaction) goOn();
            else endPayment(payment, 'tmwOTPExceededMsg');
          },
        ),
      ),
    expire: () => endPayment(payment, 'codeExpired'),
  };
}

/** Back to the checkout, which says why and asks for another way to pay. */
function endPayment(payment: WalletPayment, reasonKey: string): void {
  navigation.navigate(stackNavigation.Checkout);
  payment.setShowTMWWarningMsg(reasonKey);
  payment.setIsTMWAborted();
}

export function purposeOf(store: AppStore, params: CodeParams): Purpose {
  if (params.isFromCheckout) return guestPurpose(store, params.updateProfileinfo);
  if (params.tmwPayload) return walletPurpose(store, params.tmwPayload);
  return profilePurpose(store, params.updateProfileinfo);
}
