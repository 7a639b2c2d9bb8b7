import { getGa4PredefinedFn } from '../providers/googleAnalytics';
import { mParticleLogCommerceEventProduct } from '../providers/mParticle';

import { logAddToCartItems, logAddToCartParams } from './branchEvents';
import {
  AppsFlyer,
  Branch,
  Braze,
  EnhancedBraze,
  events,
  fields,
  FullStory,
  GA4,
  ga4,
  GTM,
  MParticle,
  mParticle,
} from './notation';

export const cartEvents = events({
  add_to_cart: [
    { providers: [GTM] },
    {
      providers: [Braze, EnhancedBraze],
      data: fields(
        'currency value item_id item_name item_category item_list_name',
        'item_quantity=%quantity%',
      ),
    },
  ],
  addToCart: [
    {
      providers: [GTM],
      data: fields('event', {
        ecommerce: {
          add_to_cart: {
            items: [
              {
                item_name: '%item_name%',
                item_id: '%item_id%',
                item_tag: '%item_tag%',
                price: '%price%',
                item_variant: '%item_variant%',
                item_list_name: '%item_list_name%',
                item_list_id: '%item_list_id%',
                index: '%index%',
                quantity: '%quantity%',
              },
            ],
          },
        },
      }),
    },
  ],
  addToCartPlp: [{ providers: [GTM] }],
  logAddToCart: [
    { providers: [GTM] },
    { providers: [GA4], eventName: 'add_to_cart', data: fields('currency value items') },
    {
      providers: [Braze, EnhancedBraze],
      eventName: 'add_to_cart',
      data: fields('product_name=%item_name% quantity price=%value%'),
    },
    {
      providers: [mParticle(mParticleLogCommerceEventProduct)],
      data: fields(
        'currency product_action_type item_name item_sku=%item_id% item_list_name',
        'item_category value item_quantity=%quantity% affiliation couponCode shipping',
        'discount tax revenue custom_attributes index disposition',
      ),
    },
    {
      providers: [Branch],
      eventName: 'AddToCart',
      data: fields('currency price=%value% items', {
        buos: logAddToCartItems,
        eventParams: logAddToCartParams,
      }),
    },
    {
      providers: [AppsFlyer],
      eventName: 'af_add_to_cart',
      data: fields(
        'af_content_id=%item_name% af_content_type=%item_category% af_currency=%currency%',
        'af_price=%value% af_quantity=%quantity%',
      ),
    },
    {
      providers: [FullStory],
      eventName: 'add_to_cart',
      data: fields('currency value coupon=%couponCode% products=%fullstoryItems%'),
    },
  ],
  logAddonAddToCart: [
    {
      providers: [GA4],
      eventName: 'addonAddToCart',
      data: fields(
        'addonProductCategory addonProductID addonProductName otherProductIDs',
        'otherProductNames storeID triggerProductCategory triggerProductID',
        'triggerProductName triggerSourceType triggerSourceLocation',
      ),
    },
    {
      providers: [MParticle],
      eventName: 'addonAddToCart',
      data: fields(
        'addonProductCategory addonProductID addonProductName eventType otherProductIDs',
        'otherProductNames storeID triggerProductCategory triggerProductID',
        'triggerProductName triggerSourceType triggerSourceLocation',
      ),
    },
  ],
  remove_from_cart: [
    { providers: [GTM] },
    {
      providers: [ga4(getGa4PredefinedFn('logRemoveFromCart'))],
      data: fields('currency value items'),
    },
    {
      providers: [Braze, EnhancedBraze, mParticle(mParticleLogCommerceEventProduct)],
      data: fields(
        'currency product_action_type item_name item_category item_list_name',
        'item_sku=%item_id% value item_quantity=%quantity% affiliation couponCode=%coupon%',
        'discount shipping tax revenue custom_attributes',
      ),
    },
  ],
  remove_multiple_from_cart: [
    {
      providers: [mParticle(mParticleLogCommerceEventProduct)],
      data: fields('product_action_type items'),
    },
  ],
  remove_all_from_cart: [],
  editCartItem: [
    { providers: [GTM], data: fields('event') },
    { providers: [GA4] },
    { providers: [EnhancedBraze, MParticle], data: fields('eventType') },
  ],
  viewCart: [
    { providers: [GTM] },
    { providers: [GA4], eventName: 'viewCart', data: fields('currency value items') },
    {
      providers: [Braze, MParticle],
      data: fields('eventType product_action_type currency revenue=%value% items'),
    },
  ],
  keepShopping: [{ providers: [GTM, GA4] }],
});
