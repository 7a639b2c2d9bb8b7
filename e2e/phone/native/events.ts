import { host } from './outside';

interface Callable {
  RCTDeviceEventEmitter: () => { emit: (name: string, event: unknown) => void };
  RNCWebViewMessagingModule: () => Record<string, (given: unknown) => void>;
}

/** Functions of the app that its native side can call. */
export const callable = {} as Callable;
host.RN$registerCallableModule = (name: keyof Callable, make: never) => {
  callable[name] = make;
};

/** Sends the app an event of the phone. */
export const device = (name: string, event?: unknown) =>
  callable.RCTDeviceEventEmitter().emit(name, event);
