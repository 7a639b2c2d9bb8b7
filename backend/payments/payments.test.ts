/*
 * Drives payments through a complete server with injected requests, then checks both the replies
 * and the order kept in memory. Each test gets its order from `unpaidOrder`, whose `post` helper
 * calls the payment service as that order's own customer. The handlers change the kept order in
 * place, so the tests read `kept.payment` and `kept.facts` after a call without fetching the order
 * again. A new server is built before each test and closed after it.
 */
import type { FastifyInstance } from 'fastify';

import { newSeenRequests } from '../control/requests';
import { ownGiftCard } from '../giftCards/ledger';
import { newMembers } from '../identity/members';
import { issueTokens } from '../identity/tokens';
import type { KeptOrder } from '../orders/book';
import { makeSampleOrder } from '../orders/sample';
import { buildServer } from '../server';
import { type TenantCode, tenantRecord } from '../shared/tenants';
import { tokenFor } from './book';

let server: FastifyInstance;
beforeEach(async () => {
  server = await buildServer();
});
afterEach(() => server.close());

async function unpaidOrder(tenantCode: TenantCode) {
  // `Object.assign` changes the sample order itself and returns the same object, not a copy. The
  // tests rely on this to see what the handlers do to it.
  const kept: KeptOrder = Object.assign(makeSampleOrder(server, '', { tenantCode }), {
    payment: 'unpaid' as const,
  });
  const customerId = kept.facts.customer?.id ?? '';
  const member = server.memory.of(newMembers).get(customerId);
  // The session is built by hand instead of by signing in. Its customer id is that of the order,
  // which makes the caller the owner.
  const session = { id: 's', customerId, clientId: 'vyn-mobile', issuer: 'test', member };
  const token = (await issueTokens(server, session)).access_token;
  const headers = {
    authorization: `Bearer ${token}`,
    'x-tenant-id': tenantRecord(tenantCode).tenantId,
    'x-correlation-request-id': 'r',
    'x-correlation-session-id': 's',
    'app-source': 'mobile',
  };
  const post = (path: string, payload: object) =>
    server.inject({
      method: 'POST',
      url: `/ordering/${tenantCode}/v1/payment-service/${path}`,
      headers,
      payload,
    });
  return { kept, orderId: kept.facts.id, post, token };
}

test('an order is charged once, by its owner, with a nonce that works once', async () => {
  const { kept, orderId, post } = await unpaidOrder('au');
  const sale = async (paymentMethodNonce: string, id = orderId) =>
    (await post('transactionsale', { orderId: id, paymentMethodNonce, tenderType: 'credit-card' }))
      .statusCode;
  // A function, because a token works once and each approved sale needs a new one. `declined` is a
  // single token, so that it can be sent twice.
  const approval = () => tokenFor(server, { verdict: 'approve' });
  const declined = tokenFor(server, { verdict: 'decline' });

  // The steps depend on their order. The order made for `ca` gives 403, a declining token gives
  // 402 and leaves this order `declined`, and the same token again gives 409. A declined order can
  // still be paid, so a new token gives 200, after which even another new token gives 409.
  expect(await sale(approval(), (await unpaidOrder('ca')).orderId)).toBe(403);
  expect([await sale(declined), kept.payment]).toEqual([402, 'declined']);
  expect(await sale(declined)).toBe(409);
  expect([await sale(approval()), kept.payment]).toEqual([200, 'paid']);
  expect(await sale(approval())).toBe(409);
});

test('a cancelled order takes no money off a gift card', async () => {
  const { kept, orderId, post } = await unpaidOrder('jp');
  const card = ownGiftCard(server, 'jp', kept.facts.customer?.id ?? '');
  // The balance equals the total exactly, so a lack of funds cannot explain the refusal.
  card.balance = kept.facts.total;
  kept.fate = 'cancelled';
  const { statusCode } = await post('requested', { orderId, tenderType: 'giftcard' });
  expect([statusCode, card.balance]).toEqual([409, kept.facts.total]);
});

test('a page that a later payment has replaced pays nothing', async () => {
  const { kept, orderId, post } = await unpaidOrder('in');
  const open = async () => {
    const started = await post('bill-desk/requested', { OrderId: orderId, TenderType: 'UPI' });
    const page = await server.inject({
      method: 'POST',
      url: '/payments/in/billdesk/pay',
      payload: started.json().requestParameters,
    });
    const url = /data-action="([^"]+)"/.exec(page.body)?.[1];
    // The answer is returned as a function and not sent yet, so that both pages can be open before
    // either is answered.
    return async () =>
      (await server.inject({ method: 'POST', url, payload: { answer: 'approve' } })).json().url;
  };
  const [first, second] = [await open(), await open()];
  expect([await first(), kept.payment]).toEqual(['/payment-failure', 'unpaid']);
  expect([await second(), kept.payment]).toEqual(['/payment-success', 'paid']);
});

// Each row holds the wallet number, the codes typed, the error expected for each code (undefined
// for success) and the final payment state. In the second row the third wrong code already gives
// OSBR080, and the right code after it is refused as well, so the order stays unpaid.
test.each([
  ['0812345678', ['0000', '1234'], ['OSBR079', undefined], 'paid'],
  [
    '0812345678',
    ['0000', '0000', '0000', '1234'],
    ['OSBR079', 'OSBR079', 'OSBR080', 'OSBR080'],
    'unpaid',
  ],
  ['0812340096', ['1234'], ['OSBR096'], 'declined'],
])('the wallet %s answers the codes %j with %j', async (MobileNumber, codes, answers, payment) => {
  const { kept, orderId: OrderId, post } = await unpaidOrder('th');
  await post('truemoney/generateotp', { MobileNumber, OrderId });
  const said = [];
  for (const OtpCode of codes) {
    const reply = await post('truemoney/submittransaction', { OtpCode, OrderId, Amount: '1' });
    said.push(reply.statusCode < 300 ? undefined : reply.json().errors[0].code);
  }
  expect([said, kept.payment]).toEqual([answers, payment]);
});

test('the hosted page applies tip and instruction, refuses another total, and logs no token', async () => {
  const { kept, orderId, token } = await unpaidOrder('ca');
  // The old tip is taken out before the new one is added: a total of 2500 with a tip of 200
  // becomes 2600.
  const withTip = kept.facts.total - (kept.facts.driverTippingCharge ?? 0) + 300;
  const open = async (total: number) => {
    const gpData = JSON.stringify({
      orderId,
      basketId: kept.facts.basketId,
      total,
      isDriverTippingEnabled: true,
      driverdeliveryTip: 300,
      userInformation: { value: 'Ring twice' },
    });
    return (
      await server.inject(`/payment/true?token=${token}&gpData=${encodeURIComponent(gpData)}`)
    ).body;
  };
  // The total is one too low, and the refusal is looked for in the page's body.
  expect(await open(withTip - 1)).toContain('uiErrorCode=paymentAmountChanged');
  await open(withTip);
  expect(kept.facts).toMatchObject({ total: withTip, instruction: 'Ring twice' });
  // This page takes the token in its address and not in a header, so the remembered requests are
  // searched for it as text.
  expect(JSON.stringify(server.memory.of(newSeenRequests))).not.toContain(token);
});
