import {
  UPDATE_CURRENT_APP_VERSION,
  UPDATE_TENANT_CONFIG,
  UPDATE_TENANT_CONFIG_ERROR,
  UPDATE_TENANT_CONFIG_SUCCESS,
} from '@/store/actionTypes';
import type {
  getTenantConfigUpdate,
  tenantConfigUpdateError,
  tenantConfigUpdateSuccess,
  updateCurrentVersion,
} from '@/store/tenant/actions';

interface AppUpdateState {
  /** The version that counts for optional updates: the installed one, or a newer one turned down. */
  currentAppVersion: string | null;
  appUpdate: {
    /** Installed versions below it have to update. */
    majorVersion?: string | null;
    /** Versions below it are offered an update. */
    minorVersion?: string | null;
  };
  loading: boolean;
  error: boolean;
}

declare module '@/store/types' {
  interface RootState {
    appUpdateReducer: AppUpdateState;
  }
}

type AppUpdateAction =
  | ReturnType<typeof updateCurrentVersion>
  | ReturnType<typeof getTenantConfigUpdate>
  | ReturnType<typeof tenantConfigUpdateSuccess>
  | ReturnType<typeof tenantConfigUpdateError>;

const APP_UPDATE_INITIAL_STATE: AppUpdateState = {
  currentAppVersion: null,
  appUpdate: { majorVersion: null, minorVersion: null },
  loading: false,
  error: false,
};

/** The stored version and the back end's minimum versions; kept across restarts. */
export function appUpdateReducer(
  state = APP_UPDATE_INITIAL_STATE,
  action: AppUpdateAction,
): AppUpdateState {
  switch (action.type) {
    case UPDATE_CURRENT_APP_VERSION:
      return { ...state, currentAppVersion: action.version };
    case UPDATE_TENANT_CONFIG:
      return { ...state, loading: true, error: false };
    case UPDATE_TENANT_CONFIG_SUCCESS: {
      const { response } = action;
      const appUpdate =
        response.platform === 'ios'
          ? { majorVersion: response.iosmajorversion, minorVersion: response.iosminorversion }
          : {
              majorVersion: response.androidmajorversion,
              minorVersion: response.androidminorversion,
            };
      return { ...state, appUpdate, loading: false, error: false };
    }
    case UPDATE_TENANT_CONFIG_ERROR:
      return { ...state, loading: false, error: true };
    default:
      return state;
  }
}
