/*
 * Decides which action starts which mileage worker, and joins these watchers with two reducers
 * into one subsystem. The miles workers run in stages: a user request comes first, its success
 * action starts the workers that need a member, and the monthly ranking success starts the two
 * history tabs. Workers for miles and cards are tied to the current member and are cancelled on
 * RESET_CUSTOMER_INFO, while those for point payment are registered without that tie.
 */
import type { Action } from 'redux';
import { call, race, take } from 'redux-saga/effects';

import * as types from '@/store/actionTypes';
import { defineSubsystem, latest, type Worker } from '@/store/subsystem';

import * as cards from './sagas/cards';
import * as miles from './sagas/miles';
import * as points from './sagas/pointPayment';
import { loyaltyMileageReducer } from './slices/loyaltyMileageReducer';
import { pointPaymentReducer } from './slices/pointPaymentReducer';

/**
 * One action of this type starts seven workers side by side, so none of them may count on
 * another's result being there.
 */
const MEMBER_FOUND = types.GET_USER_INFO_FROM_MILES_SUCCESS;
/**
 * The history tabs wait for this later action rather than for MEMBER_FOUND, so they start only
 * after a monthly ranking has succeeded.
 */
const PERIOD_KNOWN = types.GET_MONTHLY_RANKING_SUCCESS;

/** Ends when the member leaves: neither a next step nor a message must reach the next one. */
const forMember = <A extends Action>(name: string, type: string, worker: Worker<A>) =>
  latest(name, type, function* (action: A) {
    // The race cancels whichever side loses. A reset during a request stops the worker at its
    // current yield, so its later puts do not run; a worker that finishes first ends the wait for
    // the reset.
    yield race([take(types.RESET_CUSTOMER_INFO), call(worker, action)]);
  });

/**
 * The same user information worker also runs after a card is unlinked or a vyn card is linked,
 * under separate watcher names.
 */
const milesWatchers = [
  forMember(
    'getUserInfoFromMilesSaga',
    types.GET_USER_INFO_FROM_MILES,
    miles.getUserInfoFromMilesCall,
  ),
  forMember('getUserMilesSaga', MEMBER_FOUND, miles.getUserMilesCall),
  forMember('getUserMonthlyRankingSaga', MEMBER_FOUND, miles.getUserMonthlyRankingCall),
  forMember('getRankingViewSaga', MEMBER_FOUND, miles.getRankingViewCall),
  forMember('getLastMonthRankingViewSaga', MEMBER_FOUND, miles.getLastMonthRankingViewCall),
  forMember('getOverallRankingSaga', MEMBER_FOUND, miles.getOverallRankingCall),
  forMember('getUserOverallRankingSaga', MEMBER_FOUND, miles.getUserOverallRankingCall),
  forMember(
    'getUserMilesHistoryCurrentTabSaga',
    PERIOD_KNOWN,
    miles.getUserMilesHistoryCurrentTabCall,
  ),
  forMember('getUserMilesHistoryPastTabSaga', PERIOD_KNOWN, miles.getUserMilesHistoryPastTabCall),
  forMember('getUserPastMonthlyRankingSaga', MEMBER_FOUND, miles.getUserPastMonthlyRankingCall),
  forMember(
    'getupdatedUserInfoFromMilesSaga',
    types.UNLINK_CARD_SUCCESS,
    miles.getUserInfoFromMilesCall,
  ),
  forMember(
    'getupdatedUserVynLinkageSaga',
    types.LINK_VYN_CARD_SUCCESS,
    miles.getUserInfoFromMilesCall,
  ),
];

/**
 * Three actions end in linkCardCall: the direct vyn request, a found Ponta member ID and a stored
 * Rakuten account ID. A change to that worker has to suit all three.
 */
const cardsWatchers = [
  forMember('balanceInquiryAPISaga', types.BALANCE_INQUIRY_API, cards.balanceInquiryAPICall),
  forMember('unlinkCardSaga', types.UNLINK_CARD, cards.unlinkCardCall),
  forMember('linkCardSaga', types.LINK_VYN_CARD, cards.linkCardCall),
  forMember('linkPontaPointSaga', types.PONTA_MEMBER_ID_SUCCESS, cards.linkCardCall),
  forMember(
    'navigateToExternalWebsiteSaga',
    types.NAVIGATE_TO_EXTERNAL_WEBSITE,
    cards.navigateToExternalWebsiteCall,
  ),
  forMember('pontaMemberIDSaga', types.STORE_RETURNED_ACCOUNT_ID, cards.pontaMemberIDCall),
  forMember(
    'rakutenBalanceInquirySaga',
    types.RAKUTEN_BALANCE_INQUIRY,
    cards.rakutenBalanceInquiryCall,
  ),
  forMember('storeRakutenAccountIDSaga', types.STORE_RAKUTEN_ACCOUNT_ID, cards.linkCardCall),
  forMember('pontaBalanceInquirySaga', types.PONTA_BALANCE_INQUIRY, cards.pontaBalanceInquiryCall),
];

/**
 * Registered with latest directly, so RESET_CUSTOMER_INFO does not cancel these workers through
 * forMember's race.
 */
const pointsWatchers = [
  latest(
    'pointPaymentUserDetailsSaga',
    types.POINT_PAYMENT_USER_INFORMATION,
    points.pointPaymentUserDetailsCall,
  ),
  latest('pontaMemberSaga', types.POINT_MEMBER_ID, points.pontaMemberIDCall),
  latest('applyPontaPICallSaga', types.APPLY_PIONT_PAYMENT, points.applyPontaPICall),
  latest('removePontaSaga', types.REMOVE_PIONT_PAYMENT, points.removePontaAPICall),
  latest('checkPointBalanceSaga', types.CHECK_BALANCE_PIONT_PAYMENT, points.checkBalancePICall),
];

export const mileageSubsystem = defineSubsystem({
  name: 'mileage',
  slices: { loyaltyMileageReducer, pointPaymentReducer },
  watchers: [...milesWatchers, ...cardsWatchers, ...pointsWatchers],
});
