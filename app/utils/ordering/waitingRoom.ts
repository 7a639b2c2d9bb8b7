import {
  asyncStorageKeys,
  CHECKOUT_QUEUE,
  GLOBAL_QUEUE,
  OPEN_QUEUE_EVENT_TYPE,
  QUEUEIT_PERIODIC_CHECK_MILLIS,
} from '@/config/appConstants';
import { configKeyCatalogue as keys } from '@/config/keys';
import { config, configAsNumber } from '@/config/reader';
import { EnqueueResultState, waitingRoom, type EnqueueResult } from '@/platform/waitingRoom';

import { getDataFromAsync, saveDataToAsync } from '../device/storage';
import { DayJsUtil } from '../time/dateTime';

/** Told true when the waiting room opens over the app, false when the user has passed it. */
type OnQueueState = (isOpen: boolean) => void;
type Unit = Parameters<typeof DayJsUtil.add>[2];

/** How long a user stays admitted where the configuration does not say. */
const DEFAULT_SESSION_TIME = 20;
const DEFAULT_SESSION_UNIT = 'minutes';
/** The same, in the configured unit, while the waiting room itself is switched off. */
const SESSION_TIME_WHILE_DISABLED = 5;

const toBoolean = (value = ''): boolean => value.trim().toLowerCase() === 'true';

export function isQueueItEnabled(): boolean {
  try {
    return toBoolean(config(keys.QUEUEIT_APP_ENABLED));
  } catch {
    return false;
  }
}

function getAsyncStorageKeys(queueName: string) {
  if (queueName === GLOBAL_QUEUE) {
    return {
      token: asyncStorageKeys.GLOBAL_QUEUE_TOKEN,
      expiresAt: asyncStorageKeys.GLOBAL_QUEUE_TOKEN_EXPIRES_AT,
      alias: config(keys.QUEUEIT_APP_GLOBAL_QUEUE_ALIAS, ''),
    };
  }
  if (queueName === CHECKOUT_QUEUE) {
    return {
      token: asyncStorageKeys.CHECKOUT_QUEUE_TOKEN,
      expiresAt: asyncStorageKeys.CHECKOUT_QUEUE_TOKEN_EXPIRES_AT,
      alias: config(keys.QUEUEIT_APP_CART_QUEUE_ALIAS, ''),
    };
  }
  return undefined;
}

const getQueueItConfig = () => ({
  customerId: config(keys.QUEUEIT_APP_CUSTOMER_ID, ''),
  sessionTime: configAsNumber(keys.QUEUEIT_SESSION_TIME, DEFAULT_SESSION_TIME),
  sessionUnit: config(keys.QUEUEIT_SESSION_TIME_UNIT, DEFAULT_SESSION_UNIT) as Unit,
});

async function saveSessionData(
  { QueueITToken }: EnqueueResult,
  storage: { token: string; expiresAt: string },
  amount: number,
  unit: Unit,
): Promise<void> {
  const expiry = DayJsUtil.add(DayJsUtil.getUnix(DayJsUtil.nowInEpoch()), amount, unit).unix();
  await Promise.all([
    saveDataToAsync(storage.token, QueueITToken),
    saveDataToAsync(storage.expiresAt, expiry),
  ]);
}

/** Makes a user without a valid admission wait in line. If that fails, the user may go on. */
export async function runQueueIt(
  queueName: string,
  onQueueState: OnQueueState,
  isOpen: boolean,
): Promise<void> {
  try {
    const storage = getAsyncStorageKeys(queueName);
    if (!isQueueItEnabled() || !storage || isOpen) return;
    const { [storage.expiresAt]: expiry } = await getDataFromAsync<number>(storage.expiresAt);
    if (expiry && !DayJsUtil.isUnixInPast(expiry)) return;

    const { customerId, sessionTime, sessionUnit } = getQueueItConfig();
    const result = await waitingRoom.run(customerId, storage.alias);
    if (result.State === EnqueueResultState.Passed) {
      await saveSessionData(result, storage, sessionTime, sessionUnit);
      onQueueState(false);
    } else if (result.State === EnqueueResultState.Disabled) {
      await saveSessionData(result, storage, SESSION_TIME_WHILE_DISABLED, sessionUnit);
    }
  } catch {
    // The screen goes on as if there were no waiting room.
  }
}

/**
 * Opens the gate of a busy screen: resolves when the user may go on, then checks again every ten
 * seconds. The screen stops the returned timer when it is left.
 */
export async function initializeQueueIt(
  queueName: string,
  onQueueState: OnQueueState,
  isQueueOpen: () => boolean,
): Promise<ReturnType<typeof setInterval> | undefined> {
  if (!isQueueItEnabled()) return undefined;
  const check = async () => {
    // Any check may be the one that opens the room.
    const stopListening = waitingRoom.once(OPEN_QUEUE_EVENT_TYPE, () => onQueueState(true));
    await runQueueIt(queueName, onQueueState, isQueueOpen());
    stopListening();
  };
  await check();
  return setInterval(() => void check(), QUEUEIT_PERIODIC_CHECK_MILLIS);
}
