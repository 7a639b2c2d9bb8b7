/*
 * Checks in tables what a customer can do with a store and how that store is shown: the main
 * button of its card, the words on it, the order type a link leads to and the dot for its status.
 * The rows for the button and the dot name just what differs from an open, available store, and
 * one builder fills in the rest. The rules get plain values and hand back plain values, so no app
 * store or back end is needed.
 */
import type { StoreRecord } from '@/records/store';

import { sampleSummary } from '../testing/sampleStores';
import { buttonTextForSelectStore, mainButtonOf } from './cardButtons';
import { getOrderTypeForDeepLink } from './orderContext';
import { getStoreState } from './storeState';
import { storeClock } from './storeClock';

interface Sample {
  currentStatus?: string;
  message?: string;
  service?: string;
  isAvailable?: boolean;
  isAsapOrder?: boolean;
}

/**
 * The defaults come in through ??, so an empty string survives: currentStatus '' stays empty and
 * gives the unknown store, while leaving it out gives OPEN.
 */
const storeWith = (sample: Sample = {}): StoreRecord => ({
  id: 'A',
  service: sample.service,
  summary: sampleSummary({
    status: { currentStatus: sample.currentStatus ?? 'OPEN', message: sample.message ?? 'OPEN' },
    orderingAttribute: { isAsapOrder: sample.isAsapOrder },
    timings: { asap: { isAvailable: sample.isAvailable ?? true, promiseTime: 15 } },
  }),
});

const options = { needsAsapFlag: false, isMenuHidden: false, isDineInOrderable: false };

test.each<[string, Sample, object, string | undefined]>([
  ['orders now', {}, {}, 'orderNow'],
  ['opens the menu of a closed store', { currentStatus: 'CLOSED' }, {}, 'browseMenu'],
  ['opens the menu of a busy store', { isAvailable: false }, {}, 'browseMenu'],
  ['orders for an event', { isAvailable: false, service: 'event' }, {}, 'orderNow'],
  ['needs the consent of the store', { isAsapOrder: false }, { needsAsapFlag: true }, 'browseMenu'],
  ['is not there without a menu', {}, { isMenuHidden: true }, undefined],
  [
    'is there for orders at the table',
    {},
    { isMenuHidden: true, isDineInOrderable: true },
    'orderNow',
  ],
])('the main button of a card %s', (_case, sample, given, expected) => {
  // The row's flags are spread last, so they replace the shared ones and the rest stay false.
  expect(mainButtonOf(storeWith(sample), 'dine-in', { ...options, ...given })).toBe(expected);
});

test('the words on it depend on where the card stands', () => {
  expect(buttonTextForSelectStore({})).toBe('SelectStore');
  expect(buttonTextForSelectStore({ isNavigatedFromFavourited: true })).toBe('orderNow');
  expect(buttonTextForSelectStore({ isFindAStore: true })).toBe('startOrder');
});

test.each([
  ['a closed store', { isStoreClosed: true }, 'pickup'],
  ['a customer who has settled on a type', { localized: true }, 'dine-in'],
  ['a customer without a place', { disposition: 'pickup' }, 'pickup'],
  ['any other customer', {}, 'delivery'],
  ['a card', { isDeepLink: false }, 'dine-in'],
])('the order type of a link, for %s', (_case, given, expected) => {
  // Since dine-in is selected in each row, getting it back shows that the customer's choice was
  // kept. The row without changes names no type and therefore ends at delivery.
  const order = { isDeepLink: true, localized: false, isStoreClosed: false };
  expect(getOrderTypeForDeepLink({ ...order, selectedDisposition: 'dine-in', ...given })).toBe(
    expected,
  );
});

test.each<[string, Sample, object | undefined]>([
  ['an open store', {}, { dot: 'open', label: undefined, isOpen: true, isWarning: false }],
  [
    'a closed store',
    { currentStatus: 'CLOSED' },
    { dot: 'closed', label: 'closed', isOpen: false, isWarning: true },
  ],
  [
    'a closed store that delivers',
    { currentStatus: 'CLOSED', service: 'delivery' },
    { dot: 'closed', label: undefined, isWarning: true },
  ],
  [
    'a store whose tills are down',
    { currentStatus: 'CLOSED', message: 'TECHNICAL_SHUTDOWN||back soon' },
    { dot: 'open', label: undefined, isOpen: false, isWarning: false },
  ],
  ['an unknown store', { currentStatus: '' }, undefined],
])('the dot of %s', (_case, sample, expected) => {
  // The rows leave out the text, which follows the clock at the moment of the run.
  const state = getStoreState(storeWith(sample), storeClock());
  // The unknown store needs its own branch because toMatchObject accepts no undefined as its
  // expectation.
  if (expected) expect(state).toMatchObject(expected);
  else expect(state).toBeUndefined();
});
