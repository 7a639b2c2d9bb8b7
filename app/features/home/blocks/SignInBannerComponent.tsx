/*
 * Draws a banner with a picture behind a heading and two buttons, one to sign in and one to sign
 * up. What the buttons do is left to the caller through two callbacks. Without a usable picture
 * the whole banner is left out, buttons included.
 */
import { StyleSheet, View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { Txt } from '@/components/texts/Txt';
import type { NamedContent } from '@/records/homePage';
import { colors } from '@/theme/colors';
import { translate } from '@/utils/language/translation';

import { CmsPicture } from '../components/CmsPicture';
import { looks } from '../components/looks';
import { urlOf } from '../rules/content';

interface Props {
  bannerFields?: NamedContent;
  onSignInPress: () => void;
  onSignUpPress: () => void;
}

export function SignInBannerComponent({ bannerFields = {}, onSignInPress, onSignUpPress }: Props) {
  const { bgImage, desktopImage, mobileImage, headingText } = bannerFields;
  // The order of this list is the order of preference: the first picture for which urlOf finds an
  // address is taken. With no bgImage but both others present, desktopImage is used.
  const picture = [bgImage, desktopImage, mobileImage].find(urlOf);
  if (!picture) return null;
  // The picture comes first among the children because later ones are painted over it.
  return (
    <View style={[looks.card, looks.cardBody, styles.banner]}>
      <CmsPicture picture={picture} style={StyleSheet.absoluteFill} />
      {Boolean(headingText) && (
        <Txt look="title" tone="white" style={styles.heading} aria-level={2}>
          {headingText}
        </Txt>
      )}
      <View style={[looks.row, styles.buttons]}>
        <ActionButton
          text={translate('signIn', 'Sign In')}
          onPress={onSignInPress}
          isMain
          style={looks.button}
          testID="btn-bannerSignIn"
        />
        <ActionButton
          text={translate('signUp', 'Sign Up')}
          onPress={onSignUpPress}
          style={looks.button}
          testID="btn-bannerSignUp"
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  banner: { minHeight: 220, justifyContent: 'space-between', backgroundColor: colors.BLACK },
  heading: { width: '55%' },
  buttons: { flexWrap: 'wrap' },
});
