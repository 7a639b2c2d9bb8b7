import endpointCatalogue, { type EndpointDescriptor } from '@/api/endpoints';
import type { AuthParams } from '@/config/environment';

import type { TokenRequest } from './records';

export interface RequestConfig {
  formData: string;
  endpointConfig: EndpointDescriptor;
}

/** Only a member has a code to exchange. */
export const isMemberRequest = (request?: TokenRequest): boolean => Boolean(request?.code);

/** A form's text; fields without a value are left out. */
function getUrlEncodedFormData(fields: Record<string, string | undefined>): string {
  return Object.entries(fields)
    .filter((field): field is [string, string] => Boolean(field[1]))
    .map((field) => field.map(encodeURIComponent).join('='))
    .join('&');
}

/** Form and address of a token request. Values in `request` win over the configured ones. */
export function getRequestConfig(request: TokenRequest = {}, params: AuthParams): RequestConfig {
  const isMember = isMemberRequest(request);
  const formData = getUrlEncodedFormData({
    client_id: request.clientId ?? (isMember ? params.memberClientId : params.guestClientId),
    grant_type: request.grantType ?? (isMember ? params.memberGrantType : params.guestGrantType),
    scope: request.scope ?? (isMember ? params.memberScope : params.guestScope),
    refresh_token: request.refreshToken,
    code: request.code,
    redirect_uri: request.redirectUri,
    code_verifier: request.codeVerifier,
    state: request.state,
    token: request.token,
  });
  const endpointConfig = isMember ? endpointCatalogue.authToken : endpointCatalogue.guestToken;
  return { formData, endpointConfig };
}
