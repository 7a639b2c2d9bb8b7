import { useState } from 'react';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { currentState } from '@/domain/surroundings';
import { RemoveVoucherComponent } from '@/features/basket';
import { selectBasket } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import { PromptBody, PromptHeading, PromptText } from '../card/prompts/PromptTexts';
import { redeemCode } from './steps';

interface Open {
  /** The code that was refused; without one, the question is about gift cards. */
  refusedCode?: string;
  resolve: (agrees: boolean) => void;
}

/** What an add may have to ask or tell on its way. Its steps wait for the customer's answer. */
export function useAddDialogs() {
  const [open, setOpen] = useState<Open>();
  const show = (refusedCode?: string) =>
    new Promise<boolean>((resolve) => setOpen({ refusedCode, resolve }));
  const answer = (agrees: boolean) => () => {
    setOpen(undefined);
    open?.resolve(agrees);
  };

  return {
    /** A change of the basket takes its gift cards and vouchers off. */
    mayChangeBasket: async () =>
      !selectBasket(currentState())?.paymentDiscountLines?.length || show(),
    redeemOrTell: async (code: string, isEmployee?: boolean) => {
      const { ok } = await redeemCode(code, isEmployee);
      if (!ok) await show(code);
      return ok;
    },
    dialogs:
      open &&
      (open.refusedCode ? (
        <ModalViewComponent
          isVisibleModal
          descriptionView={
            <PromptBody>
              <PromptHeading testID="txt-codeRefused">
                {`${translate('couponErrMsg')} ${open.refusedCode}`}
              </PromptHeading>
              <PromptText>{translate('pdpAddedAtFullPrice')}</PromptText>
            </PromptBody>
          }
          showCancelButton={false}
          submitText={translate('continue')}
          submitConfirmation={answer(true)}
        />
      ) : (
        <RemoveVoucherComponent
          isVisible
          clickToClose={answer(false)}
          giftCardRemoval={answer(true)}
        />
      )),
  };
}
