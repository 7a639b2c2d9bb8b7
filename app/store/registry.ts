/*
 * Gathers the subsystems that make up the store, with the shared one defined here ahead of those
 * handed in at startup.
 */
import { appConfigsReducer } from '@/store/appConfigs/slice';
import { appStateReducer } from '@/store/appState';
import { errorReducer } from '@/store/errors';
import keyValueReducer from '@/store/keyValue';
import { LoaderReducer } from '@/store/loader';
import { defineSubsystem, type Subsystem } from '@/store/subsystem';
import tenantReducer from '@/store/tenant/slice';

const sharedSubsystem = defineSubsystem({
  name: 'shared',
  slices: {
    tenantReducer,
    appConfigsReducer,
    appStateReducer,
    errorReducer,
    LoaderReducer,
    pwaStoragsReducer: keyValueReducer,
  },
});

let registered: Subsystem[] = [];

/** Brings the subsystems above the store into it. Called once, before the store is created. */
export function registerSubsystems(subsystems: Subsystem[]): void {
  // Replaces the list, so a second call would drop what the first one brought.
  registered = subsystems;
}

/**
 * Read before registration, this holds the shared subsystem alone.
 */
export const allSubsystems = (): Subsystem[] => [sharedSubsystem, ...registered];
