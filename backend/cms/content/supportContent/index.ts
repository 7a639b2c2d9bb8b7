import type { Content } from '../../authoring';
import { alerts } from './alerts';
import { deliveryCharge, foodDonation, utensils } from './cart';
import { courierTerms } from './courierTerms';
import { listingDisclaimer, listingFlags } from './listing';
import { nutritionDisclaimer } from './nutrition';
import { orderTracking } from './orderTracking';

/** Texts that screens ask for by their title, one file a subject. */
export const supportContent: Content = (market) => [
  alerts(),
  ...orderTracking(),
  utensils(),
  foodDonation(market),
  deliveryCharge(market),
  courierTerms(),
  nutritionDisclaimer(),
  listingDisclaimer(),
  listingFlags(market),
];
