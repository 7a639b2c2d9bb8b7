import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { translate } from '@/utils/language/translation';

import { hasTooMany } from '../rules/exclusions';
import type { Group } from '../rules/selection';
import { PdpToast } from './errorToasts';

const TOAST_MILLIS = 3000;

/** Says for a moment why a press did nothing. */
export function useLimitToast() {
  const [message, show] = useTimedMessage(TOAST_MILLIS);
  const limitText = (max: number) =>
    `${translate('maxtextInitial')} ${max} ${translate('maxtextEnd')}`;
  return {
    toast: message ? <PdpToast toastMessage={message} /> : null,
    setLimitToast: (max: number) => show(limitText(max)),
    renderPromoMaxToast: () => show(translate('maxOrderPromo')),
    optionIsOut: (name: string) => show(`${name}: ${translate('currentlyUnavailable')}`),
    /** For a group that has too few choices or too many. A screen that cannot show it names it. */
    askForChoice: (group: Group, isNamed = false) => {
      const wish = hasTooMany(group)
        ? limitText(group.max)
        : `${translate('selectText')} ${group.min} ${translate('addToYourOrder')}`;
      show(isNamed ? `${group.name}: ${wish}` : wish);
    },
  };
}
