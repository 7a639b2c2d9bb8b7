import type { FastifyRequest } from 'fastify';

import { originOf } from '../shared/requests';

/** Who may ask for tokens, and by which grants. */
export const clients: Record<string, string[]> = {
  'vyn-mobile': ['authorization_code', 'refresh_token'],
  'vyn-guest': ['client_credentials', 'refresh_token'],
};

const appRedirect = 'vyn://api/ui/login';

/** "127.0.0.1" and "localhost" are this machine, and app and back end may use different ones. */
const oneName = (host: string) => host.replace(/^127\.0\.0\.1(?=:|$)/, 'localhost');

/**
 * Where the hosted pages may send a code: to the phone app, to the stock Expo client, or to the
 * browser version, which runs on the same machine as this page.
 */
export function isKnownRedirect(request: FastifyRequest, redirectUri: string): boolean {
  if (redirectUri === appRedirect) return true;
  let url: URL;
  try {
    url = new URL(redirectUri);
  } catch {
    return false;
  }
  const host = oneName(url.host);
  const developmentServer = `${oneName(request.hostname)}:${request.server.settings.appPort}`;
  if (url.protocol === 'exp:') return host === developmentServer;
  return (
    (url.protocol === 'http:' || url.protocol === 'https:') &&
    [oneName(new URL(originOf(request)).host), developmentServer].includes(host)
  );
}
