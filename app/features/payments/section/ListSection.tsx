/*
 * Shows one button to add a payment and, once that is pressed, the saved cards and tenders with a
 * single choice shared between them. On each render the offer is put together from the store, the
 * tender content and the saved cards, and the choice is worked out from it. Card rows, tender rows
 * and panels all write to the same `held` state. wayOf turns the resulting choice into the way of
 * paying that PlaceOrder hands on.
 */
import { useEffect, useState } from 'react';
import { Platform, TouchableOpacity, View } from 'react-native';
import { useSelector } from 'react-redux';

import { hiddenFromReaders } from '@/components/accessibility';
import { InlineAlertComponent } from '@/components/messages/InlineAlertComponent';
import { RetryNotice } from '@/components/messages/RetryNotice';
import { VynImage } from '@/components/pictures/VynImage';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { paymentWords as words } from '@/config/sharedConstants/paymentWords';
import { selectIsLoggedIn, selectProfile } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import type { RootState } from '@/store/types';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { giftCardBalance } from '../actions';
import { looks } from '../components/looks';
import { ChoiceRow, TenderPicture } from '../components/parts';
import {
  cardTenderOf,
  type Choice,
  firstChoice,
  listedTenders,
  type Offer,
  stillOffered,
  wayOf,
} from '../rules/choice';
import { useSavedCards } from '../savedCards/useSavedCards';
import { caller, selectAllowedTenders, selectProvider, send } from '../stateAccess';
import { useTenders } from '../tenders/useTenders';
import { AddPayment, PlaceOrder, type SectionProps, Waiting } from './frame';
import { TenderRows } from './TenderRows';

/**
 * `name` is a translation key, not the text itself.
 */
const Title = ({ name }: { name: string }) => (
  <Txt look="note" tone="grey" testID="txt-paymentCards" {...replayPrivacy('fs-mask')}>
    {translate(name)}
  </Txt>
);

/** Saved cards and tenders, listed on the checkout itself. */
export function ListSection(props: SectionProps) {
  const { order, total, isBusy, canAddPayment, notice } = props;
  const { payment, app } = useTenant().componentOptions;
  const provider = useSelector(selectProvider);
  const loggedIn = useSelector(selectIsLoggedIn);
  const allowed = useSelector(selectAllowedTenders);
  const lastUsed = useSelector(selectProfile).lastUsedPaymentMethod;
  // A response without a status counts as inactive, so listedTenders gets false as its last
  // argument until a balance answer says otherwise.
  const { cardStatus = words.inActive } = useSelector(
    (state: RootState) => state.paymentsReducer.giftCardbalanceResponse,
  );
  const content = useTenders();
  const saved = useSavedCards();
  const [isOpen, setOpen] = useState(false);
  // Stays undefined until a row is pressed, a panel reports or a card is about to be deleted.
  // Until then the preselection is derived afresh and can follow the offer as it changes.
  const [held, choose] = useState<Choice>();

  // Runs while the list is still closed, and again if the customer logs in meanwhile. The balance
  // comes back through the store, not through this call.
  useEffect(() => {
    if (loggedIn && payment.giftCardPaymentEnabled) send(giftCardBalance(caller()));
  }, [loggedIn, payment.giftCardPaymentEnabled]);

  // This return must stay below the hooks, since React needs the same hooks in the same order on
  // every render.
  if (!isOpen)
    return (
      <AddPayment
        disabled={!canAddPayment || isBusy}
        notice={notice}
        onPress={() => setOpen(true)}
      />
    );
  // Without this wait the preselection would be worked out without the saved cards and could jump
  // to another one when they arrive.
  if (saved.isLoading) return <Waiting />;

  // A saved card is paid with the provider's card tender, so a setting alone is not enough: that
  // tender must be allowed for this order too.
  const showsCards =
    (payment.paygateSavedCard || payment.showSavedCardView) &&
    allowed.includes(cardTenderOf(provider));
  // The rows and the choice both read this one object, so what is filtered out here is missing
  // from both.
  const offer: Offer = {
    provider,
    lastUsed,
    // What has no name is not on the page, and must not be paid with.
    tenders: listedTenders(allowed, provider, Platform.OS, cardStatus !== words.inActive).filter(
      (tender) => !content.isSilent || content.displayFor(tender).title,
    ),
    savedCards: showsCards ? saved.cards : [],
    defaultCardId: saved.defaultCardId,
    choosesFirst: !app.checkout.disableDefaultPaymentMethod,
  };
  // Even a held choice is compared with the present offer on each render, because a card can be
  // deleted or a tender dropped after it was chosen.
  const choice = stillOffered(held ?? firstChoice(offer), offer);

  const askToDelete = (cardId: string) => {
    // Keeps the preselected card as the choice: once it is deleted, no other one is preselected instead.
    choose(held ?? choice);
    saved.askToDelete(cardId);
  };

  // With showSavedCardView a number such as 411111XXXXXX1234 is shown as "4111 •••• ••34",
  // otherwise as "•••• 1234". The way given to PlaceOrder has no value until the tender content
  // has entries, which keeps the button disabled even when a choice exists.
  return (
    <>
      {saved.hasFailed && (
        <RetryNotice
          text={translate('savedCardsNotLoaded')}
          onRetry={saved.load}
          testID="btn-retrySavedCards"
        />
      )}
      {saved.message && <InlineAlertComponent type="success" message={saved.message} />}
      {offer.savedCards.length > 0 && (
        <View style={looks.stack} {...replayPrivacy('fs-exclude')}>
          <Title name="savedCardPaymentTitle" />
          {offer.savedCards.map(({ id, type, maskedCardNumber: number }) => (
            <ChoiceRow
              key={id}
              name={
                payment.showSavedCardView
                  ? `${number.slice(0, 4)} •••• ••${number.slice(-2)}`
                  : `•••• ${number.slice(-4)}`
              }
              picture={<TenderPicture {...content.displayFor(type)} />}
              isChosen={choice?.cardId === id}
              disabled={isBusy}
              onPress={() => choose({ tender: cardTenderOf(provider), cardId: id })}
              testID="btn-savedCards"
              beside={
                payment.showSavedCardView && (
                  <TouchableOpacity
                    accessibilityRole="button"
                    aria-label={translate('delete')}
                    testID="btn-deleteCard"
                    style={looks.icon}
                    disabled={isBusy}
                    onPress={() => askToDelete(id)}
                  >
                    <VynImage
                      source={Images.closeIcon}
                      isSvgImage
                      svgWidth={16}
                      svgHeight={16}
                      {...hiddenFromReaders}
                    />
                  </TouchableOpacity>
                )
              }
            />
          ))}
          <Title name="otherPaymentTitle" />
        </View>
      )}
      {provider === words.japanpayments && offer.savedCards.length === 0 && (
        <Title name="selectPaymentMethod" />
      )}
      <TenderRows
        tenders={offer.tenders}
        content={content}
        provider={provider}
        choice={choice}
        onChoose={choose}
        total={total}
        orderId={order?.id}
        guestPhone={props.guestPhone}
        disabled={isBusy}
      />
      <PlaceOrder
        {...props}
        way={content.entries && wayOf(choice, provider, choice && content.wordFor(choice.tender))}
      />
      {saved.confirmation}
    </>
  );
}
