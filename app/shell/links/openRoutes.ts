/*
 * Turns the state read from a link into a single call of `navigation`, following the last route of
 * each level, at most three levels down.
 */
import type { NavigationState, PartialState } from '@react-navigation/native';

import { stackNavigation } from '@/routes/names';
import navigation from '@/routes/navigation';
import type { PopUpName, RouteName } from '@/routes/params';

type State = PartialState<NavigationState>;

/** Opens the page to which a link leads, wherever the customer is. */
export function openRoutes({ routes }: State): void {
  const front = routes.at(-1);
  if (!front) return;
  const inner = front.state?.routes.at(-1);
  if (!inner) return navigation.navigate(front.name as RouteName, { ...front.params });
  if (front.name === stackNavigation.PopUp) {
    return navigation.navigateToPopup(inner.name as PopUpName, { ...inner.params });
  }
  const page = inner.state?.routes.at(-1);
  // `initial: false` keeps the tab's first page below the opened one: "promos-rewards/deals"
  // becomes `promos` with the screen `Deals`.
  const params = page ? { screen: page.name, params: page.params, initial: false } : inner.params;
  navigation.navigate(inner.name as RouteName, { ...params });
}
