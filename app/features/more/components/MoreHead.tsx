/*
 * Draws the top of the More page, where a guest signs in and a member signs out. The older layout
 * is one row with the logo and a button whose text follows the login state. The V2 layout shows a
 * member the logo and a sign-out link above the title, and shows a guest a login banner below it.
 * All of these controls call the same onPress, so the parent has to decide which of the two acts
 * is meant.
 */
import { StyleSheet, View } from 'react-native';

import { renderLoginBanner as LoginBanner } from '@/components/buttons/renderLoginBanner';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { Images } from '@/theme/images';
import { cmsPictureUri } from '@/utils/cms/cmsPictureUri';
import { translate } from '@/utils/language/translation';

import type { getMoreData } from '../rules/menu';
import { shared } from '../styles';
import { Pill, Touch } from './parts';

interface Props {
  /**
   * Derived from getMoreData, so a change to what that function returns shows up here at compile
   * time.
   */
  data: ReturnType<typeof getMoreData>;
  isV2: boolean;
  loggedIn: boolean;
  /**
   * Only the V2 login banner reads this; it disables the button while a sign-in is under way.
   */
  isSigningIn: boolean;
  /** Signs a guest in, and a member out. */
  onPress: () => void;
}

/**
 * Falls back to the bundled picture when the content names none. Being accessible, the outer view
 * is read as a single heading with the label, not as a picture inside a view.
 */
const Logo = ({ url }: { url?: string }) => (
  <View accessible role="heading" accessibilityLabel={translate('vynTxt')}>
    <VynImage
      source={url ? { uri: cmsPictureUri(url) } : Images.vyn}
      isSvgImage
      svgWidth={69}
      svgHeight={36}
      style={styles.logo}
    />
  </View>
);

export function MoreHead({ data, isV2, loggedIn, isSigningIn, onPress }: Props) {
  if (!isV2) {
    return (
      <View style={styles.banner}>
        <Logo url={data.logoUrl} />
        <Pill
          text={translate(loggedIn ? 'signOut' : 'signIn')}
          onPress={onPress}
          testID="btn-userStatus"
        />
      </View>
    );
  }
  // An empty button text from the content also falls back to the translated one, since the choice
  // is made with || and not with ??.
  return (
    <View style={shared.block}>
      {loggedIn && (
        <View style={[shared.row, styles.banner]}>
          <Logo url={data.logoUrl} />
          <Touch style={styles.signOut} onPress={onPress} testID="btn-signout">
            <Txt look="firm" style={shared.underlined}>
              {translate('signOut')}
            </Txt>
          </Touch>
        </View>
      )}
      <Txt look="title">{translate('morePageTitle')}</Txt>
      {!loggedIn && (
        <LoginBanner
          bannerHeaderText={data.bannerText}
          bannerButtonText={data.buttonText || translate('signIn')}
          goToSignIn={onPress}
          disabled={isSigningIn}
          viewCustomStyle={styles.invitation}
          loginBannerButtonTextStyle={styles.invitationButton}
        />
      )}
    </View>
  );
}

/**
 * The banner may wrap, so a long translation moves below the logo instead of being squeezed. The
 * sign-out link has little height of its own, so minHeight gives it a touch area of 44.
 */
const styles = StyleSheet.create({
  banner: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
  },
  logo: { width: 69, height: 36 },
  signOut: { justifyContent: 'center', minHeight: 44 },
  invitation: { marginTop: 0, marginHorizontal: 0 },
  invitationButton: { fontSize: 16 },
});
