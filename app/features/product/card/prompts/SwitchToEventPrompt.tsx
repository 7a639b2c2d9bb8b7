import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { dispositionTypeEvent } from '@/config/appConstants';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';

import { PromptBody, PromptHeading, PromptText } from './PromptTexts';

/** Opens the search for a store that takes event orders. Such an order starts with an empty basket. */
export const chooseEventStore = (clearsCart = false): void =>
  navigation.navigateToPopup(popUpNavigation.ModalStoreSelection, {
    initalRoute: popUpNavigation.ModalStoreSelection,
    orderType: dispositionTypeEvent,
    clearsCart,
  });

/** Asks a customer with food in the basket whether to give it up for an event order. */
export function SwitchToEventPrompt(props: { isVisible: boolean; onClose: () => void }) {
  return (
    <ModalViewComponent
      isVisibleModal={props.isVisible}
      descriptionView={
        <PromptBody picture={Images.cartError}>
          <PromptHeading>{translate('eventModalHeader')}</PromptHeading>
          <PromptText>{translate('eventModalDescription')}</PromptText>
        </PromptBody>
      }
      cancelText={translate('keepOrder')}
      submitText={translate('switchToEvent')}
      cancelConfirmation={props.onClose}
      submitConfirmation={() => {
        props.onClose();
        chooseEventStore(true);
      }}
    />
  );
}
