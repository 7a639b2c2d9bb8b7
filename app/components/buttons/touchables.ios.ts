import { TouchableHighlight, TouchableOpacity } from 'react-native-gesture-handler';

/** Native headers and scrolling parents on iOS let presses through only to these. */
export { TouchableHighlight as GestureHighlight, TouchableOpacity as GestureOpacity };
