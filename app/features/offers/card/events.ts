import { logEvent } from '@/analytics';
import { currentState } from '@/domain/surroundings';
import { selectDisposition, selectIsLoggedIn } from '@/store/selectors';

/** The analytics kit's kind for events that have none of their own. */
export const OTHER_EVENT = 'Other';

export const logDetailsViewed = (title: string) =>
  logEvent('viewOfferDetails', {
    '%eventType%': OTHER_EVENT,
    '%titleValue%': title,
    '%userType%': selectIsLoggedIn(currentState()) ? 'lo-member' : 'lo-guest',
    '%promoType%': 'CRM OFFER',
    '%disposition%': selectDisposition(currentState()),
  });
