import {
  buildFlatAddressWithFallback,
  getDeliveryFullAddress,
  getUberDirectCartDeliveryAddress,
  sanitizeLocationText,
} from '@/features/addresses';
import { getStoreName } from '@/features/orderType';
import type { RootState } from '@/store/types';
import { capitalizeFirstChar } from '@/utils/language/texts';
import { getLanguage, translate } from '@/utils/language/translation';
import { getAddress, getCityAddress } from '@/utils/places/addressTexts';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';

import { timeLine } from './rules/timeLine';
import { getResolvedCheckoutDeliveryAddress, selectIsByCourier } from './surroundings';

export const selectStoreName = ({ storesReducer: { store } }: RootState): string =>
  getStoreName(store, tenantOption('showStoreDisplayName', false));

export function selectStoreAddress({
  storesReducer: { store, selectedStoreDetailsDL },
}: RootState): string {
  const addresses = store?.addresses?.length ? store.addresses : selectedStoreDetailsDL?.addresses;
  const followsLanguage = tenantOption('basic.displayAddressInSelectedLang', false);
  const inLanguage = followsLanguage
    ? addresses?.find(({ lang }) => lang === getLanguage())
    : undefined;
  return getAddress((inLanguage ?? addresses?.[0])?.address);
}

export function selectDeliveryText(state: RootState): string {
  const address = getResolvedCheckoutDeliveryAddress(state);
  if (tenantOption('componentOptions.app.disposition.showPostalAndAddressFormating', false)) {
    return selectIsByCourier(state)
      ? getUberDirectCartDeliveryAddress(address)
      : getDeliveryFullAddress(address.addressLines, address);
  }
  const flat = buildFlatAddressWithFallback(address, state.storesReducer.additionalAddress);
  return [flat, sanitizeLocationText(getCityAddress(address))]
    .filter((part) => part.trim())
    .join(', ');
}

export function selectTimeText({ storesReducer: { store, fulfillment } }: RootState): string {
  const time = fulfillment?.scheduled?.time;
  if (fulfillment?.asap || !time) return translate('asap');
  const text = timeLine(time, DayJsUtil.nowInEpoch(), {
    zone: store?.summary?.timeZoneIANA,
    isFull: tenantOption('componentOptions.app.checkout.showFullDateTime', false),
    dateFormat: tenantOption('componentOptions.app.scheduledDelivery.dateFormat', 'DD/MM/YYYY'),
    todayFormat: tenantOption('cateringMonthDateFormat', '') || 'MMMM DD',
    timeFormat: tenantOption('timeFormat', 'HH:mm'),
    fullTimeFormat: tenantOption('pastOrderTimeFormat', 'HH:mm'),
    separator: tenantOption('componentOptions.app.disposition.dispositionDateFormatWithComma', ''),
    today: translate('today'),
    tomorrow: translate('tomorrow'),
  });
  return capitalizeFirstChar(text);
}
