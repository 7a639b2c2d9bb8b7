/*
 * Keeps the miles part of the Redux state: the member's record with its linked cards, the rankings
 * and histories, and the outcomes of card linking. A table maps action types to functions that
 * return only the fields they change, and reducerFrom makes one reducer of it. Fetched records and
 * card changes both write userMiles, so they pass through the read and changed functions of
 * lateReads. Two reset actions bypass the table and restore the initial state.
 */
import type { Action } from 'redux';

import type * as records from '@/records/miles';
import * as types from '@/store/actionTypes';
import { type HoldsChanges, lateReads } from '@/store/lateReads';
import { type Changes, reducerFrom } from '@/store/reducerFrom';
import type { RootState } from '@/store/types';

export interface MileageState extends HoldsChanges {
  userMiles: records.MilesUser;
  pickedData: records.StageAndMiles;
  /** A request about miles is on its way; `loading` says the same of cards. */
  isLoading: boolean;
  loading?: boolean;
  /**
   * Starts as false and is cleared with '' by the card form; both are falsy, so readers test it
   * for truth.
   */
  errorMsg: false | string;
  successCreateUserMiles: boolean;
  monthlyRankingData?: records.MonthlyRanking;
  pastMonthlyRankingData?: records.PastMonthlyRanking;
  /** Of the previous month. */
  rankingViewData?: records.RankingEntry[];
  /** Of the present month, despite its name. */
  lastMonthRankingViewData?: records.RankingEntry[];
  overAllRankingData?: records.RankingEntry[];
  userOverAllRankingData?: records.RankingEntry;
  currentMilesHisory?: records.MileEntry[];
  pastMilesHisory?: records.MileEntry[];
  vynLinkingData?: records.CardBalance;
  success?: boolean;
  linkingStatus?: records.LinkOutcome;
  /**
   * The whole payload of STORE_RETURNED_ACCOUNT_ID.
   */
  data?: object;
  rakutenBalanceInquiry?: records.PointBalance;
  pontaBalanceInquiry?: records.PointBalance;
  rakutenAccountID?: string;
}

/**
 * Adds this slice to the shared RootState by declaration merging, so selectMileage is typed
 * without the store's types naming this feature.
 */
declare module '@/store/types' {
  interface RootState {
    loyaltyMileageReducer: MileageState;
  }
}

const initialState: MileageState = {
  userMiles: {},
  pickedData: {},
  isLoading: false,
  errorMsg: false,
  successCreateUserMiles: false,
};

type Carrying<Payload = MileageState> = { payload: Payload };

/**
 * Makes a handler that copies one field of the payload and ends the loading. With
 * keeps('pickedData'), a payload of pickedData and other fields changes pickedData only; if the
 * payload lacks the field, the state's value becomes undefined.
 */
const keeps =
  (field: keyof MileageState) =>
  (_: MileageState, { payload }: Carrying) => ({ [field]: payload[field], isLoading: false });

/**
 * Gives lateReads the three card values of a record, with a missing one written as ''. In the
 * table below, the handlers that write userMiles go through either read or changed.
 */
const { changed, read } = lateReads<MileageState>({
  userMiles: ({ VYN_Card = '', PontaId = '', RakutenId = '' }) => [VYN_Card, PontaId, RakutenId],
});

/** The cards in the member's record, after one was linked or unlinked. */
type CardChange = { success?: boolean; cards?: records.MilesUser };

/**
 * Only the cards named in the change are replaced: with VYN_Card and PontaId in the record, a
 * change of { PontaId: '' } leaves VYN_Card as it was. Without success the result is empty, and
 * the record stays untouched.
 */
const withCards = (state: MileageState, { success, cards }: CardChange) =>
  success ? changed(state, { userMiles: { ...state.userMiles, ...cards } }) : {};

const changes: Changes<MileageState> = {
  [types.GET_USER_INFO_FROM_MILES]: () => ({ isLoading: true }),
  [types.GET_USER_MILES]: () => ({ isLoading: true }),
  [types.GET_USER_INFO_FROM_MILES_ERROR]: () => ({ isLoading: false }),
  [types.GET_USER_INFO_FROM_MILES_SUCCESS]: (state, { payload: { userMiles } }: Carrying) => ({
    ...read(state, { userMiles }),
    isLoading: false,
  }),
  [types.GET_USER_MILES_SUCCESS]: keeps('pickedData'),
  [types.CREATE_USER_MILES_SUCCESS]: keeps('successCreateUserMiles'),
  [types.GET_MONTHLY_RANKING_SUCCESS]: keeps('monthlyRankingData'),
  [types.GET_PAST_MONTHLY_RANKING_SUCCESS]: keeps('pastMonthlyRankingData'),
  [types.GET_RANKING_View_SUCCESS]: keeps('rankingViewData'),
  [types.GET_LAST_MONTH_RANKING_View_SUCCESS]: keeps('lastMonthRankingViewData'),
  [types.GET_OVERALL_RANKING_SUCCESS]: keeps('overAllRankingData'),
  [types.GET_USER_OVERALL_RANKING_SUCCESS]: keeps('userOverAllRankingData'),
  [types.GET_USER_MILES_CURRENT_HISTORY_SUCCESS]: keeps('currentMilesHisory'),
  [types.GET_USER_MILES_PAST_HISTORY_SUCCESS]: keeps('pastMilesHisory'),
  [types.BALANCE_INQUIRY_API_SUCCESS]: keeps('vynLinkingData'),
  // An empty object reads like no data, since BalanceAfter is undefined in both cases.
  [types.CLEAR_VYN_LINKING_DATA]: () => ({ vynLinkingData: {} }),
  // The message lies on the action itself, not in a payload as with most handlers here.
  [types.ERROR_MSG]: (_, { errorMsg }: MileageState) => ({ errorMsg, isLoading: false }),
  // The action's isLoading goes into the state's loading, so it does not disturb the flag for
  // miles requests.
  [types.IS_LOADING]: (_, { isLoading }: MileageState) => ({ loading: isLoading }),
  // The success value is stored for failures too, so an earlier true does not outlast a refused
  // link.
  [types.LINK_VYN_CARD_SUCCESS]: (state, change: CardChange) => ({
    ...withCards(state, change),
    success: change.success,
    isLoading: false,
  }),
  // Unlike linking, this leaves the stored success value alone.
  [types.UNLINK_CARD_SUCCESS]: (state, change: CardChange) => ({
    ...withCards(state, change),
    isLoading: false,
  }),
  [types.LINK_CARD_STATUS]: (_, { payload }: Carrying<object>) => ({ linkingStatus: payload }),
  [types.STORE_RETURNED_ACCOUNT_ID]: (_, { payload }: Carrying<object>) => ({ data: payload }),
  [types.STORE_RAKUTEN_ACCOUNT_ID]: (_, { payload }: Carrying) => ({
    rakutenAccountID: payload.rakutenAccountID,
  }),
  // Request and reply have the same action type: the field holds first the one, then the other.
  [types.RAKUTEN_BALANCE_INQUIRY]: (_, action: object) => ({
    rakutenBalanceInquiry: { ...action },
  }),
  [types.PONTA_BALANCE_INQUIRY]: (_, action: object) => ({ pontaBalanceInquiry: { ...action } }),
};

const change = reducerFrom(initialState, changes);
/**
 * Typed as plain strings so that includes accepts any action type.
 */
const resets: string[] = [types.CLEAR_USER_INFO_FROM_MILES, types.RESET_CUSTOMER_INFO];

/**
 * The resets are tested before the table, so all that was gathered for one member is dropped at
 * once, whatever request is still marked as loading.
 */
export const loyaltyMileageReducer = (state: MileageState | undefined, action: Action<string>) =>
  resets.includes(action.type) ? initialState : change(state, action);

export const selectMileage = (state: RootState) => state.loyaltyMileageReducer;
