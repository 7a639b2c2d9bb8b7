import { setStoreHandle } from '@/store/handle';
import type { AppStore } from '@/store/types';

/**
 * Lets code outside screens find these slices, and answers what it dispatches with. `testStore` is
 * the real store, for tests in which something changes.
 */
export function holdState(slices: object = {}, dispatch: jest.Mock = jest.fn()): jest.Mock {
  setStoreHandle({ getState: () => slices, dispatch } as unknown as AppStore);
  return dispatch;
}
