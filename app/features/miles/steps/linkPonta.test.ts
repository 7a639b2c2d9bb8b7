/*
 * Checks which returns from the Ponta sign-in page lead to a linked account, by comparing the
 * calls that reach dispatch. It covers the browser case, where the app starts anew and resumes a
 * visit, and the phone case, where the sign-in browser gives its result directly or late. Platform
 * modules are mocked, while the state check and the reading of the address run for real.
 */
import { lateEndOf, openSignInBrowser } from '@/platform/signInBrowser';
import { takeLastVisit } from '@/platform/signInBrowser/visit';
import { takeFromTab } from '@/platform/tabStorage';

import { storeReturnedAccountId } from '../actions';
import { redirectToPiontPaymentLogin, resumePontaVisit } from './linkPonta';

// Any setting gets a non-empty value, so the check for missing configuration passes; the same
// value turns up as siteIdentifier.
jest.mock('@/config/reader', () => ({ config: () => 'https://set' }));
jest.mock('@/platform/signInBrowser', () => ({
  lateEndOf: jest.fn(),
  openSignInBrowser: jest.fn(),
}));
jest.mock('@/platform/tabStorage', () => ({ keepInTab: jest.fn(), takeFromTab: jest.fn() }));
jest.mock('@/platform/signInBrowser/visit', () => ({
  // Giving the link back unchanged stands for a phone, where no extra return address is added.
  returnAddress: (link: string) => link,
  takeLastVisit: jest.fn(),
}));

const link = 'vyn://api/ui/mileage-loyalty/true';
/**
 * The second question mark is intended: the state is already part of the return path when w is
 * appended, and the code under test accepts either separator.
 */
const returned = (state: string) =>
  ({ type: 'success', url: `${link}?state=${state}?w=c3rt` }) as const;
const linking = [
  [storeReturnedAccountId({ pontaAccountID: 'c3rt', siteIdentifier: 'https://set' })],
];

test.each([
  ['this member', { uuid: 'me', state: 's1' }, linking],
  ['this member at another time', { uuid: 'me', state: 's2' }, []],
  ['another member', { uuid: 'other', state: 's1' }, []],
  ['nobody', undefined, []],
])('a return from a visit that %s opened', (_who, visitor, sent) => {
  const dispatch = jest.fn();
  jest.mocked(takeLastVisit).mockReturnValue(returned('s1'));
  // The stored visitor varies while the returned state stays 's1', so only the row with both 'me'
  // and 's1' may dispatch.
  jest.mocked(takeFromTab).mockReturnValue(visitor);
  resumePontaVisit(dispatch, 'me');
  expect(dispatch.mock.calls).toEqual(sent);
});

test.each([
  ['as it went out', true, (state: string) => returned(state), linking],
  ['without the member', false, (state: string) => returned(state), []],
  ['from a stranger', true, () => returned('stranger'), []],
  ['without a state', true, () => ({ type: 'success', url: `${link}?w=c3rt` }) as const, []],
])('on a phone, a visit that ends %s', async (_how, isThere, end, sent) => {
  const dispatch = jest.fn();
  // The state is generated anew on each visit, so the mock reads it back from the p parameter, as
  // in 'mileage-loyalty/true?state=abc', to build a matching return.
  jest.mocked(openSignInBrowser).mockImplementation(async (url) => {
    const path = new URL(url).searchParams.get('p') ?? '';
    return end(path.split('state=')[1]);
  });
  await redirectToPiontPaymentLogin(dispatch, 'me', () => isThere);
  expect(dispatch.mock.calls).toEqual(sent);
});

test('a visit that was left open links the card when it ends after all', async () => {
  const dispatch = jest.fn();
  jest.mocked(openSignInBrowser).mockImplementation(async (url) => {
    const state = (new URL(url).searchParams.get('p') ?? '').split('state=')[1];
    jest.mocked(lateEndOf).mockResolvedValue(returned(state));
    // A result without a url makes the code turn to lateEndOf.
    return { type: 'dismiss' };
  });
  await redirectToPiontPaymentLogin(dispatch, 'me', () => true);
  // The late end is not awaited by the function, so this gives its callback a turn to run.
  await Promise.resolve();
  expect(dispatch.mock.calls).toEqual(linking);
});
