/*
 * Links and unlinks a member's prepaid card, Ponta number and Rakuten number, and answers
 * questions about balances and points. Each link is written straight into the user object of the
 * caller's account, where other routes read it. A link that is turned down is an ordinary reply
 * with success false, not an error status. What Rakuten answers depends on a state that the
 * control page sets.
 */
import type { FastifyInstance } from 'fastify';

import type { CardBalance, LinkOutcome, PointBalance } from '@/records/miles';

import { unknownPath } from '../shared/errors';
import { allAccounts, ownAccount, prepaidCards } from './accounts';
import { base, withTexts } from './callers';
import { newRakuten, pontaPointsOf, redeem } from './pointServices';

interface Call {
  Params: { kind: string };
  Body: Record<string, string>;
}

const DONE = { success: true, message: 'Card unlinked or linked successfully' };
const TAKEN = { success: false, message: 'The card is already linked to a different user' };
const REFUSED = { success: false, message: 'Something Went Wrong' };
const RAKUTEN_POINTS = 640;

/**
 * The checks run from unknown number to wrong PIN to expiry, so an expired card shows G83 only to
 * someone with the right PIN. A card with a balance of 0 is still a success, which is why callers
 * must test success and not the amount.
 */
function balanceOf(cardNo: string, pin: string): CardBalance {
  const card = prepaidCards.get(cardNo);
  const refused = (ErrorCode: string) => ({ success: false, ErrorCode, ErrorSubCode: '01' });
  if (!card) return refused('G42');
  if (card.pin !== pin) return refused('G65');
  return card.isExpired ? refused('G83') : { success: true, BalanceAfter: card.balance };
}

export function cardRoutes(server: FastifyInstance) {
  server.post<Call>(`${base}/vyncard`, withTexts('cardNo', 'pin', 'category'), async ({ body }) =>
    balanceOf(body.cardNo, body.pin),
  );

  server.post<Call>(
    `${base}/user/link/vyn`,
    withTexts('card_number', 'card_pin'),
    async (request): Promise<LinkOutcome> => {
      const { user } = ownAccount(request);
      const { card_number: VYN_Card, card_pin: VYN_PIN } = request.body;
      // The balance check doubles as the card check: an unknown number, a wrong PIN and an expired
      // card all end here.
      if (!balanceOf(VYN_Card, VYN_PIN).success) return REFUSED;
      const holder = allAccounts(server).find((account) => account.user.VYN_Card === VYN_Card);
      // The accounts are live objects, so comparing by identity tells whether the holder is the
      // caller. Linking one's own card again succeeds.
      if (holder && holder.user !== user) return TAKEN;
      Object.assign(user, { VYN_Card, VYN_PIN });
      return DONE;
    },
  );

  // Only a Ponta number can be taken: in test builds all members send the same Rakuten number.
  for (const [kind, field, other] of [
    ['ponta', 'PontaId', 'RakutenId'],
    ['rakuten', 'RakutenId', 'PontaId'],
  ] as const) {
    server.post<Call>(`${base}/user/link/${kind}`, withTexts('account_id'), async (request) => {
      const { user } = ownAccount(request);
      const id = request.body.account_id;
      // A member has either Ponta or Rakuten. The other one must be unlinked first, and this is
      // checked before the search for a holder.
      if (user[other]) return REFUSED;
      const holder = allAccounts(server).find((account) => account.user.PontaId === id);
      if (holder && holder.user !== user) return TAKEN;
      user[field] = id;
      return DONE;
    });
  }

  server.post<Call>(`${base}/user/unlink/:kind`, withTexts(), async (request) => {
    const emptied = {
      vyn: { VYN_Card: '', VYN_PIN: '' },
      ponta: { PontaId: '' },
      rakuten: { RakutenId: '' },
    }[request.params.kind];
    // An unknown kind is refused as a path before the account is looked up. Unlinking something
    // that was not linked still succeeds.
    if (!emptied) throw unknownPath(request);
    Object.assign(ownAccount(request).user, emptied);
    return DONE;
  });

  server.post<Call>(
    `${base}/user/ponta/memberid`,
    withTexts('webAuthCertificate', 'siteIdentifier'),
    async (request) => {
      const { webAuthCertificate, siteIdentifier } = request.body;
      // The account is looked up before redeem runs, so a caller without one does not use up the
      // certificate.
      return redeem(server, webAuthCertificate, siteIdentifier, ownAccount(request));
    },
  );

  server.post<Call>(
    `${base}/user/ponta/points/checkup`,
    withTexts('memberId', 'transactionCode'),
    async (request) => ({ AvailablePoints: pontaPointsOf(server, ownAccount(request)) }),
  );

  // All three replies are built and the current state picks one. Under 'linked' the member id from
  // the call is sent back with 640 points, while 'maintenance' has a result code and nothing else.
  server.post<Call>(
    `${base}/user/rakuten/points/inquiry`,
    withTexts('memberId', 'timestamp'),
    async ({ body }): Promise<PointBalance> =>
      ({
        linked: { ResultCode: '0000', MemberId: body.memberId, AvailablePoints: RAKUTEN_POINTS },
        pending: { ResultCode: '0000', MemberId: '-1', AvailablePoints: 0 },
        maintenance: { ResultCode: 'EM01' },
      })[server.memory.of(newRakuten).answer],
  );
}
