/*
 * Draws marketing's cards for a place with a stubbed card client, and checks which appear, in what
 * order, and how often they are requested. Two spies count the requests for fresh and for cached
 * cards. Fake timers, the app's state and the screen's focus are moved by hand to show when
 * requests repeat and when they pause.
 */
import { useIsFocused } from '@react-navigation/native';
import { act } from '@testing-library/react-native';
import { AppState, type AppStateStatus } from 'react-native';

import { renderInApp, tenantOf } from '@/components/testing/renderInApp';
import { type ContentCard, setMarketingAllowed } from '@/platform/marketing';
import { client } from '@/platform/marketing/client';

import { BrazeContentComponent } from './BrazeContentComponent';

jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useIsFocused: jest.fn(() => true),
}));

const card = (title: string, created: number, CARD_LOCATION?: string): ContentCard => ({
  id: title,
  title,
  created,
  extras: CARD_LOCATION ? { CARD_LOCATION } : {},
});
const cards = [
  card('old', 1, 'HOME_A,MENU'),
  card('new', 2, 'HOME_A'),
  card('with a blank', 3, 'HOME_A, MENU'),
  card('nowhere', 4),
];

const fresh = jest.spyOn(client, 'getContentCards').mockResolvedValue(cards);
const cached = jest.spyOn(client, 'getCachedContentCards').mockResolvedValue(cards);
const whenStateChanges = jest.spyOn(AppState, 'addEventListener');

beforeAll(() => setMarketingAllowed(true));
beforeEach(() => {
  jest.useFakeTimers();
  // Empties the call lists but keeps the stubbed answers, so each test counts from zero.
  jest.clearAllMocks();
});
afterEach(() => jest.useRealTimers());

const tenantReducer = {
  ...tenantOf('au'),
  componentOptions: { app: { global: { useBrazeCachedContentCards: true } } },
};

async function draw(location: string, isHomePage = false) {
  const element = () => <BrazeContentComponent location={location} isHomePage={isHomePage} />;
  const screen = renderInApp(element(), { tenantReducer, appStateReducer: { userStatus: {} } });
  // Lets the stubbed promises settle, so that the cards are drawn before the test looks.
  await act(async () => undefined);
  // Makes a new element each time, since React can skip one identical to the last.
  return { ...screen, again: () => screen.rerender(element()) };
}

test('the home page asks for fresh cards once; each place shows its own, newest first', async () => {
  const { getAllByRole } = await draw('HOME_A', true);
  expect([fresh.mock.calls.length, cached.mock.calls.length]).toEqual([1, 0]);
  const titles = getAllByRole('header').map(({ props }) => props.children);
  expect(titles).toEqual(['with a blank', 'new', 'old']);

  const menu = await draw('MENU', true);
  expect([fresh.mock.calls.length, cached.mock.calls.length]).toEqual([1, 1]);
  // Two cards mention MENU, but the blank in "HOME_A, MENU" keeps that one out.
  expect(menu.getAllByRole('header')).toHaveLength(1);
});

test('cards are kept fresh while somebody can see them', async () => {
  const { again, unmount } = await draw('MENU');
  const changeState = (state: AppStateStatus) =>
    act(async () => whenStateChanges.mock.calls.at(-1)?.[1](state));
  const pass = (seconds: number) => act(async () => jest.advanceTimersByTime(seconds * 1000));

  // One request on drawing, then one every 30 seconds: 1 + 2 = 3.
  await pass(60);
  expect(cached).toHaveBeenCalledTimes(3);
  await changeState('background');
  await pass(60);
  expect(cached).toHaveBeenCalledTimes(3);
  // Coming back asks at once, then again after 30 seconds: 3 + 1 + 1 = 5.
  await changeState('active');
  await pass(30);
  expect(cached).toHaveBeenCalledTimes(5);

  jest.mocked(useIsFocused).mockReturnValue(false);
  await act(async () => again());
  await pass(60);
  expect(cached).toHaveBeenCalledTimes(5);
  // Out of focus the timer rests, yet becoming active still asks once.
  await changeState('active');
  expect(cached).toHaveBeenCalledTimes(6);

  unmount();
  await pass(60);
  expect(cached).toHaveBeenCalledTimes(6);
});
