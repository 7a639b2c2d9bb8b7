/*
 * Shows the marketing platform's content cards in a modal and reports impressions and clicks back
 * to it. One state value drives the page: undefined while loading, then a list or 'failed'.
 * Mounting starts the first fetch, and a retry sets the value back to undefined, which starts
 * another.
 */
import { useEffect, useState } from 'react';
import { ScrollView, StyleSheet, TouchableOpacity, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { hiddenFromReaders } from '@/components/accessibility';
import { PageNotice } from '@/components/messages/PageNotice';
import { ModalComponent } from '@/components/modals/ModalComponent';
import { SectionHeading } from '@/components/page/SectionHeading';
import { Icon } from '@/components/pictures/Icon';
import { VynImage } from '@/components/pictures/VynImage';
import { TextLink } from '@/components/texts/TextLink';
import { Txt } from '@/components/texts/Txt';
import { leadsSomewhere } from '@/platform/appLinks';
import { type ContentCard, marketing } from '@/platform/marketing';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

/** A card with a `card_type` is a part of the rewards pages, and no message. */
const isMessage = ({ isControl, dismissed, extras }: ContentCard) =>
  !isControl && !dismissed && !extras?.card_type;

function useCards() {
  const [cards, setCards] = useState<ContentCard[] | 'failed'>();
  const isLoading = cards === undefined;
  useEffect(() => {
    // The effect runs again once the answer is in, since isLoading flips, and stops here. Only
    // undefined cards lead to a fetch.
    if (!isLoading) return;
    // Cleared by the cleanup, so a list that arrives after the page was closed neither logs
    // impressions nor sets cards.
    let isOpen = true;
    const show = (all: ContentCard[]) => {
      if (!isOpen) return;
      all.forEach(({ id }) => marketing.logContentCardImpression(id));
      setCards(all.filter(isMessage));
    };
    marketing.getContentCards().then(show, () => setCards('failed'));
    return () => {
      isOpen = false;
    };
  }, [isLoading]);
  // The const assertion keeps this a pair, so the cards and the retry function each have their own
  // type.
  return [cards, () => setCards(undefined)] as const;
}

/**
 * The link needs both a text to show and an address that leads somewhere; otherwise the card has
 * words only.
 */
const Card = ({ card, onFollow }: { card: ContentCard; onFollow: () => void }) => (
  <View style={[styles.card, !card.viewed && styles.unread]}>
    {card.image && (
      <VynImage
        source={{ uri: card.image }}
        resizeMode="contain"
        style={styles.picture}
        {...hiddenFromReaders}
      />
    )}
    <View style={styles.words}>
      <Txt look="name">{card.title}</Txt>
      <Txt look="detail" tone="grey">
        {card.cardDescription}
      </Txt>
      {card.domain && leadsSomewhere(card.url) && (
        <TextLink text={card.domain} onPress={onFollow} />
      )}
    </View>
  </View>
);

/** The marketing platform's cards. Those that were listed count as read. */
export function Messages({ onClose }: { onClose: () => void }) {
  const [cards, retry] = useCards();

  // The click is logged and the modal told to close before the action runs, so that what the
  // action opens is not left behind the modal.
  function follow({ id }: ContentCard) {
    marketing.logContentCardClicked(id);
    onClose();
    marketing.processContentCardClickAction(id);
  }

  const hasFailed = cards === 'failed';
  // 'failed' is a string with a length of its own, so hasFailed is tested first. While cards is
  // undefined both tests are false, and the list branch draws one grey placeholder. An empty list
  // gets the notice without a retry.
  const content =
    hasFailed || cards?.length === 0 ? (
      <PageNotice
        picture={Images.cartError}
        title={translate(hasFailed ? 'messagesNotLoaded' : 'noMessages')}
        text={hasFailed ? '' : translate('noMessagesText')}
        onRetry={hasFailed ? retry : undefined}
      />
    ) : (
      <ScrollView contentContainerStyle={styles.list} aria-busy={!cards}>
        {cards?.map((card) => <Card key={card.id} card={card} onFollow={() => follow(card)} />) ?? (
          <View style={[styles.card, styles.awaited]} />
        )}
      </ScrollView>
    );

  // isVisible is fixed: the parent shows the modal by mounting this component and has to unmount
  // it in onClose.
  return (
    <ModalComponent
      isVisible
      onRequestClose={onClose}
      accessibilityLabel={translate('message')}
      mainElement={
        <SafeAreaView style={styles.page}>
          <View style={styles.head}>
            <SectionHeading title={translate('message')} />
            <TouchableOpacity
              accessibilityRole="button"
              accessibilityLabel={translate('close')}
              onPress={onClose}
              style={styles.close}
            >
              <Icon source={Images.closeIcon} size={16} />
            </TouchableOpacity>
          </View>
          {content}
        </SafeAreaView>
      }
    />
  );
}

/**
 * Each card has the left border of 4, in its own background colour once read, so the red of an
 * unread one moves no words. The height in awaited is for the placeholder, which has no content to
 * stretch it.
 */
const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.WHITE },
  head: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    paddingLeft: 20,
  },
  close: { padding: 20 },
  list: { gap: 12, padding: 20, paddingTop: 0 },
  card: {
    flexDirection: 'row',
    gap: 16,
    padding: 16,
    borderRadius: 12,
    borderLeftWidth: 4,
    borderLeftColor: colors.WARM_GRAY,
    backgroundColor: colors.WARM_GRAY,
  },
  unread: { borderLeftColor: colors.RED },
  awaited: { height: 120 },
  picture: { width: 56, height: 56 },
  words: { flex: 1, gap: 4 },
});
