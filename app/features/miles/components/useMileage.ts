/*
 * Keeps the member code and its countdown going, and asks for the records behind them. One start
 * time gives both the expiry in the code and the seconds left. When they run out, or the reset is
 * pressed, a new window starts and a logged-in member is read again; a changed userMiles then
 * leads to the balance request.
 */
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';
import { AppState, Platform } from 'react-native';
import { useDispatch, useSelector } from 'react-redux';

import { configKeyCatalogue } from '@/config/keys';
import { config } from '@/config/reader';
import { selectIsLoggedIn } from '@/store/selectors';
import { translate } from '@/utils/language/translation';

import { balanceInquiryAPI, getUserInfoFromUserMiles, linkCardStatusMsg } from '../actions';
import { encryptQrCode } from '../rules/cipher';
import { calculateRemainingTime, CODE_SECONDS, payloadOf } from '../rules/memberCode';
import { selectMileage } from '../slices/loyaltyMileageReducer';

const freshWindow = () => ({ startedAt: Date.now(), seconds: CODE_SECONDS });

/** The code's expiry and countdown, from one moment. They start again only while the page is in front. */
function useValidity(onRestart: () => void) {
  const [validity, setValidity] = useState(freshWindow);
  const isFocused = useIsFocused();

  function refreshTimer() {
    setValidity(freshWindow());
    onRestart();
  }

  // As an effect event it sees the latest validity and onRestart, so the interval need not be set
  // up anew for them.
  const tick = useEffectEvent(() => {
    const { startedAt } = validity;
    const seconds = calculateRemainingTime(startedAt, Date.now());
    // startedAt is carried over unchanged, so a plain tick alters neither the code's expiry nor
    // the effect below, which depends on it.
    if (seconds > 0) setValidity({ startedAt, seconds });
    else refreshTimer();
  });

  useEffect(() => {
    if (!isFocused) return;
    // Puts the seconds right as soon as the page is in front again, rather than after the
    // interval's first full second.
    const first = setTimeout(() => tick());
    const timer = setInterval(() => tick(), 1000);
    // Timers can stand still in the background. The time left is worked out from the clock and not
    // counted down, so one tick on return corrects it or opens a new window.
    const returns = AppState.addEventListener('change', (state) => state === 'active' && tick());
    return () => {
      clearTimeout(first);
      clearInterval(timer);
      returns.remove();
    };
  }, [isFocused, validity.startedAt]);

  return { ...validity, refreshTimer };
}

/** The requests of the member's page, and the code that the held records give. */
export function useMileage() {
  const dispatch = useDispatch();
  const isLoggedIn = useSelector(selectIsLoggedIn);
  const { userMiles, pickedData } = useSelector(selectMileage);
  const { startedAt, seconds, refreshTimer } = useValidity(() => {
    if (isLoggedIn) dispatch(getUserInfoFromUserMiles());
  });

  useEffect(() => {
    if (isLoggedIn) dispatch(getUserInfoFromUserMiles());
    // Runs on leaving the page and when the login changes, so that a linking message does not
    // carry over.
    return () => void dispatch(linkCardStatusMsg({}));
  }, [isLoggedIn, dispatch]);

  // Whenever the member has been read again, the balance is read too.
  useEffect(() => {
    const { VYN_Card, VYN_PIN } = userMiles;
    if (!VYN_Card || !VYN_PIN) return;
    dispatch(
      balanceInquiryAPI({ VYN_Card, VYN_PIN, linking: false, translateCallback: translate }),
    );
  }, [userMiles, dispatch]);

  const key = config(configKeyCatalogue.LOYALTY_QR_CODE_ENCRYPTION_KEY);
  // Worked out on each render from the held records, so a change in them shows at once. With no
  // entries in pickedData there is no code.
  const code =
    Object.keys(pickedData).length > 0
      ? encryptQrCode(payloadOf(userMiles, pickedData, Platform.OS, startedAt), key)
      : '';
  // Without a code the full time is shown, although the window behind it goes on running.
  return { code, timerSeconds: code ? seconds : CODE_SECONDS, handleResetTimerClick: refreshTimer };
}
