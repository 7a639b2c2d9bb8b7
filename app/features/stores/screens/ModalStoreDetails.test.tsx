/*
 * Opens the store page on a fake backend and a test store made of the stores and content slices
 * plus a fixed country slice. Each test gives a function that answers the requests, told apart by
 * isStatus: one for the status of the store, the other for its details. Params with a storeId take
 * the path of a link, where both must come in; params with data take that of a card, which can be
 * drawn at once. The tests then press buttons and read test IDs, calls of navigate or the state of
 * the store.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import {
  configureApi,
  type FakeAnswer,
  fakeBackend,
  type SentRequest,
} from '@/api/testing/fakeBackend';
import { initialState } from '@/config/tenants';
import { overlay } from '@/config/tenants/merge';
import { contentSubsystem } from '@/content/store';
import navigation from '@/routes/navigation';
import { setUserParams } from '@/store/appState';
import { defineSubsystem } from '@/store/subsystem';
import { testStore } from '@/store/testing/testStore';
import type { AppStore } from '@/store/types';

import { setSelectedDispostion, storeScheduleOrderInfoInStore } from '../actions';
import type { StoreDetailsParams } from '../links';
import { storesSubsystem } from '../store';
import { sampleStatus, sampleStore, sampleSummary } from '../testing/sampleStores';
import { ModalStoreDetails } from './ModalStoreDetails';

// The page is drawn without a navigation container, and the real useFocusEffect needs one. A plain
// effect stands for gaining focus once, on mount.
jest.mock('@react-navigation/native', () => ({
  ...jest.requireActual('@react-navigation/native'),
  useFocusEffect: jest.requireActual('react').useEffect,
}));
jest.mock('@/features/maps', () => ({ StoresMapView: () => null }));

const detailsOf = (id: string) => ({
  basicDetails: { id, displayNames: [{ value: `Vyn ${id}` }], contacts: [] },
});
/**
 * A storeId and no data: the page takes this for a link and has to ask for both details and
 * status.
 */
const link: StoreDetailsParams = { storeId: 'A', storeName: 'Vyn A', postCode: '2000' };

/**
 * Draws the page with these params. The returned follow draws the same tree with other params, so
 * the page stays mounted and keeps its hook state, as when a second link arrives while it is open.
 */
function open(
  params: StoreDetailsParams,
  answer: (request: SentRequest) => FakeAnswer,
  country: unknown = initialState.au,
) {
  // The answers must be in place before the render, since the page sends its requests as it
  // mounts.
  fakeBackend(answer);
  const { store, actions } = testStore([
    storesSubsystem,
    contentSubsystem,
    defineSubsystem({ name: 'country', slices: { tenantReducer: (state = country) => state } }),
  ]);
  // Without this, a pickup that starts at once would lead to the choice of an order type instead
  // of the page that confirms it.
  store.dispatch(setUserParams({ localized: true }));
  store.dispatch(setSelectedDispostion({ selectedDisposition: 'pickup' }));
  const pageOf = (given: StoreDetailsParams) => (
    <Provider store={store}>
      <ModalStoreDetails route={{ key: '', name: '', params: given }} navigation={{} as never} />
    </Provider>
  );
  const { rerender } = render(pageOf(params));
  return { store, actions, follow: (next: StoreDetailsParams) => rerender(pageOf(next)) };
}

/** There is an order in hand, for a delivery to the south of the store. */
const orderDelivery = (store: AppStore) =>
  act(() => {
    // South of the store in the distance test by 0.02 degrees of latitude, at the same longitude.
    const place = { geometry: { location: { lat: -33.89, lng: 151.2 } } };
    store.dispatch(
      storeScheduleOrderInfoInStore([
        { disposition: 'delivery' },
        { store: {} },
        { fulfillment: {} },
        { geolocationResult: [place] },
      ]),
    );
  });

/**
 * Status requests are the ones sent by POST; the tests take whatever else is sent for a request
 * for details.
 */
const isStatus = ({ method }: SentRequest) => method === 'POST';

beforeEach(() => {
  configureApi();
  // No navigator is mounted, so navigate does nothing here but record its calls.
  jest.spyOn(navigation, 'navigate').mockImplementation(() => undefined);
});

test('a store that cannot be had can be tried again, and no other shows in its place', async () => {
  // Read anew at each request, so that changing it later lets only the retry succeed. The status
  // answers well throughout: the failure is that of the details alone.
  let isDown = true;
  open(link, (request) => {
    if (isStatus(request)) return { body: [sampleStatus('A')] };
    return isDown ? { status: 500 } : { body: detailsOf('A') };
  });
  const retry = await screen.findByTestId('btn-retryStore');
  expect(screen.queryByTestId('txt-modalStoreName')).toBeNull();
  isDown = false;
  fireEvent.press(retry);
  expect(await screen.findByTestId('txt-modalStoreName')).toBeTruthy();
});

test('from a link, the buttons wait for the status of that store', async () => {
  const closed = sampleSummary({ status: { currentStatus: 'CLOSED', message: 'CLOSED' } });
  // An answer without store A counts as a failed status, even though the request itself went well.
  let answers = [sampleStatus('B')];
  open(link, (request) => ({ body: isStatus(request) ? answers : detailsOf('A') }));
  const retry = await screen.findByTestId('btn-retryStatus');
  expect(screen.queryByTestId('btn-modalStartOrder')).toBeNull();
  expect(screen.queryByTestId('btn-modalBrowseMenu')).toBeNull();
  // B comes first on purpose: the page must find its store by id and not take the first entry.
  answers = [sampleStatus('B'), sampleStatus('A', 'pickup', closed)];
  fireEvent.press(retry);
  expect(await screen.findByTestId('btn-modalBrowseMenu')).toBeTruthy();
});

test('the status of one link’s store says nothing about that of the next', async () => {
  // The status of B never comes, so the test has to move the clock itself to let that request run
  // out.
  jest.useFakeTimers();
  const { follow } = open(link, (request) => {
    // The body of a status request names its store. For a details request the empty text matches
    // nothing, and the last line answers by the name in the address.
    const asked = /A|B/.exec(isStatus(request) ? (request.body ?? '') : '')?.[0];
    if (asked) return asked === 'A' ? { body: [sampleStatus('A')] } : { answers: 'never' };
    return { body: detailsOf(request.url.includes('vyn-b') ? 'B' : 'A') };
  });
  await screen.findByTestId('btn-modalStartOrder');
  follow({ storeId: 'B', storeName: 'Vyn B', postCode: '2000' });
  expect(await screen.findByText('Vyn B')).toBeTruthy();
  // The answer for A is still in the state of the hook, but carries the id of A, so it must not
  // open the buttons for B.
  expect(screen.queryByTestId('btn-modalStartOrder')).toBeNull();
  // The last request ends, too: buttons wait for it.
  await act(() => jest.advanceTimersByTimeAsync(60_000));
  jest.useRealTimers();
});

test('a link says how far the store is from where the order goes', async () => {
  // From -33.87 to -33.89 is 0.02 degrees; at about 111 km a degree that makes 2.2 km.
  const location = { latitude: -33.87, longitude: 151.2 };
  const { store } = open(link, (request) => ({
    body: isStatus(request) ? [sampleStatus('A')] : { basicDetails: { id: 'A', location } },
  }));
  orderDelivery(store);
  expect(await screen.findByText(/^2\.2 km/)).toBeTruthy();
});

test('a store without delivery says nothing about it, and is closed on days without hours', async () => {
  const details = {
    ...detailsOf('A'),
    availableServicesPerChannel: [{ channel: 'app', services: ['pickup'] }],
    availableTradingHours: [
      { dayOfWeek: 'MONDAY', availableHours: { startTime: '10:00', endTime: '20:00' } },
      { dayOfWeek: 'TUESDAY', availableHours: null },
    ],
    availableDeliveryHours: [],
  };
  open(link, (request) => ({ body: isStatus(request) ? [sampleStatus('A')] : details }));
  fireEvent.press(await screen.findByTestId('txt-modalStoreHours'));
  // Monday is the one day with hours, so the second row must read as closed.
  expect(screen.getAllByTestId('txt-storeCardStoreTimings')[1]).toHaveTextContent('closed');
  expect(screen.queryByTestId('txt-modalDeliveryTopics')).toBeNull();
});

test('a card’s store shows at once, and starts an order with a page of its own each time', async () => {
  const data = sampleStore('A', { summary: sampleSummary() });
  // Without a storeId this is a card's store. No request gets an answer, so what shows comes from
  // data alone.
  open({ data, storeName: 'Vyn A', postCode: '2000' }, () => ({ answers: 'none' }));
  // Found without waiting: the button has to be there on the first render.
  fireEvent.press(screen.getByTestId('btn-modalStartOrder'));
  expect(navigation.navigate).toHaveBeenCalledWith(
    'ModalScheduledDelivery',
    expect.objectContaining({ dispositionFromStoreDetails: 'pickup' }),
    expect.any(String),
  );
  // The rest of the page could not be had.
  await screen.findByTestId('btn-retryStore');
});

test('a card’s store starts an order of the type for which it was found, not of that in hand', async () => {
  // The service of the card is pickup while the order set below is a delivery; the card's has to
  // win.
  const data = sampleStore('A', { service: 'pickup', summary: sampleSummary() });
  const { store } = open({ data }, () => ({ answers: 'none' }));
  orderDelivery(store);
  // Waiting for the failed details first lets the page settle before the press.
  await screen.findByTestId('btn-retryStore');
  fireEvent.press(screen.getByTestId('btn-modalStartOrder'));
  expect(navigation.navigate).toHaveBeenLastCalledWith(
    'ModalScheduledDelivery',
    expect.objectContaining({ dispositionFromStoreDetails: 'pickup' }),
    expect.any(String),
  );
});

test('where pickups start at once, the page that confirms them does so by itself', async () => {
  const data = sampleStore('A', { service: 'pickup', summary: sampleSummary() });
  // The tenant's settings with one value changed; the rest stays as the other tests have it.
  const country = overlay(initialState.au, {
    componentOptions: { app: { storeSearch: { navigateToMenuPickUpFlow: true } } },
  });
  const { store } = open({ data }, () => ({ answers: 'none' }), country);
  await screen.findByTestId('btn-retryStore');
  fireEvent.press(screen.getByTestId('btn-modalStartOrder'));
  expect(navigation.navigate).toHaveBeenCalledWith(
    'ModalScheduledDelivery',
    expect.objectContaining({ startsAtOnce: true }),
    expect.any(String),
  );
  // Pressing the button only navigates: the order has no store yet.
  expect(store.getState().storesReducer.store).toEqual({});
});
