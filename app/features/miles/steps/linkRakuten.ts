/*
 * Asks for the Rakuten balance of a barcode number and turns a successful answer into one further
 * action: the account ID to store, or a failure message. If the inquiry itself fails, this step
 * dispatches nothing more.
 */
import type { Dispatch } from 'redux';

import { NON_PROD_BARCODE } from '@/config/appConstants';
import type { PointBalance } from '@/records/miles';
import { answerTo } from '@/store/answerTo';
import { isNonProd } from '@/utils/device/debugging';

import { linkCardStatusMsg, rakutenBalanceInquiry, storeRakutenAccountID } from '../actions';
import { DEFAULT_FAILURE, isInMaintenance } from '../rules/cards';

/** Links the member whom the answer to this inquiry names, never one from an earlier answer. */
export async function linkRakuten(dispatch: Dispatch, barcodeNumber: string): Promise<void> {
  const memberId = isNonProd() ? NON_PROD_BARCODE : barcodeNumber;
  const answer = await answerTo<PointBalance>(dispatch, rakutenBalanceInquiry({ memberId }));
  if (!answer.ok) return;
  const { MemberId: rakutenAccountID } = answer.response;
  // Used only when the answer names no account: maintenance then gets its own message, anything
  // else gets DEFAULT_FAILURE.
  const message = isInMaintenance(answer.response) ? 'rakutenPointsMaintenance' : DEFAULT_FAILURE;
  if (rakutenAccountID) dispatch(storeRakutenAccountID({ rakutenAccountID }));
  else dispatch(linkCardStatusMsg({ success: false, message }));
}
