import { Akamai } from '@/api/botDefence';
import { captureInSentry } from '@/api/crashReport';
import { type EndpointDescriptor, forItsHost, getBaseUrl } from '@/api/endpoints';
import { httpClient, HttpError, type HttpRequest, type HttpResponse } from '@/api/httpClient';
import { getInvokeOptionsForHTTPMethod } from '@/api/requestBody';
import { getModifiedHeader, getPlainHeaders } from '@/api/requestHeaders';
import { trackRequest } from '@/api/requestTracker';
import { getUrl, whyUnsendable } from '@/api/requestUrl';
import { createErrorResponseObj, handleError, onSuccessCallback } from '@/api/results';
import { tokenToRepeatWith } from '@/api/tokenProvider';
import type { ApiResult, CallData, ExtraHeaders, RequestAction } from '@/api/types';
import environment from '@/config/environment';
import { API_REQUEST_TIMEOUT_DEFAULT_SEC } from '@/config/timings';
import { captureException } from '@/platform/monitoring';
import { setApiError } from '@/store/errors';
import { store } from '@/store/handle';

export { appendLocaleInCMSRequest } from '@/api/cmsQuery';
export type { ApiResult } from '@/api/types';

/** The name by which the client knows the token refresh, whose caller repeats it when it throws. */
const REFRESH_TOKEN = 'Refresh Token';

httpClient.addRequestHook(Akamai.instance);

const wantsProgressBar = (
  { httpMethod, showLoader }: EndpointDescriptor,
  action: RequestAction | null,
): boolean => {
  const asked = (action?.payload as { showLoader?: boolean } | undefined)?.showLoader === true;
  return showLoader !== false && (asked || httpMethod === 'POST' || httpMethod === 'PUT');
};

/**
 * Calls a back end. The result tells how it went: an HTTP failure is a status, not an exception.
 * There are two exceptions: a request that could not be built, or that got no access token, returns
 * undefined; a failure whose body names an `error` is thrown as a result record. Workers use
 * `request` of `@/api/worker`, which treats all of these alike.
 */
export default async function invokeApi<Response = unknown>(
  descriptor: EndpointDescriptor | undefined,
  data: CallData | null = null,
  extraHeaders: ExtraHeaders | null = null,
  body: unknown = null,
  rawBody: string | null = null,
  action: RequestAction | null = null,
): Promise<ApiResult<Response> | undefined> {
  let call: Call;
  try {
    call = await buildCall(descriptor, data, extraHeaders, body, rawBody, action);
  } catch (error) {
    captureException(error, { endpoint: descriptor?.name });
    return undefined;
  }
  return (await sendCall(call, data, action)) as ApiResult<Response>;
}

/** For callers that replace the client in one place. */
export const invokeApiMask: typeof invokeApi = (...call) => invokeApi(...call);

interface Call {
  descriptor: EndpointDescriptor;
  request: HttpRequest;
  plainHeaders: Record<string, string>;
  /** Why the request must not be sent. */
  unsendable?: string;
}

async function buildCall(
  asked: EndpointDescriptor | undefined,
  data: CallData | null,
  extraHeaders: ExtraHeaders | null,
  body: unknown,
  rawBody: string | null,
  action: RequestAction | null,
): Promise<Call> {
  if (!asked) throw new Error('No endpoint was given.');
  const descriptor = forItsHost(asked);
  const plainHeaders = getPlainHeaders(data, extraHeaders);
  // Waits for a token, and with it for the configuration that holds the addresses.
  const headers = await getModifiedHeader(descriptor, plainHeaders, action);
  const base = getBaseUrl(descriptor.name);
  return {
    descriptor,
    plainHeaders,
    unsendable: whyUnsendable(descriptor, base, data),
    request: {
      url: getUrl(descriptor, base + descriptor.url, data),
      method: descriptor.httpMethod,
      headers,
      ...getInvokeOptionsForHTTPMethod(descriptor, body, rawBody),
      timeout: environment.envVars.requestTimeoutSecs ?? API_REQUEST_TIMEOUT_DEFAULT_SEC * 1000,
    },
  };
}

const UNAUTHORIZED = 401;

/**
 * If the back end refuses a token that looked valid, repeats the call once with a new one. Returns
 * undefined when the caller's session has ended, of which the app tells them elsewhere.
 */
async function sendWithToken(
  { isAuthenticated }: EndpointDescriptor,
  request: HttpRequest,
): Promise<HttpResponse | undefined> {
  try {
    return await httpClient.request(request);
  } catch (error) {
    const isRefused = error instanceof HttpError && error.response?.status === UNAUTHORIZED;
    if (!isAuthenticated || !isRefused) throw error;
    let token: string | undefined;
    try {
      token = await tokenToRepeatWith(request.headers?.Authorization);
    } catch {
      return undefined;
    }
    if (!token) throw error;
    const headers = { ...request.headers, Authorization: `Bearer ${token}` };
    return httpClient.request({ ...request, headers });
  }
}

async function sendCall(
  call: Call,
  data: CallData | null,
  action: RequestAction | null,
): Promise<ApiResult | undefined> {
  const { descriptor, request, unsendable } = call;
  try {
    if (unsendable) throw new HttpError(unsendable, request);
    const sent = sendWithToken(descriptor, request);
    const answer = await (wantsProgressBar(descriptor, action) ? trackRequest(sent) : sent);
    return answer && onSuccessCallback(request, answer);
  } catch (error) {
    return onErrorCallback(error, call, data);
  }
}

/** Reports and records a failure, and turns it into what the caller gets. */
function onErrorCallback(error: unknown, call: Call, data: CallData | null): ApiResult {
  const { descriptor, request, plainHeaders } = call;
  captureInSentry(error, { descriptor, url: request.url, headers: plainHeaders, data });
  store?.dispatch(setApiError(createErrorResponseObj(error)));
  const result = handleError(error);
  if (descriptor.name !== REFRESH_TOKEN) return result;
  throw new Error(`The token refresh failed with status ${result.status}`, { cause: result });
}
