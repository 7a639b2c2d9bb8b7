/*
 * Builds the plain actions for loading brand and ratings content and for sending an enquiry with
 * its outcome. Nothing is fetched or checked here.
 */
import type { PagePayload } from '@/content/helpPage';
import * as types from '@/store/actionTypes';

import type { EnquiryBody } from './rules/enquiry';

/** @public */
export const getBrandPageContentCall = (payload: PagePayload) => ({
  type: types.GET_BRAND_PAGE_CONTENT,
  payload,
});

/** @public */
export const getAppRatingsContent = (payload: PagePayload) => ({
  type: types.GET_APP_RATINGS_CONTENT,
  payload,
});

/**
 * Carries its data under request, not payload as the content actions do; the enquiry sits one
 * level deeper, at request.payload.
 */
export const submitFeedback = (request: { tenantId?: string; payload: EnquiryBody }) => ({
  type: types.SUBMIT_FEEDBACK,
  request,
});

export const submitFeedbackSuccess = (response: unknown, statuscode: number) => ({
  type: types.SUBMIT_FEEDBACK_SUCCESS,
  response,
  statuscode,
});

/**
 * Carries no reason, so a listener learns only that the sending failed.
 */
export const submitFeedbackError = () => ({ type: types.SUBMIT_FEEDBACK_FAILURE });
