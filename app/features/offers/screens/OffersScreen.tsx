/*
 * Gives the deal list a scrolling page, leaving all its props at their defaults.
 */
import { ScrollView } from 'react-native';

import { offersStyles } from '../card/offersStyles';
import { OfferDealComponent } from '../list/OfferDealComponent';

export const OffersScreen = () => (
  <ScrollView style={offersStyles.page}>
    <OfferDealComponent />
  </ScrollView>
);
