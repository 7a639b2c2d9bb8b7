/*
 * Tests the way of an error from the store or a throw to the pop-up, the crash report and the
 * restart. The components are drawn with a given store state, and the reports are read back from
 * the recorder, which notes calls to the crash reporting service. Texts from `translate` appear
 * here as their keys, so an expected 'apiFailurePopupHeader' is a translated text, while
 * 'Something went wrong' is one built into the app.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import mockSafeArea from 'react-native-safe-area-context/jest/mock';

import { Boundary } from '@/components/page/Boundary';
import { renderInApp } from '@/components/testing/renderInApp';
import { nativeConfigHolder } from '@/config/reader';
import { restartApp } from '@/platform/appExit';
import RNFirebase from '@/platform/firebase/RNFirebase';
import { clearRecordedCalls, recordedCalls } from '@/platform/recorder';
import * as uncaughtErrors from '@/platform/uncaughtErrors';
import { setApiError, setErrorCode } from '@/store/errors';
import Utils from '@/utils/Utils';

import { errorHandler, recordError } from './crashReports';
import { ErrorBoundary } from './ErrorBoundary';
import { VynAppError } from './VynAppError';

jest.mock('react-native-safe-area-context', () => mockSafeArea);
// Returns a promise like the real one, and lets the tests count restarts without ending anything.
jest.mock('@/platform/appExit', () => ({ restartApp: jest.fn(async () => undefined) }));

/**
 * The first argument of each recorded `recordError` call, in the order of the calls.
 */
const reports = () =>
  recordedCalls('crashReporting')
    .filter(({ call }) => call === 'recordError')
    .map(({ details }) => details[0]);

// With a configuration in place the pop-up uses the translated texts instead of those for a failed
// start. Crash reporting must be set up too, since the code under test skips it when
// `RNFirebase.crashlytics` is missing.
beforeAll(async () => {
  nativeConfigHolder.setEnvConfigs({ responseStr: '{"APP_ENVIRONMENT":"test"}' });
  await RNFirebase.initializeCrashlytics();
  await RNFirebase.crashlytics?.setCrashlyticsCollectionEnabled(true);
});
// The recorder and the mock are shared by all tests, so calls left from one would spoil the counts
// of the next.
beforeEach(() => {
  clearRecordedCalls();
  jest.mocked(restartApp).mockClear();
});

describe('the error pop-up', () => {
  // Gives undefined when there is no pop-up, whereas `description` below throws in that case.
  const shown = () => screen.queryByTestId('txt-errorHeader')?.props.children;
  const description = () => screen.getByTestId('txt-errorDescription').props.children;
  // Contains a tag on purpose: it keeps the text out of the analytics log, but must not keep it
  // out of the crash report.
  const message = 'Basket <body>is</body> broken';

  // Each row holds a name, the code, the expected header and the number of restarts after the
  // button is pressed. Only 'JSErrorMessage' expects one.
  test.each([
    ['a failed request', 500, 'apiFailurePopupHeader', 0],
    ['a checkout that failed', 'appError', 'apiFailurePopupHeader', 0],
    ['a failure of the app itself', 'JSErrorMessage', 'Something went wrong', 1],
  ])('for %s', async (_, errorCode, header, restarts) => {
    // Starts without a code, so that the test also covers the pop-up appearing when the store
    // changes.
    const { dispatched, update } = await renderInApp(<VynAppError />, { errorReducer: {} });
    expect(shown()).toBeUndefined();
    await act(async () => update({ errorReducer: { errorCode } }));
    expect(shown()).toBe(header);

    await fireEvent.press(screen.getByTestId('btn-restart'));
    // The list is complete and in order: closing dispatches these two actions and no others.
    expect(dispatched).toEqual([setErrorCode(), setApiError()]);
    expect(restartApp).toHaveBeenCalledTimes(restarts);
  });

  test.each([
    ['testers see what the back end said', true],
    ['customers see plain words', false],
  ])('%s, and either way it is reported', async (_, isTester) => {
    jest.spyOn(Utils, 'showDebugInfo').mockReturnValue(isTester);
    const errorReducer = { errorCode: 'appError', errorResponse: { message, url: 'v1/orders' } };
    await renderInApp(<VynAppError />, { errorReducer });
    expect(description()).toBe(isTester ? message : 'apiFailurePopupDescription');
    expect(reports()).toEqual([`Fatal: ${message}`]);
  });

  test('what the app has found out itself is told in its own words, to testers too', async () => {
    jest.spyOn(Utils, 'showDebugInfo').mockReturnValue(true);
    // The same message as above, but this code is marked as news, so even a tester reads the
    // prepared text.
    const errorReducer = { errorCode: 'cartExpired', errorResponse: { message } };
    await renderInApp(<VynAppError />, { errorReducer });
    expect(description()).toBe('cartExpiredDescription');
  });

  test('a failed store search is not worth a report', async () => {
    // The address contains 'nearby-stores', which `trackApiCrashLog` leaves out of the recorded
    // errors.
    const errorResponse = { message: 'No answer', url: 'https://os.test/v1/nearby-stores/1' };
    await renderInApp(<VynAppError />, { errorReducer: { errorCode: 404, errorResponse } });
    expect(reports()).toEqual([]);
  });
});

test('what nothing else caught is reported and handed on', () => {
  const earlier = jest.fn();
  // Plays the part of the platform: it calls the installer at once with `earlier` as the handler
  // that was there before.
  jest
    .spyOn(uncaughtErrors, 'handleUncaughtErrors')
    .mockImplementation((handler) => void handler(earlier));
  errorHandler();
  recordError(new Error('broken'), true);
  // No error object, so the report is a new error with the prefix. The call after it has no value
  // at all and is reported as 'Unknown'.
  recordError('a thrown text');
  recordError();
  expect(reports()).toEqual(['broken', 'Fatal: a thrown text', 'Fatal: Unknown']);
  expect(earlier.mock.calls[0]).toEqual([new Error('broken'), true]);
  // Every call is handed on, also those without an error object.
  expect(earlier).toHaveBeenCalledTimes(3);
});

test('a part that cannot be drawn is reported and leaves its surroundings standing', async () => {
  // React writes caught drawing errors to the console, which would clutter the test output.
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  // Read on each draw, so the test can mend the part later without replacing the component.
  let isBroken = true;
  const Part = () => {
    if (isBroken) throw new Error('no such field');
    return <Text>offer</Text>;
  };
  // The first boundary has no substitute and leaves a gap; the second draws one that can try
  // again.
  await renderInApp(
    <>
      <Text>menu</Text>
      <Boundary part="block 1">
        <Part />
      </Boundary>
      <Boundary part="page" instead={(retry) => <Text onPress={retry}>again</Text>}>
        <Part />
      </Boundary>
    </>,
  );
  expect(screen.getByText('menu')).toBeOnTheScreen();
  const parts = recordedCalls('monitoring').map(({ details: [, context] }) => context);
  expect(parts).toEqual([{ part: 'block 1' }, { part: 'page' }]);
  // Must come before the press, or the retry would fail just as the first draw did.
  isBroken = false;
  await fireEvent.press(screen.getByText('again'));
  // One and not two: the retry concerns only its own boundary, and the first block stays away.
  expect(screen.getAllByText('offer')).toHaveLength(1);
});

test('a screen that cannot be drawn leaves a way on', async () => {
  jest.spyOn(console, 'error').mockImplementation(() => undefined);
  const Broken = () => {
    throw new Error('no such field');
  };
  // Unlike `Boundary` around a single part, this one replaces all its children, the intact text
  // included, by the error panel with its restart button.
  await renderInApp(
    <ErrorBoundary>
      <Text>menu</Text>
      <Broken />
    </ErrorBoundary>,
  );
  expect(reports()).toContain('no such field');
  await fireEvent.press(screen.getByTestId('btn-restart'));
  expect(restartApp).toHaveBeenCalledTimes(1);
});
