/*
 * Tests how the link to the allergen guide is chosen, by reading the address that is handed to
 * navigation. The state has to be held before the call, which takes its links from there.
 */
import navigation from '@/routes/navigation';
import { holdState } from '@/store/testing/holdState';

import { viewNutritionAllergen } from './guide';

const row = (externalurl: string) => ({ fields: { externalurl } });
const [account, orders, favourites, guide] = ['/account', '/orders', '/favourites', '/allergens'];

test.each([
  ['by where it leads, wherever it stands', [account, orders, 'new', favourites, guide], guide],
  ['by its place, where no address tells', [account, orders, favourites, '/p/17'], '/p/17'],
])('the allergen guide is found %s', (_, addresses, expected) => {
  const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue(undefined);
  // The addresses make up the second section. In the first case its fourth link is the favourites,
  // so only a match by address can give the guide.
  const sections = [[account], addresses].map((links) => ({ fields: { links: links.map(row) } }));
  const fields = { header: { fields: { headerSection: sections } } };
  holdState({ moreReducer: { response: { moreContent: { fields } } } });
  viewNutritionAllergen();
  expect(navigate).toHaveBeenCalledWith('MoreOptionExplore', { externalurl: expected });
});
