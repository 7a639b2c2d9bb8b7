import type { ParamListBase, RouteProp } from '@react-navigation/native';
import type { NativeStackNavigationProp } from '@react-navigation/native-stack';

type ScreenParams = object | undefined;

/** What every screen is given. `Params` are those of the call that opened it. */
export interface ScreenProps<Params extends ScreenParams = undefined> {
  route: Omit<RouteProp<ParamListBase>, 'params'> & { params: Params };
  navigation: NativeStackNavigationProp<ParamListBase>;
}
