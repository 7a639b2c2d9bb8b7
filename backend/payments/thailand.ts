/*
 * Serves the Thai payment routes in two groups: a bank gateway for cards and QR codes, and a
 * wallet confirmed by a code sent to a phone. The bank group also serves two browser scripts, one
 * that swaps typed card details for a token and one that opens the QR dialog. Each way to pay
 * starts a payment first; it is then settled either in the route itself or through a dialog.
 * Wallet attempts stay in server memory under the payment id, linking the request for a code to
 * its submission.
 */
import type { FastifyInstance } from 'fastify';
import QRCode from 'qrcode';

import { tmwOtpPaymentErrorCode as walletErrors } from '@/config/appConstants';

import { callerOf } from '../identity/tokens';
import { isCode, sendCode } from '../oneTimeCodes/codes';
import { Refusal } from '../shared/errors';
import { html, Html } from '../shared/page';
import { originOf } from '../shared/requests';
import {
  type Call,
  fromApp,
  newPayments,
  ownCard,
  ownPayment,
  PAGES,
  paymentOf,
  redeem,
  refusal,
  removeCard,
  SERVICE,
  settle,
  startPayment,
  tokenFor,
} from './book';
import { cardOf, testCards } from './cards';
import { deciding, dialogForm, sendDialog } from './dialog';
import { dialogScript } from './dialogParts';
import { pagesOf, sendScript } from './india';
import { ownCards } from './japan';

/**
 * The configs route hands this out, the card script sends it back from its `apikey` data
 * attribute, and the token route compares it.
 */
const PUBLIC_KEY = 'test-public-key';

/**
 * Backslashes are doubled because this is a template literal: `\\d` reaches the browser as `\d`.
 * The data attributes are read at the top, since `document.currentScript` is set only while the
 * script first runs. The fields are added once the document is parsed, when their containers
 * exist. The expiry rule compares two-digit years, so in 2026 `12/25` fails and `12/26` passes.
 * `getToken` maps over all the rules before looking for a false, so each field reports its state
 * instead of stopping at the first bad one.
 */
const cardScript = (pages: string) => `(() => {
  const { apikey, lang } = document.currentScript.dataset;
  const rules = {
    'card-name': (text) => text.trim() !== '',
    'card-number': (text) => /^\\d{13,19}$/.test(text.replace(/\\s/g, '')),
    'card-expiry': (text) => /^(0[1-9]|1[0-2])\\/?\\d\\d$/.test(text) && Number(text.slice(-2)) >= new Date().getFullYear() % 100,
    'card-cvv': (text) => /^\\d{3,4}$/.test(text),
  };
  const hints = { 'card-number': '${testCards.approved} (test)', 'card-expiry': 'MM/YY' };
  const inputs = {};
  let report = () => {};
  let onFailed = () => {};
  const check = (name) => {
    const isValid = rules[name](inputs[name].value);
    report(name, isValid ? 'valid' : 'invalid');
    return isValid;
  };
  document.addEventListener('DOMContentLoaded', () => {
    for (const name in rules) {
      const input = (inputs[name] = document.createElement('input'));
      input.setAttribute('aria-labelledby', name + '-label');
      input.style.cssText = 'width: 100%; height: 36px; padding: 0; border: 0; font-size: 16px';
      Object.assign(input, { placeholder: hints[name] ?? '', inputMode: name === 'card-name' ? 'text' : 'numeric', onblur: () => check(name) });
      document.getElementById(name).append(input);
    }
    document.getElementById('remember-card').innerHTML = '<label><input type="checkbox"> ' + (lang === 'th' ? 'จดจำบัตรนี้' : 'Remember this card') + '</label>';
  });
  window.KInlineCheckout = {
    setFontStyle: (name, style) => Object.assign(inputs[name]?.style ?? {}, style),
    onFormSubmit: () => {},
    onInputValidation: (listener) => (report = listener),
    onGetTokenFailed: (listener) => (onFailed = listener),
    async getToken() {
      if (Object.keys(rules).map(check).includes(false)) throw new Error('The card is incomplete');
      const body = new URLSearchParams({ apikey, number: inputs['card-number'].value, expiry: inputs['card-expiry'].value, name: inputs['card-name'].value });
      const { token } = await (await fetch('${pages}/kbank/tokens', { method: 'POST', body })).json();
      if (token) return { token, saveCard: document.querySelector('#remember-card input').checked };
      report('card-number', 'invalid');
      onFailed();
      throw new Error('The card was refused');
    },
  };
})();`;

/**
 * The button goes into the form that contains the script tag. A failed fetch becomes an empty text
 * and an error reply lacks the dialog's id, so both end in `onClose`. Script elements added by
 * `insertAdjacentHTML` do not run, so the dialog's script is spliced in here and runs after its
 * markup is in place. When the dialog is over, the browser moves to the form's action.
 */
const qrScript = (pages: string) => `(() => {
  const { orderId } = document.currentScript.dataset;
  const form = document.currentScript.parentElement;
  form.insertAdjacentHTML('beforeend', '<button type="button" class="pay-button">Pay</button>');
  let onClose = () => {};
  window.onDialogMessage = (isOver) => (isOver ? location.replace(form.action) : onClose());
  window.KPayment = {
    onClose: (listener) => (onClose = listener),
    async show() {
      const code = await fetch('${pages}/kbank/qr/' + orderId).then((reply) => reply.text()).catch(() => '');
      if (!code.includes('id="dialog"')) return onClose();
      form.insertAdjacentHTML('beforeend', code);
      ${dialogScript}
    },
  };
})();`;

/**
 * These styles travel with the dialog into a page that is already open. The button rules are
 * limited to `#dialog`, which keeps them off the pay button, while the `body` and `svg` rules
 * reach the whole page.
 */
const qrStyles = `body { font: 16px sans-serif; padding: 0 16px } svg { display: block; margin: auto } .hint { display: none }
#dialog button { display: block; width: 100%; height: 48px; margin-top: 10px; border: 1.5px solid; border-radius: 24px; background: #fff; font: inherit }
#dialog .primary { border: 0; background: #e4002b; color: #fff }`;

function bankRoutes(server: FastifyInstance) {
  server.post(`${SERVICE}/kbank/configs`, fromApp('tenderType'), async () => ({
    publicTokenApiKey: PUBLIC_KEY,
  }));
  // Built anew for each request, because the address the script calls comes from
  // `pagesOf(request)`.
  server.get(`${PAGES}/kbank/card.js`, async (request, reply) =>
    sendScript(reply, cardScript(pagesOf(request))),
  );
  server.get(`${PAGES}/kbank/qr.js`, async (request, reply) =>
    sendScript(reply, qrScript(pagesOf(request))),
  );

  server.post<Call>(`${PAGES}/kbank/tokens`, async ({ body }) => {
    if (body.apikey !== PUBLIC_KEY) throw refusal(401, 'WRONG_KEY', 'The public key is wrong');
    const card = cardOf(body.number, body.expiry, body.name);
    // A refused card gets a normal reply without a usable token. The card script therefore tests
    // `token`, not the status, before it reports a failure.
    return { token: card && tokenFor(server, { verdict: 'approve', card }) };
  });

  type Charge = { orderId: string; token?: string; saveCard?: boolean; cardId?: string };
  server.post<Call<Charge>>(
    `${SERVICE}/kbank/credit-card/charge`,
    fromApp('orderId'),
    async (request) => {
      const { orderId, token, saveCard, cardId } = request.body;
      const payment = startPayment(request, orderId, 'credit-card');
      const card = cardId ? ownCard(request, cardId) : redeem(request, token).card;
      // Both values must be on the payment before it is settled or redirected: `settle` gets no
      // card of its own, and the bank page finds the payment by id alone. A guest's wish to save
      // the card is dropped.
      Object.assign(payment, { card, savesCard: saveCard && callerOf(request).isMember });
      // A challenged card is not settled here. The payment stays open until the page at
      // `redirectUrl` is answered.
      if (card?.behaviour === 'challenged')
        return {
          status: 'success',
          transactionState: 'Pre-Authorized',
          redirectUrl: `${pagesOf(request)}/kbank/secure/${payment.id}`,
        };
      // Even with an approving verdict `settle` can return false. That is answered as a normal
      // reply with `status: 'fail'`, not as an error.
      if (settle(server, payment, { verdict: 'approve' }))
        return { status: 'success', transactionState: 'Authorized' };
      return {
        status: 'fail',
        transactionState: 'Declined',
        failureMessage: card?.behaviour === 'unusable' ? 'Invalid Card Number' : 'Do not honour',
      };
    },
  );

  server.get<Call>(`${PAGES}/kbank/secure/:id`, async ({ params }, reply) =>
    sendDialog(
      reply,
      deciding(server, paymentOf(server, params.id), {
        title: 'Your bank',
        challenge: 'only',
        end: (isPaid) => ({ url: isPaid ? '/order-processing' : '/payment-failure' }),
      }),
    ),
  );

  server.post<Call>(`${SERVICE}/kbank/qr/order`, fromApp('orderId'), async (request) => ({
    qrOrderId: startPayment(request, request.body.orderId, 'qrpay').id,
  }));
  server.get<Call>(`${PAGES}/kbank/qr/:id`, async (request, reply) => {
    const payment = paymentOf(server, request.params.id);
    // The code holds the same fixed text for each payment, so scanning it identifies nothing. The
    // outcome comes from the dialog's buttons.
    const extra = html`<style>
        ${new Html(qrStyles)}</style
      >${new Html(await QRCode.toString('A test payment', { type: 'svg', width: 180 }))}`;
    const dialog = deciding(server, payment, {
      title: 'Scan to pay',
      extra,
      // A decline counts as over, just like a payment, and moves the page on. Only a cancel gives
      // false, which leaves the customer on the page.
      end: (_isPaid, verdict) => ({ message: verdict !== 'cancel' }),
    });
    // Only the form is sent, not a whole page, because the QR script inserts it into the page that
    // is already open.
    return reply.type('text/html').send(dialogForm(server, originOf(request), dialog).text);
  });

  const cards = `${SERVICE}/kbank/credit-card/customer/:customerId`;
  server.get<Call>(`${cards}/cards`, fromApp(), async (request) => ({
    cards: ownCards(request),
    defaultCardId: ownCards(request)[0]?.id ?? '',
  }));
  server.delete<Call>(`${cards}/card/:cardId`, fromApp(), async (request) => {
    ownCards(request);
    removeCard(request, request.params.cardId);
    return {};
  });
}

/**
 * The first two wrong codes are answered with `invalidOTP` and the third with `maxAttempt`. From
 * then on even the right code is refused.
 */
const MOST_WRONG_CODES = 3;

/** Numbers whose wallets misbehave, by their last four digits. */
const troubledWallets: Record<string, string | undefined> = {
  '0074': walletErrors.invalidAccount,
  '0096': walletErrors.lowBalance,
  '0102': walletErrors.errorInCommitTransaction,
};

/**
 * Counts are kept by payment id, so asking for a new code starts a new payment with a count of
 * zero.
 */
const newWalletAttempts = () => new Map<string, { trouble?: string; wrongCodes: number }>();

/** The wallet takes a payment once its owner has typed the code from their phone. */
function walletRoutes(server: FastifyInstance) {
  const refuse = (code: string) =>
    new Refusal(400, code, 'The wallet refuses', { errors: [{ code }] });

  server.post<Call>(
    `${SERVICE}/truemoney/generateotp`,
    fromApp('MobileNumber', 'OrderId'),
    async (request) => {
      const { MobileNumber, OrderId } = request.body;
      // The last four digits choose the trouble: 0812340096 gives `0096`, a low balance. Other
      // numbers give undefined and behave normally.
      const trouble = troubledWallets[MobileNumber.slice(-4)];
      const { id } = startPayment(request, OrderId, 'truemoneywallet');
      // An invalid account is refused before a code is sent. The other troubles are stored with
      // the attempt and appear only after the right code.
      if (trouble === walletErrors.invalidAccount) throw refuse(trouble);
      server.memory.of(newWalletAttempts).set(id, { trouble, wrongCodes: 0 });
      // The submit route checks the code under this same `wallet:` key, so the two must match.
      sendCode(server, MobileNumber, `wallet:${id}`);
      return { OrderId };
    },
  );

  server.post<Call>(
    `${SERVICE}/truemoney/submittransaction`,
    fromApp('OtpCode', 'OrderId', 'Amount'),
    async (request) => {
      const { OtpCode, OrderId } = request.body;
      // The submission names only the order, which may have several payments. A map keeps
      // insertion order, so the last match is the newest payment, and codes sent for older ones no
      // longer count.
      const last = [...server.memory.of(newPayments).values()].findLast(
        ({ orderId }) => orderId === OrderId,
      );
      const payment = ownPayment(request, last?.id);
      const attempt = server.memory.of(newWalletAttempts).get(payment.id);
      // Checked before the code itself, so a right guess after the limit does not pay. A payment
      // without a wallet attempt gets the same answer.
      if (!attempt || attempt.wrongCodes >= MOST_WRONG_CODES) throw refuse(walletErrors.maxAttempt);
      if (!isCode(server, `wallet:${payment.id}`, OtpCode)) {
        attempt.wrongCodes += 1;
        throw refuse(
          attempt.wrongCodes < MOST_WRONG_CODES ? walletErrors.invalidOTP : walletErrors.maxAttempt,
        );
      }
      if (settle(server, payment, { verdict: attempt.trouble ? 'decline' : 'approve' }))
        return { OrderId, status: 'paid' };
      // Without a known trouble, a payment that could not be settled is reported as a commit
      // error.
      throw refuse(attempt.trouble ?? walletErrors.errorInCommitTransaction);
    },
  );
}

export function thailandRoutes(server: FastifyInstance) {
  bankRoutes(server);
  walletRoutes(server);
}
