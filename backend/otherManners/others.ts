import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyRequest } from 'fastify';

import ownTexts from '@/utils/language/ownTexts/en.json';
import type { MenuCategory } from '@/records/menu';
import type { CustomerBasic } from '@/records/profile';
import type { LocalisedText } from '@/records/shared';

import { cmsInOtherManner, ownContentId } from '../cms/otherManner';
import { customerOf } from '../customers/records';
import { Refusal } from '../shared/errors';
import { originOf } from '../shared/requests';
import { tenantRecord } from '../shared/tenants';
import { changeAnswers, changed, changeValues, nothing } from './answers';

/** Gives entries and their types other names, and adds some that the app does not know. */
export function nameContentOtherwise(server: FastifyInstance): void {
  const isContent = ({ url }: FastifyRequest) => url.startsWith('/spaces/');
  server.addHook('preValidation', async (request) => {
    const query = request.query as Record<string, string>;
    const asked = query['sys.id[in]'];
    if (isContent(request) && asked)
      query['sys.id[in]'] = asked.split(',').map(ownContentId).join(',');
  });
  server.addHook('preSerialization', async (request, _reply, payload) =>
    isContent(request) ? cmsInOtherManner(payload) : payload,
  );
}

/** The texts that the app has words of its own for are there, but empty. */
export const emptyTexts = (server: FastifyInstance): void =>
  changeAnswers(server, / \/api\/i18n\//, (texts) => ({
    ...Object.fromEntries(Object.keys(ownTexts).map((key) => [key, ''])),
    ...(texts as object),
  }));

export const leaveOutCategoryUrls = (server: FastifyInstance): void =>
  changeValues(server, /\/catalogs\//, (value, name) =>
    name === 'categories' && Array.isArray(value)
      ? value.map((category: MenuCategory) => ({ ...category, url: nothing(server) }))
      : value,
  );

/** A name in the customer's language is left out where it says the same as the plain one. */
export const leaveOutSameNames = (server: FastifyInstance): void =>
  changeValues(server, / \/ordering\//, (value) => {
    const { name, dname } = (value ?? {}) as { name?: string; dname?: LocalisedText[] };
    return dname && dname[0]?.value === name
      ? { ...(value as object), dname: nothing(server) }
      : value;
  });

/**
 * Telephone numbers of members are stored with the country's code. Without it, a member's own number counts
 * as that of somebody else.
 */
export function writeCountryCodes(server: FastifyInstance): void {
  const { phoneNumberConstants } = tenantRecord(server.settings.tenantCode).componentOptions;
  const code = `+${phoneNumberConstants.phoneNumberDigit91}`;
  const withCode = (phone?: string) => phone?.replace(/^0?(?=\d)/, code);
  changeValues(server, /\/signed-in$/, (value, name) =>
    name === 'basic'
      ? { ...(value as CustomerBasic), phone: withCode((value as CustomerBasic).phone) }
      : value,
  );
  server.addHook('preHandler', async ({ url, method, params, body }) => {
    if (method !== 'POST' || !url.endsWith('/basic')) return;
    const details = body as { phoneNumber?: string };
    const { customerId } = params as { customerId: string };
    const { phone } = customerOf(server, customerId).basic;
    if (phone && details.phoneNumber === phone && phone !== withCode(phone)) {
      throw new Refusal(400, 'ALREADY_TAKEN', 'Another member has this number');
    }
    if (details.phoneNumber === withCode(phone)) details.phoneNumber = phone;
  });
}

/** The addresses of payment pages, also where they stand in a form. */
const paymentPages =
  /\/payments\/\w+\/((billdesk|phonepe)\/pay|paygate\/process|dgft\/secure|kbank\/secure\/[\w-]+)/;

/** A payment page is told in its address where to send customers who cancel. */
export const addReturnAddress = (server: FastifyInstance): void =>
  changeAnswers(server, /\/(payment|giftcard)-service\//, (answer, request) =>
    changed(answer, (value) =>
      typeof value === 'string'
        ? value.replace(
            paymentPages,
            `$&?cancelUrl=${encodeURIComponent(`${originOf(request)}/payment-failure`)}`,
          )
        : value,
    ),
  );

/** The address to which a payment page returns says in its query how the payment has ended. */
export const returnWithQuery = (server: FastifyInstance): void =>
  changeValues(server, / \/payments\/answers\//, (value, name) =>
    name === 'url' && typeof value === 'string'
      ? value.replace(/^\/((payment|order|dgft)-[\w-]+)$/, '/gateway-return?result=$1')
      : value,
  );

const tokens = /\/identity\/.+\/token$/;

/** A refresh token is sent only in answers to other grants than this one. */
const leaveOutRefreshToken = (server: FastifyInstance, grantType: string): void =>
  changeAnswers(server, tokens, (answer, { body }) =>
    (body as { grant_type: string }).grant_type === grantType
      ? { ...(answer as object), refresh_token: undefined, refresh_expires_in: undefined }
      : answer,
  );

/** Whoever renews their tokens keeps the old refresh token. */
export const keepRefreshTokens = (server: FastifyInstance): void =>
  leaveOutRefreshToken(server, 'refresh_token');

export const giveGuestsNoRefreshToken = (server: FastifyInstance): void =>
  leaveOutRefreshToken(server, 'client_credentials');

const newOpaqueTokens = () => new Map<string, string>();

/** A refresh token is a mere word, which says nothing of its end. */
export function hideRefreshTokens(server: FastifyInstance): void {
  server.addHook('preHandler', async ({ url, body }) => {
    const form = body as { refresh_token?: string };
    if (tokens.test(url) && form.refresh_token)
      form.refresh_token = server.memory.of(newOpaqueTokens).get(form.refresh_token);
  });
  changeAnswers(server, tokens, (answer) => {
    const {
      refresh_token: token,
      refresh_expires_in: _,
      ...rest
    } = answer as Record<string, string>;
    if (!token) return answer;
    const opaque = randomUUID();
    server.memory.of(newOpaqueTokens).set(opaque, token);
    return { ...rest, refresh_token: opaque };
  });
}
