import { ScrollView, StyleSheet, View } from 'react-native';

import { Boundary } from '@/components/page/Boundary';
import type { ContentCard } from '@/platform/marketing';
import { deviceWidth } from '@/theme/fonts';
import { generateBrazeContent } from '@/utils/cms/contentCards';

import { RawContentModule } from '../flexible/RawContentModule';
import { useContentCards } from './useContentCards';

interface Props {
  /** A place of the app, as marketing names it: "MENU", "CART", "HOME_A". */
  location: string;
  isHomePage?: boolean;
}

/** What marketing says to this customer at this place; nothing when it has nothing to say. */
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
      <View style={first.type === 'Classic' ? styles.wide : styles.single}>
        <Boundary part={`card ${first.id}`}>
          <Card card={first} location={location} isSingle />
        </Boundary>
      </View>
    );
  }
  return (
    <ScrollView horizontal showsHorizontalScrollIndicator={false}>
      {cards.map((card) => (
        <View key={card.id} style={styles.oneOfMany}>
          <Boundary part={`card ${card.id}`}>
            <Card card={card} location={location} />
          </Boundary>
        </View>
      ))}
    </ScrollView>
  );
}

function Card({
  card,
  location,
  isSingle = false,
}: {
  card: ContentCard;
  location: string;
  isSingle?: boolean;
}) {
  const entry = generateBrazeContent(card);
  return (
    <RawContentModule
      response={entry}
      isFromBraze
      openURLInWebView={entry.openURLInWebView}
      isSingle={isSingle}
      location={location}
      isFirstClick={!card.viewed}
    />
  );
}

const styles = StyleSheet.create({
  wide: { width: deviceWidth, alignSelf: 'center' },
  single: { width: deviceWidth * 0.9, alignSelf: 'center' },
  oneOfMany: { width: deviceWidth * 0.9, marginHorizontal: 10 },
});
