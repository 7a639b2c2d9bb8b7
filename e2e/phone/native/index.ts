/*
 * The native side of an Android phone, played for the app's bundle: it runs in the phones' engine
 * before the bundle does.
 */
import './texts';
import './events';
import './reactNative';
import './expo';
import './views';
import './customer';
