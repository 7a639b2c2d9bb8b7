/*
 * Checks the start-up steps one by one: the phase decision, CMS authorization, the maintenance
 * switch, configuration, base URL and remote flags. Pure functions run from tables, while the hook
 * and the flag retries run on fake timers with scripted answers. The configuration and the build
 * keys live in modules, so what one test puts into force is still there for the next, and the
 * order of the tests matters.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { act, renderHook } from '@testing-library/react-native';

import { buildKey, replaceBuildKey } from '@/config/build';
import environment from '@/config/environment';
import { config } from '@/config/reader';
import { CMSManager } from '@/content/CMSManager';
import * as flagClient from '@/platform/featureFlags';

import { getUpdatedBaseURL } from './baseUrl';
import { acceptConfiguration, configurationState } from './configuration';
import { getFixedRandomNumber, initHarness } from './featureFlags';
import { maintenanceOf } from './maintenance';
import { startUpPhase, type StartUpFacts } from './phase';
import { useAuthorizeContentful } from './useStartUp';

const fresh: StartUpFacts = {
  hasStarted: false,
  hasSettings: true,
  isConfigLoading: false,
  hasConfigResponse: false,
  isConfigAvailable: false,
  isConfigUnusable: false,
};
const started = { ...fresh, hasStarted: true };
/**
 * Leaves `hasConfigResponse` false on purpose: a configuration in force is enough to run, wherever
 * it came from.
 */
const running = { ...started, isConfigAvailable: true, isContentfulAuthorized: true };

// Each row changes as few facts as possible, so it shows which check wins. The last one has no
// settings and yet runs, because `startUpPhase` looks at an available configuration before
// anything else.
test.each<[string, StartUpFacts, string]>([
  ['waits for the first moment online', fresh, 'launching'],
  ['waits for the configuration', { ...started, isConfigLoading: true }, 'launching'],
  ['says that none came', started, 'configuration'],
  ['says that the build names no address', { ...started, hasSettings: false }, 'settings'],
  ['says that it cannot use what came', { ...started, isConfigUnusable: true }, 'unusable'],
  ['waits for the CMS', { ...started, isConfigAvailable: true }, 'launching'],
  ['says that the CMS refuses', { ...running, isContentfulAuthorized: false }, 'content'],
  ['runs', running, 'running'],
  ['runs on after a refresh failed', { ...running, hasSettings: false }, 'running'],
])('the start %s', (_, facts, expected) => {
  const phase = startUpPhase(facts);
  // Folds both kinds of result into one string: the problem for a failed phase, otherwise the
  // phase's name.
  expect(phase.name === 'failed' ? phase.problem : phase.name).toBe(expected);
});

test('a CMS that says nothing for long counts as out of reach, until it lets a configuration in', async () => {
  jest.useFakeTimers();
  let answer: (isAuthorized: boolean) => void = () => undefined;
  // The promise stays open until the test calls `answer`, and each new request replaces that
  // function with its own.
  const client = { isAuthorized: () => new Promise((resolve) => (answer = resolve)) };
  jest.spyOn(CMSManager, 'getInstance').mockReturnValue(client as never);
  const { result, rerender } = renderHook(
    (configuration: string) => useAuthorizeContentful(true, configuration),
    { initialProps: 'one' },
  );
  const isAuthorized = () => result.current.isContentfulAuthorized;
  // The hook's patience is 20 seconds: after 15 the answer is still open, after 30 it counts as
  // no.
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(isAuthorized()).toBeUndefined();
  await act(() => jest.advanceTimersByTimeAsync(15_000));
  expect(isAuthorized()).toBe(false);

  // Kept before the rerender, because the new configuration makes the hook ask again and `answer`
  // then belongs to that request.
  const oldAnswer = answer;
  rerender('a new configuration');
  // The effect's cleanup has disowned the first request, so even its yes changes nothing.
  await act(async () => oldAnswer(true));
  expect(isAuthorized()).toBe(false);
  await act(async () => answer(true));
  expect(isAuthorized()).toBe(true);
  // Once there has been a yes, `settle` keeps it, so a new configuration can't shut the app again.
  rerender('a later one');
  await act(async () => answer(false));
  expect(isAuthorized()).toBe(true);
  jest.useRealTimers();
});

// The first row has spaces around the JSON, which are trimmed. A missing header or body becomes an
// empty string, while "null", broken JSON and a value that isn't text all count as off.
test.each([
  [' {"ENABLED": true, "HEADER": "Back soon", "BODY": "At five"} ', ['Back soon', 'At five']],
  ['{"ENABLED": true}', ['', '']],
  ['{"ENABLED": false, "HEADER": "Back soon"}', undefined],
  ['{}', undefined],
  ['null', undefined],
  ['{"ENABLED": tru', undefined],
  [undefined, undefined],
])('the maintenance switch %p', (text, expected) => {
  const notice = maintenanceOf(text);
  // Lets undefined through as it is, so the rows that mean "off" compare directly.
  expect(notice && [notice.header, notice.body]).toEqual(expected);
});

// The first expectation holds only while no configuration has been accepted yet, so this test must
// stay ahead of others that accept one.
test('a configuration that cannot be used leaves the one in force', () => {
  const served = (keys: object) => ({ responseStr: JSON.stringify(keys), tenantId: 't' });
  acceptConfiguration({ responseStr: 'no JSON', tenantId: 't' });
  expect(configurationState.current()).toEqual({
    isConfigAvailable: false,
    isConfigUnusable: true,
  });

  acceptConfiguration(
    served({ TENANT_IMAGE_BASE_URL: 'https://img.test/', AUTH_CLIENT_ID_MOBILE: 'members' }),
  );
  // The trailing slash is cut off, so paths can be appended with a slash of their own.
  expect(environment.envVars.oloImageBaseUrl).toBe('https://img.test');
  expect(environment.envVars.authParams?.memberClientId).toBe('members');

  // Fails like the first one, but now an earlier configuration is in force, so it isn't reported
  // as unusable and the old keys still answer.
  acceptConfiguration({ responseStr: '<html>', tenantId: 't' });
  expect(configurationState.current()).toEqual({
    isConfigAvailable: true,
    isConfigUnusable: false,
  });
  expect(config('AUTH_CLIENT_ID_MOBILE')).toBe('members');
});

test('the environment chosen in the developer menu decides the address, for later readers too', async () => {
  replaceBuildKey('APP_API_BASE_URL', 'https://dev.test');
  expect(await getUpdatedBaseURL()).toBe('https://dev.test');

  // Chooses an environment for which the build has no address yet. The result is undefined rather
  // than the build's own URL, and the build key stays untouched.
  await AsyncStorage.setItem('ENV', 'UAT');
  expect(await getUpdatedBaseURL()).toBeUndefined();
  expect(buildKey('APP_API_BASE_URL')).toBe('https://dev.test');

  replaceBuildKey('APP_API_BASE_URL_UAT', 'https://uat.test');
  expect(await getUpdatedBaseURL()).toBe('https://uat.test');
  // Reading the address has also overwritten the general key, which is how later readers get the
  // chosen environment.
  expect(buildKey('APP_API_BASE_URL')).toBe('https://uat.test');
});

test('an installation keeps its bucket for remote flags', async () => {
  // A stored value that isn't a number counts as none, so a bucket from 1 to 100 is drawn and
  // saved; the second call must read that one back.
  await AsyncStorage.setItem('fixedRandomNumber', 'nonsense');
  const drawn = await getFixedRandomNumber();
  expect(drawn).toBeGreaterThanOrEqual(1);
  expect(drawn).toBeLessThanOrEqual(100);
  expect(await getFixedRandomNumber()).toBe(drawn);
});

class SilentStream {
  open() {}
  setRequestHeader() {}
  send() {}
  abort() {}
}

describe('remote flags', () => {
  const dispatch = jest.fn();
  const initialize = jest.spyOn(flagClient, 'initializeFeatureFlags');
  // A queue of outcomes, used up from the front. An error costs one entry at the authentication
  // request; an object survives that request and is taken by the following one, which returns it
  // as flags. An empty queue acts like a service that is down.
  const answers: (object | Error)[] = [];

  beforeEach(() => {
    jest.useFakeTimers({ doNotFake: ['setImmediate'] });
    // Clears recorded calls only; the spy still passes through to the real client.
    jest.clearAllMocks();
    // Without this key the subscription returns at once and no request is made.
    acceptConfiguration({ responseStr: '{"HARNESS_KEY": "key"}', tenantId: 't' });
    // Changes come by a stream, which stays silent here.
    Object.assign(globalThis, { XMLHttpRequest: SilentStream });
    globalThis.fetch = jest.fn(async (url) => {
      if (String(url).endsWith('/client/auth')) {
        if (!answers[0] || answers[0] instanceof Error) throw answers.shift() ?? new Error('down');
        return new Response('{"authToken": "e30.e30."}');
      }
      const evaluations = Object.entries(answers.shift() ?? {}).map(([flag, value]) => ({
        flag,
        identifier: flag,
        kind: typeof value,
        value: String(value),
      }));
      return new Response(JSON.stringify(evaluations));
    });
  });
  afterEach(async () => {
    // Closes the client after each test, so its connection doesn't reach into the next one.
    await flagClient.closeHarnessSDK();
    jest.useRealTimers();
  });

  test('are asked for three times, and land in the tenant record', async () => {
    answers.push(new Error('down'), new Error('down'), { enableNoInternetPage: true });
    const done = initHarness(dispatch, '');
    // The pauses after the first two failures are 1000 and 2000 ms, so 3100 ms is just enough for
    // the third try.
    await jest.advanceTimersByTimeAsync(3100);
    await done;
    const bucket = await getFixedRandomNumber();
    expect(initialize.mock.calls.map(([{ target }]) => target.identifier)).toEqual(
      Array(3).fill(`GUEST${bucket}`),
    );
    expect(dispatch).toHaveBeenLastCalledWith(
      expect.objectContaining({ response: { enableNoInternetPage: true, isHarnessInvoked: true } }),
    );
  });

  test('are those of the customer who has just signed in, however slow the device is', async () => {
    answers.push({ from: 'customer' });
    // Not awaited, so the customer's run begins while the guest's is still looking up the device.
    // The guest's then finds a newer subscription and stops before it initializes the client.
    const asGuest = initHarness(dispatch, '');
    await initHarness(dispatch, 'customer-1');
    await asGuest;
    expect(initialize.mock.calls.map(([{ target }]) => target.identifier)).toEqual(['customer-1']);
  });

  // Nothing is queued, so each try fails. Only the last failure is dispatched; the two before it
  // just lead to another try.
  test('that never come are an error of the tenant record', async () => {
    const done = initHarness(dispatch, 'customer-1');
    await jest.advanceTimersByTimeAsync(3100);
    await done;
    expect(initialize).toHaveBeenCalledTimes(3);
    expect(initialize.mock.calls[0][0].target.identifier).toBe('customer-1');
    expect(dispatch).toHaveBeenCalledTimes(1);
    expect(dispatch.mock.calls[0][0].type).toBe('UPDATE_TENANT_CONFIG_ERROR');
  });
});
