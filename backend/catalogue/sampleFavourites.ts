/*
 * Turns lists of menu ids into the favourites records of a sample member. India gets the long list
 * with one hand-written record in the middle; the other countries get the two ids of `few`.
 */
import type { FavouriteItem } from '@/records/profile';

import type { TenantCode } from '../shared/tenants';
import { itemsById } from './menu';

const few = ['garden-wrap', 'iced-tea'];
/** More than India's page shows; the meal is customised. */
const many = [
  ...few,
  'I-120-1',
  'fries',
  'choc-sundae',
  'masala-rice',
  'margherita',
  'pancakes',
  'cookie',
  'latte',
];

const offTheMenu: FavouriteItem = {
  id: 'pumpkin-soup',
  name: 'Pumpkin Soup',
  description: [{ value: 'Pumpkin, coconut and fresh herbs.' }],
  imageName: [{ value: 'soup' }],
  isCustomized: false,
  additionalProperties: [],
  customProperties: [],
};

/** What a country's sample member has given a heart. */
export function sampleFavourites(tenantCode: TenantCode): FavouriteItem[] {
  const items = itemsById({ tenantCode, origin: '' });
  // An id that the menu lacks drops out without an error, so a dish that is off the menu has to be
  // added as a finished record.
  const favourites = (ids: string[]): FavouriteItem[] =>
    ids
      .flatMap((id) => items.get(id) ?? [])
      .map((item) => ({
        id: item.id,
        name: item.name ?? '',
        description: item.longDescription,
        imageName: item.imageName,
        isCustomized: item.customizable,
        additionalProperties: item.additionalProperties,
        customProperties: item.additionalProperties,
      }));
  // If all ten ids are found, index 5 is between choc-sundae and masala-rice, and the list has
  // eleven entries.
  return tenantCode === 'in' ? favourites(many).toSpliced(5, 0, offTheMenu) : favourites(few);
}
