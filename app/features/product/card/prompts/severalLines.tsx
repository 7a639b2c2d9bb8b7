import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { translate } from '@/utils/language/translation';

import { PromptText } from './PromptTexts';

/** A minus cannot know which make-up of a dish is meant: this offers the cart instead. */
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
