import { appConfigsSubsystem } from '@/store/appConfigs/store';
import { appStateReducer } from '@/store/appState';
import { errorReducer } from '@/store/errors';
import keyValueReducer from '@/store/keyValue';
import { LoaderReducer } from '@/store/loader';
import { defineSubsystem, type Subsystem } from '@/store/subsystem';
import { tenantSubsystem } from '@/store/tenant/store';

const sharedSubsystem = defineSubsystem({
  name: 'shared',
  slices: {
    appStateReducer,
    errorReducer,
    LoaderReducer,
    pwaStoragsReducer: keyValueReducer,
  },
});

const own = [sharedSubsystem, tenantSubsystem, appConfigsSubsystem];

let registered: Subsystem[] = [];

/** Brings the subsystems above the store into it. Called once, before the store is created. */
export function registerSubsystems(subsystems: Subsystem[]): void {
  registered = subsystems;
}

export const allSubsystems = (): Subsystem[] => [...own, ...registered];
