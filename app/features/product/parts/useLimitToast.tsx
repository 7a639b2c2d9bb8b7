import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { translate } from '@/utils/language/translation';

import { PdpToast } from './errorToasts';

const TOAST_MILLIS = 3000;

/** Says for a moment why a press did nothing. */
export function useLimitToast() {
  const [message, show] = useTimedMessage(TOAST_MILLIS);
  return {
    toast: message ? <PdpToast toastMessage={message} /> : null,
    setLimitToast: (max: number) =>
      show(`${translate('maxtextInitial')} ${max} ${translate('maxtextEnd')}`),
    renderPromoMaxToast: () => show(translate('maxOrderPromo')),
    optionIsOut: (name: string) => show(`${name}: ${translate('currentlyUnavailable')}`),
    askForChoice: (min: number) =>
      show(`${translate('selectText')} ${min} ${translate('addToYourOrder')}`),
  };
}
