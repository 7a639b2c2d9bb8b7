import { HttpError, type HttpRequest, type HttpResponse } from '@/api/httpClient';
import type { ApiResult } from '@/api/types';
import { HEADER_REQUEST_ID, HEADER_SESSION_ID } from '@/store/actionTypes';
import type { ApiErrorRecord } from '@/store/errors';

export const TIMED_OUT = 524;

type JsonRecord = Record<string, unknown>;

const isRecordOrList = (body: unknown): body is object => typeof body === 'object' && body !== null;

/** Some services answer a failure with a good status and an `error` in the body. */
const hasError = (body: unknown): boolean =>
  isRecordOrList(body) && Boolean((body as JsonRecord).error);

/** An answer that came with a good status and names an error in its body all the same. */
class RefusedAnswer extends Error {
  constructor(
    readonly request: HttpRequest,
    readonly response: HttpResponse,
  ) {
    super('The answer names an error');
    this.name = 'RefusedAnswer';
  }

  /** The HTTP status was a good one, so only the body can tell the real status. */
  get status(): number | undefined {
    const { status } = this.response.data as { status?: unknown };
    return typeof status === 'number' ? status : undefined;
  }
}

/** The status of a failed request; `withoutAnswer` stands in where there was no answer. */
export function failedStatus(error: unknown, withoutAnswer: number): number {
  if (error instanceof RefusedAnswer) return error.status ?? withoutAnswer;
  if (!(error instanceof HttpError)) return withoutAnswer;
  return error.response?.status ?? (error.timedOut ? TIMED_OUT : withoutAnswer);
}

/** What the server wrote, else what the client has to say. */
export function failureText(error: unknown): string {
  const { response, message } = error as Partial<HttpError>;
  return response?.text || message || String(error);
}

/** A hotel's network or a proxy may answer with a web page in place of a service's JSON. */
const isWebPage = ({ data, text, headers }: HttpResponse): boolean =>
  typeof data === 'string' && (/html/i.test(headers['content-type'] ?? '') || /^\s*</.test(text));

export function onSuccessCallback(request: HttpRequest, answer: HttpResponse): ApiResult {
  if (isWebPage(answer)) throw new HttpError('No answer: a web page came instead', request);
  if (hasError(answer.data)) throw new RefusedAnswer(request, answer);
  return { status: answer.status, response: answer.data, headers: answer.headers };
}

/** The failure as a result. A body with an `error` is thrown instead, as a result record. */
export function handleError(error: unknown): ApiResult {
  if (error instanceof RefusedAnswer) return { status: error.status, response: null };
  if (!(error instanceof HttpError)) return { response: null };
  const body = error.response?.data;
  const status = failedStatus(error, 404);
  const result = {
    status,
    response: isRecordOrList(body) ? body : null,
    ...(status < 500 && typeof body === 'string' && { isFromOthers: true as const }),
  };
  if (hasError(body)) throw result;
  return result;
}

const textOf = (body: unknown): string | undefined => {
  if (body === undefined || body === null) return undefined;
  return typeof body === 'string' ? body : JSON.stringify(body);
};

/** The record of a failed request that the error slice keeps. */
export function createErrorResponseObj(error: unknown): ApiErrorRecord {
  const { request, response, stack } = error as Partial<HttpError>;
  return {
    method: request?.method,
    url: request?.url,
    correlationRequestId: request?.headers?.[HEADER_REQUEST_ID],
    correlationSessionId: request?.headers?.[HEADER_SESSION_ID],
    errorCode: JSON.stringify(failedStatus(error, 404)),
    message: failureText(error),
    response: textOf(response?.data),
    stack: JSON.stringify(stack),
  };
}
