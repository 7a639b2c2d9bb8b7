/*
 * Routes product, promotion and item-list events to the providers. Plain provider names stand
 * beside ones wrapped around a function: ga4(...) and mParticle(...) pick the log function for
 * that route, so a promotion, a product and an impression go through different mParticle
 * functions. The fields go with the function: promotion routes to mParticle carry
 * promotion_action_type, product routes carry product_action_type, and impression routes carry
 * neither. Names that look alike are separate entries with their own routes, so logging selectItem
 * does not also log selectItemPwa, selectItemPlp or logSelectItem.
 */
import { getGa4PredefinedFn } from '../providers/googleAnalytics';
import {
  mParticleLogCommerceEventImpression,
  mParticleLogCommerceEventProduct,
  mParticleLogCommerceEventPromotion,
} from '../providers/mParticle';

import {
  Braze,
  EnhancedBraze,
  events,
  fields,
  GA4,
  ga4,
  GTM,
  MParticle,
  mParticle,
} from './notation';

/**
 * The mParticle product routes rename the caller's item fields: item_id 'i1' with quantity 2
 * arrives as item_sku 'i1' and item_quantity 2. productImpressionsEvent fills value from price,
 * whereas logCommerceEvent takes price and value separately. selectItemPwa builds a nested
 * ecommerce object around one item from flat placeholders, so its caller passes item_name, price
 * and the rest singly and not as a list. Where eventName is given, it is the name for the provider
 * while the key stays the name for callers: viewItem goes out as view_item, and logViewItemList as
 * view_item_list. Either can change without the other.
 */
export const productEvents = events({
  view_promotion: [
    { providers: [GTM] },
    {
      providers: [GA4],
      data: fields(
        'userType promotion_name promotion_id creative_name location_id creative_slot items',
      ),
    },
    {
      providers: [EnhancedBraze, mParticle(mParticleLogCommerceEventPromotion)],
      data: fields('promotion_action_type promotion_name promotion_id location_id creative_name'),
    },
  ],
  select_promotion: [
    {
      providers: [ga4(getGa4PredefinedFn('logSelectPromotion'))],
      data: fields('promotion_name promotion_id creative_name location_id creative_slot items'),
    },
    { providers: [GTM] },
    {
      providers: [Braze, EnhancedBraze, mParticle(mParticleLogCommerceEventPromotion)],
      data: fields(
        'promotion_action_type promotion_name promotion_id location_id creative_name',
        'user_type=%userType% promo_type=%promoType% disposition creative_slot items',
      ),
    },
  ],
  selectPromotion: [{ providers: [GTM] }],
  selectItem: [
    { providers: [GA4], data: fields('item_list_id item_list_name content_type items') },
    {
      providers: [EnhancedBraze, mParticle(mParticleLogCommerceEventProduct)],
      data: fields(
        'product_action_type item_name item_sku=%item_id% content_type value',
        'item_quantity=%quantity% item_category item_list_id item_list_name',
      ),
    },
  ],
  selectItemPwa: [
    {
      providers: [GTM],
      data: fields('event', {
        ecommerce: {
          selected_item: {
            items: [
              {
                item_name: '%item_name%',
                item_id: '%item_id%',
                item_category: '%item_category%',
                item_variant: '%item_variant%',
                item_tag: '%item_tag%',
                item_list_name: '%item_list_name%',
                item_list_id: '%item_list_id%',
                index: '%index%',
                quantity: '%quantity%',
                price: '%price%',
              },
            ],
          },
        },
      }),
    },
  ],
  selectItemPlp: [{ providers: [GTM] }],
  logSelectItem: [
    {
      providers: [ga4(getGa4PredefinedFn('logSelectItem'))],
      data: fields('item_list_id item_list_name content_type items'),
    },
    {
      providers: [mParticle(mParticleLogCommerceEventProduct)],
      data: fields(
        'currency product_action_type item_name item_sku=%item_id% value',
        'item_quantity=%quantity% item_category item_list_name revenue disposition',
      ),
    },
  ],
  selectRecommenededItem: [{ providers: [GTM] }],
  viewItem: [
    { providers: [Braze, GTM, EnhancedBraze], eventName: 'view_item', data: fields('items') },
  ],
  viewItemList: [
    { providers: [GTM, EnhancedBraze] },
    { providers: [GA4], data: fields('item_list_name items') },
  ],
  viewItemListPlp: [{ providers: [GTM] }],
  logViewItemList: [
    { providers: [GA4], eventName: 'view_item_list', data: fields('item_list_name items') },
  ],
  productImpressionsEvent: [
    {
      providers: [mParticle(mParticleLogCommerceEventImpression)],
      data: fields(
        'item_list_name item_name quantity item_category item_sku=%item_id% value=%price%',
      ),
    },
  ],
  logCommerceEvent: [
    {
      providers: [mParticle(mParticleLogCommerceEventImpression)],
      data: fields(
        'item_list_name item_name quantity item_category price item_sku=%item_id% value',
        'item_quantity currency',
      ),
    },
  ],
  accountViewFavItemList: [{ providers: [GTM] }],
  upsizeSelected: [
    { providers: [GA4], data: fields('upsizeProduct size upsizeSelectedFrom') },
    {
      providers: [EnhancedBraze, MParticle],
      data: fields('upsizeProduct size upsizeSelectedFrom eventType'),
    },
  ],
  upsizeSelectedPwa: [
    { providers: [GTM], data: fields('event upsizeProduct size upsizeSelectedFrom') },
  ],
  upsizeOrder: [{ providers: [GTM] }],
  confirmUpsize: [{ providers: [GTM] }],
  makeItACombo: [{ providers: [GTM], data: fields('event') }],
});
