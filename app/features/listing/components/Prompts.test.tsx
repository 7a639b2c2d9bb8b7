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

test('after a time for which no basket could be made, "as soon as possible" makes one', async () => {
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
  const requestedDateTime = { isForNow: true, futureDateTime: 0 };
  const sent = fakeBackend(({ url }) =>
    url.endsWith('/baskets') ? { body: { id: 'B1', requestedDateTime } } : { status: 404 },
  );
  const onClose = jest.fn();
  render(
    <Provider store={store}>
      <Prompts prompt={{ kind: 'reschedule' }} onClose={onClose} />
    </Provider>,
  );

  fireEvent.press(screen.getByTestId('btn-orderAsap'));

  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(sent.map(({ body }) => JSON.parse(String(body)))).toMatchObject([
    { storeId: '1', requestedDateTime },
  ]);
  expect(store.getState().storesReducer.fulfillment.asap).toBe(true);
});
