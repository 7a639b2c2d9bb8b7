/*
 * Runs the calls that check, link and unlink a member's cards and ask for point balances. Each
 * request goes through ask, which keeps the loading flag up while it waits and then hands back a
 * reply, a refusal or neither. A good status alone does not settle the matter: where the service
 * states its own result in the body, the saga checks that too. Outcomes leave as a status message,
 * a result action or the caller's callbacks, and a balance check can go on to start a link.
 */
import { Linking } from 'react-native';
import { call, put } from 'redux-saga/effects';

import endpoints from '@/api/endpoints';
import { type Call, request } from '@/api/worker';
import { VYN_CARD_TYPES } from '@/config/appConstants';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import type { CardBalance, LinkOutcome, MilesUser, PointBalance } from '@/records/miles';
import * as types from '@/store/actionTypes';
import { notify, notifyError, notifySuccess } from '@/store/callbacks';

import * as actions from '../actions';
import {
  DEFAULT_FAILURE,
  getErroMessageFromCode,
  isInMaintenance,
  RAKUTEN_PENDING,
} from '../rules/cards';
import { generateUniqueNumber, getCurrentJpTimeStamp } from '../rules/dates';

type ActionOf<Name extends keyof typeof actions> = ReturnType<(typeof actions)[Name]>;

/** `reply` is the body of a good answer, `refusal` that of a failure. */
function* ask<Reply>(values: Call, action: { type: string }) {
  yield put(actions.setIsLoading(true));
  const { status, response, isRefused } = yield* request<Reply & LinkOutcome>(
    { ...values, headers: null },
    action,
  );
  yield put(actions.setIsLoading(false));
  const body = response ?? undefined;
  // A good status without a body leaves reply undefined, and a failure without one leaves refusal
  // undefined. Callers that find neither take it as no answer at all.
  return status < 400 && !isRefused ? { reply: body } : { refusal: body };
}

/**
 * A failure always gets a text, with DEFAULT_FAILURE for an empty one; a success may go without.
 */
function* report(success: boolean, message?: string) {
  const text = message || (success ? undefined : DEFAULT_FAILURE);
  yield put(actions.linkCardStatusMsg({ success, message: text }));
}

function* fail(type: string, message?: string) {
  yield* report(false, message);
  yield put({ type });
}

/**
 * Keeps the service's own reason, but only when the body says success: false and has a message. A
 * failure without a body leaves the stored error message as it was.
 */
function* holdReason(refusal?: LinkOutcome) {
  if (refusal?.success === false && refusal.message) {
    yield put(actions.setErrorMsg(refusal.message));
  }
}

export function* balanceInquiryAPICall(action: ActionOf<'balanceInquiryAPI'>) {
  const { VYN_Card: cardNo, VYN_PIN: pin, linking, translateCallback } = action.payload;
  const { reply, refusal } = yield* ask<CardBalance>(
    { endpoint: endpoints.balanceInquiryAPI, body: { cardNo, pin, category: 'Balance' } },
    action,
  );
  // A body that does not say success fails even with a good status. The codes come from whichever
  // body arrived; with no body both are empty, which gives the general message without brackets.
  if (!reply?.success) {
    const { ErrorCode, ErrorSubCode } = reply ?? refusal ?? {};
    const text = getErroMessageFromCode(translateCallback, ErrorCode ?? '', ErrorSubCode ?? '');
    yield* fail(types.BALANCE_INQUIRY_API_ERROR, text);
    return notifyError(action);
  }
  yield put({ type: types.BALANCE_INQUIRY_API_SUCCESS, payload: { vynLinkingData: reply } });
  // Linking follows only if the caller asked for it and there is money on the card. A balance of
  // 500 links and 0 does not; a missing balance becomes NaN, which is not above 0 either.
  if (linking && Number(reply.BalanceAfter) > 0) {
    yield put(actions.linkCard({ cardNumber: cardNo, pin }));
  }
  notifySuccess(action, reply);
}

/**
 * Picks a single card, trying the prepaid one first, then Ponta, then Rakuten; a card number
 * without its PIN is passed over. The body goes to the service, while cards holds the same ids
 * under the member's field names for the result action. Undefined means that there is nothing to
 * link, and no request is sent.
 */
function linkOf({ cardNumber, pin, pontaAccountID, rakutenAccountID }: actions.CardToLink) {
  const { VYN, PONTA, RAKUTEN } = VYN_CARD_TYPES;
  if (cardNumber && pin) {
    const cards = { VYN_Card: cardNumber, VYN_PIN: pin };
    return { kind: VYN, body: { card_number: cardNumber, card_pin: pin }, cards };
  }
  if (pontaAccountID) {
    const cards = { PontaId: pontaAccountID };
    return { kind: PONTA, body: { account_id: pontaAccountID }, cards };
  }
  if (rakutenAccountID) {
    const cards = { RakutenId: rakutenAccountID };
    return { kind: RAKUTEN, body: { account_id: rakutenAccountID }, cards };
  }
  return undefined;
}

/** After any answer with a body, even a refusal, the member is read again. */
export function* linkCardCall(action: ActionOf<'linkCard'>) {
  const link = linkOf(action.payload);
  if (!link) return yield* fail(types.LINK_VYN_CARD_ERROR);
  const { reply, refusal } = yield* ask<LinkOutcome>(
    { endpoint: endpoints.linkCard, query: { cardToLink: link.kind }, body: link.body },
    action,
  );
  const body = reply ?? refusal;
  if (!body) return yield* fail(types.LINK_VYN_CARD_ERROR);

  const success = reply?.success === true;
  // A link made with the pending id gets a message of its own in place of the service's. A refused
  // one keeps the service's text.
  const isPending = success && action.payload.rakutenAccountID === RAKUTEN_PENDING;
  const message = isPending ? types.RAKUTEN_LINK_SUCCESS_MESSAGE : body.message;
  yield* holdReason(refusal);
  yield* report(success, message);
  // The type is the same for a refusal, so whatever handles this action has to check success
  // before it takes over the cards.
  yield put({ type: types.LINK_VYN_CARD_SUCCESS, success, message, cards: link.cards });
}

/**
 * Blank ids for the card that was given up, found by the same value that the request sends as
 * cardType. The prepaid card loses number and PIN together.
 */
const withoutCard: Partial<Record<string, MilesUser>> = {
  [VYN_CARD_TYPES.VYN]: { VYN_Card: '', VYN_PIN: '' },
  [VYN_CARD_TYPES.PONTA]: { PontaId: '' },
  [VYN_CARD_TYPES.RAKUTEN]: { RakutenId: '' },
};

export function* unlinkCardCall(action: ActionOf<'unlinkCard'>) {
  if (!action.payload) return;
  const { reply, refusal } = yield* ask<LinkOutcome>(
    { endpoint: endpoints.unlinkCard, query: { cardType: action.payload }, body: {} },
    action,
  );
  const body = reply ?? refusal;
  if (!body) return yield* fail(types.UNLINK_CARD_ERROR);
  const success = reply?.success === true;
  yield* report(success, body.message);
  yield put({ type: types.UNLINK_CARD_SUCCESS, success, cards: withoutCard[action.payload] });
}

export function* pontaMemberIDCall(action: ActionOf<'storeReturnedAccountId'>) {
  // On the way in, pontaAccountID holds the certificate from the web sign-in. The member id that
  // the service returns for it leaves under the same name in the success action.
  const webAuthCertificate = action.payload.pontaAccountID;
  const siteIdentifier = action.payload.siteIdentifier || config(keys.PIONT_SITE_AUTH_KEY_WEB);
  if (!siteIdentifier) return yield* fail(types.PONTA_MEMBER_ID_ERROR);
  const { reply } = yield* ask<PointBalance>(
    { endpoint: endpoints.pontaMemberID, body: { webAuthCertificate, siteIdentifier } },
    action,
  );
  if (!reply) return yield* fail(types.PONTA_MEMBER_ID_ERROR);
  yield put({ type: types.PONTA_MEMBER_ID_SUCCESS, payload: { pontaAccountID: reply.MemberId } });
}

/**
 * Makes the saga for one point service. The stamp is worked out anew for each request, from the
 * time at which it is sent. isWhole decides whether a body that came with a good status can be
 * used; if not, the inquiry ends as a failure.
 */
const pointInquiry = (
  endpoint: Call['endpoint'],
  stamp: (now: number) => object,
  isWhole: (reply: PointBalance) => boolean,
) =>
  function* (action: { type: string; payload?: actions.PointInquiry }) {
    const { memberId, maintinanceCallback } = action.payload ?? {};
    if (!memberId) return notifyError(action);
    const { reply, refusal } = yield* ask<PointBalance & { payload?: unknown }>(
      { endpoint, body: { memberId, ...stamp(Date.now()) } },
      action,
    );
    if (!reply || !isWhole(reply)) {
      yield* holdReason(refusal);
      yield* report(false);
      return notifyError(action);
    }
    // Maintenance does not end the inquiry: the success callback still runs and the reply is still
    // put. A ResultCode of 'EM01' counts, as its M is at index 1.
    if (isInMaintenance(reply)) notify(() => maintinanceCallback?.(reply));
    notifySuccess(action, reply);
    // This reaches the same watcher again, which lets it pass only because it has no payload.
    yield put({ ...reply, type: action.type, payload: undefined });
  };

export const pontaBalanceInquiryCall = pointInquiry(
  endpoints.pontaBalanceInquiry,
  (now) => ({ transactionCode: generateUniqueNumber(now) }),
  () => true,
);

/**
 * Unlike Ponta's, a Rakuten reply without a ResultCode is a failure, even with a good status.
 */
export const rakutenBalanceInquiryCall = pointInquiry(
  endpoints.rakutenBalanceInquiry,
  (now) => ({ timestamp: getCurrentJpTimeStamp(now) }),
  ({ ResultCode }) => Boolean(ResultCode),
);

/**
 * The pair keeps Linking as `this` for openURL.
 */
export function* navigateToExternalWebsiteCall({ payload }: ActionOf<'navigateToExternalWebsite'>) {
  yield call([Linking, Linking.openURL], payload.externalURL);
}
