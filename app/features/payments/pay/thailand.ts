import { KBANK_CONSTANTS, orderProcessing, paymentFailure } from '@/config/appConstants';
import { buildKey } from '@/config/build';
import { config } from '@/config/reader';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import type { Order } from '@/records/order';
import type { KbankCharge, KbankConfiguration, KbankQrOrder } from '@/records/payment';
import { popUpNavigation, stackNavigation } from '@/routes/names';
import navigation, { whenClosed } from '@/routes/navigation';
import { getLanguage, translate } from '@/utils/language/translation';

import * as actions from '../actions';
import { getKbankQRHtml } from '../pages/templates';
import { walletRefusals } from '../requests/cards';
import type { CardToken, PaymentOutcome, WayOfPaying } from '../rules/way';
import { ask, caller, currentState, send } from '../stateAccess';
import { cancelled, errorPage, failed, type Gateway, paid, payOnPage, undecided } from './outcomes';

async function byCard(order: Order, card: CardToken | { cardId?: string }) {
  const answer = await ask<KbankCharge>(
    actions.kbankChargePayment({ ...caller(), data: { orderId: order.id, ...card } }),
  );
  if (!answer.ok) return failed();
  const { transactionState, redirectUrl, failureMessage } = answer.response;
  if (failureMessage === KBANK_CONSTANTS.kBankFailureMsg)
    return errorPage('reviewCardDetails', 'unableToValidateCard');
  if (transactionState === KBANK_CONSTANTS.preAuthorized && redirectUrl)
    return payOnPage(order, { uri: redirectUrl, marker: orderProcessing });
  // The order's own page also tells the customer of a declined payment.
  return transactionState === KBANK_CONSTANTS.authorized ? paid(order) : undecided(order);
}

const byQrCode: Gateway = async (order, { tenderType }) => {
  const [keys, code] = await Promise.all([
    ask<KbankConfiguration>(
      actions.getKbankConfiguration({ ...caller(), data: { orderId: order.id, tenderType } }),
    ),
    ask<KbankQrOrder>(actions.fetchKbankQROrderID({ ...caller(), data: { orderId: order.id } })),
  ]);
  send(actions.resetKbankConfiguration());
  send(actions.resetKbankQrOrderId());
  if (!keys.ok || !code.ok) return failed();
  const html = getKbankQRHtml({
    dataApikey: keys.response.publicTokenApiKey,
    dataLang: getLanguage().split('-')[0],
    dataCurrency: currentState().tenantReducer.currencyShortName,
    kBankScriptUrl: config('KBANK_QR_PAYMENTS_SCRIPT_URL'),
    kBankQROrderID: code.response.qrOrderId,
    actionUrl: `${buildKey('APP_API_BASE_URL')}/${orderProcessing}`,
    failureUrl: `${buildKey('APP_API_BASE_URL')}/${paymentFailure}`,
    merchantTitle: 'VYN',
    orderAmount: String(order.total),
  });
  return payOnPage(order, { html, marker: orderProcessing, closesToCart: true });
};

const byWallet: Gateway = async (order, { walletNumber = '' }) => {
  const data = { MobileNumber: walletNumber, OrderId: order.id };
  const sent = await ask<unknown, string>(
    actions.trueMoneyWalletGenetateOtp({ ...caller(), data }),
  );
  if (!sent.ok)
    return failed(
      walletRefusals.includes(sent.response ?? '') ? translate('invalidTMWAccount') : '',
    );

  return new Promise<PaymentOutcome>((resolve) => {
    const tmwPayload = {
      phoneNumber: walletNumber,
      orderId: order.id,
      amount: String(order.total),
      fromTrueMoneyPayment: true,
      onPaymentSuccess: () => {
        resolve(undecided(order));
        navigation.navigate(stackNavigation.Checkout);
      },
      setShowTMWWarningMsg: (key: string) => resolve(failed(translate(key))),
      setIsTMWAborted: () => resolve(cancelled),
    };
    navigation.navigate(popUpNavigation.ModalTwoFactorAuth, { tmwPayload });
    whenClosed(tmwPayload, tmwPayload.setIsTMWAborted);
  });
};

export async function payInThailand(order: Order, way: WayOfPaying, token?: CardToken) {
  if (way.tenderType === words.qrpay) return byQrCode(order, way);
  if (way.tenderType === words.trueMoneyWallet) return byWallet(order, way);
  if (way.tenderType !== words.creditCard) return failed();
  return byCard(order, token ?? { cardId: way.cardId });
}
