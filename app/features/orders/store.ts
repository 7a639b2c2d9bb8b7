import { defineSubsystem } from '@/store/subsystem';

export const ordersSubsystem = defineSubsystem({ name: 'orders' });
