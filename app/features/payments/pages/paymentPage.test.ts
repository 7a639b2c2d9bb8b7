/*
 * Checks how `markerIn` tells a gateway's return from a page that merely carries a return address
 * in its query. The first table lists addresses that must end the page, with the marker expected;
 * the second lists bank pages that must not.
 */
import { markerIn } from './paymentPage';

/** As `payOnPage` and the hosted card page ask for them. */
const onPages = ['payment-success', 'payment-failure', 'order-processing'];
/**
 * Shares its first two markers with `onPages`; only the third differs.
 */
const inJapan = ['payment-success', 'payment-failure', 'dgft-payment-status-check'];
/**
 * These hold a slash, so 'payment%2Fsuccess' is found only after decoding.
 * 'payment/validation/failure' does not contain 'payment/failure', so the two cannot be confused.
 */
const byLink = ['payment/success', 'payment/failure', 'payment/validation/failure'];

// A plain value in the query still counts: in '?result=payment/failure' no '=', quote, colon or
// dot leads up to the slash, so it is not taken for an address.
test.each([
  ['https://app.vyn.example/payment-success', onPages, 'payment-success'],
  [
    'https://app.vyn.example/in/payment-failure?orderId=O1&msg=declined',
    onPages,
    'payment-failure',
  ],
  ['https://app.vyn.example/order-processing?chargeId=c1', onPages, 'order-processing'],
  ['https://app.vyn.example/?order=O1#/order-processing?step=2', onPages, 'order-processing'],
  ['https://app.vyn.example/dgft-payment-status-check?ref=1', inJapan, 'dgft-payment-status-check'],
  ['vyn://order-processing', onPages, 'order-processing'],
  ['https://app.vyn.example/return?result=payment-success&order=O1', onPages, 'payment-success'],
  ['https://app.vyn.example/#/return?order=O1&result=payment-failure', onPages, 'payment-failure'],
  [
    'https://app.vyn.example/return?from=https%3A%2F%2Fbank.example%2F3ds&result=order-processing',
    onPages,
    'order-processing',
  ],
  ['vyn://return?result=payment/failure', byLink, 'payment/failure'],
  ['vyn://return?result=payment%2Fsuccess', byLink, 'payment/success'],
  ['vyn://payment/success', byLink, 'payment/success'],
  ['vyn://payment/failure?uiErrorCode=paymentCancelled', byLink, 'payment/failure'],
  ['vyn://payment/validation/failure', byLink, 'payment/validation/failure'],
  ['intent://payment/success#Intent;scheme=vyn;end', byLink, 'payment/success'],
])('a gateway returns with %s', (url, markers, marker) => {
  expect(markerIn(url, markers)).toBe(marker);
});

test.each([
  [
    'https://bank.example/pay?ok=https://app.vyn.example/payment-success&no=/payment-failure',
    onPages,
  ],
  [
    'https://bank.example/3ds?return=https%3A%2F%2Fapp.vyn.example%2Forder-processing#code',
    onPages,
  ],
  ['https://bank.example/3ds?back=vyn://payment/failure', byLink],
  ['https://bank.example/3ds?return=https%253A%252F%252Fapp.example%252Fpayment-success', onPages],
  ['https://bank.example/3ds?return=app.example/payment-success', onPages],
  [
    String.raw`https://bank.example/3ds?to={"ok":"https:\/\/app.example\/payment-success"}`,
    onPages,
  ],
  ['https://bank.example/3ds?to=%7B%22ok%22%3A%22%5C%2Fpayment-success%22%7D', onPages],
  [
    String.raw`https://bank.example/3ds?ok=https:\u002F\u002Fapp.example\u002Fpayment-success`,
    onPages,
  ],
  ['https://bank.example/3ds?back=vyn:%255C%252F%255C%252Fpayment%255C%252Ffailure', byLink],
  ['https://bank.example/3ds?return=https://app.example/?result=payment-success#code', onPages],
])('the page %s only notes where to return to', (url, markers) => {
  expect(markerIn(url, markers)).toBeUndefined();
});
