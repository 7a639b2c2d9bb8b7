/*
 * Builds the text that names the place and the order type now in force. The params decide first
 * whether there is anything to say; only then is the current state read for the order type and the
 * address. The result may also be the bare disposition instead of a sentence.
 */
import { currentState } from '@/domain/selectors';
import { nameOf } from '@/features/stores';
import { setUserParams } from '@/store/appState';
import { selectSelectedDisposition } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';
import { dispatchPlain, tenantOption } from '@/utils/sharedState';

import type { ListingParams } from '../rules/links';

/** The message after the app has looked for a store by itself. If it found none, the order's is dropped. */
export function showToastForAutoDetect(params: ListingParams): string | undefined {
  if (!params.selectedDisposition) return undefined;
  if (!params.isShowToast) {
    dispatchPlain(setUserParams({ localized: false }));
    return params.selectedDisposition;
  }
  const state = currentState();
  const orderType = selectSelectedDisposition(state);
  // The store's name needs both the tenant option and an order that is not a delivery. Without a
  // geolocation result the second entry is undefined, which `join` turns into empty text.
  const place =
    tenantOption('componentOptions.useStoreNameOnToast', false) && orderType !== 'delivery'
      ? [translate('yourLocalizedStore'), nameOf(params.storeData ?? {})]
      : [
          translate('yourNowLocalized'),
          state.storesReducer.geolocationResult?.[0]?.formatted_address,
        ];
  const way = getDisplayDispositionType(orderType, true);
  return `${place.join(' ')}\n${translate('andYourOrderingFor')} ${way}`;
}
