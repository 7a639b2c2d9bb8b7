import { Linking } from 'react-native';

/** What a link to a place of the app does; nothing for one that names no place. */
type LinkReader = (path: string) => (() => void) | undefined;

const OWN_SCHEME = /^vyn:\/\//i;
const ANY_SCHEME = /^[a-z][a-z0-9+.-]*:/i;

let readOwnLink: LinkReader = () => () => undefined;

/** The shell, which knows what the app's links mean, fills this when the app starts. */
export function registerLinkReader(reader: LinkReader): void {
  readOwnLink = reader;
}

/** Links are typed by hand: "/menu/burgers", "menu", " vyn://Menu", or a whole address. */
function stepOf(link = ''): (() => void) | undefined {
  const address = link.trim();
  if (address === '') return undefined;
  if (ANY_SCHEME.test(address) && !OWN_SCHEME.test(address)) {
    return () => void Linking.openURL(address).catch(() => undefined);
  }
  return readOwnLink(address.replace(OWN_SCHEME, '').replace(/^\/+/, ''));
}

/** A link that leads nowhere gets no button. */
export const leadsSomewhere = (link?: string): boolean => stepOf(link) !== undefined;

/**
 * Follows a link of content: on slides, cards, pages and calls to action. The app's own never leave
 * it, for a browser could not bring them back.
 */
export const openLink = (link?: string): void => stepOf(link)?.();
