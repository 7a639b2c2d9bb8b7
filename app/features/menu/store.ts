import { defineSubsystem } from '@/store/subsystem';

export const menuSubsystem = defineSubsystem({ name: 'menu' });
