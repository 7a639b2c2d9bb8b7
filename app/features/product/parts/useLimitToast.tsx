import { useTimedMessage } from '@/components/hooks/useTimedMessage';
import { useAnnouncement } from '@/components/messages/useAnnouncement';
import { translate } from '@/utils/language/translation';

import { hasTooMany } from '../rules/exclusions';
import type { Group, Option } from '../rules/selection';
import { PdpToast, PdpToastWithoutModal } from './errorToasts';

const TOAST_MILLIS = 3000;

const runOutText = (names: string[]) =>
  `${[...new Set(names)].join(', ')}: ${translate('currentlyUnavailable')}`;

/** Stands above the button until another choice is made: nobody should miss what the dish lacks. */
export function RunOutNotice({ options }: { options: Option[] }) {
  const names = options.filter(({ isHidden }) => !isHidden).map(({ name }) => name);
  const text = names.length > 0 ? runOutText(names) : '';
  useAnnouncement(text);
  return (
    text !== '' && <PdpToastWithoutModal toastMessage={text} toastStyle={{ marginBottom: 0 }} />
  );
}

/** Says for a moment why a press did nothing. */
export function useLimitToast() {
  const [message, show] = useTimedMessage(TOAST_MILLIS);
  const limitText = (max: number) =>
    `${translate('maxtextInitial')} ${max} ${translate('maxtextEnd')}`;
  return {
    toast: message ? <PdpToast toastMessage={message} /> : null,
    setLimitToast: (max: number) => show(limitText(max)),
    renderPromoMaxToast: () => show(translate('maxOrderPromo')),
    optionIsOut: (name: string) => show(runOutText([name])),
    /** For a group that has too few choices or too many. A screen that cannot show it names it. */
    askForChoice: (group: Group, isNamed = false) => {
      const wish = hasTooMany(group)
        ? limitText(group.max)
        : `${translate('selectText')} ${group.min} ${translate('addToYourOrder')}`;
      show(isNamed ? `${group.name}: ${wish}` : wish);
    },
  };
}
