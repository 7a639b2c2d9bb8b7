/*
 * Checks the finished country records for settings that compile one by one but do not fit
 * together, or do not fit the country. The first block runs once per country and holds its record
 * against sample input written for it. The table further down states rules between fields and
 * tries each on all countries at once. The deep-link test also loads the build configuration,
 * where the app's schemes are set.
 */
import type { CountryCode } from '@/config/keys';
import { initialState, type TenantRecord } from '@/config/tenants';

interface Sample {
  phone: [good: string, bad: string];
  postcode: [good: string, bad: string];
  /** First name, last name, an address line, and the name of a saved address. */
  texts: [string, string, string, string];
}

/**
 * The type makes a country without samples a compile error. The bad values are near misses: the
 * Thai 0212345678 has the right length but a wrong second digit, the Canadian 416555019 is one
 * digit short.
 */
const samples: Record<CountryCode, Sample> = {
  in: {
    phone: ['6123456789', '5123456789'],
    postcode: ['110001', '1100'],
    texts: ['Priya', "D'Souza", '12/4 M.G. Road', 'Home'],
  },
  au: {
    phone: ['0412345678', '0312345678'],
    postcode: ['2000', '20000'],
    texts: ['Mia', 'Smith-Lee', '1 George St', 'Work'],
  },
  ca: {
    phone: ['4165550199', '416555019'],
    postcode: ['K1A 0B1', 'K1A 0B'],
    texts: ['Zoé', 'Côté', '10 rue Crémazie', 'Été'],
  },
  za: {
    phone: ['0821234567', '0121234567'],
    postcode: ['0001', '0000'],
    texts: ['Anneké', 'van der Merwe', '12 Main Road', 'Home'],
  },
  jp: {
    phone: ['09012345678', '9012345678'],
    postcode: ['100-0001', '100-001'],
    texts: ['花子', '𠮷﨑', '佐々木１−２−３　ビル4階', '母　実家'],
  },
  th: {
    phone: ['0812345678', '0212345678'],
    postcode: ['10110', '01011'],
    texts: ['สมชาย', 'ใจดี', 'ถนนสุขุมวิท 55', 'บ้าน'],
  },
};

describe.each(Object.keys(samples) as CountryCode[])('%s', (country) => {
  const record = initialState[country];
  const { accountSettings, address, cart, coupons } = record.componentOptions.app;
  const { checkout } = record.componentOptions;
  const { phone, postcode, texts } = samples[country];

  test('takes the phone numbers of its own customers', () => {
    expect(phone.map((number) => checkout.phoneNumberRegExp.test(number))).toEqual([true, false]);
    expect(phone[0]).toHaveLength(checkout.phoneNumberLength);
  });

  test('takes its own postcodes, in the address form and in personal information', () => {
    const { addressPostalCodeRegex } = record;
    expect(postcode.map((code) => addressPostalCodeRegex.test(code))).toEqual([true, false]);
    // The limit has to leave room for separators: K1A 0B1 takes 7 characters, 100-0001 takes 8.
    expect(postcode[0].length).toBeLessThanOrEqual(address.postalCodeLength);
    // Countries without the account's postcode field end here: their account expression and length
    // need not fit.
    if (!accountSettings.showPostalCodeField) return;
    expect(accountSettings.postalCodeRegEx.test(postcode[0])).toBe(true);
    expect(postcode[0].length).toBeLessThanOrEqual(accountSettings.postalCodeLength);
  });

  test('takes names and addresses in its own letters', () => {
    const { firstNameRegex, nameRegexAU, addressRegex, AccountNameRegex, occasionRegex } = record;
    const [firstName, lastName, line, place] = texts;
    expect(firstNameRegex.test(firstName)).toBe(true);
    // The Japanese last name starts with a character beyond the 16-bit range. It fills two code
    // units, so an expression that lists single units can refuse it.
    expect(nameRegexAU.test(lastName)).toBe(true);
    expect([line, '8-2-293/82', 'Unit 12-14'].every((each) => addressRegex.test(each))).toBe(true);
    expect(AccountNameRegex.test(place)).toBe(true);
    // Upper case brings in letters that the sample lacks: Été becomes ÉTÉ 12.
    expect(occasionRegex.test(`${place} 12`.toUpperCase())).toBe(true);
    expect(firstNameRegex.test('<b>')).toBe(false);
  });

  test('writes amounts in its currency', () => {
    const { currencyConversionFactor, currencyFormat, currencyShortName } = record;
    const money = new Intl.NumberFormat(currencyFormat, {
      style: 'currency',
      currency: currencyShortName,
    });
    // Intl knows the decimals of a currency, and ten to that power is its number of minor units.
    // Baht has 2, which gives 100; yen has 0, which gives 1.
    expect(10 ** (money.resolvedOptions().maximumFractionDigits ?? 0)).toBe(
      currencyConversionFactor,
    );
  });

  test('has the phone open the app for the links of its campaigns', async () => {
    // The configuration exports a finished object, so the tenant code has to be in place before
    // the import. Without a fresh module registry, the second country would get the first one's
    // cached build.
    jest.resetModules();
    jest.replaceProperty(process, 'env', { ...process.env, TENANT_CODE: country });
    const { default: build } = await import('../../../app.config');
    jest.restoreAllMocks();
    const { androidUriScheme, iOSUriScheme, internalDeeplink } = record.deeplink;
    // The configuration may give one scheme or a list, and flat turns both into a list. Schemes
    // beyond the three expected ones are allowed.
    const opened = [build.scheme].flat().map((scheme) => `${scheme}://`);
    expect(opened).toEqual(
      expect.arrayContaining([androidUriScheme, iOSUriScheme, internalDeeplink]),
    );
  });

  test('holds the options of cart and coupons whole: their readers ask for the groups', () => {
    const { cart: allOfCart, coupons: allOfCoupons } = initialState.au.componentOptions.app;
    // Australia is the yardstick. An option is missing only when undefined, so false and 0 pass.
    // What Australia itself leaves undefined is skipped, and nested groups are not looked into.
    const missing = (group: object, all: object) =>
      Object.entries(all).filter(
        ([option, value]) =>
          value !== undefined && (group as Record<string, unknown>)[option] === undefined,
      );
    expect([...missing(cart, allOfCart), ...missing(coupons, allOfCoupons)]).toEqual([]);
  });
});

const clocks = [
  'timeFormat',
  'timeFormatcaps',
  'pastOrderTimeFormat',
  'orderTrackingtimeFormat',
  'orderTrackingDateTimeFormat',
  'startTimeFormat',
] as const;

// Each function returns true for a record that obeys its rule. Several are implications: where the
// first setting is off, the rule holds without looking further. A 24-hour clock needs HH in all
// the listed formats, a 12-hour clock in none. Dates are compared by their first five characters,
// DD/MM for Thailand's DD/MM/YYYY. A step with progressIndex 0 still needs a title, as the check
// is for undefined.
test.each<[string, (record: TenantRecord) => boolean]>([
  [
    'writes all times on the same clock',
    (record) =>
      clocks.every((format) => record[format].includes('HH') === record.is24HoursFormatEnabled),
  ],
  [
    'puts day, month and year of numeric dates in one order, wherever an order or offer has them',
    ({ promoDateFormat, componentOptions: { app } }) =>
      promoDateFormat.slice(0, 5) === app.scheduledDelivery.dateFormat.slice(0, 5),
  ],
  [
    'starts in a language that it offers',
    ({ basic: { allowedLanguages, defaultLanguage } }) =>
      allowedLanguages.some(({ key }) => key === undefined || key === defaultLanguage.key),
  ],
  [
    'offers dine-in where it is served',
    ({ basic, isDineInDispositionOptionEnabled }) =>
      basic.allowedServices.includes('dine-in') === isDineInDispositionOptionEnabled,
  ],
  [
    'has a headline for each step of a delivery, of its own or from the CMS',
    ({ componentOptions, deliveryOrderStatus }) =>
      componentOptions.app.deliveryTracking.fetchContentfulData ||
      Object.values(deliveryOrderStatus).every(
        ({ progressIndex, title }) => progressIndex === undefined || title,
      ),
  ],
  [
    'has the time of arrival computed in some state, where it shows no other',
    ({ deliveryOrderStatus, shouldCalculateEstimatedDeliveryTime }) =>
      !shouldCalculateEstimatedDeliveryTime ||
      Object.values(deliveryOrderStatus).some((state) => state.showEsimatedArrival),
  ],
  [
    "shows how to reach the courier service's riders, where it delivers",
    ({ deliveryOrderStatus, isUberServiceableEnabled }) =>
      !isUberServiceableEnabled ||
      Object.values(deliveryOrderStatus).some((state) => state.displayUberContactCard),
  ],
  [
    'leads to offers: the promos tab of the missions programme has none',
    ({ componentOptions: { app } }) =>
      !(app.home.showZALoyaltyRewards && app.cart.navigateToPromosTab),
  ],
  [
    'leads to the rankings: the second layout of More has no way there',
    ({ componentOptions, showAllRanking }) =>
      !(showAllRanking && componentOptions.more.showMorePageUIV2Changes),
  ],
  [
    'lists saved cards in the account: those of the Japanese gateway are known at checkout alone',
    ({ componentOptions: { app, payment } }) =>
      !(app.account.showMyPaymentMethods && payment.paymentProvider === 'japanpayments'),
  ],
])('every country %s', (_rule, holds) => {
  const others = Object.entries(initialState).filter(([, record]) => !holds(record));
  // Comparing names instead of a boolean makes a failure list the countries that break the rule.
  expect(others.map(([country]) => country)).toEqual([]);
});
