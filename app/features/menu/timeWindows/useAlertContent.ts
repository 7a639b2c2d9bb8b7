/*
 * Gives a component the texts of an alert and requests them from the CMS if the store has none.
 * Until they arrive the app's own texts are returned; the selector then renders the component
 * again with the CMS texts.
 */
import { useEffect } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { getDynamicMenuAlertContent } from '@/content/home/actions';
import type { RootState } from '@/store/types';
import { getContentFulObject } from '@/utils/cms/cmsQueries';

import { getDynamicAlertsContentData, type AlertView } from './alerts';

/** The texts of an alert. Home asks the CMS for them, but a link can lead past Home. */
export function useAlertContent(kind: string, categoryName?: string): AlertView {
  const dispatch = useDispatch();
  const alerts = useSelector((state: RootState) => state.contentReducer?.dynamicMenuAlertData);
  const isMissing = !alerts?.items?.length;

  // Depends on the flag, not on the data, so an answer without items does not start another
  // request.
  useEffect(() => {
    if (!isMissing) return;
    // `include` makes Contentful resolve linked entries five levels deep; the content, picture and
    // button are read through such links.
    const contentFull = { content_type: 'supportContent', 'fields.title': 'Alerts', include: '5' };
    dispatch(getDynamicMenuAlertContent({ object: getContentFulObject(), contentFull }));
  }, [dispatch, isMissing]);

  return getDynamicAlertsContentData(kind, categoryName, alerts);
}
