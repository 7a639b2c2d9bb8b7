export * from './actions';

export * from './rules/addressBook';
export * from './rules/addressTexts';
export * from './rules/cleanAddress';
export { getFormatedAddress, validateDeliveryAddress } from './rules/geocodeResults';
export * from './rules/prefectureAddress';
