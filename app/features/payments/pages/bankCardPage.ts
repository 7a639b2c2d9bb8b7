/*
 * Builds the HTML of a page in which the bank's script draws the card fields, and which talks to
 * the app through posted messages. Once the document is parsed, the page either reports
 * `SCRIPT_MISSING` or styles the fields and sends its height. It sends the height again after each
 * validation, as an error line may have appeared or gone. `placeOrderClick` asks for a token and
 * posts it as `paymentToken`; a failure posts the same action with empty content.
 */
import { WEBVIEW_ACTIONS } from '@/config/appConstants';
import { translate } from '@/utils/language/translation';

import { address, escaped, page, postToApp } from './templates';

/** The message that the page sends to the app when the bank's script did not load. */
export const SCRIPT_MISSING = 'scriptMissing';

/**
 * Element id, label key and error key, in that order. The ids are also the names given to
 * `KInlineCheckout`, and its validation callback finds the element by them, so they must stay
 * equal.
 */
const fields = [
  ['card-name', 'cardHolderName', 'cardNameErrorMsg'],
  ['card-number', 'cardNumberText', 'invalidCard'],
  ['card-expiry', 'cardExpiryLabel', 'invalidExpiry'],
  ['card-cvv', 'cvvText', 'invalidCvv'],
];

/**
 * These end up in attributes of the script tag. `address` throws on a script URL that is no web
 * address, so then no page is built.
 */
interface Given {
  dataApikey: string;
  dataLang: string;
  dataCurrency: string;
  kBankScriptUrl?: string;
  loggedIn: boolean;
}

/**
 * The error paragraph must directly follow the div: the style `.invalid + p` shows it when the div
 * is marked invalid.
 */
const block = ([name, label, error]: string[]) =>
  `<label id="${name}-label">${escaped(translate(label))}</label><div id="${name}" class="field"></div><p>${escaped(translate(error))}</p>`;

/** The bank's script draws its own fields into this page: the app never sees the card. */
export const getCreditCardKbankHtml = (given: Given) =>
  page(
    'Card',
    `<style>
body { margin: 0; display: flow-root; overflow: hidden; font: 14px system-ui, sans-serif; color: #202124 }
h2 { margin: 4px 0; font-size: 16px } label { display: block; margin-top: 12px; color: #595959 }
.field { border-bottom: 1px solid #979797 } .invalid { border-color: #db0000 }
p { display: none; margin: 4px 0 0; color: #db0000 } .invalid + p { display: block }
</style>
<script src="${address(given.kBankScriptUrl)}" data-apikey="${escaped(given.dataApikey)}" data-lang="${escaped(given.dataLang)}" data-write-log="false" data-currency="${escaped(given.dataCurrency)}"></script>
<h2>${escaped(translate('creditCardDetailsTitle'))}</h2>
${fields.map(block).join('')}
<div id="remember-card" ${given.loggedIn ? '' : 'hidden'}></div>
<script>
${postToApp}
function noToken() { post('${WEBVIEW_ACTIONS.paymentToken}', {}); }
function tellHeight() { post('${WEBVIEW_ACTIONS.dynamicHeight}', document.body.offsetHeight); }
function placeOrderClick() {
  KInlineCheckout.getToken().then(function (result) { post('${WEBVIEW_ACTIONS.paymentToken}', result); }, noToken);
}
document.addEventListener('DOMContentLoaded', function () {
  if (!window.KInlineCheckout) return post('${SCRIPT_MISSING}', {});
  ${JSON.stringify(fields.map(([name]) => name))}.forEach(function (name) {
    KInlineCheckout.setFontStyle(name, { fontFamily: 'system-ui, sans-serif', color: 'black' });
  });
  KInlineCheckout.setFontStyle('remember-card', { color: 'black', fontSize: '.75em', checkboxColor: 'black' });
  KInlineCheckout.onFormSubmit(function () {});
  KInlineCheckout.onGetTokenFailed(noToken);
  KInlineCheckout.onInputValidation(function (name, result) {
    document.getElementById(name).classList.toggle('invalid', result !== 'valid');
    tellHeight();
  });
  tellHeight();
});
</script>`,
  );
