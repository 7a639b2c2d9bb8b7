import { defineSubsystem } from '@/store/subsystem';

import { profileReducer } from './profileSlice';

export const profileSubsystem = defineSubsystem({ name: 'profile', slices: { profileReducer } });
