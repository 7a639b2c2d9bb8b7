/*
 * Joins the listing's three slices and the watchers of its two content requests into one
 * subsystem; the secret menu's slice brings no watcher here.
 */
import { watchersOf } from '@/content/requests';
import { defineSubsystem } from '@/store/subsystem';

import {
  disclaimerRequest,
  PlpDisclaimerReducerContent,
  PlpUIFlagsReducerContent,
  uiFlagsRequest,
} from './slices/content';
import { SecretMenuReducer } from './slices/secretMenu';

export const listingSubsystem = defineSubsystem({
  name: 'listing',
  slices: { SecretMenuReducer, PlpDisclaimerReducerContent, PlpUIFlagsReducerContent },
  watchers: [...watchersOf([disclaimerRequest]), ...watchersOf([uiFlagsRequest])],
});
