import { Text, View } from 'react-native';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { replayPrivacy } from '@/components/sessionReplay';
import { translate } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';

import { bodyText, headingText, looks, strongText } from './looks';

interface Props {
  isVisible: boolean;
  orderType: string;
  place: string;
  onKeep: () => void;
  onChange: () => void;
}

/** Asks a returning customer whether the next order is to be like the last. */
export const KeepSettingsPrompt = ({ isVisible, orderType, place, onKeep, onChange }: Props) => (
  <ModalViewComponent
    isVisibleModal={isVisible}
    cancelText={translate('changeCap')}
    cancelConfirmation={onChange}
    submitText={translate('yesKeepIt')}
    submitConfirmation={onKeep}
    shouldCloseModal
    closeModal={onKeep}
    descriptionView={
      <View style={looks.sheet}>
        <Text style={headingText()} role="heading" testID="txt-onChangeWelcomeBack">
          {translate('onChangeWelcomeBack')}
        </Text>
        <Text style={[bodyText(), looks.centred]} testID="txt-keepPrevOrderSettings">
          {translate('keepPrevOrderSettings')}
        </Text>
        <View style={looks.box} {...replayPrivacy('fs-mask')}>
          <Text style={strongText()} testID="txt-welcomeBackDisposition">
            {translate('orderFor')} {getDisplayDispositionType(orderType)}
          </Text>
          <Text style={bodyText()} testID="txt-welcomeBackDesc">
            {place}
          </Text>
        </View>
      </View>
    }
  />
);
