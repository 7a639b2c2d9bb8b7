import { Platform } from 'react-native';
import type { Dispatch } from 'redux';

import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { type BrowserResult, lateEndOf, openSignInBrowser } from '@/platform/signInBrowser';
import { returnAddress, takeLastVisit } from '@/platform/signInBrowser/visit';
import { keepInTab, takeFromTab } from '@/platform/tabStorage';
import { generateId } from '@/utils/customer/pkce';
import { translate } from '@/utils/language/translation';

import { linkCardStatusMsg, storeReturnedAccountId } from '../actions';
import { DEFAULT_FAILURE } from '../rules/cards';

const RETURN_PATH = 'mileage-loyalty/true';
const RETURN_LINK = `vyn://api/ui/${RETURN_PATH}`;
/** Who opened the page, and with which state: for a browser, where the app starts anew afterwards. */
const VISITOR = 'vyn.pontaVisitor';

interface Visitor {
  uuid: string;
  /** Used once. It is part of the path to return to, so that Ponta's page sends it back in any case. */
  state: string;
}

const siteKey = () =>
  config(
    Platform.select<string>({
      ios: keys.PIONT_SITE_AUTH_KEY_IOS,
      android: keys.PIONT_SITE_AUTH_KEY_ANDROID,
      default: keys.PIONT_SITE_AUTH_KEY_WEB,
    }),
  );

const valueIn = (url: string, name: string) => new RegExp(`[?&]${name}=([^?&#]*)`).exec(url)?.[1];

/** A return without the state of this visit may be a stranger's: it would link their account. */
function finishVisit(dispatch: Dispatch, { url = '' }: BrowserResult, state?: string): void {
  if (!state || valueIn(url, 'state') !== state) return;
  const pontaAccountID = valueIn(url, 'w');
  if (pontaAccountID) {
    dispatch(storeReturnedAccountId({ pontaAccountID, siteIdentifier: siteKey() }));
  } else if (valueIn(url, 'e') !== undefined) {
    dispatch(linkCardStatusMsg({ success: false, message: translate('errMsg') }));
  }
}

/** A certificate counts only as the end of this visit: a link from elsewhere may be a stranger's. */
export async function redirectToPiontPaymentLogin(
  dispatch: Dispatch,
  uuid: string | undefined,
  isWanted: () => boolean,
): Promise<void> {
  const page = config(keys.PIONT_PAYMENT_URL);
  const key = siteKey();
  if (!page || !key || !uuid) {
    dispatch(linkCardStatusMsg({ success: false, message: DEFAULT_FAILURE }));
    return;
  }
  const back = returnAddress(RETURN_LINK);
  const state = generateId();
  const withState = (place: string) => encodeURIComponent(`${place}?state=${state}`);
  // A browser cannot return by a link with the app's own scheme.
  const elsewhere = back === RETURN_LINK ? '' : `&r=${withState(back)}`;
  const url = `${page}?a=${key}&p=${withState(RETURN_PATH)}${elsewhere}`;
  keepInTab(VISITOR, { uuid, state } satisfies Visitor);
  const result = await openSignInBrowser(url, back).catch(() => undefined);
  takeFromTab(VISITOR);
  const finish = (end: BrowserResult) => isWanted() && finishVisit(dispatch, end, state);
  if (result?.url) finish(result);
  // Not awaited, so that the card can be pressed again meanwhile.
  else if (result) void lateEndOf(back).then(finish);
}

/** In a browser: takes up the visit for which the app was left, once. */
export function resumePontaVisit(dispatch: Dispatch, uuid: string): void {
  const result = takeLastVisit(RETURN_LINK);
  const visitor = takeFromTab<Visitor>(VISITOR);
  if (result && visitor?.uuid === uuid) finishVisit(dispatch, result, visitor.state);
}
