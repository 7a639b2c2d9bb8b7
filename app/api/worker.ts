import type { Action } from 'redux';
import { call, put, race, take } from 'redux-saga/effects';

import { tenantHeaders } from '@/api/callerHeaders';
import type { EndpointDescriptor } from '@/api/endpoints';
import invokeApi, { type ApiResult } from '@/api/invokeApi';
import { TIMED_OUT } from '@/api/results';
import type { ExtraHeaders } from '@/api/types';
import { captureException } from '@/platform/monitoring';
import { RESET_CUSTOMER_INFO } from '@/store/actionTypes';
import { notifyError, notifySuccess } from '@/store/callbacks';
import { setErrorCode } from '@/store/errors';

/** How a request went. There always is an answer, also when nothing came back. */
export interface Answer<Reply = unknown> {
  /** The HTTP status; 0 when the request could not be sent. */
  status: number;
  /** The body, also that of a failure; null when there is none to read. */
  response: Reply | null;
  headers?: Record<string, string>;
  /** Nothing came back, or the body names an `error`: a failure, whatever the status says. */
  isRefused: boolean;
  /** What was thrown, if anything was. */
  error?: unknown;
}

/** The back end says that this customer has no such record. A 404 without a body is no answer. */
export const isGone = ({ status, response }: Pick<Answer, 'status' | 'response'>): boolean =>
  (status === 403 || status === 404) && typeof response === 'object' && response !== null;

/** The service has answered, if only that it has failed. Otherwise the request or its answer was lost. */
export const isAnswered = ({ status, response }: Answer): boolean =>
  status > 0 && status !== TIMED_OUT && !(status === 404 && response === null);

/** For calls that succeed with status 200 only: see `With200` in `app/records/answers.ts`. */
export const is200 = ({ status, isRefused }: Answer): boolean => status === 200 && !isRefused;

/** The same for calls whose answer must have a body. */
export const is200WithBody = (answer: Answer): boolean => is200(answer) && Boolean(answer.response);

export interface Call {
  endpoint: EndpointDescriptor | undefined;
  /** Values for the URL, as the descriptor uses them. */
  query?: object | null;
  /** `x-tenant-id` from the action's payload unless others are given. */
  headers?: ExtraHeaders | null;
  /** The body, or a function that makes it when the request leaves. */
  body?: unknown;
  /**
   * The `errorCode`s that the feature deals with itself, or all, or a test of status and action: no
   * error pop-up for these.
   */
  handles?: readonly string[] | 'all' | ((status: number, action: RequestAction) => boolean);
}

type RequestAction = Action<string> & { payload?: unknown };

/** No answer. */
export const NOTHING: Answer<never> = { status: 0, response: null, isRefused: true };

const isResult = (thrown: unknown): thrown is ApiResult =>
  typeof thrown === 'object' && thrown !== null && 'response' in thrown;

export const errorCodesOf = (body: unknown): unknown[] => {
  const { errorCode, errors } = (body ?? {}) as { errorCode?: unknown; errors?: unknown };
  const codes = Array.isArray(errors) ? errors.map((error) => error?.code) : [];
  return [errorCode, ...codes];
};

function isHandled({ handles = [] }: Call, answer: Answer, action: RequestAction): boolean {
  if (typeof handles === 'function') return handles(answer.status, action);
  return (
    handles === 'all' ||
    errorCodesOf(answer.response).some((code) => handles.includes(code as string))
  );
}

/** Only good answers have headers. Without them, a good status comes from the body of an error. */
const isRefusal = ({ status = 0, headers }: ApiResult): boolean => !headers && status < 300;

/** An error body makes the client throw its result; here that is an answer like any other. */
async function send<Reply>(
  { endpoint, query, headers, body }: Call,
  action: RequestAction,
): Promise<Answer<Reply>> {
  try {
    const result = await invokeApi<Reply>(
      endpoint,
      query ? { queryProps: { ...query } } : null,
      headers === undefined ? tenantHeaders(action.payload as object | undefined) : headers,
      body,
      null,
      action,
    );
    if (!result) return NOTHING;
    return { ...result, status: result.status ?? 0, isRefused: isRefusal(result) };
  } catch (thrown) {
    if (!isResult(thrown)) throw thrown;
    const { status = 0, response } = thrown;
    return { status, response: response as Reply, isRefused: true, error: thrown };
  }
}

/** Menus and stores need a token too, but are the same for everybody. */
const isPersonal = (endpoint?: EndpointDescriptor): boolean =>
  Boolean(endpoint?.isAuthenticated && !/^v1\/(catalogs|stores)\//.test(endpoint.url));

/** If the member leaves first, the answer is dropped: it would bring their data back. */
function* sendForCustomer<Reply>(values: Call, action: RequestAction) {
  const sent = call(send<Reply>, values, action);
  const [answer]: [Answer<Reply>?] = yield race(
    isPersonal(values.endpoint) ? [sent, take(RESET_CUSTOMER_INFO)] : [sent],
  );
  return answer ?? NOTHING;
}

/**
 * The first half of every worker, for workers that are written by hand: calls the endpoint and
 * raises the error pop-up for a status of 400 or more that the feature does not handle.
 *
 *     const { status, response } = yield* request<Order>(
 *       { endpoint: endpointCatalogue.getOrder, query: { orderId } },
 *       action,
 *     );
 */
export function* request<Reply = unknown>(values: Call, action: RequestAction) {
  const answer: Answer<Reply> = yield* sendForCustomer<Reply>(values, action);
  yield* tellFailure(values, answer, action);
  return answer;
}

/** The error pop-up of `request`, for workers that must first examine the answer themselves. */
export function* tellFailure(values: Call, answer: Answer, action: RequestAction) {
  if (answer.status >= 400 && !isHandled(values, answer, action)) {
    yield put(setErrorCode(answer.status));
  }
}

export interface WorkerRow<A, Reply> {
  endpoint: EndpointDescriptor | ((action: A) => EndpointDescriptor | undefined);
  query?: (action: A) => Call['query'];
  headers?: (action: A) => Call['headers'];
  body?: (action: A) => unknown;
  handles?: Call['handles'];
  /** Replaces `request` where one call does not show whether the request succeeded. */
  ask?: (values: Call, action: A) => Generator<unknown, Answer<Reply>>;
  /** By default an answer with a body and a status below 400. */
  succeeds?: (answer: Answer<Reply>, action: A) => boolean;
  /** The type of an action that carries `response`, or a function that makes one or more actions. */
  success: string | ((response: Reply, action: A) => Action | Action[]);
  failure: string | ((answer: Answer<Reply>, action: A) => Action | Action[]);
  /** What the success callback is given instead of the body. */
  reply?: (response: Reply, action: A) => unknown;
  /** What the error callback is given instead of the body. */
  refusal?: (response: Reply | null, status: number) => unknown;
  /** Further steps after a success and its callback. */
  afterwards?: (response: Reply, action: A) => Generator;
}

const hasGoodBody = ({ status, response }: Answer): boolean => status < 400 && response !== null;

function* putAll(actions: Action | Action[]) {
  for (const action of [actions].flat()) yield put(action);
}

/**
 * A worker made from a row: call the endpoint, put the success or the failure, call back. It always
 * ends in one of the two, also when nothing came back or the reply could not be used.
 *
 *     export const addItemToCart = apiWorker<ReturnType<typeof addItemToCartAction>, Basket>({
 *       endpoint: endpointCatalogue.addItem,
 *       query: ({ payload }) => payload.params,
 *       body: ({ postBody }) => postBody,
 *       handles: [addCartErrorCode],
 *       succeeds: ({ response }) => Boolean(response?.id && response.foodLines?.length),
 *       success: ADD_ITEM_TO_CART_SUCCESS,
 *       failure: ADD_ITEM_TO_CART_FAILURE,
 *     });
 *
 * and in the subsystem's `store.ts`:
 *
 *     latest('addItemToCartSaga', ADD_ITEM_TO_CART, addItemToCart)
 *
 * The success and error callbacks are found on the action or in its payload and get the body.
 */
export function apiWorker<A extends RequestAction, Reply = unknown>(row: WorkerRow<A, Reply>) {
  const { endpoint, ask = request<Reply>, succeeds = hasGoodBody, success, failure } = row;

  const callFor = (action: A): Call => ({
    endpoint: typeof endpoint === 'function' ? endpoint(action) : endpoint,
    query: row.query?.(action),
    headers: row.headers?.(action),
    body: row.body?.(action),
    handles: row.handles,
  });

  const successActions = (response: Reply, action: A) =>
    typeof success === 'string' ? { type: success, response } : success(response, action);

  const failureActions = (answer: Answer<Reply>, action: A) =>
    typeof failure === 'string'
      ? { type: failure, response: answer.response ?? undefined }
      : failure(answer, action);

  function* finish(response: Reply, action: A) {
    try {
      notifySuccess(action, row.reply ? row.reply(response, action) : response);
      if (row.afterwards) yield* row.afterwards(response, action);
    } catch (error) {
      // The request has succeeded and its caller knows, so the error is only reported.
      captureException(error, { action: action.type });
    }
  }

  return function* worker(action: A) {
    let answer: Answer<Reply> = NOTHING;
    try {
      answer = yield* ask(callFor(action), action);
      if (!answer.isRefused && succeeds(answer, action)) {
        const response = answer.response as Reply;
        yield* putAll(successActions(response, action));
        yield* finish(response, action);
        return;
      }
    } catch (error) {
      captureException(error, { action: action.type });
      answer = { ...answer, error };
    }
    yield* putAll(failureActions(answer, action));
    notifyError(
      action,
      row.refusal ? row.refusal(answer.response, answer.status) : answer.response,
    );
  };
}
