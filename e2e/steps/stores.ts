import type { Page } from 'playwright-core';

import { insidesOf } from '../insides';

/** Opens the store search for an order type, without the pages that lead to it. */
export async function openStoreSearch(page: Page, orderType = 'pickup', params?: object) {
  const app = await insidesOf(page);
  await app.evaluate(
    ({ store, navigation }, [selectedDisposition, given]) => {
      store.dispatch({ type: 'SELECTED_DISPOSITION', payload: { selectedDisposition } });
      navigation.navigate('PopUp', { screen: 'ModalStoreSelection', params: given });
    },
    [orderType, params] as const,
  );
}

/** In the open search: types a place and takes the first suggestion, or the one that matches. */
export async function searchPlace(page: Page, text: string, suggestion?: RegExp) {
  await page.getByTestId('inputfield').filter({ visible: true }).fill(text);
  await page
    .getByTestId('btn-suggestionDescription')
    .filter({ hasText: suggestion })
    .first()
    .click();
}

export const storeCard = (page: Page, name?: string | RegExp) =>
  page.getByTestId('storeCard').filter({ hasText: name }).first();

/**
 * In the open search: finds the stores near a place and presses the main button of one, by default
 * the nearest that is open. In Australia that is Vyn City Walk, which never closes. What follows is
 * the page of the order's time, or in India the menu.
 */
export async function chooseStore(page: Page, place = 'Civic', name?: string | RegExp) {
  await searchPlace(page, place);
  await storeCard(page, name).getByTestId('btn-orderNow').click();
}
