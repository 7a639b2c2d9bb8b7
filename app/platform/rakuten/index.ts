import { configKeyCatalogue } from '@/config/keys';
import { config } from '@/config/reader';
import { hasTestSheets, showSheet } from '@/platform/paymentKits/testSheet';
import { record } from '@/platform/recorder';

interface RakutenMember {
  barcodeNumber?: string;
}

/** The point service's own kit is not part of this code base: a person answers a test sheet. */
export const RakutenNativeModule = {
  /** Gives no number when the member cancels, and rejects where the kit is not available. */
  async show(): Promise<RakutenMember> {
    const uri = hasTestSheets && config(configKeyCatalogue.RAKUTEN_LOGIN_PAGE);
    if (!uri) throw new Error('The Rakuten kit is not available');
    record('rakuten', 'show');
    return (await showSheet<RakutenMember>(uri)) ?? {};
  },
  logOut: (): void => record('rakuten', 'logOut'),
};
