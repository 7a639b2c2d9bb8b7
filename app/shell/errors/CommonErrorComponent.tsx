/*
 * Draws the error panel at the bottom of the screen, over a backdrop that covers everything behind
 * it. It holds no state and decides nothing about the error: callers pass in finished texts and
 * one handler, which serves both the corner cross and the main button. For testers it can also
 * offer a viewer of network requests, whose code is loaded only when it is first drawn.
 */
import { lazy, Suspense } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { VynButton } from '@/components/buttons/VynButton';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { buildKey } from '@/config/build';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamily } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import Utils from '@/utils/Utils';

import { CloseButton } from '../CloseButton';

/** For testers. It may fail to load without a network, and the page must appear anyway. */
const NetworkViewer = lazy(() =>
  import('../developer/NetworkViewer').catch(() => ({ default: () => <></> })),
);

interface CommonErrorProps {
  /**
   * Texts left out become empty strings, so the panel still appears, with blank places.
   */
  errorHeader?: string;
  errorDescription?: string;
  buttonText?: string;
  /**
   * Called by the cross as well as by the button. A caller cannot tell the two apart, so closing
   * must mean the same as pressing the button.
   */
  onButtonPress: () => void;
}

/** The panel that says what went wrong and offers a button. */
export function CommonErrorComponent({
  errorHeader = '',
  errorDescription = '',
  buttonText = '',
  onButtonPress,
}: CommonErrorProps) {
  // The inset is added to the panel's own padding to keep the button clear of the system's bar:
  // with an inset of 34 the padding is 24 + 34 = 58, without one it is 24.
  const { bottom } = useSafeAreaInsets();
  // Both the build setting and the debug check must agree. While this is false the viewer is not
  // drawn, so its module is not even requested.
  const showsRequests = buildKey('ENABLE_INAPP_NETWORK_LOGGING') === 'yes' && Utils.showDebugInfo();

  return (
    <View style={styles.backdrop} accessibilityViewIsModal>
      <View style={[styles.panel, { paddingBottom: 24 + bottom }]} accessibilityRole="alert">
        <CloseButton onPress={onButtonPress} style={styles.close} testID="btn-errorModalClose" />
        <VynImage
          source={Images.cartError}
          isSvgImage
          svgWidth={96}
          svgHeight={96}
          accessible={false}
          importantForAccessibility="no"
          accessibilityLabel={translate('vynPictureLabel')}
        />
        <Text style={[styles.header, fontFamily()]} testID="txt-errorHeader">
          {errorHeader}
        </Text>
        <Txt tone="grey" isCentred style={styles.description} testID="txt-errorDescription">
          {errorDescription}
        </Txt>
        <View style={styles.buttons}>
          {showsRequests && (
            <Suspense fallback={null}>
              <NetworkViewer />
            </Suspense>
          )}
          <VynButton
            buttonText={buttonText}
            onPress={onButtonPress}
            customButtonStyles={[appStyles.whiteButton, styles.button]}
            accessibilityLabel={buttonText}
            testID="btn-restart"
          />
        </View>
      </View>
    </View>
  );
}

/**
 * The backdrop fills its parent and pushes the panel to the lower edge. The cross is positioned
 * absolutely, which takes it out of the column, so it does not move the picture and the texts
 * below it.
 */
const styles = StyleSheet.create({
  backdrop: {
    ...StyleSheet.absoluteFill,
    zIndex: 100,
    justifyContent: 'flex-end',
    backgroundColor: colors.MODAL_BLACK_OPACITY,
  },
  panel: {
    alignItems: 'center',
    paddingTop: 40,
    paddingHorizontal: 24,
    borderTopLeftRadius: 15,
    borderTopRightRadius: 15,
    backgroundColor: colors.WHITE,
    boxShadow: `0 -4px 16px ${colors.BLACK_TRANSPARENT_SHADOW}`,
  },
  close: { position: 'absolute', top: 16, right: 16, padding: 8 },
  header: {
    marginTop: 20,
    color: colors.BLACK,
    fontSize: 26,
    lineHeight: 30,
    textAlign: 'center',
  },
  description: {
    marginTop: 10,
    maxWidth: 340,
  },
  buttons: { alignSelf: 'stretch', gap: 12, marginTop: 28 },
  button: { alignSelf: 'stretch' },
});
