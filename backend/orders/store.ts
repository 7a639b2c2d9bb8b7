import { LSRORN } from '@/config/appConstants/orders';
import type { OrderStore } from '@/records/order';

import { paymentsAt } from '../payments/gateways';
import { tenantRecord } from '../shared/tenants';
import type { Shop } from '../stores/stores';
import { summaryOf } from '../stores/summary';

/** In India only the store that never closes has a till that accepts check-ins. */
function tillOf({ tenantCode, id }: Shop): string | undefined {
  if (tenantCode !== 'in') return undefined;
  return id === 'IN101' ? LSRORN : 'lsr';
}

/** The store as orders contain it, in the customer's language if it has a name in that. */
export function storeOfOrder(shop: Shop, service: string, language = ''): OrderStore {
  const { tenantCode, id, record } = shop;
  const { timeZoneIANA, timings } = summaryOf(shop, service, Math.floor(Date.now() / 1000));
  const { paymentGateway, merchantAccount } = paymentsAt(tenantCode, id);
  const inLanguage = <Entry extends { lang?: string }>(entries: Entry[] = []) =>
    entries.find(({ lang }) => lang === language) ?? entries[0];
  return {
    id,
    storeId: id,
    name: inLanguage(record.name).value,
    address: inLanguage(record.addresses).address,
    phoneNumber: record.contacts?.[0].value,
    location: record.location,
    timeZoneIANA,
    timings: {
      operatingHours: timings?.operatingHours,
      storeTradingHours: timings?.storeTradingHours,
    },
    posType: tillOf(shop),
    paymentGateway,
    paymentProvider: tenantRecord(tenantCode).componentOptions.payment.paymentProvider,
    merchantAccount,
  };
}
