import type { BackSubscription } from './index';

export type { BackSubscription } from './index';

/** A browser's back button moves through its history, which the navigators follow by themselves. */
export const onHardwareBack = (_listener: () => boolean): BackSubscription => ({
  remove: () => undefined,
});
