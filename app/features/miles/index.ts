export { default as MileageLoyalty } from './components/MileageLoyalty';
export { openCardPage } from './steps/pages';
