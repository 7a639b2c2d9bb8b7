import NetInfo from '@react-native-community/netinfo';

import type { ReachabilityListener } from './types';

/** Tells the current state soon after the call, then every change. Returns the way to stop. */
export function listenForReachability(listener: ReachabilityListener): () => void {
  return NetInfo.addEventListener(({ isConnected, isInternetReachable }) =>
    listener({
      isConnected: isConnected === true,
      // The development back end may be in a network without access to the internet.
      isInternetReachable: __DEV__ ? isConnected === true : isInternetReachable === true,
    }),
  );
}
