import type { FastifyRequest, preHandlerHookHandler } from 'fastify';

import { COUNTRY_CODES, type CountryCode } from '@/config/keys';
import { initialState, type TenantRecord } from '@/config/tenants';

import { Refusal } from './errors';

export type TenantCode = CountryCode;
export const tenantCodes: TenantCode[] = Object.values(COUNTRY_CODES);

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

/** The record that the app is built with: languages, currency, default location and the rest. */
export const tenantRecord = (code: TenantCode): TenantRecord => initialState[code];

/** Refuses calls whose `x-tenant-id` is missing, or another country's than their address. */
export const needsTenantId: preHandlerHookHandler = (request, _reply, done) => {
  const { tenantId } = tenantRecord(tenantOf(request));
  if (request.headers['x-tenant-id'] === tenantId) return done();
  done(
    new Refusal(400, 'INVALID_TENANT', `${request.url} needs the header x-tenant-id: ${tenantId}`),
  );
};
