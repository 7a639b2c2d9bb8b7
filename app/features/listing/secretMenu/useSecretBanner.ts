/*
 * Decides when the secret menu's banner shows and gives the listing the handlers that influence
 * it. Three timers, for a long visit, for no scrolling and for a pull, dispatch the same action.
 * All depend on one waiting condition, so as soon as the banner is up, the listing loses focus or
 * the menu is unlocked, the pending timers are cleared.
 */
import { useEffect, useRef, useState } from 'react';
import { useDispatch, useSelector } from 'react-redux';

import { dispositionTypeEvent } from '@/config/appConstants';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config } from '@/config/reader';
import { selectDisposition, selectIsLocalized } from '@/store/selectors';
import { useTenantValue } from '@/store/tenant';
import type { RootState } from '@/store/types';

import { toggleSecretMenuBanner } from '../actions';

/** Seconds, where the configuration names none: else the banner would open at once. */
const DEFAULTS_SECS = {
  [keys.INDECISION_PLP_TIMER]: 30,
  [keys.INACTIVE_PLP_TIMER]: 60,
  [keys.PULL_DOWN_FIRST_TIME_USER_TIMER]: 3,
};

function millisOf(key: keyof typeof DEFAULTS_SECS): number {
  // An empty or unreadable setting gives NaN, which fails the comparison below, as does a negative
  // number: the default of 30 then becomes 30000 ms. A configured '0' is kept and means at once.
  const seconds = parseInt(config(key, ''), 10);
  return (seconds >= 0 ? seconds : DEFAULTS_SECS[key]) * 1000;
}

/** The banner opens after a long visit, a while without scrolling, or a pull at the top of the list. */
export function useSecretBanner(isFocused: boolean) {
  const dispatch = useDispatch();
  const { displaySecretMenuBanner, unlockedSecretMenu } = useSelector(
    (state: RootState) => state.SecretMenuReducer,
  );
  const isEvent = useSelector(selectDisposition) === dispositionTypeEvent;
  const localized = useSelector(selectIsLocalized);
  const hasSecretMenu = useTenantValue('componentOptions.app.plp.showSecretMenu', true);
  const isLocked = hasSecretMenu && !isEvent && !unlockedSecretMenu;
  // Includes that the banner is not up yet, so raising it ends the waiting and clears the other
  // timers.
  const isWaiting = isLocked && localized && isFocused && !displaySecretMenuBanner;
  // Not set back in this hook: after the first movement the inactivity timer does not start again
  // while the component is mounted.
  const [hasMoved, setHasMoved] = useState(false);
  // A ref, since the timer is set in one handler and cleared in another and must not cause a
  // render.
  const pull = useRef<ReturnType<typeof setTimeout>>(undefined);

  useEffect(() => {
    if (!isWaiting) return;
    const raise = () => dispatch(toggleSecretMenuBanner(true));
    const timer = setTimeout(raise, millisOf(keys.INDECISION_PLP_TIMER));
    return () => {
      clearTimeout(timer);
      // Read at the time of the cleanup, so it clears the latest pull, not the one known when the
      // effect ran.
      clearTimeout(pull.current);
    };
  }, [dispatch, isWaiting]);

  useEffect(() => {
    if (!isWaiting || hasMoved) return;
    const raise = () => dispatch(toggleSecretMenuBanner(true));
    const timer = setTimeout(raise, millisOf(keys.INACTIVE_PLP_TIMER));
    return () => clearTimeout(timer);
  }, [dispatch, isWaiting, hasMoved]);

  return {
    isShown: isLocked && displaySecretMenuBanner,
    onPull: isWaiting
      ? () => {
          // A new pull replaces the pending one and starts its delay afresh.
          clearTimeout(pull.current);
          const raise = () => dispatch(toggleSecretMenuBanner(true));
          pull.current = setTimeout(raise, millisOf(keys.PULL_DOWN_FIRST_TIME_USER_TIMER));
        }
      : undefined,
    onMove: (offset: number) => {
      setHasMoved(true);
      // Scrolling down into the list calls off a pending pull; an offset of 0 or less, as during
      // the pull itself, leaves it running.
      if (offset > 0) clearTimeout(pull.current);
    },
  };
}

export type SecretBanner = ReturnType<typeof useSecretBanner>;
