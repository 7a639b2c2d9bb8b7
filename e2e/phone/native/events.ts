import { host } from './outside';

interface Callable {
  RCTDeviceEventEmitter: () => { emit: (name: string, event: unknown) => void };
  RNCWebViewMessagingModule: () => Record<string, (given: unknown) => void>;
}

/** What the app offers its native side to call. */
export const callable = {} as Callable;
host.RN$registerCallableModule = (name: keyof Callable, make: never) => {
  callable[name] = make;
};

/** As if the phone itself had something to say. */
export const device = (name: string, event?: unknown) =>
  callable.RCTDeviceEventEmitter().emit(name, event);
