/*
 * Gathers the values that the listing needs from the store: the order's time and identity, the
 * facts that decide how a link is followed, the sections on sale, and the CMS content. Most are
 * plain selectors over a given state. The current sections are the exception, since they fetch the
 * state themselves for code that runs outside components.
 */
import { currentState } from '@/domain/selectors';
import { menuPayloadOf, selectMenuCategories, validateCategoryExpiry } from '@/features/menu';
import type { CmsPicture } from '@/records/cms';
import type { MenuCategory } from '@/records/menu';
import {
  selectBasket,
  selectDisposition,
  selectIsLocalized,
  selectLookedAt,
  selectMarket,
  selectStoreId,
} from '@/store/selectors';
import { tenantValue } from '@/store/tenant/selectors';
import type { RootState } from '@/store/types';
import { pageBlocks } from '@/utils/cms/pageBlocks';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';

import type { Situation } from './rules/links';
import { newPLP, type SecretMenu } from './rules/sections';

/* What the listing reads of the slices of others. */

/** Epoch seconds; 0 for as soon as possible. */
export function selectOrderTime({ storesReducer }: RootState): number {
  // ASAP wins even if a scheduled time is still stored. A missing or unreadable time becomes NaN
  // and then 0, so both cases end as 0 as well.
  const { asap, scheduled } = storesReducer.fulfillment ?? {};
  return asap ? 0 : Number(scheduled?.time) || 0;
}

/** Differs between any two orders that can have different menus. */
export const selectOrderKey = (state: RootState): string =>
  [
    selectLookedAt(state)?.store.summary?.name,
    selectStoreId(state),
    menuPayloadOf(state).catalogName,
    selectDisposition(state),
    selectOrderTime(state),
    selectIsLocalized(state),
  ].join('|');

/**
 * Builds a new object on each call, so a comparison by reference sees a change even when all
 * fields are equal. Either of the two generic-menu options is enough to allow browsing. The
 * options fall back to false, except the one for changing the store, which falls back to true.
 */
export function selectSituation(state: RootState): Situation {
  const tenant = state.tenantReducer;
  return {
    localized: selectIsLocalized(state),
    storeId: selectStoreId(state),
    orderType: selectDisposition(state),
    hasFood: Boolean(selectBasket(state)?.foodLines?.length),
    mayBrowse:
      tenantValue(tenant, 'showGenericMenuForNonLocalizedUsers', false) ||
      tenantValue(tenant, 'componentOptions.app.plp.showGenericMenu', false),
    showDeeplinkPDPForNonLocalizedUsers: tenantValue(
      tenant,
      'showDeeplinkPDPForNonLocalizedUsers',
      false,
    ),
    mayChangeStore: tenantValue(tenant, 'dineInAsapCheck', true),
  };
}

/** The sections that are on sale at the order's time. */
export const sectionsOnSale = (categories: MenuCategory[], secretMenu: SecretMenu) =>
  newPLP(categories, secretMenu).filter(({ id }) => !validateCategoryExpiry(id));

/**
 * Reads the state at the moment of the call. A caller that has just waited for the menu to load,
 * as when following a link, thus gets the sections of the new menu and not those from before the
 * wait.
 */
export function currentSections() {
  const state = currentState();
  return sectionsOnSale(selectMenuCategories(state), {
    url: state.tenantReducer.mobilesecretmenuname,
    isUnlocked: state.SecretMenuReducer.unlockedSecretMenu,
  });
}

export const uriOf = (picture?: CmsPicture) => cmsPictureUri(picture?.fields?.file?.url);

/**
 * Undefined while the market has no secret menu, so readers need a fallback before they take
 * fields from it.
 */
export const selectSecretMenuData = (state: RootState) => selectMarket(state).secretMenu?.fields;

export const selectLoaderUri = (state: RootState) => uriOf(selectMarket(state).loaderImage);

/**
 * Only the first block of the page counts; the result is undefined if there are no blocks.
 */
export const selectDisclaimer = ({ PlpDisclaimerReducerContent: slice }: RootState) =>
  pageBlocks(slice.response.plpDisclaimerResponseData).at(0);

/**
 * Undefined until the first successful answer, since the slice starts with an empty response.
 */
export const selectUIFlags = ({ PlpUIFlagsReducerContent: slice }: RootState) =>
  slice.response.plpUIFlagResponseData;
