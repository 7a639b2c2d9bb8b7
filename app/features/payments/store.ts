import { defineSubsystem } from '@/store/subsystem';

export const paymentsSubsystem = defineSubsystem({ name: 'payments' });
