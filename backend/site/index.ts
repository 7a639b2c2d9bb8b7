/*
 * Serves the chain's web pages as HTML put together on the server. The first part of a path picks
 * an entry of `pages`, and the parts after it can pick topics of the `faq` page. Entries without
 * `isAppLink` get routes of their own in `site`; for the others a caller has to ask
 * `sendPageOfAppLink`, which either sends the page or returns undefined. Both ways end in
 * `sendSitePage`, which takes the language from the query and passes it on in its links to the
 * other pages.
 */
import type { FastifyInstance, FastifyReply, FastifyRequest } from 'fastify';

import { homeRedirectUri, redirectUri } from '@/config/appConstants/links';

import { sweets } from '../catalogue/dishes/smallThings';
import { texts } from '../cms/authoring';
import { folderOf } from '../pictures/folders';
import { Html, html, sendPage } from '../shared/page';
import { tenantRecord } from '../shared/tenants';
import { enquiries } from './enquiries';
import { faqTopics } from './faq';
import { pages, speaking } from './pages';
import { robotCheck } from './robotCheck';

/**
 * Each text is both a button's label and the message it posts. `ReactNativeWebView` is there just
 * inside a react-native-webview view.
 */
const MESSAGES = ['go to settings', 'redirect to app', 'audio permission'];
const callUs = texts('Call us', 'Appelez-nous', 'お電話ください', 'โทรหาเรา');
const backToApp = texts('Back to the app', 'Retour à l’application', 'アプリに戻る', 'กลับไปที่แอป');

/** The app sets `giftData` some time after the page has loaded. */
const giftData = html`<pre
    id="received"
    style="white-space: pre-wrap; overflow-wrap: anywhere"
  ></pre>
  ${new Html(`<script>setInterval(() => {
    document.getElementById('received').textContent = JSON.stringify(window.giftData, null, 1) ?? '';
  }, 200)</script>`)}`;

/** The same back end under its other name is another origin. */
const elsewhere = ({ protocol, host }: FastifyRequest) =>
  `${protocol}://${host.replace(/^[^:]+/, (name) => (name === 'localhost' ? '127.0.0.1' : 'localhost'))}`;

function sendSitePage(request: FastifyRequest, reply: FastifyReply, path: string) {
  // "faq/Paying/true" gives the name "faq" and the rest ["Paying", "true"]; an empty path gives
  // the name "", which is the home page.
  const [name, ...rest] = path.split('/');
  const { basic } = tenantRecord(request.server.settings.tenantCode);
  // The cast checks nothing at run time: `?language=fr&language=en` arrives as an array, which
  // `speaking` turns into "fr,en" and so into French.
  const { language = basic.defaultLanguage.key ?? 'en' } = request.query as { language?: string };
  const say = speaking(language);
  const query = `?language=${encodeURIComponent(language)}`;
  const link = (href: string, text: string) =>
    html`<a class="button secondary" href="${href}">${text}</a>`;
  const linkTo = (page: string) => link(`/${page}/true${query}`, say(pages[page].title));

  // Topics are compared by their title in the language asked for, so a link to a topic works in
  // that language. A title with a slash in it could never match, since the path was split there.
  const asked = faqTopics.filter(({ title }) => rest.includes(say(title)));
  // When no part names a topic, the page shows them all.
  const questions = (asked.length > 0 ? asked : faqTopics).map(
    ({ title, questions }) =>
      html`<h2>${say(title)}</h2>
        ${questions.map(
          ([question, answer]) =>
            html`<b>${say(question)}</b>
              <p>${say(answer)}</p>`,
        )}`,
  );

  const sweetsToSee = html`<div
    style="display: grid; grid-template-columns: 1fr 1fr; gap: 16px; text-align: center"
  >
    ${sweets.dishes.map(
      ({ name: dish, picture }) =>
        html`<figure style="margin: 0">
          <img
            src="/pictures/${folderOf(picture)}/${picture}.webp"
            alt=""
            width="112"
            height="112"
          />
          <figcaption>${say(dish)}</figcaption>
        </figure>`,
    )}
  </div>`;

  // Callers must pass a path whose first part is a key: `site` takes it from the keys themselves,
  // and `sendPageOfAppLink` has looked the entry up before.
  const { title, text } = pages[name];
  return sendPage(reply, {
    language,
    title: say(title),
    body: html`<h1>${say(title)}</h1>
      <p>${say(text)}</p>
      ${name === 'faq' && questions} ${name === 'gift-cards' && giftData}
      ${name === 'menu' && sweetsToSee}
      <nav class="stack">
        ${['about-us', 'careers', 'faq'].filter((page) => page !== name).map(linkTo)}
        ${link('tel:1800000896', say(callUs))} ${link('/', say(pages[''].title))}
        ${link(homeRedirectUri, say(backToApp))}
      </nav>
      <details class="hint">
        <summary>For developers</summary>
        ${MESSAGES.map((message) => html`<button class="secondary" onclick="ReactNativeWebView.postMessage(this.value)" value="${message}">${message}</button>`)}
        <a class="button plain" href="${elsewhere(request)}/gift-cards">Another origin</a>
      </details>`,
  });
}

/** A frame of the browser version, or a phone's web view. */
function isInsideApp({ headers }: FastifyRequest, path: string): boolean {
  // Without the header, a referer is taken as the sign of a frame. The home page is left out of
  // that guess, because the link to "/" on these pages can send a referer too and is meant to open
  // the app.
  const destination = headers['sec-fetch-dest'];
  // Over plain HTTP to another machine a browser does not say what it asks for.
  const isFrame = destination ? destination === 'iframe' : path !== '' && Boolean(headers.referer);
  // Android marks a web view with "; wv)". On an iPhone or iPad the sign is a missing "Safari/",
  // which the Safari browser itself does send.
  return isFrame || /; wv\)|(iPhone|iPad)(?!.*Safari\/)/.test(headers['user-agent'] ?? '');
}

/** Answers a path that is the app's too, where the app would otherwise open inside itself. */
export function sendPageOfAppLink(request: FastifyRequest, reply: FastifyReply, path: string) {
  // The path comes without its leading slash: "menu/true" finds `menu`, while "/menu" would find
  // the home page. An unknown first part gives undefined.
  const isShared = pages[path.split('/')[0]]?.isAppLink;
  // Undefined means that nothing has been sent, so the caller still has to answer.
  return isShared && isInsideApp(request, path) ? sendSitePage(request, reply, path) : undefined;
}

/** The chain's web site, with its robot check and enquiries, and the outside survey. */
export async function site(server: FastifyInstance) {
  for (const name of Object.keys(pages).filter((page) => !pages[page].isAppLink)) {
    // The wildcard does not match the bare `/faq`, so each page needs both addresses.
    for (const url of [`/${name}`, `/${name}/*`]) {
      server.get<{ Params: { '*'?: string } }>(url, async (request, reply) =>
        sendSitePage(request, reply, `${name}/${request.params['*'] ?? ''}`),
      );
    }
  }

  server.get<{ Querystring: Record<string, string> }>('/survey/IND', async ({ query }, reply) =>
    sendPage(reply, {
      language: 'en',
      title: 'Survey',
      body: html`<h1>Thank you</h1>
        <p>${Object.entries(query).map(([name, value]) => html`${name}: ${value}<br />`)}</p>
        <div class="stack">
          <a class="button primary" href="/api/ui/home">Back to the app</a>
          <a class="button plain" href="${redirectUri}">Back to the phone’s app</a>
        </div>`,
    }),
  );

  await server.register(robotCheck);
  await server.register(enquiries);
}
