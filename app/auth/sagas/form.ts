import { call, put } from 'redux-saga/effects';

import type { EndpointDescriptor } from '@/api/endpoints';
import invokeApi, { type ApiResult } from '@/api/invokeApi';
import { captureException } from '@/platform/monitoring';
import { setErrorCode } from '@/store/errors';

import type { FlatTokenReply } from '../records';

const FORM_HEADERS = { 'Content-Type': 'application/x-www-form-urlencoded' };

type Answer = ApiResult<FlatTokenReply> | undefined;

export class RefusedRequest extends Error {
  constructor(readonly answer?: ApiResult) {
    super(`The answer has status ${answer?.status}`);
    this.name = 'RefusedRequest';
  }
}

/**
 * Whether the service itself refuses the customer's token. Nothing else ends a session: what a firewall or a
 * hotel's network writes in its place says nothing of it.
 */
export const refusesToken = (answer?: ApiResult | null, statuses = [401, 403]): boolean =>
  statuses.includes(answer?.status ?? 0) && !answer?.isFromOthers;

/** Everything but 200 is a failure. It raises the error pop-up unless it is already known. */
export function* checkHttpErrors<Reply>(answer: ApiResult<Reply> | undefined, isKnown = false) {
  if (answer?.status === 200 && answer.response) return answer.response;
  if (answer?.status && answer.status !== 200 && !isKnown) yield put(setErrorCode(answer.status));
  throw new RefusedRequest(answer);
}

/** Failed requests have been reported by the client; what else goes wrong has not. */
export function reportUnexpected(error: unknown): void {
  if (error instanceof Error && !(error instanceof RefusedRequest)) captureException(error);
}

/** Posts a form. `invokeApi` sends the form's text only if there is also a body, hence the `{}`. */
export function postForm(endpoint: EndpointDescriptor, formData: string) {
  return call(invokeApi<FlatTokenReply>, endpoint, null, FORM_HEADERS, {}, formData);
}

export type { Answer };
