/*
 * Draws the gift card block of the home page from CMS content: a picture, three texts and a
 * button. The button appears only when it has a text and its address passes isWebPage. Pressing it
 * passes the address through giftAddress and hands the result to openWebPage, along with the saved
 * cards and profile read from the store.
 */
import { StyleSheet, View } from 'react-native';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import type { GiftCardContent } from '@/records/homePage';
import { stackNavigation } from '@/routes/names';
import { selectIsLoggedIn, selectProfile } from '@/store/selectors';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { CmsPicture } from '../components/CmsPicture';
import { Eyebrow } from '../components/Eyebrow';
import { looks } from '../components/looks';
import { giftAddress } from '../rules/giftAddress';
import { isWebPage, openWebPage } from '../steps/callToAction';

export function GiftCardEntryComponent({ response }: { response: GiftCardContent }) {
  const loggedIn = useSelector(selectIsLoggedIn);
  const { basic, savedCards } = useSelector(selectProfile);
  // Without a button entry both fields come from the empty object, so buttonText is undefined and
  // no button is drawn. The default for externalurl fills in for undefined, not for null.
  const { buttonText, externalurl = '' } = response.button?.fields ?? {};

  // giftAddress gets the profile only when the customer is logged in. The giftData beside it
  // carries savedCards and basic in both cases.
  const open = () =>
    openWebPage(
      giftAddress(externalurl, loggedIn ? basic : undefined),
      stackNavigation.MoreOptionExplore,
      { giftData: { savedCards, customerData: basic } },
    );

  return (
    <View style={[looks.card, styles.card]}>
      <CmsPicture
        picture={response.image}
        style={styles.picture}
        label={translate('vynGiftCard')}
      />
      <View style={looks.cardBody}>
        <Eyebrow role="heading" aria-level={2} testID="txt-giftCardHeadline">
          {response.headline}
        </Eyebrow>
        <Txt look="title" role="none" testID="txt-giftCardSubHeadline">
          {response.subHeadline}
        </Txt>
        <Txt tone="grey" testID="txt-giftCardDescription">
          {response.description}
        </Txt>
        {buttonText && isWebPage(externalurl) ? (
          <ActionButton
            text={buttonText}
            onPress={open}
            style={looks.button}
            testID="btn-giftCard"
          />
        ) : null}
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  card: { backgroundColor: colors.GREY_LIGHT },
  picture: { width: '100%', aspectRatio: 3 / 2 },
});
