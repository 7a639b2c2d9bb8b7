/*
 * Builds the actions for fetching the served configuration and the sitemap data. Each fetch has a
 * request, a success and an error action, and the configuration has a further outcome for an
 * answer that brings no update. The union at the end is derived from the creators, so a changed
 * payload reaches the code typed with it.
 */
import {
  GET_APP_CONFIGS,
  GET_APP_CONFIGS_ERROR,
  GET_APP_CONFIGS_SUCCESS,
  GET_APP_CONFIGS_SUCCESS_NO_UPDATE,
  GET_SITEMAP_DATA,
  GET_SITEMAP_DATA_ERROR,
  GET_SITEMAP_DATA_SUCCESS,
} from '@/store/actionTypes';

/** The served configuration: keys with their values, and the time of its last change. */
export interface AppConfiguration {
  /** Epoch milliseconds. */
  lastUpdated?: number;
  /**
   * Values are `unknown`, so a reader has to check a key's type before using it.
   */
  [key: string]: unknown;
}

export const getAppConfigs = (payload?: { tenantCode?: string }) => ({
  type: GET_APP_CONFIGS,
  payload,
});

/**
 * Both fields are optional: whoever handles this action must cope with a success that has no
 * response.
 */
export const getAppConfigsSuccess = (result: {
  response?: AppConfiguration;
  clientId?: string;
}) => ({ type: GET_APP_CONFIGS_SUCCESS, result });

/**
 * Carries no result, so a handler has nothing to replace its present configuration with.
 */
export const getAppConfigsSuccessNoUpdate = () => ({ type: GET_APP_CONFIGS_SUCCESS_NO_UPDATE });

export const getAppConfigsError = () => ({ type: GET_APP_CONFIGS_ERROR });

export const getSitemapData = () => ({ type: GET_SITEMAP_DATA });

export const getSitemapDataSuccess = (result: { sitemapData?: unknown }) => ({
  type: GET_SITEMAP_DATA_SUCCESS,
  result,
});

export const getSitemapDataError = () => ({ type: GET_SITEMAP_DATA_ERROR });

export type AppConfigsAction =
  | ReturnType<typeof getAppConfigs>
  | ReturnType<typeof getAppConfigsSuccess>
  | ReturnType<typeof getAppConfigsSuccessNoUpdate>
  | ReturnType<typeof getAppConfigsError>
  | ReturnType<typeof getSitemapData>
  | ReturnType<typeof getSitemapDataSuccess>
  | ReturnType<typeof getSitemapDataError>;
