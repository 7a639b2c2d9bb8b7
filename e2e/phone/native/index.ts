/*
 * Plays the native side of an Android phone. It runs in the phones' engine before the app's bundle.
 */
import './texts';
import './events';
import './reactNative';
import './expo';
import './views';
import './customer';
