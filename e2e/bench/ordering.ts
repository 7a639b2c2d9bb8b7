/*
 * Walks through a first visit and a whole order while the probes watch. `roundsOf` gets an action
 * and the element that marks its end, and `redrawsOf` gets the rows to watch and the step to take.
 * The steps of the order build on one another, so their sequence matters.
 */
import { visit } from '../harness';
import { openCart, pressCheckout } from '../steps/cart';
import { addDish, menuOfStore, openDish, scrollToDish } from '../steps/menu';
import { pick } from '../steps/product';
import { listenToRedraws, redrawsOf, roundsOf } from './probes';

async function atMenu(tenant: string) {
  const { page, address } = await visit({ tenant, path: '/favicon.ico' });
  // Listening has to start before the app is opened. The store's id comes from the tenant, so `au`
  // gives `AU101`.
  await listenToRedraws(page);
  await page.goto(address + menuOfStore(`${tenant.toUpperCase()}101`));
  return page;
}

export async function firstVisit() {
  const { page, address } = await visit({ path: '/favicon.ico' });
  const start = page.getByRole('button', { name: /start order/i });
  return {
    page,
    ...(await roundsOf(page, () => page.goto(address, { waitUntil: 'commit' }), start)),
  };
}

/** One order in Australia: its requests, and how much small steps draw again. */
export async function oneOrder() {
  const page = await atMenu('au');
  // Scrolling comes before the measurement, so that requests it causes are not put down to opening
  // the dish.
  await scrollToDish(page, 'I-121-1');
  const toProduct = await roundsOf(
    page,
    () => openDish(page, 'I-121-1'),
    page.getByTestId('touchable-G-2'),
  );
  await pick(page, 'G-2', 'G-13');
  const option = await redrawsOf(page, page.getByTestId(/^option-/), () => pick(page, 'M-105'));
  await page.goBack();

  // Three different dishes give the cart other lines, which a step on the first one should leave
  // alone.
  for (const dish of ['classic-burger', 'cheese-melt', 'garden-wrap']) await addDish(page, dish);
  await openCart(page);
  const lines = page.getByTestId('cart-line');
  const cartStep = await redrawsOf(page, lines, async () => {
    await lines.first().getByTestId('btn-cartItemIncrease').click();
    // Waiting for the new quantity keeps the measurement open until the step from 1 to 2 has been
    // drawn.
    await lines.first().getByTestId('txt-cartItemQuantity').getByText('2').waitFor();
  });
  const toCheckout = await roundsOf(
    page,
    () => pressCheckout(page),
    page.getByTestId('view-orderSummary').getByTestId('txt-checkoutTotalValue'),
  );
  return { toProduct, option, cartStep, toCheckout };
}
