/*
 * Offers two AppsFlyer calls that are only recorded and answer nothing.
 */
import { recordingKit } from './recordingKit';

export const appsFlyer = recordingKit('AppFlyer', ['logEvent', 'setCustomerUserId']);

export type AppsFlyer = typeof appsFlyer;
