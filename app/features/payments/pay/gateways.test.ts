/*
 * Checks how the payment ways and the gift card purchase turn answers from the back end, the kits
 * and the payment page into outcomes. A fake back end answers the requests and records them, while
 * the page and the kits' start calls are mocked, so a test sets what each of them says and then
 * looks at the outcome and at what was sent or opened. The gift card tests call `buy` several
 * times in a row, because what matters there is what an earlier purchase does to the next one.
 */
import AsyncStorage from '@react-native-async-storage/async-storage';

import { configureApi, type FakeAnswer, fakeBackend } from '@/api/testing/fakeBackend';
import { AuthManager } from '@/auth/AuthManager';
import { leavePaymentNotes } from '@/auth/paymentNotes';
import { AdyenDropIn } from '@/platform/paymentKits/adyen';
import { AllInOneSDKManager } from '@/platform/paymentKits/paytm';
import type { Order } from '@/records/order';
import { setStoreHandle } from '@/store/handle';
import { testStore } from '@/store/testing/testStore';
import { connectHelpers } from '@/utils/ports';

import { buyGiftCard, forgetPurchases, lookForPurchase } from '../giftCards/purchase';
import { openPaymentPage, type PageEnding } from '../pages/paymentPage';
import { emptyPurchase } from '../rules/purchase';
import { paymentsSubsystem } from '../store';
import { payWithAdyen } from './australia';
import { payOnHostedPage } from './canada';
import { payInIndia } from './india';
import { payInThailand } from './thailand';

// The sign-out test below uses the same customer id, so its notes belong to this customer.
jest.mock('@/utils/customer/customerClaims', () => ({
  getCustomerInfoFromToken: () => ({ customerId: 'C1' }),
}));
jest.mock('@/store/selectors', () => ({
  ...jest.requireActual('@/store/selectors'),
  selectProfile: () => ({ basic: {}, savedCards: [] }),
}));
// The real state is read anew on each call, and just the tenant's part is replaced.
// `getGlobalPaymentData` needs its component options.
jest.mock('../stateAccess', () => ({
  ...jest.requireActual('../stateAccess'),
  currentState: () => ({
    ...jest.requireActual('../stateAccess').currentState(),
    tenantReducer: jest.requireActual('@/config/tenants').initialState.ca,
  }),
}));
/**
 * Jest moves the mocks above the imports and lets their factories refer to outer variables whose
 * names begin with `mock`, so the prefix must stay. The value is read when `translate` is called,
 * which is why a test can change it.
 */
let mockPurchaseText = '';
jest.mock('@/utils/language/translation', () => ({
  ...jest.requireActual('@/utils/language/translation'),
  // Other keys come back unchanged, as for a text that does not exist.
  translate: (key: string) => (key === 'giftCardPurchase' ? mockPurchaseText : key),
}));
jest.mock('../pages/paymentPage');
// Pauses end at once, so code that waits between status reads does not slow the tests.
jest.mock('@/auth/pause', () => ({ pause: async () => undefined }));

const order = { id: 'O1', total: 1200 } as Order;

// A new store for each test keeps payment state from leaking. The reset of `openPaymentPage` also
// clears its recorded calls, so counts of opened pages start at zero.
beforeEach(() => {
  configureApi();
  setStoreHandle(testStore([paymentsSubsystem]).store);
  jest.spyOn(AuthManager.getInstance(), 'checkAndGetAuthToken').mockResolvedValue('token');
  jest.mocked(openPaymentPage).mockReset();
});
afterEach(() => jest.useRealTimers());

test.each(['giftcard', 'upi', 'phonepe', 'paytm', 'googlepay'])(
  'a refused start of %s opens nothing, and is told in the gateway’s words',
  async (tenderType) => {
    // The body does carry a transaction id, so a gateway that looked at the id alone would go on
    // despite the refusal.
    fakeBackend(() => ({ status: 409, body: { transactionId: 'T', errors: { message: 'No' } } }));
    expect(await payInIndia(order, { tenderType })).toMatchObject({
      kind: 'failed',
      message: 'No',
    });
    expect(openPaymentPage).not.toHaveBeenCalled();
  },
);

// The wallet's own yes is not enough, and the back end's status decides. In the last case the body
// says failure, but it came with a 500 and therefore counts as unread.
test.each<[FakeAnswer, string]>([
  [{ body: { status: 'success' } }, 'paid'],
  [{ body: { status: 'failure' } }, 'failed'],
  [{ body: { status: 'pending' } }, 'undecided'],
  [{ status: 500, body: { status: 'failure' } }, 'undecided'],
])('a wallet’s yes with the status %j ends as %s', async (status, kind) => {
  jest.useFakeTimers();
  jest
    .spyOn(AllInOneSDKManager, 'startTransaction')
    .mockResolvedValue({ STATUS: 'TXN_SUCCESS', ORDERID: 'T' });
  // The callback may refer to `sent` because it runs after the assignment. The request being
  // answered is already in the list: length 1 is the start, and later ones are status checks.
  const sent = fakeBackend(() => (sent.length === 1 ? { body: { transactionId: 'T' } } : status));
  const outcome = payInIndia(order, { tenderType: 'paytm' });
  // Moves the fake clock on by two minutes, so that timers set within that time run out without
  // real waiting.
  await jest.advanceTimersByTimeAsync(120_000);
  expect(await outcome).toMatchObject({ kind });
});

describe('Adyen', () => {
  const start = jest.spyOn(AdyenDropIn, 'start');
  const pay = () => payWithAdyen({ placeOrder: async () => order }, { orderId: 'O1', total: 1200 });
  // The method has an attempt id because `payWithAdyen` would otherwise fail on platforms other
  // than iOS, before the order is placed.
  beforeEach(() =>
    start
      .mockReset()
      .mockResolvedValue({ paymentMethod: { type: 'scheme', checkoutAttemptId: 'A' } }),
  );

  // The first two cases cover both shapes of the reply, as JSON text and as plain fields. In the
  // third the good result code is ignored because of the 500, and in the fourth the 504 counts as
  // a timeout.
  test.each<[FakeAnswer, string]>([
    [{ body: { response: '{"resultCode":"Authorised"}' } }, 'paid'],
    [{ body: { resultCode: 'Refused' } }, 'failed'],
    [{ status: 500, body: { resultCode: 'Authorised' } }, 'failed'],
    [{ status: 504, body: {} }, 'undecided'],
  ])('a submit that is answered with %j ends as %s', async (answer, kind) => {
    // The first answer is an empty list of methods, which has no refusing status and so lets the
    // sheet start.
    const sent = fakeBackend(() => (sent.length === 1 ? { body: { response: '{}' } } : answer));
    expect(await pay()).toMatchObject({ kind });
    // One request lists the methods and one submits the payment; a submit must not be repeated
    // after an error.
    expect(sent).toHaveLength(2);
  });

  test('no sheet opens for a refused account', async () => {
    fakeBackend(() => ({ body: { response: '{"status":403}' } }));
    expect(await pay()).toMatchObject({ kind: 'failed', headerKey: 'adyenErrorTitle' });
    expect(start).not.toHaveBeenCalled();
  });
});

// The numbers follow the tip rule: 1200 - 200 + 350 = 1350, or 13.5 in major units. The mocked
// `translate` returns the key of the link's code unchanged, so the general failure text must be
// used instead.
test('the hosted page is asked for the new tip in the place of the old, and cannot choose its own words', async () => {
  const url = 'vyn://payment/failure?uiErrorCode=Call-this-number';
  jest.mocked(openPaymentPage).mockResolvedValue({ marker: 'payment/failure', url });
  const outcome = await payOnHostedPage({ ...order, driverTippingCharge: 200 }, { tip: 350 });
  // The second argument is a base that counts just when the page's address is relative.
  const { searchParams } = new URL(
    jest.mocked(openPaymentPage).mock.calls[0][0].uri ?? '',
    'http://app',
  );
  expect(JSON.parse(searchParams.get('gpData') ?? '')).toMatchObject({
    total: 1350,
    finalAmount: 13.5,
    RNAtoken: null,
  });
  expect(outcome.kind).toBe('failed');
  expect(JSON.stringify(outcome)).not.toContain('Call-this-number');
});

test('a wallet that sends no code, for whatever reason, ends the attempt', async () => {
  fakeBackend(() => ({ status: 400, body: { errors: [{ code: 'OSBR999' }] } }));
  const way = { tenderType: 'truemoneywallet', walletNumber: '0812345678' };
  expect(await payInThailand(order, way)).toMatchObject({ kind: 'failed' });
});

describe('a gift card', () => {
  const form = { ...emptyPurchase, RecipientEmail: 'a@b.co', GiftCardAmount: '500' };
  const bought = () => jest.mocked(openPaymentPage).mock.calls.length;

  // Not reset between tests, so that an order id such as P1 is never given out twice.
  let opened = 0;

  /** Buys a gift card whose payment page gives `ending`; the back end answers each status with `status`. */
  async function buy(
    ending: PageEnding | undefined,
    status: FakeAnswer,
    isWanted = () => true,
    Message = '',
  ) {
    jest.mocked(openPaymentPage).mockResolvedValue(ending);
    // An address ending in `/status` gets the given status. Any other request is taken for a new
    // purchase and receives the next id.
    const sent = fakeBackend(({ url }) => {
      if (url.endsWith('/status')) return status;
      const orderId = `P${(opened += 1)}`;
      return { body: { tenderType: 'GIFTCARD-PURCHASE', postUrl: 'https://a.test', orderId } };
    });
    const outcome = await buyGiftCard({ ...form, Message }, isWanted);
    // The pair holds the outcome's kind, undefined if there is no outcome, and whether a new
    // purchase was requested. The second part tells a resumed purchase from a new one.
    return [outcome?.kind, sent.some(({ url }) => url.endsWith('/purchase'))];
  }
  const pending = { body: { purchaseStatus: 'pending' } };
  // Clears the device's storage, so that a purchase kept by one test is not resumed by the next.
  beforeEach(() => AsyncStorage.clear());

  // A page that ends in success still needs the status to confirm it: a pending or unreadable one
  // gives unknown. The same failure status reads as `failure` after a success marker, but as
  // `notPaid` after a failure marker.
  test.each<[string, FakeAnswer, string]>([
    ['payment-success', { body: { purchaseStatus: 'failure' } }, 'failure'],
    ['payment-success', { body: { purchaseStatus: 'pending' } }, 'unknown'],
    ['payment-success', { status: 500, body: { purchaseStatus: 'success' } }, 'unknown'],
    ['payment-failure', { body: { purchaseStatus: 'failure' } }, 'notPaid'],
  ])('that ends in %s with the status %j is %s', async (marker, status, kind) => {
    expect(await buy({ marker }, status)).toEqual([kind, true]);
  });

  // The service's word may match the translated name whatever its case, or be the fixed word
  // `giftcard-purchase`. The plain `giftcard` opens no page.
  test.each([
    ['Vyn-Gift', 'VYN-GIFT', 1],
    ['Vyn-Gift', 'giftcard-purchase', 1],
    ['Vyn-Gift', 'giftcard', 0],
    ['', '', 0],
    ['', undefined, 0],
  ])(
    'that the texts call "%s" and the service %p opens %i pages',
    async (text, tenderType, pages) => {
      mockPurchaseText = text;
      fakeBackend(() => ({ body: { tenderType, postUrl: 'https://a.test', orderId: 'P0' } }));
      await buyGiftCard(form, () => true);
      expect(bought()).toBe(pages);
    },
  );

  test('whose page was closed after all had been paid is not bought again', async () => {
    // The status cannot be read after the page closes, so the purchase stays unknown. The next
    // attempt finds it paid and sends no new request.
    expect(await buy(undefined, { status: 500 })).toEqual(['unknown', true]);
    expect(await buy(undefined, { body: { purchaseStatus: 'success' } })).toEqual([
      'success',
      false,
    ]);
    expect(bought()).toBe(1);
  });

  test('whose buyer has left before its end was known is not bought again', async () => {
    const paid = { body: { purchaseStatus: 'success' } };
    // The condition turns false as soon as the first page has opened, which stands for a buyer who
    // leaves while it is up.
    await buy(undefined, paid, () => bought() === 0);
    expect(await buy(undefined, paid)).toEqual(['success', false]);
  });

  test('whose page was closed unpaid is paid on that same page', async () => {
    expect(await buy(undefined, pending)).toEqual([undefined, true]);
    // The form is unchanged, so no new purchase is requested, yet the page opens a second time.
    expect(await buy(undefined, pending)).toEqual([undefined, false]);
    expect(bought()).toBe(2);
  });

  test('whose words were corrected goes out with them, unless the first one is paid', async () => {
    // A different message makes the form differ from the one bought before. The undefined argument
    // keeps the default `isWanted`.
    const correct = (status: FakeAnswer) => buy(undefined, status, undefined, 'Happy wedding');
    await buy(undefined, pending);
    expect(await correct({ body: { purchaseStatus: 'success' } })).toEqual(['success', false]);
    await buy(undefined, pending);
    expect(await correct(pending)).toEqual([undefined, true]);
  });

  test('that failed is bought anew, though its status never says so', async () => {
    // The page's failure marker is enough to let go of this purchase, although its status stays
    // pending.
    expect(await buy({ marker: 'payment-failure' }, pending)).toEqual(['notPaid', true]);
    expect(await buy(undefined, pending)).toEqual([undefined, true]);
  });

  test('whose buyer has signed out since is neither forgotten nor bought again', async () => {
    await buy({ marker: 'payment-success' }, pending);
    connectHelpers({ authentication: () => ({ customerId: 'C1' }) });
    // Signing out must keep the note of the unfinished purchase, which the next two checks rely
    // on.
    await leavePaymentNotes('C1');
    expect(await buy(undefined, pending)).toEqual(['unknown', false]);
    // Success is given for the latest order id alone and 404 for others, so the lookup passes just
    // if it asks about the purchase that was kept.
    fakeBackend(({ url }) =>
      url.includes(`P${opened}`) ? { body: { purchaseStatus: 'success' } } : { status: 404 },
    );
    expect(await lookForPurchase()).toMatchObject({ kind: 'success' });
  });

  /** A status that lags behind its payment. */
  function lateStatus(reads = 0) {
    // The getter counts reads of the body: the first two give pending, and success follows from
    // the third on.
    return {
      get body() {
        return { purchaseStatus: (reads += 1) < 3 ? 'pending' : 'success' };
      },
    };
  }

  test.each([{ marker: 'payment-success' }, { marker: 'payment-failure' }, {}])(
    'whose status lags behind its payment is told as bought after the page’s end %j',
    async (ending) => expect(await buy(ending, lateStatus())).toEqual(['success', true]),
  );

  test('that turns out to be paid once the next has been begun is told before that is paid', async () => {
    await buy(undefined, pending);
    // The second purchase is requested, hence `true`, but the first turns out to be paid before a
    // second page opens, so the count below stays at one.
    const next = await buy(undefined, lateStatus(), undefined, 'Happy wedding');
    expect(next).toEqual(['success', true]);
    expect(bought()).toBe(1);
  });

  test.each([403, 404])(
    'whose status is refused with %i is bought again only by who knows it',
    async (status) => {
      const refused = { status, body: { errorCode: 'NOT_YOURS' } };
      await buy(undefined, refused);
      expect(await buy(undefined, refused)).toEqual(['unknown', false]);
      // A refused status cannot tell whether the purchase was paid, so it blocks a new one until
      // the buyer explicitly has it forgotten.
      await forgetPurchases();
      expect((await buy(undefined, pending))[1]).toBe(true);
    },
  );
});
