import AsyncStorage from '@react-native-async-storage/async-storage';

const TOAST_COOLDOWN_KEY = 'vyn_rewards_toast_last_dismissed';
const COOLDOWN_DURATION = 43_200_000;

/** Keeps the toast away in this run of the app, even if nothing can be stored on the device. */
let pressedAt: number | undefined;

/** Whether the rewards toast may show. */
export async function checkToastCooldown(now: number): Promise<boolean> {
  const stored = await AsyncStorage.getItem(TOAST_COOLDOWN_KEY).catch(() => null);
  const last = pressedAt ?? Number.parseInt(stored ?? '', 10);
  return Number.isNaN(last) || now - last >= COOLDOWN_DURATION;
}

export async function restToast(now: number): Promise<void> {
  pressedAt = now;
  await AsyncStorage.setItem(TOAST_COOLDOWN_KEY, String(now)).catch(() => undefined);
}
