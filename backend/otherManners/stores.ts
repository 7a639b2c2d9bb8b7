import type { FastifyInstance } from 'fastify';

import { isPlainRecord } from '../cms/library';
import type { OwedBy } from '../shared/contract';
import { tenantCodes } from '../shared/tenants';
import { type Change, changed, changeValues, nothing } from './answers';

const prefixes = tenantCodes.map((code) => code.toUpperCase());
const digitsOf = (prefix: string) => [...prefix].map((letter) => letter.charCodeAt(0)).join('');
const ownStore = new RegExp(`^(${prefixes.join('|')})(?=\\d{3}$)`);
const otherStore = new RegExp(`^(${prefixes.map(digitsOf).join('|')})(?=\\d{3}$)`);
const prefixOf = (digits: string) => prefixes.find((prefix) => digitsOf(prefix) === digits)!;

const storeAsNumber: Change = (value, name) => {
  if (typeof value === 'string' && /id$/i.test(name) && ownStore.test(value))
    return Number(value.replace(ownStore, digitsOf));
  // Some answers are tables with store ids as keys.
  return isPlainRecord(value)
    ? Object.fromEntries(
        Object.entries(value).map(([key, one]) => [key.replace(ownStore, digitsOf), one]),
      )
    : value;
};

const storeAsOurs: Change = (value) =>
  ['string', 'number'].includes(typeof value) && otherStore.test(String(value))
    ? String(value).replace(otherStore, prefixOf)
    : value;

/** In the CMS a store's number is a text, because editors type it into a text field. */
const storeInContent: Change = (value, name) =>
  name === 'storeId' ? String(storeAsNumber(value, name)) : value;

/** AU101 is 6585101. */
export function numberStores(server: FastifyInstance, owedBy: OwedBy): void {
  server.addHook('preValidation', async (request) => {
    if (!owedBy(request)) return;
    for (const part of ['params', 'query', 'body'] as const)
      request[part] = changed(request[part], storeAsOurs);
  });
  server.addHook('preSerialization', async (request, _reply, payload) =>
    owedBy(request) ? changed(payload, storeAsNumber) : payload,
  );
  changeValues(server, / \/spaces\//, storeInContent);
}

/** Stores do not say at which points they hand over food: it is the counter. */
export const leaveOutCollectionPoints = (server: FastifyInstance): void =>
  changeValues(server, /\/stores\//, (value, name) =>
    name === 'availableCollectionPoints' ? nothing(server) : value,
  );
