/*
 * Gives payment code that runs outside components a way to the store, and holds the selectors for
 * the basket, tenant and market. `ask` builds on `send`, and `caller` on `currentState`; each
 * looks up the store when it is called, not when the module loads.
 */
import type { Action } from 'redux';

import { answerTo } from '@/store/answerTo';
import { store } from '@/store/handle';
import { selectBasket } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getCustomerInfoFromToken } from '@/utils/customer/customerClaims';

/* What payments read of others, and how their steps reach the store from outside any screen. */

export const currentState = () => store?.getState() as RootState;

/**
 * Without a store the action is dropped silently. `void` hides what dispatch returns, so an answer
 * has to come through `ask`.
 */
export const send = (action: Action<string>) => void store?.dispatch(action);

export const ask = <Reply = unknown, Refusal = unknown>(action: Action<string>) =>
  answerTo<Reply, Refusal>(send, action);

export const caller = () => ({
  tenantId: currentState().tenantReducer.tenantId,
  customerId: getCustomerInfoFromToken().customerId,
});

export const selectProvider = ({ tenantReducer }: RootState): string =>
  tenantReducer.componentOptions.payment.paymentProvider ?? '';

export const selectProfile = ({ profileReducer }: RootState) => profileReducer;

/**
 * One shared array, so that a basket without tenders gives the same reference each time and
 * `useSelector` sees no change.
 */
const NONE: string[] = [];
export const selectAllowedTenders = (state: RootState) =>
  (selectBasket(state)?.allowedTenders ?? NONE) as string[];

export const selectGateway = (state: RootState) => selectBasket(state)?.paymentGateway ?? '';

interface MarketLinks {
  header?: { fields?: { subHeaderSection?: { fields?: { title?: string } }[] } };
}

/** A link of the market's configuration, as the in-app web page takes it. */
export const selectLink = ({ moreReducer }: RootState, title: string) =>
  (
    moreReducer.response.moreContent?.fields as MarketLinks | undefined
  )?.header?.fields?.subHeaderSection?.find(
    ({ fields }) => fields?.title?.trim().toLowerCase() === title.toLowerCase(),
  )?.fields;
