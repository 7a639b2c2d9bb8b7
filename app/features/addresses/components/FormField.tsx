import { StyleSheet, Text, type TextInputProps, View } from 'react-native';

import { ErrorLine } from '@/components/inputs/ErrorLine';
import { VynInput } from '@/components/VynInput';
import { appStyles } from '@/theme/appStyles';
import { colors } from '@/theme/colors';
import { BrandSansRegular } from '@/theme/fonts';
import { Images } from '@/theme/images';
import { scaledHeight } from '@/theme/scale';

interface Props {
  /** In the empty field, and above the filled one. */
  label: string;
  value: string;
  onChange?: (text: string) => void;
  isRequired?: boolean;
  isReadOnly?: boolean;
  problem?: string;
  /** Looks wrong without a message of its own. */
  isInvalid?: boolean;
  /** 0 sets no limit. */
  maxLength?: number;
  keyboard?: TextInputProps['keyboardType'];
  hint?: string;
  onClear?: () => void;
  titleID?: string;
  testID: string;
}

/** One line of a form. It shows what its caller has kept of the typed text. */
export function FormField({
  label,
  value,
  onChange,
  isRequired = false,
  isReadOnly = false,
  problem,
  isInvalid = false,
  maxLength = 0,
  keyboard,
  hint,
  onClear,
  titleID,
  testID,
}: Props) {
  const name = isRequired ? `${label}*` : label;
  return (
    <View>
      <Text style={[appStyles.body_small_r, BrandSansRegular(), styles.caption]} testID={titleID}>
        {value ? name : ''}
      </Text>
      <VynInput
        value={value}
        onChangeText={onChange}
        updateValue={false}
        placeHolderText={name}
        isDisabled={isReadOnly}
        errorFlag={isInvalid || Boolean(problem)}
        maxLength={maxLength}
        type={keyboard}
        showClearIcon={onClear !== undefined}
        imageSourceCrossIcon={Images.darkCancel}
        isSvgImage
        onCloseCrossIcon={onClear}
        accessibilityHint={hint}
        propInputStyle={[styles.box, isReadOnly && styles.readOnly]}
        testID={testID}
      />
      {problem && (
        <ErrorLine message={problem} textStyle={[appStyles.body_small_r, BrandSansRegular()]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Keeps its room, so that nothing moves when the first letter is typed.
  caption: { minHeight: 22, textAlign: 'left', color: colors.DARK_GRAY },
  box: { height: Math.max(44, scaledHeight(46)) },
  readOnly: { borderBottomColor: colors.INACTIVE_GRAY },
});
