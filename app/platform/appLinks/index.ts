import { Linking } from 'react-native';

import { openInBrowser } from './openInBrowser';

/** What following a link does; undefined for one that names no place in the app. */
type LinkReader = (path: string) => (() => void) | undefined;

const OWN_SCHEME = /^vyn:\/\//i;
const ANY_SCHEME = /^[a-z][a-z0-9+.-]*:/i;
/** With its host, unless the scheme is an app's own: there the path begins at once. */
const ORIGIN = /^(https?:\/\/[^/?#]*|[a-z][a-z0-9+.-]*:\/\/)/i;

/** Services send null for a link that was left empty. */
type Link = string | null;

let readOwnLink: LinkReader = () => () => undefined;
let isOwnAddress = (_address: string): boolean => false;

/**
 * The shell, which knows what the app's links mean, fills this when the app starts. `isOwn` says whether
 * a whole address is one of the chain's.
 */
export function registerLinkReader(reader: LinkReader, isOwn = isOwnAddress): void {
  readOwnLink = reader;
  isOwnAddress = isOwn;
}

/** Whether no browser can open a link: it has no scheme, or one of the app's own. */
const isForAppAlone = (address: string): boolean =>
  !ANY_SCHEME.test(address) ||
  OWN_SCHEME.test(address) ||
  (!/^http/i.test(address) && isOwnAddress(address));

/** Editors leave out the scheme of a web page. */
function wholeAddress(link?: Link): string {
  const address = link?.trim() ?? '';
  return /^www\./i.test(address) ? `https://${address}` : address;
}

/**
 * The path that a link names, if it may be one of the app. Links are typed by hand: "/menu/burgers", "menu",
 * " vyn://Menu/", or the address of the chain's own site.
 */
export function pathInApp(link?: Link): string | undefined {
  const address = wholeAddress(link);
  if (address === '') return undefined;
  const path = address.replace(ORIGIN, '').replace(/^\/+/, '');
  if (isForAppAlone(address)) return path;
  // The chain's site has pages that the app lacks.
  return isOwnAddress(address) && readOwnLink(path) ? path : undefined;
}

/** Hands an address to the phone, which gives the app those of its own pages. */
export const openAddress = (address: string): Promise<unknown> =>
  isOwnAddress(address) && pathInApp(address) === undefined
    ? openInBrowser(address)
    : Linking.openURL(address);

function stepOf(link?: Link): (() => void) | undefined {
  const path = pathInApp(link);
  const step = path === undefined ? undefined : readOwnLink(path);
  const address = wholeAddress(link);
  if (step || isForAppAlone(address)) return step;
  return () => void openAddress(address).catch(() => undefined);
}

/** A link that leads nowhere gets no button. */
export const leadsSomewhere = (link?: Link): boolean => stepOf(link) !== undefined;

/**
 * Follows a link from content, such as a slide or a card. Links to the app itself open inside it,
 * because a browser could not hand them back to the app.
 */
export const openLink = (link?: Link): void => stepOf(link)?.();
