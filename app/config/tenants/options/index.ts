import * as account from '@/config/tenants/options/account';
import * as afterOrder from '@/config/tenants/options/afterOrder';
import * as cart from '@/config/tenants/options/cart';
import * as checkout from '@/config/tenants/options/checkout';
import * as menu from '@/config/tenants/options/menu';
import * as ordering from '@/config/tenants/options/ordering';
import * as shared from '@/config/tenants/options/shared';
import { web } from '@/config/tenants/options/web';

/**
 * What screens ask the tenant record about how they look and behave, with the values that most
 * countries share. The groups at the top belong to a feature, those under `app` to one screen.
 */
export const commonOptions = {
  ...shared,

  /** The summary after an order asks for a rating in the app store. */
  showNativeAppReviewPrompt: false,
  /** Choosing a store is confirmed by a toast with the order type … */
  showToastAfterLocalization: false,
  /** … and the name of the store. */
  useStoreNameOnToast: false,
  /** Address search offers the addresses of a member's orders of the last 12 months. */
  showRecentAddressesForMembers: false,
  /** The hours on a store's page are on the 24-hour clock (when absent: on the country's). */
  is24HoursFormatEnabled: undefined as boolean | undefined,
  /** The More tab uses its second layout. */
  more: { showMorePageUIV2Changes: false },

  /** Product page: length of a shortened description (35 when absent). */
  PdpComponent: undefined as { characterLength?: number } | undefined,

  web,
  app: {
    /** A changed store or order type moves the basket along (true when absent). */
    storeDispositionUpdated: undefined as boolean | undefined,
    ...account,
    ...ordering,
    ...menu,
    ...cart,
    ...checkout,
    ...afterOrder,
  },
};

export type ComponentOptions = typeof commonOptions;
