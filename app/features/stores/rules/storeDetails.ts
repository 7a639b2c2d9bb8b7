import type { StoreDetails, StoreDetailsReply } from '@/records/store';

/** The details of a store under the names that its record has. */
export const modifyStoresData = ({
  basicDetails = {},
  ...availability
}: StoreDetailsReply): StoreDetails => {
  const { displayNames, localAddress, customAttributes, ...basic } = basicDetails;
  return {
    ...basic,
    name: displayNames,
    addresses: localAddress,
    additionalAttributes: customAttributes,
    polygons: [],
    ...availability,
  };
};
