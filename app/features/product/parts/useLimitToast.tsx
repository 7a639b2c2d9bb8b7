import { PdpToast } from '@/components/errorToasts';
import { useTimedMessage } from '@/components/useTimedMessage';
import { translate } from '@/utils/translation';

const TOAST_MILLIS = 3000;

/** Says for a moment why a press did nothing. */
export function useLimitToast() {
  const [message, show] = useTimedMessage(TOAST_MILLIS);
  return {
    toast: message ? <PdpToast toastMessage={message} /> : null,
    setLimitToast: (max: number) =>
      show(`${translate('maxtextInitial')} ${max} ${translate('maxtextEnd')}`),
    renderPromoMaxToast: () => show(translate('maxOrderPromo')),
    askForChoice: (min: number) =>
      show(`${translate('selectText')} ${min} ${translate('addToYourOrder')}`),
  };
}
