/*
 * Draws the code cells and the countdown inside the app's test wrapper and drives them with events
 * and a fake clock. The cells are judged by two things at once: the values they show, and the
 * texts they report through one shared callback. The countdown is judged by its message and by the
 * calls that tell its parent whether the code has expired. Focus comes from a mocked hook, so a
 * test can put the countdown under another screen without a navigator.
 */
import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';

import { getOTPTextChucks } from './cells';
import { OTPInputField } from './OTPInputField';
import { OTPTimer } from './OTPTimer';

jest.mock('@react-navigation/native', () => ({ useIsFocused: jest.fn(() => true) }));

test('a code is cut into cells', () => {
  expect(getOTPTextChucks(4, 1, '12345')).toEqual(['1', '2', '3', '4']);
  expect(getOTPTextChucks(3, 2, '12345')).toEqual(['12', '34', '5']);
  expect(getOTPTextChucks(4, 1, '')).toEqual([]);
});

describe('cells', () => {
  const change = jest.fn();
  // The callback is shared by the tests, so its calls are cleared before each drawing. A cell is
  // looked up anew each time, because the one found before an event still has its old props.
  function draw(props: Partial<Parameters<typeof OTPInputField>[0]> = {}) {
    change.mockClear();
    const screen = renderInApp(<OTPInputField handleTextChange={change} {...props} />);
    const cell = (index: number) => screen.getAllByTestId('otp-text-input')[index];
    return { ...screen, cell };
  }
  const texts = ({ getAllByTestId }: ReturnType<typeof draw>) =>
    getAllByTestId('otp-text-input').map(({ props }) => props.value);

  test('take a whole code in the first one, and report it once', () => {
    const screen = draw();
    fireEvent.changeText(screen.cell(0), '1234');
    expect(texts(screen)).toEqual(['1', '2', '3', '4']);
    // Four cells change, but the parent hears of it once and with the whole code.
    expect(change.mock.calls).toEqual([['1234']]);
  });

  test('take a code that is pasted behind the first digit of a wrong one', () => {
    const screen = draw({ defaultValue: '0000' });
    // The first cell already held 0, so its new text is that 0 followed by the pasted 1234. The
    // old digit has to go, or the cells would show 0123.
    fireEvent.changeText(screen.cell(0), '01234');
    expect(texts(screen)).toEqual(['1', '2', '3', '4']);
  });

  // Blanks and hyphens are dropped, and digits of other scripts are turned into 0 to 9 before the
  // parent gets them.
  test.each(['12 34', ' 1234', '12-34 ', '١٢٣٤', '１２ ３４'])('take "%s" as 1234', (copied) => {
    const screen = draw();
    fireEvent.changeText(screen.cell(0), copied);
    expect(texts(screen)).toEqual(['1', '2', '3', '4']);
    expect(change.mock.calls).toEqual([['1234']]);
  });

  test('take two digits that were typed at once, and no letters', () => {
    const screen = draw();
    fireEvent.changeText(screen.cell(0), 'a');
    fireEvent.changeText(screen.cell(0), '12');
    // Two digits filled the first two cells, so the next one is typed into the third.
    fireEvent.changeText(screen.cell(2), '3');
    expect(texts(screen)).toEqual(['1', '2', '3', '']);
    expect(change).toHaveBeenLastCalledWith('123');
  });

  test('Backspace in an empty cell deletes the one before', () => {
    const screen = draw();
    fireEvent.changeText(screen.cell(0), '123');
    const preventDefault = jest.fn();
    // The fourth cell is empty, so the key takes the 3 from the third. The focus event that
    // follows must not delete anything more.
    fireEvent(screen.cell(3), 'keyPress', { nativeEvent: { key: 'Backspace' }, preventDefault });
    fireEvent(screen.cell(2), 'focus');
    expect(texts(screen)).toEqual(['1', '2', '', '']);
    expect(preventDefault).toHaveBeenCalled();
  });

  test('can be emptied after an error, and keep a complete code when one is tapped', () => {
    const screen = draw({ isError: true, defaultValue: '1234' });
    fireEvent(screen.cell(2), 'focus');
    expect(texts(screen)).toEqual(['1', '2', '3', '4']);
    fireEvent.press(screen.getByRole('button'));
    // The single call comes from the button: neither the default value nor the tap on a cell is
    // reported.
    expect(change.mock.calls).toEqual([['']]);
  });
});

describe('the countdown', () => {
  const setExpiredCode = jest.fn();
  // 62 seconds make the display cross a full minute, which also shows that seconds below ten get a
  // leading zero.
  const props = { timeSrc: 62, setExpiredCode };
  // The asynchronous advance lets promises settle between timers. That is why a pass of 0 seconds
  // is enough to see the outcome of a resend.
  const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

  beforeEach(() => {
    jest.useFakeTimers();
    setExpiredCode.mockClear();
  });
  afterEach(() => jest.useRealTimers());

  test('ends after its seconds, not counting those under another screen', async () => {
    const screen = renderInApp(<OTPTimer {...props} />);
    screen.getByText('codeExpireMessage 1:02');
    await pass(3);
    screen.getByText('codeExpireMessage 0:59');
    // The mock's new value takes effect with the next rendering, hence the rerender after each
    // change of focus.
    jest.mocked(useIsFocused).mockReturnValue(false);
    screen.rerender(<OTPTimer {...props} />);
    await pass(100);
    jest.mocked(useIsFocused).mockReturnValue(true);
    screen.rerender(<OTPTimer {...props} />);
    screen.getByText('codeExpireMessage 0:59');
    // 59 seconds were left when the screen was covered. After 58 more the code must still be
    // valid, and the last second ends it.
    await pass(58);
    expect(setExpiredCode).not.toHaveBeenCalled();
    await pass(1);
    screen.getByText('codeExpiredMessage');
    expect(setExpiredCode.mock.calls).toEqual([[true]]);
  });

  test('goes on in truth while the phone is asleep', async () => {
    const screen = renderInApp(<OTPTimer {...props} />);
    await pass(1);
    // Moves the clock without firing timers, as sleep does. 62 - 1 - 30 - 1 leaves 30, which a
    // countdown that merely counted its ticks would miss.
    jest.setSystemTime(Date.now() + 30_000);
    await pass(1);
    screen.getByText('codeExpireMessage 0:30');
  });

  test.each([
    [true, 'codeExpireMessage 1:02'],
    [false, 'codeExpireMessage 0:52'],
  ])('starts anew only if another code was sent: %s', async (isSent, text) => {
    const screen = renderInApp(<OTPTimer {...props} resendOTP={async () => isSent} />);
    await pass(10);
    fireEvent.press(screen.getByTestId('otp-touchable'));
    await pass(0);
    screen.getByText(text);
    // A failed resend leaves the 52 seconds running and reports nothing; a successful one starts
    // at 62 again and takes back the expiry.
    expect(setExpiredCode.mock.calls).toEqual(isSent ? [[false]] : []);
  });
});
