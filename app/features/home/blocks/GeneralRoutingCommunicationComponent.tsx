/*
 * Draws a column of picture cards, each with a headline and, where the entry asks for it and the
 * link leads somewhere, a button. The outer component spreads each entry's fields into a card, so
 * an entry without fields still gives a card with the defaults.
 */
import { StyleSheet, View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import { leadsSomewhere, openLink } from '@/platform/appLinks';
import type { CmsEntry } from '@/records/cms';
import type { RoutingCardContent } from '@/records/homePage';
import { translate } from '@/utils/language/translation';

import { CmsPicture } from '../components/CmsPicture';
import { looks, RADIUS } from '../components/looks';

function RoutingCard({
  mobileImage,
  headline = '',
  background,
  displayButton,
  button,
}: RoutingCardContent) {
  const { buttonText = '', url, externalUrl } = button?.fields ?? {};
  // The external address goes first. With || an empty one also falls through to url.
  const link = externalUrl || url;
  // The picture comes first and fills the card, so the headline and button that follow lie on top
  // of it. The button's label joins its text with the headline, since several cards may have the
  // same button text and a screen reader could not tell them apart.
  return (
    <View style={styles.card}>
      <CmsPicture picture={mobileImage} style={StyleSheet.absoluteFill} />
      <Txt look="title" tone={background !== 'Dark' ? 'white' : 'black'} isCentred role="none">
        {headline}
      </Txt>
      {displayButton && leadsSomewhere(link) && (
        <ActionButton
          text={buttonText}
          label={translate('buttonAbout', { button: buttonText, subject: headline })}
          onPress={() => openLink(link)}
          style={styles.button}
          testID="btn-vyn"
        />
      )}
    </View>
  );
}

/** A column of pictures, each with a headline. */
export function GeneralRoutingCommunicationComponent(props: {
  routingContent?: CmsEntry<RoutingCardContent>[];
}) {
  if (!props.routingContent) return null;
  return (
    <View style={looks.block}>
      {props.routingContent.map(({ fields }, index) => (
        <RoutingCard key={index} {...fields} />
      ))}
    </View>
  );
}

/**
 * The hidden overflow cuts the picture to the rounded corners. The height is a minimum, so a long
 * headline makes the card grow.
 */
const styles = StyleSheet.create({
  card: {
    minHeight: 250,
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    padding: 12,
    borderRadius: RADIUS,
    overflow: 'hidden',
  },
  button: { width: 176 },
});
