import { EventType, logEvent } from '@/analytics';
import { dispatchPlain } from '@/utils/sharedState';

import { getSecretMenuShow, unlockSecretMenu } from '../actions';

/** Milliseconds from the press. */
export const unlockTimes = { countdown: 500, curtainLifts: 3000, unlocked: 4500 };

/** Runs to its end also when the customer leaves the listing, so that the tab bar always comes back. */
export function onClickUnlock(onUnlocked: () => void): void {
  dispatchPlain(getSecretMenuShow(true));
  logEvent('openSecretMenu', { '%eventType%': EventType.Other });
  setTimeout(() => dispatchPlain(getSecretMenuShow(false)), unlockTimes.curtainLifts);
  setTimeout(() => {
    dispatchPlain(unlockSecretMenu(true));
    onUnlocked();
  }, unlockTimes.unlocked);
}
