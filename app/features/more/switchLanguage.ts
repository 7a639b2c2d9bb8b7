import { Platform } from 'react-native';
import type { Dispatch } from 'redux';

import { asyncStorageKeys } from '@/config/appConstants';
import { buildKey } from '@/config/build';
import type { CountryCode } from '@/config/keys';
import { currentState } from '@/domain/selectors';
import { resetCartReducer } from '@/features/basket';
import { betweenOrders, clearCart } from '@/features/orderType';
import {
  getStoreId,
  getStoreStatusForTimeSaga,
  isSameStore,
  storeScheduleOrderInfoInStore,
} from '@/features/stores';
import { marketing } from '@/platform/marketing';
import type { StoreRecord } from '@/records/store';
import { tabNavigation } from '@/routes/names';
import navigation, { whenNavigationReady } from '@/routes/navigation';
import { answerTo } from '@/store/answerTo';
import { newAttempt } from '@/store/attempt';
import { selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import { getTenantConfigUpdate } from '@/store/tenant/actions';
import { initializeOneTrust } from '@/utils/device/startUpChores';
import { saveDataToAsync } from '@/utils/device/storage';
import { loadLanguage } from '@/utils/language/translation';

import { marketConfigRequest } from './marketConfig';

/** The keys of the texts that tell why the language was not switched. */
export type SwitchFailure = 'languageCartNotCleared' | 'languageNotLoaded';

const catalogueOf = (store?: StoreRecord) => store?.summary?.menu?.catalogs?.[0];

/** A store may have a menu for each language. Gives true if the order now uses another one. */
async function takeOverCatalogue(dispatch: Dispatch): Promise<boolean> {
  const { tenantReducer, storesReducer } = currentState();
  const { store, disposition, fulfillment, geolocationResult } = storesReducer;
  const { asap = true, scheduled } = fulfillment;
  const time = Number(scheduled?.time);
  const data = {
    storeid: getStoreId(store),
    channel: 'app',
    service: disposition,
    futureDateTimeInEpochFormat: !asap && time * 1000 > Date.now() ? time : '',
  };
  const asked = getStoreStatusForTimeSaga({ tenantId: tenantReducer.tenantId, data });
  const answer = await answerTo<StoreRecord[]>(dispatch, asked);
  const chosen = currentState().storesReducer.store;
  const status = answer.ok
    ? answer.response.find((entry) => isSameStore(entry, chosen))
    : undefined;
  if (!status?.summary || catalogueOf(status) === catalogueOf(store)) return false;

  const address =
    disposition === 'delivery' ? geolocationResult?.[0]?.formatted_address : undefined;
  const summary = { ...status.summary, name: address ?? status.summary.name };
  dispatch(
    storeScheduleOrderInfoInStore([
      { disposition },
      { store: { ...chosen, ...status, summary } },
      { fulfillment: { ...fulfillment } },
      { geolocationResult },
    ]),
  );
  dispatch(resetCartReducer());
  return true;
}

async function steps(dispatch: Dispatch, language: string): Promise<SwitchFailure | undefined> {
  const bringIntoUse = await loadLanguage(language).catch(() => undefined);
  if (!bringIntoUse) return 'languageNotLoaded';
  // Not before: without the new texts, the customer would have lost their food for nothing.
  if (!(await clearCart(dispatch))) return 'languageCartNotCleared';
  // Requests, dates and fonts follow the texts.
  await bringIntoUse();
  await saveDataToAsync(asyncStorageKeys.DEFAULT_LANGUAGE, language);
  await initializeOneTrust(language);

  const state = currentState();
  if (selectIsLoggedIn(state)) marketing.setLanguage(language.split('-')[0]);
  // The cards that the app has are in the old language.
  marketing.requestContentCardsRefresh();
  dispatch(marketConfigRequest());
  const { tenantId } = state.tenantReducer;
  const country = buildKey('TENANT_CODE') as CountryCode;
  dispatch(getTenantConfigUpdate({ tenantId, country, platform: Platform.OS }));
  const hasMoved = () => betweenOrders(() => takeOverCatalogue(dispatch));
  if (!selectIsLocalized(state) || (await hasMoved())) {
    whenNavigationReady(() => navigation.navigate(tabNavigation.Home));
  }
}

/** Kept outside the screen, because all screens are drawn anew in the middle of a switch. */
const attempt = newAttempt();

export const switchLanguage = (dispatch: Dispatch, language: string) =>
  attempt.run(() => steps(dispatch, language));
