import { TouchableHighlight, TouchableOpacity } from 'react-native';

/** Touchables for places where a surrounding gesture would otherwise swallow the press. */
export { TouchableHighlight as GestureHighlight, TouchableOpacity as GestureOpacity };
