import type { FastifyInstance, FastifyRequest } from 'fastify';

import { type TenantCode, tenantCodes } from '../shared/tenants';
import type { MannerName } from '.';

/* What the manners are made of: hooks that change good answers on their way out. */

export type Change = (value: unknown, name: string) => unknown;

/** A copy in which `change` has seen every value, the innermost first. */
export const changed = (value: unknown, change: Change): unknown =>
  value === undefined
    ? undefined
    : JSON.parse(JSON.stringify(value), (name, one) => change(one, name));

/** Changes the good answers to calls such as "GET /ordering/au/v1/baskets/7". */
export function changeAnswers(
  server: FastifyInstance,
  calls: RegExp,
  change: (answer: unknown, request: FastifyRequest) => unknown,
): void {
  server.addHook('preSerialization', async (request, reply, answer) =>
    reply.statusCode < 300 && calls.test(`${request.method} ${request.url}`)
      ? change(answer, request)
      : answer,
  );
}

/** Changes every value in the answers to these calls. */
export const changeValues = (server: FastifyInstance, calls: RegExp, change: Change): void =>
  changeAnswers(server, calls, (answer) => changed(answer, change));

/** How a field without a value is written: not at all, or as `null` with the manner "nulls". */
export const nothing = ({ settings }: FastifyInstance) =>
  settings.manners.has('nulls') ? null : undefined;

/** Manners that cannot hold at the same moment take turns: each country has one of them. */
export function turnOf<Name extends MannerName>(
  { settings }: FastifyInstance,
  tenantCode: TenantCode,
  rivals: readonly Name[],
): Name | undefined {
  const taken = rivals.filter((name) => settings.manners.has(name));
  return taken[tenantCodes.indexOf(tenantCode) % taken.length];
}
