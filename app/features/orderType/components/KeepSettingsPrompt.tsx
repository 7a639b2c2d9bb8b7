/*
 * Shows a sheet with the last order's type and place and two answers, keep or change. It holds no
 * state: the parent decides when it is visible and must lower isVisible after either answer.
 */
import { View } from 'react-native';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { replayPrivacy } from '@/components/sessionReplay';
import { Txt } from '@/components/texts/Txt';
import { translate } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';

import { looks } from './looks';

interface Props {
  isVisible: boolean;
  orderType: string;
  place: string;
  /**
   * Serves as both the submit handler and the close handler, so a customer who closes the sheet
   * without choosing has kept the settings. It must therefore be harmless to run without a
   * deliberate yes.
   */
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
        <Txt look="heading" aria-level={1} testID="txt-onChangeWelcomeBack">
          {translate('onChangeWelcomeBack')}
        </Txt>
        <Txt isCentred testID="txt-keepPrevOrderSettings">
          {translate('keepPrevOrderSettings')}
        </Txt>
        <View style={looks.box} {...replayPrivacy('fs-mask')}>
          <Txt look="firm" testID="txt-welcomeBackDisposition">
            {translate('orderFor')} {getDisplayDispositionType(orderType)}
          </Txt>
          <Txt testID="txt-welcomeBackDesc">{place}</Txt>
        </View>
      </View>
    }
  />
);
