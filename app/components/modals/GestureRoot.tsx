import { GestureHandlerRootView } from 'react-native-gesture-handler';

/** A window of its own needs its own root for gestures. */
export const GestureRoot = GestureHandlerRootView;
