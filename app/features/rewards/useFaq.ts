import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { helpPageRequest } from '@/content/helpPage';
import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

const PATIENCE_MILLIS = 3000;

/** The help slice belongs to a feature above this one. The link has a fixed place on its page. */
function selectFaqLink({ helpReducer }: RootState) {
  return helpReducer?.helpResponse?.Help?.fields?.body?.[3]?.fields?.content?.[1]?.fields;
}

const openFallback = () => navigation.navigate('SimpleFAQScreen');

/** The press that opens the FAQ which the help page links, or a plain page when that does not come. */
export function useFaq(): () => void {
  const dispatch = useDispatch();
  const link = useSelector(selectFaqLink);
  const userParams = useSelector((state: RootState) => state.appStateReducer.userStatus);
  const page = useTenantValue('componentOptions.app.help.contentPayload', '');
  const isFocused = useIsFocused();
  const [isWaiting, setWaiting] = useState(false);
  // The wait ends as soon as any page has opened above this one: the FAQ, or another.
  if (isWaiting && !isFocused) setWaiting(false);

  useEffect(() => {
    if (!isWaiting) return undefined;
    const timer = link
      ? setTimeout(() => navigation.navigate(stackNavigation.MoreOptionExplore, link), 100)
      : setTimeout(openFallback, page ? PATIENCE_MILLIS : 0);
    return () => clearTimeout(timer);
  }, [isWaiting, link, page]);

  return () => {
    setWaiting(true);
    if (!link && page) dispatch(helpPageRequest(page, userParams));
  };
}
