import { useEffect, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { answerTo } from '@/store/answerTo';
import { selectHomeContent, selectIsLocalized, selectIsLoggedIn } from '@/store/selectors';
import type { RootState } from '@/store/types';

import { getContentfulData } from '../steps/requests';

/** Whether the page in the slice is for members. It outlasts the screen, as the slice does. */
const held: { isForMembers?: boolean } = {};
const hold = (isForMembers: boolean) => (held.isForMembers = isForMembers);

/** The blocks for this customer. The page follows them also while a pop-up covers it. */
export function usePage() {
  const dispatch = useDispatch();
  const loggedIn = useSelector(selectIsLoggedIn);
  const localized = useSelector(selectIsLocalized);
  const blocks = useSelector(selectHomeContent);
  const isLoading = useSelector((state: RootState) => state.contentReducer.isContentfulLoading);
  const [tries, setTries] = useState(0);
  const [answer, setAnswer] = useState<{ isUsable: boolean }>();

  useEffect(() => {
    let isWanted = true;
    void answerTo(dispatch, getContentfulData({ loggedIn, localized })).then(({ ok }) => {
      if (ok) hold(loggedIn);
      // After a failure the page in the slice will do, but no member's page for a guest, or the reverse.
      if (isWanted) setAnswer({ isUsable: held.isForMembers === loggedIn });
    });
    return () => {
      isWanted = false;
    };
  }, [dispatch, loggedIn, localized, tries]);

  const isUsable = answer?.isUsable !== false;
  return {
    blocks: isUsable ? blocks : undefined,
    hasFailed: answer !== undefined && !isLoading && !(isUsable && blocks),
    retry: () => setTries(tries + 1),
  };
}
