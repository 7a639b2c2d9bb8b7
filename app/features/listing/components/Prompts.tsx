import { useDispatch, useSelector } from 'react-redux';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { ReschedulePrompt, showAsapButtonInsidePopup } from '@/features/basket';
import { ASAP, retimeOrder } from '@/features/orderType';
import { deepLinkModel, PromptBody, StoreOffline, SwitchToEventPrompt } from '@/features/product';
import { selectSelectedDisposition, selectStore } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import { Images } from '@/theme/images';
import { translate } from '@/utils/language/translation';
import { getDisplayDispositionType } from '@/utils/ordering/dispositions';

import type { Prompt } from '../steps/followLink';

interface Props {
  prompt?: Prompt;
  onClose: () => void;
}

export const Prompts = ({ prompt, onClose }: Props) => (
  <>
    <SwitchToEventPrompt isVisible={prompt?.kind === 'switchToEvent'} onClose={onClose} />
    <Notice prompt={prompt} onClose={onClose} />
  </>
);

function Notice({ prompt, onClose }: Props) {
  const dispatch = useDispatch();
  const store = useSelector(selectStore);
  const way = getDisplayDispositionType(useSelector(selectSelectedDisposition));
  const buttonKey = useTenantValue('componentOptions.app.plp.modelButtonText', 'BrowseStoreMenu');
  const needsAsapFlag = useTenantValue(
    'componentOptions.app.storeSearch.asapFlagFromOloAdminRequired',
    true,
  );
  const offersAsap = useTenantValue(
    'componentOptions.app.checkout.showOrderCapacityOrderAsapAlertCta',
    true,
  );
  switch (prompt?.kind) {
    case 'offline':
      return (
        <StoreOffline
          isStoreClosedForMeridi
          storeName={prompt.storeName ?? store?.name?.[0]?.value ?? store?.summary?.name}
          reasonShutDownString={prompt.reason}
          hideModal={onClose}
        />
      );
    case 'reschedule': {
      const showAsap = showAsapButtonInsidePopup(
        store?.summary?.status?.currentStatus ?? '',
        needsAsapFlag,
        store?.summary?.orderingAttribute?.isAsapOrder ?? true,
        offersAsap,
      );
      return (
        <ReschedulePrompt
          showAsap={showAsap}
          switchToAsap={() => retimeOrder(dispatch, ASAP)}
          onDone={onClose}
          onCancel={onClose}
        />
      );
    }
    case 'notAvailable':
      return (
        <ModalViewComponent
          isVisibleModal
          showSingleButton
          cancelText={translate(buttonKey)}
          cancelConfirmation={onClose}
          descriptionView={
            <PromptBody picture={Images.cartError}>
              {deepLinkModel(prompt.what, way && `${translate('for')} ${way}`)}
            </PromptBody>
          }
        />
      );
    default:
      return null;
  }
}
