import { stackNavigation, tabNavigation } from './names';
import navigation from './navigation';

/* Where the bar has no tab for these pages, they open above the tabs. */

const { isReachable } = navigation;
const accounts = [tabNavigation.Account, stackNavigation.Account] as const;

export const showAccount = () =>
  navigation.navigate(accounts.find(isReachable) ?? tabNavigation.Account);

export const showPromos = () =>
  navigation.navigate(
    isReachable(tabNavigation.Promos) ? tabNavigation.Promos : stackNavigation.Promos,
  );
