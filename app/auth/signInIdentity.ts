/*
 * Takes the claims of the current token and passes them to analytics, crash reporting and the
 * marketing platform. logSignInFinish is the entry point after a sign-in and calls most of the
 * helpers here. They read the claims afresh instead of receiving them, so the member's tokens must
 * be stored before it runs. Loading the module also registers two clean-ups for when a member
 * leaves.
 */
import { logChangeUser } from '@/analytics/events/account';
import { logDateOfBirth, mParticle } from '@/analytics/events/general';
import { logEvent } from '@/analytics/events/logEvent';
import { asyncStorageKeys } from '@/config/appConstants/deviceStorage';
import { EventType } from '@/platform/analyticsKits';
import RNFirebase from '@/platform/firebase/RNFirebase';
import { forgetMarketingUser, marketing } from '@/platform/marketing';
import { store } from '@/store/handle';
import { selectProfile } from '@/store/selectors';
import { getCustomerInfoFromToken } from '@/utils/customer/customerClaims';
import { logFSIdentify } from '@/utils/customer/marketingIdentity';
import { getUpdatedPhoneNumber } from '@/utils/customer/phoneNumbers';
import { getDataFromAsync } from '@/utils/device/storage';
import { tenantOption } from '@/utils/sharedState';

import { whenMemberLeaves } from './personalData';

/** What analytics, crash reporting and the marketing platform learn about who has signed in. */

const NOT_AVAILABLE = 'NA';

/** Members sign in with an email address or a phone number. */
export function loginMethod(): 'email' | 'phone' {
  // A username that differs from the email counts as a phone number. If both claims are missing
  // they are equal too, and the answer is "email".
  const { username, email } = getCustomerInfoFromToken();
  return username === email ? 'email' : 'phone';
}

export const signInPayload = (customer: { customerId: string; loginMethod: string }) => ({
  '%userId%': customer.customerId,
  '%loginMethod%': customer.loginMethod,
});

/**
 * All three parts or nothing, so a partial date is not reported. The parts stay text without
 * padding: 1990, 4 and 7 are later joined as 1990-4-7.
 */
function birthDate(): [year: string, month: string, day: string] | undefined {
  const { birthYear, birthMonth, birthDay } = getCustomerInfoFromToken();
  return birthYear && birthMonth && birthDay ? [birthYear, birthMonth, birthDay] : undefined;
}

export async function authAnalyticsPayload(): Promise<Record<string, unknown>> {
  const customer = getCustomerInfoFromToken();
  // For these tenants the phone number, in the form the token has it, stands in for the customer
  // id.
  const isKnownByPhone = tenantOption('analyticsUniqueIdentifier', '') === 'PHONE_NUMBER';
  const tellsPhonePreference =
    tenantOption('componentOptions.app.accountSettings.showSmsPreference', false) ||
    tenantOption('componentOptions.app.accountSettings.showMarketingPreference', false);
  // The claim may be a boolean or the text "true". A missing one becomes "undefined" and counts as
  // not loyal.
  const isLoyal = String(customer.loyaltyFlag) === 'true';
  return {
    '%loginMethod%': loginMethod(),
    '%userID%': isKnownByPhone ? customer.phoneNumber : customer.customerId,
    '%emailId%': customer.email,
    '%phoneNumber%': getUpdatedPhoneNumber(customer.phoneNumber),
    '%postalCode%': customer.postal_code,
    '%marketingEmail%': customer.emailSubscription,
    '%marketingPhone%': tellsPhonePreference ? customer.phoneSubscription : '',
    '%firstName%': customer.firstName,
    '%lastName%': customer.lastName,
    '%date_of_birth%': birthDate()?.join('-') ?? NOT_AVAILABLE,
    '%loyalty_member%': isLoyal,
    '%loyalty_join_date%': isLoyal ? customer.loyaltyJoinDate : '',
    ...((await mParticle()) ? { '%eventType%': EventType.UserContent } : {}),
  };
}

/** Tells analytics and the marketing platform who the user is and what they read. */
export async function setAnalyticsUniqueId(): Promise<void> {
  const { phoneNumber, email, customerId, firstName, lastName } = getCustomerInfoFromToken();
  logChangeUser({
    phoneNumber: getUpdatedPhoneNumber(phoneNumber),
    email,
    customerId,
    firstName,
    lastName,
  });
  const key = asyncStorageKeys.DEFAULT_LANGUAGE;
  // The result is keyed by the name that was asked for, hence the computed key.
  const { [key]: language } = await getDataFromAsync<string | null>(key);
  // Only the part before the hyphen is passed on, en for en-AU. With nothing stored, the platform
  // keeps the language it has.
  if (language) marketing.setLanguage(language.split('-')[0]);
}

/**
 * Missing claims are skipped, so they do not overwrite known values with blanks. The user is
 * changed first, so that the details after it go to this customer.
 */
function tellMarketing(customer: ReturnType<typeof getCustomerInfoFromToken>): void {
  const { customerId, email, firstName, lastName } = customer;
  const phoneNumber = getUpdatedPhoneNumber(customer.phoneNumber);
  if (customerId) marketing.changeUser(customerId);
  if (phoneNumber) marketing.setPhoneNumber(phoneNumber);
  if (email) marketing.setEmail(email);
  if (firstName) marketing.setFirstName(firstName);
  if (lastName) marketing.setLastName(lastName);
}

whenMemberLeaves(forgetMarketingUser);

/** Crash reports keep the last name that they were told, also over restarts. */
whenMemberLeaves(async () => {
  // Where crash reporting is not available, the optional calls do nothing.
  const { crashlytics } = RNFirebase;
  await crashlytics?.setUserId('');
  await crashlytics?.setAttributes({ email: '', phoneNumber: '', userName: '' });
});

/** Runs after every completed sign-in. An error in here does not undo the sign-in. */
export async function logSignInFinish(onSignedIn?: (customerId: string) => void): Promise<void> {
  // The try also covers onSignedIn: if that throws, the remaining reports are skipped and the
  // caller does not notice.
  try {
    RNFirebase.crashlyticsSignIn();
    logFSIdentify();
    // Not awaited, so reading the language does not delay the rest. It needs its own catch,
    // because the surrounding one does not see a promise that nobody awaits.
    void setAnalyticsUniqueId().catch(() => undefined);
    // Read before the callback and the awaits below, during which the profile could change.
    const isNewCustomer = store !== null && selectProfile(store.getState()).isNewCustomer === true;
    const customer = getCustomerInfoFromToken();
    onSignedIn?.(customer.customerId);

    tellMarketing(customer);
    const payload = await authAnalyticsPayload();
    const birth = birthDate();
    if (birth) {
      // The marketing platform is given numbers, so "04" becomes 4.
      const [year, month, day] = birth.map((part) => parseInt(part, 10));
      marketing.setDateOfBirth(year, month, day);
    }
    // A new customer gets both events with the same payload, registrationFinish before
    // signInFinish.
    if (isNewCustomer) {
      logEvent('registrationFinish', payload);
      marketing.requestImmediateDataFlush();
    }
    if (tenantOption('componentOptions.analyticsUtils.updateAnalyticsDateOfBirth', false)) {
      logDateOfBirth(customer.birthYear, customer.birthMonth, customer.birthDay);
    }
    logEvent('signInFinish', payload);
    logEvent('gaSetUserId', { '%userId%': customer.username });
    logEvent('loginMethod', { '%loginMethod%': loginMethod() });
  } catch {
    // The customer is signed in all the same.
  }
}
