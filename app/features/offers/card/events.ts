/*
 * Logs that an offer's details were viewed, with the login state and disposition read from the
 * store at the moment of the call.
 */
import { EventType, logEvent } from '@/analytics';
import { currentState } from '@/domain/selectors';
import { selectDisposition, selectIsLoggedIn } from '@/store/selectors';

export const logDetailsViewed = (title: string) =>
  logEvent('viewOfferDetails', {
    '%eventType%': EventType.Other,
    '%titleValue%': title,
    '%userType%': selectIsLoggedIn(currentState()) ? 'lo-member' : 'lo-guest',
    '%promoType%': 'CRM OFFER',
    '%disposition%': selectDisposition(currentState()),
  });
