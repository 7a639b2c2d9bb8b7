let region: HTMLElement | undefined;

function openRegion(): HTMLElement {
  const place = document.body.appendChild(document.createElement('div'));
  place.style.cssText = 'position:absolute;width:1px;height:1px;overflow:hidden;opacity:0';
  const opened = document.createElement('div');
  opened.ariaLive = 'polite';
  // Closed, so that a search for words on the page finds only those that can be seen.
  place.attachShadow({ mode: 'closed' }).append(opened);
  return opened;
}

/** Browsers say what comes into a region, but only if they have known the region for a moment. */
export const REGION_MILLIS = 150;
const SPEECH_MILLIS = 5000;

/** Has a screen reader say something, as soon as it has finished what it is saying. */
export function announce(words: string): void {
  region ??= openRegion();
  const line = document.createElement('p');
  line.textContent = words;
  setTimeout(() => region?.append(line), REGION_MILLIS);
  setTimeout(() => line.remove(), SPEECH_MILLIS);
}
