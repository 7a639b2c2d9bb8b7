/*
 * Runs events through the service and its catalogue against the platform's kits, and compares the
 * calls that the recorder kept with those expected. Before each test the record is cleared and the
 * kits of the table are registered and chosen; a test that needs fewer providers calls allow
 * again. The reports made with logEvent are not awaited, so the tests read the calls after
 * dispatched, mostly through received. The service is one object for the whole module and keeps
 * its state from one test to the next.
 */
import environment from '@/config/environment';
import {
  appsFlyer,
  branchAnalytics,
  EventType,
  googleAnalytics,
  mParticle,
} from '@/platform/analyticsKits';
import * as dialog from '@/platform/dialog';
import { marketing, setMarketingAllowed } from '@/platform/marketing';
import { clearRecordedCalls, recordedCalls } from '@/platform/recorder';
import { sessionRecording } from '@/platform/sessionRecording';
import { settle } from '@/store/testing/testStore';

import { logEvent } from '../events/logEvent';

import AnalyticsService from './AnalyticsService';

/**
 * Braze and EnhancedBraze share one kit, so an event that both of them take shows up as two
 * marketing calls.
 */
const kits: Record<string, unknown> = {
  GA4: googleAnalytics,
  Braze: marketing,
  EnhancedBraze: marketing,
  MParticle: mParticle,
  Branch: branchAnalytics,
  AppFlyer: appsFlyer,
  FullStory: sessionRecording,
};

function allow(...names: string[]): void {
  AnalyticsService.registerAnalyticsProviders(names.map((name) => ({ [name]: () => kits[name] })));
  // Registering replaces the manager under a name but removes no other, so it is this list that
  // narrows who receives events.
  AnalyticsService.defaultAnalyticsProviders = names;
}

/** Events go out in turns, so one that nobody knows comes after all before it. */
async function dispatched(): Promise<void> {
  // No manager finds an entry for this key, so no kit is called, yet the loop still spends one
  // turn on each provider that has a manager.
  await AnalyticsService.registerEvent('none');
  // registerEvent completes without waiting for the calls that it has started, so these need time
  // of their own.
  await settle();
}

/** What the kits were asked to do, as "facility call" with its arguments. */
async function received(): Promise<[string, ...unknown[]][]> {
  await dispatched();
  return recordedCalls().map(({ facility, call, details }) => [`${facility} ${call}`, ...details]);
}

beforeEach(() => {
  clearRecordedCalls();
  setMarketingAllowed(true);
  allow(...Object.keys(kits));
});

test('each provider gets its own form of an event', async () => {
  const items = [{ item_id: 'i1', item_name: 'Cola', item_list_name: 'Drinks' }];
  logEvent('logAddToCart', {
    '%currency%': 'AUD',
    '%value%': 4.5,
    '%items%': items,
    '%item_id%': 'i1',
    '%item_name%': 'Cola',
    '%quantity%': 2,
    '%fullstoryItems%': items,
  });
  const calls = await received();

  // A placeholder that is a field's whole value is replaced by the parameter itself, so the items
  // arrive as an array and not as text. This payload must match in full, while objectContaining
  // below leaves other fields open.
  expect(calls).toContainEqual([
    'GA4 logEvent',
    'add_to_cart',
    { currency: 'AUD', value: 4.5, items },
  ]);
  expect(calls).toContainEqual([
    'marketing logCustomEvent',
    'add_to_cart',
    { product_name: 'Cola', quantity: 2, price: 4.5 },
  ]);
  // The table in mParticleKinds gives logAddToCart its action, AddToCart, where the payload has
  // none; the kit is expected to get it as 1.
  expect(calls).toContainEqual([
    'MParticle logCommerceEvent',
    expect.objectContaining({
      productActionType: 1,
      products: [expect.objectContaining({ name: 'Cola', sku: 'i1', price: 4.5, quantity: 2 })],
    }),
  ]);
  expect(calls).toContainEqual([
    'Branch logEvent',
    'ADD_TO_CART',
    [
      expect.objectContaining({
        canonicalIdentifier: '/products/i1',
        contentMetadata: expect.objectContaining({ quantity: 1, price: 4.5 }),
        customMetadata: expect.objectContaining({ index: '-1' }),
      }),
    ],
    { alias: 'AddToCart | Drinks' },
  ]);
  expect(calls).toContainEqual([
    'AppFlyer logEvent',
    'af_add_to_cart',
    expect.objectContaining({ af_content_id: 'Cola', af_quantity: 2 }),
  ]);
  expect(calls).toContainEqual([
    'sessionRecording event',
    'add_to_cart',
    expect.objectContaining({ products: items }),
  ]);
});

test('events reach nobody before a choice of providers, nor after consent is withdrawn', async () => {
  // Withdrawal stores an empty list, which the setter itself would refuse. registerEvent treats it
  // like a list that was never set and returns before it loads the catalogue; the managers stay
  // registered.
  AnalyticsService.deregisterAnalyticsProviders();
  logEvent('transactionFail', { '%errorMessage%': 'No funds' });
  expect(await received()).toEqual([]);
  expect(AnalyticsService.defaultAnalyticsProviders).toEqual([]);
});

test('empty choices of providers are refused and leave the former one', () => {
  const before = AnalyticsService.defaultAnalyticsProviders;
  expect(() => AnalyticsService.registerAnalyticsProviders([])).toThrow(
    'analyticsProviders must not be empty',
  );
  expect(() => (AnalyticsService.defaultAnalyticsProviders = [])).toThrow(
    'defaultAnalyticsProviders must not be empty',
  );
  // The same array must still be there, not an equal one: both checks throw before anything is
  // stored.
  expect(AnalyticsService.defaultAnalyticsProviders).toBe(before);
});

test("one provider's trouble is not the others'", async () => {
  AnalyticsService.registerAnalyticsProviders([
    {
      // The kit is fetched while the event is handled, not at registration, so this error arises
      // inside registerEvent, which catches it and goes on to the next provider.
      GA4: () => {
        throw new Error('The kit is gone');
      },
    },
  ]);
  // The two Braze managers copy the parameters through JSON, which throws on a circular value.
  // Both marketing calls expected below therefore belong to the second event.
  const circular: Record<string, unknown> = {};
  circular.self = circular;

  await expect(
    AnalyticsService.registerEvent('logAddShippingInfo', { '%items%': circular }),
  ).resolves.toBe('logAddShippingInfo');
  logEvent('embeddedErrorMessage', { '%errorMessage%': 'Closed' });
  const calls = await received();

  expect(calls.map(([call]) => call)).toEqual([
    'marketing logCustomEvent',
    'marketing logCustomEvent',
    'MParticle logEvent',
    'sessionRecording event',
  ]);
});

test('an event can spare a provider', async () => {
  // 'Facebook' has no manager, so it is stored as undefined and skipped. FullStory has one, but
  // its name is among the excluded, which leaves GA4.
  allow('GA4', 'Facebook', 'FullStory');
  logEvent(
    'transactionFail',
    { '%errorMessage%': 'No funds' },
    { excludeProviders: ['FullStory'] },
  );
  expect((await received()).map(([call]) => call)).toEqual(['GA4 logEvent']);
});

test('mParticle gets events that do not say of what kind they are', async () => {
  allow('EnhancedBraze', 'MParticle');
  logEvent('signInStart', { '%platform%': 'app' });
  // The marketing payload stays empty because complete() fills an eventType field but never
  // creates one. withKind does create it, so mParticle gets EventType.Other, which is 8 here.
  expect(await received()).toEqual([
    ['marketing logCustomEvent', 'signInStart', {}],
    ['MParticle logEvent', 'signInStart', 8, { eventType: 8 }],
  ]);

  clearRecordedCalls();
  allow('MParticle');
  logEvent('trackOrder');
  logEvent('loginStart', { '%eventType%': EventType.UserContent });
  logEvent('remove_multiple_from_cart', { '%items%': [{ item_sku: 'a' }, { item_sku: 'b' }] });
  // The caller's type 5 wins, since withKind adds only what is missing. The two removed items make
  // one commerce event, not two, with action 2 for RemoveFromCart.
  expect(await received()).toEqual([
    ['MParticle logEvent', 'trackOrder', 8, { eventType: 8 }],
    ['MParticle logEvent', 'loginStart', 5, expect.anything()],
    ['MParticle logCommerceEvent', expect.objectContaining({ productActionType: 2 })],
  ]);
});

test('an event with a place for its type says one', async () => {
  allow('EnhancedBraze');
  logEvent('orderNow');
  // Unlike signInStart above, this entry has an eventType field. Where no parameter fills it,
  // replaceInline leaves it undefined, and complete() then puts Other in its place.
  expect(await received()).toEqual([
    ['marketing logCustomEvent', 'orderNow', { eventType: EventType.Other }],
  ]);
});

test('the marketing platform keeps what an event tells of the customer', async () => {
  allow('Braze');
  logEvent('localisationFinish', { '%city%': 'Perth', '%state%': 'WA', '%storeID%': '7' });
  // The function for user attributes is started after those for the event, so the attributes
  // follow it. '%state%' arrives as province, and franchiseName, which has no parameter here, is
  // still set, to undefined.
  expect(await received()).toEqual([
    ['marketing logCustomEvent', 'localisationFinish', expect.objectContaining({ city: 'Perth' })],
    ['marketing setHomeCity', 'Perth'],
    ['marketing setCustomUserAttribute', 'storeID', '7'],
    ['marketing setCustomUserAttribute', 'province', 'WA'],
    ['marketing setCustomUserAttribute', 'franchiseName', undefined],
  ]);
});

describe('identities', () => {
  // The empty last name must not reach mParticle: the first test below expects attributes for
  // FirstName and Email only.
  const attributes = { FirstName: 'Mia', LastName: '', Email: 'mia@vyn.example' };

  test('mParticle signs a customer in before it learns more about them', async () => {
    logEvent('changeUser', {
      '%userId%': 'c1',
      '%customerId%': 'c1',
      '%email%': 'mia@vyn.example',
      '%userAttributes%': attributes,
    });
    const calls = await received();
    // The order counts: the attributes are set on user 'c1', so the login has to come first.
    expect(calls.filter(([call]) => call.startsWith('MParticle'))).toEqual([
      ['MParticle login', { customerId: 'c1', email: 'mia@vyn.example' }],
      ['MParticle setUserAttribute', 'c1', '$FirstName', 'Mia'],
      ['MParticle setUserAttribute', 'c1', 'Email', 'mia@vyn.example'],
    ]);
    expect(calls).toContainEqual(['GA4 setUserId', 'c1']);
    expect(calls).toContainEqual(['marketing changeUser', 'c1']);
    expect(calls).toContainEqual(['marketing setFirstName', 'Mia']);
  });

  // These are the values that isKnown turns down: the 'NA' sent for unknown values, an empty text
  // and nothing at all.
  test.each(['NA', '', undefined])('nobody becomes the user %p', async (id) => {
    logEvent('changeUser', {
      '%userId%': id,
      '%customerId%': id,
      '%userAttributes%': attributes,
    });
    // This event spells its placeholder '%userID%', the one above '%userId%'. Parameters are
    // looked up by the exact text, so the two are not interchangeable.
    logEvent('completeRegistration', { '%userID%': id, '%loginMethod%': 'email' });
    // Keeps logins, user changes and setters other than setUserId: 'marketing setFirstName' would
    // be caught, while 'GA4 setUserId' passes unnoticed.
    const identified = (await received()).filter(([call]) =>
      /login|changeUser|set(?!UserId)/i.test(call),
    );
    expect(identified).toEqual([]);
  });

  test('a sign-out ends the session of the last customer', async () => {
    logEvent('logout');
    // The full list is compared, so no other kit may hear of the sign-out. GA4 comes first because
    // providers are served in the order of their registration in allow.
    expect(await received()).toEqual([['GA4 setUserId', null], ['MParticle logout']]);
  });

  test('a birthday in January of a phone that counts months from 0 arrives', async () => {
    allow('EnhancedBraze');
    // Month 0 is falsy, so a check for truth such as the one in pickSet would lose January; the
    // test needs a check for presence.
    logEvent('setDateOfBirth', { '%year%': 1990, '%month%': 0, '%day%': 12 });
    expect(await received()).toEqual([['marketing setDateOfBirth', 1990, 0, 12]]);
  });
});

test('the data layer takes parameters within texts', async () => {
  const pushed: unknown[] = [];
  // The data layer is not in the table of kits, so it is registered by hand with an array that
  // collects what is pushed.
  AnalyticsService.registerAnalyticsProviders([
    { GTM: () => ({ push: (payload: unknown) => pushed.push(payload) }) },
  ]);
  AnalyticsService.defaultAnalyticsProviders = ['GTM'];
  logEvent('virtualPageView', { '%pageTitle%': 'The "Big" menu', '%event%': 'view' });
  logEvent('virtualPageView');
  await dispatched();
  // The quotes are escaped before they go into the JSON text, or parsing it would fail.
  // Placeholders without a parameter stay as texts here, where replaceInline would give undefined.
  expect(pushed).toEqual([
    { event: 'view', pageUrl: '%pageUrl%', pageTitle: 'Vyn - The "Big" menu' },
    { event: '%event%', pageUrl: '%pageUrl%', pageTitle: 'Vyn - %pageTitle%' },
  ]);
});

test('developers see what is sent to the providers that they name', async () => {
  const shown = jest.spyOn(dialog, 'showMessage').mockImplementation();
  // The setting is compared in lower case, so 'GA4' selects the tag 'ga4' and no other provider's.
  environment.envVars = { analyticsDebugFlag: 'yes', debugAnalyticsProviders: 'GA4' };
  logEvent('userSearch', { '%searchTerm%': 'cola', '%resultsFound%': 3 });
  logEvent('logout');
  // The flag is read when an alert is due, not when the event is reported, so both events must be
  // through before it is switched off.
  await dispatched();
  environment.envVars = { analyticsDebugFlag: 'no' };
  logEvent('userSearch');
  await dispatched();
  // The sign-out appears under the name that GA4 gets, setUserId, and without a payload line. The
  // last search adds nothing, as 'no' is neither true nor 'yes'.
  expect(shown.mock.calls).toEqual([
    ['Provider: GA4: \nEvent Name: userSearch\nPayload:  {"searchTerm":"cola","resultsFound":3}'],
    ['Provider: GA4: \nEvent Name: setUserId'],
  ]);
});
