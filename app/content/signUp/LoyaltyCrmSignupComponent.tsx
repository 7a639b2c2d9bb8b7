/*
 * Draws a sign-up panel from CMS content, with the icon on top, then the texts, the button and a
 * picture. The two upper texts have their place in any case, while the other parts appear only
 * when their content is there. Tenant settings decide whether the icon may show and which flag the
 * sign-in receives. Pressing the button hands over to `LoginManager`.
 */
import { StyleSheet, View } from 'react-native';

import { LoginManager } from '@/auth/LoginManager';
import { hiddenFromReaders, labelOnPhones } from '@/components/accessibility';
import { VynButton } from '@/components/buttons/VynButton';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import type { CmsPicture } from '@/records/cms';
import type { SignUpContent } from '@/records/homePage';
import { useTenantValue } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

/**
 * A gap anywhere in the chain gives undefined, and the render then leaves the picture out.
 */
const urlOf = (picture?: CmsPicture) => picture?.fields?.file?.url;

/** Invites customers to join the chain's programme; what it says comes from the CMS. */
export function LoyaltyCrmSignupComponent({ response }: { response: SignUpContent }) {
  const { headline, subHeadline, subHeadline2, button } = response;
  // Does not hide the panel; it is only passed on to `launchAuthSignIn`.
  const isSignUp = useTenantValue('signUpEnabled', false);
  // Affects the icon alone. The large picture at the bottom stays.
  const isUnbranded = useTenantValue('componentOptions.app.home.hideBrandMark', false);
  // The icon is an entry with its picture one level down in its fields, whereas
  // `response.mobileImage` is the picture itself.
  const icon = urlOf(response.icon?.fields?.mobileImage);
  const picture = urlOf(response.mobileImage);
  // The text decides about the button: an entry without it draws none.
  const buttonText = button?.fields?.buttonText;

  // The test for ".svg" looks at the raw address, before `cmsPictureUri` works on it. The press
  // handler does not wait for the sign-in, so `void` drops its result.
  return (
    <View style={styles.panel}>
      {icon && !isUnbranded && (
        <VynImage
          source={{ uri: cmsPictureUri(icon) }}
          isSvgImage={icon.endsWith('.svg')}
          width={62}
          height={36}
          {...hiddenFromReaders}
        />
      )}
      <Txt
        look="title"
        tone="white"
        isCentred
        style={styles.text}
        aria-level={2}
        {...labelOnPhones(`${translate('heading')} ${headline ?? ''}`)}
        testID="txt-signUpHeadline"
      >
        {headline}
      </Txt>
      <Txt look="firm" tone="white" isCentred style={styles.text} testID="txt-signUpSubHeadline">
        {subHeadline}
      </Txt>
      {subHeadline2 && (
        <Txt look="firm" tone="white" isCentred style={styles.text} testID="txt-signUpSubHeadline2">
          {subHeadline2}
        </Txt>
      )}
      {buttonText && (
        <VynButton
          buttonText={buttonText}
          {...labelOnPhones(`${buttonText} ${translate('doubleTapToActivate')}`)}
          onPress={() => void LoginManager.launchAuthSignIn(isSignUp)}
          customButtonStyles={[appStyles.blackButton, styles.button]}
          textStyle={[appStyles.h6, fontFamily(), appStyles.white_font]}
          testID="btn-signMeUp"
        />
      )}
      {picture && (
        <VynImage
          source={{ uri: cmsPictureUri(picture) }}
          style={styles.picture}
          resizeMode="contain"
          {...hiddenFromReaders}
        />
      )}
    </View>
  );
}

/**
 * The large picture gets its size from the scale helpers, while the icon has a fixed 62 by 36.
 */
const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 12, paddingTop: 28, backgroundColor: colors.RED },
  text: { paddingHorizontal: 24 },
  picture: { width: scaledWidth(225), height: scaledHeight(200) },
  button: { minWidth: scaledWidth(154), margin: 12, paddingHorizontal: 24 },
});
