/*
 * Plays the native side of a phone, of Android or of an iPhone (`isIPhone`). It runs in the phones' engine before the app's bundle.
 */
import './texts';
import './events';
import './reactNative';
import './expo';
import './views';
import './customer';
