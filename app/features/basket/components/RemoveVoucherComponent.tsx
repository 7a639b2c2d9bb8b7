import { useState } from 'react';

import { currentState } from '@/domain/selectors';
import { selectBasket } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import { Question } from './Question';

interface Props {
  isVisible?: boolean;
  clickToClose?: (isVisible: false) => void;
  /** The customer goes on with the change. The caller hides the sheet. */
  giftCardRemoval?: () => void;
}

/** Warns that a change of the basket takes its gift cards and vouchers off. */
export const RemoveVoucherComponent = ({ isVisible, clickToClose, giftCardRemoval }: Props) => (
  <Question
    isVisibleModal={isVisible}
    title={translate('removeGiftCardVoucher')}
    text={translate('giftCardVoucherContent')}
    submitText={translate('continue')}
    cancelText={translate('cancel')}
    submitConfirmation={giftCardRemoval}
    cancelConfirmation={() => clickToClose?.(false)}
    isStacked
  />
);

/** `ask(change)` runs a change at once, or after the customer has agreed to lose a gift card. Draw `question`. */
export function useGiftCardQuestion() {
  const [waiting, setWaiting] = useState<{ change: () => unknown }>();

  function ask(change: () => unknown): void {
    if (selectBasket(currentState())?.paymentDiscountLines?.length) setWaiting({ change });
    else change();
  }

  const question = waiting && (
    <RemoveVoucherComponent
      isVisible
      clickToClose={() => setWaiting(undefined)}
      giftCardRemoval={() => {
        setWaiting(undefined);
        waiting.change();
      }}
    />
  );
  return { ask, question };
}
