/*
 * Checks the three sources of the tenant record: the built-in record of a country, remote flags
 * laid over it, and the settings that the back end sends. The tests go through a real store and
 * its subsystem, so they cover reducers and sagas together. `start` chooses a country first,
 * because the later steps change a record that must already be there.
 */
import { fakeBackend, type FakeAnswer } from '@/api/testing/fakeBackend';
import environment from '@/config/environment';
import { nativeConfigHolder } from '@/config/reader';
import { initialState } from '@/config/tenants';
import {
  getTenantConfig,
  getTenantConfigUpdate,
  promosandrewards,
  tenantConfigHarnessSuccess,
  tenantValue,
} from '@/store/tenant';
import { settle, testStore } from '@/store/testing/testStore';

import { shellSubsystem } from '../store';

/**
 * `tenant` is a function so that each call reads the present state; a value taken here would stay
 * at the record of the start.
 */
function start(country = 'au') {
  environment.envVars = { oloApiBaseUrl: 'https://olo.example/' };
  const app = testStore([shellSubsystem]);
  const tenant = () => app.store.getState().tenantReducer;
  app.store.dispatch(getTenantConfig(country));
  return { ...app, tenant };
}

describe('the country', () => {
  // The unknown 'xx' leaves `tenantId` unset, yet `loading` turns true. Choosing 'au' afterwards
  // on the same store shows that the failed choice blocks nothing.
  test('brings its record; one that nobody knows changes nothing but the bookkeeping', () => {
    const { store, tenant } = start('xx');
    expect(tenant()).toMatchObject({ imageVersion: '1.0.0', loading: true, error: false });
    expect(tenant().tenantId).toBeUndefined();

    store.dispatch(getTenantConfig('au'));
    expect(tenant().analyticsProviders.mobile).toEqual(['MParticle', 'FullStory']);
    expect(tenant().componentOptions.app.cart.callCreateOrder).toBe(true);
  });

  // Choosing the same country again clears the mark for 'au' but keeps it for 'in', so the two
  // must not be treated alike.
  test.each([
    ['au', false],
    ['in', true],
  ])('%s, chosen again, leaves the way back to the promos at %s', (country, remembered) => {
    const { store, tenant } = start(country);
    store.dispatch(promosandrewards(true));
    store.dispatch(getTenantConfig(country));
    expect(tenant().isNavigateFromPromos).toBe(remembered);
  });
});

describe('remote flags', () => {
  const path = 'componentOptions.app.cart.showCartBottomToast';

  test('change one value, leave its neighbours and the earlier state, and give it back', () => {
    const { store, tenant } = start();
    // Kept to show below that the reducer copies along the path instead of writing into the old
    // state or into the shared `initialState`, which would leak into other stores.
    const before = tenant();
    store.dispatch(tenantConfigHarnessSuccess({ [path]: false, isHarnessInvoked: true }));

    expect(tenant().isHarnessInvoked).toBe(true);
    expect(tenant().componentOptions).toEqual({
      ...before.componentOptions,
      app: {
        ...before.componentOptions.app,
        cart: { ...before.componentOptions.app.cart, showCartBottomToast: false },
      },
    });
    expect(before.componentOptions.app.cart.showCartBottomToast).toBe(true);
    expect(initialState.au.componentOptions.app.cart.showCartBottomToast).toBe(true);

    // Null withdraws the flag. The fallback given to `tenantValue` is false, so a result of true
    // can only come from the record's own value.
    store.dispatch(tenantConfigHarnessSuccess({ [path]: null }));
    expect(tenantValue(tenant(), path, false)).toBe(true);
  });

  // Three kinds of bad flags: paths that lead into prototypes, a text where the record holds a
  // whole object, and '(', which is no valid regular expression. The record's options must come
  // out equal to what they were.
  test('that name no place of the record harm nothing', () => {
    const { store, tenant } = start();
    const { componentOptions } = tenant();
    const hostile = ['__proto__', 'constructor.prototype', 'componentOptions.__proto__'];
    store.dispatch(
      tenantConfigHarnessSuccess({
        ...Object.fromEntries(hostile.map((place) => [`${place}.polluted`, true])),
        'componentOptions.app.cart': 'off',
        'componentOptions.checkout.phoneNumberRegExp': '(',
      }),
    );
    // A fresh object would show the property if a path had reached `Object.prototype`.
    expect(({} as Record<string, unknown>).polluted).toBeUndefined();
    expect(tenant().componentOptions).toEqual(componentOptions);
  });

  // JSON has no regular expressions, so the flag arrives as '^04' and has to be turned into /^04/
  // for the record.
  test('hold expressions as texts', () => {
    const { store, tenant } = start();
    store.dispatch(
      tenantConfigHarnessSuccess({ 'componentOptions.checkout.phoneNumberRegExp': '^04' }),
    );
    expect(tenant().componentOptions.checkout.phoneNumberRegExp).toEqual(/^04/);
  });
});

describe('the settings of the back end', () => {
  // `before` is taken after the country's record is in place and before the reply, so it is what a
  // failed update must leave behind.
  async function update(country: 'au' | 'in', answer: FakeAnswer) {
    const app = start(country);
    const before = app.tenant();
    const sent = fakeBackend(() => answer);
    const updated = jest.fn();
    app.store.dispatch(
      getTenantConfigUpdate({
        tenantId: before.tenantId,
        platform: 'ios',
        country,
        appUpdateConfigSuccessCallback: updated,
      }),
    );
    await settle(5);
    return { ...app, before, request: sent[0], updated };
  }

  // The reply's lower-case names land on other names in the record: `imageversion` becomes
  // `imageVersion`, and `eventcode` becomes `event.eventCode`. The false that was sent must
  // survive, while settings missing from the reply get defaults, such as '10' for
  // `storelocatormaxreturncount`.
  test('are asked for the tenant and written over the record, with defaults for the rest', async () => {
    const body = { imageversion: '7', mobilecontactlessdeliveryenabled: false, eventcode: 'E1' };
    const { before, request, tenant, updated } = await update('in', { body });
    expect(request.url).toBe('https://olo.example/v1/configuration');
    expect(request.headers['x-tenant-id']).toBe(before.tenantId);
    expect(tenant()).toMatchObject({
      imageVersion: '7',
      mobilecontactlessdeliveryenabled: false,
      storelocatormaxreturncount: '10',
      maxNoOfVoucher: 1,
      event: { eventCode: 'E1' },
      loading: false,
      error: false,
    });
    // The image version is also written deep into `authoredContent`, and its neighbour there must
    // stay.
    const { authoredContent } = tenant();
    expect(authoredContent.appUpdate.minSupportedVersion).toEqual({ imageVersion: '7' });
    expect(authoredContent.supporteddispositions).toEqual(
      before.authoredContent.supporteddispositions,
    );
    expect(updated).toHaveBeenCalledWith(true);
  });

  // Two of the failures carry `imageversion` '9', which must not reach the record. A 304 counts as
  // a failure here, because the saga accepts only 200 to 299. Apart from `loading` and `error`
  // nothing changes, no error code is set, and the callback stays silent.
  test.each<[string, FakeAnswer]>([
    ['an error with a body', { status: 500, body: { imageversion: '9', errorCode: 'X' } }],
    ['an error that names itself', { status: 400, body: { error: 'no', imageversion: '9' } }],
    ['a redirect', { status: 304 }],
    ['no connection', { answers: 'none' }],
  ])('stay as they are after %s, and nobody is bothered', async (_case, answer) => {
    const { before, store, tenant, updated } = await update('au', answer);
    expect(tenant()).toEqual({ ...before, loading: false, error: true });
    expect(store.getState().errorReducer.errorCode).toBeUndefined();
    expect(updated).not.toHaveBeenCalled();
  });

  // The name comes from the native configuration, not from the reply, whose body is empty here.
  // Null keeps the built-in name, a text is taken as it is, and a list is searched by language:
  // 'fr-CA' gives 'B'.
  test('name the menu in the language of the app, and never take its name away', async () => {
    const named = (names: unknown) =>
      nativeConfigHolder.setEnvConfigs({
        responseStr: JSON.stringify({ GENERIC_MENU_NAME: names, OTHER: '1' }),
      });
    // Each call starts a new store, so a name from the step before cannot carry over; `named` has
    // to run first.
    const menuName = async () => (await update('au', { body: {} })).tenant().genericMenuName;

    named(null);
    expect(await menuName()).toBe(initialState.au.genericMenuName);
    named('Menu-Generic');
    expect(await menuName()).toBe('Menu-Generic');
    named([
      { lang: 'en-CA', value: 'A' },
      { lang: 'fr-CA', value: 'B' },
    ]);
    expect(await menuName()).toBe('A');
    environment.language = 'fr-CA';
    expect(await menuName()).toBe('B');
  });
});
