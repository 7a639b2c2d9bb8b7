import { Platform } from 'react-native';

import {
  APPLE_PAY_SUPPORTED_NETWORKS,
  paymentFailure,
  paymentSuccess,
  WEBVIEW_ACTIONS,
} from '@/config/appConstants';
import { config } from '@/config/reader';
import { type ApplePayKit, applePaySupportedNetworks } from '@/platform/applePay';
import type { Order } from '@/records/order';
import { tabNavigation } from '@/routes/names';
import navigation, { pageInFront } from '@/routes/navigation';
import { translate } from '@/utils/language/translation';

import { openPaymentPage, type PaymentPage } from '../pages/paymentPage';
import type { PaymentOutcome, WayOfPaying } from '../rules/way';
import { currentState } from '../stateAccess';

export type Gateway = (order: Order, way: WayOfPaying) => Promise<PaymentOutcome>;

export const cancelled: PaymentOutcome = { kind: 'cancelled' };
export const paid = ({ id }: Order): PaymentOutcome => ({ kind: 'paid', orderId: id });
export const undecided = ({ id }: Order): PaymentOutcome => ({ kind: 'undecided', orderId: id });

export const failed = (message?: string): PaymentOutcome => ({
  kind: 'failed',
  message: message || translate('unfortunatelyCantProcessPayment'),
});

export const errorPage = (
  textKey: string,
  titleKey = 'orderErrorTitle',
  headerKey?: string,
): PaymentOutcome => ({
  kind: 'failed',
  headerKey,
  title: translate(titleKey),
  message: translate(textKey),
});

/** If the refusal holds a message, the customer reads that one. */
export function refused(body: unknown): PaymentOutcome {
  const message = (body as { errors?: { message?: string } } | null)?.errors?.message;
  return message ? { kind: 'failed', title: translate('orderErrorTitle'), message } : failed();
}

interface OnPage extends Omit<PaymentPage, 'markers'> {
  /** Marks the address of a page that has ended without saying how: the order's status tells. */
  marker?: string;
  closesToCart?: boolean;
}

export async function payOnPage(order: Order, { marker, closesToCart, ...page }: OnPage) {
  const markers = [paymentSuccess, paymentFailure, ...(marker ? [marker] : [])];
  const below = pageInFront();
  const ending = await openPaymentPage({ ...page, markers });
  // When the session ends, that closes the payment page too and opens a page that says so: it must stay.
  const hasLeft = !ending && pageInFront() === below;
  if (hasLeft && closesToCart) navigation.navigate(tabNavigation.Cart);
  if (!ending || ending.marker === WEBVIEW_ACTIONS.kbankQRCloseClicked) return cancelled;
  if (ending.marker === paymentSuccess) return paid(order);
  return ending.marker && ending.marker === marker ? undecided(order) : failed();
}

/** What every sheet is told of the country and the amount. */
export function amountFor(total: number) {
  const { countryCode, currencyShortName, currencyConversionFactor } = currentState().tenantReducer;
  return {
    countryCode: countryCode[0]?.toUpperCase() ?? '',
    currencyCode: currencyShortName,
    orderTotal: String(total / (currencyConversionFactor ?? 1)),
  };
}

/** The card networks to offer in Apple Pay, or what to say when the phone lacks some of them. */
export async function getApplePaySupportedNetworks(
  kit: ApplePayKit,
): Promise<{ networks: string[]; problem?: string }> {
  if (Platform.OS !== 'ios') return { networks: [] };
  const networks = config(APPLE_PAY_SUPPORTED_NETWORKS, '').split(',').filter(Boolean);
  const known = await applePaySupportedNetworks(kit);
  const unknown = networks.filter((network) => !known.includes(network)).join(',');
  return {
    networks,
    problem: unknown && `${translate('applePayUnsupportedNetwork')} '${unknown}'`,
  };
}
