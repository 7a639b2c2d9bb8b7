/*
 * Binds the configuration slice to the two requests that fill it; with `latest`, a repeated action
 * drops the run before it and keeps the newest.
 */
import { GET_APP_CONFIGS, GET_SITEMAP_DATA } from '@/store/actionTypes';
import { getAppConfigs, getSitemapData } from '@/store/appConfigs/sagas';
import { appConfigsReducer } from '@/store/appConfigs/slice';
import { defineSubsystem, latest } from '@/store/subsystem';

export const appConfigsSubsystem = defineSubsystem({
  name: 'app configuration',
  slices: { appConfigsReducer },
  watchers: [
    latest('appConfigsSaga', GET_APP_CONFIGS, getAppConfigs),
    latest('sitemapDataSaga', GET_SITEMAP_DATA, getSitemapData),
  ],
});
