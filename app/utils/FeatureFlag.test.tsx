/*
 * Renders the flag component inside a small Redux store and checks what is on screen for different
 * switch values, for a change of tenant while mounted and for a blank flag name.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { Provider } from 'react-redux';
import { createStore } from 'redux';

import { recordedCalls } from '@/platform/recorder';

import { FeatureFlag } from './FeatureFlag';

/**
 * Hands the store back so that a test can change the tenant after the first render.
 */
const drawn = (flag: string, tenant: object) => {
  // An action that carries a tenant replaces the whole record; others, such as Redux's own initial
  // action, keep the state.
  const store = createStore(
    (state: object = { tenantReducer: tenant }, action: { tenant?: object; type: string }) =>
      action.tenant ? { tenantReducer: action.tenant } : state,
  );
  render(
    <Provider store={store}>
      <FeatureFlag flag={flag}>
        <Text>block</Text>
      </FeatureFlag>
    </Provider>,
  );
  return store;
};

test.each([
  [true, true],
  ['on', true],
  [{ any: 1 }, true],
  [false, false],
  [undefined, false],
  [0, false],
  ['', false],
])('a switch of value %p shows its block: %s', (value, isShown) => {
  drawn('componentOptions.app.block', { componentOptions: { app: { block: value } } });
  expect(Boolean(screen.queryByText('block'))).toBe(isShown);
});

test('a remote flag turns the block on while the screen is open', () => {
  const store = drawn('showRevampedRewards', {});
  expect(screen.queryByText('block')).toBeNull();
  // `act` applies the re-render before the next expectation runs, and `void` keeps the dispatched
  // action from becoming its return value.
  act(() => void store.dispatch({ type: 'flags', tenant: { showRevampedRewards: true } }));
  expect(screen.getByText('block')).toBeTruthy();
});

test('a flag without a name is a fault of the caller: reported, never just hidden', () => {
  // React logs errors thrown while rendering, which would clutter the output of this expected
  // failure.
  const silenced = jest.spyOn(console, 'error').mockImplementation(() => undefined);
  expect(() => drawn('  ', {})).toThrow('Something went wrong');
  expect(JSON.stringify(recordedCalls('monitoring'))).toContain(
    'requires a valid non-empty string',
  );
  silenced.mockRestore();
});
