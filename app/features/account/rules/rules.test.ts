/*
 * Checks the account rules as plain functions, without rendering or a store. One member, `mia`,
 * goes through the form checks and then through the request built from them, with single fields or
 * options overridden in each case. Birth dates, anniversaries and subscriptions follow with small
 * inputs of their own. Many cases turn on the difference between what is stored and what was
 * typed, so a change to `mia` or to the shared `rules` can shift several expectations at once.
 */
import { anniversariesOf, blankEntry, daysIn, entriesOf, pick, toggleList } from './anniversaries';
import { birthDateOf, pickerRange } from './birthDate';
import { detailsOf, firstMistake, groupPostalCode, isSaveDisabled } from './personalInfo';
import { changesDetails, profileBody } from './profileBody';
import { changesFor, getBrazeSubscriptionsStatus } from './subscriptions';

const wedding = { anniversaryMonth: 2, anniversaryDay: 29, anniversaryName: 'Wedding' };
/**
 * Has no `phoneNumber` and no `postalCode`: the request falls back on `phone`, and the form sees
 * an empty postal code. The time after the date must not influence the birth date.
 */
const mia = {
  firstName: 'Mia',
  lastName: 'Wilson',
  email: 'mia+food@example.com',
  phone: '0412345678',
  dateOfBirth: '1990-03-07T00:00:00Z',
  anniversaryDates: [wedding],
};

describe('the form', () => {
  // `addAdditionalAttribute` makes `firstMistake` go through all the fields; without it only the
  // number is looked at. The locked e-mail field can never be wrong here.
  const rules = {
    firstNameRegex: /^[a-z]+$/i,
    nameRegexAU: /^[a-z]+$/i,
    restrictedBadWordsList: ['rude'],
    showNonEditableEmailField: true,
    phoneNumberLengths: [10],
    phoneNumberRegExp: /^04\d+$/,
    showPostalCodeField: true,
    postalCodeRegEx: /^\d{4}$/,
    addAdditionalAttribute: true,
  };

  // With both names empty only the first is reported, because the search stops at the first
  // mistake. "0412 3456 789" counts as 11 digits once its spaces are gone, so it needs the longer
  // length. The mandatory postal code fails although it equals the stored one, since an empty text
  // is not excused for being unchanged.
  test.each([
    [{}, {}, undefined],
    [{ email: 'm+a@x.com' }, { showNonEditableEmailField: false }, { email: 'invalidEmailErrMsg' }],
    [{ firstName: '', lastName: '' }, {}, { firstName: 'firstNameErrorMessage' }],
    [{ lastName: 'RUDE' }, {}, { lastName: 'lastNameErrorMessage' }],
    [{ lastName: 'Rudeman' }, {}, undefined],
    [{ firstName: '1' }, { addAdditionalAttribute: false }, undefined],
    [{ mobileNumber: ' ' }, {}, { mobileNumber: 'emptyPhoneNumberErrMsg' }],
    [{ mobileNumber: '04123456789' }, {}, { mobileNumber: 'mobileErrorMessage' }],
    [{ mobileNumber: '0412 3456 789' }, { phoneNumberLengths: [10, 11] }, undefined],
    [{}, { isPostalCodeMandtoryField: true }, { postalCode: 'postalcodeErrorMessage' }],
    [{ postalCode: '12' }, { showPostalCodeField: false }, undefined],
  ])('%j under %j: %j', (typed, options, mistake) => {
    const stored = detailsOf(mia);
    expect(firstMistake({ ...stored, ...typed }, stored, { ...rules, ...options })).toEqual(
      mistake,
    );
  });

  // "De Vries" has a space that the name expression refuses and "123" is too short, yet both pass
  // because they equal the stored text. "De Wit" was typed, so the same expression stops it.
  test('what is stored can be saved again, whatever the expressions say', () => {
    const stored = { ...detailsOf(mia), lastName: 'De Vries', mobileNumber: '123' };
    const strict = { ...rules, showNonEditableEmailField: false };
    expect(firstMistake({ ...stored, firstName: 'Mila' }, stored, strict)).toBeUndefined();
    expect(firstMistake({ ...stored, lastName: 'De Wit' }, stored, strict)).toEqual({
      lastName: 'lastNameErrorMessage',
    });
  });

  // The plain `rules` leave `isPhoneNumberValidationEnabled` unset, so a message about a name does
  // not count there. In the last case there is no message at all: the missing mandatory date
  // disables Save by itself.
  test('only a strict country disables Save for more than the number', () => {
    const strict = { ...rules, isPhoneNumberValidationEnabled: true };
    expect(isSaveDisabled({ firstName: 'x' }, true, rules)).toBe(false);
    expect(isSaveDisabled({ mobileNumber: 'x' }, true, rules)).toBe(true);
    expect(isSaveDisabled({ firstName: 'x' }, true, strict)).toBe(true);
    const needsDate = { ...strict, showDOBField: true, isDOBMandatoryField: true };
    expect(isSaveDisabled({}, false, needsDate)).toBe(true);
  });

  // The second text already contains the joining character, so it is left alone rather than cut
  // into threes again.
  test.each([
    ['A1B2C3', 'A1B 2C3'],
    ['A1 B2', 'A1 B2'],
  ])('%s is grouped as %s', (typed, shown) => {
    expect(groupPostalCode(typed, { ...rules, formatPostalCode: true, joinChar: ' ' })).toBe(shown);
  });
});

describe('the request', () => {
  test('sends back what no form changed, and the birth date as its calendar day', () => {
    const body = profileBody(mia, {}, { isAuthOtpRequired: true });
    expect(body).toMatchObject({
      attributes: { birthYear: '1990', birthMonth: '03', birthDay: '07', postalCode: null },
      otpValidationRequired: false,
      anniversaryDates: [wedding],
    });
    // The body holds null where the record has no postal code; both are compared as empty text, so
    // this is no change.
    expect(changesDetails(body, mia)).toBe(false);
  });

  // The form shows `phone`, while `phoneNumber` holds the same number with the country's code.
  // Typing back what was shown sends the stored form; another number goes out as typed and asks
  // for a code. The birth date lacks a year, so its month and day go back untouched with a null
  // year.
  test.each([
    ['as it came, while the first name changes', '0412345678', '+61412345678', false],
    ['as it was typed', '0400000000', '0400000000', true],
  ])('sends a number that is stored with the country’s code %s', (_, typed, sent, asksForCode) => {
    const stored = {
      ...mia,
      phoneNumber: '+61412345678',
      middleName: 'Rose',
      dateOfBirth: undefined,
      birthMonth: '03',
      birthDay: '07',
    };
    const details = { ...detailsOf(stored), firstName: 'Mila', mobileNumber: typed };
    expect(profileBody(stored, { details }, { isAuthOtpRequired: true })).toMatchObject({
      firstName: 'Mila',
      middleName: 'Rose',
      phoneNumber: sent,
      otpValidationRequired: asksForCode,
      attributes: { birthYear: null, birthMonth: '03', birthDay: '07' },
    });
  });

  test('asks for a code for a new number, and joins names where the country wants it', () => {
    const details = { ...detailsOf(mia), firstName: ' Mia Rose', mobileNumber: '0400000000' };
    const body = profileBody(
      mia,
      { details },
      { isAuthOtpRequired: true, removeInputSpaces: true },
    );
    expect(body).toMatchObject({ firstName: 'MiaRose', otpValidationRequired: true, otp: '' });
    expect(changesDetails(body, mia)).toBe(true);

    // Spaces are removed only from a name that was edited: the stored "De Vries" keeps its own
    // while the first name changes.
    const deVries = { ...mia, lastName: 'De Vries' };
    const renamed = { details: { ...detailsOf(deVries), firstName: 'Mila' } };
    expect(profileBody(deVries, renamed, { removeInputSpaces: true }).lastName).toBe('De Vries');
  });
});

// Single digits are padded on the way out. A date that cannot be read leaves the three birth
// attributes out of the request, whereas no date at all sends them as nulls.
test.each([
  ['1990/3/7', { birthYear: '1990', birthMonth: '03', birthDay: '07' }],
  ['7 March 1990', {}],
  [undefined, { birthYear: null, birthMonth: null, birthDay: null }],
])('a change of the profile keeps a date of birth that is stored as %s', (dateOfBirth, sent) => {
  const stored = { ...mia, dateOfBirth };
  expect(profileBody(stored, {}).attributes).toEqual({ ...sent, postalCode: null });
});

// A null day becomes 0 and voids the whole date. Eighteen years before 29 February 2028 there was
// no 29th, so the limit falls on the 28th; the picker opens there because today is later than
// that. A date from 1990 lies between the limits, 1906 and 2010, and is kept.
test('a birth date needs all its parts, and the picker opens within its limits', () => {
  expect(birthDateOf({ birthYear: '1990', birthMonth: '05', birthDay: null })).toBeUndefined();
  const leapDay = { year: 2028, month: 2, day: 29 };
  expect(pickerRange(leapDay, 18).first).toEqual({ year: 2010, month: 2, day: 28 });
  expect(pickerRange(leapDay, 18, birthDateOf(mia)).first).toEqual({
    year: 1990,
    month: 3,
    day: 7,
  });
});

// Opening the day list keeps the day of a stored entry but clears that of an added one, and a new
// month clears the day of either. One incomplete entry is enough to get nothing for the whole
// list.
test('anniversaries are saved only when each has a name, a month and a day of that month', () => {
  const [stored] = entriesOf([wedding]);
  const added = pick(pick({ ...blankEntry, name: 'Wedding' }, 'month', 2), 'day', daysIn(2));
  expect(anniversariesOf([toggleList(stored, 'day'), added])).toEqual([wedding, wedding]);
  for (const entry of [
    pick(stored, 'month', 4),
    toggleList(added, 'day'),
    { ...added, name: ' ' },
  ]) {
    expect(anniversariesOf([stored, entry])).toBeUndefined();
  }
});

test('subscriptions go by groups where the country says so, and each group is changed by itself', () => {
  const plain = { emailGroups: ['e'], smsGroups: ['a', 'b'] };
  const grouped = {
    ...plain,
    isEmailPrefGroupSubscription: true,
    defaultSubscriptionToSMSGroup: true,
  };
  // Has a flag but no groups for e-mail, and a group but no flag for SMS, so the two sets of rules
  // must give opposite answers.
  const reply = { subscriptions: { email: { subscribed: true }, sms: { groups: [{ id: 'b' }] } } };
  expect(getBrazeSubscriptionsStatus(reply, plain)).toEqual({ email: true, sms: false });
  expect(getBrazeSubscriptionsStatus(reply, grouped)).toEqual({ email: false, sms: true });
  expect(getBrazeSubscriptionsStatus({}, plain)).toBeUndefined();
  expect(changesFor('email', plain)).toEqual([{ kind: 'email' }]);
  // The first change, skipped here, is the e-mail state itself; the groups follow with e-mail
  // before SMS.
  expect(changesFor('marketing', grouped).slice(1)).toEqual(
    ['e', 'a', 'b'].map((id) => ({ kind: 'group', id })),
  );
});
