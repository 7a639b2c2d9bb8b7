import { ScrollView, StyleSheet, View } from 'react-native';

import { Boundary } from '@/components/page/Boundary';
import type { ContentCard } from '@/platform/marketing';
import { deviceWidth } from '@/theme/fonts';
import { generateBrazeContent } from '@/utils/cms/contentCards';

import { RawContentModule } from '../flexible/RawContentModule';
import { useContentCards } from './useContentCards';

/** The margin of the page. */
const MARGIN = 16;
/** Narrow enough for the next card to show at the edge. */
const CARD_WIDTH = deviceWidth - 3 * MARGIN;

interface Props {
  /** A place of the app, as marketing names it: "MENU", "CART", "HOME_A". */
  location: string;
  isHomePage?: boolean;
}

/** Marketing's cards for this customer at this place. Nothing is drawn without any. */
export const BrazeContentComponent = (props: Props) => (
  <Boundary part={`cards ${props.location}`}>
    <CardsOfPlace {...props} />
  </Boundary>
);

const CardsOfPlace = ({ location, isHomePage = false }: Props) => (
  <ContentCards cards={useContentCards(location, isHomePage)} location={location} />
);

export function ContentCards({ cards, location }: { cards: ContentCard[]; location: string }) {
  const [first, ...others] = cards;
  if (!first) return null;
  if (others.length === 0) {
    return (
      <View style={first.type === 'Classic' ? styles.wide : [styles.card, styles.single]}>
        <Boundary part={`card ${first.id}`}>
          <Card card={first} location={location} />
        </Boundary>
      </View>
    );
  }
  return (
    <ScrollView
      horizontal
      // A browser stops at each child of a paged view, a phone at each interval.
      pagingEnabled
      snapToInterval={CARD_WIDTH + MARGIN}
      decelerationRate="fast"
      showsHorizontalScrollIndicator={false}
      contentContainerStyle={styles.row}
    >
      {cards.map((card) => (
        <View key={card.id} style={styles.place}>
          <View style={styles.card}>
            <Boundary part={`card ${card.id}`}>
              <Card card={card} location={location} />
            </Boundary>
          </View>
        </View>
      ))}
    </ScrollView>
  );
}

function Card({ card, location }: { card: ContentCard; location: string }) {
  const entry = generateBrazeContent(card);
  return (
    <RawContentModule
      response={entry}
      isFromBraze
      openURLInWebView={entry.openURLInWebView}
      location={location}
      isFirstClick={!card.viewed}
    />
  );
}

const styles = StyleSheet.create({
  wide: { width: deviceWidth, alignSelf: 'center' },
  single: { marginHorizontal: MARGIN },
  card: { flexGrow: 1, borderRadius: 12, overflow: 'hidden' },
  row: { paddingRight: MARGIN },
  // The margin is part of the card, so that every card stops at the same place.
  place: { flexGrow: 1, width: CARD_WIDTH + MARGIN, paddingLeft: MARGIN },
});
