/*
 * Runs the provider functions against the platform's kits and compares the calls that the recorder
 * noted, with their arguments and order. Each test starts from an emptied recorder with marketing
 * allowed. Small helpers fill in an ordinary payload, so that a test states just the fields it is
 * about.
 */
import { mParticle } from '@/platform/analyticsKits';
import { marketing, setMarketingAllowed } from '@/platform/marketing';
import { clearRecordedCalls, recordedCalls } from '@/platform/recorder';
import { sessionRecording } from '@/platform/sessionRecording';

import { brazeLogPurchase } from './brazePurchase';
import { fsLogOrderCompleted } from './fullStory';
import { getMParticleAuthFn, mParticleLogCommerceEventProduct } from './mParticle';

/**
 * Flattens each call to its name followed by its arguments, so expectations read like the call
 * itself.
 */
const received = () => recordedCalls().map(({ call, details }) => [call, ...details]);

// The kits' calls gather in one recorder, so calls left from one test would appear in the next.
beforeEach(() => {
  clearRecordedCalls();
  setMarketingAllowed(true);
});

describe('products at mParticle', () => {
  // Picks the first argument of the first call, which is the commerce event.
  const eventOf = async (payload: object) => {
    await mParticleLogCommerceEventProduct(mParticle, 'event', { ...payload });
    return received()[0][1];
  };

  test('a checkout belongs to no transaction yet, and tells four things of each product', async () => {
    // The first item's own coupon comes from its custom attributes, the second's from the item
    // itself. At a checkout, size is not passed on.
    const custom_attributes = { coupon: 'HALF', size: 'L' };
    const items = [{ item_sku: 'a', item_list_name: 'Menu', custom_attributes }, { coupon: 'TWO' }];
    const event = await eventOf({
      product_action_type: 3,
      items,
      transaction_id: 't1',
      currency: 'AUD',
      payment_type: 'card',
      tip_amount: 2,
      shipping: '4.50 flat',
      disposition: 'Delivery',
    });
    // The blank replaces 't1', and parseFloat takes 4.5 from '4.50 flat'.
    expect(event).toMatchObject({
      transactionAttributes: { transactionId: ' ', shipping: 4.5 },
      customFlags: { 'GA4.PaymentType': 'card' },
      customAttributes: { tip_amount: 2, disposition: 'Delivery' },
    });
    const { products, customAttributes } = event as Record<string, never>;
    expect(products).toMatchObject([
      { customAttributes: { item_list_name: 'Menu', coupon: 'HALF', currency: 'AUD' } },
      { customAttributes: { coupon: 'TWO' } },
    ]);
    // The tip group has replaced the payment group, so the payment type survives only in the
    // custom flags.
    expect(customAttributes).not.toHaveProperty('payment_type');
  });

  // 0 is a real place and must not be dropped as falsy. The blank text needs the trim check, since
  // Number(' ') would be 0.
  test.each([
    ['2', 2],
    [0, 0],
    [' ', undefined],
    ['first', undefined],
  ])('the place %p counts as %p', async (index, position) => {
    const event = await eventOf({ product_action_type: 1, item_sku: 'a', index });
    expect(event).toMatchObject({ products: [{ sku: 'a', position }] });
  });

  test('what mParticle needs is asked for before anything is sent', async () => {
    // An empty list is no error in itself; the missing action is what rejects.
    await expect(eventOf({ items: [] })).rejects.toThrow("'product_action_type' is required");
    await expect(getMParticleAuthFn('modify')(mParticle, 'modifyUser', {})).rejects.toThrow(
      "Only 'login' and 'logout' are allowed",
    );
    expect(received()).toEqual([]);
  });
});

describe('purchases at the marketing platform', () => {
  // The category equals the name of the order summary, so the first argument shows whether
  // productId was used instead.
  const product = {
    item_category: 'Completed Order',
    productId: 'o1',
    item_price: '9',
    quantity: 1,
  };
  const buy = (payload: object) =>
    brazeLogPurchase(marketing, 'logPurchase', {
      currency: 'CAD',
      price: 9,
      quantity: ['1', '2', 'x'],
      products: [product],
      ...payload,
    });

  test('item by item, up to the first that is incomplete', async () => {
    // The second item lacks item_sku, so reading it throws and the third is not reached. The first
    // has no quantity and is logged as 1.
    const items = [{ item_sku: 'a', value: 4 }, { value: 5 }, { item_sku: 'c', value: 6 }];
    await buy({ isItemLevelPurchaseLog: true, items });
    expect(received()).toEqual([
      ['logPurchase', 'a', '4', 'CAD', 1, expect.objectContaining({ item_variant: 'NA' })],
    ]);
  });

  test('as an order with its circumstances, or not at all', async () => {
    // The summary's quantity is 1 + 2 + 0 = 3, as 'x' does not count, while the product keeps its
    // own 1.
    await buy({ useNewParams: true, custom_properties: { city: 'Toronto' } });
    expect(received()).toEqual([
      ['logPurchase', 'Completed Order', '9', 'CAD', 3, { city: 'Toronto' }],
      ['logPurchase', 'o1', '9', 'CAD', 1, {}],
    ]);
    // beforeEach does not run within a test, so the first purchase's calls are cleared here.
    clearRecordedCalls();
    // Undefined products would be refused in an ordinary purchase, so this also checks that the
    // skip comes first.
    await buy({ skipLogPurchase: true, products: undefined });
    expect(received()).toEqual([]);
  });
});

// toEqual on the whole list fixes the order of the calls as well as their number.
test('a session recording notes an order, then each of its products', async () => {
  const payload = { products: [{ item_id: 'a' }, { item_id: 'b' }] };
  await fsLogOrderCompleted(sessionRecording, 'Order Completed', payload);
  expect(received()).toEqual([
    ['event', 'Order Completed', payload],
    ['event', 'Product Purchased', { item_id: 'a' }],
    ['event', 'Product Purchased', { item_id: 'b' }],
  ]);
});
