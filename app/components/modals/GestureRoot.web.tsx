import { View } from 'react-native';

/** Browsers know no separate windows: gestures work everywhere. */
export const GestureRoot = View;
