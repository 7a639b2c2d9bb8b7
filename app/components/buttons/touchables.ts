import { TouchableHighlight, TouchableOpacity } from 'react-native';

/** The touchables to use where a gesture around them would otherwise swallow their presses. */
export { TouchableHighlight as GestureHighlight, TouchableOpacity as GestureOpacity };
