/*
 * Shows a payment page and turns the pressed button into an outcome. `dialogForm` keeps the
 * `Dialog` in server memory under a random id and draws a form that posts to that id.
 * `answerRoutes` finds the dialog again, works out verdict, card and wallet, and calls its `end`,
 * which returns where the page goes next. `deciding` wraps `end` so that the payment is settled
 * before the destination is chosen. A dialog lives until its final answer; a wrong entry or a
 * requested bank check leaves it in place.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance, FastifyReply } from 'fastify';

import { html, Html, sendPage } from '../shared/page';
import {
  type Call,
  type Instrument,
  type Payment,
  priceIn,
  refusal,
  settle,
  type Verdict,
} from './book';
import { type Behaviour, type Card, cardOf, lastFourOf, testCards } from './cards';
import { dialogScript, dialogStyles, wordsIn } from './dialogParts';

/** Where the page goes: to another page, by a link into the app, or it tells the app something. */
type Ending = { url: string } | { link: string } | { message: unknown };

type Fields = Record<string, string | undefined>;

/** What every played gateway shows: an amount, perhaps methods, and buttons that a person presses. */
interface Dialog {
  title: string;
  /**
   * Text that is already formatted, not a number.
   */
  amount?: string;
  language?: string;
  /** The card is known already. */
  card?: Card;
  savedCards?: Card[];
  takesCard?: boolean;
  wallets?: string[];
  /** Saved cards have a button that asks the app to remove them. */
  canRemove?: boolean;
  canWait?: boolean;
  /** "only": the page is nothing but the bank's check. "later": another page makes it. */
  challenge?: 'only' | 'later';
  /**
   * Shown as it is, so it must already be in the dialog's language.
   */
  approveText?: string;
  extra?: Html;
  /**
   * Called once per dialog, with the raw form fields as well, so that a page can read inputs it
   * added through `extra`.
   */
  end: (instrument: Instrument & { failedChallenge: boolean }, fields: Fields) => Ending;
}

/**
 * `dialogForm` and `answerRoutes` reach the same map by both handing this function to
 * `server.memory.of`.
 */
const newDialogs = () => new Map<string, Dialog>();

function methodsOf({ savedCards = [], takesCard, wallets = [], canRemove, language }: Dialog) {
  const words = wordsIn(language);
  // Saved cards must come first: the remove button below is drawn for places lower than
  // `savedCards.length`, and the first entry is the one preselected.
  const methods = [
    ...savedCards.map((card) => [card.id, `${card.type} •••• ${lastFourOf(card)}`]),
    ...(takesCard ? [['new', words.newCard]] : []),
    ...wallets.map((wallet) => [wallet, wallet]),
  ];
  const field = (name: string, label: string, value = '') =>
    html`<label class="field"
      >${label}<input name="${name}" value="${value}" inputmode="numeric" autocomplete="off"
    /></label>`;
  // A sole method is hidden but stays checked, so the script still sends its value. With no
  // methods nothing is sent, and the answer falls back to `dialog.card`.
  return html`${methods.map(
    ([value, label], place) =>
      html`<div class="method" data-id="${value}" ${methods.length === 1 && 'hidden'}>
        <label class="choice"
          ><input
            type="radio"
            name="method"
            value="${value}"
            ${place === 0 && 'checked'}
          />${label}</label
        >
        ${canRemove && place < savedCards.length && html`<button class="plain" type="button" disabled data-remove="${value}">${words.remove}</button>`}
      </div>`,
  )}
  ${
    takesCard &&
    html`<div class="card">
      ${field('number', words.number, testCards.approved)}
      <div class="row">
        ${field('expiry', words.expiry, '12/35')}${field('code', words.code, '123')}
      </div>
    </div>`
  }`;
}

/**
 * The form of a dialog, for a page of ours or one that a script draws into. Its buttons can be
 * pressed once `dialogScript` listens.
 */
export function dialogForm(server: FastifyInstance, origin: string, dialog: Dialog): Html {
  const id = randomUUID();
  server.memory.of(newDialogs).set(id, dialog);
  const words = wordsIn(dialog.language);
  const button = (look: string, answer: string, text: string) =>
    html`<button class="${look}" type="button" disabled data-answer="${answer}">${text}</button>`;
  const isChallenge = dialog.challenge === 'only';
  return html`<div id="dialog" data-action="${origin}/payments/answers/${id}">
    <style>
      ${new Html(dialogStyles)}
    </style>
    <div class="title">
      <h1>${dialog.title}</h1>
      <b id="amount">${dialog.amount}</b>
    </div>
    <p>${words.test}</p>
    <p class="notice" role="alert" hidden data-failed="${words.failed}"></p>
    <div id="choose" class="stack" ${isChallenge && 'hidden'}>
      ${methodsOf(dialog)} ${dialog.extra}
      ${button('primary', 'approve', dialog.approveText ?? words.approve)}
      ${button('secondary', 'decline', words.decline)}
      ${dialog.canWait && button('secondary', 'wait', words.wait)}
    </div>
    <div id="challenge" class="stack" ${!isChallenge && 'hidden'}>
      <b>${words.challenge}</b
      >${button('primary', 'pass', words.pass)}${button('secondary', 'fail', words.fail)}
    </div>
    ${button('plain', 'cancel', words.cancel)}
    <div class="hint">
      ${Object.entries(testCards).map(([behaviour, number]) => html`${number.replace(/(.{4})/g, '$1 ')} ${words[behaviour as Behaviour]}<br />`)}
    </div>
  </div>`;
}

/**
 * The empty origin makes the form post to the host that served the page. The script has to follow
 * the form, because it looks up `#dialog` as soon as it runs.
 */
export function sendDialog(reply: FastifyReply, dialog: Dialog) {
  const body = html`${dialogForm(reply.server, '', dialog)}
    <script>
      ${new Html(dialogScript)};
    </script>`;
  return sendPage(reply, { language: dialog.language ?? 'en', title: dialog.title, body });
}

/** A dialog whose answer decides a payment. */
export const deciding = (
  server: FastifyInstance,
  payment: Payment,
  { end, ...dialog }: Omit<Dialog, 'end'> & { end: (isPaid: boolean, verdict: Verdict) => Ending },
): Dialog => ({
  amount: priceIn(payment.tenantCode, payment.amount),
  card: payment.card,
  ...dialog,
  // `settle` runs first, so `end` gets the result and not a forecast. `failedChallenge` and the
  // form fields are not passed on; a page that needs them must write its own `end`.
  end: (instrument) => end(settle(server, payment, instrument), instrument.verdict),
});

/**
 * Keys are the `data-answer` values of the buttons. The bank's check shares verdicts with the
 * plain buttons, which is why `failedChallenge` exists to tell "fail" from "decline".
 */
const verdicts: Record<string, Verdict | undefined> = {
  approve: 'approve',
  pass: 'approve',
  decline: 'decline',
  fail: 'decline',
  cancel: 'cancel',
  wait: 'wait',
};

export function answerRoutes(server: FastifyInstance) {
  server.post<Call<Fields>>('/payments/answers/:id', async ({ params, body }) => {
    const dialogs = server.memory.of(newDialogs);
    const dialog = dialogs.get(params.id);
    const verdict = verdicts[body.answer ?? ''];
    // A second post to a finished dialog ends here, because its id has been deleted.
    if (!dialog || !verdict) throw refusal(409, 'ANSWERED', 'This page has been answered');

    const isNew = body.method === 'new';
    // "new" builds a card from the typed fields. Otherwise the method is looked up among the saved
    // cards, and a wallet or a missing method falls back to the card known beforehand.
    const card = isNew
      ? cardOf(body.number, body.expiry, body.name)
      : (dialog.savedCards?.find(({ id }) => id === body.method) ?? dialog.card);
    if (body.answer === 'approve') {
      // Only a new card has to be complete. "12/35" is stored as "1235" and passes; "13/35" fails
      // on the month. The dialog is kept, so the customer can correct the entry and press again.
      const isComplete =
        card &&
        /^(0[1-9]|1[0-2])\d{2,4}$/.test(card.expiryDate ?? '') &&
        /^\d{3,4}$/.test(body.code ?? '');
      if (isNew && !isComplete) return { wrong: wordsIn(dialog.language).wrongCard };
      // The first "approve" with such a card only reveals the check; the next post brings "pass"
      // or "fail" and skips this block. Dialogs with `challenge` set never ask here.
      if (card?.behaviour === 'challenged' && !dialog.challenge) return { challenge: true };
    }
    // Deleted before `end` runs, so one dialog cannot settle a payment twice.
    dialogs.delete(params.id);
    const wallet = dialog.wallets?.find((name) => name === body.method);
    return dialog.end({ verdict, card, wallet, failedChallenge: body.answer === 'fail' }, body);
  });

  // The addresses at which gateways end. The app goes on as soon as it sees one.
  for (const marker of [
    'payment-success',
    'payment-failure',
    'order-processing',
    'dgft-payment-status-check',
    // The manner "queryReturns".
    'gateway-return',
  ]) {
    server.all(`/${marker}`, async (_request, reply) =>
      sendPage(reply, {
        language: 'en',
        title: 'Payment',
        body: html`<p>Returning to the app…</p>`,
      }),
    );
  }
}
