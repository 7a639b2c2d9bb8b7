import { DELIVERY_MENU_URL } from '@/config/appConstants';
import { buildKey } from '@/config/build';
import { popUpNavigation, stackNavigation, tabNavigation } from '@/routes/names';

const MENU = '/menu/:categoryName?/:itemName?';
const PROMOS = 'promos-rewards';
const VOUCHERS = 'vouchers';
const DEALS = 'deals';
const CART = 'cart';
/** The More tab's address in browsers, so that a reload opens the tab again. */
const MORE = 'more';
const ACCOUNTSETTINGS = 'account#accountsettings';
const INFORMATION_LINK = '/info/:link/:title?/:rna?';
export const ACCOUNT = 'account';
const HIDDENCOUPON = '/coupon';
const CHANGE_LANGUAGE = 'language';
const STORE = 'qrhome';
const ORDER_TRACKING = 'order-tracking';
const DELIVERY_MENU = DELIVERY_MENU_URL;
const STOREDETAILS = 'store-details';

/** Wider than the library's own type, which knows only routes that a navigator has declared. */
type Paths = { [route: string]: string | { path?: string; screens: Paths } };

/**
 * Which path opens which route. The pattern of a nested route follows its parent's. Pages that a
 * link opens above the tabs have the tabs below them.
 */
export function pathTable(): { initialRouteName: string; screens: Paths } {
  const home: Paths = {
    [popUpNavigation.ModalAccountSettings]: ACCOUNTSETTINGS,
    [stackNavigation.MoreOptionExplore]: INFORMATION_LINK,
    [stackNavigation.Account]: ACCOUNT,
    [stackNavigation.Home]: HIDDENCOUPON,
    [popUpNavigation.LanguageList]: CHANGE_LANGUAGE,
    [popUpNavigation.ModalSelectOrderType]: STORE,
    [stackNavigation.WebGenericComponent]: ORDER_TRACKING,
    ...(buildKey('APPS_FLYER_ENABLED') === 'yes' && {
      [popUpNavigation.ModalDeliveryAddressSearch]: DELIVERY_MENU,
    }),
  };
  return {
    initialRouteName: stackNavigation.Tab,
    screens: {
      [stackNavigation.Tab]: {
        screens: {
          [tabNavigation.Order]: MENU,
          [tabNavigation.Promos]: {
            path: PROMOS,
            screens: {
              [stackNavigation.MyCollection]: VOUCHERS,
              [stackNavigation.MyDeals]: DEALS,
            },
          },
          [tabNavigation.Home]: { screens: home },
          [tabNavigation.Cart]: CART,
          [tabNavigation.More]: MORE,
        },
      },
      [stackNavigation.PopUp]: {
        screens: { [popUpNavigation.ModalStoreDetailsAU]: STOREDETAILS },
      },
    },
  };
}
