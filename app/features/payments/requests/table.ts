import { memberHeaders } from '@/api/callerHeaders';
import type { EndpointDescriptor } from '@/api/endpoints';
import { type Answer, apiWorker, type WorkerRow } from '@/api/worker';
import { CLEAR_REDUX_STORE, RESET_CUSTOMER_INFO } from '@/store/actionTypes';
import { type Changes, reducerFrom } from '@/store/reducerFrom';
import { latest } from '@/store/subsystem';

export interface Payload {
  tenantId?: string;
  customerId?: string;
  [name: string]: unknown;
}

export interface PaymentAction {
  type: string;
  payload: Payload;
}

type Row = WorkerRow<PaymentAction, unknown>;

/** One request, from which both its worker and its changes of the slice are made. */
export interface PaymentRequest<State> extends Partial<Omit<Row, 'success' | 'failure' | 'body'>> {
  watcher: string;
  types: [request: string, success: string, failure: string];
  endpoint: EndpointDescriptor | ((action: PaymentAction) => EndpointDescriptor | undefined);
  /** The field of the payload that is sent, or the body itself. */
  body?: string | object;
  /** Flags that are up while it runs. */
  loading: (keyof State)[];
  /** Where the reply is kept; a failure empties it, unless `staysOnFailure`. */
  field?: keyof State;
  staysOnFailure?: boolean;
  /** Flags that tell how the last one went. */
  failed?: keyof State;
  succeeded?: keyof State;
}

export const asMember = ({ payload }: PaymentAction) => memberHeaders(payload);
export const fromPayload = ({ payload }: PaymentAction) => payload;
/** For requests whose status alone proves success, and for callers that check the body themselves. */
export const isDone = ({ status }: Answer) => status >= 200 && status < 300;
export const hasField =
  (name: string) =>
  ({ status, response }: Answer) =>
    status < 400 && Boolean((response as Record<string, unknown> | null)?.[name]);

/** A declined or refused payment is shown where it was started, not in the error pop-up. */
export const isDecline = (status: number) => status === 402 || status === 409;

export const watchersOf = <State>(requests: PaymentRequest<State>[]) =>
  requests.map(({ watcher, types: [request, success, failure], body, ...row }) =>
    latest(
      watcher,
      request,
      apiWorker<PaymentAction>({
        ...row,
        body: ({ payload }) => (typeof body === 'string' ? payload[body] : body),
        success,
        failure: () => ({ type: failure }),
      }),
    ),
  );

function changesOf<State extends object>(
  initialState: State,
  requests: PaymentRequest<State>[],
): Changes<State> {
  const set = (value: unknown, ...names: (keyof State | undefined)[]) =>
    Object.fromEntries(names.flatMap((name) => (name ? [[name, value]] : []))) as Partial<State>;

  return Object.fromEntries(
    requests.flatMap(({ types, loading, field, staysOnFailure, failed, succeeded }) => [
      [types[0], () => ({ ...set(true, ...loading), ...set(false, failed, succeeded) })],
      [
        types[1],
        (_state: State, { response }: { response: unknown }) => ({
          ...set(false, ...loading, failed),
          ...set(true, succeeded),
          // Readers count on a value: without a body the field gets its initial one.
          ...set(response ?? (field && initialState[field]), field),
        }),
      ],
      [
        types[2],
        () => ({
          ...set(false, ...loading, succeeded),
          ...set(true, failed),
          ...(field && !staysOnFailure && set(initialState[field], field)),
        }),
      ],
    ]),
  );
}

/** The slice of some requests. It is emptied when the customer leaves. */
export const sliceOf = <State extends object>(
  initialState: State,
  requests: PaymentRequest<State>[],
  others: Changes<State> = {},
) =>
  reducerFrom(initialState, {
    ...changesOf(initialState, requests),
    ...others,
    [CLEAR_REDUX_STORE]: () => initialState,
    [RESET_CUSTOMER_INFO]: () => initialState,
  });

export const pick = <State>(state: State, ...names: (keyof State)[]) =>
  Object.fromEntries(names.map((name) => [name, state[name]])) as Partial<State>;

type Callback = (reply: never) => void;

/** The creator of a request's action. Screens wait for the answer with `answerTo`. */
export const creator =
  (type: string) => (payload: Payload, successCallback?: Callback, errorCallback?: Callback) => ({
    type,
    payload,
    successCallback,
    errorCallback,
  });
