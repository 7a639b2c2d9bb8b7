import { defineSubsystem } from '@/store/subsystem';

import { profileReducer } from './profileSlice';

export const accountSubsystem = defineSubsystem({ name: 'account', slices: { profileReducer } });
