export const BRIDGE_GREETING = 'vyn-page';

/** What a page says through its port. */
export type PageReport =
  { kind: 'message'; text: string } | { kind: 'link'; url: string } | { kind: 'loaded' };

/**
 * A browser lets the app neither read nor script a frame, so the page does its half: this script,
 * first in its head, greets the app with its address and a port. The port dies with the page, so
 * nothing that is sent through it reaches the next one. It gives the page the channel that it has
 * on phones, and leaves its links to the app, which keeps the history.
 *
 * `vynPage.open(url)` follows a link from a script, on phones too. A page that has an origin talks
 * only to an app on its own host: whoever holds the port can run scripts in it.
 */
export const PAGE_BRIDGE = `(() => {
  window.vynPage = { open: (url) => location.assign(url) };
  if (parent === window || window.ReactNativeWebView) return;
  const above = location.ancestorOrigins?.[0] ?? document.referrer;
  if (window.origin !== 'null' && URL.parse(above)?.hostname !== location.hostname) return;

  const { port1: port, port2 } = new MessageChannel();
  parent.postMessage({ greeting: '${BRIDGE_GREETING}', url: location.href }, '*', [port2]);
  port.onmessage = ({ data }) => (0, eval)(data);
  window.ReactNativeWebView = {
    postMessage: (text) => port.postMessage({ kind: 'message', text: String(text) }),
  };
  vynPage.open = (url) => port.postMessage({ kind: 'link', url: new URL(url, document.baseURI).href });
  addEventListener('load', () => port.postMessage({ kind: 'loaded' }));
  addEventListener('click', (event) => {
    const link = event.target.closest?.('a[href]');
    if (!link || event.defaultPrevented) return;
    event.preventDefault();
    const written = link.getAttribute('href');
    if (written.startsWith('#')) document.getElementById(written.slice(1))?.scrollIntoView();
    else vynPage.open(link.href);
  });
})();`;
