import { defineSubsystem } from '@/store/subsystem';

export const basketSubsystem = defineSubsystem({ name: 'basket' });
