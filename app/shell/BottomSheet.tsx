/*
 * Draws a sheet with an optional icon, lines of text, a description and up to two buttons. It
 * keeps its own visibility: the caller gives the first value, and the cross and both buttons hide
 * the sheet before they call back. Cross and cancel button report through the same `onCancel`, so
 * the caller can't tell them apart. Modal properties that the sheet doesn't use itself go on to
 * `SheetModal`.
 */
import { useState, type ReactNode } from 'react';
import { StyleSheet, Text, useWindowDimensions, View, type ModalProps } from 'react-native';

import { VynButton } from '@/components/buttons/VynButton';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { brandSansMedium, fontFamily } from '@/theme/fonts';
import { translate } from '@/utils/language/translation';

import { CloseButton } from './CloseButton';
import { SheetModal } from './SheetModal';

interface TextPart {
  /**
   * Also the React key within its line, so two parts of one line need different texts.
   */
  value: string;
  highlighted?: boolean;
}

/**
 * Leaves out the modal's `animationType` to allow fewer values, and `children` because the sheet
 * draws its own content.
 */
interface BottomSheetProps extends Omit<ModalProps, 'animationType' | 'children'> {
  /**
   * An empty text counts as missing and takes no room.
   */
  description?: string;
  /** Lines, each of several parts. */
  bodyTexts?: TextPart[][];
  /** Whether the sheet is there when it is first drawn; it closes itself from then on. */
  visible?: boolean;
  animationType?: 'slide' | 'none';
  icon?: ReactNode;
  submitButtonLabel?: string;
  onSubmit: () => void;
  showCancel?: boolean;
  cancelButtonLabel?: string;
  /**
   * May be missing: the cross and the cancel button then just close the sheet.
   */
  onCancel?: () => void;
  showCloseX?: boolean;
}

/** As low as this the sheet still looks like one; longer texts make it higher. */
const SHARE_OF_SCREEN = 0.4;

/** A question at the bottom of the screen, which only its own controls close. */
export function BottomSheet({
  description,
  bodyTexts,
  visible = true,
  animationType = 'slide',
  icon,
  submitButtonLabel = 'Submit',
  onSubmit,
  showCancel = true,
  cancelButtonLabel = 'Cancel',
  onCancel,
  showCloseX = true,
  ...modalProps
}: BottomSheetProps) {
  // Follows rotation and resizing: a window 800 high gives a sheet of at least 0.4 × 800 = 320.
  const { height } = useWindowDimensions();
  // Takes the property as a first value. A later change of `visible` has no effect; to show the
  // sheet again, the caller has to mount it anew.
  const [isShown, setShown] = useState(visible);
  // Builds the press handler of a control. Hiding comes first, so the sheet closes even if `next`
  // throws.
  const closeThen = (next?: () => void) => () => {
    setShown(false);
    next?.();
  };

  return (
    <SheetModal visible={isShown} rises={animationType === 'slide'} {...modalProps}>
      <View style={[styles.sheet, { minHeight: SHARE_OF_SCREEN * height }]}>
        {showCloseX && (
          <CloseButton
            onPress={closeThen(onCancel)}
            label={translate('closeButton')}
            style={styles.close}
            testID="close-button"
          />
        )}
        {icon && <View testID="icon">{icon}</View>}
        {bodyTexts?.map((line, index) => (
          <View key={index} style={styles.line}>
            {line.map(({ value, highlighted }) => (
              <Text
                key={value}
                style={[styles.bodyText, fontFamily(), highlighted && styles.highlighted]}
                testID="body-text"
              >
                {value}
              </Text>
            ))}
          </View>
        ))}
        {Boolean(description) && (
          <Text style={[styles.description, fontFamily()]} testID="description">
            {description}
          </Text>
        )}
        <View style={styles.buttons}>
          {showCancel && (
            <VynButton
              buttonText={cancelButtonLabel}
              onPress={closeThen(onCancel)}
              customButtonStyles={[appStyles.whiteButton, styles.button]}
              textStyle={[styles.label, styles.darkLabel, brandSansMedium()]}
              testID="cancel-button"
            />
          )}
          <VynButton
            buttonText={submitButtonLabel}
            onPress={closeThen(onSubmit)}
            customButtonStyles={[appStyles.blackButton, styles.button]}
            textStyle={[styles.label, appStyles.btnTextWhite, brandSansMedium()]}
            testID="submit-button"
          />
        </View>
      </View>
    </SheetModal>
  );
}

/**
 * The cross is positioned apart and takes no room in the column. The buttons share the width
 * evenly, up to 160 each.
 */
const styles = StyleSheet.create({
  sheet: {
    alignItems: 'center',
    justifyContent: 'space-evenly',
    gap: 12,
    paddingHorizontal: 24,
    paddingVertical: 20,
  },
  close: { position: 'absolute', top: 16, right: 16 },
  line: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 6 },
  bodyText: { color: colors.BLACK, fontSize: 22, lineHeight: 24, textTransform: 'uppercase' },
  highlighted: { color: colors.RED },
  description: {
    maxWidth: 320,
    color: colors.BRAND_BLACK,
    fontSize: 24,
    lineHeight: 28,
    textAlign: 'center',
    textTransform: 'uppercase',
  },
  buttons: { flexDirection: 'row', alignSelf: 'stretch', justifyContent: 'center', gap: 12 },
  button: { flex: 1, maxWidth: 160 },
  label: { fontSize: 14, lineHeight: 24 },
  darkLabel: { color: colors.BRAND_BLACK },
});
