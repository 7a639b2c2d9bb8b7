import { useState } from 'react';

import { ModalViewComponent } from '@/components/modals/ModalViewComponent';
import { currentState } from '@/domain/selectors';
import { convertCurrency, RemoveVoucherComponent } from '@/features/basket';
import { loadCurrentMenu } from '@/features/menu';
import { selectBasket } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import { PromptBody, PromptHeading, PromptText } from '../card/prompts/PromptTexts';
import { updateLineQuantities } from '../quickAdd/quantityStep';
import { type PriceRise, riseSince, type ShownPrice } from './priceCheck';
import { isDealApplied, redeemCode } from './steps';

/** What is asked or told; with neither, the question is about gift cards. */
interface Matter {
  refusedCode?: string;
  rise?: PriceRise;
}

interface Open extends Matter {
  resolve: (agrees: boolean) => void;
}

const subjectOf = ({ rise, refusedCode }: Matter) => rise ?? refusedCode;

/** The questions and notices that an add may need. Each of its steps waits for the customer's answer. */
export function useAddDialogs() {
  /** One after the other. */
  const [matters, setMatters] = useState<Open[]>([]);
  const [open] = matters;
  const show = (matter: Matter = {}) =>
    new Promise<boolean>((resolve) => setMatters((others) => [...others, { ...matter, resolve }]));
  const answer = (agrees: boolean) => () => {
    // Quick presses share one question about gift cards, and each of them counts.
    const answered = matters.filter((one) => subjectOf(one) === subjectOf(open));
    setMatters((all) => all.filter((one) => !answered.includes(one)));
    for (const { resolve } of answered) resolve(agrees);
  };

  return {
    /** Asks before a change of a basket with gift cards or vouchers, which takes these off. */
    mayChangeBasket: async () =>
      !selectBasket(currentState())?.paymentDiscountLines?.length || show(),
    redeemOrTell: async (code: string, isEmployee?: boolean) => {
      const { ok } = await redeemCode(code, isEmployee);
      if (!ok) await show({ refusedCode: code });
      return ok;
    },
    /** A deal that the back end applies by itself may not have come. */
    tellIfMissing: async (code: string) => {
      if (!isDealApplied(code)) await show({ refusedCode: code });
    },
    /**
     * Where an add or an edit costs more than was shown, the customer keeps it or takes it back; says
     * whether it stays.
     */
    acceptsPrice: async (
      shown: ShownPrice,
      takeBack = ({ lineId, heldBefore }: PriceRise) =>
        updateLineQuantities({ [lineId]: heldBefore }),
    ): Promise<boolean> => {
      const rise = riseSince(shown);
      if (!rise) return true;
      // Cards and pages show the old price for as long as they have the old menu.
      void loadCurrentMenu({ hasOwnNotice: true });
      if (await show({ rise })) return true;
      return !(await takeBack(rise));
    },
    dialogs:
      open &&
      (open.rise ? (
        <ModalViewComponent
          isVisibleModal
          descriptionView={
            <PromptBody>
              <PromptHeading testID="txt-priceRise">{translate('dishCostsMore')}</PromptHeading>
              <PromptText>
                {translate('dishCostsMoreDetails', {
                  price: convertCurrency(open.rise.charged),
                  former: convertCurrency(open.rise.shown),
                })}
              </PromptText>
            </PromptBody>
          }
          submitText={translate('keepDish')}
          submitConfirmation={answer(true)}
          submitTestID="btn-keepDish"
          cancelText={translate('takeDishBack')}
          cancelConfirmation={answer(false)}
        />
      ) : open.refusedCode ? (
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
