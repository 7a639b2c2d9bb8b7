/*
 * Checks how session ids are read from QR texts, how the code boxes behave, and when the two
 * screens send a code and go back. The screens run with their real hooks, while the camera, the
 * focus and the navigation are replaced. Requests are not answered by a server: a test takes the
 * dispatched action and calls its success or error callback itself. Time is faked, so the
 * three-second wait is stepped through by hand.
 */
import { useIsFocused } from '@react-navigation/native';
import { act, fireEvent } from '@testing-library/react-native';
import mockSafeArea from 'react-native-safe-area-context/jest/mock';

import { renderInApp } from '@/components/testing/renderInApp';
import type { CodeReaderProps } from '@/platform/camera';
import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';

import { EnterCodeScreen } from './EnterCodeScreen';
import { QRScannerScreen } from './QRScannerScreen';
import { sessionIdOf } from './sessionId';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(() => true),
}));
jest.mock('react-native-safe-area-context', () => mockSafeArea);
/**
 * Keeps the props of the last reader drawn, so a test can report a code as the camera would, even
 * after the reader has been removed.
 */
let camera: CodeReaderProps | undefined;
jest.mock('@/platform/camera', () => ({
  requestCameraPermission: async () => true,
  CodeReader: (props: CodeReaderProps) => {
    camera = props;
    return null;
  },
}));
const goBack = jest.spyOn(navigation, 'navigateBack').mockReturnValue(undefined);

const props = { route: {} } as unknown as ScreenProps<undefined>;
const pass = (seconds: number) => act(() => jest.advanceTimersByTimeAsync(seconds * 1000));

interface Sent {
  payload: { sessionId: string };
  successCallback: () => void;
  errorCallback: () => void;
}

// The spy is shared by the tests, so its calls are cleared before each one; otherwise a return in
// one test would count in the next.
beforeEach(() => {
  jest.useFakeTimers();
  goBack.mockClear();
});
afterEach(() => jest.useRealTimers());

// The last two texts are valid JSON but not records: null is replaced by an empty object, and a
// number has no sessionId. Both therefore come back as they were.
test.each([
  ['{"sessionId":"K7Q2M9"}', 'K7Q2M9'],
  ['K7Q2M9', 'K7Q2M9'],
  ['{"other":1}', '{"other":1}'],
  ['null', 'null'],
  ['123456', '123456'],
])('the QR code %s names the session %s', (text, sessionId) => {
  expect(sessionIdOf(text)).toBe(sessionId);
});

describe('typing the code', () => {
  function open() {
    // The empty errorReducer means that no error pop-up is open, which would hold back the return
    // timer.
    const screen = renderInApp(<EnterCodeScreen {...props} />, { errorReducer: {} });
    const box = (index: number) => screen.getAllByTestId('code-input')[index];
    const type = (text: string, from = 0) =>
      [...text].forEach((sign, index) => fireEvent.changeText(box(from + index), sign));
    const shown = () => screen.getAllByTestId('code-input').map(({ props: { value } }) => value);
    const submit = () => fireEvent.press(screen.getByTestId('connect-button'));
    const sent = () => screen.dispatched as unknown as Sent[];
    return { ...screen, box, type, shown, submit, sent };
  }

  test('boxes take capitals and digits, and Backspace goes to the one before', () => {
    const screen = open();
    screen.type('a-3');
    // The hyphen is stripped, so the second box stays empty while the 3 goes into the third.
    expect(screen.shown().join('|')).toBe('A||3|||');
    // The fourth box is empty, so Backspace clears the third one and not its own.
    fireEvent(screen.box(3), 'keyPress', {
      nativeEvent: { key: 'Backspace' },
      preventDefault: () => undefined,
    });
    expect(screen.shown().join('|')).toBe('A|||||');
    // The button and the keyboard's submit key are both tried, and neither may send an incomplete
    // code.
    screen.submit();
    fireEvent(screen.box(5), 'submitEditing');
    expect(screen.sent()).toEqual([]);
  });

  test.each(['successCallback', 'errorCallback'] as const)(
    'three seconds after the %s the screen goes back, unless the member has',
    async (callback) => {
      const screen = open();
      screen.type('k7q2m9');
      screen.submit();
      // The second press comes while the first code is still unanswered and must not send another.
      screen.submit();
      expect(screen.sent().map(({ payload }) => payload.sessionId)).toEqual(['K7Q2M9']);
      await act(async () => screen.sent()[0][callback]());
      screen.getByText(callback === 'successCallback' ? 'kioskLoginSuccess' : 'incorrectCode');

      // The mocked focus is read only on a render, hence the rerender. Five seconds without focus
      // don't count: afterwards the full three start anew, so 2.9 is too early and another 0.1 is
      // enough.
      jest.mocked(useIsFocused).mockReturnValue(false);
      screen.rerender(<EnterCodeScreen {...props} />);
      await pass(5);
      expect(goBack).not.toHaveBeenCalled();
      jest.mocked(useIsFocused).mockReturnValue(true);
      screen.rerender(<EnterCodeScreen {...props} />);
      await pass(2.9);
      expect(goBack).not.toHaveBeenCalled();
      await pass(0.1);
      expect(goBack).toHaveBeenCalledTimes(1);
    },
  );

  test('a screen that is gone takes nobody back', async () => {
    const screen = open();
    screen.type('k7q2m9');
    screen.submit();
    await act(async () => screen.sent()[0].successCallback());
    // Unmounting clears the pending timer, so the five seconds that follow must bring no return.
    screen.unmount();
    await pass(5);
    expect(goBack).not.toHaveBeenCalled();
  });
});

// The zero-second pass lets the camera permission settle so that the reader is drawn. The first B
// goes through the old props while A is held and is dropped. After the refusal A is ignored as a
// repeat and B is sent.
test('the camera’s code is sent once; after a refusal another one can be', async () => {
  const screen = renderInApp(<QRScannerScreen {...props} />, { errorReducer: {} });
  await pass(0);
  const sent = () => screen.dispatched as unknown as Sent[];
  const read = (text: string) => act(async () => camera?.onRead(text));
  await read('AAAAAA');
  await read('BBBBBB');
  screen.getByText('QR Code Scanned!');
  await act(async () => sent()[0].errorCallback());
  await read('AAAAAA');
  await read('BBBBBB');
  expect(sent().map(({ payload }) => payload.sessionId)).toEqual(['AAAAAA', 'BBBBBB']);
});
