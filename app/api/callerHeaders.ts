import { Platform } from 'react-native';

import { baseURL } from '@/api/endpoints';
import type { ExtraHeaders } from '@/api/types';

interface Caller {
  tenantId?: string | number | null;
  customerId?: string | null;
}

const text = (value?: string | number | null): string | undefined =>
  value === null || value === undefined ? undefined : String(value);

export const tenantHeaders = (caller?: Caller): ExtraHeaders => ({
  'x-tenant-id': text(caller?.tenantId),
});

export const memberHeaders = (caller?: Caller): ExtraHeaders => ({
  ...tenantHeaders(caller),
  'x-is-registered-user': 'true',
  'x-user-id': text(caller?.customerId),
});

/**
 * Proves that the caller was the guest to whom this token belongs. Services may ignore the header.
 * A browser refuses a call to another origin that does not allow it, so there it is left out.
 */
export function formerTokenHeader(token: string): ExtraHeaders {
  const isOwnOrigin = () => new URL(baseURL(), location.href).origin === location.origin;
  return token && (Platform.OS !== 'web' || isOwnOrigin()) ? { 'x-former-token': token } : {};
}
