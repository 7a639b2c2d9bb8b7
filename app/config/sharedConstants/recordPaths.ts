/** Keys of the endpoint catalogue. */
export const recordPaths = {
  cartItemsTimeslotAvailability: 'cartItemsTimeslotAvailability',
} as const;
