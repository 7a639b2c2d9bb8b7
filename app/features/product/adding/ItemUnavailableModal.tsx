/*
 * Tells the customer in a pop-up that a dish cannot be had, and logs that message whenever the
 * pop-up appears. One flag picks both the logged text and the body; another changes only the
 * button's text. What happens on closing or confirming is left to the parent.
 */
import { useEffect } from 'react';

import { logEmbeddedErrorMessage } from '@/analytics';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { deepLinkModel } from '../card/prompts/notAvailable';
import { Accent, PromptBody, PromptHeading, PromptText } from '../card/prompts/PromptTexts';

interface Props {
  isVisible?: boolean;
  hideErrorModal?: () => void;
  /**
   * Runs on the main button whichever text it bears, so a caller that shows "continue" must pass
   * it too.
   */
  browseMenu?: () => void;
  /** The button says "continue" and not "browse the menu". */
  showContinueBtn?: boolean;
  /** The dish has run out, as against not being on this store's menu. */
  showOutOfStockText?: boolean;
}

/** Says that a dish cannot be ordered. */
export function ItemUnavailableModal(props: Props) {
  const { isVisible = false, showOutOfStockText = false } = props;
  // An effect rather than a call while rendering, so one appearance is logged once, however often
  // the parent renders. A change of reason while it is open logs again.
  useEffect(() => {
    if (!isVisible) return;
    const message = translate(showOutOfStockText ? 'itemOutOfStock' : 'itemNotAvailable');
    logEmbeddedErrorMessage('ItemUnavailableModal', message);
  }, [isVisible, showOutOfStockText]);

  return (
    <ModalViewComponent
      isVisibleModal={isVisible}
      descriptionView={
        <PromptBody picture={Images.cartError}>
          {showOutOfStockText ? <OutOfStock /> : deepLinkModel()}
        </PromptBody>
      }
      showCancelButton={false}
      shouldCloseModal
      closeModal={props.hideErrorModal}
      submitText={translate(props.showContinueBtn ? 'continue' : 'browseMenu')}
      submitConfirmation={props.browseMenu}
      closeTestID="btn-itemUnavailableClose"
      submitTestID="btn-itemUnavailableContinue"
    />
  );
}

/**
 * May stand below its user, because the constant is read only when the modal renders.
 */
const OutOfStock = () => (
  <>
    <PromptHeading testID="txt-itemUnavailableMsg">
      {translate('cartError_explore')} <Accent>{translate('outOfStock')}</Accent>
    </PromptHeading>
    <PromptText testID="txt-itemUnavailableSubMsg">
      {translate('cartError_sorryFoodNotAvailable')}
    </PromptText>
  </>
);
