export * from './actions';
export * from './saveAfterOrder';
export { type DeliveryAnswer, useDeliveryCheck } from './useDeliveryCheck';
export { useLocator, useSuggestions } from './usePlaceSearch';

export * from './components/checkoutFields';
export { SuggetionsComponent } from './components/SuggetionsComponent';

export * from './rules/addressBook';
export * from './rules/addressTexts';
export * from './rules/cleanAddress';
export { getFormatedAddress, validateDeliveryAddress } from './rules/geocodeResults';
export * from './rules/nickNames';
export * from './rules/prefectureAddress';
export { getIsAddressAlreadySaved, isAddressSaved } from './rules/savedPlace';
export * from './rules/tableNumbers';
