/*
 * Checks the developer tools from the outside: masking of credentials, the change of environment,
 * byte formatting, reading deployments and installing one. Storage is the async storage module
 * plus a plain object behind the test store's persistor, so the tests can look at what is left
 * behind. The server is played by a replaced global `fetch`, and the restart by a mock.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';
import mockSafeArea from 'react-native-safe-area-context/jest/mock';

import { renderInApp } from '@/components/testing/renderInApp';
import { replaceBuildKey } from '@/config/build';
import { nativeConfigHolder } from '@/config/reader';
import { restartApp } from '@/platform/appExit';
import { overTheAir } from '@/platform/overTheAir';
import { setUserParams } from '@/store/appState';
import { memoryStorage, testStore } from '@/store/testing/testStore';
import AppUtils from '@/utils/AppUtils';

import { configView } from './configView';
import { DeploymentItem } from './deployments/DeploymentItem';
import { formatBytes } from './deployments/formatBytes';
import { getDeployments } from './deployments/getDeployments';
import { EnvironmentSelector } from './EnvironmentSelector';

jest.mock('react-native-safe-area-context', () => mockSafeArea);
// The restart is the last step of an environment change, so a call to this mock tells the test
// that the steps before it are done.
jest.mock('@/platform/appExit', () => ({ restartApp: jest.fn(async () => undefined) }));

test('credentials are masked in the list of keys', async () => {
  const keys = { HARNESS_KEY: 'flag-secret', APP_UI_URL: 'https://vyn.test', RAKUTEN_VI: 'vector' };
  nativeConfigHolder.setEnvConfigs({ responseStr: JSON.stringify(keys) });
  // Each name maps to itself as key, except `BAD`, whose number is no usable key and must give an
  // empty value instead of an error.
  const catalogue = { ...Object.fromEntries(Object.keys(keys).map((key) => [key, key])), BAD: 7 };
  await renderInApp(configView(catalogue));
  // Each line's children are the name, the separator and the value, joined here into one text; the
  // heading has no colon and is not matched.
  const lines = screen.getAllByText(/:/).map(({ props }) => props.children.join(''));
  expect(lines).toEqual([
    'HARNESS_KEY: ••••••••',
    'APP_UI_URL: https://vyn.test',
    'RAKUTEN_VI: ••••••••',
    'BAD: ',
  ]);
});

test('another environment starts the app like a new one', async () => {
  await AsyncStorage.multiSet([
    ['defaultLanguage', 'fr-CA'],
    ['root', '{}'],
  ]);
  const stored: Record<string, string> = {};
  const { store, persistor, rehydrated } = testStore([], memoryStorage(stored));
  // The selector reaches the persistor through this shared field, so it must be set before the
  // press.
  AppUtils.persistor = persistor;
  await rehydrated;
  store.dispatch(setUserParams({ localized: true }));
  await renderInApp(<EnvironmentSelector />);
  await fireEvent.press(screen.getByTestId('btn-showDropdownListPicker'));
  await fireEvent.press(screen.getByText('UAT'));
  await waitFor(() => expect(restartApp).toHaveBeenCalled());
  // A state change after the wipe would normally be written out by the flush. The object staying
  // empty shows that the persistor was paused, not merely purged.
  store.dispatch(setUserParams({ localized: false }));
  await persistor.flush();
  expect(stored).toEqual({});
  expect(await AsyncStorage.getAllKeys()).toEqual(['ENV']);
  expect(await AsyncStorage.getItem('ENV')).toBe('UAT');
});

// 1234567 / 1024² is about 1.177, hence 1.18 MB. The last row would need a fourth power of 1024,
// but the units end at GB, so it is counted as 5 × 1024 = 5120 of them.
test.each([
  [0, '0 Bytes'],
  [500, '500 Bytes'],
  [1536, '1.5 KB'],
  [1234567, '1.18 MB'],
  [1024 ** 3, '1 GB'],
  [5 * 1024 ** 4, '5120 GB'],
])('%d bytes are %s', (bytes, text) => expect(formatBytes(bytes)).toBe(text));

describe('the deployments', () => {
  const answer = (body: unknown, status = 200) => {
    // Builds a new response for each call, because a response body can be read only once.
    globalThis.fetch = jest.fn(async () => new Response(JSON.stringify(body), { status }));
  };

  test('are read from the update server', async () => {
    // Takes effect although the module is already loaded, since the key is read during the call.
    replaceBuildKey('REVOPUSH_API_KEY', 'management');
    answer({
      deployments: [
        null,
        { name: 'QA', key: 'k1' },
        { name: 'UAT', key: 'k2', package: { rollout: 0, label: 'v3' } },
      ],
    });
    // Three entries were served, but the null one is dropped, so two remain.
    const [empty, full] = await getDeployments();
    expect(empty).toEqual({ name: 'QA', key: 'k1', latest_release: undefined });
    expect(full.latest_release).toMatchObject({
      label: 'v3',
      rollout: 100,
      target_binary_range: '*',
      release_method: 'Upload',
    });
    expect(jest.mocked(fetch).mock.calls[0][1]?.headers).toMatchObject({
      Authorization: 'Bearer management',
    });
  });

  test.each([
    [{ message: 'no' }, 401, 'Request failed with status 401 {"message":"no"}'],
    [{ apps: [] }, 200, 'Invalid API response - no deployments list found'],
  ])('fail with the server’s words: %j', async (body, status, message) => {
    answer(body, status);
    await expect(getDeployments()).rejects.toThrow(message);
  });

  test('install once, however often the row is pressed', async () => {
    // Keeps the promise's resolver, so the sync stays pending until the test ends it; the second
    // press therefore falls into a running installation.
    let finish: (outcome: 'dismissed') => void = () => undefined;
    const sync = jest
      .spyOn(overTheAir, 'sync')
      .mockImplementation(() => new Promise((resolve) => (finish = resolve)));
    await renderInApp(
      <DeploymentItem name="QA" deploymentKey="k1" releaseInfo={{ label: 'v1' }} />,
    );
    await fireEvent.press(screen.getByText('QA'));
    await fireEvent.press(screen.getByText('QA'));
    expect(sync).toHaveBeenCalledTimes(1);
    finish('dismissed');
    // The row is enabled again only once the hook has cleared its flag.
    await waitFor(() => expect(screen.getByRole('button')).toBeEnabled());
  });
});
