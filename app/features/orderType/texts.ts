import type { TenantRecord } from '@/config/tenants';
import type { Fulfillment, StoreRecord } from '@/records/store';
import { translate } from '@/utils/language/translation';
import { captalizeParams } from '@/utils/ordering/dispositions';
import { currencyFormat } from '@/utils/ordering/prices';
import { afterDate, daysAhead, SCHEDULED_DATE, write } from '@/utils/time/written';

import type { Schedule } from './rules/schedule';
import { ASAP, atStore, calendarDay, dateAt, type TimeChoice } from './rules/timeChoice';

/* Texts are made from a choice, on the store's clock. No code reads a choice back out of a text. */

type Terms = Pick<Schedule, 'zone' | 'isOrderCapacityEnabled' | 'isEvent' | 'isUberDirect'>;

/** A day in the list of days. */
export function dayInList(date: string, now: number, terms: Terms, tenant: TenantRecord): string {
  const { midnightOrderSupport } = tenant.componentOptions.app.scheduledDelivery;
  const today = dateAt(now, terms.zone);
  const day = calendarDay(date);
  if (terms.isUberDirect) return write(day, 'yearFirst');
  if (date === today && !terms.isEvent) {
    const format = terms.isOrderCapacityEnabled ? 'yearFirst' : 'cateringMonthDateFormat';
    return `${translate('today')} ${write(day, format)}`;
  }
  const isTomorrow = day.diff(calendarDay(today), 'day') === 1;
  return midnightOrderSupport && isTomorrow ? translate('tomorrow') : write(day, SCHEDULED_DATE);
}

/** The chosen day; some countries say no more than "Today". */
export function getTodayDateText(date: string, now: number, terms: Terms, tenant: TenantRecord) {
  const isPlain = !terms.isOrderCapacityEnabled && !terms.isEvent && !terms.isUberDirect;
  return isPlain && tenant.isEnabledTodayStringLiteral && date === dateAt(now, terms.zone)
    ? translate('today')
    : dayInList(date, now, terms, tenant);
}

export function slotText(time: number, terms: Terms, tenant: TenantRecord): string {
  const moment = atStore(time, terms.zone);
  if (terms.isUberDirect) return write(moment, 'time24');
  if (tenant.is24HoursFormatEnabled) return write(moment, 'slotTime24');
  return write(moment, terms.isOrderCapacityEnabled ? 'timeFormatcaps' : 'timeFormat');
}

/** The text of a slot in the list below a day; one on another date also names that. */
export function slotInList(
  time: number,
  now: number,
  schedule: Terms & Pick<Schedule, 'day'>,
  tenant: TenantRecord,
): string {
  const text = slotText(time, schedule, tenant);
  const date = dateAt(time, schedule.zone);
  return date === schedule.day ? text : `${text}, ${dayInList(date, now, schedule, tenant)}`;
}

/** Day and time in one line, which is shown until the customer opens the pickers. */
export function getTodayDateAndTimeText(
  { time, ...terms }: Schedule,
  orderType: string,
  now: number,
  tenant: TenantRecord,
): string {
  const { appendComma, displayASAPForDelivery } = tenant.componentOptions.app.scheduledDelivery;
  if (time === undefined) return timePrompt(orderType);
  const saysAsap = orderType === 'pickup' || displayASAPForDelivery || !terms.hasSlots;
  if (time === ASAP && saysAsap) return translate('asap');
  const instant = time === ASAP ? now : time;
  const day = getTodayDateText(dateAt(instant, terms.zone), now, terms, tenant);
  const format = terms.isOrderCapacityEnabled ? 'time24' : 'orderTrackingtimeFormat';
  return day + appendComma + write(atStore(instant, terms.zone), format);
}

export function timePrompt(orderType: string): string {
  if (orderType === 'event') return translate('selectEventTime');
  if (orderType === 'dine-in') return translate('selectDineInTime');
  return orderType === 'pickup' ? translate('selectPickupTime') : translate('selectDeliveryTime');
}

export function getDispositionTimeText(orderType: string, comesFromDeliveryForm = false): string {
  if (comesFromDeliveryForm) return translate('scheduleYourOrder');
  if (orderType === 'dine-in') return translate('dineInTime');
  return orderType === 'delivery' ? translate('deliveryTime') : translate('pickUpTime');
}

/** For a store that does not serve right now: says from when on it does. */
export const asapWarning = (orderType: string, firstSlot: string): string =>
  translate('asapServesWarningMsg')
    .replace('%servesName%', translate(captalizeParams(orderType) ?? 'Dine in'))
    .replace('%time%', firstSlot);

/** Warns that the past order was of another type than the new one. */
export const orderTypeWarning = (previous: string, current: string): string =>
  translate('orderTypeDifferentError')
    .replaceAll('$previousOrderType', translate(captalizeParams(previous) ?? previous))
    .replace('$currentOrderType', translate(captalizeParams(current) ?? current));

export const locationWarning = (storeName: string): string =>
  translate('locationDifferentError').replace('$storeName', () => storeName);

/**
 * The order's time on the bar: a date and a time, or the half hour that begins with it. Without a
 * basket, the time comes from the order context.
 */
export function timeOnBar(
  timeInForce: TimeChoice | undefined,
  { asap, scheduled }: Fulfillment,
  now: number,
  zone: string | undefined,
  tenant: TenantRecord,
): { text: string; testID: string; isClosed?: boolean } {
  const { isStoreOpen = true, time: planned = 0 } = scheduled ?? {};
  if (!isStoreOpen) {
    return { text: translate('outOfService'), testID: 'txt-dispositionOOS', isClosed: true };
  }
  // A basket that is made after its time is for now.
  const isOver = planned > 0 && planned <= now;
  const time = timeInForce ?? (asap || isOver ? ASAP : planned || now);
  if (time === ASAP) return { text: translate('asap'), testID: 'txt-dispositionASAP' };

  const due = atStore(time, zone);
  const [day, end] = [write(due, 'startDateFormat'), 'orderTrackingtimeFormat'] as const;
  if (tenant.componentOptions.app.disposition.showMonthAndDate) {
    return { text: day + afterDate() + write(due, end), testID: 'txt-dispositionDateFormat' };
  }
  const span = `${write(due, 'startTimeFormat')}-${write(due.add(30, 'minute'), end)}`;
  const ahead = daysAhead(due);
  const text =
    ahead === 0 ? span : (ahead === 1 ? translate('tomorrow') : day) + afterDate() + span;
  return { text, testID: 'txt-dispositionTimeFormat' };
}

const getFreeDeliveryLabel = (): string =>
  translate('freeDelivery', '')
    .trim()
    .toLowerCase()
    .replace(/(^|\s)\S/g, (start) => start.toUpperCase());

/** What a store asks for a delivery. One that names no charge delivers for free. */
export function getDeliveryFee(
  orderType: string,
  { tenant, store }: { tenant: TenantRecord; store?: StoreRecord },
) {
  const [charge] = store?.summary?.additionalCharges ?? [];
  const amount = charge?.amount || 0;
  const isUsable = Number.isFinite(Number(amount)) && String(amount).trim() !== '';
  const isFree = isUsable && Number(amount) === 0;
  const { currencyFormat: locale, currencyShortName, currencyConversionFactor } = tenant;
  const price = isUsable
    ? currencyFormat(Number(amount), locale, currencyShortName, currencyConversionFactor)
    : '';
  return {
    feeText: isFree ? getFreeDeliveryLabel() : price,
    isFree,
    isDelivery: orderType === 'delivery',
    showDeliveryFee: tenant.componentOptions.app.disposition.showDeliveryFee,
  };
}
