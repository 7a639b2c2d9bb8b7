import endpointCatalogue from '@/api/endpoints';
import { apiWorker, is200 } from '@/api/worker';
import {
  KIOSK_LOGIN_FAILURE,
  KIOSK_LOGIN_SUCCESS,
  KIOSK_LOGIN_VALIDATE,
} from '@/store/actionTypes';
import { setErrorCode } from '@/store/errors';

const BAD_REQUEST = 400;

interface KioskPayload {
  tenantId: string;
  /** Empty for a guest, whom the back end refuses. */
  customerId: string;
  /** Names the kiosk that waits for somebody. */
  sessionId: string;
}

/** Signs a kiosk in with the member's account. */
export const validateKioskAction = (payload: KioskPayload) => ({
  type: KIOSK_LOGIN_VALIDATE,
  payload,
});

export const kioskLoginOrder = apiWorker<ReturnType<typeof validateKioskAction>>({
  endpoint: endpointCatalogue.kioskLoginOrder,
  query: ({ payload: { customerId } }) => ({ customerId }),
  headers: ({ payload: { tenantId, customerId } }) => ({
    'x-tenant-id': tenantId,
    'x-user-id': customerId,
  }),
  body: ({ payload: { sessionId } }) => ({ sessionId }),
  handles: 'all',
  succeeds: is200,
  success: KIOSK_LOGIN_SUCCESS,
  failure: ({ status, response, error }) => {
    const failure = { type: KIOSK_LOGIN_FAILURE, response: response ?? error };
    // For a mistyped code the screen shows its own message, so no error pop-up is raised.
    return status > BAD_REQUEST ? [setErrorCode(status), failure] : failure;
  },
});
