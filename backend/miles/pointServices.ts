/*
 * Plays the part of the Ponta and Rakuten services. A certificate is issued for a site key and
 * later redeemed once for a member number, and the Ponta balance is worked out from the member's
 * orders.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import { POINT_PONTA } from '@/config/appConstants/payments';

import { Refusal } from '../shared/errors';
import { type Account, paidOrdersOf } from './accounts';

const PONTA_POINTS = 1280;

export const rakutenAnswers = ['linked', 'pending', 'maintenance'] as const;
/**
 * The answer sits in an object so that the control route can change it in place.
 */
export const newRakuten = () => ({ answer: 'linked' as (typeof rakutenAnswers)[number] });

/** The site key for which each certificate was issued. */
const newCertificates = () => new Map<string, string>();

export function issueCertificate(server: FastifyInstance, siteKey: string): string {
  const certificate = randomUUID();
  server.memory.of(newCertificates).set(certificate, siteKey);
  return certificate;
}

/** The Ponta member behind a certificate, which holds once and only for its own site key. */
export function redeem(server: FastifyInstance, certificate: string, siteKey: string, by: Account) {
  const certificates = server.memory.of(newCertificates);
  // An unknown or used certificate yields undefined, which equals no site key. A wrong key leaves
  // the certificate valid for the right one.
  if (certificates.get(certificate) !== siteKey) {
    throw new Refusal(400, 'INVALID_CERTIFICATE', 'Something Went Wrong', { success: false });
  }
  certificates.delete(certificate);
  // The same account gets the same number each time: 410250001 becomes 9900100200410250001.
  return { MemberId: `9900100200${by.user.MilesMemberId}` };
}

export function pontaPointsOf(server: FastifyInstance, { customerId, user }: Account): number {
  if (!user.PontaId) return 0;
  // Two paid orders with 100 and 250 points leave 930 of 1280. An order that drops out of the paid
  // ones gives its points back.
  return paidOrdersOf(server, customerId)
    .flatMap(({ facts }) => facts.paymentDiscountLines ?? [])
    .filter(({ type }) => type === POINT_PONTA)
    .reduce((left, { amount = 0 }) => left - amount, PONTA_POINTS);
}
