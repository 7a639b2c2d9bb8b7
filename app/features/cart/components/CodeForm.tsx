/*
 * A controlled field with an apply button: the parent owns the text, receives every edit through
 * onChange and looks up the code itself when onApply fires.
 */
import { View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { layout } from './parts';

interface Props {
  name: string;
  code: string;
  /**
   * An empty string means no error; other text both flags the field and is shown with it.
   */
  error: string;
  /**
   * Locks the field too, so the text cannot drift away from the code being applied.
   */
  isBusy: boolean;
  /** This very code was refused: it has to be changed first. */
  isRefused?: boolean;
  /**
   * The cancel icon calls this as well, with an empty string.
   */
  onChange: (code: string) => void;
  /**
   * Gets no code, and nothing is trimmed for the parent: trim() here just keeps a code made of
   * spaces from enabling the button.
   */
  onApply: () => void;
}

/** Where the code of a coupon, a gift card or a voucher is typed. */
export const CodeForm = ({ name, code, error, isBusy, isRefused, onChange, onApply }: Props) => (
  <View style={layout.column}>
    <TextInputWithRightImageComponent
      placeHolderText={name}
      accessibilityLabel={name}
      value={code}
      onChangeText={onChange}
      isDisabled={isBusy}
      errorFlag={error !== ''}
      errorMessage={error}
      showMandatory={false}
      isEnabled={code !== ''}
      imageSource={Images.darkCancel}
      isSvgImage
      onPressRightIcon={() => onChange('')}
      testID="txt-enteredCouponCode"
    />
    <ActionButton
      text={translate('apply')}
      onPress={onApply}
      disabled={code.trim() === '' || isRefused}
      isBusy={isBusy}
      testID="btn-applyCoupon"
    />
  </View>
);
