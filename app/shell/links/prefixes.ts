import { buildKey } from '@/config/build';
import type { Deeplink } from '@/config/tenants/types';

/** Where links that open the app start; a country without one of them has a shorter list. */
export function linkPrefixes(deeplink: Partial<Deeplink>): string[] {
  const { androidUriScheme, deepLinkUrl, iOSUriScheme, internalDeeplink } = deeplink;
  return [
    buildKey('APP_API_BASE_URL'),
    androidUriScheme,
    deepLinkUrl,
    iOSUriScheme,
    internalDeeplink,
  ].filter((prefix): prefix is string => Boolean(prefix));
}

interface Origin {
  scheme: string;
  host: string;
}

function originOf(address: string): Origin | undefined {
  const [, scheme, host] = /^([a-z][a-z0-9+.-]*):(?:\/\/([^/?#]*))?/i.exec(address) ?? [];
  return scheme ? { scheme: scheme.toLowerCase(), host: (host ?? '').toLowerCase() } : undefined;
}

function isSameHost(host: string, expected: string): boolean {
  // Browsers end a host at a backslash, and begin it after an "@": nothing but its own letters count.
  if (!/^[a-z0-9.:[\]-]+$/.test(host)) return false;
  return expected.startsWith('*.') ? host.endsWith(expected.slice(1)) : host === expected;
}

/**
 * Whether a link is for this app: its scheme and host are those of a prefix. A scheme of the app's
 * own ("vyn://") takes every host, for there the host is the first part of the path.
 */
export function isAppLink(url: string, prefixes: readonly string[]): boolean {
  const link = originOf(url);
  if (!link) return false;
  return prefixes.some((prefix) => {
    const expected = originOf(prefix.includes(':') ? prefix : `${prefix}:`);
    if (!expected || link.scheme !== expected.scheme) return false;
    return expected.host === '' || isSameHost(link.host, expected.host);
  });
}

/**
 * The same for links of content, which editors type: "http://" is as good as "https://", and the site's
 * name needs no "order." before it.
 */
export function isOfChain(url: string, prefixes: readonly string[]): boolean {
  const secure = (address: string) => address.replace(/^http:/i, 'https:');
  const typed = prefixes.map(secure).flatMap((prefix) => [prefix, prefix.replace('://*.', '://')]);
  return isAppLink(secure(url), typed);
}
