import { tenantHeaders } from '@/api/callerHeaders';
import type { ExtraHeaders } from '@/api/types';
import type { Answer } from '@/api/worker';
import { authentication } from '@/utils/ports';

interface Caller {
  tenantId?: string;
  customerId?: string | null;
}

/** Guests order too: these headers say whether the token is a member's. */
export function callerHeaders(caller: Caller): ExtraHeaders {
  const { email, phoneNumber } = authentication();
  return {
    ...tenantHeaders(caller),
    'x-is-registered-user': String(Boolean(email || phoneNumber)),
    'x-user-id': caller.customerId || undefined,
  };
}

export const isList = ({ status, response }: Answer): boolean =>
  status === 200 && Array.isArray(response);
