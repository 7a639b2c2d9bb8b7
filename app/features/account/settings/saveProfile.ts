/*
 * Sends a changed profile to the back end and reduces the reply to one outcome for the form. A
 * plain save runs the follow-up at once: it refreshes the customer info and hands the personal
 * data to marketing and, if the tenant wants it, to analytics. If a code is needed, the outcome
 * carries the request body instead, and the follow-up is left to the caller for when the code has
 * been accepted.
 */
import type { Dispatch } from 'redux';

import { logDateOfBirth } from '@/analytics';
import { currentState } from '@/domain/selectors';
import { getCustomerInfo, updateCustomerInfo } from '@/features/profile';
import { marketing } from '@/platform/marketing';
import type { ProfileBody } from '@/records/profile';
import { answerTo } from '@/store/answerTo';
import { getUpdatedPhoneNumber } from '@/utils/customer/phoneNumbers';
import { tenantOption } from '@/utils/sharedState';

import { birthDateOf } from '../rules/birthDate';
import { changesDetails, profileBody, type ProfileChanges } from '../rules/profileBody';
import { selectBasic } from '../selectors';

/** What has to happen after every save, with or without a code. The profile already holds the changes. */
export function followSave(dispatch: Dispatch, userData: Record<string, unknown>): void {
  const basic = selectBasic(currentState());
  const born = birthDateOf(basic);
  dispatch(getCustomerInfo(userData));

  // Empty fields are skipped, so none of these setters is given an empty string or undefined.
  if (basic.firstName) marketing.setFirstName(basic.firstName);
  if (basic.lastName) marketing.setLastName(basic.lastName);
  if (basic.email) marketing.setEmail(basic.email);
  if (basic.phone) marketing.setPhoneNumber(getUpdatedPhoneNumber(basic.phone));
  if (basic.postalCode) marketing.setCustomUserAttribute('postalCode', basic.postalCode);
  if (born) marketing.setDateOfBirth(born.year, born.month, born.day);
  // Comes after the setters, so that the flush includes what they have just set.
  marketing.requestImmediateDataFlush();

  if (born && tenantOption('componentOptions.analyticsUtils.updateAnalyticsDateOfBirth', false)) {
    logDateOfBirth(born.year, born.month, born.day);
  }
}

/** Nothing was saved: the back end refused it, a pop-up has already told of an error, or no answer came. */
export type SaveFailure = 'refused' | 'reported' | 'failed';

type Outcome = { end: 'saved' } | { end: 'needsCode'; body: ProfileBody } | { end: SaveFailure };

export async function saveProfile(dispatch: Dispatch, changes: ProfileChanges): Promise<Outcome> {
  // Read before the request, so that `changesDetails` below compares the body with the profile as
  // it was before the save.
  const basic = selectBasic(currentState());
  const body = profileBody(basic, changes, {
    isAuthOtpRequired: tenantOption(
      'componentOptions.app.accountSettings.isAuthOtpRequired',
      false,
    ),
    removeInputSpaces: tenantOption('componentOptions.web.accountPage.removeInputSpaces', false),
  });
  const payload = { customerId: basic.id ?? '', tenantId: tenantOption('tenantId', ''), body };
  const answer = await answerTo<unknown, number>(dispatch, updateCustomerInfo(payload));
  if (!answer.ok) {
    // No status counts as 0. So 400 gives 'refused', 401 or 500 gives 'reported', and 0 gives
    // 'failed'.
    const status = answer.response ?? 0;
    if (status === 400) return { end: 'refused' };
    return { end: status > 400 ? 'reported' : 'failed' };
  }
  // The body that was sent decides this, not the answer. `followSave` must not run yet; the
  // settings call it when they are reopened with `isUpdatedProfile`.
  if (body.otpValidationRequired) return { end: 'needsCode', body };
  // Spreading `false` adds nothing, so `isUpdated` is present only when the details differ.
  followSave(dispatch, { ...body, ...(changesDetails(body, basic) && { isUpdated: true }) });
  return { end: 'saved' };
}
