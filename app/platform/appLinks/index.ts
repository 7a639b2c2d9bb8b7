import { Linking } from 'react-native';

/** What following a link does; undefined for one that names no place in the app. */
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
 * Follows a link from content, such as a slide or a card. Links to the app itself open inside it,
 * because a browser could not hand them back to the app.
 */
export const openLink = (link?: string): void => stepOf(link)?.();
