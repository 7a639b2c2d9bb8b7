import { popUpNavigation, stackNavigation } from '@/routes/names';

/** What a link hands to the home tab. The link parser has made sure that it is the app's own link. */
export interface HomeParams {
  screen?: string;
  path?: string;
  params?: Partial<
    Record<
      'link' | 'title' | 'rna' | 'field' | 'action' | 'coupon' | 'restaurantid' | 'tableNumber',
      string
    >
  >;
  /** The tab to which customers go who give up the sign-in. */
  tabToNavigateAfterLogin?: string;
}

type Wish =
  | { kind: 'popUp'; name: string; params?: Record<string, string> }
  | { kind: 'trackOrder'; externalurl: string }
  | { kind: 'information'; externalurl: string; linkText: string }
  | { kind: 'coupon'; code: string }
  | { kind: 'language' | 'signIn' | 'signUp' };

const joined = (base: string, path: string) =>
  `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;

/** What a link asks of the home page. Web pages always lie below `base`. */
export function wishOf(
  { screen, path = '', params = {} }: HomeParams,
  { loggedIn, base }: { loggedIn: boolean; base: string },
): Wish | undefined {
  const { link, title = '', rna = '', field, action, coupon, restaurantid, tableNumber } = params;
  switch (screen) {
    case popUpNavigation.ModalAccountSettings:
      if (!loggedIn) return { kind: 'signIn' };
      return { kind: 'popUp', name: screen, params: field ? { field } : undefined };
    case stackNavigation.Account:
      // A member's account is opened above the tabs, and never gets here.
      return loggedIn ? undefined : { kind: action === 'signup' ? 'signUp' : 'signIn' };
    case popUpNavigation.LanguageList:
      return { kind: 'language' };
    case popUpNavigation.ModalDeliveryAddressSearch:
      return { kind: 'popUp', name: screen };
    case stackNavigation.WebGenericComponent:
      return { kind: 'trackOrder', externalurl: joined(base, path) };
  }
  if (link && screen === stackNavigation.MoreOptionExplore) {
    const page = [link, rna].map(encodeURIComponent).join('/');
    return { kind: 'information', externalurl: joined(base, page), linkText: title };
  }
  if (action === 'signup' && !loggedIn) return { kind: 'signUp' };
  if (coupon) return { kind: 'coupon', code: coupon };
  if (!restaurantid) return undefined;
  const table = { restaurantid, ...(tableNumber && { tableNumber }) };
  return { kind: 'popUp', name: popUpNavigation.ModalSelectOrderType, params: table };
}
