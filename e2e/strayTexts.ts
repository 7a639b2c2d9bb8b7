import type { BrowserContext } from 'playwright-core';

/** A text's key where its words should stand, or a value that nobody filled in. */
const STRAY = String.raw`^[a-z]{2,}([A-Z][a-z0-9]+)+$|\b(undefined|NaN|Invalid Date)\b|\[object |\{\{\w+\}\}`;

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
  // Nobody hears the label of what is hidden from screen readers.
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

/** Reads along with the customer, and with a screen reader. The list fills as the visit goes on. */
export async function watchStrayTexts(session: BrowserContext): Promise<string[]> {
  const seen: string[] = [];
  await session.exposeFunction('tellStrayText', (text: string) => void seen.push(text));
  // In its place the app shows words made from the key.
  session.on('console', (message) => {
    if (message.text().startsWith('No text for')) seen.push(message.text());
  });
  await session.addInitScript({ content: watcher });
  return seen;
}
