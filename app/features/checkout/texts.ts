import {
  buildFlatAddressWithFallback,
  getDeliveryFullAddress,
  getUberDirectCartDeliveryAddress,
  sanitizeLocationText,
} from '@/features/addresses';
import { ASAP, getStoreName, selectTimeInForce } from '@/features/orderType';
import type { RootState } from '@/store/types';
import { getLanguage, translate } from '@/utils/language/translation';
import { getAddress, getCityAddress } from '@/utils/places/addressTexts';
import { tenantOption } from '@/utils/sharedState';
import { DayJsUtil } from '@/utils/time/dateTime';
import { writeWhen } from '@/utils/time/written';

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

export function selectTimeText(state: RootState): string {
  const time = selectTimeInForce(state) ?? ASAP;
  if (time === ASAP) return translate('asap');
  const due = DayJsUtil.tz(time * 1000, state.storesReducer.store?.summary?.timeZoneIANA);
  const isMoment = tenantOption('componentOptions.app.checkout.showFullDateTime', false);
  return writeWhen(due, { to: isMoment ? undefined : due.add(30, 'minute'), namesToday: true });
}
