/*
 * Walks through what the More tab leads to in several tenants: signing in and out, site pages in a
 * frame, an enquiry, languages, help, questions and a survey. Each test opens its own visit and
 * waits for a visible sign of one step before it takes the next. Failures come from faults pushed
 * into the server's memory or from routes in the browser, set before the press that meets them.
 * Where problems is compared with an empty list, the visit must also have collected none.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { newFaults } from '../backend/control/faults';
import { newEnquiries } from '../backend/site/enquiries';
import { smallPhone, type Visit, visit } from './harness';
import { insidesOf } from './insides';
import { signInAs } from './steps/account';
import { addDish, menuOfStore } from './steps/menu';
import { playPublicHosts, withoutOptionalKeys } from './steps/publicHosts';
import { shown } from './steps/sight';
import { openMenuTab, openMoreTab, standsOn } from './steps/tabs';

/**
 * Of several matches the last visible one counts. The option exact applies to strings alone; a
 * regular expression such as /^More tab/ sets its own limits.
 */
const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name, exact: true }).filter({ visible: true }).last();
/**
 * The locator is resolved at each use, so once another frame has been added behind the first, the
 * same call means the newer one.
 */
const site = (page: Page) => page.frameLocator('iframe').last();
const heading = (page: Page, name: string) => site(page).getByRole('heading', { name });
const follow = (page: Page, name: string) => site(page).getByRole('link', { name }).click();

/**
 * The language test relies on a fault without times being used up by one request: its later
 * presses of the same answer must get past the earlier failure.
 */
const failOnce = ({ server }: Visit, match: string) =>
  server.memory.of(newFaults).push({ match, status: 503 });

/** For addresses to which no row of the sample content leads. */
async function open(page: Page, name: string, params: object) {
  // evaluate carries one argument into the page, so the route and its params travel as a pair.
  const app = await insidesOf(page);
  await app.evaluate(({ navigation }, [route, given]) => navigation.navigate(route, given), [
    name,
    params,
  ] as const);
}

test('a guest signs in on the More tab, gets a member’s rows, and is asked before signing out', async () => {
  const { page, problems, photograph } = await visit({ path: '/more' });
  await button(page, 'Find an order').waitFor();
  await photograph('more-guest');
  await shown(page, 'btn-userStatus').click();
  await signInAs(page, 'au@example.com');
  await button(page, /^More tab/).click();
  await button(page, 'Order history').waitFor();
  await button(page, 'Sign out').click();
  // Buttons ignore presses during a request, and here the app requests a guest's tokens.
  const guestTokens = page.waitForEvent('requestfinished', (sent) => sent.url().endsWith('/token'));
  // The wait for the token request is created before this press, since the request could otherwise
  // finish while nobody listens.
  await shown(page, 'btn-confirmSignOut').click();
  await guestTokens;
  // Not a press by position, because the page may still be moving.
  await button(page, /Back to home/i).click({ trial: true });
  // The trial above presses nothing and only waits until the button could be pressed. The event
  // then goes to the element itself, wherever it stands by now.
  await button(page, /Back to home/i).dispatchEvent('click');
  await button(page, /^More tab/).click();
  await button(page, 'Find an order').waitFor();
  assert.deepEqual(problems, []);
});

test('while the CMS is silent, the tab leads to what needs nothing of it', async () => {
  const { page, photograph } = await visit({
    path: '/more',
    // The fault is set through the server's control route before the tab is used, and with 1000
    // times so that repeated requests fail as well.
    prepare: (server) =>
      server.inject({
        method: 'POST',
        url: '/__control/faults',
        payload: { match: '/entries', status: 503, times: 1000 },
      }),
  });
  await button(page, 'Find a Vyn').waitFor();
  await photograph('more-silent');
  await button(page, 'Find a Vyn').click();
  await shown(page, 'btn-dispositionType').waitFor();
});

test('India’s frame goes through a page’s history, and the site’s root is Home', async () => {
  const { page, problems, photograph } = await visit({ tenant: 'in', path: '/more' });
  await button(page, 'Help').click();
  await shown(page, 'txt-helpHeading').waitFor();
  await photograph('more-help-in');
  await button(page, 'Delivery & pickup').click();
  await site(page).getByText('Where is my order?').waitFor();
  // count does not wait, so it follows the wait for the delivery text. By then the page is filled,
  // and the heading of another section must be absent.
  assert.equal(await heading(page, 'Paying').count(), 0);
  await follow(page, 'Our story');
  await heading(page, 'Our story').waitFor();
  await follow(page, 'Work with us');
  await heading(page, 'Work with us').waitFor();
  // Two links were followed inside the frame, so one step back from Work with us is Our story, and
  // one step forward is Work with us again.
  await shown(page, 'btn-pageBack').click();
  await heading(page, 'Our story').waitFor();
  await photograph('more-frame-in');
  await shown(page, 'btn-pageForward').click();
  await heading(page, 'Work with us').waitFor();
  assert.equal(await page.getByTestId('img-lock').count(), 0);
  await follow(page, 'Home');
  await standsOn(page, 'Home');
  assert.deepEqual(problems, []);
});

test('a page that is an app link too opens once, and only web addresses load', async () => {
  const { page, photograph } = await visit({ path: '/food-donation' });
  await heading(page, 'Food donation').waitFor();
  await photograph('more-frame-au');
  // This address is well formed but has no web scheme, so it must end in the message below and not
  // in a frame.
  await open(page, 'WebGenericComponent', { externalurl: 'javascript:alert(1)' });
  await page.getByText('This link does not lead to a web page.').waitFor();
});

test('only the origin that was opened gets gift data and is heard', async () => {
  const { page } = await visit();
  await open(page, 'MoreOptionExplore', {
    externalurl: '/gift-cards',
    giftData: { savedCards: ['4111'] },
  });
  await site(page).getByText('4111').waitFor();
  await site(page).getByText('For developers').click();
  // The wait starts before the link is followed. In this test the other origin is told by
  // localhost in its address.
  const arrival = page.waitForEvent('framenavigated', (frame) => frame.url().includes('localhost'));
  await follow(page, 'Another origin');
  const foreign = await arrival;
  await foreign.getByText('For developers').click();
  // The first origin has just shown 4111 from the same visit, so undefined here means that the
  // data stayed behind when the frame moved on.
  assert.equal(await foreign.evaluate('window.giftData'), undefined);

  // This is the counterpart: the frame still shows the origin that was opened, so its message must
  // be heard and lead to the page named in redirectRoute.
  await open(page, 'WebGenericComponent', { externalurl: '/message', redirectRoute: 'Help' });
  await heading(page, 'Send us a message').waitFor();
  await site(page).getByText('For developers').click();
  await site(page).getByRole('button', { name: 'redirect to app' }).click();
  await shown(page, 'txt-helpHeading').waitFor();
});

test('an enquiry that fails keeps its words and needs a new check', async () => {
  const here = await visit({
    tenant: 'in',
    path: '/more',
    viewport: smallPhone,
    prepare: withoutOptionalKeys,
  });
  await playPublicHosts(here);
  const { page, server, photograph } = here;
  await button(page, 'Help').click();
  await shown(page, 'btn-contact').click();
  await shown(page, 'ShowMenu').click();
  await photograph('more-topics');
  await button(page, 'I have a question').click();
  // The keys serve twice, as the endings of the inputs' test ids and as the fields of the enquiry
  // that the server stores.
  const typed = {
    message: 'Is the curry hot?',
    firstName: 'Asha',
    lastName: 'Rao',
    phone: '9876543210',
    email: 'asha@example.com',
  };
  for (const [field, text] of Object.entries(typed)) await shown(page, `input-${field}`).fill(text);
  await page.getByRole('radio', { name: /Our food/ }).click();
  await photograph('more-form');
  // It begins by requiring a disabled submit button. Called again after the failure, it thereby
  // proves that the first check was used up and does not count for the second attempt.
  const passCheck = async () => {
    assert.ok(await shown(page, 'SubmitButton').isDisabled());
    await site(page).getByText('I am not a robot').click();
    // Not a press by position, because the page scrolls while the challenge grows.
    const answer = site(page).frameLocator('iframe').getByRole('button', { name: 'Pizza' });
    // dispatchEvent needs only an element that exists, so being visible has to be awaited
    // separately.
    await answer.waitFor();
    await answer.dispatchEvent('click');
  };

  await passCheck();
  failOnce(here, 'POST /ordering/in/v1/enquiries');
  await shown(page, 'SubmitButton').click();
  await shown(page, 'txt-enquiryFailed').waitFor();
  await photograph('more-form-failed');
  await passCheck();
  await shown(page, 'SubmitButton').click();
  await shown(page, 'txt-helpHeading').waitFor();
  // The words were typed once, before the failure, and arrive complete with the second attempt.
  // The list has a single entry, so the refused attempt left none.
  assert.deepEqual(server.memory.of(newEnquiries), [
    { ...typed, category: 'food', language: 'en-US' },
  ]);
});

test('Canada changes to French only when cart and texts allow it, and stays so', async () => {
  const here = await visit({ tenant: 'ca', path: menuOfStore('CA101') });
  const { page, photograph } = here;
  await addDish(page);
  await openMoreTab(page);
  await shown(page, 'btn-language').click();
  // The sheet with the question has to appear after each choice of French, so this helper works
  // only while there is food in the cart.
  const chooseFrench = async (answer: string) => {
    await page.getByRole('radio', { name: 'Français' }).click();
    await button(page, answer).click();
    // A sheet that is still closing would take the next press.
    await page.getByTestId('btn-modalSubmit').waitFor({ state: 'detached' });
  };

  // Three answers leave the language as it is: the customer declines, the French texts are
  // refused, and the cart cannot be emptied. The checked English radio confirms this before the
  // fourth answer goes through.
  await chooseFrench('Cancel');
  failOnce(here, 'GET /api/i18n/dev/fr-CA');
  await chooseFrench('Continue');
  await page.getByText('That language could not be loaded').waitFor();
  // The food is still in the cart, so the question appears again.
  failOnce(here, 'DELETE /ordering/ca/v1/baskets');
  await chooseFrench('Continue');
  await page.getByText('Your cart could not be emptied').waitFor();
  await shown(page, 'btn-errorModalClose').click();
  await page.getByTestId('btn-errorModalClose').waitFor({ state: 'detached' });
  await photograph('more-language');
  await page.getByRole('radio', { name: 'English', checked: true }).waitFor();

  await chooseFrench('Continue');
  await button(page, /Accueil/).waitFor();
  // Marketing's cards change their language too, although guests have no profile there.
  await page.getByText('Nouveau au menu').last().waitFor({ state: 'attached' });
  // Listening begins before the reload, so the request counts whether the menu is fetched at the
  // start or when its tab opens. The address must name both the language and the store.
  const frenchMenu = page.waitForRequest(/catalogs\/.*-fr-CA101/);
  await page.reload();
  await button(page, /Accueil/).waitFor();
  // Returning customers are asked whether they still want this store.
  await page.getByTestId('btn-modalSubmit').click();
  await openMenuTab(page);
  await frenchMenu;
});

test('help that did not load offers another try', async () => {
  const here = await visit({ tenant: 'za', path: '/more', viewport: smallPhone });
  const { page, photograph } = here;
  await button(page, 'Help').waitFor();
  // The browser answers these requests itself and the server does not see them. The route has to
  // be removed before the press on retry, or that would fail too.
  await page.route(/staticLandingPage/, (route) => route.fulfill({ status: 400, json: {} }));
  await button(page, 'Help').click();
  await shown(page, 'btn-retry').waitFor();
  await page.unroute(/staticLandingPage/);
  await shown(page, 'btn-retry').click();
  await shown(page, 'txt-helpHeading').waitFor();
  await photograph('more-help-za');
  await shown(page, 'btn-contact').click();
  await heading(page, 'Send us a message').waitFor();
});

test('the FAQ is searched by its questions', async () => {
  const { page, problems, photograph } = await visit({ path: '/more' });
  await shown(page, 'btn-devMenu').click();
  await button(page, 'FAQs').click();
  await button(page, /^How can I pay/).click();
  await page.getByText('Checkout lists every way').waitFor();
  await photograph('more-faq');
  // The head must scroll with the rows. If it shrank above them, they would move twice as far.
  await shown(page, 'MainList').getByRole('heading', { name: 'Questions and answers' }).waitFor();
  // This comes last, because the list scrolls there slowly and a press on a row would miss it.
  await button(page, 'Paying').click();
  // The capitals must find a question that spells refund in small letters, so the search may not
  // depend on case.
  await shown(page, 'input-faqSearch').fill('REFUND');
  await photograph('more-faq-search');
  await button(page, 'When does a refund arrive?').click();
  await page.getByText('1 found for').waitFor();
  await shown(page, 'ContactButton').click();
  await shown(page, 'ShowMenu').waitFor();
  assert.deepEqual(problems, []);
});

test('a survey notification leads through the stars to the survey and back', async () => {
  const { page, photograph } = await visit({ path: '/more' });
  await shown(page, 'btn-devMenu').click();
  await button(page, 'Play a survey notification').click();
  await shown(page, 'stars').waitFor();
  await photograph('more-survey');
  await button(page, '4 of 5 stars').click();
  // The number of stars has to reach the survey's page: a press on the fourth star arrives there
  // as 4.
  await page.getByText('EQ: 4').waitFor();
  await page.getByRole('link', { name: 'Back to the app' }).click();
  await button(page, /tab selected/).waitFor();
  // count looks once, so it comes after a selected tab has shown that the app is back.
  assert.equal(await page.getByTestId('stars').count(), 0);
});

test('Thailand has the second look, and English on request', async () => {
  const { page, problems, photograph } = await visit({
    tenant: 'th',
    path: '/more',
    viewport: smallPhone,
  });
  await shown(page, 'ArrowButton').waitFor();
  await photograph('more-th');
  await shown(page, 'btn-language').click();
  await page.getByRole('radio', { name: 'English' }).click();
  await standsOn(page, 'Home');
  // The tab is sought by its English name, so this press also relies on the language having
  // changed.
  await button(page, /^More tab/).click();
  // The state is part of the row's accessible name. The row must be opened before its entry can be
  // pressed.
  await button(page, 'About Vyn collapsed').click();
  await button(page, 'Our story').click();
  await heading(page, 'Our story').waitFor();
  assert.deepEqual(problems, []);
});
