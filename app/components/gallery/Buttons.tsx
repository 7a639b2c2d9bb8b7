/*
 * Shows the app's buttons in their sizes, colours and states, grouped into named examples. Three
 * small wrappers, `Red`, `Black` and `White`, give `VynButton` a matching set of button style,
 * label style and pressed colour, and the examples add only what differs. Most presses lead
 * nowhere; the busy example instead starts a tracked wait, so that the effect of a running request
 * on the buttons can be watched.
 */
import { StyleSheet, View } from 'react-native';

import { trackRequest } from '@/api/requestTracker';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamilyBody } from '@/theme/fonts';
import { Images } from '@/theme/images';

import { ActionButton } from '../buttons/ActionButton';
import { renderLoginBanner as LoginBanner } from '../buttons/renderLoginBanner';
import { VynButton, type VynButtonProps } from '../buttons/VynButton';
import { Example, Section } from './Section';

/**
 * How long the pretended request lasts, in milliseconds. The busy button's label states the same
 * time as 3 seconds, so change both together.
 */
const REQUEST_MILLIS = 3000;

const doNothing = () => undefined;
/**
 * Hands the request tracker a promise that a timer fulfils after `REQUEST_MILLIS`, so no network
 * is needed. `void` drops the result, which leaves the press handler with nothing to return.
 */
const makeBusy = () =>
  void trackRequest(new Promise((resolve) => setTimeout(resolve, REQUEST_MILLIS)));

export function Buttons() {
  return (
    <Section id="buttons" title="Buttons">
      <Example name="Of a page: the main way on, and another">
        <View style={styles.column}>
          <ActionButton text="Start order" onPress={doNothing} isMain testID="btn-main" />
          <ActionButton text="Browse menu" onPress={doNothing} testID="btn-other" />
        </View>
      </Example>
      <Example name="Primary, secondary, dark">
        <View style={styles.column}>
          <Red buttonText="Add to cart" />
          <White buttonText="View menu" />
          <Black buttonText="Checkout" secondaryText="$24.90" />
        </View>
      </Example>
      <Example name="Disabled; disabled with its own look">
        <View style={styles.column}>
          <Red buttonText="Place order" disabled />
          <Black buttonText="Applying" disabled showBlackBackground />
        </View>
      </Example>
      <Example name="With icons">
        <View style={styles.column}>
          <White
            buttonText="Find a store"
            svgImage
            imageSource={Images.redLocation}
            svgImageStyle={styles.iconBefore}
          />
          <White
            buttonText="All offers"
            showRightImage
            rightImageSource={Images.rightArrow}
            svgRightImageStyle={styles.iconAfter}
          />
        </View>
      </Example>
      <Example name="A label that needs two lines">
        <View style={styles.narrow}>
          <Red
            buttonText="Continue without saving my changes"
            customButtonStyles={appStyles.redButtonFrench}
          />
        </View>
      </Example>
      <Example name="Without a style of its own">
        <VynButton buttonText="Text only" onPress={doNothing} />
      </Example>
      <Example name="Busy: buttons rest while the app waits for an answer">
        <Black buttonText="Send a request of 3 seconds" onPress={makeBusy} testID="btn-busy" />
      </Example>
      <Example name="Invitation to sign in">
        <LoginBanner
          bannerHeaderText="Sign in to collect rewards with every order"
          bannerButtonText="Sign in"
          goToSignIn={doNothing}
        />
      </Example>
    </Section>
  );
}

/**
 * The caller's props are spread last and so replace the defaults outright rather than merging with
 * them. The two-line example relies on this: its `redButtonFrench` takes the place of `redButton`,
 * while label style and pressed colour stay.
 */
const Red = (props: VynButtonProps) => (
  <VynButton
    customButtonStyles={appStyles.redButton}
    textStyle={[styles.label, styles.white, fontFamilyBody()]}
    onSelectedColor={colors.RED_PRESSED_OPACITY}
    {...props}
  />
);

/**
 * Also styles the secondary text, such as the “$24.90” beside “Checkout”, which needs its own
 * white and a left margin to stand apart from the label.
 */
const Black = (props: VynButtonProps) => (
  <VynButton
    customButtonStyles={appStyles.blackButton}
    textStyle={[styles.label, styles.white, fontFamilyBody()]}
    secondaryTextStyle={[styles.label, styles.white, styles.amount, fontFamilyBody()]}
    onSelectedColor={colors.BLACK_PRESSED_OPACITY}
    {...props}
  />
);

/**
 * Leaves out `styles.white`, so the label keeps the black set in `styles.label`.
 */
const White = (props: VynButtonProps) => (
  <VynButton
    customButtonStyles={appStyles.whiteButton}
    textStyle={[styles.label, fontFamilyBody()]}
    onSelectedColor={colors.WHITE_PRESSED_OPACITY}
    {...props}
  />
);

/**
 * In a style array a later entry wins. `white` must therefore follow `label`, whose black it
 * overrides; the other way round the text on red and black buttons would turn black.
 */
const styles = StyleSheet.create({
  column: { gap: 12 },
  narrow: { width: 200 },
  label: { fontSize: 14, lineHeight: 24, textAlign: 'center', color: colors.BRAND_BLACK },
  white: { color: colors.WHITE },
  amount: { marginLeft: 12 },
  iconBefore: { marginRight: 8 },
  iconAfter: { marginLeft: 8 },
});
