import { Keyboard } from 'react-native';

import VynTextInputWithSecondaryImage from '@/components/inputs/VynTextInputWithSecondaryImage';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { formatPostalCode, isPostalCodeComplete } from '../rules/districts';

interface Props {
  value: string;
  /** Given the code in its usual form, complete or not. */
  onChange: (postalCode: string) => void;
}

/** Seven digits, a hyphen, and the mark that a pasted code begins with ("〒 100-0005"). */
const LONGEST = 10;

export function PostalCodeSearchComponent({ value, onChange }: Props) {
  return (
    <VynTextInputWithSecondaryImage
      value={value}
      changeText={(typed) => {
        const postalCode = formatPostalCode(typed);
        onChange(postalCode);
        if (isPostalCodeComplete(postalCode)) Keyboard.dismiss();
      }}
      placeHolderText={translate('postalCodeExample')}
      accessibilityLabel={translate('postalCode')}
      imageSourceSearch={Images.redLocation}
      imageSourceCrossIcon={Images.darkCancel}
      isSvgImage
      onCloseCrossIcon={() => onChange('')}
      keyboardType="numeric"
      autoComplete="postal-code"
      maxLengthInput={LONGEST}
    />
  );
}
