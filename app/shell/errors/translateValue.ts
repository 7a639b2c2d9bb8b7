/*
 * Gives the error pages their texts by name. Each property is a getter, so every read calls
 * `translate` anew and follows a change of language; a plain property would keep the text from the
 * moment this module was loaded.
 */
import { translate } from '@/utils/language/translation';

/** The texts of the error pages, translated when they are read. */
export const TranslateValue = {
  get Restart() {
    return translate('restart');
  },
  get Close() {
    return translate('close');
  },
  get ApiFailurePopHeader() {
    return translate('apiFailurePopupHeader');
  },
  get ApiFailurePopupDescription() {
    return translate('apiFailurePopupDescription');
  },
  get NetworkIssueHeader() {
    return translate('networkIssuePopupHeader', 'SOMETHING WENT WRONG!');
  },
  get NetworkIssuePopupDescription() {
    return translate(
      'networkIssuePopupDescription',
      "We're sorry, we're having trouble with your connection. Please check your WiFi or mobile service and try again.",
    );
  },
  get AppCrashPopupHeader() {
    return translate('appCrashPopupHeader');
  },
  get AppCrashPopupDescription() {
    return translate('appCrashPopupDescription');
  },
};
