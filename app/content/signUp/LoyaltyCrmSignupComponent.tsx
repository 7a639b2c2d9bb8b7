import { StyleSheet, Text, View } from 'react-native';

import { LoginManager } from '@/auth/LoginManager';
import { hiddenFromReaders, labelOnPhones } from '@/components/accessibility';
import { VynButton } from '@/components/buttons/VynButton';
import { VynImage } from '@/components/pictures/VynImage';
import { useTenantValue } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily, newBody1MD, newHeadingMD } from '@/theme/fonts';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

interface Picture {
  fields?: { file?: { url?: string } };
}

/** The fields of a "crmSignUp" entry. */
export interface SignUpContent {
  headline?: string;
  subHeadline?: string;
  subHeadline2?: string;
  mobileImage?: Picture;
  icon?: { fields?: { mobileImage?: Picture } };
  button?: { fields?: { buttonText?: string } };
}

const urlOf = (picture?: Picture) => picture?.fields?.file?.url;

/** Invites customers to join the chain's programme; what it says comes from the CMS. */
export function LoyaltyCrmSignupComponent({ response }: { response: SignUpContent }) {
  const { headline, subHeadline, subHeadline2, button } = response;
  const isSignUp = useTenantValue('signUpEnabled', false);
  const isUnbranded = useTenantValue('componentOptions.app.home.hideBrandMark', false);
  const icon = urlOf(response.icon?.fields?.mobileImage);
  const picture = urlOf(response.mobileImage);
  const buttonText = button?.fields?.buttonText;
  const bodyStyle = [appStyles.body_medium_r, brandSansMedium(), newBody1MD, styles.text];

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
      <Text
        style={[appStyles.h3, fontFamily(), newHeadingMD, styles.text]}
        role="heading"
        aria-level={2}
        {...labelOnPhones(`${translate('heading')} ${headline ?? ''}`)}
        testID="txt-signUpHeadline"
      >
        {headline}
      </Text>
      <Text style={bodyStyle} testID="txt-signUpSubHeadline">
        {subHeadline}
      </Text>
      {subHeadline2 && (
        <Text style={bodyStyle} testID="txt-signUpSubHeadline2">
          {subHeadline2}
        </Text>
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

const styles = StyleSheet.create({
  panel: { alignItems: 'center', gap: 12, paddingTop: 28, backgroundColor: colors.RED },
  text: { paddingHorizontal: 24, textAlign: 'center', color: colors.WHITE },
  picture: { width: scaledWidth(225), height: scaledHeight(200) },
  button: { minWidth: scaledWidth(154), marginVertical: 12, paddingHorizontal: 24 },
});
