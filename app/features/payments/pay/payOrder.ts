import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import { fetchCashTransactionIdAction } from '@/features/orders';
import { captureException } from '@/platform/monitoring';

import { resetPaymentStatus } from '../actions';
import type { PaymentOutcome, PaymentSteps, WayOfPaying } from '../rules/way';
import { ask, caller, currentState, selectProvider, send } from '../stateAccess';
import { wordFor } from '../tenders/words';
import { braintreeSale, payWithAdyen } from './australia';
import { payOnHostedPage } from './canada';
import { payGate, payInIndia } from './india';
import { payInJapan } from './japan';
import { cancelled, failed, type Gateway, paid } from './outcomes';
import { payInThailand } from './thailand';

async function pay(way: WayOfPaying, steps: PaymentSteps): Promise<PaymentOutcome> {
  if (way.adyen) return payWithAdyen(steps, way.adyen);
  const card = await way.requestToken?.();
  // The card is incomplete, and the bank's page has marked the wrong fields.
  if (card && !card.token) return cancelled;

  const order = await steps.placeOrder(way);
  if (!order) return cancelled;
  // Even for a free order: the tip is only applied by that page.
  if (way.isHostedPage) return payOnHostedPage(order, steps.handover);

  const provider = selectProvider(currentState());
  const word = wordFor(way.tenderType, provider, currentState().paymentsContentReducer);
  const needsNoGateway = order.isOrderWithoutPayment || word === words.payByCash;
  // Such an order is placed by its validation, which `placeOrder` has seen to. India has none: there this
  // request takes its place.
  if (needsNoGateway && provider !== words.billdesk) return paid(order);
  if (needsNoGateway) {
    const told = await ask(fetchCashTransactionIdAction({ ...caller(), orderId: order.id }));
    return told.ok ? paid(order) : failed();
  }

  const gateways: Record<string, Gateway | undefined> = {
    [words.braintree]: braintreeSale,
    [words.billdesk]: payInIndia,
    [words.paygate]: payGate,
    [words.japanpayments]: payInJapan,
    [words.thailandPayments]: () => payInThailand(order, way, card),
  };
  return gateways[provider]?.(order, way) ?? failed();
}

/**
 * Pays an order through whichever gateway the country and the way of paying call for. It never
 * rejects, and every sheet and page that it opened has closed when it ends.
 */
export async function payOrder(way: WayOfPaying, steps: PaymentSteps): Promise<PaymentOutcome> {
  send(resetPaymentStatus());
  try {
    return await pay(way, steps);
  } catch (error) {
    captureException(error);
    return failed();
  } finally {
    send(resetPaymentStatus());
  }
}
