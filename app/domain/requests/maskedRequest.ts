import type { EndpointDescriptor } from '@/api/endpoints';
import { invokeApiMask, type ApiResult } from '@/api/invokeApi';

interface Values {
  /** Fills the address. */
  query?: Record<string, string>;
  body?: object;
}

/**
 * Calls an endpoint of the catalogue for a query, with the progress bar. A failure is thrown, also
 * an answer that is no record, so that the query tells it from data and keeps the last good one.
 */
export async function maskedRequest<Reply>(
  endpoint: EndpointDescriptor,
  { query, body }: Values,
): Promise<ApiResult<Reply>> {
  const result = await invokeApiMask<Reply>(
    { ...endpoint, showLoader: true },
    query ? { queryProps: query } : null,
    null,
    body,
  );
  const status = result?.status ?? 0;
  const hasRecord = typeof result?.response === 'object' && result.response !== null;
  if (result && hasRecord && status >= 200 && status < 300) return result;
  throw new Error(`${endpoint.name} failed with status ${status}`, { cause: result });
}
