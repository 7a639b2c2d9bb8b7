import type { TenantRecord } from '@/config/tenants';
import { type ContentCard, marketing } from '@/platform/marketing';
import { tenantValue } from '@/store/tenant';

async function fetchContentCards(
  tenant: TenantRecord,
  forceRefresh: boolean,
): Promise<ContentCard[]> {
  const path = 'componentOptions.app.global.useBrazeCachedContentCards';
  const isCacheEnough = tenantValue(tenant, path, false) && !forceRefresh;
  try {
    return await (isCacheEnough ? marketing.getCachedContentCards() : marketing.getContentCards());
  } catch {
    return [];
  }
}

export const BrazeUtils = {
  /** The user's content cards: the cached ones if the country allows that, else fresh ones. */
  fetchContentCards,
};
