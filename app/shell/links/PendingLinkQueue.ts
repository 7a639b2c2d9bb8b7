import { noteFollowed, startingLink } from './followedLinks';

type LinkListener = (url: string) => void;

let listener: LinkListener | undefined;
let isReady = false;
let held: string[] = [];
/** The link that the container opened by itself; a marketing kit may report it once more. */
let launchLink: string | undefined;
/** People tap a link in a message twice, and mean one. */
const SECOND_TAP_MILLIS = 1000;
let lastPressed = { url: '', at: 0 };

function isSecondTap(url: string): boolean {
  const { url: before, at } = lastPressed;
  lastPressed = { url, at: Date.now() };
  return url === before && lastPressed.at - at < SECOND_TAP_MILLIS;
}

function release(): void {
  if (!isReady || !listener) return;
  const links = held.map(startingLink);
  held = [];
  links.forEach(listener);
}

/**
 * Keeps links that arrive before the app can open them. They are opened in the order in which they
 * came, each of them once, however many sources report it.
 */
export const PendingLinkQueue = {
  subscribe: (next: LinkListener) => {
    listener = next;
    release();
    return () => {
      if (listener === next) listener = undefined;
    };
  },
  add: (url: string) => {
    if (isReady && listener) {
      if (isSecondTap(url)) return;
      // Whoever presses the same link again later means it.
      noteFollowed(url);
      listener(url);
    } else if (!held.includes(url) && url !== launchLink) held.push(url);
  },
  setReady: () => {
    isReady = true;
    release();
  },
  markLaunchLink: (url: string) => {
    launchLink = url;
    held = held.filter((link) => link !== url);
  },
};
