import { defineSubsystem } from '@/store/subsystem';

export const listingSubsystem = defineSubsystem({ name: 'listing' });
