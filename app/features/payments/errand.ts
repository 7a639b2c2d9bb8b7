import { StackActions } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import navigation, { whenClosed } from '@/routes/navigation';
import type { ScreenProps } from '@/routes/screen';
import type { RouteName } from '@/routes/params';

/**
 * A question to a screen, and the way to answer it. The question may hold a card, so it travels as a
 * function: an open page with such a parameter is never stored on the device.
 */
export interface Errand<Question, Answer> {
  errand: () => {
    question: Question;
    /** Notes the answer, which counts once the screen has closed. */
    give: (answer?: Answer) => void;
    close: () => void;
  };
}

/** Opens a screen and waits until it has closed: with its answer, or without when it was left. */
export const askScreen = <Question, Answer>(route: RouteName, question: Question) =>
  new Promise<Answer | undefined>((resolve) => {
    let given: Answer | undefined;
    const give = (answer?: Answer) => void (given = answer);
    const close = () => resolve(given);
    const errand = () => ({ question, give, close });
    navigation.navigate(route, { errand });
    whenClosed(errand, close);
  });

/** The screen's side of `askScreen`. Only the first answer counts. */
export function useErrand<Question, Answer>(props: ScreenProps<Errand<Question, Answer>>) {
  const { errand } = props.route.params;
  const hasFinished = useRef(false);
  useEffect(() => () => errand().close(), [errand]);

  const finish = (answer?: Answer) => {
    if (hasFinished.current) return;
    hasFinished.current = true;
    errand().give(answer);
    // Its own page: a notification may have opened another one above it, which stays.
    const { navigation: stack, route } = props;
    stack.dispatch({ ...StackActions.pop(), source: route.key, target: stack.getState().key });
  };
  return [errand().question, finish] as const;
}
