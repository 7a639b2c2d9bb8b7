/*
 * Serves a member's account, stage, rankings and history, and registers the card, payment, page
 * and control routes. A read finds the caller's account, has its entries computed and lets
 * standing.ts turn them into stages or ranks; nothing computed is stored. An account must have
 * been opened by the POST before the reads of one member's miles work, or they end in a 404. A
 * uuid in the address or the query is checked against the caller's own.
 */
import type { FastifyInstance } from 'fastify';

import type { MileEntry } from '@/records/miles';

import { callerOf } from '../identity/tokens';
import { entriesOf, openAccount, ownAccount } from './accounts';
import { base, forMembers } from './callers';
import { cardRoutes } from './cards';
import { controlRoutes } from './control';
import { pageRoutes } from './pages';
import { pointPaymentRoutes } from './pointPayment';
import { dayOf, monthOf, ownRank, periodOf, rankingOf, stageOf, sumOf } from './standing';

interface Read {
  Params: { uuid: string };
  Querystring: Record<string, string | undefined>;
}

const iso = (at: number) => new Date(at).toISOString();
/**
 * The limit arrives as text: "10" keeps the first ten rows, and without one there are at most
 * fifty.
 */
const cut = <Row>(rows: Row[], limit = '50') => ({ pickedData: rows.slice(0, Number(limit)) });

/** Japan's mileage service: miles, rankings, linked cards, and the point services behind them. */
export async function miles(server: FastifyInstance) {
  server.get(`${base}/user`, forMembers, async (request) => ownAccount(request).user);

  server.post(`${base}/user`, forMembers, async (request) => {
    openAccount(server, callerOf(request).customerId);
    return { success: true };
  });

  server.get<Read>(`${base}/user/miles/:uuid`, forMembers, async (request) => ({
    pickedData: stageOf(server, ownAccount(request, request.params.uuid)),
  }));

  server.get<Read>(`${base}/user/miles/ranking/:uuid`, forMembers, async (request) => {
    const account = ownAccount(request, request.params.uuid);
    const entries = entriesOf(server, account);
    const { fromYM, toYM } = request.query;
    // Both months are needed for the list by month. With only one of them the reply is the summary
    // below.
    if (fromYM && toYM) {
      // Months come from the entries, so one without an entry is left out, and they run from
      // newest to oldest. Texts such as "202503" have a fixed width and so compare in order of
      // time; that month is sent as "2025/03".
      const ranking = [...new Set(entries.map(({ at }) => monthOf(at)))]
        .filter((month) => month >= fromYM && month <= toYM)
        .map((month) => ({
          target_date: `${month.slice(0, 4)}/${month.slice(4)}`,
          rank: ownRank(server, account, month)[0]?.rank,
        }));
      return { pickedData: { ranking } };
    }
    const { start, end } = periodOf(account);
    const user = { starts_at: iso(start), ends_at: iso(end), total_mile: sumOf(entries) };
    return { pickedData: { user, ranking: ownRank(server, account, monthOf(Date.now())) } };
  });

  server.get<Read>(`${base}/miles/ranking/monthly`, forMembers, async ({ query }) =>
    cut(rankingOf(server, query.ym ?? monthOf(Date.now())), query.limit),
  );

  server.get<Read>(`${base}/miles/ranking/total`, forMembers, async (request) => {
    const { user_uuid: uuid, limit } = request.query;
    // With a uuid the list holds at most the caller's own row, with the rank it has among all
    // members.
    return cut(uuid ? ownRank(server, ownAccount(request, uuid)) : rankingOf(server), limit);
  });

  server.get<Read>(`${base}/user/miles/history/:uuid`, forMembers, async (request) => {
    const account = ownAccount(request, request.params.uuid);
    // Days are compared as texts such as "20250315". '0' sorts before and '9' after all of them,
    // so a missing bound leaves that side open.
    const { expired, fromIssueDate = '0', toIssueDate = '9' } = request.query;
    const { start } = periodOf(account);
    // Entries from before the account's present year count as expired, and the query's "true" or
    // "false" is compared as text. The upper day is excluded: from 20250401 to 20250501 gives the
    // whole of April.
    const pickedData = entriesOf(server, account)
      .filter(({ at }) => expired === undefined || String(at < start) === expired)
      .filter(({ at }) => dayOf(at) >= fromIssueDate && dayOf(at) < toIssueDate)
      .map(({ at, rule, mile }): MileEntry => ({ issue_date: iso(at), rule_name: rule, mile }));
    return { pickedData };
  });

  cardRoutes(server);
  pointPaymentRoutes(server);
  pageRoutes(server);
  controlRoutes(server);
}
