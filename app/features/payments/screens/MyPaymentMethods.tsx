/*
 * Lists the cards a member has saved, with a way to delete each and, where the tenant allows it,
 * to add another. useSavedCards holds the list, its loading and failure states, the success
 * message and the delete confirmation; this screen only lays them out. Tenant settings decide how
 * many cards are shown and whether the add button and the warning about the limit appear.
 */
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { SectionHeading } from '@/components/page/SectionHeading';
import { VynImage } from '@/components/pictures/VynImage';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { useTenant } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { looks } from '../components/looks';
import { LinkButton, TenderPicture, WideButton } from '../components/parts';
import { expiryOf } from '../rules/cards';
import { useSavedCards } from '../savedCards/useSavedCards';
import { Waiting } from '../section/frame';
import { selectProvider } from '../stateAccess';
import { useTenders } from '../tenders/useTenders';

/** A member's saved cards. */
export function MyPaymentMethods() {
  // The default of 1000 applies only where the tenant sets no limit. The limit bears on two
  // separate things: how many cards are shown, and when adding stops.
  const {
    maxSavedCardLimit = 1000,
    limitSavedCardList,
    showAddNewCardOption,
    showMaxSavedCardWarningToast,
  } = useTenant().componentOptions.app.account;
  const saved = useSavedCards();
  const { displayFor } = useTenders();
  // The list is cut only if the tenant asks for it. With a limit of 5 and 7 saved cards, 5 are
  // shown and the heading counts 5.
  const cards = limitSavedCardList ? saved.cards.slice(0, maxSavedCardLimit) : saved.cards;
  // Counts all saved cards and not just the shown ones. In the same example 7 >= 5, so adding is
  // closed.
  const isFull = saved.cards.length >= maxSavedCardLimit;
  // With this provider the add button works only while the list is empty; other providers allow
  // adding up to the limit.
  const addsOnlyFirstCard = useSelector(selectProvider) === words.thailandPayments;

  // Loading is tested before failure, so a retry can show the waiting sign in place of the notice.
  if (saved.isLoading) return <Waiting />;
  if (saved.hasFailed)
    return (
      <RetryNotice
        text={translate('savedCardsNotLoaded')}
        onRetry={saved.load}
        testID="btn-retrySavedCards"
      />
    );
  // Of the card number only the last four characters are printed, and each tile is marked with
  // fs-exclude for session replay. A card for which expiryOf gives nothing gets no expiry text.
  // The delete button only asks: the question itself is saved.confirmation, drawn at the end.
  return (
    <ScrollView style={looks.page} contentContainerStyle={looks.content}>
      <SectionHeading
        title={translate('savedCards')}
        count={cards.length}
        testID="txt-savedCards"
      />
      {saved.message && <InlineAlertComponent type="success" message={saved.message} />}
      {cards.length === 0 && (
        <View style={styles.empty}>
          <VynImage
            source={Images.giftCardBuy}
            svgWidth={160}
            svgHeight={120}
            {...hiddenFromReaders}
          />
          <Txt look="name" testID="txt-noSavedCards">
            {translate('noSavedCards')}
          </Txt>
        </View>
      )}
      {cards.map((card) => (
        <View key={card.id} style={[looks.card, styles.tile]} {...replayPrivacy('fs-exclude')}>
          <View style={looks.row}>
            <TenderPicture {...displayFor(card.type)} />
            <Txt
              look="name"
              style={looks.fill}
              testID="txt-maskedCardNumber"
            >{`•••• ${card.maskedCardNumber.slice(-4)}`}</Txt>
            <LinkButton
              text={translate('delete')}
              onPress={() => saved.askToDelete(card.id)}
              testID="btn-deleteCard"
            />
          </View>
          <Txt look="name" testID="txt-cardNickName">
            {card.cardNickName}
          </Txt>
          <View style={looks.row}>
            <Txt look="note" tone="grey" style={looks.fill} testID="txt-nameOnCard">
              {card.nameOnCard}
            </Txt>
            {expiryOf(card) && (
              <Txt
                look="note"
                tone="grey"
                testID="txt-expiryFormatted"
              >{`${translate('expiry')} ${expiryOf(card)}`}</Txt>
            )}
          </View>
        </View>
      ))}
      {showMaxSavedCardWarningToast && isFull && (
        <InlineAlertComponent type="warning" message={translate('maxSavedCardLimitWarningMsg')} />
      )}
      {showAddNewCardOption && (
        <WideButton
          text={translate('addNewCardButtonText')}
          disabled={isFull || (addsOnlyFirstCard && cards.length > 0)}
          onPress={() => navigation.navigate(popUpNavigation.ModalAddNewCard)}
          testID="btn-addNewCard"
        />
      )}
      {saved.confirmation}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  empty: { alignItems: 'center', gap: 16, paddingVertical: 32 },
  tile: { paddingHorizontal: 16, paddingTop: 6, paddingBottom: 14 },
});
