import { NavigationContainerRefContext } from '@react-navigation/native';
import { useContext, useEffect, useEffectEvent } from 'react';

import { stackNavigation } from '@/routes/names';

/** These stand in front only until their first screen has loaded. */
const frames: string[] = [stackNavigation.Tab, stackNavigation.PopUp];

/** Tells a page that lies over the app when something on it has led to another screen. */
export function useNextScreen(onNextScreen: () => void): void {
  const container = useContext(NavigationContainerRefContext);
  const tell = useEffectEvent(onNextScreen);
  useEffect(() => {
    let front = container?.getCurrentRoute()?.name;
    return container?.addListener('state', () => {
      const next = container.getCurrentRoute()?.name;
      if (!next || frames.includes(next)) return;
      if (front && !frames.includes(front) && next !== front) tell();
      front = next;
    });
  }, [container]);
}
