/*
 * Bundles this part's state and background work into one subsystem for the store. Two reducers
 * hold the state, and three watchers tie an action type to the function that handles it.
 */
import { GET_APP_CONFIGS, GET_SITEMAP_DATA, UPDATE_TENANT_CONFIG } from '@/store/actionTypes';
import { defineSubsystem, latest } from '@/store/subsystem';

import { getAppConfigs, getSitemapData } from './configuration/appConfigs';
import { getTenantConfigUpdate } from './configuration/tenantSettings';
import { splashLoaderReducer } from './splashLoader';
import { appUpdateReducer } from './update/appUpdateReducer';

/**
 * The shorthand makes each reducer's name its slice key, so `splashLoaderReducer` must match the
 * name declared in RootState.
 */
export const shellSubsystem = defineSubsystem({
  name: 'shell',
  slices: { splashLoaderReducer, appUpdateReducer },
  watchers: [
    latest('tenantConfigUpdateSaga', UPDATE_TENANT_CONFIG, getTenantConfigUpdate),
    latest('appConfigsSaga', GET_APP_CONFIGS, getAppConfigs),
    latest('sitemapDataSaga', GET_SITEMAP_DATA, getSitemapData),
  ],
});
