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

/** Proves that the caller was the guest to whom this token belongs. Services may ignore the header. */
export const formerTokenHeader = (token: string): ExtraHeaders =>
  token ? { 'x-former-token': token } : {};
