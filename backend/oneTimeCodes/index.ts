/*
 * Verifies a phone number in three calls that build on each other. The first hands out an access
 * token, the second takes it and sends a code, and the third takes it together with the code's id
 * and what was typed. This token travels in the body and comes on top of the checks in
 * `preHandler`.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import { needsToken } from '../identity/tokens';
import { Refusal } from '../shared/errors';
import { correlationHeaders, needsHeaders } from '../shared/requests';
import { bodyOf } from './bodies';
import { isCode, sendCode } from './codes';

const newServiceTokens = () => new Set<string>();

interface ServiceCall<Body> {
  Body: Body & { accessToken: string };
}

/** The app API's service that verifies a guest's phone number. */
export async function oneTimeCodes(server: FastifyInstance) {
  const base = '/api/v1/zevu-service';
  const preHandler = [needsHeaders(...correlationHeaders), needsToken];

  // Runs first in both handlers, so an unknown token is refused before a code is sent or compared.
  const mustBeKnown = (accessToken: string) => {
    if (server.memory.of(newServiceTokens).has(accessToken)) return;
    throw new Refusal(401, 'INVALID_TOKEN', 'The access token in the body is not ours');
  };

  server.post(`${base}/otp-generate-token`, { preHandler }, async () => {
    const accessToken = randomUUID();
    server.memory.of(newServiceTokens).add(accessToken);
    return { access_token: accessToken };
  });

  server.post<ServiceCall<{ phone: string; countrycode: string }>>(
    `${base}/otp-generate`,
    { preHandler, schema: bodyOf('accessToken', 'phone', 'countrycode') },
    async ({ body: { accessToken, phone, countrycode } }) => {
      mustBeKnown(accessToken);
      // Without a purpose sendCode makes a random one, which serves as the id. '66' and
      // '0812345678' give '+66 0812345678'; an empty dialling code leaves the phone number as
      // typed.
      return { otp_id: sendCode(server, countrycode ? `+${countrycode} ${phone}` : phone) };
    },
  );

  server.post<ServiceCall<{ otpId: string; otp: string }>>(
    `${base}/otp-validate`,
    { preHandler, schema: bodyOf('accessToken', 'otpId', 'otp') },
    async ({ body: { accessToken, otpId, otp } }) => {
      mustBeKnown(accessToken);
      // False alike for an unknown id, a wrong code and one whose time is up, so the three get the
      // same answer.
      if (isCode(server, otpId, otp)) return { valid: true };
      throw new Refusal(400, 'INVALID_OTP', 'The code is wrong, or too old');
    },
  );
}
