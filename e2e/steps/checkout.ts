import type { Page } from 'playwright-core';

import { sampleEmail } from '../../backend/identity/members';
import type { TenantCode } from '../../backend/shared/tenants';
import { signInAs } from './account';
import { openCart, pressCheckout } from './cart';
import { answerGateway } from './payments';
import { pointAt, shown } from './sight';

/** From the menu, through the cart and past its offers, to the checkout with its amounts. */
export async function openCheckout(page: Page): Promise<void> {
  await openCart(page);
  const donation = page.getByTestId('btn-addLumenModalCloseID');
  await page.addLocatorHandler(donation, () => donation.click());
  await pressCheckout(page);
  await totalAtCheckout(page);
  await page.removeLocatorHandler(donation);
}

/** The total as the checkout shows it, in minor units. */
export async function totalAtCheckout(page: Page): Promise<number> {
  const total = page.getByTestId('view-orderSummary').getByTestId('txt-checkoutTotalValue');
  return Number((await total.innerText()).replace(/\D/g, ''));
}

/** Signs the country's sample member in, and comes back to the checkout. */
export async function signInAtCheckout(page: Page, tenant: TenantCode = 'au'): Promise<void> {
  await page.getByTestId('view-checkout').getByTestId('btn-signIn').click();
  await signInAs(page, sampleEmail(tenant));
  await totalAtCheckout(page);
}

/** The guest form of South Africa, Japan and Thailand. South Africa then verifies the number. */
export async function fillGuestForm(page: Page, phone: string): Promise<void> {
  await page.getByTestId('btn-continueAsGuest').click();
  await page.getByTestId('input-firstName').fill('Sam');
  await page.getByTestId('input-lastName').fill('Reed');
  await page.getByTestId('input-email').fill('sam@example.com');
  await page.getByTestId('input-phoneNumber').fill(phone);
  await page.getByTestId('box-termsAndConditions').getByRole('checkbox').click();
}

export const addPaymentMethod = (page: Page) => shown(page, 'btn-addPaymentMethod').click();

/**
 * Just after a scroll, a busy browser still sends a press to the gateway's frame that was under the
 * pointer before. So this waits until the pointer is really over the button.
 */
export const reachPlaceOrder = (page: Page) => pointAt(shown(page, 'btn-placeOrder'));

export const pressPlaceOrder = async (page: Page) => (await reachPlaceOrder(page)).click();

export const progressPage = (page: Page) => page.getByTestId('txt-processingOrder');

/** In Australia, as a member: a card on the gateway's sheet, the order, and the progress page. */
export async function payByCard(page: Page): Promise<void> {
  await addPaymentMethod(page);
  await answerGateway(page);
  await pressPlaceOrder(page);
  await progressPage(page).waitFor();
}
