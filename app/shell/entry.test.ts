import { AppRegistry } from 'react-native';

test('the app loads and registers itself, with its process-wide support', () => {
  // Timers that the store and others have started must not keep the test running.
  jest.useFakeTimers();
  jest.requireActual('./index');
  expect(AppRegistry.getAppKeys()).toEqual(expect.arrayContaining(['Vyn', 'main']));
  expect(btoa('\u00e9')).toBe('6Q==');
  expect(btoa(new Uint8Array([1, 2]) as never)).toBe('AQI=');
});
