/*
 * Combines the membership answer in the store with the customer's marketing cards, and runs the
 * steps of joining. A signed-in customer is looked up whenever their id changes, and the dashboard
 * card's counts are passed to the slice, where a change makes the held coupons old. Joining logs
 * an event, waits for a card refresh and then looks the member up again, up to twice, before
 * saying that it did not work.
 */
import { useEffect, useEffectEvent, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { pause } from '@/auth/pause';
import { showMessage } from '@/platform/dialog';
import type { MarketingSdk } from '@/platform/marketing';
import { answerTo } from '@/store/answerTo';
import { READ_LAG_MS } from '@/store/lateReads';
import { selectProfile } from '@/store/selectors';
import type { RootState } from '@/store/types';
import { getCustomerIdFromToken, getCustomerInfoFromToken } from '@/utils/customer/customerClaims';
import { translate } from '@/utils/language/translation';

import { selectMemberId } from './couponsRequest';
import { rewardCountsSeen, validateLoyalityUser } from './actions';
import { CARD_TYPES, getLatestCard, isTrue } from './rules/cards';
import type { MemberRecord } from './rules/recipient';
import { useBrazeContentCards } from './useBrazeContentCards';

/** Whether the customer has joined, their cards, and the way to join: for the home block and the tab. */
export function useProgramme(brazeInstance: MarketingSdk, onLoginPress: () => void) {
  const dispatch = useDispatch();
  const customerId = useSelector(selectMemberId);
  const { response, error } = useSelector((state: RootState) => state.loyalityReducer);
  const feed = useBrazeContentCards(brazeInstance, customerId);
  const hasConsent = useSelector((state: RootState) => selectProfile(state).brazeSdkEnabled);
  const [isStoryOpen, setStoryOpen] = useState(false);

  function checkMembership() {
    // The address comes from the token at the moment of the call, and `isOwn` lets the reducer
    // store the answer as this member's.
    const { email } = getCustomerInfoFromToken();
    dispatch(validateLoyalityUser({ email, isOwn: true }));
  }
  const check = useEffectEvent(checkMembership);
  useEffect(() => {
    if (customerId) check();
  }, [customerId]);

  const dashboard = getLatestCard(feed.contentCards, CARD_TYPES.REWARDS_DASHBOARD)?.extras;
  // With 4 vouchers and 2 deals this is `'4/2'`. Without a dashboard card it stays undefined and
  // nothing is dispatched.
  const counts = dashboard && `${dashboard.vouchers}/${dashboard.deals}`;
  useEffect(() => {
    if (counts) dispatch(rewardCountsSeen(counts));
  }, [dispatch, counts]);

  async function join() {
    setStoryOpen(false);
    brazeInstance.logCustomEvent('initiate_loyalty_journey');
    // A guest is sent to log in, and joining stops here: the opt-in event is logged only for a
    // known customer.
    if (!customerId) return onLoginPress();
    brazeInstance.logCustomEvent('trigger_optin_drawer');
    brazeInstance.requestImmediateDataFlush();
    // Only the refresh's answer proves that the event has arrived.
    await feed.refreshContentCards();
    // The customer may have changed during the wait, and the look-up must not run for someone
    // else. A failed refresh gets this far as well, because `refreshContentCards` catches its
    // errors.
    if (getCustomerIdFromToken() !== customerId) return;
    const { email } = getCustomerInfoFromToken();
    // True only when the service has answered and the answer shows no membership. A look-up that
    // failed gives false, so it leads to neither a second try nor the message below.
    const hasFailed = async () => {
      const look = validateLoyalityUser({ email, isOwn: true });
      const found = await answerTo<MemberRecord>(dispatch, look);
      // If the look-up itself has failed, the general pop-up has already said so.
      return found.ok && !isTrue(found.response.rewardsUnlock);
    };
    if (!(await hasFailed())) return;
    // The service may know a new member only after a moment.
    await pause(READ_LAG_MS);
    // Checks the customer again after the pause, then looks up a second time; the message appears
    // only if both answers showed no membership.
    if (getCustomerIdFromToken() === customerId && (await hasFailed()))
      showMessage(translate('notJoined'), translate('notJoinedText'));
  }

  const isMember = Boolean(customerId) && isTrue(response.rewardsUnlock);
  // Signed in, but with no answer yet. A failed look-up sets `error`, which ends this state even
  // when its response is empty, so the blocks do not go on loading.
  const isUnchecked = Boolean(customerId) && !error && Object.keys(response).length === 0;
  return {
    isMember,
    /** The properties that all blocks get. */
    feed: {
      brazeInstance,
      contentCards: feed.contentCards,
      isLoading: feed.isBrazeLoading || isUnchecked,
      onRequestRefresh: () => void feed.refreshContentCards(),
    },
    openStory: () => setStoryOpen(true),
    needsConsent: Boolean(customerId) && !hasConsent,
    story: {
      visible: isStoryOpen,
      onClose: () => setStoryOpen(false),
      onJoinNow: () => void join(),
    },
  };
}
