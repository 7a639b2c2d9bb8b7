import * as types from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import * as cards from './sagas/cards';
import * as miles from './sagas/miles';
import * as points from './sagas/pointPayment';
import { loyaltyMileageReducer } from './slices/loyaltyMileageReducer';
import { pointPaymentReducer } from './slices/pointPaymentReducer';

const MEMBER_FOUND = types.GET_USER_INFO_FROM_MILES_SUCCESS;
const PERIOD_KNOWN = types.GET_MONTHLY_RANKING_SUCCESS;

const milesWatchers = [
  latest('getUserInfoFromMilesSaga', types.GET_USER_INFO_FROM_MILES, miles.getUserInfoFromMilesCall),
  latest('getUserMilesSaga', MEMBER_FOUND, miles.getUserMilesCall),
  latest('getUserMonthlyRankingSaga', MEMBER_FOUND, miles.getUserMonthlyRankingCall),
  latest('getRankingViewSaga', MEMBER_FOUND, miles.getRankingViewCall),
  latest('getLastMonthRankingViewSaga', MEMBER_FOUND, miles.getLastMonthRankingViewCall),
  latest('getOverallRankingSaga', MEMBER_FOUND, miles.getOverallRankingCall),
  latest('getUserOverallRankingSaga', MEMBER_FOUND, miles.getUserOverallRankingCall),
  latest('getUserMilesHistoryCurrentTabSaga', PERIOD_KNOWN, miles.getUserMilesHistoryCurrentTabCall),
  latest('getUserMilesHistoryPastTabSaga', PERIOD_KNOWN, miles.getUserMilesHistoryPastTabCall),
  latest('getUserPastMonthlyRankingSaga', MEMBER_FOUND, miles.getUserPastMonthlyRankingCall),
  latest('getupdatedUserInfoFromMilesSaga', types.UNLINK_CARD_SUCCESS, miles.getUserInfoFromMilesCall),
  latest('getupdatedUserVynLinkageSaga', types.LINK_VYN_CARD_SUCCESS, miles.getUserInfoFromMilesCall),
];

const cardsWatchers = [
  latest('balanceInquiryAPISaga', types.BALANCE_INQUIRY_API, cards.balanceInquiryAPICall),
  latest('unlinkCardSaga', types.UNLINK_CARD, cards.unlinkCardCall),
  latest('linkCardSaga', types.LINK_VYN_CARD, cards.linkCardCall),
  latest('linkPontaPointSaga', types.PONTA_MEMBER_ID_SUCCESS, cards.linkCardCall),
  latest('navigateToExternalWebsiteSaga', types.NAVIGATE_TO_EXTERNAL_WEBSITE, cards.navigateToExternalWebsiteCall),
  latest('pontaMemberIDSaga', types.STORE_RETURNED_ACCOUNT_ID, cards.pontaMemberIDCall),
  latest('rakutenBalanceInquirySaga', types.RAKUTEN_BALANCE_INQUIRY, cards.rakutenBalanceInquiryCall),
  latest('storeRakutenAccountIDSaga', types.STORE_RAKUTEN_ACCOUNT_ID, cards.linkCardCall),
  latest('pontaBalanceInquirySaga', types.PONTA_BALANCE_INQUIRY, cards.pontaBalanceInquiryCall),
];

const pointsWatchers = [
  latest('pointPaymentUserDetailsSaga', types.POINT_PAYMENT_USER_INFORMATION, points.pointPaymentUserDetailsCall),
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
