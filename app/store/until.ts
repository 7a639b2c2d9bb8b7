import { store } from '@/store/handle';
import type { RootState } from '@/store/types';

/** Waits until `isSo` accepts the state, and resolves with that state. */
export const until = (isSo: (state: RootState) => boolean): Promise<RootState> =>
  new Promise((resolve, reject) => {
    if (!store) return reject(new Error('There is no store yet'));
    const { getState, subscribe } = store;
    const look = () => {
      if (!isSo(getState())) return;
      stop();
      resolve(getState());
    };
    const stop = subscribe(look);
    look();
  });
