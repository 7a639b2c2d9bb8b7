import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

import type { Opens } from './params';

type Stack = NativeStackNavigationProp<ParamListBase>;

/** What every screen is given. `Params` are those of the call that opened it. */
export interface ScreenProps<Params extends object | undefined = undefined> {
  route: Omit<RouteProp<ParamListBase>, 'params'> & { params: Params };
  navigation: Omit<Stack, 'navigate' | 'push' | 'replace'> &
    Record<'navigate' | 'push' | 'replace', Opens>;
}
