import { useState } from 'react';
import { useSelector } from 'react-redux';

import { useIsHere } from '@/components/hooks/useIsHere';
import {
  Question,
  RemovePromosModal,
  selectIsChanging,
  useGiftCardQuestion,
} from '@/features/basket';
import type { BasketLine, DiscountLine } from '@/records/basket';
import { newAttempt } from '@/store/attempt';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import {
  couponOfLine,
  emptyBasket,
  removeCouponPromo,
  removeFoodLine,
  stepQuantity,
} from '../lineChanges';
import { lacksOrder } from '../orderFirst';
import { heldBasket } from '../requests';
import { broughtBy, nameOfLine } from '../rules/lines';

/** Without a code or a line, everything is removed. */
type Removal = { line?: BasketLine; code?: string };

/** What the customer is told after a change: that it is done, or what to mind. */
export type Word = string | { warning: string };

const isWord = (said: unknown): said is Word =>
  typeof said === 'string' || (said instanceof Object && 'warning' in said);

/**
 * The changes of the basket, with the questions before and the messages after them. Each control waits
 * only for its own change, and one that is pressed twice does its work once.
 */
export function useChanges(say: (word: Word) => void) {
  const isHere = useIsHere();
  const [attempts] = useState(() => new Map<string, ReturnType<typeof newAttempt>>());
  const [busy, setBusy] = useState<string[]>([]);
  const isChanging = useSelector(selectIsChanging);
  const giftCards = useGiftCardQuestion();
  const asksFirst = useTenantValue('componentOptions.app.cart.showRemoveItemConfirmPopUp', false);
  const [removal, setRemoval] = useState<Removal>();

  async function tell(steps: Promise<unknown>) {
    const message = await steps;
    if (isHere.current && isWord(message)) say(message);
  }

  function change(control: string, steps: (isWanted: () => boolean) => Promise<unknown>) {
    if (lacksOrder()) return undefined;
    const attempt =
      attempts.get(control) ??
      newAttempt((isRunning) =>
        setBusy((others) => [
          ...others.filter((other) => other !== control),
          ...(isRunning ? [control] : []),
        ]),
      );
    attempts.set(control, attempt);
    return attempt.run(() => tell(steps(() => isHere.current)));
  }

  function carryOut({ line, code }: Removal) {
    setRemoval(undefined);
    if (code !== undefined) void change(`code ${code}`, () => removeCouponPromo(code, line));
    else if (line) void change(`line ${line.id}`, () => removeFoodLine(line));
    else void change('all', emptyBasket);
  }

  const remove = (what: Removal) =>
    asksFirst || what.code !== undefined ? setRemoval(what) : carryOut(what);
  const cancel = () => setRemoval(undefined);
  const line = removal?.line;

  const questions = (
    <>
      {giftCards.question}
      {removal?.code !== undefined && (
        <RemovePromosModal
          isRemovePromoModal
          hideModal={cancel}
          removePromoCode={() => carryOut(removal)}
        />
      )}
      {removal && removal.code === undefined && (
        <Question
          isVisibleModal
          title={
            line
              ? [
                  translate('cartRemoveSingleItemPrevText'),
                  nameOfLine(line),
                  translate('cartRemoveSingleItemNextText'),
                ].join(' ')
              : translate('cartRemoveAllConfirmationtext')
          }
          submitText={line ? translate('cartRemove') : translate('cartRemoveAll')}
          submitConfirmation={() => carryOut(removal)}
          cancelConfirmation={cancel}
        />
      )}
    </>
  );

  return {
    change,
    /** The same for lines that the cart draws as ticks: gift cards go with any change of a line. */
    changeLine: (control: string, steps: () => Promise<unknown>) =>
      giftCards.ask(() => change(control, steps)),
    /** Every press counts, also while an earlier one is on its way. */
    step: (stepped: BasketLine, by: 1 | -1) =>
      void (lacksOrder() || tell(stepQuantity(stepped, by))),
    isBusy: (control: string) => busy.includes(control),
    isRunning: isChanging || busy.length > 0,
    askAboutGiftCards: giftCards.ask,
    removeLine: (chosen: BasketLine) => remove({ line: chosen, code: couponOfLine(chosen) }),
    removeAll: () => remove({}),
    removePromo(deal: DiscountLine) {
      const removeDeal = () => remove({ code: deal.couponCode ?? '' });
      // A deal that goes alone leaves the gift cards in place.
      if (broughtBy(deal, heldBasket())) giftCards.ask(removeDeal);
      else removeDeal();
    },
    questions,
  };
}

export type Changes = ReturnType<typeof useChanges>;
