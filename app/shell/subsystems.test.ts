/*
 * Registers the app's subsystems while the module loads, then flattens the registry into one list
 * of slice names and one of watchers, which the tests share. The tests look for repeats, for
 * watchers that differ from the expected catalogue, and for entries that a complete subsystem has
 * lost. Watchers are compared as text, so a difference in name, mode or action type shows up
 * directly in the failure message.
 */
import { allSubsystems, registerSubsystems } from '@/store/registry';
import { expectedSubsystems } from '@/store/testing/expectedSubsystems';

import { subsystems } from './subsystems';

/** Complete subsystems: whatever is missing from one of these was lost by accident. */
const complete = [
  'offers',
  'configuration',
  'store',
  'shell',
  'analytics',
  'missions',
  'auth',
  'content',
  'help',
  'account',
  'menu',
  'mileage',
  'cart',
  'orders',
  'orderHistory',
  'stores',
  'addresses',
  'listing',
  'orders',
  'payments',
  'paymentMethods',
];

// Has to come before the registry is read, because the lists below are computed once, at load.
registerSubsystems(subsystems);
const registered = allSubsystems();
const watchers = registered.flatMap((subsystem) => subsystem.watchers);
const slices = registered.flatMap((subsystem) => Object.keys(subsystem.slices));

/**
 * An expected watcher given without a mode yields the same text as a running one whose mode is
 * 'latest'.
 */
const describeWatcher = (name: string, actionType: string, mode = 'latest') =>
  `${name}: ${mode} ${actionType}`;

const expectedWatchers = Object.values(expectedSubsystems).flatMap((expected) => expected.watchers);
const running = watchers.map(({ name, actionType, mode }) =>
  describeWatcher(name, actionType, mode),
);

test('no slice and no watcher is registered twice', () => {
  expect(slices).toEqual([...new Set(slices)]);
  expect(running).toEqual([...new Set(running)]);
});

test('watchers take the actions that the others send them', () => {
  const names = new Set(expectedWatchers.map(([name]) => name));
  const known = new Set(expectedWatchers.map((watcher) => describeWatcher(...watcher)));
  // A watcher whose name the catalogue lacks is passed over. One with a known name must match an
  // entry in mode and action type too.
  const strayed = watchers
    .filter(({ name }) => names.has(name))
    .map(({ name, actionType, mode }) => describeWatcher(name, actionType, mode))
    .filter((watcher) => !known.has(watcher));
  expect(strayed).toEqual([]);
});

test.each(complete)('the subsystem "%s" is complete', (name) => {
  const expected = expectedSubsystems[name];
  // Extra slices or watchers pass here, since `arrayContaining` asks for a subset.
  expect(slices).toEqual(expect.arrayContaining(expected.slices));
  expect(running).toEqual(
    expect.arrayContaining(expected.watchers.map((watcher) => describeWatcher(...watcher))),
  );
});
