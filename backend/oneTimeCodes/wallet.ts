/*
 * Confirms a wallet payment in two calls: one sends a code to the phone, the other checks what was
 * typed. No id for the code is handed out; both calls name the order, and the code is found by
 * that.
 */
import type { FastifyInstance } from 'fastify';

import { tmwOtpPaymentErrorCode } from '@/config/appConstants';

import { needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { correlationHeaders, needsHeaders } from '../shared/requests';
import { needsTenantId } from '../shared/tenants';
import { bodyOf } from './bodies';
import { isCode, sendCode } from './codes';

/** The wallet that takes a payment once its owner has typed the code from their phone. */
export async function walletCodes(server: FastifyInstance) {
  const base = '/ordering/:tenantCode/v1/payment-service/truemoney';
  const preHandler = [needsHeaders(...correlationHeaders), needsTenantId, needsToken];
  // Both routes must build the key here, or the code isn't found. Order A1 becomes 'wallet:A1',
  // apart from the random ids that share the same map.
  const purposeOf = (orderId: string) => `wallet:${orderId}`;

  server.post<{ Body: { MobileNumber: string; OrderId: string } }>(
    `${base}/generateotp`,
    { preHandler, schema: bodyOf('MobileNumber', 'OrderId') },
    async ({ body: { MobileNumber, OrderId } }) => {
      // Asking again for the same order replaces its earlier code.
      sendCode(server, MobileNumber, purposeOf(OrderId));
      return { OrderId };
    },
  );

  server.post<{ Body: { OtpCode: string; OrderId: string; Amount: string } }>(
    `${base}/submittransaction`,
    { preHandler, schema: bodyOf('OtpCode', 'OrderId', 'Amount') },
    async ({ body: { OtpCode, OrderId } }) => {
      if (isCode(server, purposeOf(OrderId), OtpCode)) return { OrderId, status: 'paid' };
      const code = tmwOtpPaymentErrorCode.invalidOTP;
      // The code stands twice in the refusal: as its own and in the list of errors.
      throw new Refusal(400, code, 'The code is wrong, or too old', { errors: [{ code }] });
    },
  );
}
