/*
 * Decides where a link of the More pages leads. A link with an external URL opens as a web page,
 * with one exception; any other is looked up in `rowActions` by its ID or, lacking that, its text.
 * `leadsOn` asks the same table whether a row is worth showing, and `navigateToNext` runs the
 * action, so a new target inside the app needs just one more entry there.
 */
import type { Dispatch } from 'redux';

import { logEvent } from '@/analytics';
import { LoginManager } from '@/auth/LoginManager';
import { sharedConstants as keys } from '@/config/sharedConstants';
import { currentState } from '@/domain/selectors';
import { findAVynNavigation, openPickupSearch } from '@/features/orderType';
import { resetPurchaseAction } from '@/features/payments';
import { setNavigatedFromFindAVyn, setShowVynPage } from '@/features/stores';
import { consentManager } from '@/platform/consent';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { setNavigateToAction } from '@/store/appState';
import { selectDisposition, selectIsLoggedIn } from '@/store/selectors';
import { translate } from '@/utils/language/translation';
import { tenantOption } from '@/utils/sharedState';

import type { Block, Entry } from './rules/content';

/**
 * The result is `unknown` because `navigateToNext` awaits whatever comes back, promise or not.
 */
type RowAction = (dispatch: Dispatch, isWanted: () => boolean) => unknown;

function openHelp() {
  // `||` rather than `??`, so that an empty disposition in the store falls back to the tenant's
  // default too.
  const disposition =
    selectDisposition(currentState()) || tenantOption('authoredContent.defaultdisposition', '');
  navigation.navigate(stackNavigation.Help, { disposition, vyn: true });
}

/**
 * Holds IDs and link texts side by side, matched in their exact spelling. The `undefined` in the
 * type makes callers deal with unknown keys.
 */
const rowActions: Record<string, RowAction | undefined> = {
  [keys.supportLinkID]: (dispatch) => {
    // Dispatched before the navigation, so the help screen already finds the value in the store
    // when it opens.
    dispatch(setNavigateToAction(tabNavigation.More));
    openHelp();
  },
  [keys.helpPageLink]: openHelp,
  [keys.orderLookUpPageLink]: () => navigation.navigate(stackNavigation.OrderLookup),
  [keys.offerDealLink]: () => navigation.navigate(stackNavigation.Promos),
  [keys.giftCardLink]: (dispatch) => {
    navigation.navigate(stackNavigation.GiftCard);
    dispatch(setNavigateToAction(translate('moreTitle')));
    dispatch(resetPurchaseAction());
  },
  [keys.findVynLinkID]: findAVynNavigation,
  [keys.findVynLink]: (dispatch) => {
    // Both flags are set before the search opens, so it starts with them in place.
    dispatch(setNavigatedFromFindAVyn(true));
    dispatch(setShowVynPage(false));
    openPickupSearch({ isNavigateFromFindVynLink: true });
  },
  [keys.accountLinkID]: () => {
    // Read at the moment of the press, so someone who signed in after the row was drawn still gets
    // the account page. The sign-in is not awaited.
    if (selectIsLoggedIn(currentState())) navigation.navigate(stackNavigation.Account);
    else void LoginManager.launchAuthSignIn();
  },
  [keys.favouriteorderLinkID]: () => navigation.navigateToPopup(popUpNavigation.ModelFavouriteMenu),
  [keys.cookieLinkID]: () => consentManager.showPreferenceCenterUI(),
  [keys.orderHistory]: () => navigation.navigateToPopup(popUpNavigation.ModalOrderHistory),
};

export const logFooterClick = (footerClickType: string) =>
  logEvent('footerClick', { '%footerClickType%': footerClickType });

/** Passes single fields, not the CMS's entry: browsers store parameters, and entries can be circular. */
export const openWebPage = ({ externalurl = '', linkText, faqOption }: Block, topic = faqOption) =>
  navigation.navigate(stackNavigation.MoreOptionExplore, {
    externalurl,
    linkText,
    faqOption: topic,
  });

/** A row that names nothing to go to is left out. */
export const leadsOn = ({ externalurl, linkId, linkText = '' }: Block): boolean =>
  Boolean(externalurl || rowActions[linkId || linkText]);

/**
 * Link IDs with the translation keys of their texts, in the order in which the rows appear.
 */
const memberRows = {
  [keys.accountLinkID]: 'myAccount',
  [keys.orderHistory]: 'orderhistory',
  [keys.favouriteorderLinkID]: 'favouriteMenuTitle',
};
/**
 * Spread after the member rows, so it comes last: a guest gets this row alone, a member gets it as
 * the fourth.
 */
const rowsOfAll = { [keys.findVynLinkID]: 'findVyn' };

/** The rows that are shown until the CMS has answered. The screens that they open work without it. */
export const builtInRows = (loggedIn: boolean): Entry[] =>
  Object.entries({ ...(loggedIn && memberRows), ...rowsOfAll }).map(([linkId, textKey]) => ({
    fields: { linkId, linkText: translate(textKey) },
  }));

/** Every row of the More tab is pressed through here. */
export async function navigateToNext(link: Block, dispatch: Dispatch, isWanted: () => boolean) {
  // The ID goes before the text, as in `leadsOn`; a different order here could show a row that
  // does nothing.
  const key = link.linkId || link.linkText || '';
  let onItsWay: unknown;
  // Started here but awaited only at the end. An unknown key does nothing, yet its press is still
  // logged.
  if (!link.externalurl) onItsWay = rowActions[key]?.(dispatch, isWanted);
  else if (key !== keys.findVynLink) openWebPage(link);
  else {
    // The exception: this link opens the app's own search even when the CMS gives it a URL.
    openPickupSearch();
    logEvent('findAStore');
  }
  // Comes before the `await`, so a slow action does not delay the log and a promise that rejects
  // later does not lose it.
  logFooterClick(key);
  await onItsWay;
}
