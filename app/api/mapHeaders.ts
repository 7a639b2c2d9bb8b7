import type { ExtraHeaders } from '@/api/types';
import { VYN_CORBEL_GOOGLE_PLACES, X_AKAMAI_ORIGIN } from '@/store/actionTypes';

let getAfriGisHeaders: (() => Promise<ExtraHeaders>) | undefined;

/** The feature that holds the token and the key of AfriGis registers how to get at them. */
export function registerAfriGisHeaders(get: (() => Promise<ExtraHeaders>) | undefined): void {
  getAfriGisHeaders = get;
}

/** What goes with a request to the country's map service. Fails when its token does not come. */
export async function resolveApiHeader(useAfriGis: boolean): Promise<ExtraHeaders> {
  if (!useAfriGis) return { [X_AKAMAI_ORIGIN]: VYN_CORBEL_GOOGLE_PLACES };
  if (!getAfriGisHeaders) throw new Error('Nobody holds a token of AfriGis.');
  return getAfriGisHeaders();
}
