import * as vendor from '@sentry/react-native';

import { replaceBuildKey } from '@/config/build';

import { captureException, captureUncaught, startMonitoring } from '.';

const sent: vendor.Event[] = [];

// The real client, with nothing but the way out replaced.
jest.mock('@sentry/react-native', () => {
  // It starts a timer as it loads, which would keep Jest from ending.
  jest.useFakeTimers({ advanceTimers: true });
  return { ...jest.requireActual('@sentry/react-native'), init: jest.fn() };
});

afterAll(() => jest.useRealTimers());

beforeAll(() => {
  const { init } = jest.requireActual<typeof vendor>('@sentry/react-native');
  const transport = () => ({
    flush: async () => true,
    send: async ([, items]: [unknown, [unknown, unknown][]]) => {
      sent.push(...items.map(([, event]) => event as vendor.Event));
      return {};
    },
  });
  jest.mocked(vendor.init).mockImplementation((options) =>
    init({
      ...options,
      transport,
      enableNative: false,
      // It would ask a development server where each line of a stack stands.
      integrations: (all) =>
        (options.integrations as (given: typeof all) => typeof all)(all).filter(
          ({ name }) => name !== 'DebugSymbolicator',
        ),
    }),
  );
});

test("a phone reports only with an address, each crash once, and nothing that is its owner's", async () => {
  startMonitoring();
  captureException(new Error('Unheard'));
  expect(vendor.init).not.toHaveBeenCalled();

  // As in the app: our handler first, the client's before it.
  ErrorUtils.setGlobalHandler(captureUncaught);
  replaceBuildKey('SENTRY_DSN', 'https://key@errors.vyn.example/1');
  startMonitoring();
  vendor.setContext('device', { name: "Ann's phone", model: 'Ten' });

  captureException(new Error('No order for ann@example.com'), { accessToken: 't0ken' });
  await ErrorUtils.getGlobalHandler()(new Error('Crashed for +61412345678'), true);
  await vendor.flush();

  expect(sent.map(({ level, exception }) => [level, exception?.values?.[0].value])).toEqual([
    ['error', 'No order for ***REDACTED***'],
    ['fatal', 'Crashed for ***REDACTED***'],
  ]);
  expect(sent[0].contexts?.device).toEqual({ model: 'Ten' });
  expect(JSON.stringify(sent)).not.toMatch(/t0ken|ann@|412345678/);
});
