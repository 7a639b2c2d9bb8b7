/*
 * Draws a centred link that opens the page configured under ABOUT_VYN_CARD_URL, with a testID from
 * the caller so that each place using it can be told apart.
 */
import { View } from 'react-native';

import { TextLink } from '@/components/texts/TextLink';
import { configKeyCatalogue } from '@/config/keys';
import { translate } from '@/utils/language/translation';

import { layout } from '../components/parts';
import { openConfiguredPage } from '../steps/pages';

export const AboutCardLink = ({ testID }: { testID: string }) => (
  <View style={layout.centred}>
    <TextLink
      text={translate('aboutTheVynCard')}
      onPress={() => openConfiguredPage(configKeyCatalogue.ABOUT_VYN_CARD_URL)}
      testID={testID}
    />
  </View>
);
