/*
 * Imitates a captcha of the reCAPTCHA kind with a script, a challenge page and a route that hands
 * out tokens. A click on the box opens the challenge in a frame, the right answer posts "passed"
 * to the script, and the script fetches a token and gives it to the page's callback. `spendToken`
 * later checks that token against the same map in `server.memory` that the route wrote to.
 */
import { randomUUID } from 'node:crypto';

import type { FastifyInstance } from 'fastify';

import { originOf } from '../shared/requests';

/**
 * Used on both sides: the server ends the token after this time, and the script clears the box and
 * reports expiry after it.
 */
const LIFETIME_MILLIS = 120_000;

/** When each token ends. */
const newTokens = () => new Map<string, number>();

/** A token serves once. */
export function spendToken(server: FastifyInstance, token: string): boolean {
  const tokens = server.memory.of(newTokens);
  // An unknown token counts as ended at 0, so it fails the same test as one that is too old.
  const isGood = (tokens.get(token) ?? 0) > Date.now();
  // Removing it whatever the result is what makes a second call with the same token fail.
  tokens.delete(token);
  return isGood;
}

/**
 * The origin is written out in full because the script may run in a page of another origin.
 * `execute` and `reset` exist only once `render` has run. The click is cancelled so that the box
 * stays empty until a token has arrived, and messages from windows other than the challenge frame
 * are ignored.
 */
const script = (origin: string) => `window.grecaptcha = {
  render(id, options) {
    const place = document.getElementById(id);
    place.innerHTML = \`
      <label style="display:flex;align-items:center;gap:12px;width:240px;padding:22px 16px;font:16px system-ui;background:#f8f7f5;border:1px solid #dadada;border-radius:8px">
        <input type="checkbox" style="width:24px;height:24px;margin:0;accent-color:#e4002b">I am not a robot</label>
      <div style="position:fixed;inset:0;opacity:0;visibility:hidden"><div style="height:100%">
        <iframe title="Challenge" src="${origin}/recaptcha/api2/bframe" style="width:100%;height:100%;border:0"></iframe>
      </div></div>\`;
    const [box, challenge, frame] = ['input', 'div', 'iframe'].map((tag) => place.querySelector(tag));
    const show = (isShown) => Object.assign(challenge.style, { opacity: +isShown, visibility: isShown ? 'visible' : 'hidden' });
    let expiry;
    this.execute = () => show(true);
    this.reset = () => { clearTimeout(expiry); box.checked = box.disabled = false; };
    box.onclick = (event) => { event.preventDefault(); this.execute(); };
    addEventListener('message', async ({ source, data }) => {
      if (source !== frame.contentWindow || data !== 'passed') return;
      try {
        const { token } = await (await fetch('${origin}/recaptcha/tokens', { method: 'POST' })).json();
        box.checked = box.disabled = true;
        expiry = setTimeout(() => { this.reset(); options['expired-callback'](); }, ${LIFETIME_MILLIS});
        options.callback(token);
      } catch (error) {
        options['error-callback'](String(error));
      }
      show(false);
    });
    return 0;
  },
};`;

/**
 * Only the "Pizza" button posts a message; the others do nothing. The target is "*" since this
 * page does not know its parent's origin.
 */
const challenge = `<!doctype html><html lang="en"><meta charset="utf-8"><title>Challenge</title>
<style>body { display: grid; place-content: center; height: 100vh; margin: 0; font: 18px system-ui; text-align: center; background: #f8f7f5 }
button { margin: 4px; padding: 16px; font: inherit }</style>
<p>Which of these can be eaten?</p>
<div><button>Chair</button><button onclick="parent.postMessage('passed', '*')">Pizza</button><button>Cloud</button></div>`;

/** Stands in for the outside service that tells people from robots. */
export async function robotCheck(server: FastifyInstance) {
  server.get('/recaptcha/api.js', async (request, reply) =>
    reply.type('text/javascript').send(script(originOf(request))),
  );
  server.get('/recaptcha/api2/bframe', async (_request, reply) =>
    reply.type('text/html').send(challenge),
  );
  server.post('/recaptcha/tokens', async () => {
    const token = randomUUID();
    server.memory.of(newTokens).set(token, Date.now() + LIFETIME_MILLIS);
    return { token };
  });
}
