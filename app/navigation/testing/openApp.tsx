import { NavigationContainer, type NavigationState } from '@react-navigation/native';
import { act } from '@testing-library/react-native';

import { type Country, renderInApp } from '@/components/testing/renderInApp';
import navigation, { markNavigationReady } from '@/routes/navigation';

import { RootNavigator } from '../StackNavigator';

// The navigators are tried alone: the features' screens need slices that this store lacks.
jest.mock('../screens', () => jest.requireActual('./blankScreens').blankScreens());

/** Opens all navigators, with these items in the tab bar. */
export async function openApp(itemIds: string[], country: Country = 'au') {
  const icons = itemIds.map((itemId) => ({ fields: { itemId } }));
  const moreContent = { fields: { navigationTray: { fields: { icons } } } };
  const app = renderInApp(
    <NavigationContainer
      ref={(handle) => void navigation.setTopLevelNavigator(handle)}
      onReady={markNavigationReady}
    >
      <RootNavigator />
    </NavigationContainer>,
    {
      country,
      appStateReducer: { userStatus: { loggedIn: false, localized: false } },
      moreReducer: { response: { rootSysId: '1', moreContent } },
    },
  );
  await act(async () => undefined);
  return app;
}

export const rootState = () => navigation.setTopLevelNavigator()?.getRootState() as NavigationState;

/** The open pages of each navigator from the root inward: "Tab+PopUp > ModalStoreSelection". */
export function place(state: NavigationState | undefined = rootState()): string {
  const { routes, index, type } = state;
  const open = type === 'tab' ? [routes[index]] : routes;
  const inner = routes[index].state as NavigationState | undefined;
  return open.map(({ name }) => name).join('+') + (inner ? ` > ${place(inner)}` : '');
}
