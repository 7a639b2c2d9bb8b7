/*
 * Turns the store state into the lines of text that checkout shows: the store's name and address,
 * where the order goes and when it is due. The functions take the whole state and return finished
 * strings, but tenant options, language and translations come from shared helpers rather than from
 * that argument. A caller or test therefore needs both to describe the same tenant.
 */
import {
  buildFlatAddressWithFallback,
  getDeliveryFullAddress,
  getUberDirectCartDeliveryAddress,
  isValidAddressField,
} from '@/features/addresses';
import { ASAP, getStoreName, selectTimeInForce } from '@/features/orderType';
import type { RootState } from '@/store/types';
import { getLanguage, translate } from '@/utils/language/translation';
import { getAddress } from '@/utils/places/addressTexts';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';
import { afterDate, daysAhead, SCHEDULED_DATE, write } from '@/utils/time/written';

import { getResolvedCheckoutDeliveryAddress, selectIsByCourier } from './selectors';

export const selectStoreName = ({ storesReducer: { store } }: RootState): string =>
  getStoreName(store, tenantOption('showStoreDisplayName', false));

export function selectStoreAddress({
  storesReducer: { store, selectedStoreDetailsDL },
}: RootState): string {
  // An empty list counts as missing, so the addresses of the separately loaded store details are
  // used then, too.
  const addresses = store?.addresses?.length ? store.addresses : selectedStoreDetailsDL?.addresses;
  const followsLanguage = tenantOption('basic.displayAddressInSelectedLang', false);
  const inLanguage = followsLanguage
    ? addresses?.find(({ lang }) => lang === getLanguage())
    : undefined;
  // Without an address in the chosen language, or when the tenant does not ask for one, the first
  // address is used.
  return getAddress((inLanguage ?? addresses?.[0])?.address);
}

export function selectDeliveryText(state: RootState): string {
  const address = getResolvedCheckoutDeliveryAddress(state);
  if (tenantOption('componentOptions.app.disposition.showPostalAndAddressFormating', false)) {
    return selectIsByCourier(state)
      ? getUberDirectCartDeliveryAddress(address)
      : getDeliveryFullAddress(address.addressLines, address);
  }
  // Fields that fail isValidAddressField vanish together with their comma: with no address lines
  // and the city 'null', only "Tamil Nadu" is left.
  const flat = buildFlatAddressWithFallback(address, state.storesReducer.additionalAddress);
  return [flat, address.city, address.state, address.country, address.pinCode]
    .filter(isValidAddressField)
    .join(', ');
}

export function selectTimeText(state: RootState): string {
  const time = selectTimeInForce(state) ?? ASAP;
  if (time === ASAP) return translate('asap');
  // The time in force is in seconds and is multiplied to milliseconds. Reading it in the store's
  // zone makes the day and hour those of the store, not of the phone.
  const due = DayJsUtil.tz(time * 1000, state.storesReducer.store?.summary?.timeZoneIANA);
  const ahead = daysAhead(due);
  const date = write(due, SCHEDULED_DATE);
  // In this form only today is named; tomorrow already gets its date, and one time is shown
  // instead of a span.
  if (tenantOption('componentOptions.app.checkout.showFullDateTime', false)) {
    const today = `${translate('today')} ${write(due, 'cateringMonthDateFormat')}`;
    return (ahead === 0 ? today : date) + afterDate() + write(due, 'pastOrderTimeFormat');
  }
  // The days ahead serve as index: 0 is today, 1 is tomorrow, and anything else finds nothing and
  // falls back to the date. The span ends 30 minutes after the due time, so 18:30 gives "18:30 -
  // 19:00".
  const day = [translate('today'), translate('tomorrow')][ahead] ?? date;
  return `${day} ${write(due, 'timeFormat')} - ${write(due.add(30, 'minute'), 'timeFormat')}`;
}
