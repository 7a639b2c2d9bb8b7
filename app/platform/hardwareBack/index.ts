import { BackHandler } from 'react-native';

export interface BackSubscription {
  remove: () => void;
}

/**
 * Hears the phone's own back button. The newest listener is asked first; one that answers true has
 * dealt with the press.
 */
export const onHardwareBack = (listener: () => boolean): BackSubscription =>
  BackHandler.addEventListener('hardwareBackPress', listener);
