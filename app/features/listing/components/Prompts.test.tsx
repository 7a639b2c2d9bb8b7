import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Provider } from 'react-redux';

import { configureApi, fakeBackend } from '@/api/testing/fakeBackend';
import { basketSubsystem } from '@/features/basket/store';
import { storeScheduleOrderInfoInStore } from '@/features/stores';
import { storesSubsystem } from '@/features/stores/store';
import { sampleStore, sampleSummary } from '@/features/stores/testing/sampleStores';
import { getTenantConfig } from '@/store/tenant/actions';
import { settle, testStore } from '@/store/testing/testStore';

import { Prompts } from './Prompts';

/** The order's time has passed, no basket could be made for it, and the customer presses the first way out. */
async function pressAsap(answer: { status?: number; body: object }) {
  const { store, rehydrated } = testStore([storesSubsystem, basketSubsystem]);
  await rehydrated;
  store.dispatch(getTenantConfig('za'));
  await settle();
  store.dispatch(
    storeScheduleOrderInfoInStore([
      { disposition: 'pickup' },
      { store: sampleStore('1', { summary: sampleSummary() }) },
      { fulfillment: { asap: false, scheduled: { time: 1000 } } },
      { geolocationResult: [] },
    ]),
  );
  configureApi();
  const sent = fakeBackend(({ url }) => (url.endsWith('/baskets') ? answer : { status: 404 }));
  const onClose = jest.fn();
  render(
    <Provider store={store}>
      <Prompts prompt={{ kind: 'reschedule' }} onClose={onClose} />
    </Provider>,
  );

  fireEvent.press(screen.getByTestId('btn-orderAsap'));
  return { store, sent, onClose };
}

test('after a time for which no basket could be made, "as soon as possible" makes one', async () => {
  const requestedDateTime = { isForNow: true, futureDateTime: 0 };
  const { store, sent, onClose } = await pressAsap({ body: { id: 'B1', requestedDateTime } });
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(sent.map(({ body }) => JSON.parse(String(body)))).toMatchObject([
    { storeId: '1', requestedDateTime },
  ]);
  expect(store.getState().storesReducer.fulfillment.asap).toBe(true);
});

test('a store that is closed by now says so, and offers only later times', async () => {
  await pressAsap({ status: 409, body: { errorCode: 'BSDE006' } });
  await screen.findByText('storeClosedAndPickUpApplied', {}, { timeout: 4000 });
  expect(screen.queryByTestId('btn-orderAsap')).toBeNull();
  screen.getByTestId('btn-rescheduleOrder');
});
