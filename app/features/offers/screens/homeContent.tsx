import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getContentCall } from '@/content/home/actions';
import { getDispositionComponent } from '@/features/orderType';
import {
  selectDisposition,
  selectIsLocalized,
  selectIsLoggedIn,
  selectStore,
} from '@/store/selectors';
import { getContentFulObject } from '@/utils/cmsQueries';

import { selectHomeEntries } from '../surroundings';

/** Keeps the home page's entries those of this customer: the promotions pages draw some of them. */
export function useGetContent(): void {
  const dispatch = useDispatch();
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  const orderType = useSelector(selectDisposition);
  const storeId = useSelector(selectStore)?.id;
  useEffect(() => {
    dispatch(
      getContentCall({
        object: getContentFulObject(),
        contentFull: { content_type: 'landingPage', 'fields.channel': 'app', include: '5' },
        userParams: { loggedIn, localized },
      }),
    );
  }, [loggedIn, localized, orderType, storeId, dispatch]);
}

/** The bar that starts or changes an order. */
export const DispositionHeader = () =>
  useSelector(selectHomeEntries).map((entry, index) => getDispositionComponent(entry, index));
