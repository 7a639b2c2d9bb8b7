/*
 * Builds a request's headers in two stages. The first joins the JSON defaults with the caller's
 * headers; the second takes that result and lays the token, correlation, language and site origin
 * headers over it as the descriptor asks. Both stages merge through one helper that copies instead
 * of changing its input, so the plain set that `invokeApi` hands to crash reporting does not gain
 * the access token.
 */
import { getXCorelationHeader, type EndpointDescriptor } from '@/api/endpoints';
import { accessToken } from '@/api/tokenProvider';
import type { CallData, ExtraHeaders, RequestAction } from '@/api/types';
import environment from '@/config/environment';
import { MEDIA_TYPE_APPLICATION_JSON } from '@/store/actionTypes';
import { store } from '@/store/handle';

type Headers = Record<string, string>;

/** Lays headers over others. Names match in any case, as they do on the wire. */
function layOver(headers: Headers, added: ExtraHeaders): Headers {
  const result = { ...headers };
  for (const [name, value] of Object.entries(added)) {
    // An unset value leaves a header of that name as it was; an empty string would replace it.
    if (value === undefined || value === null) continue;
    // A caller's `content-type` removes the default `Content-Type`, so the two spellings never go
    // out side by side.
    const written = Object.keys(result).find((key) => key.toLowerCase() === name.toLowerCase());
    if (written) delete result[written];
    result[name] = String(value);
  }
  return result;
}

/** The headers that every call has and those of its caller. */
export function getPlainHeaders(data: CallData | null, extraHeaders: ExtraHeaders | null): Headers {
  // The descriptor's own headers, such as the token, are still added to this empty set later.
  if (data?.disableHeaders) return {};
  const defaults = {
    Accept: MEDIA_TYPE_APPLICATION_JSON,
    'Content-Type': MEDIA_TYPE_APPLICATION_JSON,
  };
  return layOver(defaults, extraHeaders ?? {});
}

const siteOriginOf = (action: RequestAction | null): string | undefined =>
  (action?.payload as { siteOrigin?: string } | undefined)?.siteOrigin;

const tenantAllowsLanguage = (): boolean => store?.getState().tenantReducer.allowXLanguage === true;

/** Adds what the descriptor asks for; these win over the caller's headers of the same names. */
export async function getModifiedHeader(
  descriptor: EndpointDescriptor,
  plainHeaders: Headers,
  action: RequestAction | null,
): Promise<Headers> {
  let headers = plainHeaders;
  if (descriptor.isAuthenticated) {
    // A rejection here ends the build, and `invokeApi` then returns undefined without sending.
    const token = await accessToken({ asHeld: descriptor.isAdyenPayment === true });
    headers = layOver(headers, { Authorization: `Bearer ${token}` });
  }
  if (descriptor.isXCorelationEnabled) headers = layOver(headers, getXCorelationHeader());
  const { language } = environment.envVars;
  if (language && !descriptor.skipLanguage && tenantAllowsLanguage()) {
    headers = layOver(headers, { 'x-language': language });
  }
  if (descriptor.allowSiteOrigin) {
    // An empty origin becomes undefined, which `layOver` skips.
    headers = layOver(headers, { 'x-site-origin': siteOriginOf(action) || undefined });
  }
  return headers;
}
