import NetInfo from '@react-native-community/netinfo';

import type { ReachabilityListener } from './types';

export type { Reachability, ReachabilityListener } from './types';

/** Tells the current state soon after the call, then every change. Returns the way to stop. */
export function listenForReachability(listener: ReachabilityListener): () => void {
  return NetInfo.addEventListener((state) =>
    listener({
      isConnected: state.isConnected === true,
      isInternetReachable: state.isInternetReachable === true,
    }),
  );
}
