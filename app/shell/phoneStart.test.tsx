/*
 * Runs the app much as a phone would: it starts the development back end in a process of its own,
 * replaces the native modules that Node lacks, and drives the app through a link, a popup and a
 * press. The build settings and `fetch` must be in place before any module of the app loads, so
 * the test requires those modules in its body, after `beforeAll`, instead of importing them at the
 * top.
 */
import { type ChildProcess, spawn } from 'node:child_process';
import { once } from 'node:events';
import { request } from 'node:http';
import { type AddressInfo, createServer } from 'node:net';
import { text } from 'node:stream/consumers';

import { act, configure, fireEvent, render, screen } from '@testing-library/react-native';
import { createElement } from 'react';
import { Linking } from 'react-native';

jest.mock('react-native-gesture-handler/lib/commonjs/RNGestureHandlerModule', () =>
  jest.requireActual('react-native-gesture-handler/lib/commonjs/mocks/mocks'),
);
// In tests it would overlook what ends the app on a phone.
jest.mock('react-native-gesture-handler/lib/commonjs/utils', () => ({
  ...jest.requireActual('react-native-gesture-handler/lib/commonjs/utils'),
  isTestEnv: () => false,
}));
// Plain strings serve as components here: React renders them as host elements of that name,
// without native code.
jest.mock('react-native-maps', () => ({ __esModule: true, default: 'MapView', Marker: 'Marker' }));
jest.mock('expo-notifications/build/NotificationPermissions', () => ({
  getPermissionsAsync: async () => ({ granted: false }),
  requestPermissionsAsync: async () => ({ granted: false }),
}));
jest.mock('react-native-safe-area-context', () => ({
  ...jest.requireActual('react-native-safe-area-context'),
  initialWindowMetrics: {
    insets: { top: 47, right: 0, bottom: 34, left: 0 },
    frame: { x: 0, y: 0, width: 390, height: 844 },
  },
}));
jest.mock('@react-native-community/netinfo', () => ({
  __esModule: true,
  default: {
    addEventListener: (tell: (state: object) => void) => {
      // The state comes after a timeout of zero, so the subscriber has its unsubscribe function in
      // hand before it is first told.
      setTimeout(() => tell({ isConnected: true, isInternetReachable: true }), 0);
      return () => undefined;
    },
  },
}));

// The `findBy` queries wait for answers from a real server and for modules that load on the way,
// which can take longer than the library's default of one second.
configure({ asyncUtilTimeout: 30_000 });

let backEnd: ChildProcess;
/**
 * Kept so that `afterAll` can put it back once `send` has taken its place.
 */
const { fetch } = globalThis;

async function startBackEnd(): Promise<string> {
  // Port 0 lets the system pick a free port. The probe is closed again so that the back end can
  // listen on that number.
  const probe = createServer().listen(0);
  await once(probe, 'listening');
  const { port } = probe.address() as AddressInfo;
  probe.close();
  const env = { ...process.env, BACKEND_PORT: String(port), TENANT_CODE: 'au' };
  backEnd = spawn(process.execPath, ['--import', 'tsx', 'backend/main.ts'], {
    env,
    stdio: ['ignore', 'pipe', 'ignore'],
  });
  // The first output is taken as the sign that the server is up.
  await once(backEnd.stdout!, 'data');
  // Waiting for one event does not keep the stream flowing, and a pipe that nobody reads would
  // fill up and stall the back end.
  backEnd.stdout!.resume();
  return `http://127.0.0.1:${port}`;
}

/** A phone sends by itself what Node has to send here. */
const send = (url: string, { method, headers, body }: RequestInit = {}) =>
  new Promise<Response>((resolve, reject) => {
    const options = { method, headers: headers as Record<string, string> };
    request(url, options, async (answer) => {
      resolve(new Response(await text(answer), { status: answer.statusCode }));
    })
      .on('error', reject)
      .end(body);
  });

beforeAll(async () => {
  // The address is awaited inside the record, so the settings appear only when the back end can be
  // reached.
  globalThis.__VYN_BUILD__ = { TENANT_CODE: 'au', APP_API_BASE_URL: await startBackEnd() };
  globalThis.fetch = send as typeof fetch;
}, 60_000);

afterAll(() => {
  backEnd.kill();
  globalThis.fetch = fetch;
});

test('the phone’s app starts against the development back end, follows a link and opens a form', async () => {
  jest.requireActual('./index');
  const { RootProviders } = jest.requireActual<typeof import('./RootProviders')>('./RootProviders');
  render(createElement(RootProviders));
  await screen.findByLabelText('Home tab selected 1 of 5');

  // Picks the second argument of the first call, which is the handler that the app registered for
  // links while it runs.
  const [[, follow]] = jest.mocked(Linking.addEventListener).mock.calls;
  const store = 'storeId=AU104&storeName=Vyn%20Kingston&postCode=2604';
  act(() => follow({ url: `vyn://store-details?${store}` }));
  await screen.findByText('Browse menu');

  const { default: navigation } =
    jest.requireActual<typeof import('@/routes/navigation')>('@/routes/navigation');
  // Navigation is called from outside React here, so `act` has to apply the updates before the
  // screen is searched.
  act(() => navigation.navigateToPopup('ModalAddressFormAu', {}));
  await screen.findByText('Save');

  act(() => navigation.navigate('more'));
  fireEvent.press(await screen.findByTestId('btn-devMenu'));
  await screen.findByRole('header', { name: 'Dev Menu' });
  // Most of this time goes into compiling the whole app, in a first run and beside the bundler.
}, 300_000);
