import type { Action } from 'redux';

import { currentState } from '@/domain/selectors';
import { answerTo } from '@/store/answerTo';
import { store } from '@/store/handle';
import { selectBasket, selectMarket } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getCustomerInfoFromToken } from '@/utils/customer/customerClaims';

/* What payments read of others, and how their steps reach the store from outside any screen. */

export { currentState };

export const send = (action: Action<string>) => void store?.dispatch(action);

export const ask = <Reply = unknown, Refusal = unknown>(action: Action<string>) =>
  answerTo<Reply, Refusal>(send, action);

export const caller = () => ({
  tenantId: currentState().tenantReducer.tenantId,
  customerId: getCustomerInfoFromToken().customerId,
});

export const selectProvider = ({ tenantReducer }: RootState): string =>
  tenantReducer.componentOptions.payment.paymentProvider ?? '';

const NONE: string[] = [];
export const selectAllowedTenders = (state: RootState) =>
  selectBasket(state)?.allowedTenders ?? NONE;

export const selectGateway = (state: RootState) => selectBasket(state)?.paymentGateway ?? '';

/** A link of the market's configuration, as the in-app web page takes it. */
export const selectLink = (state: RootState, title: string) =>
  selectMarket(state).header?.fields?.subHeaderSection?.find(
    ({ fields }) => fields?.title?.trim().toLowerCase() === title.toLowerCase(),
  )?.fields;
