import type { ContentItemsBuilder, EventParamsBuilder } from '../providers/branch';
import type { Payload } from '../providers/records';

/** What Branch is told of an event beside its fields: the products that it is about, and more. */

interface Description {
  id: unknown;
  contentMetadata: Payload;
  customMetadata: Payload;
}

const itemsOf = (payload: Payload) => (payload.items ?? []) as Payload[];

const contentItems =
  (describe: (item: Payload, payload: Payload) => Description): ContentItemsBuilder =>
  async (branch, payload) =>
    Promise.all(
      itemsOf(payload).map((item) => {
        const { id, contentMetadata, customMetadata } = describe(item, payload);
        return branch.createBranchUniversalObject(`/products/${id}`, {
          locallyIndex: true,
          title: item.item_name,
          contentDescription: item.item_list_name,
          contentMetadata: {
            productName: item.item_name,
            productVariant: item.item_variant,
            ...contentMetadata,
          },
          customMetadata: {
            item_list_id: item.item_list_id || '',
            item_category: item.item_category,
            ...customMetadata,
          },
        });
      }),
    );

const indexText = (index: unknown = -1): string => String(index);

export const logBeginCheckoutItems = contentItems(
  (item, { value, currency, coupon, discount }) => ({
    id: item.item_id,
    contentMetadata: { sku: item.item_id, quantity: item.quantity || 1, price: value },
    customMetadata: {
      index: indexText(item.item_index),
      currency,
      list_name: item.item_name,
      coupon,
      discount,
    },
  }),
);

export const logAddToCartItems = contentItems((item, { price, currency }) => ({
  id: item.item_id,
  contentMetadata: { sku: item.item_id, quantity: item.quantity || 1, price, currency },
  customMetadata: {
    index: indexText(item.item_index),
    item_list_name: item.item_list_name,
    discount: item.discount,
  },
}));

export const logPurchaseItems = contentItems((item) => ({
  id: item.item_id || item.item_sku || '',
  contentMetadata: {
    sku: item.item_id || item.item_sku,
    quantity: item.quantity || item.item_quantity || 1,
    price: item.price ?? item.value,
  },
  customMetadata: {
    index: indexText(item.index),
    list_name: item.item_list_name || item.list_name,
    discount: item.discount,
  },
}));

const pick = (payload: Payload, keys: string): Payload =>
  Object.fromEntries(keys.split(' ').map((key) => [key, payload[key]]));

const listAlias = (eventName: string, payload: Payload): string =>
  `${eventName} | ${itemsOf(payload)[0]?.item_list_name ?? ''}`;

export const logBeginCheckoutParams: EventParamsBuilder = (eventName, payload) => ({
  alias: listAlias(eventName, payload),
  customData: pick(payload, 'userType disposition timestamp store_id'),
});

export const logAddToCartParams: EventParamsBuilder = (eventName, payload) => ({
  alias: listAlias(eventName, payload),
});

export const logPurchaseParams: EventParamsBuilder = (eventName, payload) => ({
  transaction_id: payload.transaction_id || payload.transactionID,
  ...pick(payload, 'revenue shipping tax currency coupon'),
  customData: {
    ...pick(payload, 'user_id disposition payment_type province orderTime orderTimeMinutes'),
    timestamp: payload.timestamp,
    userType: payload.user_type,
    store_id: payload.storeID,
    alias: listAlias(eventName, payload),
  },
});

export const localisationFinishParams: EventParamsBuilder = (_eventName, payload) => ({
  customData: pick(
    payload,
    'postLocalisation storeID disposition postCode localisationType city storeName state',
  ),
});

const accountParams =
  (page: string): EventParamsBuilder =>
  (eventName, payload) => ({
    alias: `${eventName}_FINISH | ${page}`,
    customData: pick(payload, 'userID loginMethod'),
  });

export const completeRegistrationParams = accountParams('Sign Up');
export const signInFinishParams = accountParams('Account');
