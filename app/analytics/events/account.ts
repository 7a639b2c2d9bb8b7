/*
 * Reports registration, sign-in and a change of user, drawing on the stored access token and the
 * customer's claims. logSignInFinish leads: after a registration it first runs signUpAnalytic,
 * then reports the sign-in, then sends the customer's details one event at a time. Registration
 * and sign-in share the membership fields, so the two describe birth date and loyalty in the same
 * way. logChangeUser stands apart and works from the person it is given, without reading the
 * token.
 */
import { EventType } from '@/platform/analyticsKits';
import { marketing } from '@/platform/marketing';
import {
  getAccessTokenFromSecuredStorage,
  getCustomerIdFromToken,
  getCustomerInfoFromToken,
} from '@/utils/customer/customerClaims';
import { tenantOption } from '@/utils/sharedState';
import { SharedUtils } from '@/utils/SharedUtils';

import { isKnown, NOT_AVAILABLE } from '../providers/values';

import { logEvent } from './logEvent';

/** Who is signed in. Values that are not known are replaced by a fixed word. */
function getUserDetails() {
  // The token is read anew on each call, so the details follow whoever is signed in at that
  // moment. The || also replaces an empty claim, not just a missing one.
  const token = getAccessTokenFromSecuredStorage();
  return {
    firstName: SharedUtils.getFirstNameFromToken(token) || NOT_AVAILABLE,
    lastName: SharedUtils.getFamilyNameFromToken(token) || NOT_AVAILABLE,
    emailId: SharedUtils.getEmailFromToken(token) || NOT_AVAILABLE,
    phoneNumber: SharedUtils.getPhoneNumberFromToken(token) || NOT_AVAILABLE,
    customerId: getCustomerIdFromToken() || NOT_AVAILABLE,
    userName: SharedUtils.getUserNameFromToken(token) || NOT_AVAILABLE,
    loginMethod: SharedUtils.getLoginMethodFromToken(token) || 'phone',
  };
}

/** Some countries count a sign-in by mobile number as one by email. */
const loginCheck = (loginMethod: string, isChecked: boolean): string =>
  isChecked && loginMethod === 'mobile' ? 'email' : loginMethod;

/** What sign-in and registration tell of a customer alike. */
function membership() {
  const { birthYear, birthMonth, birthDay, loyaltyFlag, loyaltyJoinDate } =
    getCustomerInfoFromToken();
  // One missing part makes the whole date unknown. The parts are joined without padding: 1990, 4
  // and 12 give '1990-4-12'.
  const isBirthKnown = birthYear && birthMonth && birthDay;
  // The flag counts as set both as the boolean true and as the text 'true'. A non-member's join
  // date is sent as an empty string even if the claims hold one.
  const isMember = String(loyaltyFlag) === 'true';
  return {
    '%date_of_birth%': isBirthKnown ? `${birthYear}-${birthMonth}-${birthDay}` : NOT_AVAILABLE,
    '%loyalty_member%': isMember,
    '%loyalty_join_date%': isMember ? loyaltyJoinDate : '',
  };
}

/** Reports a registration, and makes the new customer the marketing platform's user. */
export function signUpAnalytic(): void {
  const { customerId, emailId, phoneNumber, loginMethod } = getUserDetails();
  const customer = getCustomerInfoFromToken();
  // This is the whole of registrationFinish where registrationAnalyticsWithDetails is off, and the
  // start of the fuller report otherwise.
  const identity = {
    '%userID%': customerId,
    '%emailId%': emailId,
    '%eventType%': EventType.UserContent,
  };
  const tellsPhonePreference = tenantOption(
    'componentOptions.app.accountSettings.showSmsPreference',
    false,
  );

  // The marketing user is switched before the first event is logged, so that the registration is
  // reported with the new customer already set. An unknown id has become NOT_AVAILABLE by now, and
  // without the check that word would be made a user.
  if (isKnown(customerId)) marketing.changeUser(customerId);
  logEvent(
    'registrationFinish',
    tenantOption('registrationAnalyticsWithDetails', true)
      ? {
          ...identity,
          ...membership(),
          '%loginMethod%': 'email',
          '%phoneNumber%': phoneNumber,
          '%postalCode%': customer.postal_code,
          '%marketingEmail%': customer.emailSubscription,
          '%marketingPhone%': tellsPhonePreference ? customer.phoneSubscription : '',
          '%firstName%': customer.firstName,
          '%lastName%': customer.lastName,
        }
      : identity,
  );
  // The flush is asked for between the two events: registrationFinish has been logged by then,
  // completeRegistration has not.
  marketing.requestImmediateDataFlush();
  logEvent('completeRegistration', {
    '%loginMethod%': loginCheck(
      loginMethod,
      tenantOption('componentOptions.analyticsUtils.loginMethodCheck', false),
    ),
    '%userID%': customerId,
    '%eventType%': EventType.UserContent,
  });
}

function signInAnalytics(loginMethod = 'email'): void {
  // The login method comes from the caller, not from these details, whose own value is read from
  // the token and can differ.
  const { customerId, emailId, phoneNumber } = getUserDetails();
  logEvent('signInFinish', {
    '%loginMethod%': loginMethod,
    '%eventType%': EventType.UserContent,
    '%userID%': customerId,
    '%emailId%': emailId,
    '%phoneNumber%': phoneNumber,
    ...membership(),
  });
}

/**
 * Reports a finished sign-in, after a registration that too, and the customer's own details.
 * @public
 */
export function logSignInFinish(isRegistration: boolean): void {
  const { userName, firstName, lastName, emailId, phoneNumber } = getUserDetails();
  // The two are compared after the fallback: if neither is known, both are NOT_AVAILABLE, and the
  // method is 'phone'.
  const loginMethod = userName === phoneNumber ? 'phone' : 'email';
  // Registration comes first so that the marketing user is set before the sign-in is reported.
  if (isRegistration) signUpAnalytic();
  signInAnalytics(loginMethod);

  // These events carry one value each, and an unknown one goes out as NOT_AVAILABLE instead of
  // being skipped.
  logEvent('gaSetUserId', { '%userId%': userName });
  logEvent('setFirstName', { '%firstName%': firstName });
  logEvent('setLastName', { '%lastName%': lastName });
  logEvent('setEmail', { '%email%': emailId });
  logEvent('setPhoneNumber', { '%phoneNumber%': phoneNumber });
  logEvent('loginMethod', { '%loginMethod%': loginMethod });
}

interface Person {
  phoneNumber?: string;
  email?: string;
  customerId?: string;
  firstName?: string;
  lastName?: string;
  /** Off where phone numbers must not be passed on. */
  passPhNo?: boolean;
}

/** Tells the providers who uses the app from now on. */
export function logChangeUser(person: Person): void {
  const { email = '', customerId = '', firstName = '', lastName = '', passPhNo = true } = person;
  // A withheld number becomes an empty string, which also keeps it from counting below, where
  // customer_id needs an email or a phone number. With phoneNumber '1', passPhNo false and no
  // email, customer_id is null, though '%userId%' still carries the id.
  const phoneNumber = (passPhNo && person.phoneNumber) || '';
  logEvent('changeUser', {
    '%email%': email,
    '%userId%': customerId,
    '%customerId%': customerId,
    '%userAttributes%': {
      FirstName: firstName,
      LastName: lastName,
      MobileNumber: phoneNumber,
      PhoneNumber: phoneNumber,
      Email: email,
      customer_id: email || phoneNumber ? customerId : null,
    },
  });
}
