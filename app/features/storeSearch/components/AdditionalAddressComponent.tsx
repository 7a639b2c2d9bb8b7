/*
 * Shows a chosen place as a card to be completed and confirmed. Typed text is filtered by
 * keepAllowed and goes to the parent; no copy is held here, so a field changes only when the
 * parent hands back a new place.
 */
import { View } from 'react-native';
import { useSelector } from 'react-redux';

import { ActionButton } from '@/components/buttons/ActionButton';
import { TextInputWithRightImageComponent } from '@/components/inputs/TextInputWithRightImageComponent';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { keepAllowed } from '@/features/addresses';
import { selectIsReorder } from '@/store/selectors';
import { useTenant } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { hasFlatLine } from '../rules/nextStep';
import type { Place } from '../rules/place';
import { looks } from './parts';

/**
 * Given to the inputs alone: keepAllowed is not told of it, so a longer name that came with the
 * place is not cut here.
 */
const CHARACTER_LIMIT = 40;

interface Props {
  place: Place;
  /**
   * Carries just the edited field, for the parent to merge into the place.
   */
  onChangeAddress: (typed: Pick<Place, 'flat'> | Pick<Place, 'door'>) => void;
  submit: () => void;
}

/**
 * The address once more, with a line for the apartment, unit or floor, and one for the house where the map
 * service does not know its number.
 */
export function AdditionalAddressComponent({ place, onChangeAddress, submit }: Props) {
  const tenant = useTenant();
  const { addressRegex } = tenant;
  const hasFlat = hasFlatLine(place, useSelector(selectIsReorder), tenant);
  // Tied to hasFlat, because a required line that is not drawn would leave the button disabled
  // with nothing to fill in.
  const isFlatRequired =
    hasFlat && tenant.componentOptions.app.storeSearch.isAdditionalAddressRequired;
  // Spaces alone count as missing. The same holds for the door, where undefined means that no
  // number is asked for and an empty string that it is still to be typed.
  const isFlatMissing = isFlatRequired && place.flat.trim() === '';
  // Splits off what stands before the first comma: '48 Rissik Street, Johannesburg, 2001' gives
  // the heading '48 Rissik Street' and below it 'Johannesburg, 2001'.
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
        {place.door !== undefined && (
          <TextInputWithRightImageComponent
            placeHolderText={translate('houseNumber')}
            value={place.door}
            onChangeText={(text) => onChangeAddress({ door: keepAllowed(text, addressRegex) })}
            maxLength={CHARACTER_LIMIT}
            showMandatory
            testID="txt-houseNumber"
          />
        )}
        {hasFlat && (
          <TextInputWithRightImageComponent
            placeHolderText={translate('aditionalAddress')}
            value={place.flat}
            onChangeText={(text) => onChangeAddress({ flat: keepAllowed(text, addressRegex) })}
            maxLength={CHARACTER_LIMIT}
            autoComplete="address-line2"
            showMandatory={isFlatRequired}
            testID="txt-additionalAddressFloor"
          />
        )}
      </View>
      <ActionButton
        text={translate('confirm')}
        onPress={submit}
        disabled={isFlatMissing || place.door?.trim() === ''}
        isMain
        testID="btn-confirm"
      />
    </>
  );
}
