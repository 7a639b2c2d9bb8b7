/*
 * Chooses the text style and font for two checkout fields by whether they hold anything. Both
 * exported functions go through `look`, so they cannot drift apart.
 */
import { StyleSheet, type TextStyle } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, BrandSansRegular, type FontFace } from '@/theme/fonts';
import { scaledHeight } from '@/theme/scale';

/** How the checkout's fields for an address's name and a table number look, empty and filled. */

type FieldLook = [TextStyle, FontFace];

/**
 * Blanks are trimmed first: "  " looks empty like null, while " 5 " looks filled.
 */
const look = (text: string | null | undefined): FieldLook =>
  text?.trim()
    ? [SaveAddressStyles.textInput, brandSansMedium()]
    : [SaveAddressStyles.placeHolderText, BrandSansRegular()];

/** @public */
export const getAddressInputStyles = (nickName?: string): FieldLook => look(nickName);

/** @public */
export const tableNumberInputStyle = (tableNumber?: string | null): FieldLook => look(tableNumber);

/**
 * Shared by both looks, so that height and text size stay the same when the first letter arrives
 * and only colour and font change.
 */
const field: TextStyle = { ...appStyles.body_large_m, height: scaledHeight(40), textAlign: 'left' };

const SaveAddressStyles = StyleSheet.create({
  textInput: { ...field, color: colors.BRAND_BLACK },
  placeHolderText: { ...field, color: colors.DARK_GRAY },
  addressNicknameTabsContainer: { flexDirection: 'row' },
  errorMessageStyle: { marginTop: 10, color: colors.RED },
});
