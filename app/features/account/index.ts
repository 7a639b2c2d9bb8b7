export { fetchSignedOutPage } from './screens/fetchSignedOutPage';
