import { tmwOtpPaymentErrorCode } from '@/config/appConstants';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { selectProfile } from '@/store/selectors';
import { tenantValue } from '@/store/tenant';
import type { AppStore } from '@/store/types';

import {
  type ProfileUpdate,
  trueMoneyWalletSubmitTransaction,
  updateCustomerInfo,
} from './accountActions';
import { generateOTP, validateOTP } from './actions';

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

/**
 * What came of a code: it has done its work and the page closes, it is wrong, or nobody has checked it.
 * Nothing where a pop-up has told the customer.
 */
type Verdict = 'over' | 'wrong' | 'unchecked' | undefined;

/** What a code is asked for: who checks it, and where the customer goes on. */
export interface Purpose {
  phoneNumber: string;
  /** How many wrong codes end it. */
  maxAttempts: number;
  /** The same code may be sent once more after it was refused. */
  mayRepeat?: boolean;
  /** Goes on by itself when the code is right. */
  submit: (otp: string) => Promise<Verdict>;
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
    submit: async (otp) => {
      const accessToken = codes().tokenResponse.access_token;
      const otpId = codes().generateOTPResponse.otp_id;
      const checked = await answerTo<unknown, boolean>(
        store.dispatch,
        validateOTP({ accessToken, otpId, otp }),
      );
      if (!checked.ok) return checked.response ? 'wrong' : 'unchecked';
      setPhoneVerified(true);
      navigation.navigate(stackNavigation.Checkout, { isUpdatedProfile: true });
      return 'over';
    },
    resend: async () => {
      const accessToken = codes().tokenResponse.access_token;
      if (!accessToken) return false;
      const { tenantReducer } = store.getState();
      const option = 'componentOptions.app.checkout.countrycode';
      const countrycode = tenantValue(tenantReducer, option, '');
      const code = generateOTP({ accessToken, phone: phoneNumber, countrycode });
      return (await answerTo(store.dispatch, code)).ok;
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

  /**
   * Answers with the status of a failure; with 0 if nothing was sent. The back end sends a code when the
   * profile comes without one.
   */
  const update = (otp: string) =>
    answerTo<ProfileUpdate, number>(
      store.dispatch,
      updateCustomerInfo({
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
      }),
    );

  return {
    phoneNumber: profile.phoneNumber,
    maxAttempts: 3,
    mayRepeat: true,
    submit: async (otp) => {
      const saved = await update(otp);
      if (saved.ok) {
        openAccount({ isUpdatedProfile: true });
        return 'over';
      }
      const status = saved.response ?? 0;
      if (status === 400) return 'wrong';
      return status < 400 ? 'unchecked' : undefined;
    },
    resend: async () => (await update('')).ok,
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
    // Led on by the callbacks, at once: if the member's session ends, the page that says so comes after it.
    submit: (otp) =>
      new Promise((resolve) =>
        store.dispatch(
          trueMoneyWalletSubmitTransaction(
            { data: { OtpCode: otp, OrderId: orderId, Amount: amount }, tenantId: tenantId(store) },
            () => {
              goOn();
              resolve('over');
            },
            (code) => {
              if (code === lowBalance || code === errorInCommitTransaction) goOn();
              else if (code !== invalidOTP) endPayment(payment, 'tmwOTPExceededMsg');
              resolve(code === invalidOTP ? 'wrong' : 'over');
            },
          ),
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
