/** What the app sends for a new basket: for now, and to be collected, unless said otherwise. */
export const wishFor = (storeId: string, more: object = {}) => ({
  storeId,
  service: 'pickup',
  channel: 'app',
  requestedDateTime: { isForNow: true, futureDateTime: 0 },
  customerId: 'guest',
  deliveryAddress: null,
  catalog: 'Menu',
  lang: '',
  source: 'android',
  ...more,
});
