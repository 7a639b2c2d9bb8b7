/*
 * Reports a tap on a content card. The marketing platform hears of it first, under the module's
 * component name, and is then asked to run the card's action; an analytics event built from the
 * module's first column and the stored profile goes out last.
 */
import { logEvent } from '@/analytics/events/logEvent';
import {
  CONTENT_DESCRIPTION,
  flexibleComponentElements as kinds,
} from '@/config/appConstants/content';
import { EventType } from '@/platform/analyticsKits';
import { marketing } from '@/platform/marketing';
import { store } from '@/store/handle';
import { selectProfile } from '@/store/selectors';

import { elementsOfKind, type ToutModule } from '../elements';

interface CardClick {
  module: ToutModule;
  /** The place of the app where the card shows. */
  location: string;
  isFirstClick: boolean;
}

function sendAnalytics({ module, location, isFirstClick }: CardClick): void {
  // While there is no store, `store &&` short-circuits and the empty object is used, so the event
  // still goes out with blank user fields.
  const { id, email } = (store && selectProfile(store.getState()).basic) ?? {};
  const { column1 } = module;
  const [cta] = elementsOfKind(column1, kinds.CTA);
  const description = elementsOfKind(column1, kinds.TEXT).find(
    ({ name }) => name === CONTENT_DESCRIPTION,
  );
  // One Date feeds the three time fields, so they cannot disagree: at five past nine the hour is 9
  // and the minute 5.
  const now = new Date();
  logEvent('contentCardClick', {
    '%eventType%': EventType.Other,
    '%userId%': id ?? '',
    '%emailAddress%': email ?? '',
    '%eventTime%': now.toLocaleTimeString(undefined, {
      hour: '2-digit',
      minute: '2-digit',
      hourCycle: 'h23',
    }),
    '%eventHour%': now.getHours(),
    '%eventMinute%': now.getMinutes(),
    '%eventSource%': location,
    '%contentName%': elementsOfKind(column1, kinds.HEADLINE)[0]?.text ?? '',
    '%contentDescription%': description?.plaintextBody ?? '',
    '%contentCTAText%': cta?.ctaText ?? '',
    '%contentURLApp%': cta?.urlApp ?? '',
    '%isFirstClick%': isFirstClick,
  });
}

/** Handles a tap on a content card: reports it to marketing and follows the card's link. */
export function handleBrazeClick(click: CardClick): void {
  const cardId = click.module.componentName ?? '';
  marketing.logContentCardClicked(cardId);
  marketing.processContentCardClickAction(cardId);
  sendAnalytics(click);
}
