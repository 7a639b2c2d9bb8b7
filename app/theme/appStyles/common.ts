/*
 * Holds the styles that do not depend on the brand look, such as backgrounds, text colours,
 * shadows and form boxes. They are computed once at import, so scaled sizes and the progress bar's
 * top offset stay fixed for the run. The shared sheet spreads these styles last, after the texts
 * and buttons, so a name added here replaces the same name from either of them.
 */
import { Platform, type TextStyle, type ViewStyle } from 'react-native';
import { initialWindowMetrics } from 'react-native-safe-area-context';

import { colors } from '../colors';
import { scaledHeight, scaledWidth } from '../scale';
import { deviceWidth } from '../window';

/** The status bar of an iPhone without a notch. */
const PLAIN_STATUS_BAR = 20;

/**
 * The metrics can be null, which counts as an inset of 0 and so as no notch. The comparison is
 * strict because an inset of exactly 20 is the plain status bar: 20 puts the progress bar at 20,
 * while 47 puts it at 44. Platforms other than iOS take the default of 0 whatever this says.
 */
const hasNotch = (initialWindowMetrics?.insets.top ?? 0) > PLAIN_STATUS_BAR;

/**
 * One object serves both spellings of the key in the sheet, so a change here reaches screens that
 * use either name.
 */
const webView: ViewStyle = { opacity: 0.99 };

/**
 * The declared return type gives entries the full style type rather than a bare object with one
 * string. The `as` casts on the larger entries do the same; without them a value such as
 * `'absolute'` would widen to string and no longer fit a style.
 */
const textColor = (color: string): TextStyle => ({ color });
const background = (backgroundColor: string): ViewStyle => ({ backgroundColor });

/** What looks the same in both brand looks. */
export const commonStyles = {
  red_background: background(colors.RED),
  black_background: background(colors.BLACK),
  brandblack_background: background(colors.BRAND_BLACK),
  white_background: background(colors.WHITE),
  grey_background: background(colors.GREY_LIGHT),

  white_font: textColor(colors.WHITE),
  btnTextWhite: textColor(colors.WHITE),
  red_font: textColor(colors.RED),
  brand_black_font: textColor(colors.BRAND_BLACK),
  black_font: textColor(colors.BLACK),
  dark_black_font: textColor(colors.DARK_BLACK),
  dark_gray_font: textColor(colors.DARK_GRAY),
  freeDelivery: textColor(colors.SAFE_GREEN),
  grey_font: textColor(colors.SHUTTLE_GREY),
  granite_grey_font: textColor(colors.GRANITE_GRAY),
  text_underline: { textDecorationLine: 'underline' } as TextStyle,

  progressBarActive: { width: '100%', height: 5, backgroundColor: colors.RED_ORANGE } as ViewStyle,
  progressBarContainer: {
    position: 'absolute',
    top: Platform.select({ ios: hasNotch ? 44 : PLAIN_STATUS_BAR, default: 0 }),
    width: '100%',
    zIndex: 99,
  } as ViewStyle,
  popup_header: {
    backgroundColor: colors.WHITE,
    shadowColor: colors.INACTIVE_GRAY_OPACITY,
    shadowOpacity: 0.7,
    shadowRadius: 2,
    shadowOffset: { width: 1, height: 1 },
    elevation: 4,
  } as ViewStyle,
  box_shadow: {
    shadowColor: colors.SHADOW,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 3.84,
    elevation: 5,
  } as ViewStyle,
  mapViewStyle: {
    position: 'absolute',
    left: scaledWidth(20),
    right: scaledWidth(20),
    top: scaledHeight(202),
    marginTop: scaledHeight(10),
  } as ViewStyle,

  txtInputStyles: { margin: 15, height: 40, borderWidth: 1 } as ViewStyle,
  textfield_bottomborder: {
    borderBottomColor: colors.BLACK,
    borderBottomWidth: 1,
    paddingBottom: 20,
  } as ViewStyle,
  inputFieldContainer: {
    flex: 1,
    marginLeft: scaledWidth(40),
    marginRight: scaledWidth(15),
  } as ViewStyle,
  inputBoxStyle: {
    width: '100%',
    height: scaledHeight(70),
    backgroundColor: colors.WHITE,
    borderBottomColor: colors.INACTIVE_GRAY,
  } as ViewStyle,
  /** A small outlined pill in both looks. */
  changeBtnStyle: {
    height: scaledHeight(Platform.OS === 'android' ? 29 : 24),
    paddingHorizontal: scaledWidth(11),
    justifyContent: 'center',
    alignItems: 'center',
    backgroundColor: colors.WHITE,
    borderColor: colors.BLACK,
    borderWidth: 1,
    borderRadius: 200,
  } as ViewStyle,

  seperatorLine1: { height: scaledHeight(1), backgroundColor: colors.LIGHT_GRAY } as ViewStyle,
  border_radius_8: { borderRadius: 8 },
  demoImgStyle: { width: deviceWidth },
  defaultHitSlop: { top: 15, bottom: 15, left: 15, right: 15 },
  /** Just below 1: a fully opaque web view can crash Android while its screen slides in. */
  webViewOpacity: webView,
  webViewOpcity: webView,
};
