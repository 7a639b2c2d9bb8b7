import { useAttempt } from '@/components/hooks/useAttempt';
import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { dispositionTypeEvent } from '@/config/appConstants';
import { removeAllItemAction, removeAllPromosAction } from '@/features/basket';
import { setSelectedDispostion } from '@/features/stores';
import { popUpNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { dispatchPlain } from '@/utils/sharedState';

import { ask, ofBasket } from '../../quickAdd/order';
import { PromptBody, PromptHeading, PromptText } from './PromptTexts';

/** Opens the search for a store that takes event orders. */
export function chooseEventStore(): void {
  dispatchPlain(setSelectedDispostion({ selectedDisposition: dispositionTypeEvent }));
  navigation.navigateToPopup(popUpNavigation.ModalStoreSelection, {
    initalRoute: popUpNavigation.ModalStoreSelection,
    orderType: dispositionTypeEvent,
  });
}

/** An event order starts with an empty basket. Where emptying it fails, the order stays as it is. */
async function clearCartOnSwitchDisposition(isWanted = () => true): Promise<void> {
  const emptied = await ask(removeAllItemAction(ofBasket()));
  if (!emptied.ok) return;
  dispatchPlain(removeAllPromosAction());
  if (isWanted()) chooseEventStore();
}

/** Asks a customer with food in the basket whether to give it up for an event order. */
export function SwitchToEventPrompt(props: { isVisible: boolean; onClose: () => void }) {
  const { run } = useAttempt();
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
        void run(clearCartOnSwitchDisposition);
      }}
    />
  );
}
