/*
 * Calls the rules of the home tab directly with small hand-made records, a fixed time and fixed
 * positions, so nothing is mocked or rendered. Builders such as `slide`, `entry` and `order` give
 * a plain default that a case then changes, which ties a different result to the changed field.
 * Several expectations leave out keys that the rules return as undefined, which `toEqual` accepts
 * and `toStrictEqual` would not.
 */
import type { SlideFields } from '@/records/homePage';
import type { Order } from '@/records/order';
import type { StoreRecord } from '@/records/store';

import { giftAddress } from './giftAddress';
import { greetingOf } from './greeting';
import { wishOf } from './homeLinks';
import {
  addressAt,
  type Attempt,
  attemptsOf,
  type Ending,
  openStoreOf,
  reactionTo,
} from './nearestStore';
import { reorderList } from './reorderList';
import { chooseSlides } from './slides';
import { getCategoryPath, targetOf } from './targets';
import { tilesOf } from './tiles';

describe('slides', () => {
  // A Saturday.
  const now = new Date(2026, 5, 6, 18, 30, 59);
  const audience = { storeId: '42', storeGroups: [{ id: 'g' }], orderType: 'pickup', now };
  // Built in local time like `now`, so the time zone of the machine shifts both alike.
  const minute = (at: number) => new Date(2026, 5, 6, 18, at).toISOString();
  // Unchanged, it runs from 18:00 to 18:45 for everybody and matches once. The fields of a case
  // are spread last, so even an explicit undefined replaces a default.
  const slide = (fields: SlideFields = {}) => ({
    sys: { contentType: { sys: { id: 'marketingHero' } } },
    fields: { startDate: minute(0), endDate: minute(45), ...fields },
  });

  // An end at 18:30 still counts at 18:30:59 because ends are compared by whole minutes, whereas a
  // start equal to `now` fails, as it must lie strictly before. An empty `disposition` gives 0,
  // unlike a missing one, and two store entries that both match give the slide twice.
  it.each<[SlideFields, number]>([
    [{ endDate: minute(30) }, 1],
    [{ endDate: minute(29) }, 0],
    [{ startDate: now.toISOString() }, 0],
    [{ endDate: undefined }, 0],
    [{ disposition: ['delivery'] }, 0],
    [{ disposition: [] }, 0],
    [{ applicableDays: ['Saturday'] }, 1],
    [{ applicableDays: ['Monday'] }, 0],
    [{ includeTheseStoresOnly: [{}, { fields: { storeId: '7' } }] }, 0],
    [
      {
        includeTheseStoresOnly: [{ fields: { storeId: '42' } }, { fields: { storeGroupId: 'g' } }],
      },
      2,
    ],
  ])('%j shows %i times', (fields, times) => {
    expect(chooseSlides([slide(fields)], audience)).toHaveLength(times);
  });

  it('limits a grid to three tiles for everybody, but not those for some', () => {
    // The first three fill the grid and the fourth is passed over. `own` still joins as a fourth
    // tile, because its order type exempts it from the limit.
    const all = [slide(), slide(), slide(), slide(), slide({ id: 'own', disposition: ['pickup'] })];
    expect(chooseSlides(all, audience, true).map(({ id }) => id ?? '')).toEqual([
      '',
      '',
      '',
      'own',
    ]);
  });
});

it.each([
  ['/menu/burgers?ordertype=Event', { category: 'burgers' }, true],
  ['vyn://menu/burgers/classic', { category: 'burgers', item: 'classic' }, false],
  ['menu', {}, false],
  [' /MENU/Burgers/ ', { category: 'burgers' }, false],
  ['https://example.com/menu/burgers', undefined, false],
])('reads the link %s', (link, menu, isEvent) => {
  const target = targetOf(link);
  // The event flag is read from the whole link in lower case, though the path is cut at the
  // question mark. A bare `menu` returns both keys as undefined, which equals `{}` here.
  expect([target.menu, target.isEvent]).toEqual([menu, isEvent]);
});

it('finds the category at the end of an offer’s link, whatever stands around it', () => {
  // The query is cut off before the path is split, so the slash in `?from=/a` adds no part. The
  // last part is taken whatever precedes it, and a last part of `menu` counts as no category.
  const links = [
    '/menu/pizza?from=/a',
    '/menu/',
    '/menu',
    'chicken',
    ' /offers/Chicken/?from=/a',
    '',
  ];
  expect(links.map(getCategoryPath)).toEqual(['pizza', '', '', 'chicken', 'chicken', '']);
});

describe('links to the home tab', () => {
  const base = 'https://app.test/';
  // The two `accountScreen` rows differ in the sign-in alone: a guest is asked to sign in, a
  // member gets no wish. In the last two rows an extra slash is dropped or written as `%2F`, so
  // that the address stays on the host of `base`.
  it.each([
    [{ screen: 'accountScreen' }, false, { kind: 'signIn' }],
    [{ screen: 'accountScreen' }, true, undefined],
    [{ screen: 'ModalAccountSettings' }, true, { kind: 'popUp', name: 'ModalAccountSettings' }],
    [{ screen: 'Home', params: { action: 'signup' } }, true, undefined],
    [{ screen: 'Home', path: '/coupon?x=account' }, false, undefined],
    [
      { screen: 'WebGenericComponent', path: '//order-tracking?id=1' },
      false,
      { kind: 'trackOrder', externalurl: 'https://app.test/order-tracking?id=1' },
    ],
    [
      { screen: 'MoreOptionExplore', params: { link: '/evil.test', title: 'T' } },
      false,
      { kind: 'information', externalurl: 'https://app.test/%2Fevil.test/', linkText: 'T' },
    ],
  ])('%j, signed in: %s', (link, loggedIn, wish) => {
    expect(wishOf(link, { loggedIn, base })).toEqual(wish);
  });
});

describe('the automatic search', () => {
  const at = (lat: number, accuracy?: number) => ({ lat, lng: 1, accuracy });
  const timings = { asap: { isAvailable: true } };
  const entry = (id: string, service: string, currentStatus = 'OPEN') =>
    ({ id, service, summary: { status: { currentStatus }, timings } }) as StoreRecord;

  it('prefers pickup further off to a table next door', () => {
    const attempt = { services: ['pickup', 'dine-in', 'delivery'] } as Attempt;
    // Store `a` has its pickup closed but its other services open, and delivery stands before
    // dine-in to show that the order of the entries does not decide between services.
    const near = [entry('a', 'pickup', 'CLOSED'), entry('a', 'delivery'), entry('a', 'dine-in')];
    expect(openStoreOf([...near, entry('b', 'pickup')], attempt)?.id).toBe('b');
    // With `b` gone no pickup is open, so the next service in the attempt's list wins: dine-in,
    // although the open delivery entry comes earlier.
    expect(openStoreOf(near, attempt)?.service).toBe('dine-in');
  });

  it('looks for no delivery to where the phone is only roughly', () => {
    // Empty limits make `attemptsOf` fall back to its own distances, which do not matter here:
    // just the attempt numbers and the presence of delivery are compared.
    const offered = (accuracy?: number) =>
      attemptsOf(500, {} as Parameters<typeof attemptsOf>[1], at(1, accuracy)).map(
        ({ number, services }) => [number, services.includes('delivery')],
      );
    expect(offered(20)).toEqual([
      [1, true],
      [2, true],
      [3, false],
    ]);
    // A rough position drops the second attempt altogether and also takes delivery out of the
    // first. The third keeps its number, so a reaction that depends on the number stays right.
    expect(offered(1500)).toEqual([
      [1, false],
      [3, false],
    ]);
  });

  // The phone is a kilometre north of the order's address.
  it.each([
    [1500, undefined, 'home'],
    [500, undefined, 'here'],
    [undefined, undefined, 'here'],
    // The order was made with a rough position, and now the phone knows better.
    [20, 1500, 'home'],
  ])(
    'takes a phone right within %s metres, at an order within %s, to be %s',
    (now, then, address) => {
      // A difference of 0.009 degrees of latitude is about 1000 metres. Both accuracies are added,
      // a missing one as 0: 20 and 1500 allow 1520 metres and give the order's address, while 500
      // alone is too little.
      const place = { formatted_address: 'here', geometry: { location: at(1.009, now) } };
      const customer = { localized: true, orderAddress: 'home', orderPoint: at(1, then) };
      expect(addressAt(place, customer)).toBe(address);
      // Without a point for the order there is nothing to measure against, so the phone's own
      // address is returned.
      expect(addressAt(place, { localized: false })).toBe('here');
    },
  );

  // The store can stay empty, since `reactionTo` reads just the kind of the ending and the
  // attempt's number.
  const found = (attempt: 1 | 2 | 3): Ending => ({ kind: 'store', store: {}, attempt });
  const closed: Ending = { kind: 'allClosed', farthest: {} };
  const newcomer = { localized: false };
  const from = (address: string) => ({
    localized: true,
    orderAddress: address,
    lastAddress: address,
  });
  // The phone is at `here` in each row. A store found by the first attempt prevents the question
  // even after a move, and one found by the second does so here because the address is unchanged.
  // A newcomer has nothing to give up, so they are told of a store and never asked.
  it.each<[Ending, Parameters<typeof reactionTo>[2], string | undefined]>([
    [found(3), newcomer, 'tell'],
    [closed, newcomer, undefined],
    [{ kind: 'none' }, { ...newcomer, lastAddress: 'there' }, 'tell'],
    [found(1), from('there'), undefined],
    [found(2), from('here'), undefined],
    [found(3), from('there'), 'askAboutMove'],
    [closed, from('there'), 'askAboutMove'],
  ])('%j for %j: %s', (ending, customer, reaction) => {
    expect(reactionTo(ending, 'here', customer)).toBe(reaction);
  });

  it('asks nobody whether they have moved to a place without an address', () => {
    // The order's address differs from the empty one, yet an empty address is no proof of a move.
    expect(reactionTo(found(3), '', from('there'))).toBeUndefined();
  });
});

it('gives no small tile to a hidden, empty or locked category', () => {
  const one = (url: string, more = {}) => ({
    id: url,
    url,
    isHidden: false,
    products: [{}],
    ...more,
  });
  // `parent` is replaced by its two children, so `first` becomes the large tile. `secret` is still
  // locked and drops out of the small ones, as do the hidden category and the one without
  // products, which leaves `last`.
  const menu = [
    one('parent', { categories: [one('first'), one('secret')] }),
    one('hidden', { isHidden: true }),
    one('empty', { products: [] }),
    one('last'),
  ] as Parameters<typeof tilesOf>[0];
  const { large, small } = tilesOf(menu, { url: 'secret', isUnlocked: false });
  expect([large, ...small].map((tile) => tile?.url)).toEqual(['first', 'last']);
});

it('lists favourites first and once, and only what can be ordered again', () => {
  const order = (id: string, orderedOn: number, more = {}) =>
    ({ id, orderedOn, store: { storeId: '1' }, ...more }) as unknown as Order;
  // `a` is also the favourite and must not appear twice. `d` has a status that the till refused
  // and `e` has no store, so both drop out although they are the newest; `c` and `b` follow by
  // date.
  const past = [
    order('a', 1),
    order('b', 2),
    order('c', 3),
    order('d', 4, { status: 'Sent-To-Pos-Failed' }),
    order('e', 5, { store: undefined }),
  ];
  expect(reorderList([order('a', 1)], past).map(({ id }) => id)).toEqual(['a', 'c', 'b']);
});

it.each([
  [{ loggedIn: false, firstName: 'Ai' }, 'welcomeTo vynTxt'],
  [{ loggedIn: true, firstName: 'Ai', hasOrders: true }, 'welcomeBackText, Ai mrMiss'],
  [{ loggedIn: true }, 'welcomeBack, namelessGreeting'],
])('greets %j', (who, greeting) => {
  // The translator passed in returns the key itself, so the expected text shows which keys were
  // chosen. `who` is spread last to let a row override `hasOrders`.
  expect(greetingOf({ hasOrders: false, title: 'after', ...who }, (key) => key)).toBe(greeting);
});

it('tells the gift page of members only, each value whole', () => {
  expect(giftAddress('/g')).toBe('/g/true?isLoggedInUser=false');
  // Unencoded, the `&` in the name would begin a new parameter and cut the name short. Details
  // that are missing stay in the address as empty parameters.
  expect(giftAddress('/g', { firstName: 'A&B=', id: '1' })).toBe(
    '/g/true?isLoggedInUser=true&customerName=A%26B%3D&customerEmail=&id=1&lastName=&phone=',
  );
});
