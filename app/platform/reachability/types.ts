export interface Reachability {
  /** The device has a network. */
  isConnected: boolean;
  /** That network leads to the internet; false while this is not yet known. */
  isInternetReachable: boolean;
}

export type ReachabilityListener = (state: Reachability) => void;
