import { setStoreHandle } from '@/store/handle';
import type { AppStore } from '@/store/types';

/**
 * Gives these slices to code that reads the store outside screens. Returns the mock that gets all
 * dispatched actions. Tests in which the state changes take `testStore`, the real store.
 */
export function holdState(slices: object = {}, dispatch: jest.Mock = jest.fn()): jest.Mock {
  setStoreHandle({ getState: () => slices, dispatch } as unknown as AppStore);
  return dispatch;
}
