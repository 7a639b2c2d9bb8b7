import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { translate } from '@/utils/language/translation';

import { PromptText } from './PromptTexts';

/** For a minus on a dish with several lines: offers the cart, where the customer can choose one. */
export const showIfModalIsDisplayed = (
  isVisible: boolean,
  onClose: () => void,
  onConfirm: () => void,
) => (
  <ModalViewComponent
    isVisibleModal={isVisible}
    descriptionView={<PromptText>{translate('multipleCustomizationText')}</PromptText>}
    cancelText={translate('no')}
    submitText={translate('yes')}
    cancelConfirmation={onClose}
    submitConfirmation={onConfirm}
  />
);
