/*
 * Serves the Japanese web pages that the app shows: leaflets, the consent to link Ponta and the
 * Rakuten login. The two linking pages hand back their result in different ways. Ponta's form
 * redirects to an address of the app with a certificate, which the app exchanges for a member
 * number in a later call, while the Rakuten sheet posts a message to the web view around it.
 */
import type { FastifyInstance, FastifyRequest } from 'fastify';

import { Refusal } from '../shared/errors';
import { html, sendPage } from '../shared/page';
import { issueCertificate } from './pointServices';
import { stages } from './standing';

const pages = '/loyalty/:tenantCode';
const language = 'ja';
const testHint = html`<div class="hint">
  これはテスト用の画面です。本物のアカウントは使われません。
</div>`;

/**
 * Each key becomes the end of a path, the first text the title and the others paragraphs. The
 * stage lines come from the table in standing.ts, so a changed threshold shows here too, as in
 * "ブロンズ：300マイルから".
 */
const leaflets = {
  'about-miles': [
    'マイルについて',
    'お買い上げ10円ごとに1マイルがたまり、1年間のマイルでステージが決まります。',
    ...stages.map(({ name, lower }) => `${name}：${lower}マイルから`),
  ],
  'about-card': [
    'Vynカードについて',
    'チャージして繰り返し使えるプリペイドカードです。連携すると、会員コードでお支払いできます。',
  ],
  'transfer-balance': [
    '残高の移行',
    '新旧2枚のカードをお持ちのうえ、店舗のレジでお申し付けください。',
  ],
};

interface Visit {
  /** The site key, the path to return to, and for browsers the whole address to return to. */
  Querystring: { a: string; p: string; r?: string };
  Body: { answer?: string };
}

function wayBack({ query: { p, r }, hostname }: FastifyRequest<Visit>): string {
  if (!r) return `vyn://api/ui/${p}`;
  // Text that is no address becomes undefined here instead of throwing, and ends in the refusal
  // below like a foreign host.
  const address = URL.canParse(r) ? new URL(r) : undefined;
  if (address?.protocol === 'exp:' || address?.hostname === hostname) return r;
  throw new Refusal(400, 'UNKNOWN_RETURN', `${r} is no address of the app`);
}

export function pageRoutes(server: FastifyInstance) {
  for (const [name, [title, ...lines]] of Object.entries(leaflets)) {
    const body = html`<h1>${title}</h1>
      ${lines.map((line) => html`<p>${line}</p>`)}`;
    server.get(`${pages}/${name}`, async (_, reply) => sendPage(reply, { language, title, body }));
  }

  const schema = { querystring: { type: 'object', required: ['a', 'p'] } };
  // The form names no action, so the browser posts to the page's own address with its query. That
  // is how the site key and the way back reach the POST.
  server.get(`${pages}/link-points`, { schema }, async (_, reply) =>
    sendPage(reply, {
      language,
      title: 'Ponta',
      body: html`<h1>Pontaと連携</h1>
        <p>PontaのアカウントをVynの会員コードと連携します。</p>
        <form method="post">
          <button class="primary" name="answer" value="link">連携する</button>
          <button class="secondary" name="answer" value="refuse">連携しない</button>
        </form>
        ${testHint}`,
    }),
  );

  server.post<Visit>(`${pages}/link-points`, { schema }, async (request, reply) => {
    // The way back is settled first, so a refused address never leads to a certificate.
    const back = wayBack(request);
    // Every answer but 'link' is a refusal. The app reads the outcome from the query: w with the
    // certificate, or e=refused.
    const isLinked = request.body.answer === 'link';
    const outcome = isLinked ? `w=${issueCertificate(server, request.query.a)}` : 'e=refused';
    return reply.redirect(`${back}?${outcome}`, 303);
  });

  // ReactNativeWebView exists only inside the app's web view, so the buttons do nothing useful in
  // a plain browser. The message is JSON whose answer is an object with the barcode number, or
  // null after a cancel.
  server.get(`${pages}/rakuten-sheet`, async (_, reply) =>
    sendPage(reply, {
      language,
      title: '楽天ポイント',
      body: html`<h1>楽天ポイント</h1>
        <p>ログインして、ポイントカードを連携します。</p>
        <script>
          const answer = (answer) => ReactNativeWebView.postMessage(JSON.stringify({ answer }));
        </script>
        <div class="stack">
          <button class="primary" onclick="answer({ barcodeNumber: '9999000033334444' })">
            ログイン
          </button>
          <button class="secondary" onclick="answer(null)">キャンセル</button>
        </div>
        ${testHint}`,
    }),
  );
}
