import { randomUUID } from 'expo-crypto';

import { httpClient } from '@/api/httpClient';
import environment from '@/config/environment';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';

/** A path whose values cannot change where it leads: path`v1/stores/${storeId}`. */
export const path = (texts: TemplateStringsArray, ...values: string[]): string =>
  String.raw({ raw: texts }, ...values.map(encodeURIComponent));

/** Who makes the request: the contexts of this layer fit. */
export interface Caller {
  readonly tenantId: string;
  getBearerToken(): Promise<string>;
}

interface Options<Body> {
  /** The result of a success other than 200. */
  empty: Body;
  /** For data of the user who asks. */
  isAuthenticated?: boolean;
  /** Asks for texts in the app's language. */
  isLocalized?: boolean;
}

/**
 * Reads from the ordering service outside the endpoint catalogue. Throws if there is no answer or
 * one with an error status. It shows and reports nothing: the query that called it keeps the error.
 */
export async function directRequest<Body>(
  caller: Caller,
  path: string,
  { empty, isAuthenticated = false, isLocalized = false }: Options<Body>,
): Promise<Body> {
  const { language, requestTimeoutSecs: timeout } = environment.envVars;
  const answer = await httpClient.get(`${config(keys.TENANT_OS_ENDPOINT_BASE_URL, '')}${path}`, {
    timeout,
    headers: {
      ...(isAuthenticated && { Authorization: `Bearer ${await caller.getBearerToken()}` }),
      Accept: 'application/json',
      'x-tenant-id': caller.tenantId,
      'x-correlation-request-id': randomUUID(),
      'x-correlation-session-id': randomUUID(),
      ...(isLocalized && language && { 'x-language': language }),
    },
  });
  return answer.status === 200 ? (answer.data as Body) : empty;
}
