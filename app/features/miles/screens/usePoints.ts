/*
 * Asks for the points of a ponta or rakuten card and turns the outcome into what a page needs to
 * draw. One effect stores the answer, isClosed is derived from it, and a second effect leaves the
 * page after a delay when it is true.
 */
import { useEffect, useState } from 'react';
import { useDispatch } from 'react-redux';

import type { CardType, PointBalance } from '@/records/miles';
import navigationService from '@/routes/navigation';
import { answerTo, type Outcome } from '@/store/answerTo';

import { pontaBalanceInquiry, rakutenBalanceInquiry } from '../actions';
import { isInMaintenance } from '../rules/cards';

const MAINTENANCE_MILLIS = 3000;

/** The points of the card that is shown, and of no other. A service in maintenance closes the page. */
export function usePoints(cardType: CardType, memberId?: string) {
  const dispatch = useDispatch();
  const [answer, setAnswer] = useState<Outcome<PointBalance>>();

  useEffect(() => {
    // Nothing is asked for the prepaid card, so isWaiting stays true for it.
    if (cardType === 'vyn') return;
    // The cleanup clears this, so a late answer for a former card or an unmounted page is not
    // stored.
    let isCurrent = true;
    const inquiry = cardType === 'ponta' ? pontaBalanceInquiry : rakutenBalanceInquiry;
    void answerTo<PointBalance>(dispatch, inquiry({ memberId })).then((outcome) => {
      if (isCurrent) setAnswer(outcome);
    });
    return () => {
      isCurrent = false;
    };
  }, [cardType, memberId, dispatch]);

  // A failed inquiry reads as an empty reply: waiting ends and points is ''.
  const reply = answer?.ok ? answer.response : {};
  const isClosed = cardType === 'rakuten' && isInMaintenance(reply);
  useEffect(() => {
    if (!isClosed) return;
    const timer = setTimeout(() => navigationService.navigateBack(), MAINTENANCE_MILLIS);
    // Leaving earlier cancels the timer, which would otherwise navigate back a second time.
    return () => clearTimeout(timer);
  }, [isClosed]);

  return { isWaiting: !answer, points: String(reply.AvailablePoints ?? ''), isClosed };
}
