import { useState } from 'react';

import { useAttempt } from '@/components/hooks/useAttempt';
import { Question, RemovePromosModal, useGiftCardQuestion } from '@/features/basket';
import type { BasketLine } from '@/records/basket';
import { useTenantValue } from '@/store/tenant';
import { translate } from '@/utils/language/translation';

import { couponOfLine, emptyBasket, removeCouponPromo, removeFoodLine } from '../lineChanges';
import { nameOfLine } from '../rules/lines';

/** Without a code or a line it is about everything. */
type Removal = { line?: BasketLine; code?: string };

/** What the customer is told after a change: that it is done, or what to mind. */
export type Word = string | { warning: string };

const isWord = (said: unknown): said is Word =>
  typeof said === 'string' || (said instanceof Object && 'warning' in said);

/** One change of the basket at a time, the questions before it, and the word after it. */
export function useChanges(say: (word: Word) => void) {
  const { run, isRunning } = useAttempt();
  const giftCards = useGiftCardQuestion();
  const asksFirst = useTenantValue('componentOptions.app.cart.showRemoveItemConfirmPopUp', false);
  const [removal, setRemoval] = useState<Removal>();

  const change = (steps: (isWanted: () => boolean) => Promise<unknown>) =>
    run(async (isWanted) => {
      const message = await steps(isWanted);
      if (isWord(message)) say(message);
    });

  function carryOut({ line, code }: Removal) {
    setRemoval(undefined);
    if (code !== undefined) void change(() => removeCouponPromo(code, line));
    else void change(() => (line ? removeFoodLine(line) : emptyBasket()));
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
          disableSaveButton={isRunning}
          submitConfirmation={() => carryOut(removal)}
          cancelConfirmation={cancel}
        />
      )}
    </>
  );

  return {
    change,
    isRunning,
    askAboutGiftCards: giftCards.ask,
    removeLine: (chosen: BasketLine) => remove({ line: chosen, code: couponOfLine(chosen) }),
    removeAll: () => remove({}),
    removePromo: (code = '') => remove({ code }),
    questions,
  };
}

export type Changes = ReturnType<typeof useChanges>;
