import { configKeyCatalogue } from '@/config/keys';
import {
  GET_APP_CONFIGS,
  GET_APP_CONFIGS_ERROR,
  GET_APP_CONFIGS_SUCCESS,
  GET_APP_CONFIGS_SUCCESS_NO_UPDATE,
  GET_SITEMAP_DATA,
  GET_SITEMAP_DATA_ERROR,
  GET_SITEMAP_DATA_SUCCESS,
} from '@/store/actionTypes';
import type { AppConfigsAction, AppConfiguration } from '@/store/appConfigs/actions';
import type { RootState } from '@/store/types';

export interface AppConfigsState {
  /** The last good configuration; it survives failed requests. */
  response?: AppConfiguration;
  sitemapData: unknown;
  /** Sent with every configuration request of this run. */
  clientId?: string;
  isLoading: boolean;
  error: boolean;
}

declare module '@/store/types' {
  interface RootState {
    appConfigsReducer: AppConfigsState;
  }
}

const initialState: AppConfigsState = {
  response: {},
  sitemapData: {},
  isLoading: false,
  error: false,
};

export function appConfigsReducer(state = initialState, action: AppConfigsAction): AppConfigsState {
  switch (action.type) {
    case GET_APP_CONFIGS:
    case GET_SITEMAP_DATA:
      return { ...state, isLoading: true };
    case GET_APP_CONFIGS_SUCCESS: {
      const { response, clientId } = action.result;
      return { ...state, response, clientId, isLoading: false, error: false };
    }
    case GET_APP_CONFIGS_SUCCESS_NO_UPDATE:
      return { ...state, isLoading: false, error: false };
    case GET_SITEMAP_DATA_SUCCESS: {
      const { sitemapData = {} } = action.result;
      return { ...state, sitemapData, isLoading: false, error: false };
    }
    case GET_APP_CONFIGS_ERROR:
    case GET_SITEMAP_DATA_ERROR:
      return { ...state, isLoading: false, error: true };
    default:
      return state;
  }
}

export const appConfigsReducerSelector = (state: RootState): AppConfigsState =>
  state.appConfigsReducer;

/** Whether a body holds keys of the app. Any other would erase the addresses of all services. */
export const isConfiguration = (body: unknown): body is AppConfiguration =>
  typeof body === 'object' &&
  body !== null &&
  Object.keys(configKeyCatalogue).some((key) => key in body);

/** True when a request failed and no earlier configuration is there to go on with. */
export const lacksConfiguration = ({
  appConfigsReducer: { error, response },
}: RootState): boolean => error && !isConfiguration(response);
