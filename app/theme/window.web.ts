import { Dimensions } from 'react-native';

/** A wide browser window shows the app as a column of this width: layouts are made for phones. */
const WIDEST_COLUMN = 480;

const { width, height } = Dimensions.get('window');

/** The app's column as it was at start; later resizes do not change it. */
export const deviceWidth = Math.min(width, WIDEST_COLUMN);
export const deviceHeight = height;
