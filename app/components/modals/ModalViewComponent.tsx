/*
 * Draws a bottom sheet with an X, the caller's content and a row of up to two buttons, in a window
 * that `SheetWindow` dims and animates. The parts hold no state: the whole set of properties is
 * handed down to the X and to the buttons, which pick what they need. The buttons call their own
 * handlers directly, while the X first has to work out which handler it stands for. The caller's
 * styles stand last in their lists, so they win over the defaults.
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
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { accessibilityRoles } from '@/config/appConstants';
import { useTenant } from '@/store/tenant';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { fontFamilyBody, newButtonLabelSM, newNoHorizontalPadding } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledHeight, scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import { hiddenFromReaders } from '../accessibility';
import { TouchReach } from '../buttons/TouchReach';
import { VynButton } from '../buttons/VynButton';
import { VynImage } from '../pictures/VynImage';
import { recordedInClear } from '../sessionReplay';
import { SheetWindow } from './SheetWindow';

export interface ModalViewProps {
  isVisibleModal?: boolean;
  /**
   * Runs on Cancel, and on the X too unless `shouldCloseModal` is set.
   */
  cancelConfirmation?: () => void;
  /**
   * The X runs this too, but only without `shouldCloseModal` and a cancel handler, with
   * `showCancelButton` false and `closeModalAction` not null.
   */
  submitConfirmation?: () => void;
  submitText?: string;
  /** What the sheet asks or tells. */
  descriptionView?: ReactNode;
  cancelButtonStyle?: StyleProp<ViewStyle>;
  submitButtonStyle?: StyleProp<ViewStyle>;
  submitTextStyle?: StyleProp<TextStyle>;
  cancelTextStyle?: StyleProp<TextStyle>;
  accessibilityLabel?: string;
  cancelText?: string;
  /** An acknowledgement: only the cancel button shows, with the caller's `cancelText`. */
  showSingleButton?: boolean;
  /** Never called. An empty value tells that the X cancels. */
  closeModalAction?: (() => void) | null;
  submitAccessibilityLabel?: string;
  /**
   * Only heard, not seen: it goes between the submit text and `submitAccessibilityLabel` in the
   * button's accessible name.
   */
  selectedOrderName?: string;
  closeButtonAccessibilityLabel?: string;
  closeTestID?: string;
  disableSaveButton?: boolean;
  closeImageStyle?: StyleProp<ViewStyle>;
  /** Read only where the tenant's sheets have the style "modalStyleAu". */
  modalContainerStyle?: StyleProp<ViewStyle>;
  buttonContainerStyle?: StyleProp<ViewStyle>;
  closeIconWidth?: number;
  closeIconHeight?: number;
  /** The X calls `closeModal` and nothing else. */
  shouldCloseModal?: boolean;
  /**
   * Counts as true when left out. It works apart from `showSingleButton`, which removes the submit
   * button, so setting this to false as well leaves the row empty.
   */
  showCancelButton?: boolean;
  cancelButtonSelectedColor?: string;
  cancelButtonOnSelectedTextStyle?: StyleProp<TextStyle>;
  submitButtonSelectedColor?: string;
  submitButtonOnSelectedTextStyle?: StyleProp<TextStyle>;
  closeModal?: () => void;
  submitTestID?: string;
}

/**
 * The app's bottom sheet for questions and acknowledgements. It never hides itself: each control
 * calls back, and the caller clears `isVisibleModal`.
 */
export function ModalViewComponent(props: ModalViewProps) {
  const { modalStyle } = useTenant().componentOptions?.app?.modal ?? {};
  // With another `modalStyle`, or none, this is false, which React Native skips in a style list.
  const ownStyle = modalStyle === 'modalStyleAu' && props.modalContainerStyle;

  return (
    <SheetWindow
      visible={props.isVisibleModal ?? false}
      accessibilityLabel={props.accessibilityLabel}
    >
      <View style={[styles.sheet, ownStyle]} accessibilityViewIsModal {...recordedInClear}>
        <CloseIcon {...props} />
        {props.descriptionView}
        <View style={[styles.buttons, props.buttonContainerStyle]}>
          {(props.showCancelButton ?? true) && <CancelButton {...props} />}
          {!props.showSingleButton && <SubmitButton {...props} />}
        </View>
      </View>
    </SheetWindow>
  );
}

/**
 * The X closes without confirming anything. Only on a sheet with a single button does the X act
 * like that button.
 */
function getCloseButtonAction(props: ModalViewProps): (() => void) | undefined {
  const { cancelConfirmation, submitConfirmation, closeModalAction, showCancelButton } = props;
  // This comes before the other choices and has no fallback: without `closeModal` the X does
  // nothing, even when a cancel handler is there.
  if (props.shouldCloseModal) return props.closeModal;
  // Only null rules submitting out; a `closeModalAction` that is left out is undefined and
  // doesn't. So `{ showCancelButton: false }` without a cancel handler gives `submitConfirmation`,
  // and adding `closeModalAction: null` gives undefined, an X without effect.
  const isOnlyButtonSubmit = showCancelButton === false && closeModalAction !== null;
  // The cancel handler goes first, so the X can't confirm as long as the caller passes one.
  return cancelConfirmation ?? (isOnlyButtonSubmit ? submitConfirmation : undefined);
}

function CloseIcon(props: ModalViewProps) {
  // An empty label falls back to the translated one, since `||` is used, whereas `testID` with
  // `??` falls back only for null or undefined.
  return (
    <TouchableOpacity
      style={[styles.close, props.closeImageStyle]}
      onPress={getCloseButtonAction(props)}
      accessible
      accessibilityRole={accessibilityRoles.button}
      accessibilityLabel={props.closeButtonAccessibilityLabel || translate('close')}
      testID={props.closeTestID ?? 'btn-modalClose'}
    >
      <VynImage
        source={Images.closeIcon}
        isSvgImage
        svgWidth={props.closeIconWidth ?? scaledWidth(23)}
        svgHeight={props.closeIconHeight ?? scaledHeight(23)}
        {...hiddenFromReaders}
      />
      <TouchReach height={24} width={24} />
    </TouchableOpacity>
  );
}

function CancelButton(props: ModalViewProps) {
  // The visible text is also the accessible name, so both change together, and an empty
  // `cancelText` counts as left out.
  const text = props.cancelText || translate('Cancel');
  // `onlyButton` has to follow `button`, because both set `width` and the later one wins.
  return (
    <VynButton
      buttonText={text}
      accessibilityLabel={text}
      onPress={props.cancelConfirmation}
      customButtonStyles={[
        appStyles.whiteButton,
        styles.button,
        styles.cancel,
        props.showSingleButton && styles.onlyButton,
        props.cancelButtonStyle,
      ]}
      customNewButtonStyle={newNoHorizontalPadding}
      textStyle={[styles.label, fontFamilyBody(), props.cancelTextStyle]}
      customNewButtonTextStyle={newButtonLabelSM}
      onSelectedColor={props.cancelButtonSelectedColor ?? colors.BRAND_BLACK}
      onSelectedTextStyle={[styles.white, props.cancelButtonOnSelectedTextStyle]}
      testID="btn-modalCancel"
    />
  );
}

function SubmitButton(props: ModalViewProps) {
  // The empty defaults keep the word "undefined" out of the accessible name. The blanks stay:
  // "Remove" with no order name and the label "disabled" gives "Remove  disabled".
  const { submitText = '', selectedOrderName = '', submitAccessibilityLabel = '' } = props;
  const isDisabled = props.disableSaveButton ?? false;
  return (
    <VynButton
      buttonText={submitText}
      accessibilityLabel={`${submitText} ${selectedOrderName} ${submitAccessibilityLabel}`}
      onPress={props.submitConfirmation}
      disabled={isDisabled}
      customButtonStyles={[
        getSubmitbutonStyle(isDisabled),
        props.showCancelButton === false ? styles.onlyButton : styles.besideCancel,
        props.submitButtonStyle,
      ]}
      customNewButtonStyle={newNoHorizontalPadding}
      textStyle={[getSubmitTexStyle(isDisabled), fontFamilyBody(), props.submitTextStyle]}
      customNewButtonTextStyle={newButtonLabelSM}
      disabledTextStyle={styles.disabledLabel}
      onSelectedColor={props.submitButtonSelectedColor ?? colors.WHITE}
      onSelectedTextStyle={[styles.black, props.submitButtonOnSelectedTextStyle]}
      testID={props.submitTestID ?? 'btn-modalSubmit'}
    />
  );
}

/**
 * `submitDisabled` comes last so that its background and border colours hold over whatever the
 * styles before it set.
 */
const getSubmitbutonStyle = (isDisabled: boolean): StyleProp<ViewStyle> =>
  isDisabled
    ? [appStyles.whiteButton, styles.button, styles.submit, styles.submitDisabled]
    : [appStyles.blackButton, styles.button, styles.submit];

/**
 * `white` must follow `label`, whose own `BRAND_BLACK` would otherwise win.
 */
const getSubmitTexStyle = (isDisabled: boolean): StyleProp<TextStyle> =>
  isDisabled ? appStyles.label_ctatext : [styles.label, styles.white];

/**
 * Worked out once when the module loads, so sizes and the bottom inset don't follow a later change
 * of the window. Where no metrics are known, the inset counts as 0.
 */
const styles = StyleSheet.create({
  sheet: {
    ...appStyles.box_shadow,
    width: '100%',
    alignItems: 'center',
    paddingHorizontal: scaledWidth(20),
    paddingBottom: scaledHeight(24) + (initialWindowMetrics?.insets.bottom ?? 0),
    borderTopLeftRadius: 16,
    borderTopRightRadius: 16,
    backgroundColor: colors.WHITE,
  },
  close: {
    alignSelf: 'flex-end',
    alignItems: 'center',
    justifyContent: 'center',
    width: scaledWidth(24),
    height: scaledHeight(24),
    marginTop: scaledHeight(20),
  },
  buttons: { flexDirection: 'row', justifyContent: 'center', marginTop: scaledHeight(30) },
  // Two of them fill the row of a small phone; longer labels make them higher, not wider.
  button: {
    width: scaledWidth(158),
    height: 'auto',
    minHeight: scaledHeight(44),
    paddingHorizontal: scaledWidth(12),
    paddingVertical: 4,
  },
  onlyButton: { width: 'auto', minWidth: scaledWidth(200) },
  besideCancel: { marginLeft: scaledWidth(15) },
  cancel: { borderWidth: scaledWidth(1.5) },
  submit: { borderWidth: scaledWidth(1.2) },
  submitDisabled: { backgroundColor: colors.INACTIVE_GRAY, borderColor: colors.LIGHT_GRAY },
  label: {
    fontSize: 14,
    lineHeight: scaledHeight(24),
    textAlign: 'center',
    color: colors.BRAND_BLACK,
  },
  disabledLabel: { color: colors.DARK_GRAY },
  white: { color: colors.WHITE },
  black: { color: colors.BLACK },
});
