import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';
import type { Dispatch } from 'redux';

import { getContentCall } from '@/content/marketConfig/getContentCall';
import type { RootState } from '@/store/types';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

const contentFull = { content_type: 'marketConfig', 'fields.channel': 'app', include: '5' };

export const fetchMarketConfig = (dispatch: Dispatch) =>
  dispatch(getContentCall({ object: getContentFulObject(), contentFull }));

/** The texts and buttons of the chooser of order types: those loaded earlier, until fresh ones come. */
export function useMarketOrderTypes() {
  const dispatch = useDispatch();
  const { response } = useSelector((state: RootState) => state.moreReducer);
  useEffect(() => void fetchMarketConfig(dispatch), [dispatch]);
  return response.moreContent?.fields?.disposition?.fields ?? {};
}
