/*
 * Dispatches the request for the home page on mount and again when the login, the store or the
 * order type changes. It returns nothing: the answer arrives in the content reducer.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import {
  selectDisposition,
  selectIsLocalized,
  selectIsLoggedIn,
  selectStore,
} from '@/store/selectors';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

import { getContentCall } from './actions';

/** Loads the home page's entries of this customer, because other pages show some of them. */
export function useGetContent(): void {
  const dispatch = useDispatch();
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  const orderType = useSelector(selectDisposition);
  const storeId = useSelector(selectStore)?.id;
  // The order type and store id are not sent, but as dependencies they make the request run again
  // when either changes.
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
