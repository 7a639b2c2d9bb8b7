/*
 * Draws the warnings of the product page in three forms: a floating box, the same box over an
 * overlay with a link, and one that takes its place in the layout. The two floating forms share
 * one box component, while the one in place builds its own row from the same base style. None of
 * them holds state: the caller decides when a toast is shown and when it goes.
 */
import type { ReactNode } from 'react';
import {
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  View,
  type ViewStyle,
} from 'react-native';

import { hiddenFromReaders } from '@/components/accessibility';
import { LiveText } from '@/components/messages/LiveText';
import { Overlay } from '@/components/modals/Overlay';
import { VynImage } from '@/components/pictures/VynImage';
import { Txt } from '@/components/texts/Txt';
import { accessibilityRoles } from '@/config/appConstants';
import { colors } from '@/theme/colors';
import { Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

interface BoxProps {
  children?: ReactNode;
  containerStyle?: StyleProp<ViewStyle>;
}

/** The floating box of the error toasts: an icon and what stands beside it. */
function CustomToast({ children, containerStyle }: BoxProps) {
  // The caller's style comes last, so it can override the position or the width. The icon is
  // hidden from screen readers, which is why the texts put in this box carry the word for an error
  // in their own labels.
  return (
    <View style={[styles.box, styles.floating, containerStyle]}>
      <VynImage
        source={Images.pdpError}
        isSvgImage
        style={styles.icon}
        {...hiddenFromReaders}
        importantForAccessibility="no-hide-descendants"
      />
      {children}
    </View>
  );
}

interface ToastProps {
  toastMessage: string;
  containerStyle?: StyleProp<ViewStyle>;
}

/**
 * The label joins the translated word for an error and the message, because the icon beside it is
 * silent. "Up to 3 sauces" is read with that word in front, while the screen shows the message
 * alone.
 */
export function PdpToast({ toastMessage, containerStyle }: ToastProps) {
  return (
    <CustomToast containerStyle={containerStyle}>
      <LiveText
        look="detail"
        style={styles.textInBox}
        accessibilityLabel={`${translate('error')} ${toastMessage}`}
        accessibilityRole={accessibilityRoles.alert}
      >
        {toastMessage}
      </LiveText>
    </CustomToast>
  );
}

interface InPlaceProps {
  toastMessage: string;
  toastStyle?: StyleProp<ViewStyle>;
  toastTextStyle?: StyleProp<TextStyle>;
  /**
   * Changes the icon only; the text and the colours stay as they are.
   */
  showProductUnavailableToast?: boolean;
}

/** The same warning as a part of the screen's layout. */
export function PdpToastWithoutModal({
  toastMessage,
  toastStyle,
  toastTextStyle,
  showProductUnavailableToast = false,
}: InPlaceProps) {
  // Here the icon is not hidden and has a label of its own, so the text's label is the bare
  // message. Adding the word for an error there too would have it read twice.
  return (
    <View style={[styles.box, styles.inPlace, toastStyle]}>
      <VynImage
        source={showProductUnavailableToast ? Images.error : Images.pdpError}
        isSvgImage
        accessibilityLabel="error"
        accessibilityRole="image"
        style={styles.icon}
      />
      <Txt
        look="detail"
        style={[styles.textInPlace, toastTextStyle]}
        accessibilityLabel={toastMessage}
      >
        {toastMessage}
      </Txt>
    </View>
  );
}

interface LinkProps {
  showToast?: boolean;
  onDismiss?: () => void;
  /**
   * Called alone when the link is pressed. The toast does not call onDismiss then, so the owner
   * has to turn showToast off itself if the toast is to close.
   */
  onCancelSelections?: () => void;
}

/** Warns of selections that are not saved yet and offers to drop them. A touch elsewhere closes it. */
export function PdpToastWithLink({ showToast = false, onDismiss, onCancelSelections }: LinkProps) {
  return (
    <Overlay isVisible={showToast} onDismiss={onDismiss}>
      <CustomToast>
        <View>
          <Txt
            look="detail"
            style={styles.textInBox}
            accessibilityLabel={`${translate('error')} ${translate('selectionNotSaved')}`}
          >
            {translate('selectionNotSaved')}
          </Txt>
          <TouchableOpacity
            onPress={onCancelSelections}
            accessibilityRole={accessibilityRoles.button}
            accessibilityLabel={translate('cancelSelection')}
          >
            <Txt look="label" style={[styles.textInBox, styles.link]}>
              {translate('cancelSelection')}
            </Txt>
          </TouchableOpacity>
        </View>
      </CustomToast>
    </Overlay>
  );
}

/**
 * The floating box is 268 wide and its text 216, which leaves 52, before scaling, for the icon,
 * its two margins of 12 and the right padding of 12. Change these widths together. The text in
 * place has no fixed width and must shrink instead, or a long message would run out of the row.
 */
const styles = StyleSheet.create({
  box: {
    flexDirection: 'row',
    paddingVertical: 12,
    paddingRight: 12,
    backgroundColor: colors.LIGHT_YELLOW,
  },
  floating: {
    position: 'absolute',
    bottom: scaledHeight(147),
    alignSelf: 'center',
    width: scaledWidth(268),
    borderRadius: 3,
    shadowColor: colors.SHADOW,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.1,
    shadowRadius: 6,
    elevation: 5,
  },
  inPlace: { marginBottom: scaledHeight(20), borderRadius: 3 },
  icon: { marginHorizontal: 12 },
  textInBox: { width: scaledWidth(216) },
  textInPlace: { flexShrink: 1 },
  link: { fontWeight: 'bold', textDecorationLine: 'underline' },
});
