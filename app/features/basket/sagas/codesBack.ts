/*
 * Applies the codes kept in `codesLeft` to the basket of the member they belong to, one request
 * after another. Each answer that is a basket becomes the latest one, which is returned at the
 * end. The names of the others are collected and put into the store together.
 */
import { put } from 'redux-saga/effects';

import endpoints from '@/api/endpoints';
import type { Basket } from '@/records/basket';
import { sharedState } from '@/utils/sharedState';

import { setLeftOut } from '../actions';
import { hasCode } from '../rules/changes';
import { openCodes } from '../rules/codesLeft';
import type { Asked } from './basketWorker';
import { changeOnce } from './changeOnce';
import { isBasket } from './held';
import { upToDate } from './renewal';

/**
 * Gives a member who is back the deals, vouchers and gift cards that their cart had when their session
 * ended. The cart names those that are refused now.
 */
export function* bringCodesBack(basket: Basket, action: Asked<'updateCustomerID'>) {
  const { codesLeft } = sharedState().cartReducer ?? {};
  if (!codesLeft || codesLeft.by !== action.payload.customerId) return basket;
  const { id: basketId } = basket;
  let latest = basket;
  const refused: string[] = [];
  for (const [couponCode, name] of openCodes(codesLeft.codes)) {
    // Looks in the latest answer, not in the basket given at the start, so a code that has come in
    // meanwhile is not sent again.
    if (hasCode(latest, couponCode)) continue;
    const change = {
      call: {
        endpoint: endpoints.cartCoupons.applyCoupon,
        query: { basketId },
        body: { couponCode },
        handles: 'all' as const,
      },
      basketId,
      isDone: (read: Partial<Basket>) => hasCode(read, couponCode),
    };
    // `upToDate` runs inside the callback, so a basket renewed in the meantime is addressed by its
    // new id.
    const answer = yield* changeOnce(() => upToDate(change), action);
    if (isBasket(answer)) latest = answer.response as Basket;
    else refused.push(name);
  }
  if (refused.length > 0) yield put(setLeftOut({ basketId, names: refused, areCodes: true }));
  return latest;
}
