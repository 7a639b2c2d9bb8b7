import type { BrowserContext } from 'playwright-core';

/** Texts that customers must not see: a key instead of its words, or an unfilled value. */
const STRAY = String.raw`^[a-z]{2,}([A-Z][a-z0-9]+)+$|\b(undefined|null|NaN|Invalid Date)\b|\[object |\{\{\w+\}\}`;

/** As text, because the browser runs it. */
const watcher = `if (window === top) {
  const stray = new RegExp(${JSON.stringify(STRAY)});
  const told = new Set();
  const judge = (node) => {
    const text = node.data ?? labelOf(node);
    if (!text || told.has(text) || !stray.test(text.trim())) return;
    // The developer menu lists settings by their keys.
    if (node.parentElement?.closest('[data-testid=view-configuration]')) return;
    told.add(text);
    tellStrayText(text);
  };
  // Labels of elements that are hidden from screen readers are never read out.
  const labelOf = (node) => (node.ariaLabel && !node.closest('[aria-hidden=true]') ? node.ariaLabel : null);
  const read = (node) => {
    if (node.nodeType === Node.TEXT_NODE) judge(node);
    else if (!/^(SCRIPT|STYLE)$/.test(node.nodeName)) {
      judge(node);
      node.childNodes.forEach(read);
    }
  };
  addEventListener('DOMContentLoaded', () =>
    new MutationObserver((changes) => {
      for (const { type, target, addedNodes } of changes) {
        if (type === 'childList') addedNodes.forEach(read);
        else judge(target);
      }
    }).observe(document.body, {
      subtree: true,
      childList: true,
      characterData: true,
      attributeFilter: ['aria-label'],
    }),
  );
}`;

/** Collects such texts while a test runs, as seen on the screen and as read by a screen reader. */
export async function watchStrayTexts(session: BrowserContext): Promise<string[]> {
  const seen: string[] = [];
  await session.exposeFunction('tellStrayText', (text: string) => void seen.push(text));
  // For a key without a text the app shows words made from the key, and logs this.
  session.on('console', (message) => {
    if (message.text().startsWith('No text for')) seen.push(message.text());
  });
  await session.addInitScript({ content: watcher });
  return seen;
}
