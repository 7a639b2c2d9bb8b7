/*
 * Where an order goes: places looked up as the customer types, the address read from them, whether a
 * store delivers there, and the member's address book.
 */

// ---- What can happen
export * from './actions';

// ---- From typed letters to a place, and whether a store delivers there
export { isSearchable, useLocator, useSuggestions } from './usePlaceSearch';
export { getFilteredStores } from './rules/servingStores';
export { getFormatedAddress } from './rules/geocodeResults';
export { SuggetionsComponent } from './components/SuggetionsComponent';

// ---- Addresses as they are kept and written
export { keepAllowed } from './rules/addressInfo';
export * from './rules/addressTexts';
export * from './rules/cleanAddress';
export * from './rules/door';
export * from './rules/prefectureAddress';
export { addressLineText } from './rules/savedAddressText';
export { useFavouriteStores } from './useFavouriteStores';

// ---- The address book, and what the checkout does with it
export * from './rules/addressBook';
export * from './rules/nickNames';
export { getIsAddressAlreadySaved, haveEqualLines, isSameDoor } from './rules/savedPlace';
export * from './saveAfterOrder';
export * from './components/checkoutFields';
export * from './rules/tableNumbers';
