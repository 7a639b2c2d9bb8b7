/*
 * Fetches the marketing content cards once when the component mounts, keeps those of the coupon
 * category and lets the member redeem them one at a time. Pressing a card stores it with the
 * chosen action as the selection, which opens one dialog that serves two phases. Confirming
 * reports the choice, takes the card out of the local list and turns the same dialog from a
 * question into thanks. The cards are not fetched again afterwards, so the local list alone
 * decides what is still on offer.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import AnalyticsService from '@/analytics/service/AnalyticsService';
import { CardLoader } from '@/components/loading/ContentLoader';
import { contentCardFilterType } from '@/config/appConstants/content';
import { BrazeUtils } from '@/content/contentCards/BrazeUtils';
import { currentState } from '@/domain/selectors';
import { Question } from '@/features/basket';
import { type ContentCard, marketing } from '@/platform/marketing';
import { translate } from '@/utils/language/translation';

import { offersStyles } from '../card/offersStyles';
import { EmptyNote } from '../card/pieces';
import { type RedeemAction, RedemptionCard } from './RedemptionCard';

/**
 * Indexed by the pressed action, both for the event to send and for the dialog's texts. A new
 * redeem action needs an entry here, with a text for each phase.
 */
const redemptions = {
  redeemOnline: {
    event: 'eventForOnline',
    extras: [
      'couponType',
      'validForDays',
      'promotionId',
      'startDateTime',
      'endDateTime',
      'maxUsage',
    ],
    question: 'confirmOnlineRedumption',
    thanks: 'onlineRedumptionConfirmTxt',
  },
  redeemInStore: {
    event: 'eventForOffline',
    extras: ['couponType', 'validForDays', 'couponCode', 'expiryDate'],
    question: 'confirmOfflineRedumption',
    thanks: 'offlineRedumptionConfirmTxt',
  },
} as const;

/**
 * One value drives the whole dialog: no selection means closed, a selection without `isConfirmed`
 * asks, and one with it thanks.
 */
interface Selection {
  card: ContentCard;
  action: RedeemAction;
  isConfirmed?: boolean;
}

/** The marketing platform grants the coupon when it hears of this event. */
async function report({ card, action }: Selection): Promise<void> {
  const { event, extras } = redemptions[action];
  // A name is wrapped in percent signs but looked up bare: `couponType` with the value 'X' becomes
  // `'%couponType%': 'X'`. A name the card lacks keeps its key with the value undefined.
  const parameters = Object.fromEntries(extras.map((name) => [`%${name}%`, card.extras?.[name]]));
  await AnalyticsService.registerEvent(event, parameters);
  // Runs only after the registration has resolved, so the flush does not overtake the event it is
  // meant to send.
  marketing.requestImmediateDataFlush();
}

/** Coupons that marketing has sent a member, each to be turned into an online deal or a counter coupon. */
export function RedemptionHub() {
  // Undefined means not loaded yet and shows the placeholder; an empty array means loaded without
  // coupons and shows the note.
  const [cards, setCards] = useState<ContentCard[]>();
  const [selection, setSelection] = useState<Selection>();
  useEffect(() => {
    void BrazeUtils.fetchContentCards(currentState().tenantReducer, false).then((all) =>
      setCards(
        all.filter(({ extras }) => extras?.contentCardCategory === contentCardFilterType.COUPON),
      ),
    );
  }, []);

  if (!cards) {
    return (
      <View testID="loading-placeholder">
        <CardLoader />
      </View>
    );
  }

  const close = () => setSelection(undefined);
  // Does not wait for the report, so the dialog changes at once. The selection keeps its own
  // reference to the card, which is why the dialog survives the card's removal from the list.
  function handleConfirm(confirmed: Selection) {
    void report(confirmed);
    setCards(cards?.filter(({ id }) => id !== confirmed.card.id));
    setSelection({ ...confirmed, isConfirmed: true });
  }

  return (
    <View style={[offersStyles.column, styles.list]} testID="redemptionCardList">
      {cards.length === 0 && (
        <EmptyNote
          text={translate('noCouponsAvailableMessage')}
          testID="redemptionNoCouponsFound"
        />
      )}
      {cards.map((card) => (
        <RedemptionCard
          key={card.id}
          card={card}
          handleRedeemPress={(action) => setSelection({ card, action })}
        />
      ))}
      {selection && (
        <Question
          isVisibleModal
          text={translate(
            redemptions[selection.action][selection.isConfirmed ? 'thanks' : 'question'],
          )}
          submitText={translate(selection.isConfirmed ? 'showCoupon' : 'confirm')}
          submitConfirmation={selection.isConfirmed ? close : () => handleConfirm(selection)}
          showCancelButton={!selection.isConfirmed}
          cancelText={translate('notYetRedeem')}
          cancelConfirmation={close}
          shouldCloseModal
          closeModal={close}
          submitTestID={selection.isConfirmed ? 'btn-showCoupon' : 'btn-confirmRedemption'}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ list: { paddingTop: 8 } });
