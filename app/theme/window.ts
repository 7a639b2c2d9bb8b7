import { Dimensions } from 'react-native';

/** The app's window as it was at start; later turns or resizes do not change it. */
export const { width: deviceWidth, height: deviceHeight } = Dimensions.get('window');
