import { noteFollowed, startingLink } from './followedLinks';

type LinkListener = (url: string) => void;

let listener: LinkListener | undefined;
let isReady = false;
let held: string[] = [];
/** The link that the container opened by itself; a marketing kit may report it once more. */
let launchLink: string | undefined;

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
      // Whoever presses the same link once more in a running app means it.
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
