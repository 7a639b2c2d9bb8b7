import { useId } from 'react';
import { StyleSheet, View } from 'react-native';

import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { scaledWidth } from '@/theme/scale';
import { translate } from '@/utils/language/translation';

import type { PictureSource } from '../pictures/imageSource';
import { Txt } from '../texts/Txt';
import { ErrorLine } from './ErrorLine';
import { FieldButton } from './FieldButton';
import { StandardField, type StandardFieldProps } from './StandardField';
import { useShownText } from './useShownText';

interface Props extends StandardFieldProps {
  /** Shown in the empty field, and above the filled one. */
  placeHolderText?: string;
  showMandatory?: boolean;
  /** Shown only with `errorFlag`, which may also stand alone. */
  errorMessage?: string;
  errorImage?: PictureSource;
  /** Shows the right icon. */
  isEnabled?: boolean;
  imageSource?: PictureSource;
  isSvgImage?: boolean;
  onPressRightIcon?: () => void;
  captionTestID?: string;
}

/**
 * The field of every form. Its name moves above it when it is filled, and its error is below it.
 * `VynInput` is for places that draw a name and an error of their own.
 */
export function TextInputWithRightImageComponent({
  updateValue = false,
  showMandatory = true,
  errorMessage = '',
  errorImage,
  isEnabled = false,
  imageSource,
  isSvgImage = false,
  onPressRightIcon,
  captionTestID,
  ...field
}: Props) {
  const [text, changeText] = useShownText(field.value, updateValue, field.onChangeText);
  const mark = showMandatory ? '*' : '';
  const errorID = useId();
  return (
    <View>
      <View style={styles.caption}>
        {text !== '' && (
          <>
            <Txt look="note" tone="grey" style={styles.captionText} testID={captionTestID}>
              {field.placeHolderText}
            </Txt>
            {showMandatory && (
              <Txt look="small" tone="grey">
                {mark}
              </Txt>
            )}
          </>
        )}
      </View>
      <View
        style={[
          styles.box,
          field.isDisabled && styles.readOnly,
          field.errorFlag && styles.invalid,
          field.propInputStyle,
        ]}
      >
        <StandardField
          {...field}
          text={text}
          onChangeText={changeText}
          mark={mark}
          errorID={errorMessage && errorID}
        />
        {isEnabled && (
          <FieldButton
            source={imageSource}
            isSvgImage={isSvgImage}
            size={scaledWidth(15)}
            onPress={onPressRightIcon}
          />
        )}
      </View>
      {field.errorFlag && errorMessage !== '' && (
        <ErrorLine
          message={errorMessage}
          nativeID={errorID}
          image={errorImage}
          textStyle={[BrandSansRegular(), appStyles.body_regular_r, styles.errorText]}
          accessibilityLabel={`${translate('error')} ${errorMessage}`}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps its room, so that the field stays in its place when the first letter is typed.
  caption: { flexDirection: 'row', minHeight: 22, marginBottom: -8 },
  captionText: { flexShrink: 1 },
  box: {
    flexDirection: 'row',
    alignItems: 'center',
    width: '100%',
    borderBottomWidth: scaledWidth(1),
    borderBottomColor: colors.MEDIUM_DARK_GRAY,
  },
  readOnly: { borderBottomColor: colors.INACTIVE_GRAY },
  invalid: { borderBottomColor: colors.RED_ORANGE },
  errorText: { textAlign: 'left', color: colors.RED_ORANGE },
});
