import { useEffect, useEffectEvent } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { selectIsLoggedIn, selectStore } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getTendersData } from '@/utils/cms/cmsQueries';
import { translate } from '@/utils/language/translation';

import { selectProvider } from '../stateAccess';
import { formatTenderName, ownDisplayOf, PaymentTenderType } from './content';
import { getTendersContent } from './request';
import { wordFor } from './words';

/** How tenders and card brands present themselves. Asks the CMS when a screen first wants it. */
export function useTenders() {
  const dispatch = useDispatch();
  const slice = useSelector((state: RootState) => state.paymentsContentReducer);
  const loggedIn = useSelector(selectIsLoggedIn);
  const selectedStoreId = useSelector(selectStore)?.id;
  const provider = useSelector(selectProvider);
  const { items } = slice.tendersContent;

  const load = () =>
    getTendersData({
      loggedIn,
      selectedStoreId,
      getTendersContent: (payload) => dispatch(getTendersContent(payload)),
    });
  // Also when there is content already: it may be in another language than the one chosen now.
  const open = useEffectEvent(() => {
    if (!slice.isGetPaymentTendersLoading) load();
  });
  useEffect(() => void open(), []);

  // After a failure the app's own names are used, and stay until the CMS has answered.
  const isSilent = !items && slice.error;
  return {
    isSilent,
    entries: isSilent ? [] : items?.map(({ fields }) => fields),
    displayFor: (name: string | undefined) =>
      isSilent
        ? ownDisplayOf(formatTenderName(name), translate)
        : PaymentTenderType(slice, formatTenderName(name)),
    wordFor: (tender: string) => wordFor(tender, provider, slice),
  };
}
