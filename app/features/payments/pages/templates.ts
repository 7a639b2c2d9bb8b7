/*
 * Builds the HTML documents that send a payment on to a gateway. The simple ones go through
 * `postedForm`, which makes a hidden form that submits itself as soon as it is parsed. The card
 * and QR pages load a gateway's script instead, and `guardOf` leaves for the failure address when
 * that script is absent. `page` wraps them all, while `escaped` and `address` prepare the values
 * put into the markup.
 */
import { WEBVIEW_ACTIONS } from '@/config/appConstants';
import { filesOf } from '@/config/publicFiles';
import { isWebAddress } from '@/platform/webPage/addresses';
import type { PaymentResponse } from '@/records/payment';

import type { CardInfo } from '../rules/way';

/* Pages that hand a reply's values to a gateway. Every value in them is escaped. */

export const escaped = (value: unknown) =>
  String(value ?? '').replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);

/**
 * Throws rather than building a page that would post to, or load from, something that is no web
 * address. The result is already escaped for use in an attribute.
 */
export function address(url: string | undefined): string {
  if (!isWebAddress(url)) throw new Error('A payment page needs a web address');
  return escaped(url);
}

/**
 * Inserts both arguments as they are, so callers must escape the values in `body` beforehand.
 */
export const page = (title: string, body: string) =>
  `<!doctype html><html lang="en"><head><meta charset="utf-8"><meta name="viewport" content="width=device-width, initial-scale=1.0"><title>${title}</title></head><body>${body}</body></html>`;

/**
 * Markup, not text: `postedForm` inserts it unescaped.
 */
const WAIT =
  '<h3 style="text-align: center; font-family: sans-serif">Please do not refresh this page...</h3>';

/**
 * The heading also picks the title. `action` is required in practice, as `address` throws without
 * a web address.
 */
function postedForm(name: string, action: string | undefined, fields: object, heading = '') {
  // A missing value is still posted, as an empty string: `transactionId: undefined` gives an input
  // with value="".
  const inputs = Object.entries(fields).map(
    ([key, value]) => `<input type="hidden" name="${escaped(key)}" value="${escaped(value)}">`,
  );
  // The script stands after the form, which must exist when it runs. It borrows `submit` from the
  // prototype because a field named 'submit' would hide the form's own method.
  return page(
    heading ? 'Show Payment Page' : 'Document',
    `${heading}<form name="${name}" method="post" action="${address(action)}">${inputs.join('')}</form>
<script>HTMLFormElement.prototype.submit.call(document.forms[0])</script>`,
  );
}

/**
 * A reply without `requestParameters` posts a form with no fields.
 */
export const autoPostHtml = ({ postUrl, requestParameters = {} }: PaymentResponse) =>
  postedForm('Bankfrm', postUrl, requestParameters);

/**
 * Posts to `redirectUrl`, where the other two posted forms use `postUrl`.
 */
export function phonePeHtml(reply: PaymentResponse) {
  const { storeId, orderId, tenderType, transactionId, transactionAmount } = reply;
  return postedForm(
    'paytm',
    reply.redirectUrl,
    { storeId, orderId, tenderType, transactionId, transactionAmount },
    WAIT,
  );
}

/**
 * The reply's `requestMessage` is posted under the name `msg`. `begin` in purchase.ts keeps a
 * purchase only if its `postUrl` is a web address, so `address` accepts it here.
 */
export function giftCardHtml(reply: PaymentResponse) {
  const { orderId, tenderType, transactionId, transactionAmount, requestMessage: msg } = reply;
  return postedForm(
    'giftcard',
    reply.postUrl,
    { orderId, tenderType, transactionId, transactionAmount, msg },
    WAIT,
  );
}

/** The page holds a card, so the browser runs a library only if the file has the expected digest. */
function checked(name: 'cardPageStyles' | 'cardPageLibrary', attribute: 'href' | 'src') {
  // Only the first file of the entry is used. Browsers need `crossorigin` to check the digest of a
  // file from another origin.
  const [{ url, digest }] = filesOf(name);
  return `${attribute}="${address(url)}" integrity="${digest}" crossorigin="anonymous"`;
}

/**
 * DOMContentLoaded waits for the scripts in the page, so one that hangs would hold back the first
 * check. After 20 seconds the timer checks regardless, and does nothing if the script has arrived.
 */
const SCRIPT_MILLIS = 20_000;

/**
 * Ends the page as a failed payment if the gateway's script does not load: the page would stay blank.
 * It must stand before the script.
 */
const guardOf = (
  script: string,
  failureUrl: string | undefined,
) => `<a id="failure" href="${address(failureUrl)}" hidden></a>
<script>
function leaveWithoutScript() {
  if (!window.${script}) location.replace(document.getElementById('failure').href);
}
document.addEventListener('DOMContentLoaded', leaveWithoutScript);
setTimeout(leaveWithoutScript, ${SCRIPT_MILLIS});
</script>`;

/** An invisible form: `cardScript` fills its fields, from which the gateway's script reads the card. */
export const cardPageHtml = (scriptUrl: string, failureUrl: string) =>
  page(
    'Document',
    `${guardOf('ccvalidation', failureUrl)}
<link rel="stylesheet" ${checked('cardPageStyles', 'href')}>
<script ${checked('cardPageLibrary', 'src')}></script>
<script src="${address(scriptUrl)}"></script>
<form id="form10" name="form10" hidden>
<input type="hidden" name="SelectedTenderType" value="BillDesk">
<input id="cnumber" maxlength="16"><select id="expmon"></select><select id="expyr"></select>
<input id="cvv2" type="password" maxlength="4"><input id="cname2"><input id="emailAdd"><input id="mobileAdd">
<button id="btn10" type="button" onclick="newFunction()"></button>
</form>
<script>
var gmsg;
function newFunction() {
  var form = document.form10;
  ccvalidation.process({
    transactionInfo: { cnumber: form.cnumber, cardExpMonth: form.expmon, cardExpYear: form.expyr, cardHolderName: form.cname2, cardPasscode: form.cvv2 },
    userInfo: { userEmail: form.emailAdd, userMobile: form.mobileAdd },
    MsgSrc: gmsg
  });
}
</script>`,
  );

/** Fills the form of `cardPageHtml` and sends it. The lists of months and years are empty until then. */
export const cardScript = (gmsg: string | undefined, cardInfo: CardInfo) => `(function (sent) {
  var form = document.form10, card = sent.cardInfo;
  form.cnumber.value = card.cardNum; form.cname2.value = card.name; form.cvv2.value = card.cvv;
  form.expmon.add(new Option(card.month)); form.expyr.add(new Option(card.year));
  window.gmsg = sent.gmsg;
  form.btn10.click();
})(${JSON.stringify({ gmsg, cardInfo })})`;

/**
 * Source text to be placed inside a page's script element. The app receives one JSON string, such
 * as {"action":"scriptMissing","content":{}}, through the object that react-native-webview adds to
 * the window.
 */
export const postToApp = `function post(action, content) {
  window.ReactNativeWebView.postMessage(JSON.stringify({ action: action, content: content }));
}`;

/**
 * Each key must be given, though its value may be undefined. That becomes an empty attribute,
 * except for the three addresses, which make the builder throw.
 */
type QrField =
  | 'dataApikey'
  | 'dataLang'
  | 'dataCurrency'
  | 'kBankScriptUrl'
  | 'kBankQROrderID'
  | 'actionUrl'
  | 'failureUrl'
  | 'merchantTitle'
  | 'orderAmount';

/**
 * The failure address is split off because only the guard uses it. Once the script is there, the
 * page hides the pay button and opens the QR view itself, so the customer need not press anything;
 * closing that view is posted to the app. Without `KPayment` the handler stops, and the guard
 * leaves the page.
 */
export const getKbankQRHtml = ({ failureUrl, ...given }: Record<QrField, string | undefined>) =>
  page(
    'QR',
    `${guardOf('KPayment', failureUrl)}
<form method="POST" action="${address(given.actionUrl)}">
<script src="${address(given.kBankScriptUrl)}" data-apikey="${escaped(given.dataApikey)}" data-lang="${escaped(given.dataLang)}"
 data-currency="${escaped(given.dataCurrency)}" data-amount="${escaped(given.orderAmount)}" data-payment-methods="qr"
 data-order-id="${escaped(given.kBankQROrderID)}" data-name="${escaped(given.merchantTitle)}"></script>
</form>
<script>
${postToApp}
document.addEventListener('DOMContentLoaded', function () {
  if (!window.KPayment) return;
  KPayment.onClose(function () { post('${WEBVIEW_ACTIONS.kbankQRCloseClicked}', {}); });
  document.querySelector('.pay-button').style.display = 'none';
  KPayment.show();
});
</script>`,
  );
