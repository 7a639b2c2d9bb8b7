/** Fields of the address form and what the geocoder calls them. */
export const addressWords = {
  address: 'address',
  postalCode: 'postalCode',
  prefecture: 'prefecture',
  cityTown: 'cityTown',
  chome: 'chome',
  streetDetailAddress: 'streetDetailAddress',
  apartmentName: 'apartmentName',
  roomNumber: 'roomNumber',
  companyName: 'companyName',
  specialNote: 'specialNote',
  selectedStore: 'selectedStore',
  deliveryOptions: 'deliveryOptions',

  // Kinds of address components that the geocoder answers.
  route: 'route',
  streetAddress: 'street_address',
  neighborhood: 'neighborhood',
  sublocalitylevel1: 'sublocality_level_1',
  sublocalitylevel2: 'sublocality_level_2',
  sublocalitylevel3: 'sublocality_level_3',
  sublocality: 'sublocality',
  administrativeArealevel2: 'administrative_area_level_2',
  administrativeArealevel1: 'administrative_area_level_1',
} as const;
