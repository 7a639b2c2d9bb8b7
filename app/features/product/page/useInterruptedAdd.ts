import { useNavigation } from '@react-navigation/native';
import { randomUUID } from 'expo-crypto';
import { useEffect, useEffectEvent, useState } from 'react';
import { useSelector } from 'react-redux';

import { useIsHere } from '@/components/hooks/useIsHere';
import { currentState } from '@/domain/selectors';
import { totalQuantity } from '@/features/basket';
import type { ScreenProps } from '@/routes/screen';
import { selectBasket } from '@/store/selectors';
import type { RootState } from '@/store/types';

import type { PDPParams } from './params';
import type { Product } from './useProduct';

/** Marks the presses of this run: a browser's forward key brings old ones back with the parameters. */
const THIS_RUN = randomUUID();

const selectCountOf = (state: RootState, itemId: string) =>
  totalQuantity(selectBasket(state)?.foodLines?.filter(({ item }) => item.id === itemId));

/**
 * A browser that is reloaded while a line is being added shows the page as if nothing had been
 * pressed. So the press is kept in the page's parameters until it is answered, and a page that opens
 * with one calls `onArrived` once the basket holds the line. Returns the function that sends a line in
 * this way.
 */
export function useInterruptedAdd(
  { itemId, details }: Product,
  params: PDPParams,
  onArrived: () => void,
) {
  const stack = useNavigation<ScreenProps<PDPParams>['navigation']>();
  const isHere = useIsHere();
  const [interrupted] = useState(params.adding?.run === THIS_RUN ? undefined : params.adding);
  const hasArrived = useSelector(
    (state: RootState) =>
      interrupted !== undefined &&
      interrupted === params.adding &&
      selectCountOf(state, interrupted.itemId) > interrupted.countBefore,
  );

  const goOn = useEffectEvent(() => {
    stack.setParams({ adding: undefined });
    if (stack.isFocused()) onArrived();
  });
  const isDue = hasArrived && details !== undefined;
  useEffect(() => {
    if (isDue) goOn();
  }, [isDue]);

  return async function noted<Outcome>(send: () => Promise<Outcome>): Promise<Outcome> {
    const countBefore = selectCountOf(currentState(), itemId);
    if (isHere.current) stack.setParams({ adding: { itemId, countBefore, run: THIS_RUN } });
    const outcome = await send();
    if (isHere.current) stack.setParams({ adding: undefined });
    return outcome;
  };
}
