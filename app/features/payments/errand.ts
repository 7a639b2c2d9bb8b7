import { useEffect, useRef } from 'react';

import navigation from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import type { RouteName } from '@/routes/params';

/**
 * A question to a screen, and the way to answer it. The question may hold a card, so it travels as a
 * function: an open page with such a parameter is never stored on the device.
 */
export interface Errand<Question, Answer> {
  errand: () => { question: Question; resolve: (answer?: Answer) => void };
}

/** Opens a screen and waits until it has closed: with its answer, or without when it was left. */
export const askScreen = <Question, Answer>(route: RouteName, question: Question) =>
  new Promise<Answer | undefined>((resolve) =>
    navigation.navigate(route, { errand: () => ({ question, resolve }) }),
  );

/** The screen's side of `askScreen`. Only the first answer counts. */
export function useErrand<Question, Answer>(props: ScreenProps<Errand<Question, Answer>>) {
  const { errand } = props.route.params;
  const given = useRef<{ answer?: Answer }>(undefined);
  useEffect(() => () => errand().resolve(given.current?.answer), [errand]);

  const finish = (answer?: Answer) => {
    if (given.current) return;
    given.current = { answer };
    props.navigation.goBack();
  };
  return [errand().question, finish] as const;
}
