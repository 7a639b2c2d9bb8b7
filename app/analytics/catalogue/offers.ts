/*
 * Maps offer and coupon event names to the providers that are told of them and to the fields those
 * providers get. Under a name stands a list of routes, so one event can reach providers in
 * different shapes: redeemOffer goes to GTM with no listed fields, to GA4 with an offer name, and
 * to Braze and mParticle with eventType as well. Building the table sends nothing.
 */
import { AppsFlyer, Braze, EnhancedBraze, events, fields, GA4, GTM, MParticle } from './notation';

/**
 * In eventForOffline and eventForOnline the event name is a literal among the fields, so renaming
 * one of these keys leaves the old name in the data for EnhancedBraze and GTM.
 */
export const offerEvents = events({
  viewOfferDetails: [
    { providers: [GA4], data: fields('offerName=%titleValue%') },
    {
      providers: [EnhancedBraze, MParticle],
      data: fields(
        'eventType offerName=%titleValue% user_type=%userType% promo_type=%promoType%',
        'disposition',
      ),
    },
  ],
  viewOfferDetailsPwa: [
    {
      providers: [GTM],
      data: fields('event offerName user_type=%userType% promo_type=%promoType% disposition'),
    },
  ],
  redeemOffer: [
    { providers: [GTM] },
    { providers: [GA4], data: fields('offerName=%titleValue%') },
    {
      providers: [Braze, EnhancedBraze, MParticle],
      data: fields('offerName=%titleValue% eventType'),
    },
  ],
  viewAllDeals: [{ providers: [GTM, EnhancedBraze] }],
  offlineCouponApplied: [
    { providers: [GTM, EnhancedBraze], data: fields('event couponID item_name') },
  ],
  removeOfflineCoupon: [
    { providers: [GTM, EnhancedBraze], data: fields('event couponID item_name') },
  ],
  eventForOffline: [
    { providers: [AppsFlyer] },
    {
      providers: [EnhancedBraze, GTM],
      data: fields({ event: 'eventForOffline' }, 'couponType validForDays couponCode expiryDate'),
    },
  ],
  eventForOnline: [
    { providers: [AppsFlyer] },
    {
      providers: [EnhancedBraze, GTM],
      data: fields(
        { event: 'eventForOnline' },
        'couponType validForDays promotionId startDateTime endDateTime maxUsage',
      ),
    },
  ],
  acquireCouponButtonPress: [{ providers: [EnhancedBraze] }],
  viewCouponDetail: [{ providers: [EnhancedBraze] }],
  useCouponForPickup: [{ providers: [EnhancedBraze] }],
  useCouponForDelivery: [{ providers: [EnhancedBraze] }],
  useCouponForRestaurant: [{ providers: [EnhancedBraze] }],
  removeCouponFromCart: [{ providers: [EnhancedBraze, GTM] }],
});
