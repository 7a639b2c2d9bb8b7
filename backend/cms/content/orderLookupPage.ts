/*
 * Provides the landing page entry for order lookup, with an empty body.
 */
import { type Content, entry } from '../authoring';

export const orderLookupPage: Content = () => [
  entry(
    'staticLandingPage',
    { title: 'Order Lookup', page: 'Order Lookup', body: [] },
    'orderLookupPage',
  ),
];
