/** Fields of the address form. */
export const addressWords = {
  address: 'address',
  postalCode: 'postalCode',
  prefecture: 'prefecture',
  cityTown: 'cityTown',
  chome: 'chome',
  companyName: 'companyName',
  specialNote: 'specialNote',
} as const;
