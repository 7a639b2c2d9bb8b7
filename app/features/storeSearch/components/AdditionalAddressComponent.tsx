import { View } from 'react-native';

import { ActionButton } from '@/components/buttons/ActionButton';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import type { Place } from '../rules/place';
import { looks } from './parts';

const CHARACTER_LIMIT = 40;

interface Props {
  place: Place;
  onChangeAddress: (flat: string) => void;
  submit: () => void;
}

/** The address once more, with a line for the apartment, unit or floor. */
export function AdditionalAddressComponent({ place, onChangeAddress, submit }: Props) {
  const { addressRegex, componentOptions } = useTenant();
  const { isAdditionalAddressRequired } = componentOptions.app.storeSearch;
  const [street, ...rest] = place.text.split(',');
  return (
    <>
      <View style={looks.card} {...replayPrivacy('fs-mask')}>
        <View>
          <Txt look="strong" testID="txt-additionalAddressHeader">
            {street}
          </Txt>
          <Txt look="firm" tone="grey" testID="txt-secondAdditionalAddress">
            {rest.join(',').trim()}
          </Txt>
        </View>
        <TextInputWithRightImageComponent
          placeHolderText={translate('aditionalAddress')}
          value={place.flat}
          onChangeText={(text) => addressRegex.test(text) && onChangeAddress(text)}
          maxLength={CHARACTER_LIMIT}
          autoComplete="address-line2"
          showMandatory={isAdditionalAddressRequired}
          testID="txt-additionalAddressFloor"
        />
      </View>
      <ActionButton
        text={translate('confirm')}
        onPress={submit}
        disabled={isAdditionalAddressRequired && place.flat.trim() === ''}
        isMain
        testID="btn-confirm"
      />
    </>
  );
}
