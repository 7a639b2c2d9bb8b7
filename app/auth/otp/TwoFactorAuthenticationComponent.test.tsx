/*
 * Drives the code page as a guest, a member and a wallet's customer would, without a back end.
 * `open` draws it over fixed store slices; the dispatched actions are caught, and `answer` calls
 * the success or error callback that the last one carries. The tests then look at the page, the
 * form's mocks and the spied navigation. Texts are looked up by their translation keys, and fake
 * timers move the countdown and the resend pause.
 */
import { act, fireEvent } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';

import type { CodeParams } from './purposes';
import { TwoFactorAuthenticationComponent } from './TwoFactorAuthenticationComponent';

// The countdown stands still without the focus, so the expiry test needs this to be true.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: () => true,
}));
/**
 * Shared by all tests and cleared before each, because the tests compare the complete list of
 * calls.
 */
const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
const navigateToPopup = jest.spyOn(navigation, 'navigateToPopup').mockReturnValue(undefined);

/**
 * These ids come back in the payloads: T1 and O1 for a guest, M1 as a member's `customerId`.
 */
const slices = {
  guestOtpReducer: {
    tokenResponse: { access_token: 'T1' },
    generateOTPResponse: { otp_id: 'O1' },
  },
  profileReducer: { basic: { id: 'M1' } },
};

type Callback = (value?: unknown) => void;
/**
 * The parts of a dispatched action that the tests read. The callbacks travel inside the action,
 * which is how a test can answer it.
 */
interface Sent {
  type: string;
  payload: Record<string, unknown>;
  successCallback: Callback;
  errorCallback: Callback;
}

/**
 * `canGoBack` decides how the page leaves when it has no purpose. The helpers fetch the elements
 * at every call, so they see the page as last drawn.
 */
function open(params?: CodeParams, canGoBack = true) {
  const goBack = jest.fn();
  const own = { setOptions: jest.fn(), canGoBack: () => canGoBack, goBack };
  const props = { route: { params }, navigation: own };
  const screen = renderInApp(
    <TwoFactorAuthenticationComponent {...(props as unknown as ScreenProps<CodeParams>)} />,
    slices,
  );
  const press = (testId: string) => fireEvent.press(screen.getByTestId(testId));
  return {
    ...screen,
    goBack,
    // The whole code goes into the first cell, as when it is pasted, and the input field spreads
    // it over the others.
    type: (code: string) => fireEvent.changeText(screen.getAllByTestId('otp-text-input')[0], code),
    submit: () => press('submit_button_text'),
    resend: () => press('otp-touchable'),
    canSubmit: () =>
      screen.getByTestId('submit_button_text').props.accessibilityState?.disabled !== true,
    // Refers to the newest action, so a test has to answer an action before it causes the next
    // one.
    sent: () => screen.dispatched.at(-1) as unknown as Sent,
    /** Plays the worker's answer to the last action. */
    answer: (name: 'successCallback' | 'errorCallback', value?: unknown) =>
      act(async () => (screen.dispatched.at(-1) as unknown as Sent)[name](value)),
  };
}

/**
 * Made anew for each test, since its mocks record their calls.
 */
const form = () => ({
  phoneNumber: '0412345678',
  showDifferentNumber: true,
  setPhoneVerified: jest.fn(),
  setInvalidOTPErrorMsg: jest.fn(),
  setGuestOTPWarning: jest.fn(),
  setValue: jest.fn(),
});

beforeEach(() => {
  jest.useFakeTimers();
  navigate.mockClear();
  navigateToPopup.mockClear();
});
afterEach(() => jest.useRealTimers());

// The page is opened twice: with a page behind it, it goes back; without one, it resets to the
// home tab.
test('without a code to ask for the page is left at once, backwards or for the home tab', () => {
  const reset = jest.spyOn(navigation, 'reset').mockReturnValue(undefined);
  expect(open().goBack).toHaveBeenCalledTimes(1);
  expect(reset).not.toHaveBeenCalled();
  expect(open(undefined, false).goBack).not.toHaveBeenCalled();
  expect(reset.mock.calls).toEqual([['home']]);
});

test('a guest has three attempts, each with another code', async () => {
  const guest = form();
  const screen = open({ isFromCheckout: true, updateProfileinfo: guest });
  // The ten digits of 0412345678 appear in groups of four, three and three, with the last three
  // readable.
  screen.getByText('•••• ••• 678');
  // Each round sends its code twice. The unanswered check does not count, so the first round ends
  // at 1/3 and not at 2/3.
  for (const [code, count] of [
    ['1111', '(1/3)'],
    ['2222', '(2/3)'],
  ]) {
    screen.type(code);
    screen.submit();
    expect(screen.sent().payload).toMatchObject({ accessToken: 'T1', otpId: 'O1', otp: code });
    // A lost connection says nothing about the code.
    await screen.answer('errorCallback', false);
    screen.getByText('otpNotChecked');
    screen.submit();
    await screen.answer('errorCallback', true);
    screen.getByText(`otpInvalidMessage ${count}`);
    // A refused code stays locked until the customer types a different one.
    expect(screen.canSubmit()).toBe(false);
  }
  expect(navigate).not.toHaveBeenCalled();

  // The third refusal ends the attempts: the form is told, its number is emptied and the guest
  // returns to the checkout.
  screen.type('3333');
  screen.submit();
  await screen.answer('errorCallback', true);
  expect(guest.setPhoneVerified.mock.calls).toEqual([[false]]);
  expect(guest.setInvalidOTPErrorMsg.mock.calls).toEqual([[true]]);
  expect(guest.setValue.mock.calls).toEqual([['phoneNumber', '']]);
  expect(navigate.mock.calls).toEqual([['Checkout']]);
});

test('a guest with the right code goes on to the checkout', async () => {
  const guest = form();
  const screen = open({ isFromCheckout: true, updateProfileinfo: guest });
  screen.type('1234');
  screen.submit();
  await screen.answer('successCallback');
  expect(guest.setPhoneVerified.mock.calls).toEqual([[true]]);
  expect(navigate.mock.calls).toEqual([['Checkout', { isUpdatedProfile: true }]]);
});

test('a code that cannot be sent again is said to be missing, and may be asked for at once', async () => {
  const screen = open({ isFromCheckout: true, updateProfileinfo: form() });
  screen.resend();
  expect(screen.sent().payload).toMatchObject({ accessToken: 'T1', phone: '0412345678' });
  expect(screen.getByTestId('otp-touchable').props.accessibilityState?.disabled).toBe(true);
  await screen.answer('errorCallback');
  screen.getByText('otpResendFailed');

  // After a failure the link is open again without any waiting.
  screen.resend();
  await screen.answer('successCallback');
  expect(screen.queryByText('otpResendFailed')).toBeNull();
  // Nothing has been typed yet.
  expect(screen.canSubmit()).toBe(false);
  screen.type('12');
  expect(screen.canSubmit()).toBe(false);
  // After a successful resend the link rests, so this press must dispatch nothing; 30 seconds
  // later it works again.
  const count = screen.dispatched.length;
  screen.resend();
  expect(screen.dispatched).toHaveLength(count);
  await act(() => jest.advanceTimersByTimeAsync(30_000));
  screen.resend();
  expect(screen.dispatched).toHaveLength(count + 1);
});

test('a code that is being sent is not sent again, and once it was refused another one can be', async () => {
  const screen = open({ isFromCheckout: true, updateProfileinfo: form() });
  screen.type('1111');
  screen.submit();
  screen.submit();
  screen.resend();
  // The second submit and the resend are both ignored while the first code is unanswered.
  expect(screen.dispatched).toHaveLength(1);
  // Corrected before the answer to the first one has come.
  screen.type('1234');
  // Even a corrected code has to wait for that answer. The refusal of 1111 then leaves 1234 free
  // to be sent.
  expect(screen.canSubmit()).toBe(false);
  await screen.answer('errorCallback', true);
  screen.submit();
  expect(screen.sent().payload).toMatchObject({ otp: '1234' });
  await screen.answer('successCallback');
  // The page may still be closing.
  screen.submit();
  // The two actions are 1111 and 1234; a code that was accepted is not sent again.
  expect(screen.dispatched).toHaveLength(2);
});

test('an expired code cannot be sent until there is another one', async () => {
  const guest = form();
  const screen = open({ isFromCheckout: true, updateProfileinfo: guest });
  // The full 179 seconds that the page falls back on.
  await act(() => jest.advanceTimersByTimeAsync(179_000));
  expect(guest.setGuestOTPWarning).toHaveBeenCalledWith(true);
  screen.type('1234');
  expect(screen.canSubmit()).toBe(false);
  screen.resend();
  await screen.answer('successCallback');
  // The code typed after the expiry counts again as soon as another one was sent, without
  // retyping.
  expect(screen.canSubmit()).toBe(true);
});

test('a member’s new number is saved with the code', async () => {
  const profile = { firstName: 'Mia', phoneNumber: '0412345678', otpValidationRequired: true };
  // The empty `anniversaryDates` must not reach the request: the body below is compared without
  // it.
  const screen = open({
    updateProfileinfo: { ...profile, anniversaryDates: [] } as typeof profile,
  });
  screen.resend();
  expect(screen.sent().payload).toMatchObject({ customerId: 'M1' });
  // A member's resend saves the profile with an empty `otp`, through the same kind of request that
  // later carries the code.
  expect(screen.sent().payload.body).toEqual({ ...profile, isMeridi: true, otp: '' });
  await screen.answer('successCallback', { ...profile, otp: '' });
  // The answer to a resend is a success as well, but must not be taken for a saved number.
  expect(navigateToPopup).not.toHaveBeenCalled();

  screen.type('1234');
  screen.submit();
  await screen.answer('errorCallback', 400);
  // The same code may be tried again.
  screen.submit();
  await screen.answer('successCallback', { ...profile, otp: '1234' });
  expect(navigateToPopup.mock.calls).toEqual([
    ['ModalAccountSettings', { isUpdatedProfile: true }],
  ]);
});

// All of these arrive through the error callback, yet two of the codes mean that the payment went
// through. An unknown or absent code ends like OSBR080.
test.each([
  ['OSBR079', 'otpInvalidMessage'],
  ['OSBR096', 'paid'],
  ['OSBR102', 'paid'],
  ['OSBR080', 'tmwOTPExceededMsg'],
  [undefined, 'tmwOTPExceededMsg'],
])('a wallet’s %s leads to %s', async (code, outcome) => {
  // Collects every outcome in one list, so the final check also fails if two of them happen.
  const said: unknown[] = [];
  const payment = {
    phoneNumber: '0412345678',
    orderId: 'R1',
    amount: '12.00',
    fromTrueMoneyPayment: true,
    onPaymentSuccess: () => said.push('paid'),
    setShowTMWWarningMsg: (key: string) => said.push(key),
    setIsTMWAborted: jest.fn(),
  };
  const screen = open({ tmwPayload: payment });
  expect(screen.queryByTestId('otp-touchable')).toBeNull();
  screen.type('1234');
  screen.submit();
  expect(screen.sent().payload).toMatchObject({
    data: { OtpCode: '1234', OrderId: 'R1', Amount: '12.00' },
  });
  await screen.answer('errorCallback', code);
  // Matches the whole text, so a wallet's message must appear without a count of attempts.
  if (screen.queryByText('otpInvalidMessage')) said.push('otpInvalidMessage');
  expect(said).toEqual([outcome]);
});
