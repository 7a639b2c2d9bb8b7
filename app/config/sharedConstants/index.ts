import { addressWords } from './addressWords';
import { contentPaths } from './contentPaths';
import { flowWords } from './flowWords';
import { formats } from './formats';
import { orderWords } from './orderWords';
import { paymentWords } from './paymentWords';
import { productWords } from './productWords';
import { recordPaths } from './recordPaths';
import { storeWords } from './storeWords';
import { unreadWords } from './unread';

export { COUNTRY } from './countries';
export {
  storeClosedErrorCode,
  storeDispositionsErrorCodes,
  storeStatusErrorCode,
} from './errorCodes';

/** Fixed words that are compared with or sent to the back end, the CMS and the country record. */
export const sharedConstants = {
  ...orderWords,
  ...storeWords,
  ...paymentWords,
  ...contentPaths,
  ...recordPaths,
  ...addressWords,
  ...formats,
  ...productWords,
  ...flowWords,
  ...unreadWords,
};
