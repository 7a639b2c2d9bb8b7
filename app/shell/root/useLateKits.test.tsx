/*
 * Renders a bare component around useLateKits and feeds it configurations, the first without a
 * sampling rate, to show when monitoring starts.
 */
import { act } from '@testing-library/react-native';

import { renderInApp } from '@/components/testing/renderInApp';
import { realUserMonitoring } from '@/platform/realUserMonitoring';

import { acceptConfiguration } from '../startUp/configuration';
import { useLateKits } from './useLateKits';

function LateKits() {
  useLateKits();
  return null;
}

test('monitoring starts, once, when a refreshed configuration asks for it', async () => {
  const initialize = jest.spyOn(realUserMonitoring, 'initialize').mockResolvedValue(undefined);
  const accept = (keys: object) =>
    act(async () => acceptConfiguration({ responseStr: JSON.stringify(keys) }));
  await accept({ APP_ENVIRONMENT: 'test' });
  await renderInApp(<LateKits />, { appStateReducer: { userStatus: {} } });
  expect(initialize).not.toHaveBeenCalled();

  // The first rate starts monitoring and sets the hook's flag, so the refresh to 30 brings no
  // second call.
  await accept({ DATADOG_SESSION_SAMPLE_RATE: '20' });
  await accept({ DATADOG_SESSION_SAMPLE_RATE: '30' });
  expect(initialize.mock.calls.map(([{ sessionSamplingRate }]) => sessionSamplingRate)).toEqual([
    20,
  ]);
});
