import { defineSubsystem } from '@/store/subsystem';

import { splashLoaderReducer } from './splashLoader';
import { appUpdateReducer } from './update/appUpdateReducer';

export const shellSubsystem = defineSubsystem({
  name: 'shell',
  slices: { splashLoaderReducer, appUpdateReducer },
});
