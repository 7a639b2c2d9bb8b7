import type { FastifyRequest } from 'fastify';

import { Refusal } from './errors';

export const tenantCodes = ['in', 'au', 'za', 'ca', 'jp', 'th'] as const;
export type TenantCode = (typeof tenantCodes)[number];

export function asTenantCode(text: string): TenantCode {
  const code = tenantCodes.find((known) => known === text.toLowerCase());
  if (!code) {
    throw new Refusal(
      404,
      'UNKNOWN_TENANT',
      `No tenant "${text}"; there are ${tenantCodes.join(', ')}`,
    );
  }
  return code;
}

/**
 * The country that a call is about. Every base address that the configuration hands out names it
 * (`/ordering/au/…`, `/identity/au/…`), so a service mounts its routes below `:tenantCode`.
 */
export function tenantOf(request: FastifyRequest): TenantCode {
  return asTenantCode((request.params as { tenantCode?: string }).tenantCode ?? '');
}
