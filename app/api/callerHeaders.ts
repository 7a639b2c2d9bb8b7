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
 * Proves that the caller was the guest of this token. No service has to know the header, and a
 * browser refuses a call to another origin that does not allow it: such a call goes without.
 */
export function formerTokenHeader(token: string): ExtraHeaders {
  const isOwnOrigin = () => new URL(baseURL(), location.href).origin === location.origin;
  return token && (Platform.OS !== 'web' || isOwnOrigin()) ? { 'x-former-token': token } : {};
}
