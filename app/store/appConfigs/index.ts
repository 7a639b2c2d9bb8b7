export * from '@/store/appConfigs/actions';
export {
  appConfigsReducerSelector,
  isConfiguration,
  lacksConfiguration,
} from '@/store/appConfigs/slice';
