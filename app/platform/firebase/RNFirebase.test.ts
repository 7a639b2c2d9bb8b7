/*
 * Checks how the shared holder loads its kits over two calls of `init`, with the loader replaced
 * by one that hands out simple fakes. The holder keeps its state between the calls, so the order
 * of the steps matters.
 */
import { importDynamic } from './importDynamic';
import RNFirebase, { registerFirebaseSource } from './RNFirebase';

/**
 * Jest lifts `jest.mock` above this constant and lets its factory refer to it only because the
 * name starts with "mock".
 */
const mockKits: Record<string, () => unknown> = {
  DynamicLinks: () => 'links',
  Messaging: () => {
    throw new Error('no push service');
  },
  Crashlytics: () => ({ log: jest.fn(), setUserId: jest.fn(), setAttributes: jest.fn() }),
};
jest.mock('./importDynamic', () => ({
  importDynamic: jest.fn(async (name: string) => ({ default: mockKits[name] })),
}));

const customer = {
  customerId: 'M1',
  firstName: 'Mia',
  lastName: 'Wilson',
  email: 'mia@vyn.example',
  phoneNumber: '+61412345678',
};

test('each kit is loaded once, where the country uses it, and one that fails costs only itself', async () => {
  const providers = ['Branch'];
  registerFirebaseSource({ deepLinkProviders: () => providers, customer: () => customer });
  // Nothing is loaded yet, so this must return without throwing.
  RNFirebase.crashlyticsSignIn();
  await RNFirebase.init();
  expect([RNFirebase.dynamicLinks, RNFirebase.messaging]).toEqual([undefined, undefined]);

  // The source returns this same array, so the next `init` sees the added provider.
  providers.push('Firebase');
  await RNFirebase.init();
  expect(RNFirebase.dynamicLinks).toBe('links');
  const loaded = jest.mocked(importDynamic).mock.calls.map(([name]) => name);
  // Messaging failed and is tried again by the second `init`; Crashlytics was kept, so it is not.
  expect(loaded.filter((name) => name === 'Crashlytics')).toHaveLength(1);

  RNFirebase.crashlyticsSignIn();
  expect(RNFirebase.crashlytics?.setUserId).toHaveBeenCalledWith('M1');
  expect(RNFirebase.crashlytics?.setAttributes).toHaveBeenCalledWith(
    expect.objectContaining({ userName: 'Mia Wilson' }),
  );
});
