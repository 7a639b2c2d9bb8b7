export { MilesBlock } from './components/MilesBlock';
export { openCardPage } from './steps/pages';
