/*
 * Turns template literals into markup and wraps the result in one page shell. A caller writes its
 * body with the html tag, which passes every inserted part through write, and hands it to
 * sendPage, which sets it between the shared head and styles and sends the text. Html marks what
 * is markup already, so fragments nest without being escaped twice.
 */
import type { FastifyReply } from 'fastify';

import { PAGE_BRIDGE } from '@/platform/webPage/bridge';

/** Text that is HTML already. Everything else that goes into `html` is escaped. */
export class Html {
  /**
   * Nothing is checked or escaped here, so whoever calls this directly vouches for the text. A
   * plain object with a text member will not do instead: write tests with instanceof.
   */
  constructor(readonly text: string) {}
}

/**
 * A boolean condition joined by && to a fragment gives false, which writes nothing, or the
 * fragment. Lists may nest, so the result of a map goes in as it is.
 */
type Part = Html | string | number | false | null | undefined | Part[];

export function html(strings: TemplateStringsArray, ...parts: Part[]): Html {
  // The pieces arrive with their escape sequences resolved; handing them over as raw makes
  // String.raw merely interleave them with the written parts.
  return new Html(String.raw({ raw: strings }, ...parts.map(write)));
}

function write(part: Part): string {
  if (part instanceof Html) return part.text;
  if (Array.isArray(part)) return part.map(write).join('');
  // Zero is not among these, so a count of 0 still shows.
  if (part === false || part === null || part === undefined) return '';
  // A single pass, so the & of a reference just written is not escaped again: a<b becomes a&#60;b.
  // Quotes are covered because parts also stand inside attributes, as language does in sendPage.
  return String(part).replace(/[&<>"']/g, (sign) => `&#${sign.charCodeAt(0)};`);
}

/** With this in its head a page can be followed inside the browser version's frames. */
const bridgeScript = new Html(`<script>${PAGE_BRIDGE}</script>`);

/** Sends a page in the look of the app: for sign-in, payment and whatever else opens in a browser. */
export function sendPage(
  reply: FastifyReply,
  { language, title, body, status = 200 }: Page,
): FastifyReply {
  const page = html`<!doctype html>
    <html lang="${language}">
      <head>
        <meta charset="utf-8" />
        <meta name="viewport" content="width=device-width, initial-scale=1" />
        <meta name="theme-color" content="#202124" />
        <title>${title} · Vyn</title>
        <link rel="icon" href="data:," />
        ${bridgeScript}
        <style>
          ${new Html(styles)}
        </style>
      </head>
      <body>
        <header><span class="brand">Vyn</span></header>
        <main>${body}</main>
      </body>
    </html>`;
  return reply.code(status).type('text/html').header('cache-control', 'no-store').send(page.text);
}

interface Page {
  language: string;
  title: string;
  body: Html;
  status?: number;
}

/**
 * Inserted as Html because browsers do not decode character references inside a style element.
 * Some sizes hang together: main rises 34px over the 108px header and leaves 74px in view, the
 * negative margins of .hint undo main's padding at the sides and bottom, and .secondary's 12.5px
 * padding plus 1.5px border equals the base button's 14px.
 */
const styles = `
@font-face { font-family: Brand; src: url(/fonts/brand.ttf); font-display: block }
@font-face { font-family: Heading; src: url(/fonts/heading.ttf) }
@font-face { font-family: Text; src: url(/fonts/text.ttf) }
@font-face { font-family: Text; font-weight: 600; src: url(/fonts/text-bold.ttf) }
* { box-sizing: border-box }
html { -webkit-text-size-adjust: 100% }
body { margin: 0; min-height: 100vh; background: #f8f7f5; color: #202124; font: 16px/1.45 Text, system-ui, sans-serif }
header { height: 108px; padding: 16px 0; text-align: center; color: #fff;
  background: linear-gradient(#e4002b, #bd062a) }
.brand { font: 44px/1 Brand, serif }
main { width: min(100% - 32px, 420px); margin: -34px auto 32px; padding: 24px 20px; background: #fff;
  border-radius: 16px; box-shadow: 0 6px 24px rgba(32, 33, 36, .12) }
h1 { margin: 0 0 4px; font: 700 30px/1.1 Heading, Text, system-ui, sans-serif }
p { margin: 0 0 20px; color: #595959 }
form { display: grid; gap: 14px }
.row { display: grid; grid-template-columns: 1fr 1fr; gap: 12px }
label.field { display: grid; gap: 5px; font-size: 14px; font-weight: 600; min-width: 0 }
input:not([type=checkbox]) { width: 100%; height: 50px; padding: 0 14px; font: 16px Text, system-ui, sans-serif;
  color: inherit; background: #fff; border: 1.5px solid #979797; border-radius: 10px }
input:focus-visible, button:focus-visible, a:focus-visible { outline: 3px solid rgba(0, 105, 247, .45); outline-offset: 1px }
input[aria-invalid=true] { border-color: #db0000 }
.phone { display: grid; grid-template-columns: auto 1fr; align-items: center; gap: 10px; font-weight: 400; font-size: 16px }
.wrong { color: #db0000; font-size: 14px; font-weight: 400 }
.notice { margin: 0 0 16px; padding: 12px 14px; border-radius: 10px; background: #fff4f2; color: #a80d1f }
label.choice { display: flex; gap: 10px; align-items: flex-start; font-size: 14px; line-height: 1.4 }
label.choice input { flex: none; width: 22px; height: 22px; margin: 0; accent-color: #e4002b }
button, .button { display: block; width: 100%; min-height: 52px; padding: 14px 16px; border: 0; border-radius: 26px;
  font: 600 17px/24px Text, system-ui, sans-serif; text-align: center; text-decoration: none; cursor: pointer }
.primary { background: #e4002b; color: #fff }
.primary:hover, .primary:active { background: #bd062a }
.secondary { background: #fff; color: #202124; border: 1.5px solid #202124; padding: 12.5px 16px }
.secondary:active { background: #f8f7f5 }
.plain { background: none; color: #202124; text-decoration: underline; text-underline-offset: 3px; min-height: 44px; padding: 10px }
.stack { display: grid; gap: 10px; margin-top: 18px }
.hint { margin: 20px -20px -24px; padding: 14px 20px 16px; border-top: 1px dashed #dadada; border-radius: 0 0 16px 16px;
  background: #f8f7f5; font-size: 13px; color: #595959 }
.setting { display: flex; align-items: center; justify-content: space-between; gap: 12px; padding: 12px 0; border-top: 1px solid #e6e6e6 }
.setting button { flex: none; width: 76px; min-height: 44px; padding: 8px }
.hint button { min-height: 40px; margin-top: 8px; padding: 7px; font-size: 14px }
`;
