/*
 * Shows a bordered card with a centred title above a sign-in button. It has no state and calls no
 * hooks, which is what lets it be called as a plain function; a hook added here would then run as
 * part of the caller. Presses go through `VynButton` to `goToSignIn`, so its rules for busy times
 * and empty labels hold here too.
 */
import {
  type StyleProp,
  StyleSheet,
  Text,
  type TextStyle,
  View,
  type ViewStyle,
} from 'react-native';

import { colors } from '@/theme/colors';
import { fontFamily, fontFamilyBody } from '@/theme/fonts';

import { VynButton } from './VynButton';

interface Props {
  bannerHeaderText?: string;
  /**
   * Left blank, `VynButton` draws nothing, while the card and its title stay.
   */
  bannerButtonText?: string;
  goToSignIn: () => void;
  /**
   * Adds to the button's own busy check; false does not keep it enabled during a request.
   */
  disabled?: boolean;
  viewCustomStyle?: StyleProp<ViewStyle>;
  textCustomStyle?: StyleProp<TextStyle>;
  buttonCustomStyle?: StyleProp<ViewStyle>;
  loginBannerButtonTextStyle?: StyleProp<TextStyle>;
  loginBannerButtonContainer?: StyleProp<ViewStyle>;
}

/** Invites a signed-out user to sign in. A component that may also be called as a function. */
export function renderLoginBanner({
  bannerHeaderText = '',
  bannerButtonText = '',
  goToSignIn,
  disabled = false,
  viewCustomStyle,
  textCustomStyle,
  buttonCustomStyle,
  loginBannerButtonTextStyle,
  loginBannerButtonContainer,
}: Props) {
  return (
    <View style={[styles.card, viewCustomStyle]}>
      <Text
        style={[styles.title, fontFamily(), textCustomStyle]}
        accessibilityLabel={bannerHeaderText}
        accessibilityLiveRegion="polite"
      >
        {bannerHeaderText}
      </Text>
      <View style={[styles.buttonBox, loginBannerButtonContainer]}>
        <VynButton
          buttonText={bannerButtonText}
          onPress={goToSignIn}
          disabled={disabled}
          textStyle={[styles.buttonText, fontFamilyBody(), loginBannerButtonTextStyle]}
          customButtonStyles={[styles.button, buttonCustomStyle]}
        />
      </View>
    </View>
  );
}

/**
 * `VynButton` turns the height of 44 into a least height, so longer labels make it taller.
 * `buttonText` replaces that button's base label style, so it has to name size, weight and
 * alignment itself.
 */
const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    marginTop: 20,
    marginHorizontal: 20,
    borderWidth: 1,
    borderColor: colors.INACTIVE_GRAY,
    borderRadius: 8,
  },
  title: {
    marginTop: 30,
    paddingHorizontal: 20,
    fontSize: 18,
    lineHeight: 26,
    textAlign: 'center',
    color: colors.BLACK,
  },
  buttonBox: { width: '100%', alignItems: 'center' },
  button: {
    width: '80%',
    height: 44,
    marginTop: 20,
    marginBottom: 30,
    borderRadius: 200,
    backgroundColor: colors.RED,
  },
  buttonText: {
    fontSize: 11,
    fontWeight: '700',
    lineHeight: 24,
    letterSpacing: 0.55,
    textAlign: 'center',
    color: colors.WHITE,
  },
});
