/*
 * Tests the content subsystem through a real store and a fake CMS client. Each test dispatches an
 * action, waits with `settle` until the sagas are done, and then looks at the state or at the
 * query the client received. The cases cover the choice of the home page, failed requests, the
 * refresh of single entries, and the small keyed pages.
 */
import environment from '@/config/environment';
import type { CmsEntry } from '@/records/cms';
import { CONTENTFUL_ENTRY } from '@/store/actionTypes';
import { setUserParams } from '@/store/appState';
import { settle, testStore } from '@/store/testing/testStore';

import { getContentCall, getDynamicMenuAlertContent } from './home/actions';
import { contentfulActions } from './keyedPages/slice';
import { getContentCall as getMarketConfig } from './marketConfig/getContentCall';
import { needsHomeScreenRefresh, needsMoreScreenRefresh } from './refresh/changes';
import { contentSubsystem } from './store';

/**
 * The default type "block" has no links that count as its parts, so such an entry is matched by
 * its own id only.
 */
const entry = (id: string, type = 'block', fields: Record<string, unknown> = {}): CmsEntry => ({
  sys: { id, contentType: { sys: { id: type } } },
  fields,
});

/** A CMS client that answers with the given entries, or with what they reject with. */
const cms = (answer: CmsEntry[] | Error | undefined) => {
  // An error rejects the request, an empty list answers with no items, and undefined passes
  // through as no answer at all.
  const getEntries = jest.fn(async () => {
    if (answer instanceof Error) throw answer;
    return answer && { items: answer };
  });
  return { getEntries } as unknown as { getEntries: jest.Mock };
};

/**
 * The locale "xx" is there to be overwritten: the first test expects the app's language in the
 * query.
 */
const askHome = (client: unknown, userParams = { loggedIn: false, localized: false }) =>
  getContentCall({ object: client as never, contentFull: { locale: 'xx' }, userParams });

beforeEach(() => {
  // Set anew for each test, since the expected queries contain this language.
  environment.envVars = { language: 'th-TH' };
});

// Each row gives the kind of user, the list meant for that user, and the list that steps in when
// the first is missing.
test.each([
  [true, true, 'localizedAuthenticated', 'nonlocalizedauthenticated'],
  [true, false, 'nonlocalizedauthenticated', 'localizedAuthenticated'],
  [false, true, 'localizedguest', 'nonlocalizedguest'],
  [false, false, 'nonlocalizedguest', 'localizedguest'],
])('signed in %s, with a store %s: the home page is "%s", or else "%s"', async (...kind) => {
  const [loggedIn, localized, own, next] = kind;
  const { store } = testStore([contentSubsystem]);
  const others = ['nonlocalizedguest', 'localizedguest', 'localizedAuthenticated'];
  // Each list holds one entry named after the list, so the id in the store tells which list was
  // chosen.
  const lists = Object.fromEntries([...others, own, next].map((name) => [name, [entry(name)]]));
  const page = entry('page', 'landingPage', { ...lists, smartBanner: {} });
  const client = cms([page]);
  store.dispatch(askHome(client, { loggedIn, localized }));
  await settle();
  expect(client.getEntries).toHaveBeenCalledWith({ locale: 'th-TH' });
  expect(store.getState().contentReducer).toMatchObject({
    response: { rootSysId: 'page', homeContentfulResp: [entry(own)], smartBanner: null },
    isContentfulLoading: false,
  });

  // The same page without the user's own list must lead to the second choice.
  const spoilt = entry('page', 'landingPage', { ...lists, [own]: undefined });
  store.dispatch(askHome(cms([spoilt]), { loggedIn, localized }));
  await settle();
  expect(store.getState().contentReducer.response.homeContentfulResp).toEqual([entry(next)]);
});

test('a request that fails, or an empty answer, leaves the last good content', async () => {
  const { store } = testStore([contentSubsystem]);
  const home = () => store.getState().contentReducer;
  // An empty component list is still good content, because the page entry itself exists.
  store.dispatch(askHome(cms([entry('page', 'landingPage', { nonlocalizedguest: [] })])));
  await settle();
  const good = home().response;
  expect(good.rootSysId).toBe('page');

  // A rejected request, an answer without items and no answer must all end alike. For the home
  // page an empty answer is a failure, unlike for the market configuration below.
  for (const answer of [new Error('offline'), [], undefined]) {
    store.dispatch(askHome(cms(answer)));
    // Checked before `settle`, because the flag goes up with the dispatch and comes down with the
    // failure.
    expect(home().isContentfulLoading).toBe(true);
    await settle();
    expect(home()).toMatchObject({ response: good, error: true, isContentfulLoading: false });
  }

  // The alert shares the home slice, so its success also clears the error that the loop left
  // behind.
  store.dispatch(
    getDynamicMenuAlertContent({ object: cms([entry('a')]) as never, contentFull: {} }),
  );
  await settle();
  expect(home()).toMatchObject({ dynamicMenuAlertData: { items: [entry('a')] }, error: false });
});

test('a country without a market configuration is no failure', async () => {
  const { store } = testStore([contentSubsystem]);
  const successCallback = jest.fn();
  // The client answers with an empty list, for which `keep` gives a null id instead of throwing.
  store.dispatch(getMarketConfig({ object: cms([]) as never, contentFull: {}, successCallback }));
  await settle();
  expect(successCallback).toHaveBeenCalledTimes(1);
  expect(store.getState().moreReducer).toMatchObject({
    response: { rootSysId: null },
    error: false,
  });
});

describe('refreshing single entries', () => {
  const slide = entry('slide');
  // For a guest the hero stands at index 0 and the carousel at index 1. The slide is only a part
  // of the carousel, and the members' list shows whether the user's status was taken into account.
  const home = entry('page', 'landingPage', {
    nonlocalizedguest: [
      entry('hero'),
      entry('carousel', 'carousalComponent', { carousalContent: [slide] }),
    ],
    localizedAuthenticated: [entry('for members')],
  });
  // Header and logo are two of the links that the refresh compares.
  const market = entry('market', 'marketConfig', { header: entry('header'), logo: entry('logo') });

  async function filledStore() {
    const { store } = testStore([contentSubsystem]);
    store.dispatch(askHome(cms([home])));
    // Both requests may run at the same time because separate watchers handle them.
    store.dispatch(getMarketConfig({ object: cms([market]) as never, contentFull: {} }));
    await settle();
    return store;
  }

  // `changed` is what the CMS reports as edited, while `answer` is what the client returns
  // whatever the query asks for.
  async function refresh(
    store: Awaited<ReturnType<typeof filledStore>>,
    changed: CmsEntry[],
    answer: CmsEntry[],
  ) {
    const { contentReducer, moreReducer } = store.getState();
    const client = cms(answer);
    // The sync lists are worked out from the state as it is now, so their positions fit the stored
    // components.
    store.dispatch({
      type: CONTENTFUL_ENTRY,
      homeSyncIds: needsHomeScreenRefresh({ entries: changed }, contentReducer.response),
      moreSyncIds: needsMoreScreenRefresh({ entries: changed }, moreReducer.response),
      contentClient: client,
    } as never);
    await settle();
    return client;
  }

  test('a changed slide brings its carousel anew, in the language of the app', async () => {
    const store = await filledStore();
    const fresh = entry('carousel', 'carousalComponent', { carousalContent: [] });
    const logo = entry('logo', 'image', { altText: 'new' });
    // The slide is reported twice and lists the carousel twice, yet its id is asked for once. The
    // answer comes in the opposite order to show that entries are matched by id.
    const client = await refresh(store, [slide, slide, entry('logo')], [logo, fresh]);

    expect(client.getEntries).toHaveBeenCalledWith({
      'sys.id[in]': 'carousel,logo',
      include: '5',
      locale: 'th-TH',
    });
    const { contentReducer, moreReducer } = store.getState();
    // The hero keeps index 0 and the fresh carousel takes index 1.
    expect(contentReducer.response.homeContentfulResp).toMatchObject([entry('hero'), fresh]);
    expect(moreReducer.response.moreContent?.fields).toMatchObject({
      header: entry('header'),
      logo,
    });
  });

  test('a changed page is fetched alone and shown as the user is by then', async () => {
    const store = await filledStore();
    // The page was loaded for a guest, so only a fresh look at the user's status can bring up the
    // members' list.
    store.dispatch(setUserParams({ loggedIn: true, localized: true }));
    const client = await refresh(store, [slide, entry('page')], [home]);
    // The changed slide is left out of the query, since the page brings its components along.
    expect(client.getEntries.mock.calls[0][0]['sys.id[in]']).toBe('page');
    expect(store.getState().contentReducer.response.homeContentfulResp).toEqual([
      entry('for members'),
    ]);
  });

  test('changes elsewhere ask for nothing', async () => {
    const store = await filledStore();
    const before = store.getState().contentReducer;
    // An unknown id leaves both lists empty, so the saga stops before it reaches the client.
    const client = await refresh(store, [entry('stranger')], []);
    expect(client.getEntries).not.toHaveBeenCalled();
    expect(store.getState().contentReducer).toEqual(before);
  });
});

describe('small pages', () => {
  const ask = (title: string, answer: CmsEntry[] | Error) =>
    contentfulActions.fetch({
      contentful: cms(answer) as never,
      query: { content_type: 'supportContent', 'fields.title': title },
    });

  test('stand side by side, each under its key, even when entries link each other in a circle', async () => {
    const { store } = testStore([contentSubsystem]);
    const held = () => store.getState().contentfulReducer;
    const one = entry('one');
    const other = entry('other', 'link', { back: one });
    // Closes the circle: `one` links to `other`, which already links back to `one`.
    one.fields = { on: other };

    store.dispatch(ask('Utensils', [one]));
    await settle();
    // This title is stored as `freeDeliveryContent`. The first request has to settle before it, or
    // the newer one would cancel it.
    store.dispatch(ask('Charge - App', [entry('charge')]));
    await settle();
    expect(held().response.utensils?.items?.[0].fields).toMatchObject({
      on: { sys: { id: 'other' } },
    });
    expect(held().response.freeDeliveryContent?.items).toEqual([entry('charge')]);

    // The failure raises `error` but leaves the utensils of the first request in place.
    store.dispatch(ask('Utensils', new Error('offline')));
    await settle();
    expect(held()).toMatchObject({ loading: false, error: true });
    expect(held().response.utensils?.items).toHaveLength(1);
  });

  test('a page without a key lies open and takes the place of all', async () => {
    const { store } = testStore([contentSubsystem]);
    store.dispatch(ask('Utensils', []));
    await settle();
    // This title has no key, so the answer becomes the whole response and the utensils stored
    // before are gone.
    store.dispatch(ask('NutritionAllergenDisclaimer', [entry('note')]));
    await settle();
    expect(store.getState().contentfulReducer.response).toEqual({ items: [entry('note')] });
  });
});
