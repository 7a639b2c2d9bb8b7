import { openSignInBrowser } from '@/platform/signInBrowser';
import { takeLastVisit } from '@/platform/signInBrowser/visit';
import { takeFromTab } from '@/platform/tabStorage';

import { storeReturnedAccountId } from '../actions';
import { redirectToPiontPaymentLogin, resumePontaVisit } from './linkPonta';

jest.mock('@/config/reader', () => ({ config: () => 'set' }));
jest.mock('@/platform/signInBrowser', () => ({ openSignInBrowser: jest.fn() }));
jest.mock('@/platform/tabStorage', () => ({ keepInTab: jest.fn(), takeFromTab: jest.fn() }));
jest.mock('@/platform/signInBrowser/visit', () => ({
  returnAddress: (link: string) => link,
  takeLastVisit: jest.fn(),
}));

const back = { type: 'success', url: 'vyn://api/ui/mileage-loyalty/true?w=c3rt' } as const;
const linking = [[storeReturnedAccountId({ pontaAccountID: 'c3rt', siteIdentifier: 'set' })]];

test.each([
  ['this member', { uuid: 'me' }, linking],
  ['another member', { uuid: 'other' }, []],
  ['nobody', undefined, []],
])('a return from a visit that %s opened', (_who, visitor, sent) => {
  const dispatch = jest.fn();
  jest.mocked(takeLastVisit).mockReturnValue(back);
  jest.mocked(takeFromTab).mockReturnValue(visitor);
  resumePontaVisit(dispatch, 'me');
  expect(dispatch.mock.calls).toEqual(sent);
});

test.each([
  [true, linking],
  [false, []],
])('on a phone, with the member still there: %s', async (isThere, sent) => {
  const dispatch = jest.fn();
  jest.mocked(openSignInBrowser).mockResolvedValue(back);
  await redirectToPiontPaymentLogin(dispatch, 'me', () => isThere);
  expect(dispatch.mock.calls).toEqual(sent);
});
