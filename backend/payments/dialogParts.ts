/**
 * Holds the wording, the styles and the browser script of the payment dialogs. The script waits
 * for a click on a button with `data-answer`, posts that answer with the text fields and checked
 * inputs to the form's `data-action`, and follows the reply: show an error, reveal the bank's
 * check, change page, open an app link or send a message. Buttons are drawn disabled and enabled
 * by its last step, and `isSending` drops clicks while a post is under way. A failed request shows
 * the `failed` text and leaves the dialog usable.
 */
const english = {
  test: 'This is a test. No money moves.',
  approve: 'Approve',
  decline: 'Decline',
  cancel: 'Cancel',
  wait: 'Leave pending',
  remove: 'Remove',
  newCard: 'New card',
  number: 'Card number',
  expiry: 'Expiry',
  code: 'Security code',
  wrongCard: 'Check the card’s number, expiry and code.',
  challenge: 'Your bank wants to know that it is you (3-D Secure).',
  pass: 'Pass the check',
  fail: 'Fail the check',
  failed: 'That did not work. Please try again.',
  payment: 'Payment',
  keepCard: 'Save this card',
  addCard: 'Add a card',
  save: 'Save card',
  name: 'Name on card',
  nickname: 'Nickname',
  street: 'Billing address',
  postalCode: 'Postal code',
  approved: 'approved',
  declined: 'declined',
  challenged: 'challenged',
  unusable: 'unusable',
};

/**
 * The type makes a key that is missing here, or that exists only here, a compile error. The last
 * four keys must equal the names of `Behaviour`, because the form's hint looks them up by those
 * names.
 */
const french: typeof english = {
  test: 'Ceci est un essai. Rien n’est débité.',
  approve: 'Approuver',
  decline: 'Refuser',
  cancel: 'Annuler',
  wait: 'Laisser en attente',
  remove: 'Retirer',
  newCard: 'Nouvelle carte',
  number: 'Numéro de carte',
  expiry: 'Expiration',
  code: 'Code de sécurité',
  wrongCard: 'Vérifiez le numéro, l’expiration et le code.',
  challenge: 'Votre banque veut confirmer votre identité (3-D Secure).',
  pass: 'Réussir la vérification',
  fail: 'Échouer à la vérification',
  failed: 'Cela n’a pas fonctionné. Réessayez.',
  payment: 'Paiement',
  keepCard: 'Enregistrer cette carte',
  addCard: 'Ajouter une carte',
  save: 'Enregistrer',
  name: 'Nom sur la carte',
  nickname: 'Surnom',
  street: 'Adresse de facturation',
  postalCode: 'Code postal',
  approved: 'approuvée',
  declined: 'refusée',
  challenged: 'à vérifier',
  unusable: 'inutilisable',
};

/**
 * Compares only the start, so "fr-CA" gives French. A missing language, or one that does not begin
 * with lower-case "fr", gives English.
 */
export const wordsIn = (language = 'en') => (language.startsWith('fr') ? french : english);

/**
 * The `[hidden]` rule needs `!important`: `.method` sets `display: flex`, which would otherwise
 * show a sole method that is marked hidden. Blocks of class `card` appear only while the "new"
 * method is checked, so an extra block with that class, such as the box for saving the card, comes
 * and goes with the number fields.
 */
export const dialogStyles = `
header { display: none } body { background: #fff } main { margin: 0 auto; width: min(100%, 460px); box-shadow: none }
[hidden] { display: none !important }
#dialog p { margin-bottom: 8px }
.title, .method { display: flex; align-items: center; justify-content: space-between; gap: 12px }
#amount { font-size: 22px }
.method { padding: 0 12px; border: 1.5px solid #dadada; border-radius: 10px }
.method:has(:checked) { border-color: #202124 }
.method label { flex: 1; padding: 11px 0; font-size: 16px }
.method:not([data-id=new]) label { text-transform: capitalize }
.method button { width: auto; font-size: 14px }
.card { display: none; gap: 10px } #choose:has([value=new]:checked) .card { display: grid }`;

/** Answers go by script, and pages replace each other: a frame must add nothing to the app's history. */
export const dialogScript = `(() => {
  const dialog = document.getElementById('dialog');
  const notice = dialog.querySelector('.notice');
  const say = (text) => Object.assign(notice, { textContent: text, hidden: !text });
  const tell = (message) => window.ReactNativeWebView.postMessage(JSON.stringify(message));
  window.onRemoval = ({ id, isRemoved }) => {
    say(isRemoved ? '' : notice.dataset.failed);
    if (!isRemoved) return;
    [...dialog.querySelectorAll('.method')].find((row) => row.dataset.id === id).remove();
    if (!dialog.querySelector('[name=method]:checked')) dialog.querySelector('[name=method]').checked = true;
  };
  let isSending = false;
  dialog.addEventListener('click', async ({ target: { dataset: { answer, remove } } }) => {
    if (remove) return tell({ remove });
    if (!answer || isSending) return;
    isSending = true;
    const body = new URLSearchParams({ answer });
    for (const input of dialog.querySelectorAll('input')) {
      if (input.type === 'text' || input.checked) body.set(input.name, input.value);
    }
    const ending = await fetch(dialog.dataset.action, { method: 'POST', body })
      .then((reply) => (reply.ok ? reply.json() : Promise.reject()))
      .catch(() => ({ wrong: notice.dataset.failed }));
    isSending = false;
    say(ending.wrong);
    if (ending.challenge) {
      dialog.querySelector('#choose').hidden = true;
      dialog.querySelector('#challenge').hidden = false;
    } else if (ending.url) location.replace(ending.url);
    else if (ending.link) vynPage.open(ending.link);
    else if ('message' in ending) (window.onDialogMessage ?? tell)(ending.message);
  });
  for (const button of dialog.querySelectorAll('button')) button.disabled = false;
})();`;
